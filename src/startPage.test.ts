/*
 * Runs the first inline script of the start page in a separate JavaScript context, stripped of
 * newer built-ins, and checks that the script supplies them.
 */
import { readFileSync } from 'node:fs';
import { createContext, runInContext } from 'node:vm';
import { expect, it } from 'vitest';

const page = readFileSync(new URL('../index.html', import.meta.url), 'utf8');
/**
 * Matches only a tag without attributes; the `s` flag lets the dot cross line breaks, and the lazy
 * `.*?` stops at the first closing tag.
 */
const [firstScript] = /(?<=<script>).*?(?=<\/script>)/s.exec(page)!;

it('the page lends older browsers what the game calls, and lists stay what they were', () => {
  const parse = (text: string) => new URL(text);
  const old = createContext({ parse });
  runInContext('URL = class { constructor(text) { parse(text); } }; delete Object.hasOwn;', old);
  runInContext("for (const name of ['at', 'findLast', 'findLastIndex']) delete Array.prototype[name];", old);
  runInContext(firstScript, old);
  // Answers cross over as JSON, so `toEqual` compares plain values of this context.
  const ask = (question: string): unknown => JSON.parse(runInContext(`JSON.stringify(${question})`, old) as string);
  expect(
    ask('[[1, 2, 3].at(-1), [1, 2, 3].at(0), [1, 2, 3].findLast((one) => one < 3), [1].findLastIndex((one) => one > 1)]'),
  ).toEqual([3, 1, 2, -1]);
  expect(ask("[Object.hasOwn({ a: 1 }, 'a'), Object.hasOwn({}, 'toString')]")).toEqual([true, false]);
  expect(ask("[URL.canParse('http://localhost:1'), URL.canParse('localhost')]")).toEqual([true, false]);
  // Helpers added to `Array.prototype` as enumerable would turn up in this loop beside '0'.
  expect(ask("(() => { const names = []; for (const name in ['x']) names.push(name); return names; })()")).toEqual(['0']);
});
