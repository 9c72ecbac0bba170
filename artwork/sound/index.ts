import type { Job } from '../job';
import type { Effect } from './effects/effect';
import { guideSounds } from './effects/guide';
import { interfaceSounds } from './effects/interface';
import { skillSounds } from './effects/skills';
import { encode, PACKET } from './encode';
import { city } from './music/city';
import { fight } from './music/fight';
import { level, loudest, loudness } from './synth/loudness';
import { perform, type Piece } from './synth/perform';
import { fadeOut, RATE, type Sound } from './synth/sound';

/** Bits per second, and the highest frequency that music needs. */
const MUSIC = { bitrate: 80000, highest: 9000, loop: true };
const EFFECT = { bitrate: 64000 };

/** How loud music is in the mean, in LUFS. */
const MUSIC_LOUDNESS = -18;

/** The music and every sound of the game. */
export function jobs(): Job[] {
  return [
    music('city', city),
    music('fight', fight),
    effects('interface sounds', named(interfaceSounds)),
    effects('guide sounds', named(guideSounds)),
    effects('skill sounds', skillSounds()),
  ];
}

function music(name: string, piece: Piece): Job {
  return {
    name: `music ${name}`,
    async make() {
      const sound = level(perform(piece, { loop: { grain: PACKET } }), MUSIC_LOUDNESS, loudness);
      const [file] = await encode([sound], MUSIC);
      return new Map([[`assets/audio/music/${name}.m4a`, file]]);
    },
  };
}

/** An effect and the names below "sound/" that it is asked for by. */
interface Named {
  effect: Effect;
  names: string[];
}

const named = (sounds: Record<string, Effect>): Named[] => Object.entries(sounds).map(([name, effect]) => ({ effect, names: [name] }));

function effects(name: string, sounds: Named[]): Job {
  return {
    name,
    input: sounds.map(({ names }) => names),
    async make() {
      const played = sounds.map(({ effect }) => level(trim(perform(effect.piece)), effect.loudness, loudest));
      const files = await encode(played, EFFECT);
      return new Map(sounds.flatMap(({ names }, index) => names.map((path) => [`assets/audio/sound/${path}.m4a`, files[index]])));
    },
  };
}

/** Makes one channel of two and lets what still rings at the end die away, as if a hand were laid on the strings. */
function trim([left, right]: Sound): Sound {
  const both = left.map((value, index) => (value + right[index]) / 2);
  const faint = both.reduce((peak, value) => Math.max(peak, Math.abs(value)), 0) * 0.003;
  const end = both.findLastIndex((value) => Math.abs(value) > faint) + 1;
  return [fadeOut(both.slice(0, end), Math.min(0.7, (end / RATE) * 0.4))];
}
