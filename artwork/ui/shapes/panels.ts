import { COLOUR } from '../../kit/colours';
import { randomFrom } from '../../kit/random';
import { linear, piece, type PieceLook, softShadow, text } from '../../kit/svg';
import { FILL } from './fills';
import { notched, plaqueOutline } from './outlines';

export interface PanelLook {
  radius?: number;
  /** The thin line along the inside of the panel. */
  hairline?: boolean;
  shadow?: boolean;
  /** Cloud lines on lacquer, fibres in paper: for panels drawn in their final size, as neither may be stretched. */
  grain?: boolean;
}

const lifted = (drawing: string, shadow: boolean) => (shadow ? `<g filter="${softShadow()}">${drawing}</g>` : drawing);

/** The dark ground of bars, plates and tips over pictures. */
export function lacquer(x: number, y: number, width: number, height: number, look: PanelLook = {}): string {
  const { radius = 14, hairline = true, shadow = true, grain = true } = look;
  const panel = piece(notched(width, height, radius, x, y), {
    fill: FILL.lacquer,
    inline: COLOUR.gold,
    inlineWidth: 2.4,
    rim: 4,
    ...(grain && { pattern: 'cloud', patternColour: '#d88a4a', patternOpacity: 0.1, patternWidth: 1.4, patternScale: 1.5 }),
  });
  const line = hairline
    ? `<path d="${notched(width - 20, height - 20, radius - 2, x + 10, y + 10)}" fill="none" stroke="${COLOUR.gold}" ` +
      `stroke-width="1.2" opacity=".55"/>`
    : '';
  return lifted(panel, shadow) + line;
}

/** A bar of lacquer along an edge of the screen; its outline reaches beyond the sides, so that no rim shows there. */
export const screenBar = (outline: string, look: PieceLook = {}): string =>
  lifted(
    piece(outline, {
      fill: linear(['#5a2418', '#2b110c@.6', '#1c0c08']),
      inline: COLOUR.gold,
      inlineWidth: 2.4,
      rim: 4,
      pattern: 'cloud',
      patternColour: '#d88a4a',
      patternOpacity: 0.12,
      patternScale: 1.3,
      ...look,
    }),
    true,
  );

/** The light ground of everything that is read. */
export function paper(x: number, y: number, width: number, height: number, look: PanelLook = {}): string {
  const { radius = 14, hairline = true, shadow = true, grain = true } = look;
  const inside = grain
    ? `<path d="${fibres(x, y, width, height)}" stroke="#a8803f" stroke-width="1" fill="none" opacity=".22"/>`
    : '';
  const panel = piece(notched(width, height, radius, x, y), {
    fill: FILL.paper,
    inline: '#c2924a',
    inlineWidth: 2.4,
    rim: 3.6,
    inside,
  });
  const line = hairline
    ? `<path d="${notched(width - 18, height - 18, radius - 2, x + 9, y + 9)}" fill="none" stroke="#a8452f" stroke-width="1.3" ` +
      `opacity=".55"/>`
    : '';
  return lifted(panel, shadow) + line;
}

const PAPER_PER_FIBRE = 2600;

export function fibres(x: number, y: number, width: number, height: number): string {
  const random = randomFrom(width + height);
  return Array.from({ length: Math.round((width * height) / PAPER_PER_FIBRE) }, () => {
    const left = x + random() * width;
    const top = y + random() * height;
    const length = 8 + random() * 26;
    const angle = random() * 3.1;
    const across = Math.cos(angle) * length;
    const down = Math.sin(angle) * length;
    return (
      `M${left.toFixed(0)},${top.toFixed(0)}q${(across / 2 + random() * 6).toFixed(0)},${(down / 2).toFixed(0)} ` +
      `${across.toFixed(0)},${down.toFixed(0)}`
    );
  }).join('');
}

/** The carved board behind a window's title, `width` without its swung sides; with a title in brush if one is given. */
export function plaque(cx: number, y: number, width: number, height: number, title = '', size = 40): string {
  const x = cx - width / 2;
  const board = piece(plaqueOutline(width, height, x, y), {
    fill: FILL.plaque,
    pattern: 'cloud',
    patternColour: '#ffb070',
    patternOpacity: 0.22,
    patternScale: 1.2,
    inline: COLOUR.gold,
    inlineWidth: 3,
    rim: 4,
  });
  const lines =
    `<path d="M${x + 24},${y + 9}H${x + width - 24}M${x + 24},${y + height - 9}H${x + width - 24}" ` +
    `stroke="${COLOUR.goldLight}" stroke-width="1.2" opacity=".7"/>`;
  const letters =
    title &&
    text(cx, y + height / 2 + size * 0.36, title, {
      face: 'brush',
      size,
      anchor: 'middle',
      colour: FILL.goldLetters,
      outline: '#3a0a07',
      outlineWidth: 5,
      letterSpacing: 6,
    });
  return lifted(board, true) + lines + letters;
}

/** The plate below a building or a place: lacquer with its name. */
export function namePlate(cx: number, y: number, name: string): string {
  const width = [...name].length * 27 + 44;
  const plate = piece(notched(width, 40, 7, cx - width / 2, y), {
    fill: FILL.lacquer,
    inline: COLOUR.gold,
    inlineWidth: 1.8,
    rim: 3,
  });
  return lifted(plate, true) + text(cx, y + 29, name, { size: 25, anchor: 'middle', colour: '#ffeab8', letterSpacing: 2 });
}
