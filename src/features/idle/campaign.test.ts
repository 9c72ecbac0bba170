import { beforeEach, describe, expect, it, vi } from 'vitest';
import '../../../test/doors';
import { heard, messageWith, receive, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { tap, useViews } from '../../../test/views';
import { contentOf } from '../../../sandbox/world/tables';
import { EntityMgr } from '../../battle/EntityMgr';
import { ERoundFightType, FightConst } from '../../battle/FightConst';
import type { FightRecord } from '../../battle/fightMessages';
import { FightCtrl } from '../../battle/FightCtrl';
import { embattleSecType } from '../../battle/formation/EmbattleConst';
import { GlobalConst } from '../../common/global/GlobalConst';
import { RoleInfo } from '../../common/global/RoleInfo';
import { AnimationNode } from '../../core/anim/AnimationNode';
import { type ClientTables, setClientTables } from '../../core/clientTables';
import { ETurn } from '../../core/views/Turns';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Payload, RecvSchemas } from '../../net/schema';
import { funcGroup, MainConst } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { privilege } from '../../player/payments/WelfareConst';
import { WelfareCtrl } from '../../player/payments/WelfareCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { SceneMgr } from '../../world/SceneMgr';
import { GuideCtrl } from '../guide/GuideCtrl';
import { feature } from './feature';
import { EHangupTimeType, HangupConst } from './HangupConst';
import { HangupCtrl } from './HangupCtrl';
import { HangupUi } from './HangupUi';
import { HgBossItemRender } from './HgBossAwardUi';
import { HgStageShowUi } from './HgStageShowUi';
import { HgChapterItemRender } from './HgChapterItemRender';
import type { HgChapterEntry, HgQuickCountData } from './hangupRecords';
import { hangupMessages } from './hangupMessages';

const campaign = HangupCtrl.getInstance();
const log = useGame(
  Object.fromEntries(['main_guard_data', 'item_data'].map((name) => [name, contentOf(name)])),
  campaign,
  RoleCtrl.getInstance(),
);
const pass = useTime();
const views = useViews();

/** The land of a stage, which comes at once unless a test holds it back. */
let lands: number[] = [];
beforeEach(() => {
  lands = [];
  vi.spyOn(SceneMgr.getInstance(), 'enterOpenScene').mockImplementation((map, stageId) => {
    lands.push(map);
    campaign.recvEnterSceneResult(stageId, true);
  });
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev: 68, exp: int64.from(10), exp_max: int64.from(90) });
});

const NOW = 1_000_000;
const record = (values: Partial<Payload<RecvSchemas[14101]>>) =>
  messageWith(hangupMessages.recv[14101], { cur_id: 58, last_time: NOW, max_minute: 480, next_cost: 20, ...values });

function play(values: Parameters<typeof record>[0] = {}, idle = 0): void {
  NetMgr.getInstance().setTime(NOW + idle);
  receive(14101, record(values));
}

it.each([
  [0, '00:00', EHangupTimeType.zero],
  [4 * 60 + 59, '00:04', EHangupTimeType.one],
  [28 * 60, '00:28', EHangupTimeType.two],
  [29 * 60, '00:29', EHangupTimeType.three],
  [59 * 60, '00:59', EHangupTimeType.four],
  [9 * 3600, '08:00', EHangupTimeType.four],
])('after %i seconds the chest shows %s', (idle, text, fullness) => {
  const events = heard(campaign, HangupConst.UPDATE_HG_TIME_EVT);
  play({}, idle);
  expect(events.at(-1)).toEqual([HangupConst.UPDATE_HG_TIME_EVT, text, Math.min(Math.floor(idle / 60) / 480, 1), fullness]);
  // Only who nears the limit is told so, and once: a new day and a new connection bring the same record.
  campaign.finishAutoConnect();
  for (let i = 0; i < 2; i++) play({}, idle);
  pass(1000);
  expect(log.opened.filter((id) => id === ViewConst.aletNormalUi)).toHaveLength(idle > 6 * 3600 ? 1 : 0);
});

it('a chest that holds more since the player has a new VIP level says so at once', () => {
  play();
  RoleCtrl.getInstance().sendEvent(GlobalConst.update_role_attribute, 'vip_lev', 7, 6);
  expect(log.sent).toEqual([[14101, {}]]);
});

