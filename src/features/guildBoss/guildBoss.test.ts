import { beforeEach, expect, it, vi } from 'vitest';
import { heard, messageWith, receive, useGame } from '../../../test/game';
import { tap, useViews } from '../../../test/views';
import { useTime } from '../../../test/time';
import { contentOf } from '../../../sandbox/world/tables';
import { ERoundFightType } from '../../battle/FightConst';
import { FightCtrl } from '../../battle/FightCtrl';
import { RoleInfo } from '../../common/global/RoleInfo';
import { RedCtrl } from '../../core/RedCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import type { Received } from '../../net/received';
import { heroSchema } from '../../net/sharedSchemas';
import { MainCtrl } from '../../player/main/MainCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { ExperienceConst, IExperienceType } from '../hubs/ExperienceConst';
import { scoreText } from './BossRankLine';
import { CrossingTexts } from './CrossingTexts';
import { feature } from './feature';
import { EPhase, GuildBossConst, type GuildBossRewardBand, type GuildBossSnatchTarget, phaseOf } from './GuildBossConst';
import { GuildBossCtrl } from './GuildBossCtrl';
import { guildBossMessages } from './guildBossMessages';
import { GuildBossUi } from './GuildBossUi';
import { logText } from './GuildRecordUi';

const boss = GuildBossCtrl.getInstance();
const TABLES = ['guild_boss_data', 'item_data'];
const log = useGame(Object.fromEntries(TABLES.map((name) => [name, contentOf(name)])), boss);
const views = useViews();
const pass = useTime();
const { recv } = guildBossMessages;

let now = 0;
let day = 2;
beforeEach(() => {
  now = 150;
  day = 2;
  vi.spyOn(NetMgr.getInstance(), 'getTime').mockImplementation(() => now);
  vi.spyOn(NetMgr.getInstance(), 'getTheServerDay').mockImplementation(() => day);
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev: 18, name: 'me', guild_id: int64.from(7) });
  return () => (RoleCtrl.getInstance().roleData = undefined);
});

const TIMES = { challenge_stime: 100, challenge_etime: 200, snatch_stime: 200, snatch_etime: 300 };
const info = (values: Partial<Received<31201>> = {}) => messageWith(recv[31201], { ...TIMES, ...values });

it('starts belong to a phase, ends to the next one', () => {
  const phases = [99, 100, 199, 200, 299, 300].map((time) => phaseOf(info(), time));
  const { challenge, plunder, closed } = EPhase;
  expect(phases).toEqual([closed, challenge, challenge, plunder, plunder, closed]);
});

it.each([
  ['challenges are left', 150, { boss_times: 2 }, 18, 2, true],
  ['all challenges are used', 150, { boss_times: 3 }, 18, 2, false],
  ['plunders are left', 250, { boss_times: 3, snatch_times: 2 }, 18, 2, true],
  ['closed', 300, {}, 18, 2, false],
  ['too young a role', 150, {}, 17, 2, false],
  ['too young a server', 150, {}, 18, 1, false],
])('the hub has a red dot: %s', (_, time, state, lev, serverDay, isRed) => {
  now = time;
  day = serverDay;
  RoleCtrl.getInstance().getRoleInfo()!.lev = lev;
  receive(31201, info(state));
  expect(boss.getRed()).toBe(isRed);
});

it('the red dot comes and goes with the guild', () => {
  const isShown = () =>
    RedCtrl.getInstance().getRedDotIsShow(ExperienceConst.EXPERIENCE_SYSTEM_RED_ITEM_ + IExperienceType.jtboss);
  receive(31201, info());
  const seen = [isShown()];
  for (const id of [0, 8]) {
    RoleCtrl.getInstance().SetRoleAttribute('guild_id', int64.from(id));
    seen.push(isShown());
  }
  expect(seen).toEqual([true, false, true]);
});

it('a refused plunder can be tried again; once it is fought the target is forgotten', () => {
  const asked = () => log.sent.flatMap(([id, data]) => (id === 31206 ? [(data as { id: int64 }).id.dataNum] : []));
  const chosen = vi.spyOn(MainCtrl.getInstance(), 'selectMainFunc').mockReturnValue();
  boss.qdHandler();
  expect([asked(), log.tips.at(-1)]).toEqual([[], '请先选择抢夺目标']);
  // The last one whom he has chosen.
  for (const id of [8, 9]) boss.arrangePlunder(int64.from(id));
  boss.qdHandler();
  receive(31206, { res: 0, msg: 'too late', get_snatch_score: new int64() });
  expect([asked(), log.tips.at(-1), chosen.mock.calls]).toEqual([[9], 'too late', []]);
  boss.qdHandler();
  receive(31206, { res: 1, msg: '', get_snatch_score: int64.from(5) });
  boss.qdHandler();
  expect([asked(), chosen.mock.calls.length]).toEqual([[9, 9], 1]);
});

it.each([
  ['won', true, ViewConst.exchangSuccessUi],
  ['lost', false, ViewConst.fightFailUi],
])('a plunder is %s: its result is shown once', (_, isWon, window) => {
  vi.spyOn(MainCtrl.getInstance(), 'selectMainFunc').mockReturnValue();
  vi.spyOn(MainCtrl.getInstance(), 'isCurFunc').mockReturnValue(false);
  vi.spyOn(FightCtrl.getInstance(), 'getIsFightSuccess').mockReturnValue(isWon);
  receive(31206, { res: 1, msg: '', get_snatch_score: int64.from(5) });
  const end = feature.doors!.fightEnds![ERoundFightType.guildBossSnatch];
  end(false);
  end(false);
  expect(log.opened).toEqual([window]);
});

