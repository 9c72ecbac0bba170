/*
 * Draws body armour that grows richer with quality. worn wraps a cut function into a Drawing: it
 * finds the finish, lets the cut build its string, and passes the result to shine. The cuts share
 * mail for the dyed cloth or plates and fitting for the metal, and test finish.tier to add or swap
 * parts. Strings joined later lie on top, so the order in each return is part of the design.
 */
import { COLOUR, darker, lighter } from '../../kit/colours';
import { type PatternName, piece, type PieceLook, place } from '../../kit/svg';
import { type Finish, finishOf, shine } from '../finish';
import type { Drawing } from '../look';
import { bead, jewel, line } from '../strokes';

/** What covers the body by quality: hemp, hide, then plates ever finer. */
const MAIL: (PatternName | undefined)[] = [undefined, 'weave', 'lame', 'scale', 'shan', 'scale'];

/**
 * Tier 1 has no entry in MAIL, so the spread adds no pattern keys. Since look is spread last, a
 * caller can override whatever is set here, as the sleeves do with inlineWidth.
 */
const mail = (finish: Finish, path: string, dye: string, look: PieceLook = {}) =>
  piece(path, {
    colour: dye,
    rim: 3.2,
    inlineWidth: finish.tier < 3 ? 1.2 : 2,
    inline: finish.fittingLine,
    ...(MAIL[finish.tier - 1] && { pattern: MAIL[finish.tier - 1], patternOpacity: 0.75, patternScale: 0.9 }),
    ...look,
  });

const fitting = (finish: Finish, path: string, look: PieceLook = {}) =>
  piece(path, { fill: finish.fitting, inline: finish.fittingLine, inlineWidth: 1.2, rim: 2.8, ...look });

/**
 * The drawing must apply side as its horizontal scale and keep scaleY at 1, so that the copy flips
 * left to right and not upside down.
 */
const mirrored = (drawing: (side: 1 | -1) => string) => drawing(-1) + drawing(1);

/**
 * Tier 1 leaves early as a plain robe with crossed collar and cloth belt; the metal parts below it
 * are for tier 2 and up. Sleeves precede the body, which covers their inner edges, and shoulders
 * follow it. The belt of the robe is one path stroked twice, 7 wide in dark and 3.4 in light,
 * which leaves a dark edge of 1.8 on both sides.
 */
function breastplate(finish: Finish, dye: string): string {
  const { tier } = finish;
  const sleeves = mirrored((side) =>
    place(0, 0, mail(finish, 'M20,-34C34,-36 46,-24 50,-4L38,4L28,-8Z', darker(dye, 0.15), { inlineWidth: 1 }), {
      scale: side,
      scaleY: 1,
    }),
  );
  const body = mail(finish, 'M-22,-38C-8,-26 8,-26 22,-38L34,-30L28,0L32,40C12,48 -12,48 -32,40L-28,0L-34,-30Z', dye);
  if (tier === 1) {
    return (
      sleeves +
      body +
      line('M-18,-36L2,-4V42M18,-36L-8,0', lighter(dye, 0.5), 4) +
      line('M-29,12C-10,18 10,18 29,12', '#5a3a1e', 7) +
      line('M-29,12C-10,18 10,18 29,12', '#b98a52', 3.4)
    );
  }
  // The gems need finish.jewel, which is certain here because they appear from tier 4 and jewels
  // start at tier 3.
  const shoulders = mirrored((side) =>
    place(
      0,
      0,
      fitting(
        finish,
        tier < 4
          ? 'M22,-41C38,-43 48,-30 46,-12C38,-7 29,-10 25,-17C23,-26 20,-33 22,-41Z'
          : 'M20,-42C34,-50 46,-42 52,-48C52,-36 54,-20 46,-6C40,-8 36,-2 30,-6C24,-14 20,-30 20,-42Z',
      ) + (tier < 4 ? '' : line('M28,-34C36,-34 42,-28 42,-18', COLOUR.goldDeep, 2.4) + bead(34, -26, 3, finish.jewel!, 1.4)),
      { scale: side, scaleY: 1 },
    ),
  );
  // Nothing at tier 2, a round disc at 3 and 4, a pointed plate with a pale bead from 5. The disc
  // is made of two half arcs, because a single arc that ends where it starts draws nothing.
  const mirror =
    tier < 3
      ? ''
      : tier < 5
        ? fitting(finish, 'M-13,-8A13,13 0 0 0 13,-8A13,13 0 0 0 -13,-8Z') + jewel(0, -8, 6, finish.jewel)
        : fitting(finish, 'M0,-32L9,-25L20,-24L19,-12L26,-4L17,3L14,12L0,14L-14,12L-17,3L-26,-4L-19,-12L-20,-24L-9,-25Z') +
          bead(0, -8, 11, '#dceaf2', 2.4) +
          jewel(0, -8, 6.4, finish.jewel);
  const belt =
    fitting(finish, 'M-29,12H29L31,25H-31Z', { inlineWidth: 1 }) +
    (tier < 4 ? '' : fitting(finish, 'M-11,8L0,4L11,8V26L0,34L-11,26Z') + jewel(0, 18, 5, finish.jewel));
  // Only tier 6 has it, and it is joined first so that it stands behind the sleeves and body.
  const collar =
    tier < 6
      ? ''
      : mirrored((side) =>
          place(
            0,
            0,
            piece('M14,-36C22,-52 36,-52 44,-50C36,-44 34,-38 26,-32Z', { colour: '#d8402f', inlineWidth: 1, rim: 2.4 }),
            { scale: side, scaleY: 1 },
          ),
        );
  return collar + sleeves + body + shoulders + mirror + belt;
}

