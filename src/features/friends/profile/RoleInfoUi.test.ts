/*
 * Drives the profile panel through the messages it receives and the buttons it offers, and checks
 * what is drawn, sent, closed and asked. Each panel test goes through meet, which opens the panel
 * and then delivers a profile. The log of useGame records what was sent and closed, and the alert
 * requests are caught by a listener of their own. The last test leaves the panel out and checks
 * the relations in FriendCtrl alone.
 */
import { describe, expect, it, vi } from 'vitest';
import { EntityMgr } from '../../../battle/EntityMgr';
import { catalogue, messageWith, receive, useGame } from '../../../../test/game';
import { tap, useViews } from '../../../../test/views';
import { ViewConst } from '../../../core/views/ViewConst';
import { int64 } from '../../../net/int64';
import type { Payload, RecvSchemas } from '../../../net/schema';
import { friendRelationType, friendType } from '../FriendConst';
import { FriendCtrl } from '../FriendCtrl';
import { friendSchema } from '../friendMessages';
import { AlertConst, type NormalAlertData } from '../../../common/alert/AlertConst';
import { AlertCtrl } from '../../../common/alert/AlertCtrl';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { roleMessages } from '../../../player/role/roleMessages';
import { RoleInfoUi } from './RoleInfoUi';

const friends = FriendCtrl.getInstance();
const log = useGame({ item_data: catalogue({ 130: { group: 13, color: 4 } }) }, RoleCtrl.getInstance(), friends);
const views = useViews();

const id = int64.from(9);
const PLAYER = { id, platform: 'p', zone_id: 3 };
/**
 * Without a second argument the entry concerns the same player whom meet shows.
 */
const friend = (type: friendRelationType, roleId = id) => messageWith(friendSchema, { id: roleId, type });

/**
 * The panel is opened before the message arrives, because it fills itself from the event that the
 * message sets off. The name holds angle brackets so that a test can see them escaped.
 */
function meet(values: Partial<Payload<RecvSchemas[12064]>> = {}): RoleInfoUi {
  const panel = views.show(RoleInfoUi, ViewConst.roleInfoUi);
  const profile = { rid: id, name: 'a <b>', platform: 'p', zone_id: 3, lev: 79, ...values };
  receive(12064, messageWith(roleMessages.recv[12064], profile));
  return panel;
}

/**
 * Gives the labels of the visible buttons in the fixed order of this array, so the expected lists
 * can be compared as they are.
 */
function offers({ jiahaoyouBtn, siliaoBtn, laheiBtn, jiechulahei, qiecuoBtn }: RoleInfoUi): string[] {
  return [jiahaoyouBtn, siliaoBtn, laheiBtn, jiechulahei, qiecuoBtn].filter(({ visible }) => visible).map(({ label }) => label);
}

it.each([
  [friendRelationType.friend, ['删除好友', '加黑名单', '切磋']],
  [friendRelationType.black, ['加好友', '黑名单', '切磋']],
  [friendRelationType.stranger, ['加好友', '加黑名单', '切磋']],
])('to somebody of relation %i it offers %j', (type, buttons) => {
  // Nothing is sent for a stranger: a player whom the server has not listed counts as one.
  if (type !== friendRelationType.stranger) receive(11802, { type: friendType.add, attrs: [friend(type)] });
  expect(offers(meet())).toEqual(buttons);
});

it.each([
  [79, false, 778],
  [80, true, 930],
])('at level %i divine beasts have a row, an empty one too: %s', (lev, hasRow, height) => {
  // Neither a guild name nor beasts are given here, so the guild line falls back to its
  // placeholder and the row at level 80 holds empty cells.
  const { guildName, shenqiGroup, bgImg } = meet({ lev });
  expect([guildName.text, shenqiGroup.visible, bgImg.height]).toEqual(['暂无', hasRow, height]);
});

it('a beast of seven stars has two red ones, and its level stands at the head of its cell', () => {
  const { item0, item1 } = meet({ lev: 80, ga_list: [{ base_id: 130, lev: 24, star: 7 }] });
  const stars = item0.starGroup.children.map((star) => (star as typeof item0.bgImg).source);
  expect([stars, item0.goodNum.text, item0.numGroup.y]).toEqual([['sys_icon_star2', 'sys_icon_star2'], '24', 8]);
  // The second cell has no beast: it stays in view, but its stars are hidden.
  expect([item1.visible, item1.starGroup.visible]).toEqual([true, false]);
});

describe('what the buttons ask the server', () => {
  // Fills up over the whole block, since the listener is added once; a test therefore reads the
  // newest request from the end.
  const asked: NormalAlertData[] = [];
  AlertCtrl.getInstance().addEventListener(AlertConst.SET_NORMAL_ALERT_DATA, (request) => asked.push(request));

  it('at once, for the player who was shown', () => {
    tap(meet().jiahaoyouBtn);
    tap(meet().jiechulahei);
    tap(meet().qiecuoBtn);
    // Two of the requests carry the whole key of the player, the one for a spar the id alone.
    expect(log.sent).toEqual([
      [11804, PLAYER],
      [11807, PLAYER],
      [14030, { id }],
    ]);
    expect(log.closed).toEqual(Array(3).fill(ViewConst.roleInfoUi));
  });

  it('no spar while a fight is watched, and the player stays in view', () => {
    vi.spyOn(EntityMgr.getInstance(), 'getIsFighting').mockReturnValue(true);
    tap(meet().qiecuoBtn);
    // A refusal comes before the closing, so nothing is sent, the panel stays open and one tip
    // tells why.
    expect([log.sent, log.closed, log.tips.length]).toEqual([[], [], 1]);
  });

  it.each([
    ['siliaoBtn', 11807, '是否与a &lt;b&gt;断交'],
    ['laheiBtn', 11806, '是否将a &lt;b&gt;添加到黑名单'],
  ] as const)('%s only when the player agrees', (button, message, question) => {
    tap(meet()[button]);
    const request = asked.at(-1)!;
    // Nothing may be sent before the player agrees, which is played here by calling backFun.
    expect([log.sent, request.str]).toEqual([[], expect.stringContaining(question)]);
    request.backFun!();
    expect(log.sent).toEqual([[message, PLAYER]]);
  });
});

it('relations follow the server', () => {
  const [a, b, c] = [1, 2, 3].map((n) => int64.from(n));
  const types = () => [a, b, c].map((one) => friends.getFriendType(one));
  const { friend: close, black, stranger } = friendRelationType;
  receive(11801, { list: [friend(close, a), friend(black, b)], energy_give_count: 0, energy_accept_count: 0 });
  // The third player is in no list and so counts as a stranger.
  expect(types()).toEqual([close, black, stranger]);
  receive(11802, { type: friendType.update, attrs: [friend(black, a)] });
  receive(11802, { type: friendType.delete, attrs: [friend(black, b)] });
  receive(11802, { type: friendType.add, attrs: [friend(close, c)] });
  // The first player went from friend to black, the second was deleted and the third added; of
  // these three changes the adding alone gives a tip.
  expect([types(), log.tips]).toEqual([[black, stranger, close], ['添加成功']]);
});
