/*
 * Draws the clips of a guild war as loops: a burning city, a clash of spears and a marching column
 * in two colours. Whatever moves takes its place from the loop's time, shifted by an offset of its
 * own, and returns to its start when the time wraps, so that no seam shows. Figures are stacked
 * from small builders, and what comes later in the markup covers what comes before.
 */
import {
  breath,
  type EffectClip,
  effects,
  faded,
  flame,
  light,
  loop,
  mixed,
  path,
  piece,
  place,
  randomFrom,
  TURN,
} from '../drawing';

/** Smoke and flames over a fallen city, which stands on the origin. */
const burningCity = (): EffectClip => {
  const random = randomFrom(29);
  // Listed from the outside to the middle, so that the middle flame is drawn last and stands in
  // front.
  const tongues = [-44, 40, -22, 20, 0].map((x) => ({
    x,
    y: mixed(-8, 8, random()),
    height: mixed(26, 40, random()),
    beat: random(),
  }));
  // Goes on with the random sequence the tongues have begun: another number of tongues changes the
  // smoke too.
  const smoke = Array.from({ length: 9 }, () => ({ x: mixed(-40, 40, random()), start: random(), size: mixed(9, 16, random()) }));
  return {
    width: 140,
    height: 130,
    originY: 92,
    frameRate: 12,
    moments: loop(
      12,
      (time) =>
        smoke
          .map(({ x, start, size }) => {
            // Wraps each puff by itself. With a start of 0.7, time 0.5 gives age 0.2: 13 units
            // risen, at an opacity of 0.29. The sine is 0 at both ends of a life, which hides the
            // jump back down.
            const age = (time + start) % 1;
            return faded(
              Math.sin(age * Math.PI) * 0.5,
              path`<circle cx="${x + age * 14}" cy="${-10 - age * 66}" r="${size * (0.7 + age * 0.8)}" fill="#3a302c"/>`,
            );
          })
          .join('') +
        light(46, '#ff8a30', 0.34, 0, -4) +
        tongues
          .map(({ x, y, height, beat }) => {
            const wave = Math.sin((time + beat) * TURN);
            return flame(x, y + 10, 20, height * (0.95 + wave * 0.18), 3 + wave * 5);
          })
          .join(''),
    ),
  };
};

const spear = (angle: number, colour: string) =>
  place(
    0,
    0,
    `<path d="M0,34V-22" stroke="#1c0f0b" stroke-width="7"/><path d="M0,34V-22" stroke="#a5622a" stroke-width="3.6"/>` +
      piece('M0,-42L7,-24L0,-16L-7,-24Z', { colour: '#eef2f4', inlineWidth: 0, rim: 2.4 }) +
      piece('M-6,-16H6L4,-4H-4Z', { colour, inlineWidth: 0, rim: 2 }),
    { rotate: angle },
  );

/** Two armies meet: spears cross and strike, and sparks fly between them. */
const armiesMeet = (): EffectClip => {
  const random = randomFrom(61);
  const sparks = Array.from({ length: 10 }, () => ({ turn: random() * TURN, reach: mixed(18, 40, random()), start: random() }));
  return {
    width: 110,
    height: 110,
    frameRate: 12,
    moments: loop(10, (time) => {
      // Drives both spears and the light, so that they strike together: at 14 the angles close
      // from 48 to 34 on either side.
      const blow = breath(time) * 14;
      return (
        `<circle r="34" fill="#2a120e" stroke="#1c0f0b" stroke-width="5"/><circle r="33" fill="none" stroke="#e3b15a" stroke-width="2.6"/>` +
        light(30 + blow, '#ffb04a', 0.5) +
        place(0, 4, spear(-48 + blow, '#2f62a8') + spear(48 - blow, '#c23a28'), { scale: 0.86 }) +
        sparks
          .map(({ turn, reach, start }) => {
            // A spark is fully faded at the end of its reach, so its return to the middle goes
            // unseen.
            const age = (time + start) % 1;
            const far = reach * age;
            return faded(
              1 - age,
              path`<circle cx="${Math.cos(turn) * far}" cy="${Math.sin(turn) * far - 10}" r="${3 * (1 - age) + 0.6}" fill="#ffe08e"/>`,
            );
          })
          .join('')
      );
    }),
  };
};

const spearman = (x: number, y: number, colour: string) =>
  place(
    x,
    y,
    `<path d="M8,2V-30" stroke="#1c0f0b" stroke-width="4"/><path d="M8,2V-30" stroke="#a5622a" stroke-width="1.8"/>` +
      piece('M8,-38L11,-29H5Z', { colour: '#eef2f4', inlineWidth: 0, rim: 1.6 }) +
      piece('M-8,0L-6,-15Q0,-19 6,-15L8,0Z', { colour, inlineWidth: 0, rim: 2.2 }) +
      piece('M-6,-17Q-6,-27 0,-28Q6,-27 6,-17Z', { colour: '#caa04a', inlineWidth: 0, rim: 2 }),
  );

/** Spearmen in pairs on the way to where the armies meet, their banner in the middle. */
const marching = (colour: string) => (): EffectClip => ({
  width: 64,
  height: 120,
  originY: 78,
  frameRate: 10,
  moments: loop(8, (time) => {
    // The absolute value makes two hops in a loop and keeps the feet from sinking below y. An
    // offset of 0.25 puts one man at the top, 4 units up, while the other touches the ground.
    const step = (beat: number) => -4 * Math.abs(Math.sin((time + beat) * TURN));
    const pair = (y: number, beat: number) => spearman(-14, y + step(beat), colour) + spearman(12, y + step(beat + 0.25), colour);
    // Bends just the control points of the cloth; its corners stay fixed to the pole.
    const wind = Math.sin(time * TURN) * 3;
    const banner =
      `<path d="M0,8V-50" stroke="#1c0f0b" stroke-width="4.6"/><path d="M0,8V-50" stroke="#ffe6a6" stroke-width="2"/>` +
      piece(path`M0,-50Q10,${-54 + wind} 22,-48V-30Q10,${-36 + wind} 0,-30Z`, { colour, inlineWidth: 0.8, rim: 2.2 });
    // From back to front: lower pairs cover those behind them, and the banner covers the first
    // pair.
    return pair(-14, 0) + banner + pair(8, 0.12) + pair(30, 0.25);
  }),
});

/**
 * The same two colours as the crossed spears in armiesMeet.
 */
export const jobs = effects({
  'guildwar/burning-city': burningCity,
  'guildwar/armies-meet': armiesMeet,
  'guildwar/own-column': marching('#2f62a8'),
  'guildwar/rival-column': marching('#c23a28'),
});
