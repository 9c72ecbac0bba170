/*
 * Tests heroes with their soldiers first alone, then in whole skirmishes, without the campaign
 * around them. hero builds a dressed figure with six soldiers on a fresh stage, squadOf wraps
 * heroes as a side, and a small host counts endings and collects spoils. Time moves only through
 * frames, at 20 milliseconds each, so the frame counts in the tests are exact timings: a change to
 * speeds, clip lengths or delays in the actors shows up here.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { useTime } from '../../../../test/time';
import { useClips } from '../../../../test/walkers';
import { EMovieClipDir, EUpateMcBodyType } from '../../../world/EntityConst';
import type { McAni } from '../../../core/anim/McAni';
import { PosData } from '../../../core/utils/geometry';
import type { Node } from '../../../engine/display/Node';
import { Stage } from '../../../engine/display/Stage';
import { tweenCount } from '../../../engine/time/Tween';
import { soldierPlaces } from './formation';
import { HangupHeroActor } from './HangupHeroActor';
import { HangupLittleActor } from './HangupLittleActor';
import { HgRealTimeAiMgr, type SkirmishHost, type SkirmishSquad } from './HgRealTimeAiMgr';
import type { SquadActor } from './SquadActor';

const { up, down, none } = EMovieClipDir;
const { idle, run, skill, dead } = EUpateMcBodyType;
const pass = useTime();
const ani = useClips();
/**
 * One step of 20 for each frame rather than a single long one, so frames(30) is 600 milliseconds
 * in thirty updates.
 */
const frames = (count: number) => pass(...Array.from({ length: count }, () => 20));

let stage: Stage;

beforeEach(() => {
  stage = new Stage();
  // Vitest runs a function returned from beforeEach as the cleanup after the test.
  return () => stage.destroyChildren();
});

const LOOKS: [name: string, kind: EUpateMcBodyType][] = [
  ['stand', idle],
  ['move', run],
  ['attack', skill],
  ['dead', dead],
];

function dress(actor: Pick<SquadActor, 'preUpdateMcBody' | 'startReplacePreBody' | 'playIdle'>, looks = LOOKS): void {
  for (const [name, kind] of looks) {
    // Only the standing clip is handed over ready made; the others are functions that make it when
    // needed, the same split as in queueBodies.
    for (const isUp of [true, false]) actor.preUpdateMcBody(kind === idle ? ani(name) : () => ani(name), kind, isUp);
  }
  actor.playIdle();
  actor.startReplacePreBody();
}

function hero(x: number, y: number, looks = LOOKS): HangupHeroActor {
  const one = stage.addChild(new HangupHeroActor());
  one.moveTo(x, y);
  one.setMovieClipDir(down);
  for (let slot = 0; slot < 6; slot++) {
    const soldier = stage.addChild(new HangupLittleActor());
    dress(soldier);
    one.addLittleActor(soldier, slot);
  }
  dress(one, looks);
  return one;
}

/**
 * The slots that still have a soldier, so [0, 1, 2] means that the back row is gone.
 */
const armyOf = (one: HangupHeroActor) => [0, 1, 2, 3, 4, 5].filter((slot) => one.getLittleActor(slot));
const nameOf = (one: HangupHeroActor) => one.children.filter(({ visible }) => visible).map(({ name }) => name)[0];

it.each([
  [up, false, [-2.86, 23.14], [45.14, 19.14]],
  [up, true, [-31.14, 5.14], [-12.14, 37.14]],
  [down, false, [31.14, -5.14], [11.14, -38.14]],
  [down, true, [2.86, -23.14], [-46.14, -20.14]],
])('soldiers stand in two rows behind their hero (%i, right: %s)', (dir, isRight, first, last) => {
  const places = soldierPlaces(dir, isRight).map(({ x, y }) => [x, y].map((value) => Math.round(value * 100) / 100));
  expect([places[0], places[5], soldierPlaces(none, isRight)]).toEqual([first, last, []]);
});

