import { beforeEach, expect, it } from 'vitest';
import { contentOf } from '../../../sandbox/world/tables';
import '../../../test/doors';
import { heard, messageWith, receive, useGame } from '../../../test/game';
import { tap, useViews } from '../../../test/views';
import { assistSchema } from '../../battle/formation/formationMessages';
import { embattleHelpType, embattleType } from '../../battle/formation/EmbattleConst';
import { EmbattleCtrl } from '../../battle/formation/EmbattleCtrl';
import { EmbattleUi } from '../../battle/formation/EmbattleUi';
import { EntityMgr } from '../../battle/EntityMgr';
import type { Node } from '../../engine/display/Node';
import { ViewConst } from '../../core/views/ViewConst';
import { int64 } from '../../net/int64';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { ownHeroSchema } from '../../player/heroes/heroMessages';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { EndlessTrialConst, showPageType, statusType } from './EndlessTrialConst';
import { EndlessTrialCtrl } from './EndlessTrialCtrl';
import { EndlessTrialUi } from './EndlessTrialUi';
import { EndlessTriaHelpMyUi } from './help/EndlessTriaHelpMyUi';
import { EndlessTriaHelpOtherUi } from './help/EndlessTriaHelpOtherUi';
import { EndlessTriaHelpSystemUi } from './help/EndlessTriaHelpSystemUi';
import { trialMessages } from './trialMessages';

const TABLES = ['trial_data', 'hero_data', 'item_data', 'lilian_data'];
const trial = EndlessTrialCtrl.getInstance();
const team = EmbattleCtrl.getInstance();
const heroes = HeroCtrl.getInstance();
const tables = Object.fromEntries(TABLES.map((name) => [name, contentOf(name)]));
const log = useGame(tables, trial, team, heroes);
const views = useViews();

const ids = (...list: number[]) => list.map((id) => ({ id }));
const told = (state: Partial<Parameters<typeof receive<11030>>[1] & object>) =>
  receive(11030, { ...messageWith(trialMessages.recv[11030], { sign: 1, start_id: 1 }), ...state });

it.each([
  [[], { coin: 0, exp: 0 }],
  [[1], { coin: 20_000, exp: 30_000 }],
  // In whatever order they were told, the lowest five pay their rows.
  [[13, 9, 10, 11, 12, 8], { coin: 5 * 24_500 + 2000, exp: 5 * 35_400 + 2500 }],
])('a day with the stages %j brings %j', (passed, expected) => {
  told({ today_pass_ids: ids(...passed) });
  expect(trial.progress.getAccumulativeReward()).toEqual(expected);
});

it('a stage that was watched before the server tells of it counts once', () => {
  told({ today_pass_ids: [] });
  trial.progress.addHasFightPassId(8);
  const { coin } = trial.progress.getAccumulativeReward();
  told({ today_pass_ids: ids(8) });
  expect(trial.progress.getAccumulativeReward().coin).toBe(coin);
});

it.each([
  { claimed: [], best: 12, next: 5, canClaim: true },
  { claimed: [10, 5], best: 12, next: 15, canClaim: false },
  { claimed: [10, 5], best: 15, next: 15, canClaim: true },
  { claimed: [500], best: 500, next: 5, canClaim: true },
])('after the rewards $claimed and with stage $best comes that of $next', ({ claimed, best, next, canClaim }) => {
  const window = views.show(EndlessTrialUi, ViewConst.endlesstrialUi);
  told({ max_id: best, first_award_ids: ids(...claimed), status: statusType.end, today_max_count: 37 });
  expect([window.rewardLab.text, window.getBtn.visible, window.farGroup.visible]).toEqual([
    `首通奖励(第${next}关)`,
    canClaim,
    !canClaim,
  ]);
  expect([window.startBtn.visible, window.restartBtn.visible, window.todayLab.text]).toEqual([false, true, '今日已通37关']);
  log.sent.length = 0;
  tap(window.getBtn);
  expect(log.sent).toEqual([[11032, { id: next }]]);
});

const [GUAN_YU, ZHAO_YUN, CAO_CAO] = [205040, 205010, 105010];
const friend = (id: number, base_id: number, fc: number) =>
  messageWith(assistSchema, { role_id: int64.from(100 + id), id, base_id, fc, name: `friend ${id}` });

beforeEach(() => {
  const own = messageWith(ownHeroSchema, { id: 1, base_id: GUAN_YU, realm: 2, career: 1, star: 5, lev: 1, fc: 1000 });
  receive(20000, { list: [own], max_num: 100, buy_count: 0 });
  const friend_list = [friend(3, CAO_CAO, 1201), friend(2, CAO_CAO, 900), friend(1, ZHAO_YUN, 1200)];
  receive(14020, { type: embattleHelpType.emdless, select_list: [], friend_list, public_list: [] });
});

