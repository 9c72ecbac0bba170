import type { Instrument } from '../synth/note';
import type { Part, Piece } from '../synth/perform';

/** A short sound: a piece of one bar, and how loud its loudest moment is, in LUFS. */
export interface Effect {
  loudness: number;
  piece: Piece;
}

/** An effect and the names below "sound/" that it is asked for by. */
export interface Named {
  effect: Effect;
  names: string[];
}

/** Gives an effect more names; the first who asks for one of this key makes it. */
export function addNames(sounds: Map<string, Named>, key: string, make: () => Effect, names: string[]): void {
  const sound = sounds.get(key) ?? { effect: make(), names: [] };
  sounds.set(key, sound);
  sound.names.push(...names);
}

/** The town's music and the sounds of its windows share a key, the battle has its own. */
export const TOWN = 67;
export const BATTLE = 65;

/** `tempo` in beats a minute; every part's score has `beats` beats. */
export function effect(loudness: number, tempo: number, beats: number, parts: Part[], tonic = TOWN): Effect {
  const echo = parts.some(({ distance }) => distance) ? 0.9 : 0.05;
  return { loudness, piece: { tempo, beatsInBar: beats, bars: 1, tonic, echo, parts } };
}

export function part(instrument: Instrument, level: number, score: string, distance = 0): Part {
  return { instrument, level, distance, phrases: [{ bars: [1], loud: 0.7, score }] };
}
