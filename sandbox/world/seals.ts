/** Strengthening and refining of seals: treasures and war drums of the four kingdoms. */
import { heroSealData, type SealLevelRow, type SealRefineRow, type SealTable } from '../../src/common/tables/heroTables';
import { attrs, awards, byKey, item, money, range } from './awards';
import { sample } from './sample';

const COLOURS = range(1, 5);
/** Two lines of seals for each kingdom: its treasure and its drum. */
const LINES = range(1, 8);
const TYPES = { treasure: 1, drum: 2 };
const PEARL = 1002060;

const BY_COLOUR = [
  { soul: 0, levels: 0, refines: 0, share: 0 },
  { soul: 500, levels: 10, refines: 6, share: 1 },
  { soul: 2000, levels: 20, refines: 12, share: 1.6 },
  { soul: 4000, levels: 30, refines: 18, share: 2.4 },
  { soul: 6500, levels: 40, refines: 24, share: 3.4 },
  { soul: 10000, levels: 50, refines: 30, share: 4.6 },
];

export const sealId = (colour: number, line: number): number => 6000000 + colour * 1000 + line * 10;
const realmOf = (line: number): number => Math.ceil(line / 2);

function strengthening(type: number, colour: number): SealLevelRow[] {
  const { levels, share } = BY_COLOUR[colour];
  let soul = 0;
  let coin = 0;
  return range(0, levels).map((lev) => {
    const cost = { soul: 500 + 100 * lev, coin: 20000 + 4000 * lev };
    const row: SealLevelRow = {
      type,
      color: colour,
      lev,
      loss: lev < levels ? awards(money('loss', 'ware_soul', cost.soul), money('loss', 'coin', cost.coin)) : '',
      attr: type === TYPES.treasure ? attrs({ life: 960 * share * lev }) : attrs({ attack: 144 * share * lev }),
      back: awards(money('gain', 'ware_soul', soul), money('gain', 'coin', coin)),
    };
    soul += cost.soul;
    coin += cost.coin;
    return row;
  });
}

function refining(type: number, colour: number): SealRefineRow[] {
  const { refines, share } = BY_COLOUR[colour];
  let pearls = 0;
  let coin = 0;
  let seals = 0;
  return range(0, refines).map((lev) => {
    const last = lev === refines;
    const cost = { pearls: 5 + 3 * lev, coin: 50000 + 15000 * lev, seals: 1 + Math.floor(lev / 6) };
    const row: SealRefineRow = {
      type,
      color: colour,
      lev,
      loss: last ? '' : awards(item('loss', PEARL, cost.pearls), money('loss', 'coin', cost.coin)),
      attr:
        type === TYPES.treasure
          ? attrs({ life: 1800 * share * lev, damageDown: 20 * lev })
          : attrs({ attack: 270 * share * lev, damageUp: 20 * lev }),
      back: awards(item('gain', PEARL, pearls), money('gain', 'coin', coin)),
      num: last ? '' : `{${colour},${cost.seals}}`,
      return_num: seals ? `{${colour},${seals}}` : '',
    };
    if (!last) {
      pearls += cost.pearls;
      coin += cost.coin;
      seals += cost.seals;
    }
    return row;
  });
}

function sealTable(): SealTable {
  const seals = COLOURS.flatMap((colour) => LINES.map((line) => ({ colour, line, id: sealId(colour, line) })));
  const kinds = Object.values(TYPES).flatMap((type) => COLOURS.map((colour) => ({ type, colour })));
  const levelKey = ({ type, color, lev }: SealLevelRow) => type * 10000 + color * 1000 + lev;
  return {
    '1': byKey(
      seals,
      ({ id }) => id,
      ({ colour, line }) => ({
        country_type: realmOf(line),
        resolve_soul: BY_COLOUR[colour].soul,
        max_lev: BY_COLOUR[colour].levels,
        max_refine_lev: BY_COLOUR[colour].refines,
      }),
    ),
    '2': byKey(
      kinds.flatMap(({ type, colour }) => strengthening(type, colour)),
      levelKey,
      (row) => row,
    ),
    '3': byKey(
      kinds.flatMap(({ type, colour }) => refining(type, colour)),
      levelKey,
      (row) => row,
    ),
    // The first row of each is nobody's yet: windows show it beside what the first master gains.
    '4': byKey(
      range(0, 10),
      (master) => master,
      (master) => ({ refine_lev: master * 3, attr: attrs({ damageUp: 80 * master, damageDown: 80 * master }) }),
    ),
    '5': byKey(
      range(0, 10),
      (master) => master,
      (master) => ({ stren_lev: master * 5, attr: attrs({ lifePercent: 150 * master, attackPercent: 150 * master }) }),
    ),
    '6': Object.fromEntries(
      seals.flatMap(({ id, line }) => COLOURS.map((colour) => [id * 10 + colour, { to_bid: sealId(colour, line) }])),
    ),
  };
}

export const tables = [sample(heroSealData, sealTable)];