/**
 * The two legs leave a gap around the middle, from x -2 to 2, which the front panel covers; the
 * belt then hides the upper edges of legs and panel, and the buckle goes over the belt.
 */
function battleSkirt(finish: Finish, dye: string): string {
  const { tier } = finish;
  const leg = (side: 1 | -1) =>
    place(
      0,
      0,
      mail(finish, 'M2,-26H32C38,-4 42,20 46,36C34,46 20,46 6,40C5,18 4,-4 2,-26Z', dye) +
        (tier < 3 ? '' : fitting(finish, 'M7,30C20,36 34,35 45,28L46,38C34,47 20,47 6,41Z', { inlineWidth: 0.8, rim: 2.4 })),
      { scale: side, scaleY: 1 },
    );
  // Tier 1 gets a mere seam. Tiers 2 and 3 get a woven panel in a darker dye, and from tier 4 it
  // is red with coins whatever the dye.
  const front =
    tier === 1
      ? line('M0,-22V40', darker(dye, 0.5), 3)
      : piece('M-11,-22H11L14,34L0,46L-14,34Z', {
          colour: tier < 4 ? darker(dye, 0.35) : '#b3261e',
          pattern: tier < 4 ? 'weave' : 'coin',
          patternOpacity: 0.5,
          patternScale: 0.7,
          rim: 2.8,
          inlineWidth: 1.4,
        });
  const belt = fitting(finish, 'M-35,-38H35L36,-20H-36Z');
  // Centred on y -29, the middle of the belt, which runs from -38 to -20.
  const buckle =
    tier < 3
      ? line('M-6,-29H6', darker(dye, 0.6), 4)
      : fitting(
          finish,
          tier < 5 ? 'M-13,-42H13V-16H-13Z' : 'M-17,-40C-10,-50 10,-50 17,-40C20,-26 12,-14 0,-10C-12,-14 -20,-26 -17,-40Z',
        ) + jewel(0, -29, 6.4, finish.jewel);
  const studs = tier < 4 ? '' : [-28, 28].map((x) => bead(x, -29, 4, finish.jewel!, 1.8)).join('');
  return leg(-1) + leg(1) + front + belt + studs + buckle;
}

