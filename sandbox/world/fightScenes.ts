/** Where fights take place: a field, a river, snow, a city's gate, a camp at night. */
import { fightSceneData, type FightSceneTable } from '../../src/common/tables/battleTables';
import { sample } from './sample';

export const FIGHT_SCENES = [101, 102, 103, 104, 105];
/** The same number always leads to the same place. */
export const sceneFor = (number: number): number => FIGHT_SCENES[number % FIGHT_SCENES.length];
/** A pale hall under the earth, where only the tomb's duels are fought. */
export const TOMB_SCENE = 106;

export const tables = [
  sample(fightSceneData, (): FightSceneTable => ({
    fight_scene: Object.fromEntries([...FIGHT_SCENES, TOMB_SCENE].map((id) => [id, { id, effect: '' }])),
  })),
];
