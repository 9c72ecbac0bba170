import { bandpass, filter, highpass } from './filter';
import { together, type Instrument, type Note } from './note';
import { add, RATE, seconds } from './sound';

interface Wind {
  /** Strength of each overtone, from the octave on, when blown hard. */
  overtones: number[];
  /** The share of air in the tone. */
  breath: number;
  /** How far a long note sways, in cents and in loudness. */
  vibrato: number;
  tremble: number;
  /** Seconds that a tone takes to come and to go. */
  attack: number;
  release: number;
}

/** The upright bamboo flute: soft and round. */
export const xiao = blown({
  overtones: [0.3, 0.2, 0.06, 0.04, 0.015],
  breath: 0.1,
  vibrato: 16,
  tremble: 0.13,
  attack: 0.05,
  release: 0.09,
});

/** The cross flute: clear, carries over drums. */
export const dizi = blown({
  overtones: [0.62, 0.4, 0.24, 0.15, 0.08, 0.04],
  breath: 0.08,
  vibrato: 20,
  tremble: 0.1,
  attack: 0.022,
  release: 0.05,
});

/** The mouth organ: quiet chords that hold the others together. */
export const sheng: Instrument = (notes, random) => together(notes, (note) => reed([{ ...note, at: 0 }], random));
const reed = blown({
  overtones: [0.5, 0.34, 0.2, 0.1, 0.07],
  breath: 0.01,
  vibrato: 3,
  tremble: 0.05,
  attack: 0.28,
  release: 0.35,
});

/** No trill goes wider. */
const WHOLE_TONE = 2 ** (2 / 12);

/** The player's breath and fingers are followed this many times a second. */
const CONTROL = 750;

function blown(kind: Wind): Instrument {
  return (notes, random) => {
    const end = Math.max(...notes.map(({ at, length }) => at + length)) + kind.release * 6;
    const { pitch, force } = gestures(notes, kind, Math.ceil(end * CONTROL) + 1);
    const sound = new Float32Array(seconds(end));
    const air = new Float32Array(sound.length);
    const step = RATE / CONTROL;
    let angle = 0;
    for (let i = 0; i < sound.length; i++) {
      const index = Math.floor(i / step);
      const part = i / step - index;
      const power = force[index] + (force[index + 1] - force[index]) * part;
      air[i] = (random() * 2 - 1) * power;
      angle += ((pitch[index] + (pitch[index + 1] - pitch[index]) * part) * 2 * Math.PI) / RATE;
      // Each overtone's sine follows from the two below it.
      const twice = 2 * Math.cos(angle);
      let before = 0;
      let sine = Math.sin(angle);
      let value = sine;
      let bright = 1;
      for (const strength of kind.overtones) {
        [before, sine] = [sine, twice * sine - before];
        bright *= 0.45 + 0.55 * power;
        value += strength * bright * sine;
      }
      sound[i] = value * power * 0.5;
    }
    const middle = notes.reduce((sum, note) => sum + note.pitch, 0) / notes.length;
    add(sound, filter(air, bandpass(middle * 1.5, 0.9)), 0, kind.breath);
    add(sound, filter(air, highpass(3800)), 0, kind.breath * 0.04);
    return sound;
  };
}

/** Pitch and force over time: notes that touch are slurred, a note that repeats or follows a rest is tongued. */
function gestures(notes: Note[], kind: Wind, count: number): { pitch: Float32Array; force: Float32Array } {
  const pitch = new Float32Array(count).fill(notes[0].pitch);
  const force = new Float32Array(count);
  let current = 0;
  let cents = 0;
  let power = 0;
  let swayAngle = 0;
  for (let i = 0; i < count; i++) {
    const time = i / CONTROL;
    while (notes[current + 1] && time >= notes[current + 1].at) current++;
    const note = notes[current];
    const since = time - note.at;
    const sounding = since >= 0 && since < note.length;
    const previous = notes[current - 1];
    const slurred = previous && previous.pitch !== note.pitch && previous.at + previous.length > note.at - 0.03;
    if (since < 1 / CONTROL && !slurred) cents = 1200 * Math.log2(note.pitch) - 35;

    const aim = 1200 * Math.log2(finger(note, since));
    cents += (aim - cents) * (1 - Math.exp(-1 / CONTROL / 0.014));
    const sway = Math.min(1, Math.max(0, since - 0.22) * 2.2);
    swayAngle += (2 * Math.PI * (4.7 + 0.5 * Math.sin(time * 1.7))) / CONTROL;
    pitch[i] = 2 ** ((cents + sway * kind.vibrato * Math.sin(swayAngle)) / 1200);

    const swell = 0.86 + 0.14 * Math.sin(Math.PI * Math.min(1, Math.max(0, since) / note.length));
    const tongue = !slurred && since < 0.02 ? 0.25 : 1;
    const wanted = sounding ? note.loud * swell * tongue * (1 + sway * kind.tremble * Math.sin(swayAngle + 0.6)) : 0;
    power += (wanted - power) * (1 - Math.exp(-1 / CONTROL / (wanted > power ? kind.attack : kind.release)));
    force[i] = power;
  }
  return { pitch, force };
}

/** Which pitch the fingers hold a moment after the note began. */
function finger({ pitch, above, below, length, ornament }: Note, since: number): number {
  if (ornament === 'grace' && since < 0.075) return above;
  if (ornament === 'slide' && since < 0.06) return below;
  const trilling = ornament === 'roll' && since > 0.12 && since < length - 0.15;
  if (trilling && Math.floor(since * 15) % 2) return Math.min(above, pitch * WHOLE_TONE);
  return pitch;
}
