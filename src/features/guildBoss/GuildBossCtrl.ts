/*
 * Stands between the server's messages on the daily boss and the windows that show them. Answers
 * come in through `registerNetListener`, are brought into the windows' form and go out as events;
 * rankings, targets and rewards are not kept, so a window has to listen before it asks. Kept are
 * the boss's info, the chosen target, the red mark and the replies of fights. A fight runs from
 * the team's arrangement to a handler that sends the request, then to the reply, which is stored
 * and opens the fight, and last to `endChallenge` or `endPlunder`, which shows the result.
 */
import { EFinghtExchangType } from '../../battle/FightConst';
import { FightCtrl } from '../../battle/FightCtrl';
import { embattleSecType, embattleType } from '../../battle/formation/EmbattleConst';
import { EmbattleCtrl } from '../../battle/formation/EmbattleCtrl';
import { heroesByPlace } from '../../battle/formation/heroesByPlace';
import { EFunOpenLevel, GlobalConst } from '../../common/global/GlobalConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { CtrlBase } from '../../core/CtrlBase';
import { ARENA } from '../../core/kit/scenery';
import { RedCtrl } from '../../core/RedCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { GuildCtrl } from '../guild/GuildCtrl';
import { ExperienceConst, IExperienceType } from '../hubs/ExperienceConst';
import { ExperienceCtrl } from '../hubs/ExperienceCtrl';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { EPhase, GuildBossConst, type GuildBossInfo, type GuildBossRewardBand, phaseOf } from './GuildBossConst';
import { GuildBossModel } from './GuildBossModel';
import { GUILD_BOSS_RULES } from './guildBossRules';

const PICTURES = ['guildFoes.json', ...ARENA];

type Plunder = Received<31209>;
/**
 * Serves both the single message and the list of earlier plunders. Only a `result` of 1 is told as
 * a success with its points; with anything else `name` has failed against `name2`.
 */
const plunderText = ({ result, name, name2, score }: Plunder): string =>
  result === 1 ? `${name2}被${name}抢走${score.dataNum}积分` : `${name}技不如人，抢夺${name2}失败`;
const damageText = ({ name, damage }: Received<31212>): string => `${name}对军团boss造成了${damage.dataNum}伤害`;

/** The boss that comes every day. In the morning all guilds strike it for points, in the afternoon they take them from each other. */
export class GuildBossCtrl extends CtrlBase<GuildBossModel> {
  /**
   * Holds no state of the day, only what the reward table yields.
   */
  protected override m_curModel = new GuildBossModel();
  private m_info: GuildBossInfo | undefined;
  /** From whom the player wants to take points. */
  private m_qd_id: int64 | undefined;
  /** What the last fights have brought, until it has been shown. */
  private m_scmd31204: Received<31204> | undefined;
  private m_scmd31206: Received<31206> | undefined;
  /**
   * Whether times are left in the phase that ran when the info came. Level, guild and opening day
   * are not in it; `getRed` adds them.
   */
  private m_red = false;

