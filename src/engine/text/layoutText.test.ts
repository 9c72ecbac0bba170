import { expect, it } from 'vitest';
import { layoutText } from './layoutText';
import { parseMarkup } from './markup';
import { resolveTextStyle } from './TextStyle';

const style = resolveTextStyle(undefined, undefined);
const lay = (text: string, width: number) => layoutText(parseMarkup(text), style, width, 'left');
const LETTER = lay('一', Infinity).width;

it.each([
  ['what fits stays on one line', '桃园三结义', 5, ['桃园三结义']],
  ['no letter is left alone', '恭喜主公升到了八十级！', 10, ['恭喜主公升到', '了八十级！']],
  ['in narrow columns, too', '一二三四五六七八九十甲乙丙', 4, ['一二三四', '五六七', '八九十', '甲乙丙']],
  ['each paragraph by itself', '第一条\n奖励会通过邮件发放', 8, ['第一条', '奖励会通过', '邮件发放']],
  ['no colour ends before its full stop', '一二<font color=#ff0000>三四</font>。五六', 4, ['一二三', '四。五六']],
  ['a number stands before what it counts', '同袍相助！2、祭祀天地', 8, ['同袍相助！', '2、祭祀天地']],
  ['in several colours', '击败<font color=#ff0000>吕布</font>获得赤兔马', 8, ['击败吕布获', '得赤兔马']],
])('lines are about equally long: %s', (_, text, letters, lines) => {
  const block = lay(text, letters * LETTER);
  expect(block.lines.map(({ fragments }) => fragments.map((one) => one.text).join(''))).toEqual(lines);
});

it('long words take no more lines for it', () => {
  const runs = [7, 3, 8, 3].map((length) => ({ text: 'm'.repeat(length) }));
  const { width } = lay('m'.repeat(10), Infinity);
  expect(layoutText(runs, style, width, 'left').lines).toHaveLength(3);
});

it('a gap holds together, begins a line where it must, and makes room above', () => {
  const runs = [{ text: '一二三四' }, { text: '', gap: 2 * LETTER, size: style.size * 2 }, { text: '五六' }];
  const { lines } = layoutText(runs, style, 5 * LETTER, 'left');
  expect(lines.map(({ fragments }) => fragments.map(({ x, isGap }) => [Math.round(x / LETTER), isGap]))).toEqual([
    [[0, false]],
    [
      [0, true],
      [2, false],
    ],
  ]);
  expect(lines[1].height).toBe(lines[0].height * 2);
});
