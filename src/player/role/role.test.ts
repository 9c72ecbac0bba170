import { beforeEach, describe, expect, it, vi } from 'vitest';
import { heard, messageWith, receive, useGame } from '../../../test/game';
import { int64 } from '../../net/int64';
import { PlatformMgr } from '../../platform/PlatformMgr';
import { FriendConst } from '../../features/friends/FriendConst';
import { FriendCtrl } from '../../features/friends/FriendCtrl';
import { GlobalConst } from '../../common/global/GlobalConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { AttrNameConst } from '../../common/global/AttrNameConst';
import { RoleCtrl } from './RoleCtrl';
import type { RoleInfoHeadData } from '../../features/friends/profile/RoleInfoHeadData';
import { roleMessages } from './roleMessages';

const ctrl = RoleCtrl.getInstance();
const log = useGame({}, ctrl, FriendCtrl.getInstance());
const ROLE = messageWith(roleMessages.recv[12011], {
  rid: int64.from(5),
  name: '子龙',
  gold: 18,
  vip_lev: 6,
  exp: int64.from(700),
  province: '四川',
  zl_score: 9,
  looks: [{ key: 1, val: 205010, str: '' }],
});
const enter = () => receive(12011, ROLE);
const { Player_Gold, Player_Level, Player_active, Player_Exp, PLAYER_NAME } = AttrNameConst;

describe('the role', () => {
  it('is unknown before it arrives and after leaving, and changes meanwhile are lost', () => {
    receive(12001, { attrs: [{ key: Player_Gold, val: 1 }] });
    expect(ctrl.getRoleInfo()).toBeUndefined();
    enter();
    const role = ctrl.getRoleInfo();
    expect(role).toMatchObject({
      name: '子龙',
      gold: ROLE.gold,
      attr_role_province: '四川',
      attr_assets_zl_score: 9,
      active: undefined,
    });
    expect(role).not.toHaveProperty('province');
    enter();
    expect(ctrl.getRoleInfo()).toBe(role);
    ctrl.clearCtrlState();
    expect(ctrl.getRoleInfo()).toBeUndefined();
  });

  it('tells each change once, with the old value where there was one', () => {
    enter();
    const events = heard(ctrl, GlobalConst.update_role_attribute);
    const gold = { key: Player_Gold, val: 7 };
    receive(12001, { attrs: [gold, gold, { key: Player_active, val: 30 }, { key: -999, val: 1 }] });
    receive(12002, { attrs: [{ key: PLAYER_NAME, val: '云' }] });
    receive(12003, {
      attrs: [
        { key: Player_Exp, val: int64.from(ROLE.exp.dataNum) },
        { key: Player_Exp, val: int64.from(1) },
      ],
    });
    expect(events.map(([, ...change]) => change.map((value) => (value instanceof int64 ? value.dataNum : value)))).toEqual([
      ['gold', 7, ROLE.gold],
      ['active', 30, undefined],
      ['name', '云', '子龙'],
      ['exp', 1, ROLE.exp.dataNum],
    ]);
  });

  it('is waited for until it has reached a level, and nothing is left for the next player', () => {
    const [ask, askLater] = [vi.fn(), vi.fn()];
    for (const _ of [1, 2]) ctrl.onceLevel(4, ask);
    ctrl.onceLevel(0, askLater);
    const calls = () => [ask, askLater].map(({ mock }) => mock.calls.length);
    const seen = [calls()];
    receive(12011, { ...ROLE, lev: 3 });
    seen.push(calls());
    for (const val of [4, 5]) receive(12001, { attrs: [{ key: Player_Level, val }] });
    seen.push(calls());
    ctrl.onceLevel(5, ask);
    ctrl.onceLevel(6, askLater);
    ctrl.clearCtrlState();
    receive(12011, { ...ROLE, lev: 30 });
    seen.push(calls());
    expect(seen).toEqual([
      [0, 0],
      [0, 1],
      [1, 1],
      [2, 1],
    ]);
  });

  it('reports every level to the platform, a repeated one too', () => {
    enter();
    const report = vi.spyOn(PlatformMgr.getInstance(), 'submitRoleInfo').mockImplementation(() => {});
    for (const val of [69, 69]) receive(12001, { attrs: [{ key: Player_Level, val }] });
    const told = report.mock.calls.map(([kind, role]) => [kind, role.roleName, role.roleLv, role.roleVip]);
    expect(told).toEqual([
      [4, '子龙', '69', '6'],
      [4, '子龙', '69', '6'],
    ]);
  });

  it('takes over only looks that it has', () => {
    enter();
    const events = heard(ctrl, GlobalConst.UPDATE_ROLE_LOOK);
    ctrl.updateLookInfo({
      list: [
        { key: 1, val: 105010, str: 'x' },
        { key: 6, val: 1, str: '' },
      ],
    });
    expect([ctrl.getLookInfoByType(1), ctrl.getLookInfoByType(6)]).toEqual([{ key: 1, val: 105010, str: 'x' }, undefined]);
    expect(events).toEqual([[GlobalConst.UPDATE_ROLE_LOOK, 1]]);
  });
});

