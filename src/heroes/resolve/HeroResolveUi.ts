/*
 * Lists a kingdom's heroes, stands the chosen ones on eight places around a fire and turns them
 * into light when a sacrifice is answered. The buttons for filling and sacrificing only call the
 * resolve controller; the altar changes when its events arrive. An added hero first reserves a
 * place through heroId, then flies in from its card in the list. The count is taken from those
 * same heroIds, so the view keeps no second record of who stands where. Closing the view clears
 * the choice and calls up the reward display.
 */
import { playEffect } from '../../common/global/playEffect';
import type { AnimationNode } from '../../core/anim/AnimationNode';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { button, goldButton, group, image, jadeButton, label, list, panel, scroller } from '../../core/kit/elements';
import { SoundMgr } from '../../core/SoundMgr';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Node, Point } from '../../engine/display/Node';
import { ease } from '../../engine/time/ease';
import { tween } from '../../engine/time/Tween';
import { Collection } from '../../engine/ui/Collection';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import type { ResolveRewardEntry } from '../../player/heroes/resolveRewards';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { kingdomButton } from '../../player/widgets/KingdomButton';
import { inRows } from '../heroRow';
import { HeroResolveRemderer } from './HeroResolveRemderer';
import { resolvePlace } from './ResolvePlace';
import { ResolveStripRenderer } from './resolveRewardRenderers';

const HELP = [
  "1.武将献祭可获得一定的<font color='#00ff00'>进阶丹</font>和其他武将培养所需材料",
  "2.武将献祭后，将返还全部培养<font color='#00ff00'>消耗材料</font>（包括升级材料、进阶材料、升星材料）、" +
    "<font color='#00ff00'>装备</font>、<font color='#00ff00'>神兵</font>和<font color='#00ff00'>锦囊</font>。",
].join('\n');

/** The scenery's middle, which the places stand in, and where it ends for the player. */
const STAGE = { width: 720, height: 1280, foot: 630 };
/** The mouth of the bronze tripod, to which all light draws. */
const FIRE = { x: 360, y: 392 };
/**
 * Only the middle of the lower edge is used, (80, 224) inside a card, as the point from which a
 * hero takes off.
 */
const CARD = { width: 160, height: 224 };
/** Heroes that are chosen at once follow each other at this distance. */
const STEP = 100;
const EFFECTS = { fire: 3_000_005, dissolves: 1_000_062, meets: 1_000_014 };
/** When the heroes have become light, this draws away, smaller and smaller; milliseconds. */
const LIGHT = { rests: 780, flies: 340, scale: 0.8, height: 40 };

/**
 * Later children are drawn over earlier ones, so the places are listed from the back (y 346) to
 * the front (y 590), and a hero in front covers those behind. The effect group comes last, to lie
 * above every hero. The ids don't follow this order, because their numbers say in which order
 * places are filled.
 */
const HeroResolveUiSkin = group({}, [
  group({ id: 'rosterGroup', left: 0, right: 0, top: STAGE.foot, bottom: 100 }, [
    image({ source: 'panel_dark', left: 4, right: 4, top: 0, height: 112 }),
    label({ id: 'rewardHint', styleName: 'smallOnDark', text: '点选下方武将，此处显示献祭所得', x: 30, y: 44 }),
    scroller({ id: 'rewardScroll', x: 14, y: 5, width: 506, height: 102, horizontal: true, vertical: false }, [
      list({ id: 'rewardList', layout: { direction: 'across' } }),
    ]),
    goldButton({ id: 'btn2', label: '献祭', width: 168, height: 76, right: 18, top: 18 }),
    panel({ left: 4, right: 4, top: 110, bottom: 0 }),
    group({ id: 'typeGroup', x: 16, y: 120, layout: row({ gap: -10 }) }, [
      kingdomButton({ id: 'item0' }),
      kingdomButton({ id: 'item1' }),
      kingdomButton({ id: 'item2' }),
      kingdomButton({ id: 'item3' }),
      kingdomButton({ id: 'item4' }),
    ]),
    label({ id: 'choiceNumLabel', styleName: 'name', size: 21, align: 'right', right: 28, y: 130 }),
    label({ id: 'numLabel', styleName: 'bodySmall', align: 'right', right: 28, y: 166 }),
    scroller({ id: 'itemScroll', left: 18, right: 18, top: 208, bottom: 18 }, [list({ id: 'goodsList' })]),
    label({ id: 'noneLabel', styleName: 'body', text: '暂无可献祭的武将', horizontalCenter: 0, top: 300, visible: false }),
  ]),
  group({ id: 'stageGroup', horizontalCenter: 0, verticalCenter: 0, width: STAGE.width, height: STAGE.height }, [
    group({ id: 'fireGroup', ...FIRE, width: 0, height: 0 }),
    resolvePlace({ id: 'place1', x: 256, y: 346 }),
    resolvePlace({ id: 'place2', x: 464, y: 346 }),
    resolvePlace({ id: 'place0', x: 100, y: 382 }),
    resolvePlace({ id: 'place3', x: 620, y: 382 }),
    resolvePlace({ id: 'place4', x: 88, y: 564 }),
    resolvePlace({ id: 'place7', x: 632, y: 564 }),
    resolvePlace({ id: 'place5', x: 262, y: 590 }),
    resolvePlace({ id: 'place6', x: 458, y: 590 }),
    group({ id: 'effectGroup', width: 0, height: 0 }),
  ]),
  button({ id: 'wenhaoBtn', look: { up: 'btn_help' }, x: 112, y: 141, width: 44, height: 46, touchMargin: 14 }),
  jadeButton({ id: 'btn1', look: buttonLooks.jadeSmall, label: '一键放入', right: 20, top: 134, width: 168, height: 56 }),
]);