describe('a hero', () => {
  it('comes near enough, strikes once and is free again, with its soldiers beside it', () => {
    const [one, target] = [hero(0, 0), hero(200, 100)];
    one.setSkillDistance(50);
    target.setMaxLifeCount(3);
    one.attackHero(target, 223.6);
    frames(30);
    // The way is 223.6 long and ends 50 before the target, at about 0.776 of it: 155.3 and 77.6,
    // rounded down. The hero has only just begun to strike.
    expect([one.x, one.y, one.isInFighting(), one.getIsAttacking()]).toEqual([155, 77, true, true]);
    frames(12);
    // One blow of three lives costs the target its back row, and the attacker is free again.
    expect([one.isInFighting(), armyOf(target)]).toEqual([false, [0, 1, 2]]);
    const { x, y } = one.getLittleActor(5)!;
    // The target lies down and to the right, so this is the last place of that row in the table
    // above, rounded.
    expect([Math.round(x - one.x), Math.round(y - one.y)]).toEqual([-46, -20]);
  });

  it('keeps away from where its comrades strike', () => {
    const target = hero(300, 0);
    const squad = Array.from({ length: 4 }, () => hero(0, 0));
    for (const one of squad) {
      one.setSkillDistance(70);
      // Each hero gets the whole squad and can see the places its comrades took before it. The
      // order counts: the first takes the straight way, the later ones have to give way.
      one.attackHero(target, 300, squad);
    }
    const places = squad.map((one) => one.getEndPos());
    expect(places[0]).toEqual({ x: 230, y: 0 });
    for (const one of places) {
      // A precision of -1 allows a difference of less than 5, so the heroes may stand between 65
      // and 75 away from the target.
      expect(Math.hypot(one.x - 300, one.y)).toBeCloseTo(70, -1);
      for (const other of places) if (other !== one) expect(Math.hypot(one.x - other.x, one.y - other.y)).toBeGreaterThan(50);
    }
  });

  it('loses a row of soldiers with each third of its lives, and then falls', () => {
    const one = hero(0, 0);
    const fallen: unknown[] = [];
    one.setMaxLifeCount(3);
    one.setRemoveCallback((who) => fallen.push(who));
    one.setRemoveLittleCb((soldier) => fallen.push(soldier));
    one.attackedByEnemy();
    expect(armyOf(one)).toEqual([0, 1, 2]);
    one.attackedByEnemy();
    expect([armyOf(one), one.getIsDead()]).toEqual([[], false]);
    one.attackedByEnemy();
    // Dead at once, but neither the hero nor its soldiers have been reported yet: the callbacks
    // come later, when the figures have finished falling.
    expect([one.getIsDead(), nameOf(one), fallen]).toEqual([true, 'dead', []]);
    frames(12);
    // Six soldiers and the hero itself, which has also been moved 17 to the left by the blow.
    expect([fallen.length, fallen.includes(one), Math.round(one.x)]).toEqual([7, true, -17]);
  });

  it('changes its looks when it has nothing to do, and its soldiers after it', () => {
    const one = hero(0, 0);
    // A strike under way holds back new looks; that is why the old clip still shows after the
    // replacement has been asked for.
    one.playSkill('attack');
    const next: [string, EUpateMcBodyType][] = [
      ['new', idle],
      ['new', run],
    ];
    for (const [name, kind] of next) one.preUpdateMcBody(ani(name), kind, false);
    one.startReplacePreBody();
    one.getLittleActor(0)!.preUpdateMcBody(ani('new'), idle, false);
    expect(nameOf(one)).toBe('attack');
    frames(11);
    // The soldier got no call of its own to put on its looks. It follows its hero, and its old
    // clips are gone from its children.
    expect([nameOf(one), one.getLittleActor(0)!.children.map(({ name }) => name)]).toEqual(['new', ['new']]);
    // Taking off the looks hides the hero and makes it unfinished; only new clips followed by
    // showExistHgBody bring it back.
    one.resetHgBody();
    expect([one.isFinishInit, one.visible]).toEqual([false, false]);
    dress(one);
    one.showExistHgBody();
    expect([one.isFinishInit, nameOf(one)]).toEqual([true, 'stand']);
  });

  it('waits for what is still loading', () => {
    const late = ani('stand');
    // Hides the clip's real state behind a fixed value, as if its files were still on their way.
    // It is configurable so that the value can be changed further down.
    Object.defineProperty(late, 'isMcSettled', { value: false, configurable: true });
    const one = stage.addChild(new HangupHeroActor());
    one.preUpdateMcBody(late, idle, false);
    one.playIdle();
    one.startReplacePreBody();
    frames(2);
    expect(one.isFinishInit).toBe(false);
    Object.defineProperty(late, 'isMcSettled', { value: true } satisfies Partial<Record<'value', McAni['isMcSettled']>>);
    frames(1);
    expect([one.isFinishInit, nameOf(one)]).toEqual([true, 'stand']);
  });
});

/** A side without an anchor on the map. */
function squadOf(heroes: HangupHeroActor[]): SkirmishSquad {
  // The dead and the hidden neither fight nor are struck. A hero busy fighting can still be
  // struck, but isn't free to begin another attack.
  const living = () => heroes.filter((one) => !one.getIsDead() && one.visible);
  return {
    getChildren: () => heroes,
    getCanFightChildren: () => living().filter((one) => !one.isInFighting()),
    getCanAtkedChildren: living,
    // Also true for an empty side, so a side stays beaten after its dead have been removed.
    getIsChildrenDead: () => heroes.every((one) => one.getIsDead()),
    hadFightingChild: () => heroes.some((one) => one.isInFighting()),
    get isAllFinishInit() {
      // Hidden heroes don't count, or one that is never shown would hold up the fight for good.
      return heroes.every((one) => one.isFinishInit || !one.visible);
    },
    // Changes the very list that all the other members read. For a hero who isn't in it the count
    // is 0; without that, the index -1 would remove the last one.
    removeChildByIt: (one) => void heroes.splice(heroes.indexOf(one), heroes.includes(one) ? 1 : 0),
    setActorsHpVisible: (visible) => heroes.forEach((one) => one.setHpVisible(visible)),
    setFightNoticeAni: () => {},
    setFightNoticeShow: () => {},
    resetChildrenIdle: () => heroes.forEach((one) => one.playIdle()),
  };
}