  override registerNetListener(): void {
    const { SET_GUILD_BOSS_DAN_MU_LIST: all, ADD_GUILD_BOSS_DAN_MU_TXT: more } = GuildBossConst;
    // A new level can open the guild, so the mark is worked out again without waiting for the next
    // info.
    RoleCtrl.getInstance().addEventListener(GlobalConst.update_role_attribute, this.showRed, this);
    this.onMessage(31201, this.infoCame);
    this.onMessage(31202, this.guildRankingCame);
    this.onMessage(31203, this.ownRankingCame);
    this.onReply(31204, (reply) => {
      // Stored before the switch to the fight, since `endChallenge` takes the result from here.
      this.m_scmd31204 = reply;
      MainCtrl.getInstance().selectMainFunc(funcGroup.fight);
    });
    this.onMessage(31205, this.targetsCame);
    this.onReply(31206, (reply) => {
      this.m_scmd31206 = reply;
      // The target has been used: the next plunder has to choose one again.
      this.m_qd_id = undefined;
      MainCtrl.getInstance().selectMainFunc(funcGroup.fight);
    });
    // World level and unit pick the guild's bands from the table; the message itself brings no
    // rewards, only these keys and the guild's place.
    this.onMessage(31207, ({ world_lv, unit_id, self_guild_nth }) =>
      this.showRewards(this.m_curModel.getGuildGroupRankReward(world_lv, unit_id), self_guild_nth, false),
    );
    this.onMessage(31208, ({ self_nth }) => this.showRewards(this.m_curModel.getGuildSingleRankReward(), self_nth, true));
    this.onMessage(31209, (plunder) => this.sendEvent(more, plunderText(plunder)));
    // Earlier plunders and earlier blows leave by the same event as finished texts, so a listener
    // cannot tell which of the two it got.
    this.onMessage(31210, ({ list }) => this.sendEvent(all, list.map(plunderText)));
    this.onMessage(31211, ({ list }) => this.sendEvent(all, list.map(damageText)));
    this.onMessage(31212, (damage) => this.sendEvent(more, damageText(damage)));
    this.onMessage(31213, ({ log_list }) => this.sendEvent(GuildBossConst.SET_RECORD_TXT_UI_DATA, log_list));
  }

  /**
   * The answer sets the red mark in `infoCame`, so the mark does not depend on the boss's window
   * having been opened.
   */
  override reqDataBeforeEnter(): void {
    this.send31201();
  }

  /**
   * Drops the stored replies and the target as well, so that none of them can turn up in a later
   * fight's result.
   */
  override clearCtrlState(): void {
    this.m_info = this.m_qd_id = this.m_scmd31204 = this.m_scmd31206 = undefined;
    this.m_red = false;
  }

  /** As the server last told it. */
  get info(): GuildBossInfo | undefined {
    return this.m_info;
  }

  // ---- Phases

  private infoCame(info: GuildBossInfo): void {
    // Stored before the event goes out, so that a listener who reads `info` already finds the new
    // one.
    this.m_info = info;
    this.sendEvent(GuildBossConst.SET_GUILD_BOSS_INFO_DATA, info);
    this.updateRed(info);
  }

  /**
   * The phase is taken once, at the server's time of this call. When a phase ends, the mark stays
   * as it was until this runs again.
   */
  updateRed(info: GuildBossInfo): void {
    const phase = phaseOf(info, NetMgr.getInstance().getTime());
    // Each phase counts its own times: with 3 plunders used and 2 challenges, the mark shows in
    // the challenge phase, as 2 is less than 3, and not in the plunder phase. `Infinity` is never
    // below the limit, so a closed boss shows no mark.
    const used = { [EPhase.challenge]: info.boss_times, [EPhase.plunder]: info.snatch_times, [EPhase.closed]: Infinity }[phase];
    this.m_red = used < GuildBossConst.TIMES;
    this.showRed();
  }

  private showRed(): void {
    RedCtrl.getInstance().setRed(ExperienceConst.EXPERIENCE_SYSTEM_RED_ITEM_ + IExperienceType.jtboss, this.getRed());
  }

  /** Guilds strike it: nothing waits for who is in none. */
  get hasGuild(): boolean {
    return GuildCtrl.getInstance().getCurlModel().hasGuild;
  }

  /**
   * The stored `m_red` is combined here with conditions that are read afresh at each call: the
   * level, the guild and the server's day, which must be at least 2.
   */
  getRed(): boolean {
    const isOpen = RoleCtrl.getInstance().level >= EFunOpenLevel.guild && this.hasGuild;
    return this.m_red && isOpen && NetMgr.getInstance().getTheServerDay() >= GuildBossConst.OPEN_DAY;
  }

  // ---- Windows

  openGuildBossUi(then?: () => void): void {
    // `then` is handed on to `showView`; `goBack` uses it to lay a fight's result over the window.
    ViewMgr.getInstance().showView(ViewConst.guildBossUi, PICTURES, then);
  }

