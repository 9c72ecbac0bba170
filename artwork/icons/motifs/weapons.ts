/*
 * Draws weapons as SVG markup in two stages. A forge function builds the upright weapon from a
 * finish and a dye, using shared helpers for blades, metal fittings, poles, grips, tassels and
 * jewels; then `laid` tilts, shifts and scales the result and passes it to `shine`. The tier is
 * resolved to a finish once per drawing and handed down, so helpers take their metal colours from
 * it and leave out tassel, jewel or engraving when the finish lacks them. Parts are joined from
 * back to front, with collars and guards late because they hide the seams.
 */
import { COLOUR, darker, lighter } from '../../kit/colours';
import { piece, type PieceLook, place, radial } from '../../kit/svg';
import { type Finish, finishOf, shine } from '../finish';
import type { Drawing } from '../look';
import { bead, cord, jewel, line } from '../strokes';

/**
 * A forge returns bare markup for an upright weapon and leaves the tilt and `shine` to `laid`.
 * Because `crossed` both takes and returns a forge, a pair can go wherever a single weapon can.
 */
type Forge = (finish: Finish, dye: string) => string;

/** Weapons are drawn upright, point up, some 130 long, and laid across their box so that they fill it and no more. */
const laid =
  (forge: Forge, { rotate = 42, x = 0, y = 0, scale = 1 } = {}): Drawing =>
  (tier = 3, dye = '#b3261e') => {
    // The same finish goes to the forge and to `shine`, so metal and outer effect belong to one
    // tier.
    const finish = finishOf(tier);
    return shine(finish, place(x, y, forge(finish, dye), { rotate, scale }));
  };

/**
 * Engraving settings are spread in when the finish has an engraving; spreading a missing one adds
 * nothing. `look` comes last, so a caller can override any of the settings above it.
 */
const blade = (finish: Finish, path: string, look: PieceLook = {}) =>
  piece(path, {
    fill: finish.blade,
    inline: finish.bladeLine,
    inlineWidth: 1.5,
    rim: 3,
    ...(finish.engraving && {
      pattern: finish.engraving,
      patternColour: finish.bladeVein,
      patternOpacity: 0.4,
      patternScale: 0.7,
      patternWidth: 1.6,
    }),
    ...look,
  });

/**
 * Metal that isn't a cutting edge: it takes the fitting colours of the finish and is never
 * engraved by it. As with `blade`, `look` wins over the defaults.
 */
const fitting = (finish: Finish, path: string, look: PieceLook = {}) =>
  piece(path, { fill: finish.fitting, inline: finish.fittingLine, inlineWidth: 1, rim: 2.6, ...look });

/**
 * (x, y) is the knot, and the hair hangs down from it and turns about it. The hem is a zigzag
 * around `length`: 24 gives corners at 24, notches at 21 and a middle tip at 27. A finish without
 * a tassel yields an empty string, so forges can add the result without a check.
 */
const tassel = (finish: Finish, x: number, y: number, dye: string, length = 24, rotate = 0) =>
  finish.hasTassel
    ? place(
        x,
        y,
        piece(`M-3,0H3L8,${length}L4,${length - 3}L0,${length + 3}L-4,${length - 3}L-8,${length}Z`, {
          colour: dye,
          inlineWidth: 0,
          rim: 2.4,
        }) +
          line(`M0,6V${length - 4}M-3,8L-4.6,${length - 5}M3,8L4.6,${length - 5}`, lighter(dye, 0.5), 1.1) +
          bead(0, 0, 4, COLOUR.gold, 2),
        { rotate },
      )
    : '';

/** A pole from `top` to `bottom` with rings. */
const pole = (finish: Finish, top: number, bottom: number, dye: string) =>
  cord(`M0,${top}V${bottom}`, darker(dye, 0.35), 5.4) +
  line(`M-1.4,${top}V${bottom}`, lighter(dye, 0.5), 1.3, 0.8) +
  [bottom - 3, bottom - 26].map((y) => fitting(finish, `M-5.4,${y - 4}H5.4V${y + 4}H-5.4Z`, { inlineWidth: 0, rim: 2 })).join('');

