import { add, seconds } from './sound';

/** One note for an instrument to play. Times are in seconds from the start of its phrase. */
export interface Note {
  at: number;
  length: number;
  /** From 0, silent, to 1, as loud as the instrument is ever played. */
  loud: number;
  /** What stands in the score: a degree of the scale or the letter of a drum. */
  key: string;
  /** In hertz, as are the neighbours in the scale that ornaments touch. */
  pitch: number;
  above: number;
  below: number;
  ornament?: Ornament;
}

/** roll: plucked again and again, or trilled; grace: touches the note above first; slide: comes up from the note below. */
export type Ornament = 'roll' | 'grace' | 'slide';

/** Plays a phrase: one channel that starts with the phrase and lasts until everything has faded. */
export type Instrument = (notes: Note[], random: () => number) => Float32Array;

/** Plays each note by itself and lets all of them ring. */
export function together(notes: Note[], play: (note: Note) => Float32Array): Float32Array {
  const sounds = notes.map((note) => ({ start: seconds(note.at), sound: play(note) }));
  const all = new Float32Array(Math.max(...sounds.map(({ start, sound }) => start + sound.length)));
  for (const { start, sound } of sounds) add(all, sound, start);
  return all;
}
