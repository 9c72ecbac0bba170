import { percussion } from '../synth/percussion';
import type { Piece } from '../synth/perform';
import { pipa, ruan, zheng } from '../synth/strings';
import { dizi, sheng } from '../synth/winds';

/**
 * The battle: the lute gallops through all of it. Drums call (bars 1 to 4), the flute leads the charge (5 to 12), the
 * lute answers (13 to 20), the drums have the field (21 to 24), and all come back together (25 to 36). 1 is F, the
 * melodies rest on 6.
 */
export const fight: Piece = {
  tempo: 138,
  beatsInBar: 4,
  bars: 36,
  tonic: 65,
  echo: 1.1,
  parts: [
    {
      instrument: dizi,
      level: -1,
      side: 0.1,
      distance: 0.36,
      phrases: [
        { bars: [5, 25], loud: [0.62, 0.7], score: `6 -6 1' 2' | 3'^ - 2'1' 2' | 6 -1' 56 3 | 5 6~ - 0` },
        { bars: [9, 29], loud: [0.68, 0.8], score: `6 -6 1' 2' | 3' -5'^ 3' 2' | 1'2' 3'1' 6 5 | 6~ - - 0` },
        { bars: [14], loud: 0.42, score: `0 0 1' 2' | 3' - - - | 2' - - 0` },
        { bars: [17], loud: [0.42, 0.6], score: `6 - - - | 1' - - - | 2' - 1' - | 3'~ - - 0` },
        { bars: [33], loud: [0.7, 0.6], score: `3' - 2'1' 6 | 5 6 - 0` },
      ],
    },
    {
      // The gallop.
      instrument: pipa,
      level: -4,
      side: -0.3,
      distance: 0.2,
      phrases: [
        {
          bars: [1, 3, 21, 23, 33],
          loud: [0.5, 0.58],
          score: `6,!6,16, 26,16, 6,!6,36, 26,16, | 6,!6,16, 26,16, 5,!5,25, 15,65,`,
        },
        { bars: [5, 9, 25, 29], loud: 0.46, score: `6,!6,16, 26,16, 6,!6,36, 26,16, | 1!131 5131 5,!5,25, 15,25,` },
        { bars: [7, 27], loud: 0.46, score: `6,!6,16, 26,16, 3,!3,6,3, 7,3,6,3, | 5,!5,25, 15,25, 6,!6,36, 26,16,` },
        { bars: [11, 31], loud: [0.46, 0.56], score: `1!131 5131 5,!5,25, 15,25, | 6,!6,16, 26,16, 6,!6,36, 56,36,` },
        { bars: [35], loud: [0.5, 0.62], score: `6,!6,16, 26,16, 6,!6,36, 26,16, | 5,!5,25, 15,25, 3!3 5!5` },
      ],
    },
    {
      instrument: pipa,
      level: -5,
      side: -0.12,
      distance: 0.28,
      phrases: [
        { bars: [13], loud: [0.66, 0.72], score: `3'~ - - 2'3' | 5'~ - 3' 2' | 1'~ - 2'1' 6 | 2'~ - - 0` },
        { bars: [17], loud: [0.7, 0.86], score: `3'~ - - 5'3' | 6'~ - 5'3' 2' | 1'2' 3'5' 3'2' 1'6 | 3! 03! 3!3 3!` },
        { bars: [25], loud: 0.55, score: `0 0 0 0 | 0 0 0 0 | 0 0 0 0 | 0 06 1'2' 3'5'` },
        { bars: [29], loud: [0.5, 0.66], score: `6,6 6,6 1'1 2'2 | 3'3 3'5' 3'3 2'2 | 1'2' 3'1' 66, 55, | 6~ - - 0` },
      ],
    },
    {
      instrument: ruan,
      level: -3,
      side: 0.2,
      distance: 0.15,
      octave: -1,
      phrases: [
        { bars: [1, 3, 23, 33, 35], loud: 0.62, score: `6, 06, 6, 6 | 6, 06, 5, 5` },
        { bars: [5, 9, 25, 29], loud: 0.62, score: `6, 06, 6, 6 | 1 01 5, 5` },
        { bars: [7, 27], loud: 0.62, score: `6, 06, 3, 3 | 5, 05, 6, 6` },
        { bars: [11, 31], loud: 0.64, score: `1 01 5, 5 | 6, 06, 6, 6` },
        { bars: [13], loud: 0.66, score: `6, 6 6, 6 | 1 1' 1 1' | 6, 6 6, 6 | 5, 5 5, 5` },
        { bars: [17], loud: [0.66, 0.8], score: `6, 6 6, 6 | 2 2' 2 2' | 1 1 5, 5, | 3, 03, 3,3, 3,` },
      ],
    },
    {
      instrument: zheng,
      level: -6,
      side: 0.4,
      distance: 0.4,
      phrases: [
        { bars: [13], loud: 0.5, score: `6,3 61' 3'1' 63 | 1,5, 13 53 15, | 6,3 61' 3'1' 63 | 5,2 56 2'6 52` },
        { bars: [17], loud: [0.52, 0.7], score: `6,3 61' 3'1' 63 | 2,6, 26 2'6 26, | 1,5, 13 5,2 56 | 3,6, 36 3'6' 0` },
        { bars: [22, 24], loud: [0.6, 0.8], score: `0 0 6,136 1'3'6'0` },
      ],
    },
    {
      instrument: sheng,
      level: -13,
      side: 0.5,
      distance: 0.6,
      octave: -1,
      phrases: [
        { bars: [9, 25, 29], loud: 0.6, score: `[63'6'] - - - | [1'3'5'] - [52'5'] - | [63'6'] - [36] - | [52'5'] - [63'6'] -` },
      ],
    },
    {
      // Skins.
      instrument: percussion,
      level: 5,
      side: 0,
      distance: 0.22,
      phrases: [
        { bars: [1], loud: [0.6, 0.75], score: `D 0 0 0t | D 0 tt t | D 0t 0t t | D tt tttt T!T!` },
        { bars: [5, 7, 9, 25, 27, 29], loud: 0.66, score: `D 0t dt Tt | D td 0d Tt` },
        { bars: [11, 31], loud: [0.66, 0.8], score: `D 0t dt Tt | D tt tttt TT` },
        { bars: [13, 15], loud: 0.6, score: `D 0 t 0d | d 0 T tt` },
        { bars: [17], loud: [0.6, 0.85], score: `D 0t t 0d | D 0t T tt | D tt D tt | D 0D DD D` },
        { bars: [21, 23], loud: [0.7, 0.85], score: `D 0ttt T 0ttt | T tt D 0` },
        { bars: [33], loud: [0.66, 0.74], score: `D 0t dt Tt | D td 0d Tt | D 0t dt Tt | D tt tttt D!D!` },
      ],
    },
    {
      // Wood and metal.
      instrument: percussion,
      level: 3,
      side: 0.3,
      distance: 0.4,
      phrases: [
        { bars: [5, 7, 9, 11, 25, 27, 29, 31, 33], loud: 0.5, score: `0 k 0 k | 0 k 0k k` },
        { bars: [13, 15, 17], loud: 0.45, score: `w Ww 0w W | w Ww wW w` },
        { bars: [21, 23], loud: 0.55, score: `k 0 k 0 | 0 k gg g` },
        { bars: [5, 13, 25], loud: 0.5, score: `c - - -` },
        { bars: [9, 17, 20, 29], loud: 0.4, score: `c - - -` },
        { bars: [1, 21], loud: 0.55, score: `G - - -` },
      ],
    },
  ],
};