/**
 * Gives an empty string when the finish has no jewel, so a forge needs no test of its own.
 */
const jewelled = (finish: Finish, x: number, y: number, radius: number) =>
  finish.jewel ? jewel(x, y, radius, finish.jewel) : '';

/**
 * The two wrappings reach down to `top + 16`, so a grip must be longer than that. The pommel is
 * centred 3 below `bottom`: a grip from 32 to 52 has it at 55.
 */
const grip = (finish: Finish, top: number, bottom: number, dye: string) =>
  piece(`M-4.6,${top}H4.6V${bottom}H-4.6Z`, { colour: darker(dye, 0.3), inlineWidth: 0, rim: 2.6 }) +
  line(`M-4,${top + 5}L4,${top + 9}M-4,${top + 12}L4,${top + 16}`, lighter(dye, 0.55), 1.5) +
  bead(0, bottom + 3, 5, COLOUR.gold, 2.4);

function straightSword(finish: Finish, dye: string): string {
  // Both guards have to cover y 24, where the blade ends, and 32, where the grip starts. From tier
  // 4 the guard also grows wings, out to about 25 each side.
  const guard =
    finish.tier < 4
      ? 'M-17,24C-9,19 9,19 17,24L14,33H-14Z'
      : 'M-24,18C-17,25 -9,21 0,19C9,21 17,25 24,18C25,29 16,35 8,34H-8C-16,35 -25,29 -24,18Z';
  // Blade and grip leave a gap of 8 between them, closed by the guard, which is therefore painted
  // after both. The jewel sits on the guard and comes last.
  return (
    blade(finish, 'M0,-66C8,-57 8.6,-51 8.4,-44L7.6,24H-7.6L-8.4,-44C-8.6,-51 -8,-57 0,-66Z') +
    line('M0,-54V18', finish.bladeVein, 1.8) +
    grip(finish, 32, 52, dye) +
    tassel(finish, 0, 58, dye, 18) +
    fitting(finish, guard) +
    jewelled(finish, 0, 27, 4.6)
  );
}

function sabre(finish: Finish, dye: string): string {
  // A piece of path spliced into the blade's back edge: nothing below tier 3, one spur at 3 and 4,
  // two from 5. It must begin with a command and end at a point from which the following curve can
  // run on to the tip.
  const back = finish.tier < 3 ? '' : finish.tier < 5 ? 'L-9,-8L-16,-12L-11,-22' : 'L-9,4L-17,0L-11,-10L-19,-16L-11,-26';
  // The guard hides the foot of the blade and the top of the grip. A squared cap then goes over
  // most of the round pommel that `grip` draws, and the tassel's knot over the cap.
  return (
    blade(finish, `M-7,24${back}C-11,-40 -4,-58 18,-68C27,-42 22,-6 11,24Z`) +
    line('M4,18C6,-12 8,-38 15,-54', finish.bladeVein, 1.8) +
    grip(finish, 32, 52, dye) +
    fitting(finish, 'M-16,22H19L15,33H-12Z') +
    jewelled(finish, 2, 28, 4.2) +
    fitting(finish, 'M-7,50H8V58H-7Z') +
    tassel(finish, 0, 58, dye, 16)
  );
}

function spear(finish: Finish, dye: string): string {
  // Two mirrored side blades from tier 4 upwards, held back in a string so that they can be
  // painted beneath the main head.
  const barbs =
    finish.tier < 4
      ? ''
      : blade(finish, 'M-5,-14C-21,-16 -28,-30 -25,-46C-20,-34 -12,-30 -4,-30Z') +
        blade(finish, 'M5,-14C21,-16 28,-30 25,-46C20,-34 12,-30 4,-30Z');
  // The socket covers y -18 to -5 and is painted last, hiding the top of the pole at -14, the foot
  // of the head at -16 and part of the tassel's knot, so the hair seems to spring from under it.
  return (
    pole(finish, -14, 66, dye) +
    tassel(finish, 0, -8, dye, 24) +
    barbs +
    blade(finish, 'M0,-72C19,-52 16,-34 7,-16H-7C-16,-34 -19,-52 0,-72Z') +
    line('M0,-62V-22', finish.bladeVein, 1.8) +
    fitting(finish, 'M-9,-18H9L7,-5H-7Z')
  );
}

