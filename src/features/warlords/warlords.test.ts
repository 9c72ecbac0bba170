import { beforeEach, describe, expect, it, vi } from 'vitest';
import { crossfightTable } from '../../../sandbox/world/crossFight';
import { kfwarlordsTable, warlordsTable } from '../../../sandbox/world/warlords';
import '../../../test/doors';
import { heard, messageWith, receive, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { tap, useViews } from '../../../test/views';
import { FightCtrl } from '../../battle/FightCtrl';
import type { FightRecord } from '../../battle/fightMessages';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { RedCtrl } from '../../core/RedCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import type { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Button } from '../../engine/ui/Button';
import type { List } from '../../engine/ui/List';
import { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import type { Payload, RecvSchemas } from '../../net/schema';
import { heroSchema } from '../../net/sharedSchemas';
import { EActivityId, EFuncType, NCityConst } from '../../player/main/NCityConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { roleMessages } from '../../player/role/roleMessages';
import { CrossFightCtrl } from '../crossFight/CrossFightCtrl';
import { eveningIn } from './contest';
import { WarlordsEndTipsUi, WarlordsStartTipsUi } from './notices';
import { WarlordsKfGuessPage2, WarlordsKfGuessPage3 } from './VotePages';
import { WarlordsConst } from './WarlordsConst';
import type { MatchPage } from './MatchPage';
import { WarlordsContestFirstUi } from './WarlordsContestFirstUi';
import { WarlordsContestThreeTwoUi } from './WarlordsContestThreeTwoUi';
import { WarlordsContestSelectUi } from './WarlordsContestSelectUi';
import { WarlordsCtrl } from './WarlordsCtrl';
import { EVote } from './WarlordsKfConst';
import { WarlordsGuesstUi } from './WarlordsGuesstUi';
import { WarlordsKfCtrl } from './WarlordsKfCtrl';
import { WarlordsKfMainUi } from './WarlordsKfMainUi';
import { WarlordsLatelyInfoUi } from './WarlordsLatelyInfoUi';
import { WarlordsMainUi } from './WarlordsMainUi';
import { type ContestBracketEntry, warlordsMessages } from './warlordsMessages';
import { WarlordsMyContestUi } from './WarlordsMyContestUi';
import { WarlordsTopUi } from './WarlordsTopUi';

const own = WarlordsCtrl.getInstance();
const all = WarlordsKfCtrl.getInstance();
const tables = { warlords_data: warlordsTable(), kfwarlords_data: kfwarlordsTable(), crossfight_data: crossfightTable() };
const log = useGame(tables, RoleCtrl.getInstance(), CrossFightCtrl.getInstance(), own, all);
const pass = useTime();
const views = useViews();

const ME = int64.from(7);
const RIVAL = int64.from(8);
const { recv } = warlordsMessages;
const [{ ...side }] = recv[14242].list;
const [entry] = recv[14244].list;

const status = (values: Partial<Payload<RecvSchemas[14241]>> = {}) =>
  receive(14241, messageWith(recv[14241], { status: 1, stage: 1, trial_loop: 1, battle_status: 1, battle_loop: 1, ...values }));
const guess = (values: Partial<Payload<RecvSchemas[14243]>> = {}) =>
  receive(14243, messageWith(recv[14243], { guess_coin: 100, list: [messageWith(side, {}), messageWith(side, {})], ...values }));
/** A page without its window. */
const pageOf = <Page extends ViewUiBase>(type: new () => Page, ctrl = own): new () => Page =>
  class extends (type as new () => ViewUiBase) {
    constructor() {
      super();
      this.follow(ctrl);
    }
  } as new () => Page;
const sent = (id: number) => log.sent.filter(([message]) => message === id).map(([, data]) => data);

beforeEach(() => {
  receive(12011, messageWith(roleMessages.recv[12011], { lev: 60, name: '<b>我', rid: ME, fc: 5000 }));
});

it('the red dot stands for a bet that can be placed', () => {
  const reds: boolean[] = [];
  const see = () => reds.push(own.getCurlModel().red_status);
  status();
  see();
  guess();
  see();
  status({ battle_loop: 2 });
  see();
  status({ battle_status: 2 });
  see();
  status();
  see();
  receive(14245, { res: 1, msg: '', guess_coin: 40, id: RIVAL });
  see();
  expect([reds, log.closed]).toEqual([[false, true, false, false, true, false], [ViewConst.warlordsContestSelectUi]]);
  // In the final the player himself fights, and there is no other match.
  guess({ list: [] });
  expect(own.getCurlModel().red_status).toBe(false);
  guess();
  status({ status: 2 });
  expect([own.getCurlModel().red_status, own.getCurlModel().guess]).toEqual([false, undefined]);
});

it('whoever can bet no more sees it on the buttons, and hears why', () => {
  status();
  const { guessBtn1: button } = views.show(pageOf(WarlordsGuesstUi), 'page');
  guess();
  const seen = [1, 2].map((battle_status) => {
    status({ battle_status });
    tap(button);
    return [button.visible, button.refusedWhen?.()];
  });
  expect([seen, log.opened, log.tips]).toEqual([
    [
      [true, false],
      [true, true],
    ],
    [ViewConst.warlordsContestSelectUi],
    ['此阶段不能竞猜'],
  ]);
});

it('a bet is on whom the player has tapped, and as high as he says', () => {
  status();
  const { guessBtn2 } = views.show(pageOf(WarlordsGuesstUi), 'page');
  const { bar, sureBtn } = views.show(WarlordsContestSelectUi, 'bet');
  guess({ list: [ME, RIVAL].map((role_id) => messageWith(side, { role_id })) });
  tap(guessBtn2);
  bar.setCurNum(30);
  tap(sureBtn);
  expect(sent(14245)).toEqual([{ id: RIVAL, num: 30 }]);
});

it('a like is for who stands above the button', () => {
  tap(views.show(pageOf(WarlordsTopUi), 'best').praiseBtn2);
  expect(sent(14247)).toEqual([{ pos: 2 }]);
});

it('the match that stays on the page when no other follows can still be watched', () => {
  const look = vi.spyOn(FightCtrl.getInstance(), 'lookRecord').mockImplementation(() => {});
  status();
  const { lookGroup, lookBtn } = views.show(pageOf(WarlordsGuesstUi), 'page');
  const seen = [() => guess({ record_id: int64.from(5) }), () => guess({ list: [] }), () => status({ status: 2 })].map((next) => {
    next();
    tap(lookBtn);
    return [lookGroup.visible, look.mock.lastCall?.[0].dataNum];
  });
  expect(seen).toEqual([
    [true, 5],
    [true, 5],
    [true, 5],
  ]);
});

it('a bet is no longer offered when it stands already, or when others fight', () => {
  const pair = (...ids: int64[]) => ids.map((role_id) => messageWith(side, { role_id }));
  const staysAfter = (next: Parameters<typeof guess>[0]) => {
    status();
    guess({ list: pair(ME, RIVAL) });
    const view = views.show(WarlordsContestSelectUi, 'bet');
    own.sendEvent(WarlordsConst.INIT_GUESS_SELECT_EVT, 1);
    const hide = vi.spyOn(view, 'onHide');
    guess(next);
    return hide.mock.calls.length === 0;
  };
  expect(staysAfter({ list: pair(ME, RIVAL) })).toBe(true);
  expect(staysAfter({ list: pair(ME, RIVAL), guess_tar_id: RIVAL })).toBe(false);
  expect(staysAfter({ list: pair(ME, int64.from(9)) })).toBe(false);
});

it.each([
  ['the beginning', WarlordsStartTipsUi],
  ['the end', WarlordsEndTipsUi],
  ['how the player did', WarlordsLatelyInfoUi],
])('a tap for what was there before leaves the notice of %s open', (_, type) => {
  const notice = views.show<ViewUiBase>(type, 'notice');
  const hide = vi.spyOn(notice, 'onHide');
  const closedBy = [0, 700].map((time) => {
    pass(time);
    tap(notice.getChildByName('mask')!);
    return hide.mock.calls.length;
  });
  expect(closedBy).toEqual([0, 1]);
});

it('a lost connection brings no notice back that the player has closed', () => {
  const open = vi.spyOn(own, 'openWarlordsLatelyInfoUi').mockImplementation(() => {});
  views.show(WarlordsMainUi, ViewConst.warlordsMainUi);
  const isRepeating = vi.spyOn(NetMgr.getInstance(), 'isRepeating', 'get');
  const notices = [true, false].map((isRepeat) => {
    isRepeating.mockReturnValue(isRepeat);
    receive(14246, messageWith(recv[14246], { is_recent_record: 0 }));
    return open.mock.calls.length;
  });
  expect(notices).toEqual([0, 1]);
});

it('a game is played by itself when it comes unasked, and once', () => {
  const played = heard(own, WarlordsConst.PLAY_MY_CONTEST_RECORD, WarlordsConst.PLAY_GUESS_RECORD);
  const match = (id: number) => receive(14242, messageWith(recv[14242], { record_id: int64.from(id) }));
  own.askMatch();
  for (const id of [5, 5, 0, 6]) match(id);
  own.askMatch();
  match(7);
  guess({ record_id: int64.from(3) });
  receive(14250, { list: [] });
  expect(played.map(([, id]) => (id as int64).dataNum)).toEqual([6]);
});

it('ranks have rewards from the first to the last band', () => {
  const bandsOf = (ctrl: typeof own) =>
    [0, 1, 4, 8, 32, 33, 128, 129].map((rank) => ctrl.getCurlModel().getRankAawardConfigByRank(rank)?.id);
  expect([bandsOf(own), bandsOf(all)]).toEqual([
    [undefined, 1, 4, 5, 7, 8, 11, undefined],
    [undefined, 1, 3, 4, 6, undefined, undefined, undefined],
  ]);
});

describe('the countdown', () => {
  // From a Monday on; months count from 0.
  const at = (day: number, hour: number, minute = 0) => new Date(2026, 5, day, hour, minute).getTime() / 1000;
  beforeEach(() => {
    vi.spyOn(NetMgr.getInstance(), 'getTheServerDay').mockReturnValue(9);
  });
  const lines = (type: typeof WarlordsMainUi | typeof WarlordsKfMainUi, time: number) => {
    vi.spyOn(NetMgr.getInstance(), 'getTime').mockReturnValue(time);
    (type === WarlordsMainUi ? own : all).getCurlModel().select_tab_index = 3;
    const view = views.show(type, 'main');
    return [view.nextActDayLab.text, view.nextActSecondLab.text];
  };

  it.each([
    ['Monday', at(1, 10), ['下次冠军赛 6月2号', '距离开始：35:00:00'], ['下次开启 6月6日', '距离开始：131:00:00']],
    ['Tuesday before nine', at(2, 20, 59), ['下次活动 6月2号', '距离开始：00:01:00'], ['下次开启 6月6日', '距离开始：96:01:00']],
    ['Tuesday night', at(2, 22), ['活动已结束', ''], ['下次开启 6月6日', '距离开始：95:00:00']],
    ['Wednesday', at(3, 21), ['下次冠军赛 6月4号', '距离开始：24:00:00'], ['下次开启 6月6日', '距离开始：72:00:00']],
    ['Saturday night', at(6, 21, 5), ['下次冠军赛 6月9号', '距离开始：71:55:00'], ['活动已结束', '']],
  ])('on a %s', (_, time, server, several) => {
    receive(14241, messageWith(recv[14241], { status: 3 }));
    receive(14271, messageWith(recv[14241], { status: 4 }));
    expect([lines(WarlordsMainUi, time), lines(WarlordsKfMainUi, time)]).toEqual([server, several]);
  });

  it('weekends count to Tuesday only where Saturday belongs to all servers', () => {
    const { daysToShow } = own.contest;
    const days = [0, 1].map((crossWarlords) => {
      GlobalCtrl.getInstance().crossWarlords = crossWarlords;
      return [at(5, 12), at(6, 12), at(7, 12)].map((now) => daysToShow!(now));
    });
    expect(days).toEqual([
      [1, 0, undefined],
      [undefined, undefined, undefined],
    ]);
    expect(eveningIn(at(5, 12), 4)).toBe(at(9, 21));
  });
});

describe('the own match', () => {
  const team = (first: number) => ({
    pos_list: [1, 3].map((pos, i) => ({ pos, id: first + i })),
    hero_list: [0, 1].map((i) => messageWith(heroSchema, { id: first + i, name: '将' })),
  });
  const open = () => {
    status();
    const page = views.show(pageOf(WarlordsMyContestUi), 'page');
    const list = [messageWith(side, { role_id: RIVAL, ...team(11) }), messageWith(side, { role_id: ME, ...team(1) })];
    receive(14242, messageWith(recv[14242], { is_join: 1, list }));
    page.stage!.validateNow();
    return page;
  };
  const middle = (page: WarlordsMyContestUi, place: number) => {
    const { x, y } = page.modelGroup.places[place - 1].localToGlobal(78, 90);
    return [x, y] as const;
  };
  const drag = (page: WarlordsMyContestUi, from: number, to: number, meanwhile = () => {}) => {
    const { touch } = page.stage!;
    touch.begin(1, ...middle(page, from));
    touch.move(1, ...middle(page, to));
    meanwhile();
    touch.end(1, ...middle(page, to));
  };

  it('heroes are moved between the games, and stay where they were when one begins', () => {
    const page = open();
    drag(page, 1, 3);
    drag(page, 1, 5);
    drag(page, 4, 5);
    drag(page, 1, 2, () => status({ battle_status: 2 }));
    drag(page, 3, 2);
    const orders = [
      { 1: 2, 3: 1 },
      { 3: 1, 5: 2 },
    ];
    expect(sent(14253)).toEqual(
      orders.map((order) => ({ list: Object.entries(order).map(([pos, id]) => ({ pos: Number(pos), id })) })),
    );
    expect(page.modelGroup.places.map(({ modelGroup }) => modelGroup.parent)).toEqual(page.modelGroup.places);
  });

  it('who meets nobody sees nobody, and orders his heroes all the same', () => {
    const page = open();
    receive(14242, messageWith(recv[14242], { is_join: 1, list: [messageWith(side, { role_id: ME, ...team(1) })] }));
    drag(page, 1, 2);
    const rivals = page.modelGroup2.places.map(({ nameBg }) => nameBg.visible);
    expect([page.otherInfoGroup.visible, rivals.includes(true), sent(14253).length]).toEqual([false, false, 1]);
  });

  it('says why there is none', () => {
    const page = open();
    const look = vi.spyOn(FightCtrl.getInstance(), 'lookRecord').mockImplementation(() => {});
    const reasons = [
      [1, 1],
      [1, 0],
      [3, 0],
    ].map(([state, is_join]) => {
      status({ status: state });
      receive(14242, messageWith(recv[14242], { is_join }));
      return page.failLab.text;
    });
    expect(reasons).toEqual(['已被淘汰', '你竞技场未进入128名，无资格参赛', '比赛尚未开始']);
    expect(look).not.toHaveBeenCalled();
  });
});

it('whoever has waited for the beginning hears from the server whether there is a match for him', () => {
  status({ status: 3 });
  const pages = [WarlordsMyContestUi, WarlordsGuesstUi].map((type, i) => views.show(pageOf<MatchPage>(type), `page${i}`));
  const answer = (is_join: number) => {
    receive(14242, messageWith(recv[14242], { is_join }));
    guess({ list: [] });
  };
  const reasons = () => pages.map(({ failLab }) => failLab.text);
  answer(0);
  expect(reasons()).toEqual(['比赛尚未开始', '比赛开始后方可竞猜']);
  log.sent.length = 0;
  status();
  expect([reasons(), sent(14242).length, sent(14243).length]).toEqual([['比赛尚未开始', '比赛开始后方可竞猜'], 1, 1]);
  answer(1);
  status({ battle_status: 2 });
  expect([reasons(), log.sent.length]).toEqual([['已被淘汰', '本轮没有竞猜'], 2]);
});

it.each([
  [1, '甲获胜'],
  [2, '&lt;b&gt;获胜'],
])('whoever has watched a game with result %i hears who has won', (result, words) => {
  const role_list = ['甲', '<b>'].map((name, i) => ({ group: i + 1, name }));
  vi.spyOn(FightCtrl.getInstance(), 'record', 'get').mockReturnValue({ result, role_list } as FightRecord);
  own.endFight();
  expect(log.tips).toEqual([words]);
});

it('open pages ask again when a game has ended, whoever has missed the news', () => {
  status({ stage: 2 });
  views.show(pageOf(WarlordsContestThreeTwoUi), 'bracket').onShow();
  views.show(pageOf(WarlordsTopUi), 'best').onShow();
  const asked = () => [sent(14244).length, sent(14246).length];
  const seen = [{ stage: 2 }, { stage: 2, battle_status: 2 }, { stage: 2, battle_loop: 2 }, { status: 2 }].map((next) => {
    status(next);
    return asked();
  });
  expect(seen).toEqual([
    [1, 1],
    [1, 1],
    [2, 1],
    [3, 2],
  ]);
});

it('the finals of the last tournament are gone when the next one begins', () => {
  const page = views.show(pageOf(WarlordsContestFirstUi), 'finals');
  const places = (...list: Partial<ContestBracketEntry>[]) =>
    receive(14244, { list: list.map((one) => messageWith(entry, one)) });
  places({ stage: 6, c_group: 1, name: '旧', result: 1 }, { stage: 7, c_group: 1, name: '旧' });
  places();
  places({ stage: 5, c_group: 1, name: '新' });
  const { a1, a12, a12Img, firstItem } = page;
  expect([a1, a12, firstItem].map(({ nameLabel }) => nameLabel.text)).toEqual(['新', '', '']);
  expect(a12Img.visible).toBe(false);
});

it('a group shows who meets, who has won, and the player among them', () => {
  const page = views.show(pageOf(WarlordsContestThreeTwoUi), 'page');
  const places = [
    { stage: 2, zone: 1, zone_s: 1, group: 1, id: ME, name: '<b>我', win: 2, result: 1 },
    { stage: 2, zone: 1, zone_s: 1, group: 2, id: RIVAL, name: '他', win: 1 },
    { stage: 3, zone: 1, zone_s: 1, group: 1, id: ME, name: '<b>我' },
    { stage: 2, zone: 2, zone_s: 4, group: 2, id: RIVAL, name: '谁' },
    { stage: 5, zone: 1, c_group: 1, id: ME, name: '<b>我' },
  ].map((values) => messageWith(entry, values));
  own.sendEvent(WarlordsConst.UPDATE_BRACKET_EVT, places);
  const { a1, a2, a12, d2, a1Img, a2Img, a12LookBtn, ab12LookBtn } = page;
  expect([a1, a2, a12, d2].map(({ nameLabel, winNum }) => [nameLabel.text, winNum.text])).toEqual([
    ['<b>我', '2胜'],
    ['他', '1胜'],
    ['<b>我', ''],
    ['', ''],
  ]);
  expect([a1Img, a2Img, a12LookBtn, ab12LookBtn].map(({ visible }) => visible)).toEqual([true, false, true, false]);
  tap(a12LookBtn);
  expect([sent(14248), log.opened]).toEqual([[{ stage: 2, role_id: ME }], [ViewConst.warlordsContestVedioUi]]);
});

describe('before several servers meet', () => {
  const votes = (has_vote = 0) => {
    const champion = { role_id: RIVAL, zone_id: 3, name: '他', lev: 1, looks: [], fc: 1, vote: 5, is_vote: 0 };
    receive(14285, { has_vote, list: [champion] });
    for (const id of [14286, 14287] as const) {
      receive(id, { has_vote, list: [{ zone_aid: 30, zone_id: 3, fc: 1, vote: 9, is_vote: 0, roles: [] }] });
    }
  };

  it('everybody has one vote on each question', () => {
    const isTownRed = () =>
      RedCtrl.getInstance().getRedDotIsShow(NCityConst.CITY_SYSTEM_RED_ACTIVITY_BTN_ + EActivityId.crossWarlords);
    receive(14271, messageWith(recv[14241], { status: 3 }));
    expect([14285, 14286, 14287].map((id) => sent(id).length)).toEqual([1, 1, 1]);
    votes();
    const model = all.getCurlModel();
    const isOpen = () => [...model.support_red_status, model.getActivityBtnRed(), isTownRed()];
    const seen = [isOpen()];
    receive(14289, { res: 1, msg: '', role_id: RIVAL });
    receive(14290, { res: 0, msg: '已经投过票了', zone_aid: 30 });
    seen.push(isOpen());
    for (const id of [14290, 14291] as const) receive(id, { res: 1, msg: '', zone_aid: 30 });
    seen.push(isOpen());
    expect(seen).toEqual([
      [true, true, true, true, true],
      [false, true, true, true, true],
      [false, false, false, false, false],
    ]);
    expect([model.champions!.list[0].vote, model.firstServers!.list[0].vote, log.tips]).toEqual([6, 10, ['已经投过票了']]);
    expect([EVote.champion, EVote.lastServer].map((vote) => model.hasVoted(vote))).toEqual([true, true]);
  });

  it.each([
    ['first', WarlordsKfGuessPage2, 14290],
    ['last', WarlordsKfGuessPage3, 14291],
  ])('who votes for the %s server has voted for that', (_, type, id) => {
    const { list } = views.show(pageOf<ViewUiBase & { list: List }>(type, all), 'page');
    votes();
    list.validateNow();
    tap((list.getRenderer(0) as unknown as { surpportBtn: Button }).surpportBtn);
    expect(log.sent).toEqual([[id, { zone_aid: 30 }]]);
  });

  it('who has never voted is no longer called when the tournament begins', () => {
    const isRed = [3, 1].map((state) => {
      receive(14271, messageWith(recv[14241], { status: state }));
      if (state === 3) votes();
      return all.getCurlModel().getActivityBtnRed();
    });
    expect(isRed).toEqual([true, false]);
  });

  it('the hub opens in an old world whose servers take part', () => {
    const hub = CrossFightCtrl.getInstance();
    const open = (world_lv: number, kfwarlords_status: number) => {
      receive(12067, { world_lv, kfwarlords_status, kfrank_status: 0 });
      for (const competition of hub.getDataList()) hub.clickItem(competition);
    };
    open(107, 1);
    open(108, 0);
    expect([log.tips, log.opened]).toEqual([['暂未开启！', '敬请期待！', '暂未开启！', '敬请期待！'], []]);
    open(108, 1);
    expect(log.opened).toEqual([ViewConst.warlordsKfMainUi]);
    receive(14271, messageWith(recv[14241], { status: 3 }));
    votes();
    expect(RedCtrl.getInstance().getRedDotIsShow(NCityConst.CITY_SYSTEM_RED_FUNC_BTN_ + EFuncType.crossFight)).toBe(true);
  });
});
