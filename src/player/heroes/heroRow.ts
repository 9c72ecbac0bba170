import { group } from '../../core/kit/elements';
import { row } from '../../engine/ui/layouts';
import { heroCard } from './heroCard';
import { HeroConst } from './HeroConst';

/** As many cards as stand abreast in the heroes' lists. */
export const HeroRowSkin = group({ width: 680, height: 238 }, [
  group({ id: 'itemGroup', x: 2, y: 8, layout: row({ gap: 12 }) }, [
    heroCard({ id: 'item1' }),
    heroCard({ id: 'item2' }),
    heroCard({ id: 'item3' }),
    heroCard({ id: 'item4' }),
  ]),
]);

export function inRows<Hero>(heroes: readonly Hero[]): Hero[][] {
  const { COLUMN_MAX_COUNT: abreast } = HeroConst;
  const rows: Hero[][] = [];
  for (let first = 0; first < heroes.length; first += abreast) rows.push(heroes.slice(first, first + abreast));
  return rows;
}
