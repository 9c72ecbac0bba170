import { beforeEach, expect, it, vi } from 'vitest';
import '../../../test/doors';
import { messageWith, receive, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { useViews } from '../../../test/views';
import { RoleInfo } from '../../common/global/RoleInfo';
import { RedCtrl } from '../../core/RedCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { fightMessages } from '../../battle/fightMessages';
import { int64 } from '../../net/int64';
import type { Payload, RecvSchemas } from '../../net/schema';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { heroMessages } from '../../player/heroes/heroMessages';
import { EActivityId } from '../../player/main/NCityConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { CityCtrl } from '../mainscreen/city/CityCtrl';
import { EGuildWarTeamType, EGuildWarType, EWorship, GuildWarConst } from './GuildWarConst';
import { GuildWarCtrl } from './GuildWarCtrl';
import { GuildWarEndWinUi } from './GuildWarEndWinUi';
import { GuildWarFightInfoSysUi } from './GuildWarFightInfoSysUi';
import { fieldedTeamSchema, fighterSchema, guildWarMessages, type Front } from './guildWarMessages';
import { GuildWarPreQualifyingUi } from './GuildWarPreQualifyingUi';
import { GuildWarSceneUi } from './GuildWarSceneUi';
import { nextWar, weekText } from './weekText';

const war = GuildWarCtrl.getInstance();
const log = useGame({}, HeroCtrl.getInstance(), war);
const views = useViews();
useTime();

const { biandui, zhandou, jiesu } = EGuildWarType;
const [OWN, RIVAL] = [int64.from(7), int64.from(8)];
const ROLE = int64.from(42);

beforeEach(() => {
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev: 80, guild_id: OWN, rid: ROLE, zone_id: 1 });
  return () => (RoleCtrl.getInstance().roleData = undefined);
});

const sent = (id: number) => log.sent.filter(([message]) => message === id).map(([, data]) => data);
const phase = (status: EGuildWarType, values: Partial<Payload<RecvSchemas[18101]>> = {}) =>
  receive(18101, messageWith(guildWarMessages.recv[18101], { status, is_join: 1, ...values }));
const onRoad = (zone_id?: number) => {
  const team = zone_id === undefined ? [] : [messageWith(fieldedTeamSchema, { role_id: ROLE, zone_id })];
  receive(18103, { line_list: [{ line_id: 2, field_list: team }] });
};
/** The player's heroes, with ids from 1. */
const roster = (lev: number, ...baseIds: number[]) => {
  const list = baseIds.map((base_id, i) => messageWith(heroMessages.recv[20001], { id: i + 1, base_id, star: 5, lev }));
  receive(20000, messageWith(heroMessages.recv[20000], { list }));
};

it('the red dot asks for a team while teams are placed, the guild takes part, and the player has sent none but could', () => {
  const isAsked = () => RedCtrl.getInstance().getRedDotIsShow(GuildWarConst.GUILD_WAR_RED_MAIN);
  const seen = [isAsked()];
  const then = (change: () => void) => {
    change();
    seen.push(isAsked());
  };
  then(() => phase(biandui));
  then(() => onRoad());
  then(() => roster(79, 1));
  then(() => roster(80, 1));
  then(() => phase(biandui, { is_join: 0 }));
  then(() => phase(biandui));
  then(() => onRoad(1));
  // Somebody of the same number on another server.
  then(() => onRoad(2));
  then(() => phase(EGuildWarType.xingjun));
  expect(seen).toEqual([false, false, false, false, true, false, true, false, true, false]);
});

it('the champion has his icon in the town until the next war, and can be worshipped once', () => {
  const { zanBtn } = views.show(GuildWarEndWinUi, 'champion');
  const town = { add: vi.spyOn(CityCtrl.getInstance(), 'addAcivityBtn'), del: vi.spyOn(CityCtrl.getInstance(), 'delAcivityBtn') };
  const canWorship = [EWorship.waits, EWorship.done, EWorship.none].map((worship_status) => {
    receive(18120, { worship_status, worship_times: 0 });
    return zanBtn.enabled;
  });
  expect(canWorship).toEqual([true, false, false]);
  const icon = [EActivityId.wangzhe];
  expect([town.add.mock.calls, town.del.mock.calls]).toEqual([[icon, icon], [icon]]);
});

it('what has changed with the phase is asked for by whoever looks on: where teams stand, and which boxes are left', () => {
  const asked = [ViewConst.guildWarSceneUi, ViewConst.guildWarRewardBoxUi].map((open) => {
    vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockImplementation((id) => id === open);
    return [EGuildWarType.xingjun, EGuildWarType.noopen].map((status) => {
      log.sent.length = 0;
      phase(status, { is_join: status ? 1 : 0 });
      return [18103, 18115].filter((id) => sent(id).length);
    });
  });
  expect(asked).toEqual([
    [[18103], []],
    [[18115], [18115]],
  ]);
});

