import { MOTIFS } from './motifs';
import type { IconLook } from './look';
import { heroShard, shard } from './shards';

/** An icon without its frame, in a 100 x 100 box around 0,0. */
export function icon(look: IconLook): string {
  if ('hero' in look) return heroShard(look.hero);
  const { motif, tier, dye, sign, isShard } = look;
  const drawing = MOTIFS[motif](tier, dye, sign);
  return isShard ? shard(drawing, dye) : drawing;
}
