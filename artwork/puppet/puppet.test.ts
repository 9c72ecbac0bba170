/*
 * Checks rules that span the cast and the tables of shapes: blows agree with the skill table, cuts
 * pass overhead, heroes differ in shape, and drawings fit their room. The tests walk the live
 * tables, so a new hero, stance or hat is covered without a change here. Each gathers its
 * offenders and compares them with an empty list, so a failure names what broke the rule.
 */
import { expect, test } from 'vitest';
import { HEROES } from '../../sandbox/world/heroes';
import { SKILLS, skillTable } from '../../sandbox/world/skills';
import { draw } from '../kit/render';
import { bodyOf } from './figure';
import { heroArmature } from './heroes';
import type { Look } from './look';
import { courseOf } from './motion/course';
import { STRIKE } from './motion/fighting';
import { STANCE, type StanceName } from './motion/stances';
import { BACK, CAPE, type BackName, type CapeName } from './shapes/back';
import { HATS, type HatName } from './shapes/hats';
import { GARB, type GarbName } from './shapes/torso';
import { WEAPONS, type WeaponName } from './shapes/weapons';
import { partPictures } from './skeleton';
import { lookOf, type Person } from './wardrobe';

test('each skill finds a motion that lands as many blows as the skill divides its power over', () => {
  const rows = skillTable().skillData;
  const armatures = new Map(HEROES.map((hero) => [hero.id, heroArmature(hero)]));
  const wrong = SKILLS.filter(({ id, hero, aim }) => {
    const { skill_act: motion, frame_count: count } = rows[id];
    // A missing motion counts as one without events, so an attack that lacks its motion fails
    // instead of throwing.
    const events = armatures.get(hero.id)!.animations[motion]?.events ?? [];
    // Joins the numbers of the events with this name in their listed order, such as '1,2,3'. A
    // missing, doubled or misplaced blow changes the string.
    const numbers = (name: string) =>
      events
        .filter((event) => event.name === name)
        .map(({ ints }) => ints![0])
        .join();
    const expected = Array.from({ length: count }, (_, i) => i + 1).join();
    // Heals must carry 'treat' events. A healer's skill aimed at 'self' is not in this list and
    // falls under other help.
    const isHeal = hero.skills.anger.effect === 'heal' && ['weakAlly', 'allies', 'frontAllies'].includes(aim);
    const isOtherHelp = !isHeal && ['self', 'weakAlly', 'allies', 'frontAllies'].includes(aim);
    // Other help needs only a motion that exists; its events are not counted.
    return isOtherHelp ? !armatures.get(hero.id)!.animations[motion] : numbers(isHeal ? 'treat' : 'atk') !== expected;
  });
  expect(wrong.map(({ name }) => name)).toEqual([]);
});

test('a cut is swung over the head from every stance, never through the body', () => {
  const { keys } = STRIKE.slash;
  const through = (Object.keys(STANCE) as StanceName[]).filter((stance) => {
    const { times, angles } = courseOf(bodyOf({ ...lookOf(HEROES[0]), stance }), STRIKE.slash);
    // Only samples strictly between the third and the fourth key belong to the cut.
    const cut = angles.filter((_, i) => times[i] > keys[2].time && times[i] < keys[3].time);
    // Each bone turns within its parent, so the sum from hips to hand is the weapon's direction in
    // the figure's space.
    const pointing = cut.map(({ hips, torso, nearUpper, nearFore, nearHand }) => hips + torso + nearUpper + nearFore + nearHand);
    // Zero points up, so a cosine below -0.5 means within 60 degrees of straight down: 130 fails,
    // 110 passes. A cut without samples fails too, or the test could pass on nothing.
    return !cut.length || pointing.some((angle) => Math.cos((angle * Math.PI) / 180) < -0.5);
  });
  expect(through).toEqual([]);
});

test('heroes of one kingdom are told apart by more than their colours', () => {
  // Accent, tone, mark, cut and chest do not count as telling two heroes apart.
  const SHAPES: (keyof Look)[] = [
    'build',
    'stance',
    'hat',
    'beard',
    'weapon',
    'offhand',
    'garb',
    'face',
    'cape',
    'back',
    'hair',
    'skin',
  ];
  // Slicing after the hero compares each pair once. Three differing fields are too few, four are
  // enough.
  const alike = HEROES.flatMap((one, i) =>
    HEROES.slice(i + 1)
      .filter(
        (other) =>
          other.kingdom === one.kingdom && SHAPES.filter((shape) => lookOf(one)[shape] !== lookOf(other)[shape]).length < 4,
      )
      .map((other) => `${one.name} ${other.name}`),
  );
  expect(alike).toEqual([]);
});

test('no piece is larger than the room it is drawn in, for the largest bodies and for strangers', async () => {
  // Twelve strangers in a row give each role three times, once as a woman. Role and reach both
  // follow the index, so a role keeps the same reach.
  const stranger = (i: number): Person => ({
    id: 900000 + i,
    name: '无名',
    kingdom: 'qun',
    sex: i % 3 ? 'm' : 'f',
    role: (['damage', 'control', 'tank', 'support'] as const)[i % 4],
    reach: i % 2 ? 'near' : 'far',
  });
  const giant: Look = { ...lookOf(stranger(1)), build: 'stout' };
  // Each shape is tried on an otherwise equal body: hats on the child's build, the rest on the
  // stout one.
  const looks = [
    ...(Object.keys(HATS) as HatName[]).map((hat) => ({ ...giant, build: 'child' as const, hat })),
    ...(Object.keys(WEAPONS) as WeaponName[]).map((weapon) => ({ ...giant, weapon })),
    ...(Object.keys(GARB) as GarbName[]).map((garb) => ({ ...giant, garb })),
    ...(Object.keys(CAPE) as CapeName[]).map((cape) => ({ ...giant, cape })),
    ...(Object.keys(BACK) as BackName[]).map((back) => ({ ...giant, back })),
    ...Array.from({ length: 12 }, (_, i) => lookOf(stranger(i))),
  ];
  // Keyed by the drawing itself, so a piece that many looks share is rendered once.
  const pictures = new Map(looks.flatMap(partPictures).map((picture) => [picture.body, picture]));
  const cut = new Set<string>();
  for (const { name, width, height, body } of pictures.values()) {
    const { width: w, height: h, pixels } = await draw(body, width, height, 0.25);
    // Four bytes make a pixel and the fourth is its opacity: in a picture 10 wide, pixel 2,1 is
    // read at (10 + 2) × 4 + 3 = 51.
    const isSet = (x: number, y: number) => pixels[(y * w + x) * 4 + 3] > 0;
    // Paint in the outermost row or column counts as cut off, even where the piece would just fit.
    const touches =
      Array.from({ length: w }, (_, x) => isSet(x, 0) || isSet(x, h - 1)).includes(true) ||
      Array.from({ length: h }, (_, y) => isSet(0, y) || isSet(w - 1, y)).includes(true);
    if (touches) cut.add(name);
  }
  expect([...cut]).toEqual([]);
}, 30_000);
