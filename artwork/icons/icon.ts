/*
 * Picks the drawing for a look: a hero's fragment, or a motif with an optional owner's seal, which
 * is added before the whole goes to shard.
 */
import { COLOUR } from '../kit/colours';
import { piece } from '../kit/svg';
import { notched } from '../ui/shapes';
import type { IconLook } from './look';
import { MOTIFS } from './motifs';
import { heroShard, shard } from './shards';
import { letter } from './strokes';

/**
 * The letter sits at the seal's middle: -48 + 29 / 2 = -33.5.
 */
const ownerSeal = (sign: string, dye: string = COLOUR.cinnabar) =>
  piece(notched(29, 29, 4, -48, -48), { colour: dye, inlineWidth: 1.2, rim: 2.6 }) + letter(-33.5, -33.5, sign, 22);

/** An icon without its frame, in a 100 x 100 box around 0,0. */
export function icon(look: IconLook): string {
  if ('hero' in look) return heroShard(look.hero);
  const { motif, tier, dye, sign, owner, isShard } = look;
  const drawing = MOTIFS[motif](tier, dye, sign) + (owner ? ownerSeal(owner, dye) : '');
  return isShard ? shard(drawing, dye) : drawing;
}
