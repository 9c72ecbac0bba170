/*
 * Binds each of four kinds of draw to its record, controller, token and requests, so that pages
 * and windows can work with any of them alike. A page reads the record, asks priceOf what a draw
 * costs and calls pay, which either draws with tokens or opens the question about gold. The
 * server's answers do not return through these calls: users listen on ctrl for the changed event
 * and read the record again. The four objects are built once, when the module loads, from the
 * controllers' models.
 */
import type { CtrlBase } from '../../../../core/CtrlBase';
import type { EventName } from '../../../../core/event';
import { PropsConst } from '../../../../player/items/PropsConst';
import { PropsCtrl } from '../../../../player/items/PropsCtrl';
import { rewardsIn } from '../../../../player/items/RewardVo';
import { EShowType } from '../../../../player/main/goldDraws';
import { RecruitCtrl } from '../../../recruit/RecruitCtrl';
import { DesenoActivityConst } from '../../DesenoActivityConst';
import { DesenoActivityCtrl } from '../../DesenoActivityCtrl';
import { isOpenOrSaysSo } from '../FestivalCtrl';
import { MidAutumnActivityConst } from '../MidAutumnActivityConst';
import { MidAutumnActivityCtrl } from '../MidAutumnActivityCtrl';
import { SwingGiftConst } from '../SwingGiftConst';
import { SwingGiftCtrl } from '../SwingGiftCtrl';
import type { DrawRecord } from './DrawRecord';

/**
 * Draws come singly or by ten: priceOf takes the multi price for whatever is not 1.
 */
export const TEN = 10;
const GOLD_ICON = 'tubiao_2';

/** Who is asked, told and paid for a kind of draw. */
interface DrawWays<Record extends DrawRecord> {
  /**
   * The model's own record, not a copy, so users see each new state without being handed it.
   */
  record: Record;
  ctrl: CtrlBase;
  /** The state is new; and something was drawn. */
  changed: EventName<[]>;
  token: number;
  icon: string;
  showType: EShowType;
  ask(activity: number): void;
  draw(times: number): void;
  claim(stage: number): void;
  showInfo(): void;
  showStages(): void;
}

/** What a draw costs right now. */
interface DrawPrice {
  count: number;
  icon: string;
  /**
   * The base id of what is paid with; pay compares it with the token to choose its way.
   */
  purse: number;
}

/** A kind of draw, as its pages and windows use it. */
export class DrawKind<Record extends DrawRecord = DrawRecord> {
  constructor(readonly ways: DrawWays<Record>) {}

  get record(): Record {
    return this.ways.record;
  }

  /** Tokens where they suffice, or else gold. */
  priceOf(times: number, row = this.record.getRow()): DrawPrice {
    // A caller that passes an undefined row gets the default too: the row of the activity the
    // record last heard of.
    const { token, icon } = this.ways;
    const [tokens] = rewardsIn(times === 1 ? row?.single_item_loss : row?.multi_item_loss);
    const [gold] = rewardsIn(times === 1 ? row?.single_gold_loss : row?.multi_gold_loss);
    // Without a token price in the table, one token is reckoned for each draw.
    const needed = tokens?.quantity ?? times;
    // Tokens pay for the whole or not at all. If ten draws need 10, then 10 in the bag pay in
    // tokens, while 9 lead to the full gold price and stay untouched.
    return PropsCtrl.getInstance().findGoodsNum(token) >= needed
      ? { count: needed, icon, purse: token }
      : { count: gold?.quantity ?? 0, icon: GOLD_ICON, purse: PropsConst.BASE_ID_GOLD };
  }

  /** Gold is taken after a question only. */
  pay(times: number, row = this.record.getRow()): void {
    // Works the price out afresh, so tokens gained or spent since the label was drawn are counted.
    if (this.priceOf(times, row).purse === this.ways.token) this.ways.draw(times);
    else RecruitCtrl.getInstance().showTips(times, this.ways.showType);
  }

  /** Whether it still runs; a player who comes too late is told. */
  get isOpen(): boolean {
    // Unlike the record's isOpen, which only looks at the status, this one may speak to the
    // player. Without a state it asks about activity 0.
    return isOpenOrSaysSo(this.record.state?.activity_id ?? 0);
  }
}

/**
 * Importing this module already creates or fetches the three controllers and reads their models,
 * so those must be ready to be used that early.
 */
const heroes = SwingGiftCtrl.getInstance();
const kits = MidAutumnActivityCtrl.getInstance();
const artifacts = DesenoActivityCtrl.getInstance();

export const NEW_HEROES = new DrawKind({
  record: heroes.getCurlModel().newHeroes,
  ctrl: heroes,
  changed: SwingGiftConst.SCMD_19078,
  token: PropsConst.BASE_ID_RAIN_WINE,
  icon: 'tubiao_37',
  showType: EShowType.heroRecruitNew,
  // This request names no activity, so the id given by the page is dropped; the famous heroes and
  // the kits do send it.
  ask: () => heroes.send19078(),
  draw: (times) => heroes.send19079(times),
  claim: (stage) => heroes.send19080(stage),
  showInfo: () => heroes.showHeroRecruitAwardInfoNewUi(),
  showStages: () => heroes.showHeroRecruitAwardNewUi(),
});

/**
 * Shares its controller with the new heroes but has its own record, event, token and requests;
 * mixing them up would refresh one page with the other's draws.
 */
export const FAMOUS_HEROES = new DrawKind({
  record: heroes.getCurlModel().famousHeroes,
  ctrl: heroes,
  changed: SwingGiftConst.SCMD_19036,
  token: PropsConst.BASE_ID_HERO_RECRUIT_ID,
  icon: 'tubiao_25',
  showType: EShowType.heroRecruit,
  ask: (activity) => heroes.send19036(activity),
  draw: (times) => heroes.send19037(times),
  claim: (stage) => heroes.send19039(stage),
  showInfo: () => heroes.showHeroRecruitAwardInfoUi(),
  showStages: () => heroes.showHeroRecruitAwardUi(),
});

export const KITS = new DrawKind({
  record: kits.getCurlModel().kits,
  ctrl: kits,
  changed: MidAutumnActivityConst.SCMD_19055,
  token: PropsConst.BASE_ID_KIT_RECRUIT_ID,
  icon: 'tubiao_26',
  showType: EShowType.kit,
  ask: (activity) => kits.send19055(activity),
  draw: (times) => kits.send19056(times),
  claim: (stage) => kits.send19057(stage),
  showInfo: () => kits.showHeroRecruitAwardInfoUi(),
  showStages: () => kits.showHeroRecruitAwardUi(),
});

export const ARTIFACTS = new DrawKind({
  record: artifacts.getCurlModel().artifacts,
  ctrl: artifacts,
  changed: DesenoActivityConst.SCMD_19071,
  token: PropsConst.BASE_ID_GODANIMAL_NUGGET,
  icon: 'tubiao_34',
  showType: EShowType.godAnimalShootUp,
  ask: () => artifacts.send19071(),
  draw: (times) => artifacts.send19072(times),
  // The stage is the key that the page put into the box when it was shown.
  claim: (stage) => artifacts.send19073(stage),
  showInfo: () => artifacts.showHeroRecruitAwardInfoUi(),
  // All stages stand on its page.
  showStages() {},
});
