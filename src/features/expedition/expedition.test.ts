import { expect, it, vi } from 'vitest';
import { expeditionTable } from '../../../sandbox/world/expedition';
import { messageWith, receive, useGame } from '../../../test/game';
import { tap, useViews } from '../../../test/views';
import { embattleType } from '../../battle/formation/EmbattleConst';
import { EmbattleCtrl } from '../../battle/formation/EmbattleCtrl';
import { RoleInfo } from '../../common/global/RoleInfo';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { int64 } from '../../net/int64';
import { woundedHeroSchema } from '../../net/sharedSchemas';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { doors } from '../../player/main/doors';
import { MainCtrl } from '../../player/main/MainCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { BLESSINGS } from './blessings';
import { EPrayer } from './ExpeditionConst';
import { ExpeditionCtrl } from './ExpeditionCtrl';
import { expeditionMessages } from './expeditionMessages';
import { ExpeditionPrayDetailInfoUi } from './HeroPrayers';
import { ExpeditionPrayDetailInfoUi3 } from './ExpeditionPrayDetailInfoUi3';
import { ExpeditionSelectDifficultyUi } from './ExpeditionSelectDifficultyUi';
import { ExpeditionUi } from './ExpeditionUi';
import { feature } from './feature';

const expedition = ExpeditionCtrl.getInstance();
const formation = EmbattleCtrl.getInstance();
const log = useGame({ expedition_data: expeditionTable() }, expedition, formation);
const views = useViews();
const { 11041: daySchema } = expeditionMessages.recv;

const guardOf = (id: number, is_fin: number) => ({
  id,
  diff: 1,
  is_fin,
  role_id: int64.from(id),
  role_name: '',
  role_fc: 0,
  role_lev: 1,
  role_looks: [],
  enemy_hero_list: [],
});
/** All ships before this one have burnt. */
const day = (cur_id: number, values: Partial<Parameters<typeof messageWith<typeof daySchema>>[1]> = {}) =>
  receive(
    11041,
    messageWith(daySchema, {
      cur_id,
      cur_diff: 1,
      guard_list: Array.from({ length: 15 }, (_, i) => guardOf(i + 1, i + 1 < cur_id ? 1 : 0)),
      ...values,
    }),
  );

it.each([
  ['nothing was cleared', 9_000_000, 0, ['', '通关普通模式后开启', '通关困难模式后开启']],
  ['too weak for the next one', 300_000, 1, ['', '战力不足', '通关困难模式后开启']],
  ['all are open', 9_000_000, 2, ['', '', '']],
])('difficulties, when %s', (_, fc, cleared, refusals) => {
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { fc });
  day(1, { cur_diff: 0, guard_list: [], pass_diff_list: Array.from({ length: cleared }, (__, i) => ({ diff: i + 1 })) });
  const { diff1, diff2, diff3 } = views.show(ExpeditionSelectDifficultyUi, ViewConst.expeditionSelectDifficultyUi);
  const choices = [diff1, diff2, diff3];
  expect(choices.map(({ conditionLab }) => conditionLab.text)).toEqual(refusals);
  expect(choices.map(({ selectBtn }) => selectBtn.visible)).toEqual(refusals.map((text) => !text));
  tap(diff1.selectBtn);
  expect(log.sent.at(-1)).toEqual([11042, { diff: 1 }]);
});

it('who has chosen and left is not asked again, whenever he comes back', () => {
  const [door] = Object.values(feature.doors!.ways!);
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev: 80 });
  vi.spyOn(MainCtrl.getInstance(), 'selectMainFunc').mockReturnValue();
  vi.spyOn(ViewMgr.getInstance(), 'fromHere').mockReturnValue(() => false);
  day(1, { cur_diff: 0, guard_list: [] });
  expedition.send11042(2);
  door();
  expect(log.opened).toEqual([]);
  receive(11042, { res: 1, msg: '' });
  door();
  expect(log.opened).toEqual([ViewConst.expeditionUi]);
});

it('a chest is previewed, claimed, and told to be empty', () => {
  const map = views.show(ExpeditionUi, ViewConst.expeditionUi);
  log.sent.length = 0;
  day(4);
  for (const box of [map.box1, map.box2]) tap(box);
  receive(11044, { res: 1, msg: '', id: 3 });
  tap(map.box1);
  // No ship follows the last one.
  day(15);
  tap(map.box5);
  expect(log.sent).toEqual([
    [11044, { id: 3 }],
    [11044, { id: 15 }],
  ]);
  expect(log.opened).toEqual([ViewConst.comAwardPreUi]);
  expect(log.tips).toEqual(['奖励已领取']);
});

it('the river moves to the next ship, and stays where the player has drawn it since', () => {
  day(8);
  const map = views.show(ExpeditionUi, ViewConst.expeditionUi);
  map.onShow();
  const next = map.scroll.scrollV;
  map.scroll.scrollV = 300;
  day(8);
  const drawn = map.scroll.scrollV;
  day(9);
  expect([drawn, map.scroll.scrollV]).toEqual([300, next - 339]);
});

it('only ships up to the next one can be reached', () => {
  day(4);
  for (const stage of [3, 4, 5]) expedition.openStage(stage);
  expect(log.opened).toEqual([ViewConst.expeditionStartFightUi, ViewConst.expeditionStartFightUi]);
  expect(log.tips).toEqual(['请先通关前置关卡']);
});

