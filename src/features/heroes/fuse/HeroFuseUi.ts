import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import { playEffect } from '../../../common/global/playEffect';
import type { AnimationNode } from '../../../core/anim/AnimationNode';
import { backButton, goldButton, group, image, label, list, panel, redDot } from '../../../core/kit/elements';
import { fitScenery, scenery, showScenery } from '../../../core/kit/scenery';
import { EResHttpItemType } from '../../../core/resources/NResMgrConst';
import { ViewUiBase } from '../../../core/views/ViewUiBase';
import type { Node } from '../../../engine/display/Node';
import { ease } from '../../../engine/time/ease';
import { removeTweens, tween } from '../../../engine/time/Tween';
import type { Group } from '../../../engine/ui/Group';
import { row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { HeroCard } from '../../../player/heroes/heroCard';
import { HeroConst } from '../../../player/heroes/HeroConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { HeroItemSlot } from '../../../player/heroes/HeroItemSlot';
import { kingdomFilter } from '../../../player/widgets/KingdomFilter';
import { showStars } from '../../../player/widgets/stars';
import { sideButton } from '../heroStand';
import { loadGrowthEffects } from '../growthEffects';
import { inRows } from '../../../player/heroes/heroRow';
import { HeroStarUpItemSlot, MATERIAL, starUpItem } from '../HeroStarUpItemSlot';
import { HeroFuseConst, type HeroFuseTarget } from './HeroFuseConst';
import { HeroFuseCtrl, TERRACE } from './HeroFuseCtrl';
import { HeroFuseItemRenderer } from './HeroFuseItemRenderer';
import { pageScroller } from '../../../player/widgets/pageScroller';
import { StandingHero } from '../../../player/heroes/StandingHero';

const EFFECTS = { waits: 1_000_153, arrives: 1_000_011, filled: 1_000_012, melts: 1_000_013, meet: 1_000_014 };

/** In the middle 1280 of the screen: where the hero stands, the middle of its body, and where the terrace ends. */
const FEET = { x: 360, y: 592 };
const HEART = { x: 360, y: 410 };
const LOWER_EDGE = 716;
const FIGURE_SCALE = 2;

/** The materials stand on both sides of the hero, drawn smaller than on a hero's own page. */
const SIDES = { x: 14, y: 214, width: 692, scale: 0.9 };
const COLUMNS = [MATERIAL.width / 2, SIDES.width / SIDES.scale - MATERIAL.width / 2];
const ROWS = [MATERIAL.height / 2, MATERIAL.height * 1.5 + 36];
const MEETING = { x: (HEART.x - SIDES.x) / SIDES.scale, y: (HEART.y - SIDES.y) / SIDES.scale };

const FLIGHT = 300;
const MELTING = 300;

const material = <const Id extends string>(id: Id, place: number, role: string) => {
  const [x, y] = [COLUMNS[place % 2], ROWS[Math.floor(place / 2)]];
  return [
    starUpItem({ id, x, y }),
    label({
      styleName: 'nameOnPicture',
      size: 22,
      align: 'center',
      text: role,
      x: x - MATERIAL.width / 2,
      y: y + MATERIAL.height / 2 + 2,
      width: MATERIAL.width,
    }),
  ] as const;
};

const HeroFuseUiSkin = group({}, [
  ...scenery,
  group({ width: 720, height: 1280, horizontalCenter: 0, verticalCenter: 0 }, [
    group({ id: 'noGroup' }, [
      image({ id: 'picImg', source: 'tqt_sparrow', centred: true, x: FEET.x - 95, y: 285 }),
      label({ styleName: 'nameOnPicture', size: 26, align: 'center', text: '请选择想要融合的武将', x: 160, y: 640, width: 400 }),
    ]),
    group({ id: 'modelGroup', ...FEET, width: 0, height: 0 }),
    group({ id: 'infoGroup', width: 720, height: 1280, visible: false }, [
      group({ horizontalCenter: 0, y: 126, height: 48, layout: row({ gap: 10, align: 'middle' }) }, [
        image({ id: 'realmImg' }),
        label({ id: 'nameLabel', styleName: 'nameOnPicture', size: 36 }),
      ]),
      group({ x: 612, y: 136 }, [sideButton('gthBtn', '详情')]),
      group({
        id: 'starGroup',
        x: 260,
        y: 178,
        width: 200,
        height: 24,
        centred: true,
        layout: row({ gap: 2, justify: 'middle' }),
      }),
      group({ id: 'materialsGroup', x: SIDES.x, y: SIDES.y, scale: SIDES.scale }, [
        ...material('material0', 0, '升星武将'),
        ...material('material1', 1, '材料'),
        ...material('material2', 2, '材料'),
        ...material('material3', 3, '材料'),
      ]),
      goldButton({ id: 'fuseBtn', label: '融合', x: 250, y: 630, width: 220, height: 76 }),
      redDot({ id: 'red', x: 446, y: 624 }),
    ]),
    group({ id: 'tweenItemGroup', x: SIDES.x, y: SIDES.y, scale: SIDES.scale }),
    group({ id: 'modelEffectGroup', ...HEART, width: 0, height: 0 }),
  ]),
  backButton({ id: 'closeBtn', x: 16, y: 134 }),
  group({ id: 'downGroup', left: 0, right: 0, bottom: 100 }, [
    panel({ left: 4, right: 4, top: 0, bottom: 0 }),
    kingdomFilter({ id: 'typeGroup', horizontalCenter: 0, y: 12, layout: row({ gap: 36 }) }),
    pageScroller({ id: 'itemScroll', left: 18, right: 18, top: 102, bottom: 16 }, [
      list({ id: 'goodsList', itemRenderer: HeroFuseItemRenderer }),
    ]),
  ]),
  group({ id: 'heroFlyGroup' }),
]);

/** The terrace where heroes are made of heroes: whom to have is chosen below, who becomes it and who is given around the stage. */
export class HeroFuseUi extends skinned(ViewUiBase, HeroFuseUiSkin) {
  private readonly materialsList = [this.material0, this.material1, this.material2, this.material3];
  private m_hero_data: HeroFuseTarget | undefined;
  private figure: StandingHero | undefined;
  private effect: AnimationNode | undefined;
  private isTween = false;

  constructor() {
    super();
    this.follow(HeroFuseCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    showScenery(this, ...TERRACE);
    this.typeGroup.buttons.forEach(({ red }, realm) => {
      red.follows = realm ? HeroFuseConst.HERO_FUSE_RED_REALM_ + realm : HeroFuseConst.HERO_FUSE_RED_ALL_REALM;
    });
    const fusion = HeroFuseCtrl.getInstance();
    this.addClick(this.closeBtn, () => fusion.closeHeroFuseUi());
    this.addClick(this.gthBtn, () => this.m_hero_data && fusion.clickGthBtn(this.m_hero_data));
    this.addClick(this.fuseBtn, () => fusion.send20006());
    this.fuseBtn.refusedWhen = () => !this.red.visible;
    for (const item of this.materialsList) {
      item.open = (node) => {
        // While a card flies they are for the hero before.
        if (!this.heroFlyGroup.children.length) fusion.openHeroChoiceUiFunc(node);
      };
    }
    this.addDataEventListener(HeroFuseConst.SET_HERO_FUSE_DATA_BY_REALM, this.showTargets, this);
    this.addDataEventListener(HeroFuseConst.CLICK_HERO_FUSE_HERO_ITEM_SLOT, this.call, this);
    this.addDataEventListener(HeroFuseConst.UPDATE_HERO_FUSE_STAR_UP_ITEM_NUM_DATA, this.showCount, this);
    this.addDataEventListener(HeroFuseConst.HERO_FUSE_BACK_20006, this.fuse, this);
    this.hear(HeroCtrl.getInstance(), HeroConst.SET_HERO_BAG_UI_DATA, this.refresh);
    for (const id of Object.values(EFFECTS)) GlobalCtrl.getInstance().preLoadAniRes(id, EResHttpItemType.uiEft, false);
    loadGrowthEffects();
    this.play(EFFECTS.waits, 2, -1);
    const { y } = this.picImg;
    tween<Node>(this.picImg)
      .to({ y: y - 20 }, 800, ease.sineInOut)
      .to({ y: y + 20 }, 800, ease.sineInOut)
      .loop();
    this.typeGroup.whenChosen((realm) => this.sendViewEvent(HeroFuseConst.GET_HERO_FUSE_DATA_BY_REALM, realm));
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.downGroup.top = fitScenery(this) + LOWER_EDGE;
  }

  /** One at a time. */
  private play(id: number, scale: number, count = 1): void {
    this.effect?.destroy();
    this.effect = playEffect(this.modelEffectGroup, id, { scale, count });
  }

  // ---- Whom to have

  private showTargets(targets: readonly HeroFuseTarget[]): void {
    this.goodsList.show(inRows(targets));
  }

  private refresh(): void {
    this.typeGroup.choose();
    this.showMaterials();
  }

  /** The chosen hero's card flies to the stage; only the last one that was called arrives. */
  private call(target: HeroFuseTarget): void {
    const { heroFlyGroup } = this;
    heroFlyGroup.destroyChildren();
    const card = heroFlyGroup.addChild(new HeroCard());
    new HeroItemSlot(card, true).updateData(target);
    const rows = this.goodsList.renderers as unknown as HeroFuseItemRenderer[];
    const from = rows.flatMap((one) => one.cardOf(target) ?? [])[0]?.localToGlobal() ?? { x: 0, y: 0 };
    const to = this.modelEffectGroup.localToGlobal(-card.width / 2, -card.height / 2);
    const [start, end] = [from, to].map(({ x, y }) => heroFlyGroup.globalToLocal(x, y));
    card.moveTo(start.x, start.y);
    tween<Node>(card)
      .to({ x: end.x, y: end.y }, FLIGHT)
      .call(() => {
        card.destroy();
        this.show(target);
      });
  }

  private show(target: HeroFuseTarget): void {
    const { base_id, star, realm } = target;
    this.m_hero_data = target;
    removeTweens(this.picImg);
    this.noGroup.visible = false;
    this.figure?.destroy();
    this.figure = this.modelGroup.addChild(new StandingHero(base_id, FIGURE_SCALE));
    this.nameLabel.text = HeroCtrl.getInstance().getHeroBaseByBaseId(base_id)?.name ?? '';
    this.realmImg.source = HeroConst.HERO_REALM_ICON_LIST[realm];
    showStars(this.starGroup, star, true);
    const nodes = HeroFuseCtrl.getInstance().getHeroFuseMaterials(target);
    this.materialsList.forEach((item, i) => {
      item.updateData(nodes[i]);
      item.playTweenEffect();
    });
    this.showMaterials();
    this.infoGroup.visible = true;
    this.play(EFFECTS.arrives, 2);
  }

  // ---- Who becomes it, and who is given

  private showCount({ nodeIndex, num }: { nodeIndex: number; num: number }): void {
    const item = this.materialsList[nodeIndex];
    if (num && num === item.getItemData()?.num) item.playTweenEffect();
    this.showMaterials();
  }

  /** The button lights up once everybody is chosen. */
  private showMaterials(): void {
    const fusion = HeroFuseCtrl.getInstance();
    const isFilled = this.materialsList.map((item, i) => {
      const node = item.getItemData();
      const chosen = fusion.choices.heroesOf(i, HeroCtrl.getInstance().getHeroDataByRealm(0));
      if (node) item.setRed(fusion.checkStarUpItemRedByNode(node), chosen);
      return node !== undefined && chosen.length >= node.num;
    });
    this.red.visible = isFilled.every(Boolean);
  }

  // ---- The great moment

  /** The chosen ones melt, and their lights meet in the hero. */
  private fuse(): void {
    if (this.isTween) {
      GlobalCtrl.getInstance().showErrorMsg('操作过快');
      return;
    }
    this.isTween = true;
    for (const item of this.materialsList) {
      const node = item.getItemData();
      if (!node) continue;
      const copy = this.tweenItemGroup.addChild(new HeroStarUpItemSlot());
      copy.updateData(node);
      copy.setChosen([{ base_id: item.faceId }]);
      copy.setNum(node.num);
      copy.moveTo(item.x, item.y);
      copy.playRongHeEffect();
      tween<Node>(copy).wait(MELTING).to(MEETING, FLIGHT, ease.sineInOut);
    }
    tween<Group>(this.tweenItemGroup)
      .wait(MELTING + FLIGHT)
      .call(this.lightsMeet, this);
  }

  private lightsMeet(): void {
    this.isTween = false;
    this.tweenItemGroup.destroyChildren();
    this.play(EFFECTS.meet, 4);
    this.starGroup.scale = 2.4;
    tween<Group>(this.starGroup).to({ scaleX: 1, scaleY: 1 }, FLIGHT, ease.backOut);
  }
}