function halberd(finish: Finish, dye: string): string {
  // `side` multiplies the x values alone, so 1 gives the crescent on the right and -1 its mirror
  // image: the upper horn at (33, -64) moves to (-33, -64).
  const moon = (side: number) =>
    `M${7 * side},-36L${16 * side},-38C${13 * side},-50 ${21 * side},-60 ${33 * side},-64` +
    `C${28 * side},-48 ${28 * side},-26 ${35 * side},-10C${23 * side},-13 ${14 * side},-20 ${16 * side},-28L${7 * side},-26Z`;
  // From tier 3 a second crescent balances the first. Their roots start 7 from the axis, and the
  // long socket is at least that wide at their height, so it hides them.
  return (
    pole(finish, -20, 66, dye) +
    tassel(finish, 0, -8, dye, 24) +
    blade(finish, moon(1)) +
    (finish.tier > 2 ? blade(finish, moon(-1)) : '') +
    blade(finish, 'M0,-70C11,-54 10,-38 5,-22H-5C-10,-38 -11,-54 0,-70Z') +
    line('M0,-60V-40', finish.bladeVein, 1.8) +
    fitting(finish, 'M-9,-40H9L7,-10H-7Z') +
    jewelled(finish, 0, -26, 4.4)
  );
}

/**
 * A single broad blade that leans to the right, with its point at x 25. The collar follows the
 * tassel and blade, covering the blade's foot at y 2 and the top of the pole at 0.
 */
function glaive(finish: Finish, dye: string): string {
  return (
    pole(finish, 0, 66, dye) +
    tassel(finish, 0, 12, dye, 22) +
    blade(finish, 'M-7,2C-19,-26 -15,-56 25,-70C21,-60 24,-54 31,-49C23,-46 20,-40 23,-33C20,-18 14,-6 9,2Z') +
    line('M1,-6C-5,-26 2,-46 17,-58', finish.bladeVein, 2) +
    fitting(finish, 'M-14,0C-6,-9 8,-9 16,0L9,14H-8Z') +
    jewelled(finish, 1, 3, 4.6)
  );
}

/**
 * The vein is bent by hand to follow the waves of the blade, so a new outline needs a new vein.
 * The collar hides the blade's foot at y -4.
 */
const snakeSpear = (finish: Finish, dye: string) =>
  pole(finish, -8, 66, dye) +
  tassel(finish, 0, 0, dye, 24) +
  blade(
    finish,
    'M2,-74C17,-62 18,-52 8,-44C2,-37 19,-31 17,-21C15,-12 8,-10 8,-4H-8C-9,-14 -16,-18 -14,-28C-9,-37 -20,-42 ' +
      '-16,-53C-13,-62 -4,-64 2,-74Z',
  ) +
  line('M1,-62C6,-54 -7,-50 -4,-42C0,-34 6,-28 0,-10', finish.bladeVein, 1.8) +
  fitting(finish, 'M-10,-8H10L8,4H-8Z');

/**
 * The side prongs come before the middle one, which covers their roots. Its point at y -72 stands
 * 10 above theirs.
 */
const trident = (finish: Finish, dye: string) =>
  pole(finish, -16, 66, dye) +
  tassel(finish, 0, -8, dye, 22) +
  blade(finish, 'M-6,-20C-26,-22 -30,-42 -24,-62C-18,-46 -14,-40 -5,-38Z') +
  blade(finish, 'M6,-20C26,-22 30,-42 24,-62C18,-46 14,-40 5,-38Z') +
  blade(finish, 'M0,-72C12,-56 10,-38 6,-20H-6C-10,-38 -12,-56 0,-72Z') +
  line('M0,-62V-26', finish.bladeVein, 1.8) +
  fitting(finish, 'M-10,-22H10L7,-9H-7Z');

/**
 * The pole runs up through the head to y -62. What lies behind the edge depends on the tier: a
 * flat block below 4, a second hooked blade from 4 on. The collar is 9 wide each side and hides
 * the roots of both at 5.
 */