describe('another player', () => {
  const hero = (id: number, career: number) => ({
    id,
    base_id: 105010,
    realm: 1,
    career,
    name: '',
    lev: 1,
    stage: 1,
    star: 5,
    fc: 1,
    attr_list: [{ key: 13, value: 2 }],
    eqm_list: [],
    weapon_list: [],
    jinnang_list: [],
    seal_list: [],
  });
  const profile = messageWith(roleMessages.recv[12064], {
    rid: int64.from(6),
    vip: 3,
    hero_list: [hero(1, 2), hero(2, 1)],
    pos_list: [
      { pos: 2, id: 1 },
      { pos: 5, id: 2 },
      { pos: 6, id: 99 },
    ],
    guild_skill_list: [
      { career: 2, lev: 14 },
      { career: 9, lev: 1 },
    ],
  });
  beforeEach(enter);

  it('is asked for by id, but never the player himself', () => {
    for (const id of [5, 6]) ctrl.Send12064(int64.from(id));
    expect(log.sent).toEqual([[12064, { role_id: int64.from(6) }]]);
  });

  it('has six places in the line-up, whoever stands there', () => {
    const shown = heard(ctrl, FriendConst.SET_ROLE_INFO_HEAD_DATA);
    receive(12064, profile);
    const { hero_list, kongzhiLev, shuchuLev, vip_lev } = shown[0][1] as RoleInfoHeadData;
    expect(hero_list.map((entry) => entry?.id)).toEqual([undefined, 1, undefined, undefined, 2, undefined]);
    expect(hero_list[1]!.attr_list).toEqual([
      { key: 13, value: 2 },
      { key: 1000002, value: 14 },
    ]);
    expect([kongzhiLev, shuchuLev, vip_lev]).toEqual([14, 0, 3]);
  });
});

it('the state of the world', () => {
  receive(12067, { world_lv: 62, kfwarlords_status: 1, kfrank_status: 2 });
  receive(12067);
  const { worldLev, crossWarlords, crossRanks } = GlobalCtrl.getInstance();
  expect([worldLev, crossWarlords, crossRanks]).toEqual([62, 1, 2]);
});

describe('attributes', () => {
  const list = (attrs: Record<string, string> | '', all?: boolean) =>
    AttrNameConst.GETATTRLISTBYATTR(attrs, all).map(({ key, value, index }) => [key, value, index]);
  it.each<[Record<string, string> | '', boolean, number[][]]>([
    [
      { 11: '1600', 13: '240', 29: '80', 30: '80.9' },
      false,
      [
        [13, 240, 0],
        [11, 1600, 1],
        [29, 80, 2],
        [30, 80, 3],
      ],
    ],
    [{ 51: '200', 13: '300' }, false, [[13, 300, 0]]],
    [
      { 53: '5', 51: '200', 13: '300' },
      true,
      [
        [51, 200, -1],
        [53, 5, -1],
        [13, 300, 0],
      ],
    ],
    ['', true, []],
  ])('%j, all: %s', (attrs, all, expected) => expect(list(attrs, all)).toEqual(expected));

  it('percentages are told from plain numbers', () => {
    const { getAttrValueText: text, GETATTRNAME: name } = AttrNameConst;
    expect([text(51, 2100), text(51, 2150), text(80, 2100)]).toEqual(['21%', '21.5%', '2100']);
    expect([name(54), name(1000001), name(87)]).toEqual(['', '', 'PVP减伤']);
  });
});
