/** How strong the campaign's cities are: whoever waits elsewhere is measured by them. */

/**
 * The power of a city's defenders together. The first cities welcome a newcomer, from the ninth on each asks him for a little
 * more than he has, and later on they grow as heroes do.
 */
export const powerOfCity = (city: number): number => Math.max(3600 * city, 19_800 * (city - 4), 600 + 58 * city ** 2.5);

/** The city whose defenders are about so strong. */
export const cityOfPower = (power: number): number => Math.max(1, Math.round((power / 58) ** 0.4));

/**
 * So many times harder everybody strikes there. Newcomers can't skip fights yet, and equal teams of young heroes would take more
 * than a minute; the first cities and those of later weeks are short enough by themselves.
 */
export const hasteOfCity = (city: number): number => Math.max(Math.min(city / 5, 2.2, 4 - city / 20), 1);