const axe = (finish: Finish, dye: string) =>
  pole(finish, -62, 62, dye) +
  tassel(finish, 0, 2, dye, 22) +
  blade(finish, 'M5,-50C20,-46 32,-56 39,-66C50,-44 48,-18 36,2C29,-10 17,-16 5,-14Z') +
  line('M34,-50C39,-38 39,-22 33,-8', finish.bladeVein, 1.8) +
  blade(
    finish,
    finish.tier < 4
      ? 'M-5,-46L-19,-50V-14L-5,-18Z'
      : 'M-5,-46C-16,-46 -25,-52 -31,-60C-38,-42 -37,-22 -29,-4C-22,-14 -14,-18 -5,-18Z',
  ) +
  fitting(finish, 'M-9,-54H9V-10H-9Z') +
  jewelled(finish, 0, -32, 5);

/**
 * The head is a fitting, not a blade, so it takes the fitting colours and no engraving. It spans y
 * -68 to -2, which puts the jewel at its middle, -35.
 */
const hammer = (finish: Finish, dye: string) =>
  pole(finish, -20, 60, dye) +
  tassel(finish, 0, 12, dye, 20) +
  fitting(finish, 'M0,-68C24,-68 32,-50 32,-34C32,-16 22,-2 0,-2C-22,-2 -32,-16 -32,-34C-32,-50 -24,-68 0,-68Z', {
    inlineWidth: 1.8,
    rim: 3.2,
  }) +
  line('M0,-65V-5M-18,-60C-8,-44 -8,-26 -18,-10M18,-60C8,-44 8,-26 18,-10', COLOUR.goldDeep, 2.6) +
  fitting(finish, 'M-10,-5H10L7,7H-7Z') +
  jewelled(finish, 0, -35, 7);

/**
 * Six flared rings 11 high stand 13 apart, leaving gaps of 2. Each is half a unit wider per side
 * than the one above: the lower edge reaches 8 from the axis at the top and 10.5 at the last.
 * There is no pole, as the rings form the shaft.
 */
const mace = (finish: Finish, dye: string) =>
  [-60, -47, -34, -21, -8, 5]
    .map((y, i) => fitting(finish, `M${-8 - i * 0.5},${y + 11}L${-5 - i * 0.5},${y}H${5 + i * 0.5}L${8 + i * 0.5},${y + 11}Z`))
    .join('') +
  fitting(finish, 'M-5,-58C-5,-68 5,-68 5,-58Z') +
  grip(finish, 26, 48, dye) +
  fitting(finish, 'M-17,16C-8,12 8,12 17,16L13,26H-13Z') +
  jewelled(finish, 0, 20, 4.4) +
  tassel(finish, 0, 54, dye, 18);

/**
 * The wood is always brown, and the dye reaches just the tassels. Unlike `jewelled`, this one
 * falls back to a green stone, because the head would look empty without it. The tassels turn 10
 * and -10 degrees, which swings their tails outwards.
 */
const staff = (finish: Finish, dye: string) =>
  pole(finish, -40, 66, '#8a5a2c') +
  [-20, -2, 16, 34].map((y) => line(`M-4,${y}H4`, '#3a2212', 2)).join('') +
  fitting(finish, 'M0,-70C17,-70 23,-54 15,-43C9,-35 -9,-35 -15,-43C-23,-54 -17,-70 0,-70Z') +
  jewel(0, -53, 8.6, finish.jewel ?? '#3fa583') +
  tassel(finish, -5, -36, dye, 26, 10) +
  tassel(finish, 5, -36, dye, 26, -10);

/**
 * The string is painted first so that the limbs cover its ends. The lower half mirrors the upper
 * about y 0, so a change to one limb must be repeated in the other with y negated.
 */
