import { describe, expect, it } from 'vitest';
import { ByteArray } from '../engine/io/ByteArray';
import { int64 } from './int64';
import { fieldsOf, type Schema } from './schema';
import { OVERRUN, StreamParse } from './StreamParse';

const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex');
const bytes = (text: string) => new ByteArray(Uint8Array.from(Buffer.from(text.replaceAll(' ', ''), 'hex')));

function encoded(schema: Schema, data?: object): string | false {
  const stream = new ByteArray();
  return StreamParse.encode(fieldsOf(schema), data, stream) && hex(stream.data);
}
const decoded = (schema: Schema, payload: string) => StreamParse.decode(fieldsOf(schema), bytes(payload));

describe('a message in bytes', () => {
  const wide = '汉'.repeat(21_845);
  it.each<[string, Schema, object | undefined, string | false]>([
    ['has no bytes without fields', {}, undefined, ''],
    ['needs its data', { a: 'int8' }, undefined, false],
    ['carries zero and nothing', { a: 'int8', b: 'string', c: [{ d: 'int8' }] }, { a: 0, b: '', c: [] }, '00 0000 0000'],
    ['lacks a field', { a: 'int8', b: 'int8' }, { a: 1 }, false],
    ['lacks a field in a list', { list: [{ a: 'int8' }] }, { list: [{ a: 1 }, { a: null }] }, false],
    ['holds something else for a list', { list: [{ a: 'int8' }] }, { list: { length: 1 } }, false],
    ['holds nothing in a list', { list: [{ a: 'int8' }] }, { list: [undefined] }, false],
    [
      'wraps numbers that are too large',
      { a: 'uint16', b: 'int8', c: 'int32' },
      { a: 70_000, b: 200, c: 3 * 2 ** 32 + 5 },
      '7011 c8 05000000',
    ],
    ['drops fractions', { a: 'int16', b: 'int16' }, { a: 2.9, b: -2.9 }, '0200 feff'],
    ['has texts in UTF-8', { a: 'string', b: 'string' }, { a: 'abc', b: '虎牢' }, '0300616263 0600e8998ee789a2'],
    [
      'has long numbers in two words',
      { a: 'int64', b: 'int64' },
      { a: int64.from(-1), b: int64.from(2 ** 32) },
      'ffffffffffffffff 0000000001000000',
    ],
    ['has raw bytes', { a: 'byte' }, { a: bytes('0102') }, '02000000 0102'],
    [
      'counts its lists',
      { list: [{ a: 'int8', sub: [{ b: 'uint8' }] }] },
      {
        list: [
          { a: 1, sub: [{ b: 2 }, { b: 3 }] },
          { a: 4, sub: [] },
        ],
      },
      '0200 01 0200 02 03 04 0000',
    ],
    ['takes the longest text', { a: 'string' }, { a: wide }, `ffff${'e6b189'.repeat(21_845)}`],
    ['has no room for a longer one', { a: 'string' }, { a: `${wide}a` }, false],
    [
      'has no room for more elements',
      { list: [{ a: 'int8' }] },
      { list: Array.from({ length: 32_768 }, () => ({ a: 1 })) },
      false,
    ],
  ])('%s', (_, schema, data, expected) => {
    expect(encoded(schema, data)).toBe(expected && expected.replaceAll(' ', ''));
  });

  const two = { a: 'int32', b: 'int32' } as const;
  it.each<[string, Schema, string, unknown]>([
    ['nothing without fields, whatever came', {}, '0102', undefined],
    ['nothing when it ends between two fields', two, '01000000', undefined],
    ['an overrun when it ends in one', two, '01000000 0200', OVERRUN],
    ['a record, and what follows is ignored', two, '01000000 02000000 ffff', { a: 1, b: 2 }],
    [
      'every width with its sign',
      { a: 'int8', b: 'uint8', c: 'int16', d: 'uint16', e: 'int32', f: 'uint32' },
      'c8 c8 ffff ffff ffffffff ffffffff',
      { a: -56, b: 200, c: -1, d: 65_535, e: -1, f: 4_294_967_295 },
    ],
    ['nothing when a list ends between two elements', { list: [{ a: 'int8' }] }, '0200 01', undefined],
    ['an overrun in a list', { list: [{ a: 'int16' }] }, '0200 0100 02', OVERRUN],
    ['an empty list for a count below nothing', { list: [{ a: 'int8' }], b: 'int8' }, 'ffff 07', { list: [], b: 7 }],
    ['no bytes for none', { a: 'byte', b: 'int8' }, '00000000 07', { a: undefined, b: 7 }],
    ['an overrun for less than none', { a: 'byte', b: 'int8' }, 'ffffffff 07', OVERRUN],
    ['an overrun for a text that is cut short', { a: 'string' }, '0500 616263', OVERRUN],
    [
      'broken letters and the mark at the front',
      { a: 'string', b: 'string' },
      '0200 c328 0600 efbbbfe6b189',
      { a: '\ufffd(', b: '\ufeff汉' },
    ],
  ])('is read as %s', (_, schema, payload, expected) => {
    expect(decoded(schema, payload)).toStrictEqual(expected);
  });

  it('gives raw bytes that are its own', () => {
    const payload = bytes('02000000 0102');
    const { a } = StreamParse.decode(fieldsOf({ a: 'byte' }), payload) as { a: ByteArray };
    payload.data.fill(9);
    expect([hex(a.data), a.position]).toEqual(['0102', 0]);
  });
});

it.each([
  [0, 0, 0, '0'],
  [-1, -1, 4_294_967_295, '-1'],
  [2 ** 32, 1, 0, '4294967296'],
  [-(2 ** 32) - 1, -2, 4_294_967_295, '-4294967297'],
  ['9007199254740991', 2_097_151, 4_294_967_295, '9007199254740991'],
])('the long number %s', (value, high, low, text) => {
  const number = int64.from(value);
  expect([number.highInt, number.lowInt, number.dataNum, number.dataStr]).toEqual([high, low, Number(value), text]);
  const same = [number.isEqual(new int64(high, low)), number.isEqualNum(text), number.isEqual(int64.from(7))];
  expect(same).toEqual([true, true, false]);
});