it('the time is told when it changes, not with every frame', () => {
  play();
  const events = heard(campaign, HangupConst.UPDATE_HG_TIME_EVT);
  for (let i = 0; i < 600; i++) pass(100);
  expect(events.map(([, text]) => text)).toEqual(['00:01']);
});

it('the button counts its rest by seconds, not by frames', () => {
  play();
  const events = heard(campaign, HangupConst.UPDATE_CHANLLAGE_EVT);
  campaign.updateChanllageView(3);
  for (let i = 0; i < 40; i++) pass(100);
  expect(events.map(([, , label]) => label)).toEqual(['00:03', '00:02', '00:01', '攻击城池']);
});

it.each([
  ['while the squad marches on a city', 14102, () => campaign.reqChanllgeStage()],
  ['while one that is seen again is on its way', 14009, () => FightCtrl.getInstance().lookRecord(int64.from(2))],
])('%s no other fight begins', (_, id, begin) => {
  play();
  const isAsked = vi.spyOn(NetMgr.getInstance(), 'isAsked').mockReturnValue(false);
  vi.spyOn(MainCtrl.getInstance(), 'selectMainFunc').mockImplementation(() => {});
  begin();
  isAsked.mockImplementation((request) => request === id);
  campaign.challageStageBoss();
  FightCtrl.getInstance().lookRecord(int64.from(1));
  expect([log.sent.map(([sent]) => sent), log.opened, log.tips.at(-1)]).toEqual([[id], [], '当前有一场战斗正在进行中']);
});

it('after the last city of a chapter the next one waits, and a refused way in asks for it again', () => {
  play({ cur_id: 60 });
  receive(14102, { res: 1, msg: '', next_id: 60, pass_all: 0 });
  const button = heard(campaign, HangupConst.UPDATE_CHANLLAGE_EVT);
  campaign.comfirmUpdateChanllageView();
  expect([button.at(-1)!.slice(1), campaign.passedCount]).toEqual([[true, '', false, false], 60]);
  campaign.chapters.activeNextChapter();
  receive(14108, { res: 0, msg: '稍后再试', chapter_id: 7, next_id: 60 });
  expect(log.sent).toEqual([
    [14108, { chapter_id: 7 }],
    [14101, {}],
  ]);
  play({ cur_id: 60, need_to_active: 7 }, 8 * 3600);
  expect([button.at(-1)![1], log.opened]).toEqual([true, []]);
  campaign.chapters.activeNextChapter();
  const cards = heard(campaign, HangupConst.INIT_CHAPTER_EVT);
  receive(14108, { res: 1, msg: '', chapter_id: 7, next_id: 61 });
  const [[, entries, shown]] = cards as [unknown, { num: number }[], number][];
  expect([shown, entries.find(({ num }) => num === 6), entries.find(({ num }) => num === 7)]).toMatchObject([
    6,
    { isShowPassAct: true, awardsInfo: campaign.getCurlModel().getStageHgInfo(60) },
    { isLock: false, isWaitEnter: true },
  ]);
  expect([campaign.getCurStage(), lands]).toEqual([61, [102, 103]]);
});

it('whoever enters a chapter whose land is still on its way reads of its first city', () => {
  play({ cur_id: 60, need_to_active: 7 });
  vi.spyOn(SceneMgr.getInstance(), 'enterOpenScene').mockImplementation(() => {});
  const shown = heard(campaign, HangupConst.INIT_STAGE_SHOW_EVT);
  receive(14108, { res: 1, msg: '', chapter_id: 7, next_id: 61 });
  campaign.chapters.updateStageShowView();
  const model = campaign.getCurlModel();
  expect(shown[0].slice(1)).toEqual([model.getStageName(61), model.getStageHgInfo(60), model.getStageHgInfo(61)]);
});

it('the parts of the chest lie over each other in their order, also when they come again', () => {
  const screen = views.show(HangupUi, ViewConst.hangupUi);
  const parts = Array.from({ length: 9 }, () => new AnimationNode());
  for (let i = 0; i < 2; i++) campaign.sendEvent(HangupConst.HANGUP_UI_SHOW_EVT, undefined, parts);
  expect(screen.chestGroup.children.map((part) => parts.indexOf(part as AnimationNode))).toEqual([...parts.keys()]);
});