const bow = (finish: Finish, dye: string) =>
  line('M-24,-58V58', '#fff6dc', 2.2) +
  piece(
    'M-26,-64C-8,-62 2,-48 8,-32C13,-19 4,-9 4,0C4,9 13,19 8,32C2,48 -8,62 -26,64C-16,52 -8,44 -4,30C0,18 -9,9 -9,0C-9,-9 ' +
      '0,-18 -4,-30C-8,-44 -16,-52 -26,-64Z',
    { colour: dye, rim: 3 },
  ) +
  fitting(finish, 'M-10,-12H6V12H-10Z') +
  fitting(finish, 'M2,-40L12,-36L9,-24L-1,-28Z') +
  fitting(finish, 'M2,40L12,36L9,24L-1,28Z') +
  jewelled(finish, -2, 0, 4.6);

/** Lies across the bow, pointing right. */
const arrow = (finish: Finish, dye: string) =>
  cord('M-56,0H34', '#d9b07a', 2.6) +
  blade(finish, 'M58,0L30,-10L35,0L30,10Z') +
  piece('M-60,-9L-40,0L-60,9L-52,0Z', { colour: dye, inlineWidth: 0.8, rim: 2.2 });

/**
 * The arrow goes over the grip of the bow. At scale 0.84 and shifted by -4, its point lands at x
 * 58 * 0.84 - 4 = 44.72.
 */
const drawnBow = (finish: Finish, dye: string) => bow(finish, dye) + place(-4, 0, arrow(finish, dye), { scale: 0.84 });

/**
 * The string dips to (0, 26), and the stock painted after it hides the bend. The bolt is one path,
 * shaft and head together, laid over the front fitting.
 */
const crossbow = (finish: Finish, dye: string) =>
  line('M-50,-14L0,26L50,-14', '#fff6dc', 2) +
  piece('M-54,-12C-34,-40 34,-40 54,-12C32,-28 -32,-28 -54,-12Z', { colour: dye, rim: 3 }) +
  piece('M-8,-44H8L9,54C4,60 -4,60 -9,54Z', { colour: '#7a4a24', rim: 3 }) +
  fitting(finish, 'M-12,-34H12V-20H-12Z') +
  fitting(finish, 'M-12,20H12V34H-12Z') +
  blade(finish, 'M0,-66L9,-46L4,-48V14H-4V-48L-9,-46Z') +
  jewelled(finish, 0, 27, 4.4);

/**
 * Seven feathers turn about (0, 18) in steps of 20 degrees, each overlapping the one to its left.
 * Two alternating whites keep neighbours apart, and the dye shows on the tips. The collar goes on
 * afterwards because it covers the feet of the feathers.
 */
const featherFan = (finish: Finish, dye: string) =>
  [-60, -40, -20, 0, 20, 40, 60]
    .map((angle, i) =>
      place(
        0,
        18,
        piece('M-4,-14C-17,-42 -17,-66 0,-82C17,-66 17,-42 4,-14Z', {
          colour: i % 2 ? '#f3ead6' : '#fffaf0',
          inlineWidth: 0,
          rim: 2.6,
        }) +
          line('M0,-20V-70', '#b9a98a', 1.5) +
          `<path d="M0,-81C8,-73 12,-65 12,-58C4,-63 -4,-63 -12,-58C-12,-65 -8,-73 0,-81Z" fill="${dye}"/>`,
        { rotate: angle, scale: 0.86 },
      ),
    )
    .join('') +
  grip(finish, 18, 44, dye) +
  fitting(finish, 'M-19,14C-10,-2 10,-2 19,14L7,26H-7Z') +
  jewelled(finish, 0, 14, 5) +
  tassel(finish, 0, 48, dye, 20);

/**
 * The screen is painted over the top of the grip, and the small collar then covers the joint.
 * Branches come before blossoms, which hide the ends of the strokes; each blossom is a dyed bead
 * with a pale centre.
 */