it('targets keep their places, and a quarter of their points can be taken', () => {
  const events = heard(boss, GuildBossConst.SET_GUILD_BOSS_SCORE_RANK_UI_DATA);
  const target = messageWith(recv[31205].snatch_list[0], {
    boss_score: int64.from(4000),
    snatch_score: int64.from(1000),
    pos_list: [
      { pos: 2, id: 7 },
      { pos: 5, id: 8 },
    ],
    hero_list: [messageWith(heroSchema, { id: 7, base_id: 70 })],
  });
  receive(31205, messageWith(recv[31205], { snatch_list: [target] }));
  const [{ prize, heroList }] = events[0][1] as GuildBossSnatchTarget[];
  expect([prize, heroList.map((hero) => hero?.base_id)]).toEqual([
    1250,
    [undefined, 70, undefined, undefined, undefined, undefined],
  ]);
});

it('rewards follow the boss of the day and the age of the world', () => {
  const events = heard(boss, GuildBossConst.SET_GUILD_BOSS_REWARD_DATA);
  receive(31207, { world_lv: 55, unit_id: 10_001, self_guild_nth: 0 });
  receive(31208, { self_nth: 4 });
  const [guilds, players] = events.map(([, bands]) => bands as GuildBossRewardBand[]);
  expect([guilds.length, players.length]).toEqual([6, 9]);
  expect(guilds[0].goods_list.map(({ base_id, quantity }) => [base_id, quantity])).toEqual([
    [2, 300],
    [16, 5000],
    [2_000_024, 1],
  ]);
});

it('texts say who has done what; names hold no markup', () => {
  const events = heard(boss, GuildBossConst.SET_GUILD_BOSS_DAN_MU_LIST);
  const plunder = { name: 'A', name2: 'B', score: int64.from(9) };
  receive(31210, {
    list: [
      { ...plunder, result: 1 },
      { ...plunder, result: 0 },
    ],
  });
  expect(events).toEqual([[GuildBossConst.SET_GUILD_BOSS_DAN_MU_LIST, ['B被A抢走9积分', 'A技不如人，抢夺B失败']]]);
  const line = (log_type: number) =>
    logText({ log_type, name: '<b>', vip: 13, score: int64.from(9), time: 0 }).replace(/^\[.*?\]/, '');
  expect(line(3)).toBe("您被<font color='#db0000'>&lt;b&gt;</font>成功抢夺，损失<font color='#ce4848'>9</font>积分.");
  expect([line(4), line(5)]).toEqual(["<font color='#db0000'>&lt;b&gt;</font>抢夺您失败.", '']);
  expect([9_999_999, 10_000_000, 25_000_000].map(scoreText)).toEqual(['9999999', '1千万', '2千万']);
});

it('texts leave nothing behind when they have crossed the screen', () => {
  const texts = new CrossingTexts();
  texts.show(['a', 'b', 'c']);
  const most = Array.from({ length: 600 }, () => {
    texts.tick();
    pass(1000);
    return texts.numChildren;
  });
  expect(Math.max(...most.slice(60))).toBeLessThanOrEqual(Math.max(...most.slice(0, 60)) + 1);
  texts.destroy();
});

it('what can only be refused is told before a tap, and a tap says why', () => {
  receive(31201, info({ boss_times: 2, next_boss_time: 180 }));
  const window = views.show(GuildBossUi, ViewConst.guildBossUi);
  const { jgTimeBg, jgTimeLabel, jgNumLabel, remianTimeLabel, timeTipsLabel } = window;
  expect([jgTimeBg.visible, jgTimeLabel.text, jgNumLabel.text]).toEqual([true, '00:00:30', '剩余次数：1']);
  tap(window.jgBtn);
  tap(window.qdBtn);
  expect(log.tips).toEqual(['挑战冷却中', '每天14:00-20:00为军团boss抢夺阶段']);
  now = 180;
  tap(window.jgBtn);
  expect(log.opened).toEqual([ViewConst.embattleUi]);
  const told = (time: number) => {
    now = time;
    pass(1000);
    return [remianTimeLabel.text, timeTipsLabel.visible];
  };
  expect([190, 200, 300].map(told)).toEqual([
    ['挑战剩余时间：00:00:10', false],
    ['抢夺剩余时间：00:01:40', false],
    ['', true],
  ]);
  expect(log.sent.map(([id]) => id).filter((id) => id === 31210 || id === 31211)).toEqual([31211, 31210]);
  now = 0;
  log.sent.length = 0;
  receive(31201, info());
  expect([remianTimeLabel.text, log.sent]).toEqual(['活动开始时间：00:01:40', []]);
  // Of another day nobody has any points yet.
  receive(31201, info({ challenge_stime: 110 }));
  expect(log.sent).toEqual([[31202, {}]]);
  // Challenges and plunders are counted apart.
  now = 250;
  receive(31201, info({ boss_times: 3 }));
  tap(window.qdBtn);
  expect(log.opened.at(-1)).toBe(ViewConst.guildScoreRankUi);
});
