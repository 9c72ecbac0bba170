import { EFunOpenLevel } from '../../common/global/GlobalConst';
import { CtrlBase } from '../../core/CtrlBase';
import { RedCtrl } from '../../core/RedCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { escapeMarkup } from '../../engine/text/markup';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { EActType, NCityConst } from '../../player/main/NCityConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { RANK_LISTS, RankType } from './RankConst';
import { RankModel } from './RankModel';

/** The first places that windows show beside other things. */
const TOP = 3;
const PICTURES = ['rank.json', 'rank2.json', 'rank3.json'];

/** Their first places are asked for at the start: they tell whom the player can worship, and which lists are empty. */
const KNOWN_FROM_START: readonly RankType[] = [
  RankType.campagin,
  RankType.runningMan,
  RankType.endlessTrial,
  RankType.guild,
  RankType.fc,
  RankType.arena,
  RankType.taxes,
  RankType.quick,
  RankType.travel,
  RankType.expedition,
  RankType.propitious,
  RankType.kfHeroTop,
  RankType.kfGodAnimal,
];
/** Nothing is known of these before their list opens. */
const OPEN_UNKNOWN: readonly RankType[] = [
  RankType.warlords,
  RankType.quick,
  RankType.travel,
  RankType.expedition,
  RankType.adventure,
  RankType.maoxian,
];

/** Asks for the rankings of all features; whoever shows one hears `SCMD_15001_HANDLER` and looks at the page's type. */
export class RankCtrl extends CtrlBase<RankModel> {
  protected override m_curModel = new RankModel();
  /** Of these rankings somebody has asked since the connection broke. */
  private readonly asked = new Set<RankType>();

  override registerNetListener(): void {
    this.onMessage(15001, this.scmd15001Handler);
    this.onReply(15006, this.scmd15006Handler);
    this.onMessage(12031, this.dayHasPassed);
    this.onMessage(15007, ({ from_name }) => ViewMgr.getInstance().showTips(`${escapeMarkup(from_name)}膜拜了您！`));
  }

  override clearCtrlState(): void {
    this.m_curModel.clear();
    this.asked.clear();
  }

  override startAutoConnect(): void {
    this.asked.clear();
  }

  override reqDataBeforeEnter(): void {
    RoleCtrl.getInstance().onceLevel(EFunOpenLevel.rank, this.ask);
  }

  /** After a reconnect open windows have asked for the places they show: the first one alone would take theirs. */
  private readonly ask = (): void => {
    for (const type of KNOWN_FROM_START) if (!this.asked.has(type)) this.send15001(type, 1, 1);
  };

  // ---- Pages

  /** Pages count from 1. While a whole list is open its page tells everybody: a shorter one would empty it. */
  send15001(type: RankType, page = 1, num = 100): void {
    this.asked.add(type);
    const list = RANK_LISTS[type];
    if (num <= TOP && list && ViewMgr.getInstance().getViewByName(list)) return;
    NetMgr.getInstance().sendMsg(NProtoNum.S15001, { type, page, num });
  }

  getEndlessTriaRankDataList(): void {
    this.send15001(RankType.endlessTrial, 1, TOP);
  }

  getFairylandRankDataList(): void {
    this.send15001(RankType.fairyland, 1, TOP);
  }

  private scmd15001Handler(page: Received<15001>): void {
    this.m_curModel.scmd15001Handler(page);
    RedCtrl.getInstance().setRed(NCityConst.CITY_SYSTEM_RED_ACT_BTN_ + EActType.rank, this.m_curModel.getRedStatus());
  }

  // ---- Worship

  /**
   * Whom the player has worshipped he can worship again, and on a young server others have the first places by now. Windows
   * keep those they show.
   */
  private dayHasPassed(): void {
    for (const { type, list } of this.m_curModel.exhausted) this.send15001(type, 1, list.length || TOP);
  }

  /** Worships whoever leads the ranking, once a day. */
  send15006(type: RankType): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S15006, { type });
  }

  private scmd15006Handler({ type }: Received<15006>): void {
    const page = this.m_curModel.getRankDataByType(type);
    if (page) this.scmd15001Handler({ ...page, is_worship: 1 });
  }

  // ---- Windows

  showRankMainView(): void {
    ViewMgr.getInstance().showView(ViewConst.rankUi, PICTURES);
  }

  /** The whole list, unless it is known to be empty: then the next tap may open it. */
  showRankView(type: RankType): void {
    const isKnown = Boolean(this.m_curModel.getRankDataByType(type)?.list.length);
    if (isKnown || OPEN_UNKNOWN.includes(type)) {
      this.showList(type);
      return;
    }
    ViewMgr.getInstance().showTips('排行榜数据为空');
    this.send15001(type, 1, 1);
  }

  /** The whole list, even when nobody has a place in it. */
  showList(type: RankType): void {
    const view = RANK_LISTS[type];
    if (view) ViewMgr.getInstance().showView(view, PICTURES);
  }
}
