import type { Received } from '../../net/received';

/** One day: which ships have burnt, who holds the others, and what the player has for prayers. */
export type ExpeditionInfo = Received<11041>;
export type ExpeditionGuard = ExpeditionInfo['guard_list'][number];
/** With the life that he has left. */
export type WoundedHero = Received<11046>['hero_list'][number];
