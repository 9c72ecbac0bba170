/*
 * Two pieces for scenes on the water, a stretch of waves and a sailing boat, each returned as a
 * string of SVG. They share no state, so the caller sets the order by joining the strings.
 */
import { linear, pattern, piece, place } from '../kit/svg';
import { path } from './path';

/** Water in scales of waves that rises out of the mist. */
export function waves(x: number, y: number, width: number, height: number, opacity = 1): string {
  // The group carries the opacity, so both layers fade as one. The pattern starts a tenth lower,
  // where the colour has begun to show: with y = 100 and height = 200 it runs from 120 to 300.
  return (
    `<g opacity="${opacity}"><rect x="${x}" y="${y}" width="${width}" height="${height}" ` +
    `fill="${linear(['#7fb8b0@0@0', '#5a9fa6@.2@.9', '#2f7a8e', '#205a74'])}"/>` +
    path`<rect x="${x}" y="${y + height * 0.1}" width="${width}" height="${height * 0.9}" ` +
    path`fill="${pattern('wave', { colour: '#f3e0a8', width: 1.3, opacity: 0.38, scale: 1.9 })}"/></g>`
  );
}

/** A junk under sail, 90 x 84; its waterline is at (x, y). */
export function boat(x: number, y: number, { scale = 1, mirrored = false } = {}): string {
  const battens = 'M-18,-66L24,-62M-22,-54L28,-50M-24,-42L30,-38M-24,-30L30,-26';
  // The hull comes after mast and sail to cover the mast's foot, and the foam goes over the hull.
  const drawing =
    '<path d="M2,-6V-78" stroke="#1a0f0c" stroke-width="4.4"/><path d="M2,-6V-78" stroke="#8a5a30" stroke-width="2"/>' +
    piece('M-14,-76C-24,-56 -28,-36 -24,-18L30,-14C32,-36 28,-58 18,-72Z', { colour: '#e6cf9c', inlineWidth: 1, rim: 1.8 }) +
    `<path d="${battens}" stroke="#a5622a" stroke-width="1.6"/>` +
    piece('M-46,-16C-40,-10 -34,-8 -28,-8H30C38,-8 42,-12 46,-18C44,-4 36,6 26,8H-26C-38,6 -44,-4 -46,-16Z', {
      colour: '#8a3a20',
      inlineWidth: 1,
      rim: 2,
    }) +
    '<path d="M-54,8C-40,4 -30,12 -16,8C-2,4 10,12 24,8C36,5 46,10 56,7" fill="none" stroke="#f3f4e0" stroke-width="2.4" ' +
    'stroke-linecap="round" opacity=".8"/>';
  // Mirroring turns the sign of the horizontal scale alone, so the boat stays upright.
  return place(x, y, drawing, { scale: mirrored ? -scale : scale, scaleY: scale });
}
