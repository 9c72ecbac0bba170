/*
 * Plays the hero and a monster frame by frame through their real queue, AI and timers; the spies
 * on playSkill and majorMove just listen. CommandMgr and MajorAiMgr are shared by all tests, so
 * the first two take their hero out again at the end.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { useTime } from '../../../../test/time';
import { useClips } from '../../../../test/walkers';
import { EMonsterAiStatus, EMovieClipDir } from '../../EntityConst';
import { PosData } from '../../../core/utils/geometry';
import { Stage } from '../../../engine/display/Stage';
import { EWheelDir } from './ActionConst';
import { EAiState } from './AiConst';
import { CommandMgr } from './CommandMgr';
import { MajorActor } from './MajorActor';
import { MajorAiMgr } from './MajorAiMgr';
import { MonsterActor } from './MonsterActor';

const pass = useTime();
const ani = useClips();

let stage: Stage;

beforeEach(() => {
  stage = new Stage();
  return () => stage.destroyChildren();
});

const frames = (count: number) => pass(...Array.from({ length: count }, () => 20));

it('the hero strikes blow after blow, and nothing less breaks it off', () => {
  const commands = CommandMgr.getInstance();
  const hero = (commands.major = stage.addChild(new MajorActor()));
  for (const name of ['atk1', 'atk2', 'atk3']) hero.updateSkillBody(name, ani('attack'), EMovieClipDir.down);
  const played = vi.spyOn(hero, 'playSkill');
  commands.majorNormalAttack();
  frames(3);
  expect(hero.getIsAttacking()).toBe(true);
  // Comes during 'atk1' and waits in the queue as 'atk2'. The two walks after it are refused and
  // must not push it out.
  commands.majorNormalAttack();
  commands.majorMove(new PosData(100, 0));
  commands.majorDirMove(new PosData(100, 0), EWheelDir.right);
  frames(15);
  expect(played.mock.calls.map(([name]) => name)).toEqual(['atk1', 'atk2']);
  frames(20);
  expect([hero.getIsAttacking(), hero.getNormalSkillId()]).toEqual([false, 1]);
  expect(commands.majorSpell(2)).toBe(true);
  frames(3);
  expect(played.mock.lastCall![0]).toBe('skill1');
  commands.major = undefined;
});

it('a hero that nobody leads goes from point to point', () => {
  const commands = CommandMgr.getInstance();
  commands.major = stage.addChild(new MajorActor());
  const move = vi.spyOn(commands, 'majorMove');
  const points = [new PosData(0, 0), new PosData(50, 0)];
  MajorAiMgr.getInstance().setState(EAiState.mapAuto, { mapId: 1, points, spaceTime: 1000 });
  // One point is asked for every three frames: one think asks, the next drops the MoveAction, and
  // the third sets the AI back to walking. 12 frames give four calls.
  frames(12);
  const asked = move.mock.calls.map(([point]) => point);
  expect(asked.length).toBeGreaterThan(2);
  // Never twice in a row to the same one.
  expect(asked.every((point, i) => point !== asked[i + 1])).toBe(true);
  // Needs the hero still in place, as it clears the hero's actions.
  MajorAiMgr.getInstance().stopAi();
  commands.major = undefined;
});

it('a monster rests, goes for its target, strikes, and shakes when it is struck', () => {
  // Has to come before the monster is made, which draws its rest at once: 0.01 * 5000 = 50 ms.
  vi.spyOn(Math, 'random').mockReturnValue(0.01);
  const monster = stage.addChild(new MonsterActor());
  monster.setIdleBody(ani('stand'), EMovieClipDir.down);
  monster.playIdle();
  monster.updateSkillBody('attack', ani('attack'), EMovieClipDir.down);
  monster.target = stage.addChild(new MonsterActor());
  monster.target.moveTo(200, 0);
  frames(4);
  expect(monster.getIsMoving()).toBe(true);
  // 150 pixels take 500 ms, or 25 frames. The other three let it begin its strike, which is still
  // running at the check.
  frames(28);
  expect([monster.x, monster.aiStatus]).toEqual([150, EMonsterAiStatus.attacking]);
  monster.attackedByMajor(10, 100);
  expect([monster.aiStatus, monster.life.curHp]).toEqual([EMonsterAiStatus.attacking, 99_990]);
  monster.target = undefined;
  // 240 ms outlast the clip, so the next blow is able to shake it.
  frames(12);
  monster.attackedByMajor(10, 140);
  frames(4);
  expect([monster.aiStatus, monster.children[0].y]).toEqual([EMonsterAiStatus.attacked, -2]);
  // 11 frames make 220 ms, well past the shock of 140, so the body is back at 0.
  frames(7);
  expect(monster.children[0].y).toBe(0);
  monster.attackedByMajor(1e9, 0);
  expect(monster.life.curHp).toBe(0);
});
