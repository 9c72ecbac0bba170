import { answerTo, type Refusal } from '../../answers';
import type { Player } from '../../Player';
import type { Gear } from './gearWorth';
import { type Hero, heroesChanged, rosterOf } from './roster';
import { takeOff } from './wardrobe';

const NOBODY = '武将不存在';
const NOT_WORN = '该部位没有装备';

/** Changes a hero's gear, and tells what it is worth now. */
export function change(player: Player, heroId: number, act: (hero: Hero) => Refusal): ReturnType<typeof answerTo> {
  const hero = rosterOf(player).find(heroId);
  const refusal = hero ? act(hero) : NOBODY;
  if (hero && !refusal) heroesChanged(player, [hero]);
  return answerTo(refusal);
}

export const remove = (player: Player, heroId: number, list: keyof Gear, pos: number) =>
  change(player, heroId, (hero) => (takeOff(player, hero, list, pos) ? undefined : NOT_WORN));
