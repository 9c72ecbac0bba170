import { type Dye, mix, QUALITY, type Quality } from '../../kit/colours';
import { linear, piece, radial } from '../../kit/svg';
import { diamond, notched } from './outlines';

const RIM = '#1a0c08';

export interface FrameLook {
  radius?: number;
  /** The ground inside; a glow in the quality's colour unless given. */
  fill?: string;
  /** The pointed jewels in the middle of the upper and lower edge. */
  jewels?: boolean;
  /** Drawn on the ground, cut to the box. */
  inside?: string;
}

const dyeOf = (quality: Quality | Dye) => (typeof quality === 'string' ? QUALITY[quality] : quality);

export const qualityGround = (quality: Quality | Dye) => {
  const { light, base, deep } = dyeOf(quality);
  return radial([mix(light, base, 0.45), `${mix(base, deep, 0.35)}@.55`, deep], 0.5, 0.42, 0.75);
};

/** A box in a quality's colour: its ground and the frame around it. */
export function qualityFrame(
  x: number,
  y: number,
  width: number,
  height: number,
  quality: Quality | Dye,
  look: FrameLook = {},
): string {
  const { radius = Math.max(7, width * 0.09), fill = qualityGround(quality), inside = '' } = look;
  return (
    piece(notched(width, height, radius, x, y), { fill, inlineWidth: 0, rim: 3.4, rimColour: RIM, inside }) +
    qualityBorder(x, y, width, height, quality, { ...look, radius })
  );
}

/** The frame alone: for boxes whose picture lies between ground and frame. */
export function qualityBorder(
  x: number,
  y: number,
  width: number,
  height: number,
  quality: Quality | Dye,
  { radius = Math.max(7, width * 0.09), jewels = true }: FrameLook = {},
): string {
  const { light, base, deep } = dyeOf(quality);
  const band =
    `<path d="${notched(width - 7, height - 7, radius - 1, x + 3.5, y + 3.5)}" fill="none" ` +
    `stroke="${linear([light, base, deep, base], 0, 0, 0.6, 1)}" stroke-width="4.6"/>` +
    `<path d="${notched(width - 13, height - 13, radius - 2, x + 6.5, y + 6.5)}" fill="none" stroke="${RIM}" ` +
    `stroke-width="1.2" ` +
    `opacity=".8"/>`;
  const pins = jewels
    ? [y + 2.5, y + height - 2.5]
        .map((middle) => `<path d="${diamond(x + width / 2, middle, 8, 5)}" fill="${light}" stroke="${RIM}" stroke-width="1.6"/>`)
        .join('')
    : '';
  return band + pins;
}
