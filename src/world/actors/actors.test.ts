/*
 * Runs figures through simulated time and checks where they stand, which clips are visible and
 * which callbacks have been told. A new stage and a new PlayerActor are made before each test,
 * dress gives the actor its clips, and pass moves the clock on, one frame for each number of
 * milliseconds. The expected positions rest on a walking speed of 0.3 pixels per millisecond, and
 * the expected clip changes on an attack clip that lands at 100 ms and is over at 200 ms.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { useTime } from '../../../test/time';
import { useClips } from '../../../test/walkers';
import { EMovieClipDir } from '../EntityConst';
import { McAni } from '../../core/anim/McAni';
import { PosData } from '../../core/utils/geometry';
import { Node } from '../../engine/display/Node';
import { Stage } from '../../engine/display/Stage';
import { ticker } from '../../engine/time/Ticker';
import { tweenCount } from '../../engine/time/Tween';
import { AtkBaseActor } from './AtkBaseActor';
import { PlayerActor } from './PlayerActor';

const { up, down } = EMovieClipDir;
const pass = useTime();
const ani = useClips();

let stage: Stage;
let actor: PlayerActor;

// Vitest calls the returned function after the test, so walks and clips left running on this stage
// don't reach into the next one.
beforeEach(() => {
  stage = new Stage();
  actor = stage.addChild(new PlayerActor());
  return () => stage.destroyChildren();
});

/**
 * Gives one clip per action to both facings, so a turn in the middle of a test finds a body to
 * show. playIdle comes last to bring the figure to a known pose.
 */
function dress(one = actor): void {
  for (const facing of [up, down]) {
    one.setIdleBody(ani('stand'), facing);
    one.setRunBody(ani('move'), facing);
    one.setHitBody(ani('hit'), facing);
    one.updateSkillBody('attack', ani('attack'), facing);
    one.setDeadBody(ani('dead'), facing);
  }
  one.playIdle();
}

/** What can be seen of it. */
const shown = () => actor.children.filter((child) => child.visible && child instanceof McAni).map(({ name }) => name);

describe('a figure that walks', () => {
  it('takes as long as the way is, with its shadow, and turns before it sets out', () => {
    dress();
    const shadow = stage.addChild(new Node());
    actor.setShadowSprite(shadow);
    let arrived = 0;
    // 300 pixels take 1000 ms, so half of that leaves the actor and its shadow at 150.
    actor.moveToPos(new PosData(300, -0), () => arrived++);
    pass(500);
    expect([actor.x, shadow.x, shown(), actor.dirIsRight()]).toEqual([150, 150, ['move'], true]);
    // From here it goes elsewhere, and nobody hears of the first place.
    actor.moveToPos(new PosData(150, -30.5));
    // No frame has passed since the order, so the turn has to come from moveToPos itself. The way
    // leads straight up, which leaves left and right as they were.
    expect([actor.getIsFront(), actor.dirIsRight()]).toEqual([false, true]);
    // 30.5 pixels need about 102 ms. The two frames make 110, and the actor must still end exactly
    // on -30.5 without overshooting.
    pass(50, 60);
    expect([actor.x, actor.y, shadow.y, arrived, shown()]).toEqual([150, -30.5, -30.5, 0, ['stand']]);
  });

  it.each([
    ['to the right', 100, 0, false, true],
    ['to the left', -100, 0, false, false],
    ['down', 0, 100, true, true],
    ['up', 0, -100, false, true],
    ['a hair below the left', -100, 1, true, false],
    ['nowhere', 0, 0, false, true],
  ])('looks %s', (_, x, y, isFront, isRight) => {
    // Starting from the back view, the rows with a y above 0 must turn the figure to the front,
    // and a y of 1 is enough for that.
    actor.setMovieClipDir(up);
    actor.moveToPos(new PosData(x, y));
    expect([actor.getIsFront(), actor.dirIsRight()]).toEqual([isFront, isRight]);
    pass(1000);
    expect([actor.x, actor.y, actor.getIsMoving()]).toEqual([x, y, false]);
  });

  it('moves as one with all who set out in the same frame, whoever gave the order', () => {
    const before = stage.addChild(new PlayerActor());
    const after = stage.addChild(new PlayerActor());
    // The first 10 pixels take 33 ms, so this runs within the frame of 40 ms. Both then have 300
    // pixels to go, and if one of them used up the rest of that frame, the gap of 10 would change.
    before.moveToPos(new PosData(10, 0), () => {
      before.moveToPos(new PosData(310, 0));
      after.moveToPos(new PosData(300, 0));
    });
    after.moveToPos(new PosData(0, 0));
    pass(40, 16, 7);
    expect(before.x - after.x).toBe(10);
  });

  it('goes on from its arrival, and stops where it is told to', () => {
    dress();
    actor.moveToPos(new PosData(3, 0), () => actor.moveToPos(new PosData(303, 0)));
    // The walk of 3 pixels is over after 10 ms. The 6 ms left of that frame aren't carried over: 3
    // + 100 * 0.3 = 33.
    pass(16, 100);
    expect([actor.x, shown()]).toEqual([33, ['move']]);
    actor.stopMove();
    pass(100);
    expect([actor.x, shown()]).toEqual([33, ['stand']]);
  });
});

