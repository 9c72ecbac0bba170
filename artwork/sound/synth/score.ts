import type { Ornament } from './note';

/** One note as written; times in beats. */
export interface Written {
  at: number;
  length: number;
  /** Degrees of the scale, 1 to 7, or the letter of a drum, each with its octaves up or down. */
  keys: { key: string; octave: number }[];
  accent: boolean;
  ornament?: Ornament;
}

const ORNAMENTS: Record<string, Ornament> = { '~': 'roll', '^': 'grace', '/': 'slide' };
const SIGN = /(\[[^\]]+\]|[\dA-Za-z-])([',]*)([~^/!]*)/y;

/**
 * Reads number notation. A word is a beat, its signs share the beat equally; `|` ends a bar.
 *
 *   1 to 7  a degree of the scale    '  ,    an octave up, down     [135]  together
 *   A to z  a drum                   -       the note before holds  0      silence
 *   !       accent                   ~ ^ /   roll, grace note, slide from below
 */
export function read(score: string, beatsInBar: number): Written[] {
  const notes: Written[] = [];
  let sounding: Written | undefined;
  let beat = 0;
  for (const bar of score.split('|')) {
    const words = bar.trim().split(/\s+/);
    if (words.length !== beatsInBar) throw new Error(`a bar of ${words.length} beats: ${bar.trim()}`);
    for (const word of words) {
      const signs = split(word);
      const length = 1 / signs.length;
      signs.forEach(([, sign, octaves, marks], index) => {
        const at = beat + index * length;
        if (sign === '-') {
          if (sounding) sounding.length = at + length - sounding.at;
          return;
        }
        sounding = undefined;
        if (sign === '0') return;
        const keys = [...sign.matchAll(/([\dA-Za-z])([',]*)/g)].map(([, key, own]) => ({
          key,
          octave: octave(octaves) + octave(own),
        }));
        const ornament = [...marks].map((mark) => ORNAMENTS[mark]).find(Boolean);
        sounding = { at, length, keys, accent: marks.includes('!'), ornament };
        notes.push(sounding);
      });
      beat++;
    }
  }
  return notes;
}

function split(word: string): RegExpExecArray[] {
  const signs: RegExpExecArray[] = [];
  SIGN.lastIndex = 0;
  while (SIGN.lastIndex < word.length) {
    const sign = SIGN.exec(word);
    if (!sign) throw new Error(`can't read the beat ${word}`);
    signs.push(sign);
  }
  return signs;
}

const octave = (marks: string) => [...marks].reduce((sum, mark) => sum + (mark === "'" ? 1 : -1), 0);