it.each([
  ['asks before travel is lost', 22_000, false, [ViewConst.aletNormalUi], []],
  ['opens at once where nothing is lost', 0, false, [], [14103]],
  ['asks nothing while a guide points at it', 22_000, true, [], [14103]],
])('the chest %s', (_, travel, isGuided, opened, sent) => {
  setClientTables({ isGuiding: () => isGuided } as ClientTables);
  Object.assign(RoleCtrl.getInstance().getRoleInfo()!, { travel });
  play({}, 3600);
  const screen = views.show(HangupUi, ViewConst.hangupUi);
  tap(screen.gainHgRect);
  expect([log.opened, log.sent.map(([id]) => id).filter((id) => id === 14103)]).toEqual([opened, sent]);
});

it.each([
  ['asks before travel is lost', 21_999, [ViewConst.aletNormalUi], []],
  ['begins at once where nothing is lost', 0, [], [14105]],
])('a quick fight %s', (_, travel, opened, sent) => {
  Object.assign(RoleCtrl.getInstance().getRoleInfo()!, { travel });
  play({ left_free_count: 1 });
  campaign.quickFight.reqGetWipeoutAwards();
  expect([log.opened, log.sent.map(([id]) => id)]).toEqual([opened, sent]);
});

it('a second tap on the chest, before it has paid, does nothing', () => {
  play({}, 3600);
  const { gainHgRect } = views.show(HangupUi, ViewConst.hangupUi);
  const claims = () => log.sent.filter(([id]) => id === 14103).length;
  Object.assign(RoleCtrl.getInstance().getRoleInfo()!, { travel: 0 });
  tap(gainHgRect);
  Object.assign(RoleCtrl.getInstance().getRoleInfo()!, { travel: 22_000 });
  tap(gainHgRect);
  expect([claims(), log.opened]).toEqual([1, []]);
});

const CLAIMED = [1, 5, 10, 15, 20, 25, 30, 35, 40, 45, 50, 55].map((id) => ({ id }));
it.each([
  ['the answer', () => receive(14104, { res: 1, msg: '', id: 60 })],
  [
    'the next record, where the answer was lost with the connection,',
    () => play({ cur_id: 61, reward_ids: [...CLAIMED, { id: 60 }] }),
  ],
])('a beaten city can be claimed once: %s marks it, and the widget goes on to the next', (_, tell) => {
  const { UPDATE_STAGE_AWARD_EVT, UPDATE_BOSS_RED_POINT_EVT, UPDATE_BOSS_ITEM_STATUS_EVT } = HangupConst;
  const [widget, dot, marked] = [UPDATE_STAGE_AWARD_EVT, UPDATE_BOSS_RED_POINT_EVT, UPDATE_BOSS_ITEM_STATUS_EVT].map((type) =>
    heard(campaign, type),
  );
  play({ cur_id: 60, reward_ids: CLAIMED });
  expect(dot.at(-1)![1]).toBe(false);
  play({ cur_id: 61, reward_ids: CLAIMED });
  expect([widget.at(-1)!.slice(3), dot.at(-1)![1]]).toEqual([['60/60', true], true]);
  const row = new HgBossItemRender();
  row.data = campaign.awards.getAllBossAwards().find(({ stageId }) => stageId === 60);
  tap(row.gainBtn);
  expect(log.sent).toEqual([[14104, { id: 60 }]]);
  tell();
  expect([widget.at(-1)!.slice(3), dot.at(-1)![1], marked.at(-1)![1]]).toEqual([['60/70', false], false, 60]);
  expect(campaign.awards.getAllBossAwards().at(-1)).toMatchObject({ stageId: 60, isGain: true });
});

