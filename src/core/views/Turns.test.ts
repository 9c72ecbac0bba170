/*
 * Checks in which order, and after how much quiet, waiting things are shown. `held` stands for the
 * screen: that turn and all after it must wait, and tests move it to free the stage. `pass` lets
 * time go by, and `shown` collects the results.
 */
import { beforeEach, expect, it } from 'vitest';
import { useTime } from '../../../test/time';
import { ETurn, Turns } from './Turns';

const pass = useTime();
let turns: Turns;
/** The first turn that waits now. */
let held: ETurn;
let shown: string[];
/**
 * Each call without an asker gets a new object, so such wishes never replace each other.
 */
const wish = (turn: ETurn, text = ETurn[turn], asker: object = {}) => turns.take(turn, asker, () => shown.push(text));

beforeEach(() => {
  turns = new Turns();
  shown = [];
  held = ETurn.power;
  turns.heldUpBy((turn) => turn >= held);
  // Run after each test, this also takes the frame call off.
  return () => turns.clear();
});

it('what waits comes one after the other, the most urgent first, each when nothing before it has the stage', () => {
  for (const turn of [ETurn.guide, ETurn.level, ETurn.reward]) wish(turn);
  pass(16);
  expect(shown).toEqual([]);
  held = ETurn.guide;
  pass(16);
  expect(shown).toEqual(['reward', 'level']);
  wish(ETurn.power);
  expect(shown.at(-1)).toBe('power');
  held = ETurn.news;
  pass(16);
  expect(shown.at(-1)).toBe('guide');
});

it('what takes the stage keeps the others waiting at once', () => {
  turns.take(ETurn.level, {}, () => (held = ETurn.guide));
  wish(ETurn.guide);
  held = ETurn.offer;
  pass(16);
  // Showing the level moved `held` back to the guide, and the queue asks again before each further
  // turn.
  expect([held, shown]).toEqual([ETurn.guide, []]);
});

it('an offer and news come after a moment of quiet, and not together', () => {
  held = ETurn.news + 1;
  wish(ETurn.news);
  wish(ETurn.offer);
  pass(900);
  wish(ETurn.guide);
  expect(shown).toEqual(['guide']);
  held = ETurn.offer;
  pass(200);
  held = ETurn.news + 1;
  // Quiet counts anew from the last look at which offers were held up: 900 is too short, 1000 is
  // enough. The offer then starts another 1000 for the news.
  pass(900);
  expect(shown).toEqual(['guide']);
  pass(100);
  expect(shown).toEqual(['guide', 'offer']);
  pass(1000);
  expect(shown).toEqual(['guide', 'offer', 'news']);
});

it('of one asker the last wish counts', () => {
  const asker = {};
  for (const level of ['2', '3']) wish(ETurn.level, level, asker);
  wish(ETurn.level, 'another');
  held = ETurn.guide;
  pass(16);
  expect(shown).toEqual(['3', 'another']);
});
