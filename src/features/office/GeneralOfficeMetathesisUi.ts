import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { goldButton, group, image, label, list, panel, remoteIcon } from '../../core/kit/elements';
import { EResHttpItemType } from '../../core/resources/NResMgrConst';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Node } from '../../engine/display/Node';
import { tween } from '../../engine/time/Tween';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { inRows } from '../../player/heroes/heroRow';
import { HeroCard } from '../../player/heroes/heroCard';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { HeroItemSlot } from '../../player/heroes/HeroItemSlot';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { price } from '../../player/widgets/Price';
import { GeneraloConst } from './GeneraloConst';
import { exchangeSide, JUST_EXCHANGED } from './GeneralHeroItem';
import { GeneralOfficeCtrl } from './GeneralOfficeCtrl';
import { GeneralOfficeHeroItemRemderer } from './GeneralOfficeHeroItemRemderer';
import { kingdomFilter } from '../../player/widgets/KingdomFilter';
import type { ExchangeViewData } from './officeRecords';
import { pageScroller } from '../../player/widgets/pageScroller';

const { ZHI_HUAN_COST, ZHI_HUAN_YU_ID } = GeneraloConst;
const GLOW = { id: 1_000_153, scale: 2 };
const PICKED = { id: 1_000_011, scale: 1.5 };
const FLIGHT = 300;
const DESIGN_HEIGHT = 1280;
const SIDES = 262;
const PAPER = 700;
/** Where a card that flies to the left side arrives there. */
const GOAL = { x: 95, y: 70 };

const GeneralOfficeMetathesisUiSkin = group({}, [
  // The heroes stand in the courtyard, wherever that lies on the screen; the paper takes what is left below them.
  group({ width: 720, height: DESIGN_HEIGHT, horizontalCenter: 0, verticalCenter: 0 }, [
    exchangeSide({ id: 'leftItem', x: 0, y: SIDES, mark: 'jjf_pic_gth', hint: '请在下方选择武将' }),
    exchangeSide({ id: 'rightItem', x: 370, y: SIDES, mark: 'jjf_pic_wh' }),
    group({ id: 'btnGroup', horizontalCenter: 0, y: SIDES + 306, width: 148, height: 124, visible: false }, [
      image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
      group({ horizontalCenter: 0, y: 6, height: 40, layout: row({ gap: 4, align: 'middle' }) }, [
        remoteIcon({ icon: `item/${ZHI_HUAN_YU_ID}.png`, width: 40, height: 40 }),
        price({ id: 'costLabel', styleName: 'count', size: 26 }),
      ]),
      goldButton({ id: 'zhihuanBtn', label: '置换', horizontalCenter: 0, y: 46, width: 136 }),
    ]),
  ]),
  group({ id: 'listGroup', left: 0, right: 0, top: PAPER, bottom: 100 }, [
    panel({ left: 4, right: 4, top: 0, bottom: 0 }),
    kingdomFilter({ id: 'typeGroup', horizontalCenter: 0, y: 10 }),
    pageScroller({ id: 'itemScroll', left: 18, right: 18, top: 98, bottom: 18 }, [
      list({ id: 'goodsList', itemRenderer: GeneralOfficeHeroItemRemderer }),
    ]),
    label({ id: 'noneLabel', styleName: 'body', text: '没有可以置换的武将', horizontalCenter: 0, y: 200, visible: false }),
  ]),
  group({ id: 'flyGroup' }),
]);

/** The player picks a hero, pays, and keeps whom the server proposes in its place, or not. */
export class GeneralOfficeMetathesisUi extends skinned(ViewUiBase, GeneralOfficeMetathesisUiSkin) {
  private exchange: ExchangeViewData | undefined;
  /** Since the page was opened. */
  private hasPicked = false;
  private flying: HeroCard | undefined;

