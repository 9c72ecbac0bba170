/*
 * Turns a quality number into fills, line colours and ornaments, and lays light around a finished
 * drawing. A motif asks finishOf for its Finish, builds its SVG string from those fields, then
 * passes both to shine. The rows of the table are shared objects, so callers must read them and
 * not change them.
 */
import { mix } from '../kit/colours';
import { linear, type PatternName, radial } from '../kit/svg';
import { glint } from './strokes';

/** How well a thing is made, 1 to 6: what equipment gains from one quality to the next. */
export interface Finish {
  /**
   * Must equal the row's place in FINISHES plus one, since finishOf finds rows by position while
   * shine and the motifs branch on this number.
   */
  tier: number;
  blade: string;
  bladeLine: string;
  bladeVein: string;
  engraving?: PatternName;
  /** Guards, rims, buckles. */
  fitting: string;
  fittingLine: string;
  /**
   * Set from tier 3 up; drawings that use it without a check do so only behind a tier test.
   */
  jewel?: string;
  hasTassel: boolean;
  /** The light around it. */
  halo?: string;
}

const IRON = linear(['#d5d8d2', '#949b98', '#565d5c'], 0, 0, 1, 0.2);
const STEEL = linear(['#f7fbff', '#b8c6d2', '#66788a'], 0, 0, 1, 0.2);
const SILVER = linear(['#ffffff', '#cfe2f0', '#7f9cb8'], 0, 0, 1, 0.2);
const SUNLIT = linear(['#fffef2', '#ffe7ad', '#c98a3c'], 0, 0, 1, 0.2);
const EMBER = linear(['#fff6d8', '#ffb469', '#c8341f'], 0, 0, 1, 0.2);

const COPPER = linear(['#e3b184', '#a86a3c', '#5c3319'], 0, 0, 0.2, 1);
const BRASS = linear(['#f3dba0', '#c1924a', '#6d4718'], 0, 0, 0.2, 1);
/**
 * Shared by tiers 3 to 6, so a change here shows in four rows at once.
 */
const GOLD = linear(['#fff4c4', '#f2bd55@.45', '#a9661c'], 0, 0, 0.2, 1);

const FINISHES: Finish[] = [
  { tier: 1, blade: IRON, bladeLine: '#eef0ea', bladeVein: '#5f6664', fitting: COPPER, fittingLine: '#edc9a6', hasTassel: false },
  { tier: 2, blade: STEEL, bladeLine: '#ffffff', bladeVein: '#66788a', fitting: BRASS, fittingLine: '#fff0c0', hasTassel: false },
  {
    tier: 3,
    blade: STEEL,
    bladeLine: '#ffffff',
    bladeVein: '#4f6f93',
    fitting: GOLD,
    fittingLine: '#fff3c8',
    jewel: '#3fa583',
    hasTassel: true,
  },
  {
    tier: 4,
    blade: SILVER,
    bladeLine: '#ffe6a6',
    bladeVein: '#c18a3a',
    engraving: 'cloud',
    fitting: GOLD,
    fittingLine: '#fff3c8',
    jewel: '#d8402f',
    hasTassel: true,
    halo: '#fff2c0',
  },
  {
    tier: 5,
    blade: SUNLIT,
    bladeLine: '#fffbe0',
    bladeVein: '#b8402a',
    engraving: 'cloud',
    fitting: GOLD,
    fittingLine: '#fff3c8',
    jewel: '#e2322c',
    hasTassel: true,
    halo: '#ffd97a',
  },
  {
    tier: 6,
    blade: EMBER,
    bladeLine: '#fff6c8',
    bladeVein: '#8a1610',
    engraving: 'wave',
    fitting: GOLD,
    fittingLine: '#fffbe0',
    jewel: '#5fe0c0',
    hasTassel: true,
    halo: '#ffb45a',
  },
];

/**
 * Clamps before indexing, so 0 gives the row of tier 1 and 9 gives that of tier 6. The tier must
 * be whole: 2.5 would index 1.5 and find nothing.
 */
export const finishOf = (tier: number) => FINISHES[Math.max(1, Math.min(tier, FINISHES.length)) - 1];

/** The light and the glints behind and around a precious thing. */
export function shine({ tier, halo }: Finish, drawing: string): string {
  // Tiers 1 to 3 have no halo and come back unchanged. The count of glints below relies on this,
  // because tier - 3 is at least 1 only from tier 4.
  if (!halo) return drawing;
  const glow = `<circle r="49" fill="${radial([`${mix(halo, '#ffffff', 0.4)}@0@.85`, `${halo}@.55@.45`, `${halo}@1@0`])}"/>`;
  const rays =
    tier < 6
      ? ''
      : Array.from(
          { length: 12 },
          (_, i) => `<path d="M-3.4,-16L0,-49L3.4,-16Z" fill="${halo}" opacity=".55" transform="rotate(${i * 30 + 15})"/>`,
        ).join('');
  // Tier 4 takes one glint, tier 5 two and tier 6 all three. They are joined after the drawing and
  // so lie over it, while glow and rays lie behind.
  const glints = [
    [-34, -30, 9],
    [36, 24, 7],
    [-22, 38, 5],
  ]
    .slice(0, tier - 3)
    .map(([x, y, r]) => glint(x, y, r))
    .join('');
  return glow + rays + drawing + glints;
}
