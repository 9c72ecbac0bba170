import { EmbattleConst } from './EmbattleConst';

/** Who stands where in somebody's team, as the server tells it: from the first place on. */
export const heroesByPlace = <Hero extends { id: number }>(
  places: readonly { pos: number; id: number }[],
  heroes: readonly Hero[],
): (Hero | undefined)[] =>
  Array.from({ length: EmbattleConst.EMBATTLE_MAX_COUNT }, (_, i) => {
    const place = places.find(({ pos }) => pos === i + 1);
    return place && heroes.findLast(({ id }) => id === place.id);
  });
