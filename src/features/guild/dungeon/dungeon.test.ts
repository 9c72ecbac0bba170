import { beforeEach, expect, it, vi } from 'vitest';
import { messageWith, receive, useGame } from '../../../../test/game';
import { tap, useViews } from '../../../../test/views';
import { useTime } from '../../../../test/time';
import { contentOf } from '../../../../sandbox/world/tables';
import { EntityMgr } from '../../../battle/EntityMgr';
import { ERoundFightType } from '../../../battle/FightConst';
import { AlertCtrl } from '../../../common/alert/AlertCtrl';
import { RoleInfo } from '../../../common/global/RoleInfo';
import { RedCtrl } from '../../../core/RedCtrl';
import { ViewConst } from '../../../core/views/ViewConst';
import { int64 } from '../../../net/int64';
import { NetMgr } from '../../../net/NetMgr';
import type { Received } from '../../../net/received';
import { BackpackCtrl } from '../../../player/bag/BackpackCtrl';
import { funcGroup } from '../../../player/main/MainConst';
import { MainCtrl } from '../../../player/main/MainCtrl';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { GuildRed } from '../GuildConst';
import { GuildCtrl } from '../GuildCtrl';
import { feature } from '../feature';
import { guildMessages } from '../guildMessages';
import { BossFigure } from './BossFigure';
import { guildDungeonMessages } from './guildDungeonMessages';
import { GuildDungeonUi } from './GuildDungeonUi';

const guild = GuildCtrl.getInstance();
const { dungeon } = guild;
const TABLES = ['guild_data', 'guild_dungeon_data', 'unit_data'];
const log = useGame(Object.fromEntries(TABLES.map((name) => [name, contentOf(name)])), guild);
const views = useViews();
const pass = useTime();
const NOW = 1000;
const { recv } = guildDungeonMessages;

let question: { str: string; agree: () => void } | undefined;
beforeEach(() => {
  question = undefined;
  vi.spyOn(NetMgr.getInstance(), 'getTime').mockReturnValue(NOW);
  vi.spyOn(AlertCtrl.getInstance(), 'showAlert').mockImplementation(({ str, backFun }) => {
    question = { str: str.replace(/<[^>]*>/g, ''), agree: () => backFun?.() };
  });
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev: 80, guild_id: int64.from(7) });
  return () => (RoleCtrl.getInstance().roleData = undefined);
});

const counters = (values: Partial<Received<18052>>) => receive(18052, messageWith(recv[18052], { max_count: 2, ...values }));
const chapters = (cur_id: number) =>
  receive(18050, { cur_id, list: Array.from({ length: cur_id }, (_, i) => ({ id: i + 1, is_fin: i + 1 < cur_id ? 1 : 0 })) });
const hand = (id: number, total_hurt: number) =>
  messageWith(recv[18051].rank_list[0], {
    role_id: int64.from(id),
    role_name: `member ${id}`,
    total_hurt: int64.from(total_hurt),
  });
const boss = (id: number, hp: number, ...hands: [id: number, hurt: number][]) =>
  receive(18051, {
    id,
    is_fin: hp ? 0 : 1,
    hp: int64.from(hp),
    hp_max: int64.from(1000),
    rank_list: hands.map(([who, hurt]) => hand(who, hurt)),
  });
const sent = (id: number) => log.sent.filter(([one]) => one === id).map(([, data]) => data);

it.each([
  ['attempts are left', { fight_count: 1 }, ['扫荡一次吗', [18054, { id: 3 }]], '当前仍有副本次数，无需购买'],
  ['the next one is for sale', { fight_count: 2, buy_count: 3 }, ['120元宝', [18057, { type: 2 }]], '120元宝'],
  ['all are used up', { fight_count: 6, max_count: 6, buy_count: 4 }, ['且购买次数已到达本日上限'], '当前购买次数已达本日上限'],
] as const)('what a sweep and a purchase ask or refuse: %s', (_, state, [words, request], purchase) => {
  counters({ max_hurt: int64.from(500), ...state });
  expect(RedCtrl.getInstance().getRedDotIsShow(GuildRed.dungeon)).toBe(_ === 'attempts are left');
  dungeon.sweep(3);
  expect(question?.str ?? log.tips.at(-1)).toContain(words);
  question?.agree();
  expect(log.sent.at(-1)).toEqual(request);
  question = undefined;
  dungeon.buyAttempt();
  expect(question ?? { str: log.tips.at(-1) }).toMatchObject({ str: expect.stringContaining(purchase) });
});

it('nothing waits in the dungeon once its last boss has fallen', () => {
  const seen = [0, 1].map((is_fin) => {
    receive(18050, { cur_id: 65, list: [{ id: 65, is_fin }] });
    counters({});
    return RedCtrl.getInstance().getRedDotIsShow(GuildRed.dungeon);
  });
  expect(seen).toEqual([true, false]);
});

it('a purchase does what it was made for', () => {
  dungeon.goOn(2, 5);
  expect(sent(18054)).toEqual([{ id: 5 }]);
  dungeon.goOn(1, 5);
  expect(log.opened).toEqual([ViewConst.embattleUi]);
  dungeon.send18053Msg();
  expect(sent(18053)).toEqual([{ id: 5 }]);
  vi.spyOn(EntityMgr.getInstance(), 'getIsFighting').mockReturnValue(true);
  dungeon.send18053Msg();
  expect(sent(18053)).toHaveLength(1);
});

