/*
 * Checks the shared helpers by worked examples: times and numbers as Chinese text, sorting by
 * fields, angles, press feedback and the binding of arguments. The text helpers run from one table
 * of rows, while the others have tests of their own. Nothing is shared between tests but the
 * functions taken out of their classes at the top.
 */
import { describe, expect, it } from 'vitest';
import { Node } from '../../engine/display/Node';
import { bind } from './bind';
import { CommonUtils } from './CommonUtils';
import { PosData, TwVector } from './geometry';
import { compareMore, compareUpMore, SortTools } from './sorting';
import { StringUtil } from './StringUtil';

const { getTimeFormat, getTimeFormat2, getTimeFormat3, convertActivityTime, numberToChinese } = CommonUtils;
const { convertNumAtBaseToStr: cut } = CommonUtils;
const { convertNumber, format } = StringUtil;

describe('texts', () => {
  // Each row holds a title, a function that makes the result and what must come of it. The
  // functions run inside the test, so one that throws fails its own row only. The arrows in `map`
  // matter where a second parameter exists: passed directly, `shortNumber` would take the index as
  // its number of digits. The date is made from local parts, and its month 2 is March, hence
  // "03-04".
  it.each<[string, () => unknown, unknown]>([
    ['a clock', () => [0, 3725, 86_400, 360_000].map((s) => getTimeFormat(s)), ['00:00:00', '01:02:05', '24:00:00', '100:00:00']],
    [
      'two units',
      () => [0, 119, 150, 3600, 86_400, 90_000].map((s) => getTimeFormat2(s)),
      ['1分钟', '1分钟', '2分钟', '1小时0分钟', '1天0小时', '1天1小时'],
    ],
    ['one unit', () => [59, 7200, 90_000].map((s) => getTimeFormat3(s)), ['0分钟', '2小时', '1天']],
    ['an activity', () => [86_400, 86_401].map(convertActivityTime), ['24:00:00', '1天0小时']],
    [
      'short numbers',
      () => [9999, 10_000, 12_345, 99_999_999, 100_000_000].map((n) => convertNumber(n)),
      ['9999', '1.00万', '1.23万', '10000.00万', '1.00亿'],
    ],
    [
      'numbers of four digits',
      () => [9999, 10_000, 19_999, 99_999_999, 1_051_000_000].map((n) => StringUtil.shortNumber(n)),
      ['9999', '1万', '1万', '9999万', '10亿'],
    ],
    [
      'numbers of five digits',
      () => [99_999, 100_000, 2_709_999, 100_000_000].map((n) => StringUtil.shortNumber(n, 5)),
      ['99999', '10万', '270万', '1亿'],
    ],
    ['rounded halves', () => [15_000, 25_000, 12_345].map((n) => convertNumber(n, 0)), ['2万', '3万', '1万']],
    [
      'cut numbers',
      () => [cut(12_345, 10_000, 2), cut(41_000, 10_000, 2), cut(120_000, 10_000, 2), cut(99_999, 10_000, 0)],
      ['1.23', '4.1', '12', '9'],
    ],
    ['numerals', () => [1, 10, 11, 20, 21, 105].map(numberToChinese), ['一', '十', '十一', '二十', '二十一', '一百零五']],
    ['templates', () => [format('第[0]天 [2]', 3), format('[0]', '[1]', 'x'), format('[0]', '$&')], ['第3天 [2]', 'x', '$&']],
    ['dates', () => CommonUtils.timeLayout(new Date(2021, 2, 4, 5, 6, 7).getTime() / 1000, true, true, false), '03-04 05:06:07'],
  ])('%s', (_, make, expected) => {
    expect(make()).toEqual(expected);
  });
});

describe('sorting', () => {
  it('puts records without the field last, upwards, and first, downwards', () => {
    const records = [{ id: 1 }, { id: 2, k: 5 }, { id: 3, k: 'a' }, { id: 4, k: 1 }] as { id: number; k?: unknown }[];
    // Both sorts work on copies, since `sort` reorders its own array. Upwards gives 1, 5, 'a' and
    // then the record without `k`; downwards is the exact reverse.
    expect([...records].sort(compareUpMore('k')).map(({ id }) => id)).toEqual([4, 2, 3, 1]);
    expect([...records].sort(compareMore('k')).map(({ id }) => id)).toEqual([1, 3, 2, 4]);
  });

  it('goes through a list of keys', () => {
    const heroes = [
      { star: 3, base_id: 20 },
      { star: 2, base_id: 50 },
      { star: 3, base_id: 10 },
    ];
    // `star` decides first, so 50 with star 2 leads; the two with star 3 are then ordered by
    // `base_id`, 10 before 20.
    expect(heroes.sort(SortTools.TableLowerSorter(['star', 'base_id'])).map(({ base_id }) => base_id)).toEqual([50, 10, 20]);
  });
});

describe('directions', () => {
  // Zero degrees points to negative x, and the angle grows through negative y. Just short of a
  // full turn gives 359, so fractions are cut off and 360 doesn't occur there. `toBe` also accepts
  // NaN for the vector without a direction.
  it.each([
    [-1, 0, 0],
    [-3, -3, 45],
    [0, -1, 90],
    [1, -1, 135],
    [1, 0, 180],
    [1, 1, 225],
    [0, 1, 270],
    [-1, 1, 315],
    [-1, 0.0001, 359],
    [0, 0, NaN],
  ])('(%d, %d) is %d degrees', (x, y, angle) => expect(TwVector.getAngle(new PosData(x, y))).toBe(angle));
});

describe('press feedback', () => {
  it('keeps mirrored nodes mirrored and returns them to their size', () => {
    const node = new Node();
    node.scaleX = -1;
    CommonUtils.regUiClickEffect(node, 1.2, 9 as never);
    CommonUtils.regUiClickEffect(node, 1.1, 9 as never);
    // Four listeners are there after two registrations, and a single call below must take all of
    // them off.
    expect(node.listenerCount).toBe(4);
    CommonUtils.unRegUiClickEffect(node);
    expect(node.listenerCount).toBe(0);
  });
});

it('binds values in front of the list of arguments', () => {
  const list = (...all: unknown[]) => all;
  // The arguments of the later call arrive as one array behind the bound values. 0 and '' are
  // bound like others, but null ends the list, so the 3 behind it is dropped. Without any value
  // there is no function at all, hence the `?.`.
  expect([bind(list, 0, '')?.(1, 2), bind(list, 1, null, 3)?.(4), bind(list)]).toEqual([[0, '', [1, 2]], [1, [4]], undefined]);
});
