import { describe, expect, it, vi } from 'vitest';
import { messageWith, receive, useGame } from '../../../test/game';
import { doubleTap, tap, useViews } from '../../../test/views';
import { EntityMgr } from '../../battle/EntityMgr';
import { ERoundFightType, FightConst } from '../../battle/FightConst';
import { FightCtrl } from '../../battle/FightCtrl';
import { fightMessages } from '../../battle/fightMessages';
import { RedCtrl } from '../../core/RedCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import type { Button } from '../../engine/ui/Button';
import type { Label } from '../../engine/ui/Label';
import { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { assembleMessages, type Payload } from '../../net/schema';
import type { FriendAddFriendUi } from './FriendAddFriendUi';
import type { FriendApplyUi } from './FriendApplyUi';
import { FriendConst, friendGift } from './FriendConst';
import { FriendCtrl } from './FriendCtrl';
import { applicantSchema, friendMessages, friendSchema } from './friendMessages';
import { FriendSystemUi } from './FriendSystemUi';
import type { FriendUi } from './FriendUi';

const ctrl = FriendCtrl.getInstance();
const log = useGame({}, ctrl);
const views = useViews();
// Several players can be answered before the server has.
assembleMessages([friendMessages]);

const friend = (id: number, values: Partial<Payload<typeof friendSchema>> = {}) =>
  messageWith(friendSchema, { id: int64.from(id), name: `friend ${id}`, ...values });
const giver = (id: number) => friend(id, { energy_accept_status: friendGift.waiting });
const friendsAre = (list: Payload<typeof friendSchema>[], energy_accept_count = 0) =>
  receive(11801, { list, energy_give_count: 0, energy_accept_count });
const isRed = (dot: string) => RedCtrl.getInstance().getRedDotIsShow(dot);

interface Pages {
  FriendUi: FriendUi;
  FriendApplyUi: FriendApplyUi;
  FriendAddFriendUi: FriendAddFriendUi;
}

/** What was asked under this id, with the ids of players as numbers. */
const asked = (id: number) =>
  log.sent
    .filter(([sent]) => sent === id)
    .map(([, data]) => JSON.parse(JSON.stringify(data, (_, value) => (value instanceof int64 ? value.dataNum : value))));

function show<Page extends keyof Pages>(tab: number, name: Page): Pages[Page] {
  const window = views.show(FriendSystemUi, ViewConst.friendSystemUi);
  window.selectTab(tab);
  log.sent.length = 0;
  return window.getChildByName(name) as Pages[Page];
}

it.each([
  [30, '离线1分钟'],
  [3600, '离线60分钟'],
  [5400, '离线1小时'],
  [50 * 3600, '离线2天'],
  [-20, '离线0分钟'],
])('who left %i seconds ago is "%s"', (seconds, text) => {
  vi.spyOn(NetMgr.getInstance(), 'getTime').mockReturnValue(1_000_000);
  expect(ctrl.getFriendLeaveTime(1_000_000 - seconds)).toBe(text);
});

it('a spar waits for its turn, and its partner is shown to who stays there after its result', () => {
  const [partner, other] = [int64.from(5), int64.from(6)];
  const isFighting = vi.spyOn(EntityMgr.getInstance(), 'getIsFighting').mockReturnValue(true);
  ctrl.send14030Msg(other);
  expect([asked(14030), log.tips]).toEqual([[], ['当前有一场战斗正在进行中']]);
  isFighting.mockReturnValue(false);
  const leave = (staysThere: boolean) => {
    const record = messageWith(fightMessages.recv[14002], { type: ERoundFightType.chanllage });
    FightCtrl.getInstance().sendEvent(FightConst.FIGHT_LEFT_EVT, record, staysThere);
    return asked(12064).length;
  };
  ctrl.send14030Msg(partner);
  expect([leave(true), leave(true)]).toEqual([1, 1]);
  NetMgr.getInstance().forgetRequests();
  ctrl.send14030Msg(partner);
  expect([leave(false), leave(true)]).toEqual([1, 1]);
});

describe('gifts', () => {
  it('are given to all who have none today, and taken as far as the day allows', () => {
    friendsAre([giver(1), { ...giver(2), energy_give_status: 1 }, friend(3), giver(4)], 48);
    ctrl.getAndSendLove();
    expect([asked(11812), asked(11813)]).toEqual([
      [{ ids: [{ id: 1 }, { id: 3 }, { id: 4 }] }],
      [{ ids: [{ id: 1 }, { id: 2 }] }],
    ]);
    receive(11812, { res: 1, code: 0, ids: [1, 3, 4].map((id) => ({ id: int64.from(id) })), energy_give_count: 3 });
    receive(11813, { res: 1, code: 0, ids: [1, 2].map((id) => ({ id: int64.from(id) })), energy_accept_count: 50 });
    log.sent.length = 0;
    ctrl.getAndSendLove();
    expect([log.sent, isRed(FriendConst.FRIEND_RED_GIFTS)]).toEqual([[], false]);
    // After midnight others are allowed.
    receive(12031, {});
    expect(asked(11801)).toHaveLength(1);
  });

  it('are also taken from one friend, and given to one', () => {
    const page = show(0, 'FriendUi');
    friendsAre([giver(1), giver(2)]);
    page.friendsList.validateNow();
    const { leftBtn, rightBtn } = page.friendsList.getRenderer(1) as unknown as Record<'leftBtn' | 'rightBtn', Button>;
    for (const button of [leftBtn, rightBtn]) tap(button);
    expect([asked(11813), asked(11812)]).toEqual([[{ ids: [{ id: 2 }] }], [{ ids: [{ id: 2 }] }]]);
  });

  it('have a red dot while they can be taken', () => {
    friendsAre([friend(1)]);
    receive(11814, { id: int64.from(1) });
    expect(isRed(FriendConst.FRIEND_RED_GIFTS)).toBe(true);
    friendsAre([friend(1)], 50);
    receive(11814, { id: int64.from(1) });
    expect(isRed(FriendConst.FRIEND_RED_GIFTS)).toBe(false);
  });
});

/** The buttons of the list's rows. */
function offers({ friendsList }: Pick<FriendUi, 'friendsList'>): string[][] {
  friendsList.validateNow();
  return friendsList.renderers.map((row) => {
    const { leftBtn, rightBtn } = row as unknown as Record<'leftBtn' | 'rightBtn', Button>;
    return [leftBtn, rightBtn].filter(({ visible }) => visible).map(({ label, enabled }) => (enabled ? label : `(${label})`));
  });
}

it('friends can be deleted while the player is about it', () => {
  const page = show(0, 'FriendUi');
  friendsAre([giver(1), friend(2, { energy_give_status: 1, energy_accept_status: friendGift.taken })]);
  const gifts = [
    ['领取', '赠送'],
    ['(已领)', '(已赠)'],
  ];
  expect(offers(page)).toEqual(gifts);
  tap(page.shanchuBtn);
  expect([offers(page), page.shanchuBtn.label]).toEqual([[['删除'], ['删除']], '取消删除']);
  page.onShow();
  expect([offers(page), page.shanchuBtn.label]).toEqual([gifts, '删除好友']);
});

it('all applicants are answered at once, and wait no more', () => {
  const page = show(1, 'FriendApplyUi');
  tap(page.okBtn);
  expect(log.sent).toEqual([]);
  receive(11811, { friend_request: [1, 2].map((id) => messageWith(applicantSchema, { id: int64.from(id) })) });
  receive(11809, messageWith(applicantSchema, { id: int64.from(3) }));
  expect([isRed(FriendConst.FRIEND_RED_APPLY), page.tishiGroup.visible]).toEqual([true, false]);
  tap(page.okBtn);
  expect(asked(11805).map(({ id, flag }) => [id, flag])).toEqual([
    [3, 1],
    [1, 1],
    [2, 1],
  ]);
  expect([isRed(FriendConst.FRIEND_RED_APPLY), page.tishiGroup.visible]).toEqual([false, true]);
});

it('a double tap makes friends with one applicant, not also with the next, who moves up', () => {
  const page = show(1, 'FriendApplyUi');
  page.resize(720, 1280);
  receive(11811, { friend_request: [1, 2].map((id) => messageWith(applicantSchema, { id: int64.from(id) })) });
  page.stage!.validateNow();
  const [row] = page.friendsList.renderers as unknown as { rightBtn: Button }[];
  doubleTap(row.rightBtn, () => page.stage!.validateNow());
  expect(asked(11805)).toMatchObject([{ id: 1, flag: 1 }]);
});

it('whoever was answered stays away while the server still answers somebody before him', () => {
  const [one, other] = [1, 2].map((id) => messageWith(applicantSchema, { id: int64.from(id) }));
  const tell = (...friend_request: (typeof one)[]) => receive(11811, { friend_request });
  tell(one, other);
  for (const applicant of [one, other]) ctrl.send11805Msg(true, applicant);
  receive(11805, {});
  tell(other);
  const meanwhile = isRed(FriendConst.FRIEND_RED_APPLY);
  receive(11805, {});
  tell(other);
  expect([meanwhile, isRed(FriendConst.FRIEND_RED_APPLY)]).toEqual([false, true]);
});

it('who was asked is marked; the button for all passes over who was looked for', () => {
  const page = show(2, 'FriendAddFriendUi');
  tap(page.sousuoBtn);
  expect([log.sent, log.tips]).toEqual([[], ['请输入玩家名字']]);
  const player = (id: number) => ({ id: int64.from(id) });
  const { 11808: found, 11810: recommended } = friendMessages.recv;
  receive(11810, { type: 2, attrs: [1, 2].map((id) => messageWith(recommended.attrs[0], player(id))) });
  receive(11804, { res: 1, code: 0, ...player(2) });
  expect(offers(page)).toEqual([['申请'], ['(已申请)']]);
  const away = page.friendsList.renderers.map((row) => (row as unknown as { timeLabel: Label }).timeLabel.text);
  expect(away).toEqual(['离线', '离线']);
  receive(11808, messageWith(found, player(3)));
  expect(offers(page)).toEqual([['申请']]);
  tap(page.rightBtn);
  expect(asked(11804).map(({ id }) => id)).toEqual([1, 2]);
});
