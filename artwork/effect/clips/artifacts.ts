import {
  breath,
  crescent,
  easeIn,
  easeOut,
  type EffectClip,
  effects,
  EMBER,
  faded,
  INK,
  light,
  loop,
  mixed,
  once,
  path,
  radial,
  randomFrom,
  rays,
  ring,
  SPARK,
  splash,
  TURN,
  twinkle,
} from '../drawing';

/** Light gathers over the cavern and bursts. It is shown four times as large. */
const found = (): EffectClip => ({
  width: 300,
  height: 300,
  resolution: 0.6,
  frameRate: 18,
  moments: once(17, (time) => {
    if (time < 0.45) {
      const near = easeIn(time / 0.45);
      const outer = mixed(140, 26, near);
      return (
        light(mixed(14, 74, near), '#ffb84a', mixed(0.3, 1, near)) +
        [0, 90, 180, 270]
          .map((start) => crescent(outer, start + near * 260, start + near * 260 + 80, mixed(5, 14, near), '#ffe6a6'))
          .join('') +
        splash(18, outer * 0.8, outer * 1.05, mixed(3, 1.4, near), ['#fff7d0', '#ffc95a'], 14)
      );
    }
    const out = easeOut((time - 0.45) / 0.55);
    const thin = 1 - out;
    return faded(
      Math.min(1, thin * 2.6),
      rays({ count: 22, from: out * 56, to: mixed(50, 148, out), width: 13 * thin + 2, colour: INK, seed: 3 }) +
        rays({ count: 20, from: out * 64, to: mixed(44, 134, out), width: 11 * thin + 1, colour: EMBER, seed: 7 }) +
        rays({ count: 16, from: out * 48, to: mixed(34, 110, out), width: 10 * thin + 1, colour: SPARK, seed: 11 }) +
        light(mixed(74, 110, out), '#ffc95a', thin) +
        ring(mixed(26, 140, out), 10 * thin, '#fff0b8'),
    );
  }),
});

/** Light rises from the ledge below an artifact; its origin is the ledge. Shown twice as large. */
const ledge = (): EffectClip => {
  const random = randomFrom(8);
  const motes = Array.from({ length: 9 }, () => ({ x: (random() - 0.5) * 84, start: random(), size: 2 + random() * 2.4 }));
  return {
    width: 130,
    height: 120,
    originY: 96,
    frameRate: 12,
    moments: loop(12, (time) => {
      const glowing = 0.5 + breath(time) * 0.3;
      const pillar = path`<path d="M-46,0L-34,-84H34L46,0A46,13 0 0 1 -46,0Z" fill="${radial([`#ffe9ae@0@${glowing.toFixed(2)}`, '#ffc95a@1@0'], 0.5, 1, 0.95)}"/>`;
      return (
        pillar +
        path`<ellipse rx="${44 + breath(time) * 4}" ry="${12 + breath(time)}" fill="none" stroke="#fff3c0" stroke-width="2" opacity="${glowing}"/>` +
        motes
          .map(({ x, start, size }) => {
            const age = (time + start) % 1;
            return faded(Math.sin(age * Math.PI), twinkle(x + Math.sin((age + start) * TURN) * 4, -age * 82, size * 2));
          })
          .join('')
      );
    }),
  };
};

export const jobs = effects({ 'artifacts/found': found, 'artifacts/ledge': ledge });
