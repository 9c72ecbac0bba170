import { expect, it, test, vi } from 'vitest';
import { int64 } from '../../net/int64';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import type { Node } from '../../engine/display/Node';
import type { GuideStep } from '../../core/views/GuideStep';
import { ViewMgr } from '../../core/views/ViewMgr';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { assembleMessages } from '../../net/schema';
import { ownHeroSchema } from '../../player/heroes/heroMessages';
import { doors } from '../../player/main/doors';
import { randomFrom } from '../../../artwork/kit/random';
import { messageWith, receive, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { useViews } from '../../../test/views';
import { embattleSecType, embattleType } from './EmbattleConst';
import { EmbattleCtrl } from './EmbattleCtrl';
import { EmbattleUi } from './EmbattleUi';
import { formationMessages } from './formationMessages';
import { EEmbattleHaloType, haloOf } from './halo';

assembleMessages([formationMessages]);
const { none, san, tong, dang, ming, an, yi } = EEmbattleHaloType;

it.each([
  [[1, 1], none],
  [[1, 1, 2, 2], none],
  [[1, 1, 2, 2, 3, 4], none],
  [[1, 1, 2, 2, 3, 3], san],
  [[1, 1, 1], tong],
  [[1, 1, 1, 2, 2, 3], tong],
  [[1, 1, 1, 4, 4, 4], dang],
  [[3, 3, 3, 3, 2, 2], ming],
  [[3, 3, 3, 3, 3, 2], an],
  [[2, 2, 2, 2, 2, 2], yi],
])('heroes of the kingdoms %j have the halo %i', (realms, halo) => expect(haloOf(realms)).toBe(halo));

const HEROES = 12;
const heroBase = Object.fromEntries(
  Array.from({ length: HEROES }, (_, i) => [100 + i, { name: `hero ${i}`, realm: (i % 4) + 1, career: 1, max_star: 10 }]),
);
const team = EmbattleCtrl.getInstance();
const roster = HeroCtrl.getInstance();
const log = useGame({ hero_data: { heroBase, halo: {}, heroQuality: {}, model: {} } }, team, roster);
const pass = useTime();
const views = useViews();

/** Every base id twice, so that doubles are refused. */
const heroes = Array.from({ length: HEROES }, (_, i) =>
  messageWith(ownHeroSchema, {
    id: i + 1,
    base_id: 100 + (i % 8),
    realm: (i % 4) + 1,
    career: 1,
    star: 5,
    lev: 1,
    fc: 100 + i * 7,
  }),
);

const reply = (type: number, ids: readonly number[]) =>
  receive(14012, {
    type,
    sign: 0,
    pos_list: ids.flatMap((id, i) => (id ? [{ pos: i + 1, id }] : [])),
    assist_list: [],
    hp_list: ids.map((id) => ({ rid: new int64(), id, hp: 10_000 })),
  });

test('whatever the player does, the screen shows the team that is saved', () => {
  receive(20000, { list: heroes, max_num: 100, buy_count: 0 });
  team.openEmbattle(embattleType.base);
  const view = views.show(EmbattleUi, 'embattleUi');
  reply(embattleType.base, [1, 2, 3]);
  const random = randomFrom(4);
  const any = (count: number) => Math.floor(random() * count);
  const items = [view.item1, view.item2, view.item3, view.item4, view.item5, view.item6];
  const seen = () => items.map(({ heroNameLab }) => heroNameLab.text);
  const nameOf = (hero?: HeroRecord) => (hero ? heroBase[hero.base_id].name : '');
  const deeds = [
    () => team.clickEmbattleHeroItem(roster.getHeroDataByHeroId(any(HEROES) + 1)!),
    () => team.clickEmbattleHeroItem(roster.getHeroDataByHeroId(any(HEROES) + 1)!),
    () => drag(view, any(6), any(7)),
    () => team.autoEmbattle(),
    () => reply(embattleType.arena, [5, 6]),
    () => reply(embattleType.base, [0, 4, 0, 7]),
    () => pass(40, 300),
  ];
  for (let step = 0; step < 150; step++) {
    deeds[any(deeds.length)]();
    const places = team.places.map(nameOf);
    expect(seen()).toEqual(places);
    const ids = team.heroes.map(({ base_id }) => base_id);
    expect(new Set(ids).size).toBe(ids.length);
  }
  pass(9000);
  log.sent.length = 0;
  team.saveEmbattle();
  team.saveEmbattle();
  const list = team.places.flatMap((hero, i) => (hero ? [{ pos: i + 1, id: hero.id }] : []));
  expect(log.sent).toEqual([[14010, { type: embattleType.base, sign: 0, list }]]);
});

test('the second tap on the way to the team presses nothing there', () => {
  receive(20000, { list: heroes, max_num: 100, buy_count: 0 });
  team.openEmbattle(embattleType.runningMan);
  const view = views.show(EmbattleUi, 'embattleUi');
  const { x, y } = view.chanllageBtn.localToGlobal(view.chanllageBtn.width / 2, view.chanllageBtn.height / 2);
  const isPressed = () => view.chanllageBtn.contains(view.stage!.findTouched(x, y) as Node);
  const soon = isPressed();
  pass(600);
  expect([soon, isPressed()]).toEqual([false, true]);
});

test('the tutorial points at no hero who stands in the team already: the tap would send him home', () => {
  receive(20000, { list: heroes, max_num: 100, buy_count: 0 });
  team.openEmbattle(embattleType.base);
  const view = views.show(EmbattleUi, 'embattleUi');
  const [first, second] = team.getHeroDataByRealm(0);
  const isDone = () =>
    ['itemGroup_item0', 'itemGroup_item1'].map((targetPath) => view.isGuideStepDone({ targetPath } as GuideStep));
  reply(embattleType.base, [first.id]);
  expect(isDone()).toEqual([true, false]);
  team.clickEmbattleHeroItem(second);
  expect(isDone()).toEqual([true, true]);
});

test('heroes arrive at their places also when the player chooses anew while they fly', () => {
  receive(20000, { list: heroes, max_num: 100, buy_count: 0 });
  team.openEmbattle(embattleType.base);
  const view = views.show(EmbattleUi, 'embattleUi');
  const stand = () => [view.item1, view.item4].map(({ modelGroup: { x, y } }) => [x, y]);
  const home = stand();
  team.autoEmbattle();
  pass(16, 150);
  team.autoEmbattle();
  expect(stand()).not.toEqual(home);
  pass(16, 300);
  expect(stand()).toEqual(home);
});

test('late answers undo nothing, and belong to what was asked', () => {
  receive(20000, { list: heroes, max_num: 100, buy_count: 0 });
  team.openEmbattle(embattleType.base, embattleSecType.hangup);
  const tapHero = (id: number) => team.clickEmbattleHeroItem(roster.getHeroDataByHeroId(id)!);
  const places = () => team.places.map((hero) => hero?.id);
  tapHero(5);
  reply(embattleType.base, [1, 2]);
  expect(places()).toEqual([5, 2, 1, undefined, undefined, undefined]);
  tapHero(2);
  reply(embattleType.base, [1, 2]);
  expect(places()).toEqual([5, undefined, 1, undefined, undefined, undefined]);

  const attack = vi.fn();
  doors.savedTeams[embattleSecType.hangup] = attack;
  team.saveEmbattle();
  team.openEmbattle(embattleType.arena);
  receive(14010, { res: 1, msg: '', sign: embattleSecType.hangup });
  delete doors.savedTeams[embattleSecType.hangup];
  expect([attack.mock.calls.length, log.tips]).toEqual([1, []]);
});

test('each tap saves the team as it stands then, and the last one fights', () => {
  receive(20000, { list: heroes, max_num: 100, buy_count: 0 });
  const attack = vi.fn();
  doors.savedTeams[embattleSecType.hangup] = attack;
  const saved = (sign: embattleSecType) => {
    log.sent.length = log.tips.length = 0;
    team.openEmbattle(embattleType.base, sign);
    reply(embattleType.base, [1]);
    for (const id of [2, 3]) {
      team.saveEmbattle();
      team.saveEmbattle();
      team.clickEmbattleHeroItem(roster.getHeroDataByHeroId(id)!);
    }
    const answer = () => receive(14010, { res: 1, msg: '', sign });
    answer();
    team.saveEmbattle();
    answer();
    answer();
    return log.sent.flatMap(([id, data]) => (id === 14010 ? (data as { list: unknown[] }).list.length : []));
  };
  expect([saved(embattleSecType.none), log.tips]).toEqual([
    [1, 2, 3],
    ['保存成功', '保存成功', '保存成功'],
  ]);
  expect([saved(embattleSecType.hangup), attack.mock.calls]).toEqual([[1, 2, 3], [[3]]]);
  // The fight may be on its way still.
  const counts = [0, 1000].map((time) => {
    pass(time);
    log.sent.length = 0;
    team.saveEmbattle();
    return log.sent.length;
  });
  expect(counts).toEqual([0, 1]);
  delete doors.savedTeams[embattleSecType.hangup];
});

test('who is quicker than the stored team goes with all of it, unless he has left', () => {
  receive(20000, { list: heroes, max_num: 100, buy_count: 0 });
  const isOpen = vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible');
  const saved = [true, false].map((stays) => {
    team.openEmbattle(embattleType.base);
    log.sent.length = 0;
    team.saveEmbattle();
    isOpen.mockReturnValue(stays);
    reply(embattleType.base, [1, 2]);
    return log.sent.map(([, data]) => (data as { list: { id: number }[] }).list.map(({ id }) => id));
  });
  expect(saved).toEqual([[[1, 2]], []]);
});

/** A finger takes the hero of a place to another one, or, for the seventh, between them. */
function drag(view: EmbattleUi, from: number, to: number): void {
  const items = [view.item1, view.item2, view.item3, view.item4, view.item5, view.item6];
  const middle = (at: number) => (items[at] ? items[at].localToGlobal(78, 75) : { x: 360, y: 180 });
  const { stage } = view;
  stage!.validateNow();
  const [start, end] = [middle(from), middle(to)];
  stage!.touch.begin(1, start.x, start.y);
  stage!.touch.move(1, end.x, end.y);
  stage!.touch.end(1, end.x, end.y);
}
