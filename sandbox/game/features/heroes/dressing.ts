import type { Player } from '../../Player';
import type { Gear } from './gearWorth';
import { type Hero, heroesChanged, rosterOf } from './roster';
import { takeOff } from './wardrobe';

/** The reason why something can't be done; nothing when it was. */
export type Refusal = string | undefined;

const NOBODY = '武将不存在';
const NOT_WORN = '该部位没有装备';

export const answerTo = (msg: Refusal): { res: number; msg: string } => ({ res: msg ? 0 : 1, msg: msg ?? '' });

/** Changes a hero's gear, and tells what it is worth now. */
export function change(player: Player, heroId: number, act: (hero: Hero) => Refusal): { res: number; msg: string } {
  const hero = rosterOf(player).find(heroId);
  const msg = hero ? act(hero) : NOBODY;
  if (hero && !msg) heroesChanged(player, [hero]);
  return answerTo(msg);
}

export const remove = (player: Player, heroId: number, list: keyof Gear, pos: number) =>
  change(player, heroId, (hero) => (takeOff(player, hero, list, pos) ? undefined : NOT_WORN));