  constructor() {
    super();
    this.follow(GeneralOfficeCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const office = GeneralOfficeCtrl.getInstance();
    // While a card flies the page still shows another hero, and his price.
    const withHero = (act: (id: number) => void) => () =>
      !this.flying && this.exchange?.hero_data && act(this.exchange.hero_data.id);
    this.addClick(
      this.zhihuanBtn,
      withHero((id) => office.send30303(id)),
    );
    this.zhihuanBtn.refusedWhen = () => this.costLabel.isShort;
    this.addClick(
      this.rightItem.baocunBtn,
      withHero((id) => office.send30304(id)),
    );
    this.addClick(
      this.leftItem.quxiaoBtn,
      withHero((id) => office.send30305(id)),
    );
    for (const { id } of [PICKED, JUST_EXCHANGED]) GlobalCtrl.getInstance().preLoadAniRes(id, EResHttpItemType.uiEft, false);
    this.addDataEventListener(GeneraloConst.SET_GENERALO_HERO_DATA_BY_REALM, this.showHeroes, this);
    this.addDataEventListener(GeneraloConst.CLICK_GENERAL_HERO_ITEM_SLOT, this.pick, this);
    this.addDataEventListener(GeneraloConst.UPDATE_ZHI_HUAN_DATA, this.showNews, this);
    this.hear(HeroCtrl.getInstance(), HeroConst.SET_HERO_BAG_UI_DATA, () => this.typeGroup.choose());
    this.typeGroup.whenChosen((realm) => this.sendViewEvent(GeneraloConst.GET_GENERALO_HERO_DATA_BY_REALM, realm));
  }

  /** What was proposed on another day still waits for the player's decision. */
  override onShow(): void {
    super.onShow();
    if (!this.isInPlace) this.hasPicked = false;
    GeneralOfficeCtrl.getInstance().send30302();
  }

  private showHeroes(heroes: readonly HeroRecord[]): void {
    this.goodsList.show(inRows(heroes));
    this.noneLabel.visible = !heroes.length;
  }

  // ---- Picking a hero

  private pick(exchange: ExchangeViewData): void {
    const hero = exchange.hero_data!;
    this.hasPicked = true;
    this.stopFlight();
    const card = (this.flying = this.flyGroup.addChild(new HeroCard()));
    const slot = new HeroItemSlot(card, true);
    slot.isShowLev = false;
    slot.updateData(hero);
    const placeOf = (node: Node, x = 0, y = 0) => {
      const place = node.localToGlobal(x, y);
      return this.flyGroup.globalToLocal(place.x, place.y);
    };
    const goal = placeOf(this.leftItem, GOAL.x, GOAL.y);
    const start = placeOf(this.cardOf(hero.id) ?? this.leftItem);
    card.moveTo(start.x, start.y);
    tween<HeroCard>(card)
      .to(goal, FLIGHT)
      .call(() => {
        this.showExchange(exchange);
        this.leftItem.play(PICKED.id, PICKED.scale, 1);
      });
  }

  private cardOf(id: number): HeroCard | undefined {
    const rows = this.goodsList.renderers as GeneralOfficeHeroItemRemderer[];
    return rows.flatMap((one) => one.cardOf((hero) => hero.id === id) ?? [])[0];
  }

  private stopFlight(): void {
    this.flying?.destroy();
    this.flying = undefined;
  }

  // ---- The exchange

  /** Word that nobody is proposed may come late: whom the player has picked meanwhile stays. */
  private showNews(news: ExchangeViewData): void {
    if (news.hero_data || !this.hasPicked) this.showExchange(news);
  }

  private showExchange(exchange: ExchangeViewData): void {
    const { hero_data: hero, base_id } = exchange;
    this.stopFlight();
    this.exchange = exchange;
    this.hasPicked = hero !== null && !base_id;
    this.leftItem.showLeaving(exchange);
    this.rightItem.showProposed(exchange);
    if (!hero) this.invite(this.leftItem, GLOW.scale);
    else if (!base_id) this.invite(this.rightItem, -GLOW.scale);
    this.btnGroup.visible = hero !== null && !base_id;
    if (hero) this.costLabel.ask(ZHI_HUAN_COST[hero.star], ZHI_HUAN_YU_ID);
  }

  private invite(side: typeof this.leftItem, scale: number): void {
    side.play(GLOW.id, scale, -1);
    side.showMark();
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.listGroup.top = PAPER + (height - DESIGN_HEIGHT) / 2;
  }
}