it('friends whose heroes are too strong come last, and a choice stays where it stands', () => {
  const events = heard(trial, EndlessTrialConst.SET_HERO_LIST_DATA_BY_TYPE);
  trial.lent.show(showPageType.friendType);
  receive(14022, { res: 1, msg: '', type: embattleHelpType.emdless, role_id: int64.from(102) });
  const shown = events.map(([, , list]) => (list as { id: number; is_select: boolean }[]).map((one) => [one.id, one.is_select]));
  expect(shown).toEqual([
    [
      [1, false],
      [2, false],
      [3, false],
    ],
    [
      [1, false],
      [2, true],
      [3, false],
    ],
  ]);
});

it('each mode has its own friends, whichever was told last', () => {
  const stranger = friend(9, CAO_CAO, 800);
  receive(14020, { type: embattleHelpType.expedition, select_list: [stranger], friend_list: [], public_list: [] });
  team.openEmbattle(embattleType.trial);
  const screen = views.show(EmbattleUi, ViewConst.embattleUi);
  const offered = () => (screen.goodsList.shown as HeroRecord[][]).flat().map(({ id }) => id);
  const before = offered();
  // The answer to what was asked before the screen opened comes with the stored team.
  receive(14022, { res: 1, msg: '', type: embattleHelpType.emdless, role_id: int64.from(102) });
  receive(14012, { type: embattleType.trial, sign: 0, pos_list: [], assist_list: [], hp_list: [] });
  expect([before, offered()]).toEqual([[1], [2, 1]]);

  const window = views.show(EndlessTriaHelpSystemUi, ViewConst.endlessTriaHelpSystemUi);
  log.sent.length = 0;
  const page = window.contentGroup.children.find((one) => one instanceof EndlessTriaHelpOtherUi)!;
  const rowAt = (place: number) => page.heroList.getRenderer(place) as unknown as { okBtn: Node; noBtn: Node };
  tap(rowAt(0).okBtn);
  tap(rowAt(1).noBtn);
  expect(log.sent).toEqual([
    [14022, { type: embattleHelpType.emdless, role_id: int64.from(101) }],
    [14023, { type: embattleHelpType.emdless, role_id: int64.from(102) }],
  ]);
});

it('a double tap lends one hero, and not the next one, who has come to his place', () => {
  const own = [1, 2, 3].map((id) => messageWith(ownHeroSchema, { id, base_id: GUAN_YU, star: 5, fc: 10 - id }));
  receive(20000, { list: own, max_num: 100, buy_count: 0 });
  const window = views.show(EndlessTriaHelpSystemUi, ViewConst.endlessTriaHelpSystemUi);
  window.selectTab(1);
  const page = window.contentGroup.children.find((one) => one instanceof EndlessTriaHelpMyUi)!;
  for (let taps = 0; taps < 2; taps++) {
    window.stage!.validateNow();
    tap((page.heroList.getRenderer(0) as unknown as { okBtn: Node }).okBtn);
    receive(14021, { res: 1, msg: '', type: embattleHelpType.emdless, hero_id: 1 });
    receive(14020, { type: embattleHelpType.emdless, select_list: [], friend_list: [], public_list: [friend(1, GUAN_YU, 9)] });
  }
  expect(log.sent.filter(([id]) => id === 14021)).toEqual([[14021, { type: embattleHelpType.emdless, hero_id: 1 }]]);
});

it.each([
  ['a run is left', () => receive(11035, { res: 1, msg: '' })],
  ["a stage's fight is refused", () => receive(11034, { res: 0, msg: '', id: 2 })],
])('when %s between two stages, nobody goes on standing there', (_, end) => {
  const { stage } = EntityMgr.getInstance();
  stage.visible = true;
  end();
  expect(stage.visible).toBe(false);
});

it('one borrowed hero stands in the team, and goes along without being saved', () => {
  for (const id of [1, 2]) receive(14022, { res: 1, msg: '', type: embattleHelpType.emdless, role_id: int64.from(100 + id) });
  team.openEmbattle(embattleType.trial);
  views.show(EmbattleUi, ViewConst.embattleUi);
  receive(14012, { type: embattleType.trial, sign: 0, pos_list: [], assist_list: [], hp_list: [] });
  // The first friend's hero has the same number as the player's own.
  const [first, second, own] = team.getHeroDataByRealm(0);
  for (const hero of [first, own, second]) team.clickEmbattleHeroItem(team.heroOf(hero)!);
  expect(log.tips).toEqual(['只能借用一名好友的武将']);
  log.sent.length = 0;
  team.saveEmbattle();
  receive(14010, { res: 1, msg: '', sign: 0 });
  trial.run.choiceBuffId(7);
  const helper = { assist_role_id: first.role_id, assist_pos: 1 };
  expect(log.sent).toEqual([
    [14010, { type: embattleType.trial, sign: 0, list: [{ pos: 2, id: 1 }] }],
    [11033, helper],
    [11031, { ...helper, buff_id: 7 }],
  ]);
});
