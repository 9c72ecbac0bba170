/** Free space between the field and the keyboard, in pixels of the page. */
const GAP = 12;

/** Lifts the game while the phone's keyboard would cover the field in the overlay that is being written in. */
export function stayAboveKeyboard(overlay: HTMLElement, canvas: HTMLElement): void {
  const seen = window.visualViewport;
  if (!seen) return;
  let lift = 0;
  /** The game doesn't slip away under a finger. */
  let isHeld = false;
  const hold = (held: boolean) => () => {
    isHeld = held;
    fit();
  };
  const fit = () => {
    if (isHeld) return;
    const field = document.activeElement;
    const bottom = overlay.contains(field) ? field!.getBoundingClientRect().bottom + lift + GAP : 0;
    lift = Math.max(bottom - seen.offsetTop - seen.height, 0);
    for (const layer of [canvas, overlay]) layer.style.transform = lift ? `translateY(${-lift}px)` : '';
  };
  for (const change of ['resize', 'scroll']) seen.addEventListener(change, fit);
  // While it is still there: a field that is taken away tells nobody else that it was left.
  overlay.addEventListener('blur', fit, true);
  canvas.addEventListener('pointerdown', hold(true));
  canvas.addEventListener('lostpointercapture', hold(false));
}
