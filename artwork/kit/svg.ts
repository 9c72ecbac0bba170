import { COLOUR, darker, lighter } from './colours';
import type { Family } from './fonts';

/**
 * Drawings are texts of SVG elements. Gradients, patterns, clips and filters are made once and kept here by id;
 * `svgDocument` puts those that a drawing refers to into its head.
 */
const definitions = new Map<string, string>();

const idOf = (text: string) => text.replace(/[^a-z0-9]/gi, (c) => `_${c.charCodeAt(0).toString(36)}`);

/** Keeps a definition under an id made of its kind and parameters, and returns a reference to it. */
export function define(kind: string, parameters: unknown[], element: (id: string) => string): string {
  const id = kind + idOf(parameters.join('|'));
  if (!definitions.has(id)) definitions.set(id, element(id));
  return `url(#${id})`;
}

export function svgDocument(body: string, width: number, height: number, scale = 1): string {
  const used = new Map<string, string>();
  const collect = (text: string) => {
    for (const [, id] of text.matchAll(/url\(#([^)]+)\)/g)) {
      const definition = definitions.get(id);
      if (definition === undefined || used.has(id)) continue;
      used.set(id, definition);
      collect(definition);
    }
  };
  collect(body);
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width * scale}" height="${height * scale}" ` +
    `viewBox="0 0 ${width} ${height}"><defs>${[...used.values()].join('')}</defs>${body}</svg>`
  );
}

/** A colour stop: "#colour", "#colour@offset" or "#colour@offset@opacity". */
export type Stop = string;

const stops = (list: Stop[]) =>
  list
    .map((stop, i) => {
      const [colour, offset, opacity] = stop.split('@');
      return (
        `<stop offset="${offset ?? i / (list.length - 1)}" ` +
        `stop-color="${colour}"${opacity ? ` stop-opacity="${opacity}"` : ''}/>`
      );
    })
    .join('');

/** A fill that runs from (x1, y1) to (x2, y2), fractions of the shape's box: top to bottom as a rule. */
export const linear = (list: Stop[], x1 = 0, y1 = 0, x2 = 0, y2 = 1) =>
  define(
    'linear',
    [...list, x1, y1, x2, y2],
    (id) => `<linearGradient id="${id}" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}">${stops(list)}</linearGradient>`,
  );

export const radial = (list: Stop[], cx = 0.5, cy = 0.5, r = 0.5) =>
  define(
    'radial',
    [...list, cx, cy, r],
    (id) => `<radialGradient id="${id}" cx="${cx}" cy="${cy}" r="${r}">${stops(list)}</radialGradient>`,
  );

/** Line patterns cut into leather, cloth and lacquer: tile width, tile height, lines. */
const PATTERNS = {
  scale: [14, 12, '<path d="M0,0 A7,8 0 0 0 14,0 M-7,6 A7,8 0 0 0 7,6 A7,8 0 0 0 21,6"/>'],
  lame: [11, 15, '<path d="M0,0H11 M0,0V15 M3.2,4.2h4.6 M5.5,9v3"/>'],
  wave: [
    22,
    11,
    '<path d="M0,11a11,11 0 0 1 22,0M4,11a7,7 0 0 1 14,0M8,11a3,3 0 0 1 6,0 M-11,5.5a11,11 0 0 1 22,0a11,11 0 0 1 ' +
      '22,0M-7,5.5a7,7 0 0 1 14,0M15,5.5a7,7 0 0 1 14,0"/>',
  ],
  coin: [
    18,
    18,
    '<circle cx="9" cy="9" r="9"/><circle cx="0" cy="0" r="9"/><circle cx="18" cy="0" r="9"/><circle cx="0" cy="18" r="9"/>' +
      '<circle cx="18" cy="18" r="9"/>',
  ],
  cloud: [32, 24, '<path d="M3,15c0-5 7-6 8-1c1,4-5,5-5,1 M11,14c1-7 11-7 11,0c0,5-7,5-7,1 M22,14c2-4 8-2 7,2 M4,18h22"/>'],
  flower: [
    24,
    24,
    '<path d="M12,12c-6-2-6-8 0-8s6,6 0,8c2-6 8-6 8,0s-6,6-8,0c6,2 6,8 0,8s-6-6 0-8c-2,6-8,6-8,0s6-6 8,0"/><circle cx="0" ' +
      'cy="0" r="2"/><circle cx="24" cy="24" r="2"/><circle cx="0" cy="24" r="2"/><circle cx="24" cy="0" r="2"/>',
  ],
  shan: [16, 14, '<path d="M8,0V7L0,12 M8,7L16,12 M0,12V14 M16,12V14 M0,-2V5 M16,-2V5"/>'],
  weave: [8, 8, '<path d="M0,4L4,0L8,4L4,8Z"/>'],
} satisfies Record<string, [number, number, string]>;

export type PatternName = keyof typeof PATTERNS;

export interface PatternLook {
  colour: string;
  width?: number;
  opacity?: number;
  scale?: number;
}

export function pattern(name: PatternName, { colour, width = 1.3, opacity = 0.8, scale = 1 }: PatternLook): string {
  const [tileWidth, tileHeight, lines] = PATTERNS[name];
  return define(
    'pattern',
    [name, colour, width, opacity, scale],
    (id) =>
      `<pattern id="${id}" width="${tileWidth}" height="${tileHeight}" patternUnits="userSpaceOnUse" ` +
      `patternTransform="scale(${scale})">` +
      `<g fill="none" stroke="${colour}" stroke-width="${width}" stroke-opacity="${opacity}" ` +
      `stroke-linecap="round">${lines}</g></pattern>`,
  );
}

