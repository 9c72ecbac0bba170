import type { Job } from '../../job';
import { encode, type Encoding } from '../encode';
import { level, loudest } from '../synth/loudness';
import { perform } from '../synth/perform';
import { fadeOut, RATE, type Sound } from '../synth/sound';
import type { Effect, Named } from './effect';
import { guideSounds } from './guide';
import { interfaceSounds } from './interface';
import { skillSounds } from './skills';
import { heroVoices } from './voices';

const ENCODING = { bitrate: 64000 };
/** There is a file for every hero. */
const VOICE_ENCODING = { bitrate: 24000, highest: 7000 };

/** Every short sound of the game. */
export const jobs = (): Job[] => [
  { ...job('interface sounds', named(interfaceSounds)), input: null },
  { ...job('guide sounds', named(guideSounds)), input: null },
  job('skill sounds', skillSounds()),
  job('hero voices', heroVoices(), VOICE_ENCODING),
];

const named = (sounds: Record<string, Effect>): Named[] =>
  Object.entries(sounds).map(([name, effect]) => ({ effect, names: [name] }));

const job = (name: string, sounds: Named[], encoding: Encoding = ENCODING): Job => ({
  name,
  async make() {
    const played = sounds.map(({ effect }) => level(trim(perform(effect.piece)), effect.loudness, loudest));
    const files = await encode(played, encoding);
    return new Map(sounds.flatMap(({ names }, index) => names.map((path) => [`assets/audio/sound/${path}.m4a`, files[index]])));
  },
});

/** Makes one channel of two and lets what still rings at the end die away, as if a hand were laid on the strings. */
function trim([left, right]: Sound): Sound {
  const both = left.map((value, index) => (value + right[index]) / 2);
  const faint = both.reduce((peak, value) => Math.max(peak, Math.abs(value)), 0) * 0.003;
  const end = both.findLastIndex((value) => Math.abs(value) > faint) + 1;
  return [fadeOut(both.slice(0, end), Math.min(0.7, (end / RATE) * 0.4))];
}
