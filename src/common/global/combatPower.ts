import type { AttrMap, OrEmpty } from '../tables/playerTables';
import { AttrNameConst } from './AttrNameConst';

/** What one point of an attribute adds to the combat power, in hundredths; all others add nothing. */
const COEFFICIENTS: Readonly<Record<number, number>> = {
  [AttrNameConst.Player_dmg]: 100,
  [AttrNameConst.Player_phy_def]: 300,
  [AttrNameConst.Player_hp_max]: 15,
  [AttrNameConst.Player_spell_def]: 300,
};

export const attrCoefficient = (attrId: number): number => (COEFFICIENTS[attrId] ?? 0) / 100;

export const attrFighting = (attrId: number, value: number): number => Math.floor(((COEFFICIENTS[attrId] ?? 0) * value) / 100);

export function mapFighting(attrs: OrEmpty<AttrMap | Readonly<Record<number, number>>> | undefined): number {
  return Object.entries(attrs || {}).reduce((sum, [key, value]) => sum + attrFighting(Number(key), Number(value)), 0);
}