  /**
   * The answer passes through `infoCame`, which brings both the window and the red mark up to date
   * with the times used.
   */
  exeAfterGuildBossUi(): void {
    this.send31201();
  }

  closeGuildBossUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.guildBossUi);
  }

  openScoreRankUi(): void {
    ViewMgr.getInstance().showView(ViewConst.guildScoreRankUi);
  }

  openRankRewardUi(): void {
    ViewMgr.getInstance().showView(ViewConst.guildRankRewardUi);
  }

  openRecordUi(): void {
    ViewMgr.getInstance().showView(ViewConst.guildRecordUi);
  }

  clickWenHao(): void {
    TipsCtrl.getInstance().showRules(GUILD_BOSS_RULES);
  }

  // ---- Rankings and rewards

  private guildRankingCame({ rank_list, self_guild_nth, self_guild_score, num, name }: Received<31202>): void {
    // Rows get `roleNum` and no `vip_lev`, by which `BossRankLine` knows to leave out the office
    // picture. A `num` of 0 gives an empty name, the sign that there is no own line to show.
    this.sendEvent(GuildBossConst.UPDATE_GUILD_BOSS_RANK_DATA, {
      isSingle: false,
      rank_list: rank_list.map((one) => ({ rank: one.nth, name: one.name, roleNum: one.num, score: one.score.dataNum })),
      my_rank: self_guild_nth,
      my_score: self_guild_score.dataNum,
      my_name: num > 0 ? name : '',
    });
  }

  /**
   * A player's score is the sum of what he struck from the boss and what he plundered: 300 and 120
   * make 420. His own name is not in the message and comes from his role; before that is known it
   * is empty.
   */
  private ownRankingCame({ rank_list, self_nth, self_boss_score, self_snatch_score }: Received<31203>): void {
    this.sendEvent(GuildBossConst.UPDATE_GUILD_BOSS_RANK_DATA, {
      isSingle: true,
      rank_list: rank_list.map(({ nth, name, vip_lev, boss_score, snatch_score }) => ({
        rank: nth,
        name,
        vip_lev,
        score: boss_score.dataNum + snatch_score.dataNum,
      })),
      my_rank: self_nth,
      my_score: self_boss_score.dataNum + self_snatch_score.dataNum,
      my_name: RoleCtrl.getInstance().getRoleInfo()?.name ?? '',
    });
  }

  private targetsCame({ snatch_list, self_nth, self_boss_score, self_snatch_score }: Received<31205>): void {
    // The four fields taken out here are replaced by `score`, `prize` and `heroList`; the rest,
    // such as `id` and `nth`, passes on unchanged in `target`.
    const targets = snatch_list.map(({ boss_score, snatch_score, pos_list, hero_list, ...target }) => {
      const score = boss_score.dataNum + snatch_score.dataNum;
      // An empty place stays `undefined` instead of being left out, because the index in this list
      // is the place at which the hero is drawn.
      const heroList = heroesByPlace(pos_list, hero_list).map((hero) => hero && HeroCtrl.getInstance().get20001Data(hero));
      return { ...target, score, prize: this.m_curModel.prizeOf(score), heroList };
    });
    const own = self_boss_score.dataNum + self_snatch_score.dataNum;
    this.sendEvent(GuildBossConst.SET_GUILD_BOSS_SCORE_RANK_UI_DATA, targets, self_nth, own);
  }

  private showRewards(bands: readonly GuildBossRewardBand[], ownRank: number, isSingle: boolean): void {
    this.sendEvent(GuildBossConst.SET_GUILD_BOSS_REWARD_DATA, bands, ownRank, isSingle);
  }

  // ---- Fights: each begins with the team that fights it

  arrangeChallenge(): void {
    // Only opens the arrangement of the team. The request for the fight leaves later, from
    // `jgHandler`.
    EmbattleCtrl.getInstance().openEmbattle(embattleType.guildBossJg, embattleSecType.guildBossJg);
  }

  jgHandler(): void {
    this.send31204();
  }

  arrangePlunder(target: int64): void {
    // Remembered before the arrangement opens, because `qdHandler` gets no argument and reads the
    // target from the field.
    this.setQdId(target);
    EmbattleCtrl.getInstance().openEmbattle(embattleType.guildBossQd, embattleSecType.guildBossQd);
  }

  setQdId(target: int64): void {
    this.m_qd_id = target;
  }

  /** The target stays until the fight comes: after a refusal the player may try again. */
  qdHandler(): void {
    // No target is set before the first choice, nor after a plunder has been answered; then the
    // player gets a hint and nothing is sent.
    if (this.m_qd_id) this.send31206(this.m_qd_id);
    else GlobalCtrl.getInstance().showErrorMsg('请先选择抢夺目标');
  }

  /** What it was worth, once. A fight that is seen again has nothing new to tell. */
  endChallenge(): void {
    const reply = this.m_scmd31204;
    // Cleared before going back, while the callback keeps its own reference. A second call finds
    // nothing, so it leads back without a result.
    this.m_scmd31204 = undefined;
    this.goBack(() => {
      if (!reply) return;
      const values = { value1: reply.damage.dataNum, value2: reply.get_boss_score.dataNum };
      FightCtrl.getInstance().showExchangSuccessUi(EFinghtExchangType.guildJg, values);
    });
  }

  endPlunder(): void {
    const reply = this.m_scmd31206;
    // Read at once and not in the callback, which may run only after other windows have opened.
    const isWon = FightCtrl.getInstance().getIsFightSuccess();
    this.m_scmd31206 = undefined;
    this.goBack(() => {
      // A win shows the points gained and a defeat the failure window. Without a stored reply
      // neither appears.
      if (reply && isWon) {
        FightCtrl.getInstance().showExchangSuccessUi(EFinghtExchangType.guildQd, { value1: reply.get_snatch_score.dataNum });
      } else if (reply) FightCtrl.getInstance().showFightFailUi();
    });
  }

  /** To the boss, and over it the result. Who has gone elsewhere meanwhile sees it there. */
  private goBack(showResult: () => void): void {
    if (!MainCtrl.getInstance().isCurFunc(funcGroup.fight)) {
      showResult();
      return;
    }
    MainCtrl.getInstance().selectMainFunc(funcGroup.lilian);
    // Each step waits for the one before: the hub opens, then the boss's window, and only then the
    // result, which so ends up on top.
    ExperienceCtrl.getInstance().openExperience(() => this.openGuildBossUi(showResult));
  }

  // ---- Messages

  send31201(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S31201, {});
  }

  /** Of guilds. */
  send31202(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S31202, {});
  }

  /** Of players. */
  send31203(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S31203, {});
  }

  /**
   * The challenge is asked for only if `FightCtrl` lets it; otherwise nothing is sent and no reply
   * is stored.
   */
  private send31204(): void {
    if (FightCtrl.getInstance().isReadyOrSaysSo()) NetMgr.getInstance().sendOnce(NProtoNum.S31204, {});
  }

  send31205(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S31205, {});
  }

  /**
   * If the check holds the request back, `m_qd_id` keeps its target, so `qdHandler` can be called
   * again without a new choice.
   */
  private send31206(id: int64): void {
    if (FightCtrl.getInstance().isReadyOrSaysSo()) NetMgr.getInstance().sendOnce(NProtoNum.S31206, { id });
  }

  /** Rewards of guilds, and of players. */
  send31207(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S31207, {});
  }

  /**
   * Unlike the guilds' rewards, the answer needs to bring only the player's place, as the bands
   * for players are the same at every world level.
   */
  send31208(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S31208, {});
  }

  /** The latest plunders, and the latest blows. */
  send31210(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S31210, {});
  }

  send31211(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S31211, {});
  }

  /**
   * The days of the log go on to the window just as they come.
   */
  send31213(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S31213, {});
  }
}
