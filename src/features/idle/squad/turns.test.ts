/*
 * Checks who strikes whom, and in what order, in the idle fight. `squad` puts an anchor and heroes
 * at the given slots on the test's own stage. One test asks TurnOrder directly for turns and
 * targets; the other lets HangupFightAiMgr play a fight to its end on controlled time and records
 * it through the callbacks it is given.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { useTime } from '../../../../test/time';
import { useClips } from '../../../../test/walkers';
import type { FightFloatNode } from '../../../battle/floats/FightFloatNode';
import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import type { HangupSkillRow } from '../../../common/tables/heroTables';
import { EMovieClipDir } from '../../../world/EntityConst';
import { Stage } from '../../../engine/display/Stage';
import { GhostActor } from './GhostActor';
import { HangupFightAiMgr } from './HangupFightAiMgr';
import { HangupHeroActor } from './HangupHeroActor';
import { TurnOrder } from './TurnOrder';

const pass = useTime();
const ani = useClips();
let stage: Stage;

beforeEach(() => {
  stage = new Stage();
  // Vitest runs a function returned from beforeEach as cleanup, so no actor stays on the stage
  // after its test.
  return () => stage.destroyChildren();
});

function squad(...slots: number[]): GhostActor {
  const anchor = stage.addChild(new GhostActor(true));
  anchor.setActorDir(EMovieClipDir.down);
  for (const slot of slots) {
    const hero = stage.addChild(new HangupHeroActor());
    hero.setIdleBody(ani('stand'), EMovieClipDir.down);
    hero.updateSkillBody('attack', ani('attack'), EMovieClipDir.down);
    hero.setDeadBody(ani('dead'), EMovieClipDir.down);
    hero.playIdle();
    anchor.addFightActor(hero, slot);
  }
  return anchor;
}

it('everybody has one turn, and strikes who stands opposite or else in front', () => {
  const anchor = squad(0, 1, 4);
  const order = new TurnOrder(anchor);
  // Asks once more than there are heroes: each of the three slots comes out once, then undefined.
  // With `isMine` false, slots 0 and 1 swap places.
  const turns = (isMine: boolean) => {
    order.resetAtkIndex(isMine);
    return [1, 2, 3, 4].map(() => order.getAtkPlayer()?.slot);
  };
  expect([turns(true), turns(false)]).toEqual([
    [0, 1, 4, undefined],
    [1, 0, 4, undefined],
  ]);
  const struck = [0, 1, 2, 3, 4, 5].map((slot) => order.getHitPlayer(slot));
  const [first, second] = [0, 1].map((slot) => anchor.getHgChildByStand(slot));
  expect(struck).toEqual([second, second, first, second, second, first]);
});

it('the sides strike in turn until no enemy is left, each as its skill is used', () => {
  // Skill 1 gets use_type 0 and skill 2 gets use_type 1, so the heroes at slots 0 and 1 strike in
  // different ways: the first away from home, the second from its own place.
  const skillOf = (id: number) => ({ use_type: id - 1 }) as HangupSkillRow;
  vi.spyOn(GlobalCtrl.getInstance(), 'getHangupSkillData').mockImplementation(skillOf);
  const [mine, enemies] = [squad(0, 1, 2), squad(0, 1)];
  const heroes = [0, 1].map((slot) => {
    const hero = mine.getHgChildByStand(slot)!;
    hero.setHangupSkillId(slot + 1);
    hero.setHangupAtkValue(100 + slot);
    return { hero, home: hero.x };
  });
  const blows: [text: string, isAtHome: boolean][] = [];
  let ended = 0;
  const gone: HangupHeroActor[] = [];
  new HangupFightAiMgr({
    getIsFighting: () => false,
    getOpenSceneVisible: () => true,
    nextHangupFight: () => ended++,
    removeHangupEnemyPlayer: (hero) => gone.push(hero),
    removeLittleActor: () => {},
    addChildToMap: () => {},
    addEffectToLayer(blow) {
      // Blows that land while neither of the two prepared heroes is attacking are left out.
      const [striker] = heroes.filter(({ hero }) => hero.getIsAttacking());
      if (striker) blows.push([(blow as FightFloatNode).text, striker.hero.x === striker.home]);
    },
  }).startFightAi(mine, enemies);
  // Time moves in 200 steps of 20, and these 4000 must cover the whole fight.
  pass(...Array.from({ length: 200 }, () => 20));
  expect([ended, gone.length, mine.getChildrenCount(), enemies.getChildrenCount()]).toEqual([1, 2, 3, 0]);
  expect(blows).toEqual([
    ['-100', false],
    ['-101', true],
  ]);
});