it('an attempt that was bought for one boss goes to him, wherever the player looks by then', () => {
  counters({ fight_count: 2 });
  chapters(8);
  const window = views.show(GuildDungeonUi, ViewConst.guildDungeonUi);
  chapters(8);
  window.tabList.validateNow();
  dungeon.sweep(8);
  question!.agree();
  tap(window.tabList.getRenderer(6)!);
  receive(18057, { res: 1, msg: '', type: 2 });
  expect([sent(18051).at(-1), sent(18054)]).toEqual([{ id: 7 }, [{ id: 8 }]]);
});

it('nobody is sent against a boss whom he has chosen but not seen yet', () => {
  const window = views.show(GuildDungeonUi, ViewConst.guildDungeonUi);
  const canFight = () => window.challengeBtn.enabled;
  chapters(8);
  boss(8, 400);
  const seen = [canFight()];
  window.tabList.validateNow();
  tap(window.tabList.getRenderer(6)!);
  seen.push(canFight());
  boss(7, 0);
  tap(window.tabList.getRenderer(7)!);
  seen.push(canFight());
  boss(8, 400);
  expect([...seen, canFight()]).toEqual([true, false, false, true]);
});

it('cheers rise to ten levels; only officers call, once an hour; news change what they name', () => {
  receive(18058, { gw_end_time: 5, gw_count: 5 });
  expect(dungeon.counters).toBeUndefined();
  counters({ gw_count: 9, gw_end_time: 2000 });
  dungeon.cheer();
  expect(question?.str).toContain('+20%');
  receive(18058, { gw_end_time: 3000, gw_count: 0 });
  expect(dungeon.counters).toMatchObject({ gw_count: 9, gw_end_time: 3000 });
  receive(18058, { gw_end_time: 0, gw_count: 10 });
  dungeon.cheer();
  expect(log.tips.at(-1)).toBe('当前已达到鼓舞上限');
  const asMember = (post: number) => {
    question = undefined;
    receive(18000, messageWith(guildMessages.recv[18000], { post }));
    dungeon.rally();
    return question ? 'asked' : log.tips.at(-1);
  };
  expect([60, 80, 100].map(asMember)).toEqual(['只有团长和副团长才可发起集结', 'asked', 'asked']);
  receive(18059, { next_mass_time: NOW + 1 });
  expect(asMember(100)).toBe('冷却中，请耐心等待时间结束');
});

it('the window stays where the player is; a boss that has fallen meanwhile lies there before the next one comes', () => {
  counters({ max_hurt: int64.from(5) });
  chapters(8);
  const window = views.show(GuildDungeonUi, ViewConst.guildDungeonUi);
  chapters(8);
  boss(8, 400, [1, 600]);
  boss(3, 1000);
  expect([window.hpProgress.value, window.guildList.shown.length, window.tishiGroup.visible]).toEqual([400, 1, false]);
  log.sent.length = 0;
  boss(8, 0, [1, 600], [2, 400]);
  chapters(9);
  expect(sent(18051)).toEqual([{ id: 8 }]);
  expect([window.killedImg.visible, window.challengeBtn.enabled, window.sweepBtn.enabled]).toEqual([true, false, false]);
  // News of the guild light no button again.
  counters({ max_hurt: int64.from(5) });
  expect(window.sweepBtn.enabled).toBe(false);
  pass(...Array<number>(30).fill(100));
  expect(sent(18051)).toEqual([{ id: 8 }, { id: 9 }]);
  boss(9, 1000);
  expect([window.sweepBtn.enabled, window.tishiGroup.visible]).toEqual([true, true]);
  tap(window.challengeBtn);
  expect(log.opened.at(-1)).toBe(ViewConst.embattleUi);
});

it('a boss falls once before the eyes of the player, and only blows that were struck are told', () => {
  const window = views.show(GuildDungeonUi, ViewConst.guildDungeonUi);
  chapters(8);
  const falls = vi.spyOn(BossFigure.prototype, 'showBoss');
  const choose = (chapter: number) => {
    window.tabList.validateNow();
    tap(window.tabList.getRenderer(chapter - 1)!);
  };
  boss(8, 400, [1, 600]);
  boss(8, 300, [1, 600]);
  expect(window.blows.numChildren).toBe(0);
  boss(8, 200, [1, 700]);
  expect(window.blows.numChildren).toBe(1);
  choose(7);
  boss(7, 0);
  chapters(9);
  boss(8, 0);
  choose(9);
  boss(9, 1000);
  choose(8);
  boss(8, 0);
  const told = falls.mock.calls.map(([, hasFallen, isWatched]) => hasFallen && isWatched);
  expect(told).toEqual([false, false, true, false, false]);
});

it.each([
  ['what it has brought is shown first, and be it damage alone', true, true, 0],
  ['nothing to show, as after a replay', false, true, 1],
  ['the player has gone elsewhere', false, false, 0],
])('after a fight the player comes back to the dungeon: %s', (_, hasReward, isHere, returns) => {
  const chosen = vi.spyOn(MainCtrl.getInstance(), 'selectMainFunc').mockReturnValue();
  vi.spyOn(MainCtrl.getInstance(), 'isCurFunc').mockReturnValue(isHere);
  vi.spyOn(BackpackCtrl.getInstance(), 'getRealFightReward').mockReturnValue(hasReward ? [] : null);
  receive(18053, { res: 1, hurt: int64.from(70) });
  feature.doors!.fightEnds![ERoundFightType.guild](false);
  expect(chosen.mock.calls).toEqual(Array(returns).fill([funcGroup.guild]));
  expect(log.opened.includes(ViewConst.fightSuccessUi)).toBe(hasReward);
});
