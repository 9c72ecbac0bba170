import { percussion } from '../synth/percussion';
import type { Piece } from '../synth/perform';
import { ruan, zheng } from '../synth/strings';
import { sheng, xiao } from '../synth/winds';

/**
 * The town at rest. A flute tells a theme of two lines (bars 3 to 10), the zither carries it into a darker mode and
 * back (11 to 18), and both end it together (19 to 24). 1 is G.
 */
export const city: Piece = {
  tempo: 72,
  beatsInBar: 4,
  bars: 24,
  tonic: 67,
  echo: 1.9,
  parts: [
    {
      instrument: xiao,
      level: -2,
      side: 0.12,
      distance: 0.42,
      phrases: [
        { bars: [3], loud: [0.55, 0.5], score: `3 -5 6 1' | 6 - - 5^ | 3 -5 32 1 | 2 - - 0` },
        { bars: [7], loud: [0.6, 0.7], score: `3 -5 6 1' | 2'/ - 1'2' 6` },
        { bars: [9], loud: [0.66, 0.45], score: `5 -6 35 2 | 1 - - 0` },
        { bars: [14], loud: [0.35, 0.42], score: `0 0 56 1' | 5 - - - | 1' - - - | 6 - - - | 5 - 0 0` },
        { bars: [19], loud: [0.62, 0.6], score: `3 -5 6 1' | 6 - - 5^ | 3 -5 32 1 | 2/ - 3 5` },
        { bars: [23], loud: [0.68, 0.4], score: `6 -1'^ 5 32 | 1 - - 0` },
      ],
    },
    {
      // The right hand of the zither: opens, sings in the middle, closes.
      instrument: zheng,
      level: -4,
      side: -0.25,
      distance: 0.34,
      phrases: [
        { bars: [1], loud: [0.42, 0.6], score: `1,,5,, 1,2, 3,5, 6,1 | 23 5/ - 6` },
        { bars: [11], loud: [0.6, 0.68], score: `6 -1' 2' 3'/ | 2' - 1'6 5 | 6 -1' 2'1' 65 | 3~ - 0 0` },
        { bars: [15], loud: [0.64, 0.76], score: `5 -6 1' 2' | 3'/ - 2'3' 5' | 3'2' 1'6 2'/ -` },
        { bars: [18], loud: [0.62, 0.42], score: `5~ - 5,6, 12` },
        { bars: [24], loud: [0.4, 0.3], score: `0 05 1'3' 5'` },
      ],
    },
    {
      // The left hand: broken chords under the flute.
      instrument: zheng,
      level: -4,
      side: -0.4,
      distance: 0.36,
      octave: -1,
      phrases: [
        { bars: [2], loud: [0.3, 0.36], score: `0 05, 26 2'5'` },
        { bars: [3], loud: 0.42, score: `15 1'2' 3'2' 1'5 | 6,3 61' 3'2' 1'6 | 15 1'3' 2'1' 51' | 5,2 56 2'1' 65` },
        { bars: [7], loud: [0.44, 0.36], score: `15 1'2' 3'5' 3'1' | 5,2 52' 5'6' 5'2' | 6,3 61' 5,2 56 | 15 1'2' 3'5' 6'1''` },
        { bars: [19], loud: 0.46, score: `15 1'2' 3'2' 1'5 | 6,3 61' 3'2' 1'6 | 6,3 61' 3'5' 3'1' | 5,2 56 2'1' 65` },
        { bars: [23], loud: [0.44, 0.3], score: `6,3 61' 5,2 52' | 15 1'2' 3' -` },
      ],
    },
    {
      instrument: ruan,
      level: -2,
      side: 0.3,
      distance: 0.25,
      octave: -1,
      phrases: [
        { bars: [3], loud: 0.4, score: `1 - - - | 6, - - - | 1 - 5, - | 5, - - - | 1 - - - | 5, - - 6, | 6, - 5, - | 1 - - 0` },
        { bars: [11], loud: 0.52, score: `6, 3 6 3 | 5, 2 5 2 | 6, 3 5, 2 | 3, 6, 3 6,` },
        { bars: [15], loud: [0.52, 0.6], score: `5, 2 5 2 | 1 5 1' 5 | 2 6 2 6 | 5, 2 5 -` },
        { bars: [19], loud: 0.46, score: `1 - 5 - | 6, - 3 - | 6, - 3 - | 5, - 2 - | 6, - 5, - | 1 - - 0` },
      ],
    },
    {
      instrument: sheng,
      level: -17,
      side: 0.45,
      distance: 0.7,
      octave: -1,
      phrases: [
        { bars: [11], loud: 0.5, score: `[61'3'] - - - | [52'5'] - - - | [61'3'] - [52'] - | [36] - - -` },
        { bars: [15], loud: 0.55, score: `[52'5'] - - - | [51'3'] - - - | [62'5'] - - - | [52'] - - 0` },
        { bars: [19], loud: 0.5, score: `[51'3'] - - - | [61'3'] - - - | [61'3'] - - - | [52'5'] - - -` },
        { bars: [23], loud: 0.5, score: `[61'] - [52'] - | [51'3'] - - 0` },
      ],
    },
    {
      instrument: percussion,
      level: 0,
      side: 0.2,
      distance: 0.6,
      phrases: [
        { bars: [1], loud: 0.3, score: `G - - -` },
        { bars: [3, 7, 15, 23], loud: 0.35, score: `b - - -` },
        { bars: [11, 19], loud: 0.45, score: `b - - - | 0 0 0 0 | 0 0 0 0 | 0 0 w 0w` },
        { bars: [11, 13, 15, 17], loud: 0.42, score: `d 0 0w 0 | d 0 w 0d` },
        { bars: [19, 21], loud: 0.38, score: `d 0 0 0 | d 0 w 0` },
      ],
    },
  ],
};
