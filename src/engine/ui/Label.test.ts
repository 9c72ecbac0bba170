import { expect, it } from 'vitest';
import { parseMarkup } from '../text/markup';
import { Label } from './Label';

/** The free space in front of the text, found by its link. */
function spaceBefore(label: Label): number {
  label.validateNow();
  for (let x = 0; x < label.width; x++) if (label.linkAt(x, 5)) return x;
  return NaN;
}

it.each([
  ['its own width', { maxWidth: 600 }],
  ['a fixed width', { width: 600 }],
  ['a fixed width, on one line', { width: 600, wraps: false }],
])('a centred text stands in the middle of %s', (_, size) => {
  const label = Object.assign(new Label(), { align: 'center', ...size });
  label.runs = parseMarkup("<a href='event:there'>text</a>");
  expect(spaceBefore(label)).toBeCloseTo((label.width - label.widthOf('text')) / 2, -0.5);
});
