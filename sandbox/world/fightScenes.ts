/** Where fights take place: a field, a river, snow, a city's gate, a camp at night. */
import { fightSceneData, type FightSceneTable } from '../../src/common/tables/battleTables';
import { sample } from './sample';

export const FIGHT_SCENES = [101, 102, 103, 104, 105];

export const tables = [
  sample(fightSceneData, (): FightSceneTable => ({
    fight_scene: Object.fromEntries(FIGHT_SCENES.map((id) => [id, { id, effect: '' }])),
  })),
];
