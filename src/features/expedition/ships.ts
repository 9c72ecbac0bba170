import type { Picture } from '../../engine/ui/Picture';

/** Larger ships come later; further sizes are as large as the last. Their pictures are smaller than they are shown. */
const SHIPS = [
  { width: 212, height: 250 },
  { width: 248, height: 262 },
  { width: 284, height: 276 },
];

/** `size` counts from 0. */
export function showShip(picture: Picture, size: number, scale = 1): void {
  const { width, height } = SHIPS[size] ?? SHIPS.at(-1)!;
  picture.source = `hscb_icon_tb${size + 1}`;
  picture.setSize(width * scale, height * scale);
}
