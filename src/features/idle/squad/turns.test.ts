import { beforeEach, expect, it } from 'vitest';
import { useTime } from '../../../../test/time';
import { useClips } from '../../../../test/walkers';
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

it('the sides strike in turn until no enemy is left', () => {
  const [mine, enemies] = [squad(0, 1, 2), squad(0, 1)];
  let ended = 0;
  const gone: HangupHeroActor[] = [];
  new HangupFightAiMgr({
    getIsFighting: () => false,
    getOpenSceneVisible: () => true,
    nextHangupFight: () => ended++,
    removeHangupEnemyPlayer: (hero) => gone.push(hero),
    removeLittleActor: () => {},
    addChildToMap: () => {},
    addEffectToLayer: () => {},
  }).startFightAi(mine, enemies);
  pass(...Array.from({ length: 200 }, () => 20));
  expect([ended, gone.length, mine.getChildrenCount(), enemies.getChildrenCount()]).toEqual([1, 2, 3, 0]);
});
