import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { doors } from '../main/doors';
import type { EWayType } from '../tips/TipsConst';
import { HeroCtrl } from './HeroCtrl';
import type { HeroRecord } from './HeroRecord';

/** What a card shows, and hands on to whoever hears of the tap. */
export type CardHero = { base_id: number; star?: number; lev?: number } & Partial<HeroRecord>;

const BASE_LINE_UP = 1;
const ARENA_LINE_UP = 6;

/** Why a hero can't be given away now, in the order in which the player is told. */
const HOLDS: readonly [holds: (hero: CardHero) => unknown, reason: string][] = [
  [({ field_list }) => field_list?.includes(BASE_LINE_UP), '武将处于剧情副本上阵中'],
  [({ field_list }) => field_list?.includes(ARENA_LINE_UP), '武将处于擂台上阵中'],
  [({ lock_status }) => lock_status, '武将处于锁定状态中'],
  [({ replace_status }) => replace_status, '武将处于置换状态中'],
  [({ arena_status }) => arena_status, '武将处于擂台上阵中'],
];

export const reasonsOfLock = (hero: CardHero): string[] => HOLDS.flatMap(([holds, reason]) => (holds(hero) ? [reason] : []));

export const canLeave = (hero: CardHero): boolean => !HOLDS.some(([holds]) => holds(hero));

/** What a tap on a card does where it stands. Without a line of a feature the hero's own window opens. */
export function tapHero(hero: CardHero, way: EWayType, isLocked: boolean): void {
  const tap = doors.cards[way];
  if (tap?.isRefusedWhenLocked && isLocked) {
    const [reason] = reasonsOfLock(hero);
    if (reason) GlobalCtrl.getInstance().showErrorMsg(reason);
  } else if (tap) tap.open(hero);
  else HeroCtrl.getInstance().send20001(hero.id ?? 0);
}
