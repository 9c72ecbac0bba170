/*
 * Draws a lacquer casket, closed or open, from parts that are built once at import and only joined
 * on request. The order of joining makes the depth: the open lid goes first, behind the box, while
 * the closed one is painted over the box's upper edge. Feet go under the box and the lock over
 * everything in both states.
 */
import { linear, piece, place, text } from '../kit/svg';
import { MOTIFS } from '../icons/motifs';

const RED = '#a8261c';
const GOLD = linear(['#fff0b8', '#e3b15a@.45', '#8d5b1f']);

const lacquer = (path: string, colour = RED) =>
  piece(path, {
    colour,
    pattern: 'cloud',
    patternColour: '#f0b060',
    patternOpacity: 0.34,
    patternScale: 1.5,
    rim: 4,
    inlineWidth: 2,
  });
const mount = (path: string) => piece(path, { fill: GOLD, inline: '#fff6d0', inlineWidth: 1, rim: 3 });

/** Gold along the edges of the box, and the lock in the middle. */
const mounts =
  [-96, 76].map((x) => mount(`M${x},-86H${x + 20}V4H${x}Z`)).join('') +
  mount('M-136,-8L-132,-38H-100L-108,-4ZM136,-8L132,-38H100L108,-4Z') +
  mount('M-142,-96H142V-80H-142Z');
/**
 * Reaches from -112 to -30 and so spans the joint between lid and box, which is why it is joined
 * last.
 */
const lock =
  mount('M0,-112C30,-108 38,-90 34,-70C28,-48 12,-40 0,-30C-12,-40 -28,-48 -34,-70C-38,-90 -30,-108 0,-112Z') +
  text(0, -60, '秘', { size: 38, anchor: 'middle', face: 'brush', colour: '#7a1a10' });

const box = lacquer('M-138,-88H138L126,2H-126Z') + mounts;
/**
 * The numbers are left edges, not centres: with a width of 28 the feet cover -112 to -84 and 84 to
 * 112, mirrored around 0.
 */
const feet = [-112, 84].map((x) => mount(`M${x},0H${x + 28}L${x + 22},14H${x + 6}Z`)).join('');

/**
 * Its straps use the same left edges as those on the box, so that the gold runs on across the
 * joint; move both together.
 */
const lid =
  lacquer('M-146,-94C-146,-150 -122,-176 -86,-178H86C122,-176 146,-150 146,-94Z', '#b8301f') +
  [-96, 76].map((x) => mount(`M${x},-177H${x + 20}V-94H${x}Z`)).join('') +
  mount('M-30,-190C-14,-202 14,-202 30,-190L24,-174H-24Z');

/** Its lid leans back, and silk bags look out. */
const opened =
  lacquer('M-132,-96L-146,-176C-146,-196 -120,-204 -90,-204H90C120,-204 146,-196 146,-176L132,-96Z', '#6e1510') +
  piece('M-118,-100L-128,-172C-126,-184 -108,-188 -86,-188H86C108,-188 126,-184 128,-172L118,-100Z', {
    fill: linear(['#3a0c08', '#8a3a1a', '#ffd97a']),
    inlineWidth: 1.4,
    rim: 2.4,
  }) +
  [
    [-78, 4, '#2a6a8a'],
    [78, 5, '#2f8a4e'],
    [0, 6, '#7a3ab0'],
  ]
    .map(([x, tier, dye]) => place(Number(x), -118, MOTIFS.silkBag(Number(tier), String(dye)), { scale: 1.05 }))
    .join('');

/** A lacquer casket with gold mounts, 292 wide and 204 high; its feet stand at 0, 14. */
export const casket = (isOpen = false): string => (isOpen ? opened : '') + feet + box + (isOpen ? '' : lid) + lock;