export const clip = (path: string) => define('clip', [path], (id) => `<clipPath id="${id}"><path d="${path}"/></clipPath>`);

/** Without it a filter works in linear light and leaves dark colours in a few coarse steps. */
const EXACT = 'color-interpolation-filters="sRGB"';

/** The soft shadow that lifts a panel or a button off the picture: 4 px down. */
export const softShadow = () =>
  define(
    'shadow',
    [],
    (id) =>
      `<filter id="${id}" x="-30%" y="-30%" width="160%" height="170%" ${EXACT}><feDropShadow dx="0" dy="4" stdDeviation="4" ` +
      `flood-color="#0a0403" flood-opacity=".6"/></filter>`,
  );

export const blur = (deviation: number) =>
  define(
    'blur',
    [deviation],
    (id) =>
      `<filter id="${id}" x="-60%" y="-60%" width="220%" height="220%" ${EXACT}><feGaussianBlur stdDeviation="${deviation}"/>` +
      `</filter>`,
  );

export interface PieceLook {
  /** The dye; the fill runs from its light to its dark side unless `fill` says otherwise. */
  colour?: string;
  fill?: string;
  pattern?: PatternName;
  patternColour?: string;
  patternWidth?: number;
  patternOpacity?: number;
  patternScale?: number;
  /** The thin line inside the rim; width 0 leaves it out. */
  inline?: string;
  inlineWidth?: number;
  rim?: number;
  rimColour?: string;
  /** Drawn over the pattern and cut to the shape. */
  inside?: string;
}

/** The one shape that everything is made of: a flat fill with a cut pattern, a gold line inside, a dark rim. */
export function piece(path: string, look: PieceLook = {}): string {
  const {
    colour = '#c23a2a',
    inline = COLOUR.goldLight,
    inlineWidth = 2,
    rim = 2.6,
    rimColour = COLOUR.ink,
    inside = '',
    fill = linear([lighter(colour, 0.28), colour, darker(colour, 0.32)], 0.2, 0, 0.6, 1),
  } = look;
  const cut = look.pattern
    ? `<path d="${path}" fill="${pattern(look.pattern, {
        colour: look.patternColour ?? lighter(colour, 0.75),
        width: look.patternWidth ?? 1.3,
        opacity: look.patternOpacity ?? 0.75,
        scale: look.patternScale ?? 1,
      })}"/>`
    : '';
  const line = inlineWidth
    ? `<path d="${path}" fill="none" stroke="${inline}" stroke-width="${(rim / 2 + inlineWidth) * 2}" stroke-opacity=".95"/>`
    : '';
  return (
    `<path d="${path}" fill="${fill}"/><g clip-path="${clip(path)}">${cut}${inside}${line}</g>` +
    `<path d="${path}" fill="none" stroke="${rimColour}" stroke-width="${rim}" stroke-linejoin="round"/>`
  );
}

export type Typeface = 'brush' | 'serif' | 'sans';

/** Each weight is a family of its own. */
function familyOf(face: Typeface, weight: number): Family {
  if (face === 'brush') return 'Brush 400';
  if (face === 'serif') return 'Serif 900';
  return weight >= 800 ? 'Sans 900' : weight >= 600 ? 'Sans 700' : 'Sans 500';
}

export interface TextLook {
  size?: number;
  colour?: string;
  face?: Typeface;
  /** Sans only: 500, 700 or 900. */
  weight?: number;
  anchor?: 'start' | 'middle' | 'end';
  /** Drawn behind the letters. */
  outline?: string;
  outlineWidth?: number;
  letterSpacing?: number;
  opacity?: number;
}

const escapeText = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;');

/** Text on the baseline at (x, y). */
export function text(x: number, y: number, content: string, look: TextLook = {}): string {
  const { size = 24, colour = COLOUR.paper, face = 'serif', anchor = 'start', outlineWidth = 0, letterSpacing, opacity } = look;
  const common =
    `x="${x}" y="${y}" font-family="${familyOf(face, look.weight ?? 500)}" font-size="${size}" text-anchor="${anchor}"` +
    (letterSpacing ? ` letter-spacing="${letterSpacing}"` : '') +
    (opacity === undefined ? '' : ` opacity="${opacity}"`);
  const behind =
    look.outline && outlineWidth
      ? `<text ${common} fill="none" stroke="${look.outline}" stroke-width="${outlineWidth}" ` +
        `stroke-linejoin="round">${escapeText(content)}</text>`
      : '';
  return `${behind}<text ${common} fill="${colour}">${escapeText(content)}</text>`;
}

/** Puts a drawing somewhere: moved, then turned (degrees, clockwise), then scaled. */
export function place(
  x: number,
  y: number,
  drawing: string,
  { rotate = 0, scale = 1, scaleY = scale }: { rotate?: number; scale?: number; scaleY?: number } = {},
): string {
  const turn = rotate ? ` rotate(${rotate})` : '';
  const size = scale !== 1 || scaleY !== 1 ? ` scale(${scale},${scaleY})` : '';
  return `<g transform="translate(${x},${y})${turn}${size}">${drawing}</g>`;
}