/** Heroes are chosen, stand on the altar, and become light. */
export class HeroResolveUi extends skinned(ViewUiBase, HeroResolveUiSkin) {
  /**
   * The index is the realm number that goes out with the request, and it also picks the icon.
   */
  private readonly kingdoms = [this.item0, this.item1, this.item2, this.item3, this.item4];
  /**
   * This is the order of filling: add takes the first place without a heroId, so an empty altar is
   * filled from place0 on.
   */
  private readonly places = [
    this.place0,
    this.place1,
    this.place2,
    this.place3,
    this.place4,
    this.place5,
    this.place6,
    this.place7,
  ];
  /**
   * One entry is a whole row of heroes, not a single hero, so a position in the list has to be
   * converted before a card can be found.
   */
  private readonly rows = new Collection<readonly HeroRecord[]>();
  private readonly rewards = new Collection<ResolveRewardEntry>();
  /**
   * The realm shown at the moment; quick filling is asked for this one.
   */
  private selectRadioKey = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { resolve } = HeroCtrl.getInstance();
    // The stage is 1280 high and lies over the roster, so it would catch the taps and drags meant
    // for the hero list below its foot.
    this.stageGroup.touchEnabled = this.stageGroup.touchChildren = false;
    this.goodsList.itemRenderer = HeroResolveRemderer;
    this.goodsList.dataProvider = this.rows;
    this.rewardList.itemRenderer = ResolveStripRenderer;
    this.rewardList.dataProvider = this.rewards;
    this.kingdoms.forEach(({ btnGroup, typeImg }, realm) => {
      typeImg.source = HeroConst.HERO_BAR_TYPE_ICON_LIST[realm];
      this.addClick(btnGroup, () => this.selectKingdom(realm));
    });
    this.addClick(this.btn1, () => resolve.quickAddResolve(this.selectRadioKey));
    this.addClick(this.btn2, () => resolve.openHeroResolveRewardUi());
    this.addClick(this.wenhaoBtn, () => TipsCtrl.getInstance().showStringTips({ str: HELP }));
    this.addDataEventListener(HeroConst.SET_HERO_RESOLVE_UI_DATA, this.showHeroes, this);
    this.addDataEventListener(HeroConst.ADD_RESOLVE_HERO_DATA, this.add, this);
    this.addDataEventListener(HeroConst.DEL_RESOLVE_HERO_DATA, this.remove, this);
    this.addDataEventListener(HeroConst.SET_HERO_RESOLVE_REWARD_DATA, this.showRewards, this);
    this.addDataEventListener(HeroConst.HERO_RESOLVE_BACK_MSG, this.sacrifice, this);
    // The lasting fire lives in its own group. The lights go into effectGroup, which is emptied
    // before and after a sacrifice, and the fire must outlast that.
    playEffect(this.fireGroup, EFFECTS.fire, { count: -1, scale: 1.7 });
    // The first request goes out after all listeners are in place, so that even an answer given at
    // once is heard.
    this.selectKingdom(0);
    this.showCount();
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    // The stage is centred vertically while the roster hangs from the top, so the roster's edge
    // has to follow. At a height of 1480 the stage begins at 100 and the roster at 100 + 630 =
    // 730.
    this.rosterGroup.top = (height - STAGE.height) / 2 + STAGE.foot;
  }

  private selectKingdom(realm: number): void {
    this.selectRadioKey = realm;
    this.kingdoms.forEach(({ selectImg }, i) => (selectImg.visible = i === realm));
    this.sendViewEvent(HeroConst.GET_HERO_RESOLVE_UI_DATA_BY_REALM, realm);
  }

  private showHeroes(heroes: readonly HeroRecord[]): void {
    // The source holds rows, therefore the number below is read from heroes and not from the list.
    this.rows.source = inRows(heroes);
    this.itemScroll.scrollToTop();
    this.numLabel.text = `可献祭武将：${heroes.length}`;
    this.noneLabel.visible = !heroes.length;
  }

  private showRewards(entries: readonly ResolveRewardEntry[]): void {
    this.rewards.source = entries;
    this.rewardScroll.scrollH = 0;
    this.rewardHint.visible = !entries.length;
  }

  private showCount(): void {
    // Reserved places count too, so the number can run ahead of the figures while heroes are still
    // waiting for their turn.
    const count = this.places.filter(({ heroId }) => heroId !== undefined).length;
    this.choiceNumLabel.text = `已放入武将：${count}/${HeroConst.SET_HERO_RESOLVE_MAX_NUM}`;
  }

  private choiceChanged(): void {
    // Draws the rows again without replacing the source; unlike showHeroes, this doesn't send the
    // player back to the top of the list.
    this.rows.refresh();
    this.showCount();
    HeroCtrl.getInstance().resolve.getHeroResolvedReward();
  }

  // ---- The altar

  private add(hero: HeroRecord, order = 0): void {
    // With no free place the hero is passed over without a message.
    const place = this.places.find(({ heroId }) => heroId === undefined);
    if (!place) return;
    // Reserved before any waiting: when several heroes are added in one go, the next call must
    // already find this place taken.
    place.heroId = hero.id;
    const come = () => {
      // The place may have been emptied or given to another hero during the wait; then this
      // arrival is void.
      if (place.heroId !== hero.id) return;
      // The card is looked up on arrival, not when the place was reserved, since the list may have
      // been scrolled in between.
      place.show(hero, this.cardOf(hero));
      this.choiceChanged();
    };
    // The wait grows with the order: 3 means 300 ms. The tween belongs to the place, whose clear
    // and dissolve remove it, so a hero taken back while waiting never appears.
    if (order)
      tween<Node>(place)
        .wait(order * STEP)
        .call(come);
    else come();
  }

  private remove(hero: HeroRecord): void {
    this.places.find(({ heroId }) => heroId === hero.id)?.clear();
    this.choiceChanged();
  }

  /** The foot of a hero's card, or the list's edge where the card lies beyond it. */
  private cardOf({ id }: HeroRecord): Point {
    const { COLUMN_MAX_COUNT: abreast } = HeroConst;
    // The position among all heroes gives row and column. With four abreast, position 9 is row 2,
    // card 1. A hero that isn't in the list, such as one of another realm, gives -1, finds no card
    // and starts from the edge.
    const at = this.rows.source.flat().findIndex((hero) => hero.id === id);
    const renderer = this.goodsList.getRenderer(Math.floor(at / abreast)) as HeroResolveRemderer | undefined;
    const card = renderer?.cards[at % abreast];
    const { width, height } = this.itemScroll;
    const edge = this.itemScroll.localToGlobal(width / 2, height);
    const foot = card?.localToGlobal(CARD.width / 2, CARD.height) ?? edge;
    // A card below the visible part would start the flight too low, so y stops at the list's lower
    // edge while x stays that of the card.
    return { x: foot.x, y: Math.min(foot.y, edge.y) };
  }

  private sacrifice(): void {
    this.effectGroup.destroyChildren();
    this.places.forEach((place, i) => {
      // The light must be made before dissolve, which drops the figure and with it isFilled. A
      // place that is only reserved gets no light.
      const light = place.isFilled ? this.lightOf(place) : undefined;
      if (i === 0) light?.setBackFun(() => this.endSacrifice());
      place.dissolve();
    });
    // 780 + 340 = 1120 ms, the moment at which the lights reach the fire.
    tween<Node>(this.fireGroup)
      .wait(LIGHT.rests + LIGHT.flies)
      .call(() => playEffect(this.fireGroup, EFFECTS.meets, { scale: 1.5 }));
    // dissolve has already released each heroId, although the figures are still shrinking, so this
    // shows 0.
    this.showCount();
    this.showRewards([]);
    SoundMgr.getInstance().playSound('ui/resolve');
  }

  /** What a hero becomes: it draws to the fire. */
  private lightOf({ x, y }: Point): AnimationNode | undefined {
    const light = playEffect(this.effectGroup, EFFECTS.dissolves, { scale: 2 });
    if (!light) return undefined;
    // Places, effect group and fire share the stage's coordinates, so the place's position can be
    // used as it is.
    light.moveTo(x, y);
    const { rests, flies, scale, height } = LIGHT;
    // The goal lies 40 below the fire's point, at y 432, and the light shrinks from scale 2 to 0.8
    // on its way.
    const inFire = { x: FIRE.x, y: FIRE.y + height, scaleX: scale, scaleY: scale };
    tween<Node>(light).wait(rests).to(inFire, flies, ease.quintIn);
    return light;
  }

  /** The light has gathered: the server's gifts may be seen. */
  private endSacrifice(): void {
    this.effectGroup.destroyChildren();
    BackpackCtrl.getInstance().showHeroResolveReward();
  }

  override onDestroy(): void {
    super.onDestroy();
    HeroCtrl.getInstance().resolve.clearAllResolve();
    // Closing in the middle of the show cuts it short but still calls up the rewards. This also
    // runs when nothing was sacrificed.
    this.endSacrifice();
  }
}
