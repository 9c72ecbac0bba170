/** The outlines of the interface, as path data with the top-left corner at (x, y). */

/** A box whose corners are cut by an inward quarter circle: the sign of everything made of lacquer and paper. */
export const notched = (width: number, height: number, radius: number, x = 0, y = 0) =>
  `M${x + radius},${y}H${x + width - radius}A${radius},${radius} 0 0 0 ${x + width},${y + radius}` +
  `V${y + height - radius}A${radius},${radius} 0 0 0 ${x + width - radius},${y + height}` +
  `H${x + radius}A${radius},${radius} 0 0 0 ${x},${y + height - radius}` +
  `V${y + radius}A${radius},${radius} 0 0 0 ${x + radius},${y}Z`;

export const rounded = (width: number, height: number, radius: number, x = 0, y = 0) =>
  `M${x + radius},${y}H${x + width - radius}A${radius},${radius} 0 0 1 ${x + width},${y + radius}` +
  `V${y + height - radius}A${radius},${radius} 0 0 1 ${x + width - radius},${y + height}` +
  `H${x + radius}A${radius},${radius} 0 0 1 ${x},${y + height - radius}` +
  `V${y + radius}A${radius},${radius} 0 0 1 ${x + radius},${y}Z`;

/** A rhombus around its centre. */
export const diamond = (cx: number, cy: number, halfWidth: number, halfHeight = halfWidth) =>
  `M${cx - halfWidth},${cy}L${cx},${cy - halfHeight}L${cx + halfWidth},${cy}L${cx},${cy + halfHeight}Z`;

/** A carved title board: its sides swing out in two waves, 12 beyond `width` at their tips. */
export function plaqueOutline(width: number, height: number, x = 0, y = 0): string {
  const left = x + 14,
    right = x + width - 14,
    bottom = y + height;
  const upper = y + height * 0.3,
    middle = y + height / 2,
    lower = y + height * 0.7;
  return (
    `M${left},${y}H${right}` +
    `C${right},${y + 10} ${right + 10},${y + 12} ${right + 26},${upper}` +
    `C${right + 16},${middle} ${right + 16},${middle} ${right + 26},${lower}` +
    `C${right + 10},${bottom - 12} ${right},${bottom - 10} ${right},${bottom}H${left}` +
    `C${left},${bottom - 10} ${left - 10},${bottom - 12} ${left - 26},${lower}` +
    `C${left - 16},${middle} ${left - 16},${middle} ${left - 26},${upper}` +
    `C${left - 10},${y + 12} ${left},${y + 10} ${left},${y}Z`
  );
}

/** A five-pointed star around (cx, cy). */
export function starOutline(cx: number, cy: number, radius: number, waist = 0.46): string {
  const corners = Array.from({ length: 10 }, (_, i) => {
    const angle = (i / 5 - 0.5) * Math.PI;
    const reach = i % 2 ? radius * waist : radius;
    return `${(cx + Math.cos(angle) * reach).toFixed(2)},${(cy + Math.sin(angle) * reach).toFixed(2)}`;
  });
  return `M${corners.join('L')}Z`;
}
