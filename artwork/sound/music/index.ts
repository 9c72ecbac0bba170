import type { Job } from '../../job';
import { encode, PACKET } from '../encode';
import { level, loudness } from '../synth/loudness';
import { perform, type Piece } from '../synth/perform';
import { seconds } from '../synth/sound';
import { city } from './city';
import { fight } from './fight';

/** Bits per second, the highest frequency that music needs, and a player's memory for eight seconds at a time. */
const ENCODING = { bitrate: 80000, highest: 9000, loop: true, piece: seconds(8) };

/** How loud a piece is in the mean, in LUFS. */
const LOUDNESS = -18;

/** The music, each piece ready to be repeated for ever. */
export const jobs = (): Job[] =>
  Object.entries({ city, fight }).map(([name, piece]) => ({ name: `music ${name}`, make: () => record(name, piece) }));

async function record(name: string, piece: Piece) {
  const sound = level(perform(piece, { loop: { grain: PACKET } }), LOUDNESS, loudness);
  const [file] = await encode([sound], ENCODING);
  return new Map([[`assets/audio/music/${name}.m4a`, file]]);
}
