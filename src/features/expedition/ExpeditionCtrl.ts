import { ERoundFightType } from '../../battle/FightConst';
import { FightCtrl } from '../../battle/FightCtrl';
import { embattleSecType, embattleType } from '../../battle/formation/EmbattleConst';
import { EmbattleCtrl } from '../../battle/formation/EmbattleCtrl';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { CtrlBase } from '../../core/CtrlBase';
import { ViewConst } from '../../core/views/ViewConst';
import { anywhere, ViewMgr } from '../../core/views/ViewMgr';
import { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import type { CardHero } from '../../player/heroes/heroTaps';
import type { Helper } from '../../player/main/doors';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { EPrayer, ExpeditionConst } from './ExpeditionConst';
import { ExpeditionModel } from './ExpeditionModel';
import type { ExpeditionInfo, WoundedHero } from './expeditionRecords';

export const RIVER = 'expedition/hscb_bg_bj1.jpg';
const PICTURES = ['expedition.json', 'expedition2.json'];
const RIVER_WINDOWS = Object.values(ViewConst).filter((id) => id.startsWith('expedition'));

/** What a fight changes, and nothing else: the player's own heroes also grow, and are prayed for. */
const traceOf = ({ cur_id, guard_list }: ExpeditionInfo): string =>
  JSON.stringify([cur_id, guard_list.map(({ is_fin, enemy_hero_list }) => [is_fin, enemy_hero_list.map(({ hp }) => hp)])]);

/** Fifteen ships a day, each held by another player's team. Wounds stay on both sides. */
export class ExpeditionCtrl extends CtrlBase<ExpeditionModel> {
  protected override m_curModel = new ExpeditionModel();
  /** Who goes along into the next fight. */
  private fight_data: Helper | undefined;
  private hasWon = false;
  /** Where the player chose the difficulty. */
  private shore = anywhere;

  override registerNetListener(): void {
    this.onMessage(11041, this.scmd11041Handler);
    this.onReply(11042, (_, asked) => {
      // Whoever has left meanwhile comes back to his river.
      const day = this.m_curModel.scmd11041_data;
      if (day && asked) day.cur_diff = asked.diff;
      this.shore(() => this.openMap());
    });
    this.onReply(11043, this.scmd11043Handler);
    this.onReply(11044, ({ id }) => this.m_curModel.scmd11044Handler(id));
    this.onMessage(11045, (blessings) => this.m_curModel.scmd11045Handler(blessings));
    this.onMessage(11046, (heroes) => this.m_curModel.scmd11046Handler(heroes));
    this.onReply(11047, this.scmd11047Handler);
    this.onReply(11048, ({ buff_id }) => this.sendEvent(ExpeditionConst.SCMD_11048, buff_id));
  }

  override reqDataBeforeEnter(): void {
    this.send11041();
  }

  override clearCtrlState(): void {
    this.m_curModel.scmd11041_data = undefined;
  }

  // ---- Windows

  openExpeditionViewWithOut(): void {
    const { EXPEDITION_OPEN_LEV: level } = ExpeditionConst;
    if (RoleCtrl.getInstance().level < level) {
      GlobalCtrl.getInstance().showErrorMsg(`角色${level}级开启`);
      return;
    }
    const day = this.m_curModel.scmd11041_data;
    if (!day) return;
    MainCtrl.getInstance().selectMainFunc(funcGroup.city);
    // The answer to his choice is still on its way.
    if (NetMgr.getInstance().isAwaited(NProtoNum.S11042)) this.shore = ViewMgr.getInstance().fromHere();
    else if (day.cur_diff) this.openMap();
    else this.openChoice();
  }

  private openMap(): void {
    ViewMgr.getInstance().showView(ViewConst.expeditionUi, [...PICTURES, RIVER]);
  }

  private openChoice(): void {
    ViewMgr.getInstance().showView(ViewConst.expeditionSelectDifficultyUi, PICTURES);
  }

  /** At midnight the river lies calm again. */
  private scmd11041Handler(info: Received<11041>): void {
    const before = this.m_curModel.scmd11041_data;
    this.m_curModel.scmd11041Handler(info);
    const views = ViewMgr.getInstance();
    // A lost connection has taken the answer to a fight along: the team that is arranged isn't the one that is left.
    if (before && traceOf(before) !== traceOf(info) && EmbattleCtrl.getInstance().hasWounds) {
      for (const view of [ViewConst.embattleUi, ViewConst.expeditionStartFightUi]) views.closeView(view);
    }
    if (info.cur_diff || !views.viewIsVisible(ViewConst.expeditionUi)) return;
    for (const view of RIVER_WINDOWS) views.closeView(view);
    this.openChoice();
  }

  /** A ship beyond the next one can't be reached; without a guard there is nothing to see. */
  openStage(stage: number): void {
    if (stage > (this.m_curModel.scmd11041_data?.cur_id ?? 0)) ViewMgr.getInstance().showTips('请先通关前置关卡');
    else if (this.m_curModel.getGuard(stage)) {
      this.openWith(ViewConst.expeditionStartFightUi, ExpeditionConst.INIT_FIGHT_DATA, stage);
    }
  }

  openExpeditionBuffTipsUi(position: number): void {
    this.openWith(ViewConst.expeditionBuffTipsUi, ExpeditionConst.INIT_BUFF_TIPS_DATA_EVT, position);
  }

  openExpeditionPrayUi(): void {
    ViewMgr.getInstance().showView(ViewConst.expeditionPrayUi, PICTURES);
  }

  openExpeditionPrayDetailInfoUi(): void {
    ViewMgr.getInstance().showView(ViewConst.expeditionPrayDetailInfoUi, PICTURES);
  }

  openExpeditionPrayDetailInfoUi2(): void {
    ViewMgr.getInstance().showView(ViewConst.expeditionPrayDetailInfoUi2, PICTURES);
  }

  openExpeditionPrayDetailInfoUi3(): void {
    ViewMgr.getInstance().showView(ViewConst.expeditionPrayDetailInfoUi3, PICTURES);
  }

  clickHeroItem(hero: CardHero): void {
    this.sendEvent(ExpeditionConst.CLICK_PRAY_HERO_ITEM, hero as unknown as WoundedHero);
  }

  // ---- Fights

  /** The player arranges the team; the fight begins once it is saved. */
  arrangeTeam(): void {
    EmbattleCtrl.getInstance().openEmbattle(embattleType.expedition, embattleSecType.expedition);
  }

  saveFightData(helper: Helper | undefined): void {
    this.fight_data = helper;
  }

  send11043(): void {
    if (!FightCtrl.getInstance().isReadyOrSaysSo()) return;
    const { role_id: assist_role_id = new int64(), pos: assist_pos = 0 } = this.fight_data ?? {};
    const id = this.m_curModel.scmd11041_data?.cur_id;
    if (id && NetMgr.getInstance().sendOnce(NProtoNum.S11043, { assist_role_id, assist_pos, id })) this.fight_data = undefined;
  }

  private scmd11043Handler({ is_win }: Received<11043>): void {
    for (const view of RIVER_WINDOWS) ViewMgr.getInstance().closeView(view);
    this.hasWon = is_win === 1;
    this.send11041();
  }

  /** Back to the river, where the ship burns; over it what the fight has brought. */
  endFight(): void {
    if (MainCtrl.getInstance().isCurFunc(funcGroup.fight)) this.openExpeditionViewWithOut();
    MainCtrl.getInstance().setMainUpVisible(true);
    if (this.hasWon) FightCtrl.getInstance().showExpeditionFightSuccess();
    else FightCtrl.getInstance().showFightFailUi(ERoundFightType.expedition);
  }

  // ---- Messages

  send11041(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S11041, {});
  }

  send11042(diff: number): void {
    this.shore = ViewMgr.getInstance().fromHere();
    NetMgr.getInstance().sendOnce(NProtoNum.S11042, { diff });
  }

  send11044(stage: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11044, { id: stage });
  }

  send11046(type: EPrayer): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S11046, { type });
  }

  send11047(type: EPrayer, id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11047, { type, id });
  }

  send11048(): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11048, {});
  }

  private scmd11047Handler({ type, id }: Received<11047>): void {
    this.m_curModel.scmd11047Handler({ type, id });
    ViewMgr.getInstance().showTips(type === EPrayer.revive ? '复活成功' : '治愈成功');
  }
}
