/*
 * Checks where texts break into lines and where their fragments stand. Widths are counted in
 * letters, measured once with the default style, so the expected lines don't hang on pixel sizes.
 * The last test puts its own measuring in place of the browser's.
 */
import { expect, it, vi } from 'vitest';
import { newContext } from './context';
import { layoutText } from './layoutText';
import { parseMarkup } from './markup';
import { resolveTextStyle } from './TextStyle';
import { keepWhole } from './words';

const style = resolveTextStyle(undefined, undefined);
const lay = (text: string, width: number) => layoutText(parseMarkup(text), style, width, 'left');
const LETTER = lay('一', Infinity).width;

// Comes before the cases run: 泰三 has to hold together even where a colour ends between its two
// letters.
keepWhole(['挂机', '泰三']);

// The number is the line's width in letters. Eleven letters at width 10 have a share of 5.5 a
// line, so they part as 5 and 6. A pause after 3 of 16 letters is passed over, as 3 is less than
// 0.4 of 13; one after 10 leaves 6 and is taken.
it.each([
  ['what fits stays on one line', '桃园三结义', 5, ['桃园三结义']],
  ['between words', '连酒馆里的说书人都在讲', 9, ['连酒馆里的', '说书人都在讲']],
  ['no word of the game is divided', '领取挂机收益', 3, ['领取', '挂机', '收益']],
  ['a number stays with what it counts', '奖励每2次开启', 4, ['奖励', '每2次', '开启']],
  ['so does one in words', '签到第七天有好酒', 5, ['签到第七天', '有好酒']],
  ['captions have lines of one length', '恭喜主公升到了八十级！', 10, ['恭喜主公升', '到了八十级！']],
  ['and part where the speaker takes breath', '周仓来了！他扛大刀，就像扛扁担。', 13, ['周仓来了！他扛大刀，', '就像扛扁担。']],
  ['unless that leaves one of them short', '不服！山贼说上回输了是因为脚滑。', 13, ['不服！山贼说上回', '输了是因为脚滑。']],
  ['each paragraph by itself', '第一条\n奖励会通过邮件发放', 8, ['第一条', '奖励会通过', '邮件发放']],
  ['running text has full ones', '桃园\n结义\n兄弟三人攻打徐州', 6, ['桃园', '结义', '兄弟三人攻打', '徐州']],
  [
    'and long ones, as a letter has them',
    '天下大势，分久必合。愿主公广纳贤才，早日一统三国！',
    22,
    ['天下大势，分久必合。愿主公广纳贤才，早日一统', '三国！'],
  ],
  ['but no letter is left alone', '桃园\n结义\n攻打徐州吧', 4, ['桃园', '结义', '攻打', '徐州吧']],
  ['no colour ends before its full stop', '攻打<font color=#ff0000>徐州</font>。胜利', 4, ['攻打', '徐州。', '胜利']],
  ['no quotation begins at the end of a line', '获得“<font color=#ff0000>王者</font>”称号', 4, ['获得', '“王者”', '称号']],
  ['a number stands before what it counts', '同袍相助！2、祭祀天地', 8, ['同袍相助！', '2、祭祀天地']],
  ['a word in several colours', '胜利后击败<font color=#ff0000>泰</font>三人', 6, ['胜利后击败', '泰三人']],
  ['a word wider than its line is divided', '一二三四五六', 2, ['一二', '三四', '五六']],
])('lines break well: %s', (_, text, letters, lines) => {
  const block = lay(text, letters * LETTER);
  expect(block.lines.map(({ fragments }) => fragments.map((one) => one.text).join(''))).toEqual(lines);
});

// Filled lines hold 7+3, 8 and 3. Equal shares of 21 would part the 7 from the 3 and need a fourth
// line, so the full lines are kept.
it('long words take no more lines for it', () => {
  const runs = [7, 3, 8, 3].map((length) => ({ text: 'm'.repeat(length) }));
  const { width } = lay('m'.repeat(10), Infinity);
  expect(layoutText(runs, style, width, 'left').lines).toHaveLength(3);
});

it('a gap holds together, begins a line where it must, and makes room above', () => {
  // After four letters a gap of two exceeds the five that fit, so it moves down whole, and 五六
  // starts at 2.
  const runs = [{ text: '一二三四' }, { text: '', gap: 2 * LETTER, size: style.size * 2 }, { text: '五六' }];
  const { lines } = layoutText(runs, style, 5 * LETTER, 'left');
  expect(lines.map(({ fragments }) => fragments.map(({ x, isGap }) => [Math.round(x / LETTER), isGap]))).toEqual([
    [[0, false]],
    [
      [0, true],
      [2, false],
    ],
  ]);
  // The largest size in a line sets its height, and a gap's size counts too.
  expect(lines[1].height).toBe(lines[0].height * 2);
});

it('browsers draw two marks side by side closer: what follows stands right behind them', () => {
  const measure = (text: string) => ({ width: text.length * 10 - (text.includes('），') ? 5 : 0) });
  // Replaced on the prototype, because the layout keeps one context that earlier tests have
  // already made.
  const measuring = vi.spyOn(Object.getPrototypeOf(newContext(1, 1)), 'measureText').mockImplementation(measure as never);
  const runs = [
    { text: '队伍），', size: 10 },
    { text: '再战', size: 10, colour: '#ff0000' },
  ];
  const [{ fragments, width }] = layoutText(runs, style, Infinity, 'left').lines;
  measuring.mockRestore();
  // Four characters make 40, less 5 for the pair of marks; 再战 adds 20.
  expect([fragments[1].x, width]).toEqual([35, 55]);
});
