import { define } from '../kit/svg';
import type { Picture } from '../kit/sheet';

/** UI sheets carry more pixels than design units, so that they stay crisp on phones. */
export const UI_RESOLUTION = 1.5;

/**
 * What a picture keeps free around its face for rim and shadow. Both are part of the picture: a button set to a height
 * of 72 is 72 high with its shadow, and its letters belong 2 above the middle.
 */
export const EDGE = { side: 4, top: 2, bottom: 6 };

export const faceWidth = (width: number) => width - EDGE.side * 2;
export const faceHeight = (height: number) => height - EDGE.top - EDGE.bottom;

/** The short shadow under a face: it ends inside the picture, so that a stretched picture has no cut edge. */
export const lifted = (drawing: string) =>
  `<g filter="${define(
    'lift',
    [],
    (id) =>
      `<filter id="${id}" x="-20%" y="-20%" width="140%" height="150%" color-interpolation-filters="sRGB"><feDropShadow dx="0" ` +
      `dy="2" stdDeviation="1.4" flood-color="#0a0403" flood-opacity=".55"/></filter>`,
  )}">${drawing}</g>`;

/** A picture that stretches both ways and keeps `margin` on each side. */
export const stretching = (name: string, width: number, height: number, margin: number, body: string): Picture => ({
  name,
  width,
  height,
  body,
  grid: [margin, margin, width - margin * 2, height - margin * 2],
});

/** A picture that stretches in width only and keeps `margin` at its ends. */
export const widening = (name: string, width: number, height: number, margin: number, body: string): Picture => ({
  name,
  width,
  height,
  body,
  grid: [margin, 0, width - margin * 2, height],
});

export const fixed = (name: string, width: number, height: number, body: string): Picture => ({ name, width, height, body });

/** A picture with its drawing around the middle. */
export const centred = (name: string, width: number, height: number, drawing: string): Picture =>
  fixed(name, width, height, `<g transform="translate(${width / 2},${height / 2})">${drawing}</g>`);