it.each<[string, Partial<HgChapterEntry>, string]>([
  ['can be entered', { isLock: false }, '进入'],
  ['waits for the squad', { isLock: false, isWaitEnter: true }, ''],
  ['is reached by the squad', { isLock: false, isWaitEnter: false }, '进入'],
  ['is reached too early', { limitLv: 71, isWaitEnter: false }, '解锁条件：达到71级'],
  ['lies behind another one', { isLock: true }, '上一回通关后解锁'],
])('a chapter that %s says one thing', (_, state, words) => {
  const card = new HgChapterItemRender();
  card.data = { num: 7, chapterName: '', bgIndex: 1, isPass: false, awardsInfo: undefined, itemData: [], ...state };
  const { goBtn, lockText } = card;
  expect([goBtn.visible && goBtn.label, lockText.text].filter(Boolean).join()).toBe(words);
  card.destroy();
});

it('an open quick fight follows the record: what was free may have been used up unseen', () => {
  const shown = heard(campaign, HangupConst.UPDATE_QUICK_CHALLAGE_EVT);
  play({ left_free_count: 1, left_buy_count: 8 });
  play({ left_free_count: 0, left_buy_count: 8 });
  expect(shown.map(([, count]) => count)).toEqual([
    { isFree: true },
    { isFree: false, content: '8次', isOver: false, spend: 20 },
  ]);
});

it('a privilege that was just bought counts for quick fights, whoever tells of it', () => {
  const shown = heard(campaign, HangupConst.UPDATE_QUICK_CHALLAGE_EVT);
  const welfare = WelfareCtrl.getInstance().getCurlModel();
  for (const gifts of [[], [{ gift_id: privilege.quickFight, expire_date: 0 }]]) {
    welfare.scmd31001Handler({ privilege_list: gifts });
    play();
  }
  expect(shown.map(([, count]) => (count as HgQuickCountData).isActive)).toEqual([false, true]);
  welfare.clear();
});

it('from the march on a city until its fight is over nothing calls for another one', () => {
  play();
  const dot = heard(campaign, HangupConst.CHANLLAGE_RED_EVT);
  const fights = FightCtrl.getInstance();
  const siege = vi.spyOn(fights, 'isJudgeFightType').mockReturnValue(false);
  const seen = [
    () => campaign.reqChanllgeStage(),
    () => {
      receive(14102, { res: 1, msg: '', next_id: 59, pass_all: 0 });
      siege.mockReturnValue(true);
      fights.sendEvent(FightConst.FIGHT_BEGINS_EVT, { type: ERoundFightType.hangup } as FightRecord);
    },
    () => {
      siege.mockReturnValue(false);
      fights.sendEvent(FightConst.FIGHT_ENDS_EVT);
    },
  ].map((happens) => {
    happens();
    return dot.at(-1)![1];
  });
  expect(seen).toEqual([false, false, true]);
});

it('the way into the next chapter opens once the siege of the last city has been seen', () => {
  play({ cur_id: 60 });
  const button = heard(campaign, HangupConst.UPDATE_CHANLLAGE_EVT);
  const siege = vi.spyOn(FightCtrl.getInstance(), 'isJudgeFightType').mockReturnValue(true);
  receive(14102, { res: 1, msg: '', next_id: 60, pass_all: 0 });
  expect(button.at(-1)!.slice(1)).toEqual([false, '攻城中', false, false]);
  siege.mockReturnValue(false);
  FightCtrl.getInstance().sendEvent(FightConst.FIGHT_ENDS_EVT);
  expect(button.at(-1)!.slice(1)).toEqual([true, '', false, false]);
});

it('whoever comes back after hours hears of his full chest when no guide leads him, unless he stands before it or has emptied it', () => {
  const isGuided = vi.spyOn(GuideCtrl.getInstance(), 'isGuideIng', 'get').mockReturnValue(true);
  const asked = () => log.opened.splice(0).filter((id) => id === ViewConst.aletNormalUi).length;
  play({}, 9 * 3600);
  pass(1000, 1000);
  expect(asked()).toBe(0);
  isGuided.mockReturnValue(false);
  pass(500, 500, 500);
  expect(asked()).toBe(1);
  campaign.clearCtrlState();
  const isThere = vi.spyOn(MainCtrl.getInstance(), 'isCurFunc').mockReturnValue(true);
  play({}, 9 * 3600);
  pass(1000, 1000);
  isThere.mockRestore();
  expect(asked()).toBe(0);
  campaign.clearCtrlState();
  play({}, 9 * 3600);
  receive(14103, { res: 1, msg: '', last_time: NOW + 9 * 3600 });
  pass(1000, 1000);
  expect(asked()).toBe(0);
});