it('a borrowed hero goes along once', () => {
  day(4);
  const owner = int64.from(77);
  const save = feature.doors!.teams![embattleType.expedition].saved!;
  for (const helper of [{ role_id: owner, pos: 5 }, undefined]) {
    save(helper);
    receive(11043, { res: 1, msg: '', is_win: 0, id: 4 });
  }
  const fights = log.sent.flatMap(([id, data]) => (id === 11043 ? [data] : []));
  expect(fights).toEqual([
    { assist_role_id: owner, assist_pos: 5, id: 4 },
    { assist_role_id: new int64(), assist_pos: 0, id: 4 },
  ]);
});

it('at midnight the river is left for the next choice', () => {
  day(4);
  vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockImplementation((id) => id === ViewConst.expeditionUi);
  day(1, { cur_diff: 0, guard_list: [] });
  expect(log.closed).toEqual(expect.arrayContaining([ViewConst.expeditionUi, ViewConst.expeditionPrayUi]));
  expect(log.opened).toEqual([ViewConst.expeditionSelectDifficultyUi]);
});

it('an open prayer shows the incense that a new record of the day tells', () => {
  day(4, { incense: 2 });
  const prayer = views.show(ExpeditionPrayDetailInfoUi3, ViewConst.expeditionPrayDetailInfoUi3);
  day(4, { incense: 1, bless_buffs: [{ id: BLESSINGS[0].id, num: 1 }] });
  expect([prayer.assetLab.countLab.text, prayer.buff1.levLab.text]).toEqual(['1', '1']);
});

it('who is revived leaves the list, and who is healed stays', () => {
  const model = expedition.getCurlModel();
  const hurt = (id: number) => ({ id, hp: 0, hp_max: 9 }) as ReturnType<typeof model.heroesFor>[number];
  for (const type of [EPrayer.revive, EPrayer.heal]) {
    receive(11046, { type, hero_list: [hurt(1), hurt(2)] });
    receive(11047, { res: 1, msg: '', type, id: 2 });
  }
  expect(model.heroesFor(EPrayer.revive).map(({ id }) => id)).toEqual([1]);
  expect(model.heroesFor(EPrayer.heal).map(({ hp }) => hp)).toEqual([0, 9]);
});

it('after a prayer for one of the dead the next one is chosen anew', () => {
  day(4, { incense: 2 });
  const prayer = views.show(ExpeditionPrayDetailInfoUi, ViewConst.expeditionPrayDetailInfoUi);
  const dead = [1, 2].map((id) => messageWith(woundedHeroSchema, { id, hp_max: 9 }));
  receive(11046, { type: EPrayer.revive, hero_list: dead });
  expedition.clickHeroItem(dead[0] as never);
  tap(prayer.doneBtn);
  receive(11047, { res: 1, msg: '', type: EPrayer.revive, id: 1 });
  tap(prayer.doneBtn);
  expect(log.sent.filter(([id]) => id === 11047)).toEqual([[11047, { type: EPrayer.revive, id: 1 }]]);
  expect(log.tips).toEqual(['复活成功', '请选择要复活的武将']);
});

it("a ship's window closes when the answer to its fight got lost, not when heroes were healed meanwhile", () => {
  const hurt = messageWith(woundedHeroSchema, { hp: 500, hp_max: 1000 });
  const told = (own: number, enemy: number) =>
    day(1, {
      self_hero_list: [{ rid: int64.from(1), id: 1, hp: own }],
      guard_list: [{ ...guardOf(1, 0), enemy_hero_list: [{ ...hurt, hp: enemy }] }],
    });
  told(400, 500);
  formation.openEmbattle(embattleType.expedition);
  told(10_000, 500);
  expect(log.closed).toEqual([]);
  told(0, 200);
  expect(log.closed).toEqual([ViewConst.embattleUi, ViewConst.expeditionStartFightUi]);
});

it('the dead stay out of the team, and so does a helper who has won', () => {
  const rid = int64.from(1);
  const friend = int64.from(2);
  const hero = (id: number, role_id: int64) => ({ id, base_id: id, role_id, realm: 1, star: 1, fc: 1 }) as HeroRecord;
  const own = [hero(1, rid), hero(2, rid)];
  vi.spyOn(HeroCtrl.getInstance(), 'getHeroDataByHeroId').mockImplementation((id) => own.find((one) => one.id === id) ?? null);
  const helper = hero(3, friend);
  doors.teams[embattleType.expedition] = { helpers: () => [helper] };
  formation.openEmbattle(embattleType.expedition);
  const wounds = [
    { rid, id: 1, hp: 0 },
    { rid, id: 2, hp: 400 },
    { rid: friend, id: 3, hp: 10_000 },
  ];
  const pos_list = own.map(({ id }) => ({ pos: id, id }));
  receive(14012, { type: embattleType.expedition, sign: 2, pos_list, assist_list: [], hp_list: wounds });
  formation.clickEmbattleHeroItem(helper);
  expect(formation.heroes.map(({ id }) => id)).toEqual([2]);
  expect(formation.getHeroHp(own[1])).toBe(400);
  expect(log.tips).toEqual(['该武将已经援助过了']);
});
