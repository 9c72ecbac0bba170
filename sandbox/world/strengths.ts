/** How strong whoever plays is, and whoever he meets. */

/** What a player of this role level has, as the campaign was played. */
export const usualPower = (level: number): number => Math.round(Math.max(12_400 * level, 39 * level ** 2.5));

/** The city of the campaign whose defenders are about so strong. */
export const cityOfPower = (power: number): number => Math.max(1, Math.round((power / 58) ** 0.4));