describe('a skirmish', () => {
  const skirmish = HgRealTimeAiMgr.getInstance();
  let spoils: Node[];
  let ended: number;
  let host: SkirmishHost;

  beforeEach(() => {
    spoils = [];
    ended = 0;
    host = {
      getIsFighting: () => false,
      getOpenSceneVisible: () => true,
      nextHangupFight: () => ended++,
      removeHangupEnemyPlayer: (one) => one.destroy(),
      removeLittleActor: (one) => one.destroy(),
      addChildToMap: (icon) => spoils.push(stage.addChild(icon)),
      addEffectToLayer: () => {},
    };
    skirmish.serve(host);
    // The skirmish is a singleton, so a fight still going on would carry over into the next test.
    return () => skirmish.finishFightAi();
  });

  const reach = (one: HangupHeroActor) => {
    one.setSkillDistance(70);
    return one;
  };

  it('goes on until no enemy is left, each of whom takes three blows', () => {
    const squad = [0, 80].map((y) => reach(hero(0, y)));
    const enemies = [0, 80, 160].map((y) => reach(hero(300, y)));
    const struck = enemies.map((one) => {
      let blows = 0;
      one.setDeadCallback(() => fallen.push(blows));
      // Taken before the method is replaced on this one hero, so the counter can pass each blow on
      // to the real one.
      const { attackedByEnemy } = one;
      one.attackedByEnemy = () => {
        blows++;
        attackedByEnemy.call(one);
      };
      return one;
    });
    const fallen: number[] = [];
    skirmish.startFightAi(squadOf(squad), squadOf(struck));
    // The first attack begins between 680 and 740 milliseconds after the start; until then both
    // sides only stand.
    frames(34);
    expect(squad.some((one) => one.isInFighting())).toBe(false);
    frames(3);
    expect(squad.every((one) => one.isInFighting())).toBe(true);
    // Ten seconds at most, so a skirmish that gets stuck fails at the check below instead of
    // running forever.
    for (let i = 0; i < 500 && !ended; i++) frames(1);
    expect([fallen, ended, skirmish.isAiWoring()]).toEqual([[3, 3, 3], 1, false]);
    // Each of the three fallen enemies leaves one to four icons.
    expect(spoils.length).toBeGreaterThanOrEqual(3);
    expect(spoils.length).toBeLessThanOrEqual(12);
    frames(100);
    // After two more seconds the enemies and icons are gone and no tween is left; what remains is
    // two heroes with six soldiers each.
    expect([stage.numChildren, tweenCount()]).toEqual([2 * 7, 0]);
  });

  it.each([
    [
      'clips that can’t be had',
      () =>
        hero(
          0,
          0,
          LOOKS.map(([, kind]) => ['missing', kind]),
        ),
    ],
    [
      'no way to strike',
      () =>
        hero(
          0,
          0,
          LOOKS.filter(([, kind]) => kind !== skill),
        ),
    ],
  ])('ends for a hero with %s', (_, make) => {
    // With a clip that can't be had or none for striking, waiting for the end of a strike could
    // last forever. The skirmish has to reach its end even so.
    skirmish.startFightAi(squadOf([reach(make())]), squadOf([reach(hero(200, 0)), reach(hero(200, 50))]));
    for (let i = 0; i < 500 && !ended; i++) frames(1);
    expect(ended).toBe(1);
  });

  it('is over at once without enemies, and goes on when a hero is led away on its way', () => {
    const one = reach(hero(0, 0));
    skirmish.startFightAi(squadOf([one]), squadOf([]));
    // Two frames are enough here: with nobody to fight, the usual wait before the first attack
    // falls away.
    frames(2);
    expect(ended).toBe(1);
    skirmish.startFightAi(squadOf([one]), squadOf([reach(hero(300, 0))]));
    frames(40);
    // After 800 milliseconds the hero is already walking towards its enemy. This order replaces
    // its way, so the attack never arrives as planned, and the skirmish has to start another.
    one.moveToPos(new PosData(-20, 0));
    for (let i = 0; i < 500 && ended < 2; i++) frames(1);
    expect(ended).toBe(2);
  });
});