describe('a body', () => {
  it('gives way to a new one at once, mirrored and as large as before', () => {
    dress();
    actor.setIsRight(false);
    const [large, other] = [ani('new'), ani('new')];
    large.scale = 1.5;
    actor.setIdleBody(large, down);
    actor.setIdleBody(other, up);
    // The body for the up side must stay hidden, as the figure looks down. The bounds include the
    // scale: 60 by 120 is 40 by 80 at 1.5.
    expect([shown(), large.scaleX, actor.getBodyBounds()]).toEqual([['new'], -1.5, { x: -45, y: -105, width: 60, height: 120 }]);
    actor.setMovieClipDir(up);
    // Both clips are named 'new', so the object itself has to be compared.
    expect(actor.children[0]).toBe(other);
    actor.setIsRight(true);
    // This clip isn't the one on show when the figure turns, yet it has to lose its mirroring too.
    expect(large.scaleX).toBe(1.5);
  });

  it('is there again after a blow, and lies when the figure is dead', () => {
    dress();
    let fallen = 0;
    actor.playHit();
    actor.playHit();
    expect(shown()).toEqual(['hit']);
    pass(100, 100);
    expect(shown()).toEqual(['stand']);
    actor.playDead(() => fallen++);
    // A new look comes while it falls.
    actor.setDeadBody(ani('new'), down);
    // A figure that falls doesn't turn: the clip for the up side is still 'dead', and what is seen
    // stays 'new'.
    actor.setMovieClipDir(up);
    pass(100, 100);
    expect([shown(), fallen, actor.getIsDead()]).toEqual([['new'], 1, true]);
  });

  it('that can’t be had leaves a gap, and nobody waits for it', () => {
    actor.updateSkillBody('attack', ani('missing'), down);
    actor.setDeadBody(ani('missing'), down);
    const told: string[] = [];
    // The skill without any body reports first although it is asked for second; the one whose clip
    // is missing reports during the next frames.
    actor.playSkill('attack', () => told.push('struck'));
    actor.playSkill('unknown', () => told.push('nothing to strike with'));
    pass(16, 16);
    actor.playDead(() => told.push('fallen'));
    pass(16, 16);
    expect(told).toEqual(['nothing to strike with', 'struck', 'fallen']);
  });
});

describe('a strike', () => {
  let blows: number;
  let ends: number;

  // Runs after the outer beforeEach, so it already has a new actor, and every test here begins in
  // the middle of a strike.
  beforeEach(() => {
    blows = ends = 0;
    dress();
    actor.setAtkFrameCallback(() => blows++);
    actor.playSkill('attack', () => ends++);
  });

  it('lands on its way and hides the body, whatever that does meanwhile', () => {
    actor.moveToPos(new PosData(0, -300));
    expect(shown()).toEqual(['attack']);
    pass(100);
    expect([blows, ends]).toEqual([1, 0]);
    pass(100);
    expect([blows, ends, shown(), actor.getIsAttacking()]).toEqual([1, 1, ['stand'], false]);
  });

  it('can be broken off, and goes on with a new look', () => {
    actor.updateSkillBody('attack', ani('new'), down);
    expect(shown()).toEqual(['new']);
    pass(100, 100);
    expect(ends).toBe(1);
    // The second strike is stopped before its end, so its callback is dropped and ends stays at 1.
    actor.playSkill('attack', () => ends++);
    actor.stopAttack();
    pass(100, 100);
    expect([ends, shown()]).toEqual([1, ['stand']]);
  });
});

// From (100, 100) the attacker's place is 70 pixels away at 30 degrees: 70 * 0.866 = 60.6 across
// and 35 up or down. The fall goes 20 pixels the opposite way, 17.3 and 10. Without a facing the
// place is (0, 0) and the figure doesn't move.
it.each([
  [up, true, [160.6, 65], [82.7, 110]],
  [up, false, [39.4, 65], [117.3, 110]],
  [down, true, [160.6, 135], [82.7, 90]],
  [down, false, [39.4, 135], [117.3, 90]],
  [EMovieClipDir.none, true, [0, 0], [100, 100]],
])('an attacker stands before it, and it falls backwards (%i, right: %s)', (facing, isRight, front, fallen) => {
  const round = ({ x, y }: PosData) => [x, y].map((value) => Math.round(value * 10) / 10);
  actor.moveTo(100, 100);
  actor.setMovieClipDir(facing);
  actor.setIsRight(isRight);
  expect(round(actor.getEnemyAtkPos())).toEqual(front);
  actor.backForDead();
  pass(1, 100);
  expect(round(actor)).toEqual(fallen);
});

it('leaves nothing behind', () => {
  // Counted while the actor already exists but has no clips, so everything added from here on has
  // to be gone again after destroy.
  const callbacks = ticker.size;
  dress();
  const shadow = stage.addChild(new Node());
  actor.setShadowSprite(shadow);
  actor.addSkillEffect(new Node(), true, 1);
  actor.setHpVisible(true);
  actor.cutAllHp();
  actor.moveToPos(new PosData(100, 0));
  actor.playSkill('attack');
  actor.destroy();
  // Its clips still tell of their arrival.
  pass(200, 16);
  expect([stage.numChildren, tweenCount(), ticker.size]).toEqual([0, 0, callbacks]);
});

it('the effect of a buff goes with the buff', () => {
  const fighter = stage.addChild(new AtkBaseActor());
  const [burning, other] = [new Node(), new Node()];
  fighter.addSkillEffect(burning, true, 1, 7);
  fighter.addSkillEffect(other, true, 1);
  fighter.removeEffectByBuffId(7);
  expect([burning.parent, other.parent !== undefined]).toEqual([undefined, true]);
});
