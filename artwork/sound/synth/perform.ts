import { randomFrom } from '../../kit/random';
import type { Instrument, Note } from './note';
import { room } from './room';
import { read, type Written } from './score';
import { add, RATE, seconds, type Sound } from './sound';

export interface Piece {
  /** Beats a minute, and beats in a bar. */
  tempo: number;
  beatsInBar: number;
  bars: number;
  /** The note that is 1 in the score, as a MIDI number: 60 is middle C. */
  tonic: number;
  /** Seconds that the echo of the room takes to fade. */
  echo: number;
  parts: Part[];
}

export interface Part {
  instrument: Instrument;
  /** In decibels, against the other parts. */
  level: number;
  /** From -1, left, to 1, right. */
  side?: number;
  /** How much of it the room gives back: 0 stands at the ear, 1 at the far wall. */
  distance?: number;
  /** Moves the whole part up or down. */
  octave?: number;
  phrases: Phrase[];
}

export interface Phrase {
  /** The bars, from 1 on, at which the phrase begins; several where it comes again. */
  bars: number[];
  score: string;
  /** Loudness from 0 to 1, or from and to for a phrase that grows or fades. */
  loud: number | [number, number];
}

/** Semitones above 1 of the degrees 1 to 7. */
const SCALE = [0, 2, 4, 5, 7, 9, 11];
/** The five degrees that melodies and their ornaments move on. */
const FIVE = [0, 2, 4, 7, 9];

/** Players are never quite together, nor two notes quite alike: seconds and shares of loudness. */
const LOOSE_TIME = 0.006;
const LOOSE_FORCE = 0.08;

/** Plays a piece. A loop lasts exactly its bars, rounded to `grain` samples, and its end rings on into its start. */
export function perform(piece: Piece, { loop }: { loop?: { grain: number } } = {}): Sound {
  const beats = piece.bars * piece.beatsInBar;
  const wanted = (beats * 60 * RATE) / piece.tempo;
  const length = loop ? Math.round(wanted / loop.grain) * loop.grain : Math.ceil(wanted) + seconds(piece.echo);
  const beat = (loop ? length : wanted) / beats / RATE;

  const dry: Sound = [new Float32Array(length), new Float32Array(length)];
  const sent: Sound = [new Float32Array(length), new Float32Array(length)];
  piece.parts.forEach(({ instrument, level, side = 0, distance = 0.3, octave = 0, phrases }, index) => {
    const random = randomFrom(index * 7919 + 17);
    const track = new Float32Array(length);
    for (const phrase of phrases) {
      const written = read(phrase.score, piece.beatsInBar);
      for (const bar of phrase.bars) {
        const notes = written.flatMap((note) => sound(note, phrase, written, piece, beat, octave, random));
        add(track, instrument(notes, random), Math.round((bar - 1) * piece.beatsInBar * beat * RATE), 1, !!loop);
      }
    }
    const gain = 10 ** (level / 20);
    [Math.cos, Math.sin].forEach((share, channel) => {
      const heard = gain * Math.SQRT2 * share(((side + 1) * Math.PI) / 4);
      add(dry[channel], track, 0, heard * (1 - distance * 0.5));
      add(sent[channel], track, 0, heard * distance);
    });
  });

  room(sent, piece.echo, !!loop).forEach((echo, channel) => add(dry[channel], echo, 0));
  return dry;
}

/** What the instrument has to play for one written note: one note for each key. */
function sound(
  note: Written,
  { loud }: Phrase,
  all: Written[],
  piece: Piece,
  beat: number,
  octave: number,
  random: () => number,
): Note[] {
  const [from, to] = typeof loud === 'number' ? [loud, loud] : loud;
  const last = all[all.length - 1].at || 1;
  const place = note.at % piece.beatsInBar;
  const weight = note.accent ? 1.25 : place === 0 ? 1.05 : Number.isInteger(place) ? 0.97 : 0.88;
  const force = (from + ((to - from) * note.at) / last) * weight * (1 + (random() - 0.5) * LOOSE_FORCE);
  const at = Math.max(0, note.at * beat + (random() - 0.5) * 2 * LOOSE_TIME);
  return note.keys.map(({ key, octave: own }, index) => {
    const degree = /\d/.test(key) ? SCALE[Number(key) - 1] : 0;
    const tone = piece.tonic + 12 * (own + octave) + degree;
    return {
      // A chord is rolled from its first note on.
      at: at + index * 0.012,
      length: note.length * beat,
      loud: Math.min(1, force),
      key,
      pitch: hertz(tone),
      above: hertz(tone + (FIVE.find((step) => step > degree) ?? 12) - degree),
      below: hertz(tone + (FIVE.findLast((step) => step < degree) ?? -3) - degree),
      ornament: note.ornament,
    };
  });
}

const hertz = (tone: number) => 440 * 2 ** ((tone - 69) / 12);
