import { DOMAdapter } from 'pixi.js';

export type Context = CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D;

const PIXELS_AT_HAND = { willReadFrequently: true };

/**
 * What texts are measured and drawn with: both on one kind of canvas, because browsers may choose other digits for another
 * kind. Safari's engine gives the graphics card an offscreen canvas's half transparent pixels too bright, which makes
 * letters jagged and bold, so there it is one of the page.
 */
export function newContext(width: number, height: number): Context {
  const isSafari = navigator.vendor?.startsWith('Apple');
  const offscreen = typeof OffscreenCanvas === 'undefined' || isSafari ? undefined : new OffscreenCanvas(width, height);
  // Some browsers have that canvas, but nothing to draw on it with.
  const context = offscreen?.getContext('2d', PIXELS_AT_HAND);
  return context ?? (DOMAdapter.get().createCanvas(width, height).getContext('2d', PIXELS_AT_HAND) as unknown as Context);
}
