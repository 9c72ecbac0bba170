import { createRequire } from 'node:module';
import { place, piece, type PieceLook } from '../kit/svg';
import type { Silhouette } from './credits';
import { GOLD_FILL } from './strokes';

const require = createRequire(import.meta.url);
const { icons } = require('@iconify-json/game-icons/icons.json') as { icons: Record<string, { body: string }> };

/** The silhouettes lie in a box of this size. */
const BOX = 512;

/** A silhouette in gold, `size` wide, around 0,0. */
export function silhouette(name: Silhouette, size: number, look: PieceLook = {}): string {
  const path = [...icons[name].body.matchAll(/ d="([^"]+)"/g)].map(([, data]) => data).join(' ');
  const cut = piece(path, { fill: GOLD_FILL, inline: '#fff3c8', inlineWidth: 5, rim: 15, ...look });
  return place(0, 0, place(-BOX / 2, -BOX / 2, cut), { scale: size / BOX });
}
