import { HEROES } from '../../sandbox/world/heroes';
import { COLOUR, KINGDOM, darker, lighter, mix } from '../kit/colours';
import { clip, linear, piece, place } from '../kit/svg';
import { head } from '../puppet/head';
import { lookOf } from '../puppet/wardrobe';
import { line } from './strokes';

/** A plate with one corner broken off and cracks that run from there. */
const PLATE = 'M-38,-46H14L20,-34L30,-36L33,-22L46,-14V38A8,8 0 0 0 38,46H-38A8,8 0 0 0 -46,38V-38A8,8 0 0 0 -38,-46Z';
const CRACKS = 'M20,-34L13,-20L18,-10M33,-22L27,-12M-46,30L-37,25L-34,34L-27,46';

const plate = (ground: string, line_: string, inside: string) =>
  piece(PLATE, { fill: ground, inline: line_, inlineWidth: 3, rim: 3.6, inside }) +
  line(CRACKS, COLOUR.ink, 3) +
  line(CRACKS, '#fff3c8', 1.1);

/** A piece of something: the thing itself, painted on a broken plate. */
export const shard = (drawing: string, dye = '#3fa583') =>
  plate(
    linear([lighter(dye, 0.82), lighter(dye, 0.5), mix(dye, '#e8cf98', 0.3)]),
    darker(dye, 0.1),
    place(-2, 3, drawing, { scale: 0.8 }),
  );

/** How far below a head's neck joint the plate's lower edge lies, and how large the head is drawn. */
const HEAD = { x: -8, y: 40, scale: 0.56 };

export function heroShard(id: number): string {
  const hero = HEROES.find((candidate) => candidate.id === id);
  if (!hero) throw new Error(`no hero ${id}`);
  const { base, light, deep } = KINGDOM[hero.kingdom];
  const washes =
    `<circle cx="2" cy="-4" r="40" fill="${base}" opacity=".32"/><circle cx="-4" cy="-8" r="28" fill="${base}" ` +
    `opacity=".4"/>`;
  const face = `<g clip-path="${clip(PLATE)}">${washes}${place(HEAD.x, HEAD.y, head(lookOf(hero)), { scale: HEAD.scale })}</g>`;
  return plate(linear(['#f8ecd0', mix('#f0dcb0', light, 0.35), mix(base, '#e8cf98', 0.35)]), deep, face);
}