const roundFan = (finish: Finish, dye: string) =>
  grip(finish, 22, 50, dye) +
  tassel(finish, 0, 54, dye, 18) +
  piece('M0,-64C28,-64 40,-42 38,-20C36,4 20,24 0,26C-20,24 -36,4 -38,-20C-40,-42 -28,-64 0,-64Z', {
    colour: lighter(dye, 0.72),
    inline: dye,
    inlineWidth: 2.6,
    rim: 3.2,
  }) +
  line('M-20,8C-8,-8 6,-20 22,-40M-4,-10C-10,-22 -8,-30 -4,-36M8,-22C16,-20 22,-22 26,-26', '#6b4a2c', 2.4) +
  [
    [22, -40],
    [-5, -38],
    [27, -24],
    [-18, 4],
    [6, -26],
  ]
    .map(([x, y]) => bead(x, y, 5, dye, 1.6) + `<circle cx="${x}" cy="${y}" r="1.8" fill="#fff0c0"/>`)
    .join('') +
  fitting(finish, 'M-8,20H8L6,30H-6Z');

/**
 * The tube is always green, so the dye shows in the tassel alone. Bands and holes lie at fixed
 * heights that don't overlap: the band at 26 covers 22 to 30, between holes at 14 and 36.
 */
const flute = (finish: Finish, dye: string) =>
  cord('M0,-60V58', '#3f8f63', 10) +
  line('M-3,-60V58', '#bfe8c4', 2, 0.8) +
  [-44, -14, 26, 52].map((y) => fitting(finish, `M-7.4,${y - 4}H7.4V${y + 4}H-7.4Z`, { inlineWidth: 0.8, rim: 2 })).join('') +
  [-32, -4, 5, 14, 36].map((y) => `<circle cx="1" cy="${y}" r="2.7" fill="#12301f"/>`).join('') +
  tassel(finish, 0, 58, dye, 22);

/**
 * Played upright, with a body that is always brown; the dye goes to the two tassels. The upper
 * bridge is painted across the strings, so it must follow them.
 */
const zither = (finish: Finish, dye: string) =>
  piece('M-18,-62C-6,-68 8,-68 18,-62L20,18C14,24 14,30 20,36L17,60C8,66 -8,66 -17,60L-20,36C-14,30 -14,24 -20,18Z', {
    colour: '#7a3a22',
    rim: 3.2,
  }) +
  [-9, -4.5, 0, 4.5, 9].map((x) => line(`M${x},-56V54`, '#ffe6a6', 1.1)).join('') +
  fitting(finish, 'M-16,-50H16V-43H-16Z', { inlineWidth: 0, rim: 2 }) +
  [-30, -14, 2, 16].map((y) => bead(-14, y, 1.9, '#fff6dc', 0.8)).join('') +
  tassel(finish, -6, 58, dye, 18) +
  tassel(finish, 6, 58, dye, 18);

/**
 * The flame keeps its own colours, and the dye tints the pole. The collar from y -27 to -8 hides
 * both the base of the flame at -22 and the top of the pole at -14.
 */
const torch = (finish: Finish, dye: string) =>
  pole(finish, -14, 62, dye) +
  piece(
    'M2,-76C14,-62 8,-54 18,-46C22,-52 20,-56 18,-60C32,-48 30,-26 12,-22H-12C-30,-26 -32,-42 -22,-54' +
      'C-22,-48 -18,-45 -14,-45C-18,-58 -8,-66 2,-76Z',
    { fill: radial(['#fff3c0', '#ffb23a', '#d8401c'], 0.5, 0.75, 0.7), inline: '#ffe9a8', inlineWidth: 1.4, rim: 3 },
  ) +
  fitting(finish, 'M-15,-27H15L8,-8H-8Z');

/** Two of a kind. */
const crossed =
  (forge: Forge): Forge =>
  (finish, dye) => {
    // The weapon is built once and its markup placed twice, so the two are identical. It has to
    // arrive upright, since the tilts of -40 and 40 are set here.
    const weapon = forge(finish, dye);
    return place(-3, 4, weapon, { rotate: -40, scale: 0.86 }) + place(3, 4, weapon, { rotate: 40, scale: 0.86 });
  };

/**
 * Five knives share a pivot at (0, 44) and fan out in steps of 22 degrees. Within each, y is
 * measured from that pivot, so the middle point ends at 44 - 86 = -42.
 */
