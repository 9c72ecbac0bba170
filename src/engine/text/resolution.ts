/** Screen pixels per design unit: letters are drawn at this size, so that they stay sharp on every screen. */
let current = 1;
const listeners = new Set<() => void>();

export const textResolution = (): number => current;

/** Called when the screen or the scale of the game changes; labels draw themselves again. */
export function setTextResolution(pixelsPerUnit: number): void {
  // In steps, so that dragging a window's corner doesn't redraw every text at every pixel.
  const next = Math.min(Math.max(Math.ceil(pixelsPerUnit * 4) / 4, 1), 3);
  if (next === current) return;
  current = next;
  for (const redraw of [...listeners]) redraw();
}

export function onTextResolution(redraw: () => void): void {
  listeners.add(redraw);
}

export function offTextResolution(redraw: () => void): void {
  listeners.delete(redraw);
}