describe('what the next city brings', () => {
  const { turns } = ViewMgr.getInstance();
  const [siege, spar] = [ERoundFightType.hangup, ERoundFightType.chanllage].map((type) => ({ type, result: 1 }) as FightRecord);
  const leave = (fight: FightRecord) => FightCtrl.getInstance().sendEvent(FightConst.FIGHT_LEFT_EVT, fight, false);
  const opened = () => log.opened.splice(0).filter((id) => id === ViewConst.hgStageShowUi).length;
  beforeEach(() => {
    vi.spyOn(MainCtrl.getInstance(), 'isCurFunc').mockReturnValue(true);
    play();
  });

  it('goes by itself, whatever lies over it', () => {
    vi.spyOn(ViewMgr.getInstance(), 'isCovered').mockReturnValue(true);
    views.show(HgStageShowUi, ViewConst.hgStageShowUi);
    pass(...Array<number>(16).fill(100));
    expect(log.closed).toEqual([]);
    pass(100, 100);
    expect(log.closed).toEqual([ViewConst.hgStageShowUi]);
  });

  it('comes after a siege, and again after a fight that came between, but not once the player was elsewhere', () => {
    const afterSpar = (...funcs: funcGroup[]) => {
      leave(siege);
      expect(opened()).toBe(1);
      for (const func of funcs) MainCtrl.getInstance().sendEvent(MainConst.updateFuncSelectEvent, func);
      const isFighting = vi.spyOn(EntityMgr.getInstance(), 'getIsFighting').mockReturnValue(true);
      FightCtrl.getInstance().sendEvent(FightConst.FIGHT_BEGINS_EVT, spar);
      feature.afterClose![ViewConst.hgStageShowUi]();
      pass(16);
      expect(opened()).toBe(0);
      isFighting.mockReturnValue(false);
      pass(16);
      return opened();
    };
    expect(afterSpar(funcGroup.fight)).toBe(1);
    expect(afterSpar(funcGroup.city, funcGroup.fight)).toBe(0);
  });

  it('waits while a replay for which the player has left his victory is on its way', () => {
    const isAsked = vi.spyOn(NetMgr.getInstance(), 'isAsked').mockImplementation((id) => id === NProtoNum.S14009);
    leave(siege);
    pass(16);
    expect(opened()).toBe(0);
    isAsked.mockRestore();
    pass(16);
    expect(opened()).toBe(1);
  });

  it('waits for a new level, and is nothing to whoever has opened something else, or after the very last city', () => {
    const isFree = vi.spyOn(turns, 'isFree').mockImplementation((turn) => turn < ETurn.income);
    leave(siege);
    expect(opened()).toBe(0);
    isFree.mockRestore();
    pass(16);
    expect(opened()).toBe(1);
    const isCovered = vi.spyOn(ViewMgr.getInstance(), 'isCovered').mockReturnValue(true);
    leave(siege);
    expect(opened()).toBe(0);
    isCovered.mockRestore();
    receive(14102, { res: 1, msg: '', next_id: 58, pass_all: 1 });
    leave(siege);
    expect(opened()).toBe(0);
  });
});

it('the very last victory leaves no chapter waiting for nobody, and the button at rest', () => {
  play({ cur_id: 200 });
  const button = heard(campaign, HangupConst.UPDATE_CHANLLAGE_EVT);
  receive(14102, { res: 1, msg: '', next_id: 200, pass_all: 1 });
  expect([campaign.chapters.isWaiting, campaign.passedCount]).toEqual([false, 200]);
  expect(button.at(-1)!.slice(1)).toEqual([false, '全部通关', false, false]);
  campaign.challageStageBoss();
  expect(log.tips).toEqual(['全部关卡已挑战成功']);
});

it('nobody goes to war without soldiers', () => {
  const war = vi.spyOn(campaign, 'reqChanllgeStage').mockImplementation(() => {});
  const saved = feature.doors!.savedTeams![embattleSecType.hangup];
  saved(0);
  expect([war.mock.calls.length, log.closed]).toEqual([0, []]);
  saved(1);
  expect([war.mock.calls.length, log.closed]).toEqual([1, [ViewConst.embattleUi]]);
});