const knives = (finish: Finish, dye: string) =>
  [-44, -22, 0, 22, 44]
    .map((rotate) =>
      place(
        0,
        44,
        blade(finish, 'M0,-86C9,-72 8,-58 6,-44H-6C-8,-58 -9,-72 0,-86Z') +
          line('M0,-76V-48', finish.bladeVein, 1.4) +
          piece('M-4,-44H4V-24H-4Z', { colour: dye, inlineWidth: 0, rim: 2.4 }) +
          bead(0, -22, 4, COLOUR.gold, 2),
        { rotate },
      ),
    )
    .join('');

/**
 * The dyed board carries a face made as a fitting, so the face changes metal with the tier while
 * its red eyes stay the same. The features and the jewel must follow the face, or it would cover
 * them.
 */
const shield = (finish: Finish, dye: string) =>
  piece('M0,-46C16,-40 30,-38 40,-36C42,-2 32,28 0,46C-32,28 -42,-2 -40,-36C-30,-38 -16,-40 0,-46Z', {
    colour: dye,
    pattern: 'scale',
    rim: 3.4,
    inlineWidth: 3,
  }) +
  fitting(
    finish,
    'M-10,-20C-16,-24 -24,-32 -27,-30C-27,-20 -24,-14 -22,-10C-26,2 -20,14 -12,20L-8,12L0,16L8,12L12,20C20,14 26,2 ' +
      '22,-10C24,-14 27,-20 27,-30C24,-32 16,-24 10,-20C4,-23 -4,-23 -10,-20Z',
  ) +
  line('M-16,-10L-5,-5M16,-10L5,-5M-6,6C-3,2 3,2 6,6M0,-12V2', '#5a2c10', 3) +
  bead(-9, -3, 2.2, '#e2322c', 1) +
  bead(9, -3, 2.2, '#e2322c', 1) +
  jewelled(finish, 0, -16, 4);

/**
 * `laid` runs here as the module loads, but it just returns functions; forging waits until one is
 * called. Tilt, shift and scale are set per weapon, since a shape heavy on one side would sit off
 * centre with the defaults. Entries that are already symmetric or bring their own tilt, such as
 * the crossed pairs, use `rotate: 0`. The zither is scaled twice, 0.86 * 0.97, or about 0.83.
 * `RELICS` has a `zither` key too, so the two maps can't be merged without losing one.
 */
export const WEAPONS = {
  sword: laid(straightSword, { x: 6, y: -6 }),
  sabre: laid(sabre, { x: -1, y: -9, scale: 0.97 }),
  spear: laid(spear, { x: -2, y: 2 }),
  halberd: laid(halberd, { x: -9, y: 8, scale: 0.91 }),
  glaive: laid(glaive, { x: -8, y: -5, scale: 0.97 }),
  snakeSpear: laid(snakeSpear),
  trident: laid(trident, { x: -5, y: 5, scale: 0.97 }),
  axe: laid(axe, { rotate: 36, x: -14, y: 6, scale: 0.93 }),
  hammer: laid(hammer, { x: -6, y: 5 }),
  mace: laid(mace, { x: 4, y: -4 }),
  staff: laid(staff, { rotate: 36, x: -3, y: 2, scale: 0.95 }),
  torch: laid(torch, { x: -3, y: 3 }),
  bow: laid(drawnBow, { rotate: -40, x: 11, y: -11 }),
  crossbow: laid(crossbow, { rotate: 36 }),
  featherFan: laid(featherFan, { rotate: 24, x: -6, y: -5, scale: 0.93 }),
  roundFan: laid(roundFan, { rotate: 24, x: -5, y: -3, scale: 0.85 }),
  flute: laid(flute, { x: 7, y: -7, scale: 0.97 }),
  zither: laid((finish, dye) => place(0, -4, zither(finish, dye), { scale: 0.86 }), { rotate: 34, scale: 0.97 }),
  twinSwords: laid(crossed(straightSword), { rotate: 0, y: -8 }),
  twinHalberds: laid(crossed(halberd), { rotate: 0, y: 3, scale: 0.93 }),
  twinHammers: laid(crossed(hammer), { rotate: 0 }),
  knives: laid(knives, { rotate: 0, scale: 0.93 }),
  shield: laid(shield, { rotate: 0 }),
};