it('whoever has watched a fight can watch the next one at once', () => {
  const watch = (id: number) => war.fights.send18118(int64.from(id));
  watch(1);
  watch(2);
  receive(14002, messageWith(fightMessages.recv[14002], {}));
  watch(3);
  expect(sent(18118)).toEqual([{ id: int64.from(1) }, { id: int64.from(3) }]);
});

it('a team leaves its road for the one to which it is taken', () => {
  onRoad(1);
  const [team] = war.lines.on(2);
  for (const road of [2, 3]) war.lines.send18112(team, road);
  expect(sent(18112)).toEqual([{ role_id: ROLE, type: 0, old_line_id: 2, new_line_id: 3 }]);
});

it('the red dot tells of a closed box until midnight', () => {
  const seen = [jiesu, EGuildWarType.noopen].map((status) => {
    phase(status, { is_join: status ? 1 : 0 });
    if (status) receive(18115, messageWith(guildWarMessages.recv[18115], { is_reward: 1 }));
    return RedCtrl.getInstance().getRedDotIsShow(GuildWarConst.GUILD_WAR_RED_REWARD_BOX);
  });
  expect(seen).toEqual([true, false]);
});

const [MONDAY, DAY, HOUR] = [new Date(2026, 11, 28).getTime() / 1000, 86_400, 3600];
const decided = { stage: 1, result: 1 };
const open = { stage: 1, result: 0 };
it.each([
  ['开服7天后，每周一开启', 6, 0, []],
  ['下周一开启', 8, 0, []],
  ['今日20:00开始战斗', 8, 19.99 * HOUR, [open]],
  ['八强赛进行中', 8, 20 * HOUR, [decided, open]],
  ['八强赛已结束', 8, 20 * HOUR, [decided, { stage: 1, result: -1 }, { stage: 2, result: 0 }]],
  ['明日进行半决赛', 8, DAY, [decided]],
  ['决赛已结束', 8, 4 * DAY + 21 * HOUR, [decided]],
  ['下周一开启下一轮巅峰军团战', 8, 6 * DAY, [decided]],
])('the week of the peak war: %s', (text, serverDay, time, guilds) => {
  expect(weekText(guilds, serverDay, MONDAY + time)).toBe(text);
});

it.each([
  ['今日', 19 * HOUR],
  ['周三', 20 * HOUR],
  ['周一', 4 * DAY + 21 * HOUR],
  ['周一', 6 * DAY],
])('the next war: %s', (day, time) => {
  expect(nextWar(MONDAY + time)).toBe(`下一场：${day}20:00开战`);
});

const front = (guild_id: int64, ...roads: [left: number, total: number, result?: number][]): Front => ({
  guild_id,
  win_line_num: 0,
  line_list: roads.map(([left_num, total_num, result = 0], i) => ({ line_id: i + 1, left_num, total_num, result })),
});

it('fronts stand where the weaker side has been driven; whoever has lost two roads has lost', () => {
  const scene = views.show(GuildWarSceneUi, 'scene');
  const marks = [scene.fightImg1, scene.fightImg2, scene.fightImg3];
  phase(zhandou);
  expect(sent(18105)).toHaveLength(1);
  receive(18105, { list: [front(OWN, [3, 5], [2, 2], [0, 3, -1]), front(RIVAL, [1, 4], [2, 5], [2, 2, 1])] });
  expect(marks.map(({ visible, y }) => visible && y)).toEqual([448, 613, false]);
  phase(jiesu);
  expect(scene.resultTxt.visible).toBe(false);
  receive(18105, { list: [front(OWN, [3, 5, 1], [0, 2, -1], [0, 3, -1]), front(RIVAL, [0, 4, -1], [2, 5, 1], [2, 2, 1])] });
  expect([scene.resultTxt.visible, scene.resultTxt.source]).toEqual([true, 'jt_pic_ab']);
});

it('cities tell how many teams stand there only while a war runs', () => {
  const { downBtn1 } = views.show(GuildWarSceneUi, 'scene');
  receive(18107, { line_list: [{ line_id: 1, total_num: 4 }] });
  const seen = [biandui, EGuildWarType.normal].map((status) => {
    phase(status);
    return downBtn1.bar.visible;
  });
  expect(seen).toEqual([true, false]);
});

it('fights are renewed where the player reads them', () => {
  const fighter = (guild_id: int64, id: number) => messageWith(fighterSchema, { guild_id, role_id: int64.from(id) });
  const renew = (fights: number, line_id = 2) =>
    receive(18104, {
      ...messageWith(guildWarMessages.recv[18104], { line_id }),
      his_list: Array.from({ length: fights }, (_, i) => ({
        record_id: int64.from(i + 1),
        role_list: [fighter(OWN, i), fighter(RIVAL, 100 + i)],
      })),
    });
  war.fights.openFightInfoSysUi(2);
  const window = views.show(GuildWarFightInfoSysUi, 'fights');
  war.fights.tab = 1;
  renew(20);
  window.stage!.validateNow();
  window.itemScroll.scrollV = 300;
  renew(21);
  // An answer about another road comes too late.
  renew(3, 1);
  expect([window.itemScroll.scrollV, window.goodsList.shown.length]).toEqual([300, 21]);
});