function boots(finish: Finish, dye: string): string {
  const { tier } = finish;
  // One boot, used twice below. The sole comes first so that the leg overlaps it. Parts build up
  // by tier: straps at 1, a metal cuff from 2, a plate with a jewel from 3, a metal toe from 5 and
  // a red wing at 6.
  const one =
    piece('M-17,30H24L22,40H-16Z', { fill: '#fff6df', inlineWidth: 0, rim: 2.8 }) +
    mail(finish, 'M-15,-40H11C12,-22 10,-8 11,4C20,10 32,14 30,31H-17C-16,8 -17,-16 -15,-40Z', dye) +
    (tier === 1
      ? line('M-14,-4L10,-12M-15,10L11,-2M-15,22L14,8', '#e3cfa0', 3)
      : fitting(finish, 'M-18,-44H14V-33H-18Z') +
        (tier < 3
          ? line('M-15,14C-4,18 6,14 12,6', lighter(dye, 0.6), 2.6)
          : fitting(
              finish,
              tier < 5
                ? 'M-2,-32C10,-30 13,-20 12,-4C6,2 -2,2 -6,-4C-8,-16 -6,-26 -2,-32Z'
                : 'M-4,-34C12,-36 18,-24 15,-12C20,-10 22,-6 20,-1C12,4 0,4 -7,-3C-10,-16 -10,-28 -4,-34Z',
            ) + jewel(3, -15, 4.6, finish.jewel))) +
    (tier < 5 ? '' : piece('M22,30C30,26 38,18 37,8C44,16 42,30 32,38Z', { fill: finish.fitting, inlineWidth: 0.8, rim: 2.4 })) +
    (tier < 6
      ? ''
      : piece('M-16,-24C-30,-30 -38,-26 -46,-32C-44,-18 -34,-8 -17,-6Z', { colour: '#d8402f', inlineWidth: 1, rim: 2.4 }));
  // The rear boot is smaller and drawn first, so the front one overlaps it.
  return place(-15, -7, one, { scale: 0.86 }) + place(13, 6, one, { scale: 0.92 });
}

/**
 * Apart from the plume, which starts at tier 3, the shape stays the same; the finish, the mail
 * pattern and the jewel make the difference. The neck guard and plume come first so that the bowl
 * covers where they join.
 */
function helmet(finish: Finish, dye: string): string {
  const plume =
    finish.tier < 3
      ? ''
      : piece('M4,-38C-4,-58 -32,-56 -48,-34C-52,-26 -52,-18 -50,-12C-34,-26 -16,-30 2,-30Z', {
          colour: lighter(dye, 0.75),
          inlineWidth: 0,
          rim: 2.8,
        });
  return (
    piece('M-26,14C-36,24 -40,34 -44,44C-30,48 -18,42 -12,36L-8,16Z', { colour: dye, pattern: 'lame', rim: 3 }) +
    plume +
    mail(finish, 'M36,10C32,-22 18,-38 4,-44C-16,-38 -34,-16 -34,16C-12,4 12,0 36,10Z', dye) +
    fitting(finish, 'M42,20C18,6 -12,8 -38,28L-36,14C-12,-4 18,-6 40,6Z') +
    fitting(finish, 'M20,4L36,-10L32,-26C42,-18 50,-2 42,14Z') +
    fitting(finish, 'M-20,16C-8,16 -4,28 -10,38C-14,48 -24,50 -28,42C-36,38 -34,20 -20,16Z') +
    jewelOf(finish, 28, 6) +
    bead(4, -45, 5, COLOUR.gold)
  );
}

/**
 * Stands below helmet, which is fine because helmet runs only when an icon is drawn, after the
 * module has loaded.
 */
const jewelOf = (finish: Finish, x: number, y: number) => (finish.jewel ? jewel(x, y, 4.6, finish.jewel) : '');

/**
 * The cut receives the clamped finish and not the raw tier, so a tier of 9 is drawn as 6
 * throughout. A sign passed by the caller is ignored.
 */
const worn =
  (cut: (finish: Finish, dye: string) => string): Drawing =>
  (tier = 3, dye = '#b3261e') =>
    shine(finishOf(tier), cut(finishOf(tier), dye));

export const ARMOUR = {
  breastplate: worn(breastplate),
  battleSkirt: worn(battleSkirt),
  boots: worn(boots),
  helmet: worn(helmet),
};
