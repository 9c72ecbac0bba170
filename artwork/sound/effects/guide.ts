import type { Instrument } from '../synth/note';
import { chimes } from '../synth/percussion';
import { pipa, zheng } from '../synth/strings';
import { xiao } from '../synth/winds';
import { effect, part, type Effect } from './effect';

/** What the guide says, without words: a little phrase for each of its lines that asks, shows or cheers. */
const LINES: [Instrument, string][] = [
  [xiao, "5 61' 2' -"],
  [pipa, '3 56 3 0'],
  [xiao, "1' 65 6 -"],
  [zheng, "13 56 1' 0"],
  [xiao, "2' 3'^ 1' -"],
  [pipa, "66 1'6 2' 0"],
  [xiao, '35 6 5/ -'],
  [zheng, '5 32 5 0'],
  [pipa, "1'2' 3'2' 1' 0"],
  [xiao, "6 1'2' 6 -"],
  [zheng, "35 1'6 5/ 0"],
  [pipa, "5 5 1'~ 0"],
  [xiao, "3' 2'1' 2' -"],
  [zheng, "61' 2' 3'/ 0"],
  [xiao, "56 1' 6^ -"],
  [pipa, "3'3' 2'1' 6 0"],
  [zheng, '2 35 6 0'],
  [xiao, "1' 2'3' 5' -"],
  [zheng, "[135] 61' [1'3'5'] 0"],
];

/** Sounds of the guide's lines, by their names below "sound/". */
export const guideSounds: Record<string, Effect> = Object.fromEntries(
  LINES.map(([instrument, score], index) => [
    `packin/yindao_${index + 1}`,
    effect(-18, 190, 4, [part(instrument, 0, score, 0.35), part(chimes, -14, '1 0 0 0', 0.5)]),
  ]),
);