it('a hero stands in one team, and each kind once in it; the second team needs a war of all servers', () => {
  roster(90, 1, 1, 2, 2);
  const { teams } = war;
  const tap = (...ids: number[]) => {
    for (const id of ids) teams.clickEmbattleHeroItem(HeroCtrl.getInstance().getHeroDataByHeroId(id)!);
  };
  const { duiwu1, duiwu2 } = EGuildWarTeamType;
  phase(biandui, { is_cls: 0 });
  teams.openWarEmbattle();
  tap(1);
  expect(teams.places.filter(Boolean)).toEqual([]);
  receive(18110, { list: [] });
  tap(1, 2, 3);
  teams.changeTeam(duiwu2);
  expect([log.tips, teams.type]).toEqual([['不能上阵2个同样的武将', '跨服军团战开启队伍二'], duiwu1]);
  phase(biandui, { is_cls: 1 });
  teams.changeTeam(duiwu2);
  // The first tap only takes him out of the other team.
  tap(2, 1, 1);
  teams.changeLine(3);
  // News of the saved teams don't undo what the player has changed.
  receive(18110, { list: [] });
  teams.send18111();
  expect(sent(18111)).toEqual([
    {
      list: [
        { type: duiwu1, line_id: 1, pos_list: [{ pos: 2, id: 3 }] },
        { type: duiwu2, line_id: 3, pos_list: [{ pos: 1, id: 2 }] },
      ],
    },
  ]);
});

it('a road chosen before the saved teams have come does nothing', () => {
  war.teams.openWarEmbattle();
  war.teams.changeLine(3);
  receive(18110, { list: [{ type: EGuildWarTeamType.duiwu1, line_id: 2, pos_list: [] }] });
  expect(war.teams.line).toBe(2);
  war.teams.send18111();
  expect(sent(18111)).toHaveLength(1);
});

it("in the bracket a stranger's guild of the same number isn't the player's own", () => {
  const bracket = views.show(GuildWarPreQualifyingUi, 'bracket');
  const list = [1, 2].map((zone_id) => ({
    zone_id,
    zone: 1,
    group: zone_id,
    stage: 1,
    result: 0,
    guild_id: OWN,
    guild_name: '',
  }));
  war.sendEvent(GuildWarConst.SET_PRE_QUALIFYING_UI_DATA, messageWith(guildWarMessages.recv[18106], { list }));
  expect([bracket.a1, bracket.a2].map(({ bgImg }) => bgImg.source)).toEqual(['row_paper_on', 'row_paper']);
});

it('an open bracket follows the week', () => {
  const bracket = views.show(GuildWarPreQualifyingUi, 'bracket');
  const guild = { zone_id: 1, zone: 1, group: 1, stage: 1, result: 0, guild_id: OWN, guild_name: 'own' };
  const told = [[guild], []].map((list) => {
    phase(biandui);
    vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockReturnValue(true);
    receive(18106, messageWith(guildWarMessages.recv[18106], { list }));
    return bracket.a1.nameLabel.text;
  });
  expect([told, sent(18106).length, log.opened]).toEqual([['s1.own', ''], 2, []]);
});

it('where only one team fights, the second goes back as it came, without who stands in the first by now', () => {
  roster(90, 1, 2, 3);
  const { duiwu1, duiwu2 } = EGuildWarTeamType;
  const places = [2, 3].map((id) => ({ pos: id, id }));
  phase(biandui, { is_cls: 0 });
  war.teams.openWarEmbattle();
  receive(18110, { list: [{ type: duiwu2, line_id: 3, pos_list: places }] });
  war.teams.clickEmbattleHeroItem(HeroCtrl.getInstance().getHeroDataByHeroId(2)!);
  war.teams.send18111();
  expect(sent(18111)).toEqual([
    {
      list: [
        { type: duiwu1, line_id: 1, pos_list: [{ pos: 1, id: 2 }] },
        { type: duiwu2, line_id: 3, pos_list: [{ pos: 3, id: 3 }] },
      ],
    },
  ]);
});

it('a second team that nobody has looked at stands on no line', () => {
  phase(biandui, { is_cls: 1 });
  war.teams.openWarEmbattle();
  receive(18110, { list: [] });
  war.teams.send18111();
  expect(sent(18111)).toMatchObject([{ list: [{ line_id: 1 }, { line_id: 0, pos_list: [] }] }]);
});
