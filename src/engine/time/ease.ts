/** Maps the share of time that has passed to the share of the way: 0 to 0, 1 to 1. */
export type Easing = (share: number) => number;

const OVERSHOOT = 1.70158;

const out =
  (power: number): Easing =>
  (t) =>
    1 - (1 - t) ** power;

function bounceOut(t: number): number {
  if (t < 1 / 2.75) return 7.5625 * t * t;
  if (t < 2 / 2.75) return 7.5625 * (t - 1.5 / 2.75) ** 2 + 0.75;
  if (t < 2.5 / 2.75) return 7.5625 * (t - 2.25 / 2.75) ** 2 + 0.9375;
  return 7.5625 * (t - 2.625 / 2.75) ** 2 + 0.984375;
}

/** Steps back before it starts and runs past the end before it rests. */
function backInOut(t: number): number {
  const s = OVERSHOOT * 1.525;
  const u = t * 2;
  if (u < 1) return 0.5 * (u * u * ((s + 1) * u - s));
  return 0.5 * ((u - 2) ** 2 * ((s + 1) * (u - 2) + s) + 2);
}

export const ease = {
  linear: ((t) => t) as Easing,
  sineOut: ((t) => Math.sin((t * Math.PI) / 2)) as Easing,
  sineInOut: ((t) => (1 - Math.cos(t * Math.PI)) / 2) as Easing,
  quadOut: out(2),
  cubicOut: out(3),
  quintOut: out(5),
  quintIn: ((t) => t ** 5) as Easing,
  circOut: ((t) => Math.sqrt(1 - (t - 1) ** 2)) as Easing,
  backIn: ((t) => t * t * ((OVERSHOOT + 1) * t - OVERSHOOT)) as Easing,
  backOut: ((t) => (t - 1) ** 2 * ((OVERSHOOT + 1) * (t - 1) + OVERSHOOT) + 1) as Easing,
  backInOut: backInOut as Easing,
  bounceOut: bounceOut as Easing,
};
