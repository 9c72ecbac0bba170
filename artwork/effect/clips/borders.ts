import {
  breath,
  darker,
  type EffectClip,
  effects,
  flame,
  lighter,
  linear,
  loop,
  notched,
  randomFrom,
  runner,
  TURN,
  twinkle,
  wayRound,
} from '../drawing';

/** The borders around players' heads, from plain wood to the last one. The head's middle is the origin. */

const HEAD = 96;
const HEAD_WAY = wayRound(notched, HEAD, HEAD, 12);

interface Border {
  dye: string;
  /** Drawn once, between the frame and its light. */
  ornament?: string;
  sparks?: number;
  fire?: boolean;
}

const corners = (drawing: string) =>
  [
    [1, 1],
    [-1, 1],
    [1, -1],
    [-1, -1],
  ]
    .map(([x, y]) => `<g transform="scale(${x},${y}) translate(-48,-48)">${drawing}</g>`)
    .join('');
const edge = (d: string, colour: string, width = 1.6) =>
  `<path d="${d}" fill="${colour}" stroke="#17100d" stroke-width="${width}" ` + `stroke-linejoin="round"/>`;
const LEAF = 'M0,0C8,-12 22,-14 30,-8C22,0 10,4 0,0ZM0,0C-12,8 -14,22 -8,30C0,22 4,10 0,0Z';
const SCROLL = 'M-6,20C-12,8 -6,-6 8,-8C20,-10 24,2 14,6C8,8 4,2 8,0C0,0 0,10 -6,20Z';
const WING = 'M6,12C-10,8 -16,-4 -13,-15C-8,-8 -2,-7 3,-8C1,-3 10,0 20,-4C20,6 14,12 6,12Z';
const CREST = 'M-26,-50C-20,-62 -8,-60 0,-70C8,-60 20,-62 26,-50L0,-44Z';

const BORDERS: Border[] = [
  { dye: '#9a7a4a' },
  { dye: '#4fa05a', ornament: corners(edge(LEAF, '#6fc46a')) },
  { dye: '#8fb4c8', ornament: corners(edge(SCROLL, '#f3ead0')) },
  { dye: '#2f8a9a', ornament: corners(edge(SCROLL, '#5fc0c4')), sparks: 4 },
  { dye: '#d8502c', ornament: corners(edge(SCROLL, '#f0a050')), fire: true },
  { dye: '#c9922c', ornament: corners(edge(SCROLL, '#ffd97a')) + edge(CREST, '#e8b04a', 2), sparks: 5 },
  { dye: '#e0402c', ornament: corners(edge(WING, '#ff9a4a')) + edge(CREST, '#ffc95a', 2), fire: true },
  { dye: '#2a6a6a', ornament: corners(edge(SCROLL, '#3fa583')) + edge(CREST, '#7cc4ac', 2), sparks: 6 },
  { dye: '#c8ccd4', ornament: corners(edge(WING, '#ffffff')) + edge(CREST, '#dfe8f0', 2), sparks: 7 },
  { dye: '#2f62c8', ornament: corners(edge(WING, '#7fb0e6')) + edge(CREST, '#a6d6ff', 2), sparks: 8 },
  {
    dye: '#b8261e',
    ornament: corners(edge(WING, '#ffd97a') + edge(SCROLL, '#e8b04a')) + edge(CREST, '#fff0a8', 2),
    sparks: 8,
    fire: true,
  },
];

const headBorder =
  ({ dye, ornament = '', sparks = 0, fire = false }: Border) =>
  (): EffectClip => {
    const random = randomFrom(sparks + dye.charCodeAt(2));
    const frame =
      `<path d="${HEAD_WAY.outline}" fill="none" stroke="#17100d" stroke-width="9"/>` +
      `<path d="${HEAD_WAY.outline}" fill="none" ` +
      `stroke="${linear([lighter(dye, 0.6), dye, darker(dye, 0.45), dye], 0, 0, 0.5, 1)}" ` +
      `stroke-width="5.6"/>`;
    const points = Array.from({ length: sparks }, () => ({ angle: random() * TURN, start: random(), size: 6 + random() * 5 }));
    const flames = fire ? [-40, -26, -12, 12, 26, 40] : [];
    return {
      width: 150,
      height: 150,
      frameRate: 12,
      moments: loop(
        sparks || fire ? 14 : 12,
        (time) =>
          flames
            .map((x, i) => flame(x, -46, 11, 15 + 9 * breath(time + i * 0.37), Math.sin((time + i * 0.3) * TURN) * 3))
            .join('') +
          frame +
          ornament +
          runner(HEAD_WAY, time, { colour: lighter(dye, 0.7), width: 4, tail: 0.24 }) +
          points
            .map(({ angle, start, size }) =>
              twinkle(Math.cos(angle) * 54, Math.sin(angle) * 54, size * Math.max(0, Math.sin(((time + start) % 1) * TURN))),
            )
            .join(''),
      ),
    };
  };

export const jobs = effects(Object.fromEntries(BORDERS.map((border, i) => [`border/border-${i}`, headBorder(border)])));
