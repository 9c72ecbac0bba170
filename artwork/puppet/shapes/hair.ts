import { lighter } from '../../kit/colours';
import { piece } from '../../kit/svg';
import { line } from './strokes';

/** Hair that lies on the head; what swings freely belongs to the headdress. */

const lock = (path: string, hair: string, rim: number) =>
  piece(path, { colour: hair, inlineWidth: 1, inline: lighter(hair, 0.29), rim });

/** Behind the face, down to the neck. */
export const nape = (hair: string) =>
  lock('M14,-110C-20,-114 -42,-94 -40,-64C-39,-44 -34,-28 -30,-14C-24,-12 -16,-14 -14,-20L-8,-50L16,-94Z', hair, 2.4) +
  line('M-34,-80C-36,-54 -30,-34 -26,-20M-26,-90C-28,-60 -22,-40 -19,-24', lighter(hair, 0.3), 1.3);

/** Long hair down the back, turning around 0,0 at the nape. */
export const tresses = (hair: string) =>
  lock(
    'M18,-62C-6,-66 -24,-50 -22,-16C-21,8 -26,30 -38,62C-24,60 -14,52 -8,42C-6,56 -10,70 -14,82C2,70 8,52 6,30L14,-12' +
      'L22,-44Z',
    hair,
    2.4,
  ) + line('M-16,-32C-20,-2 -16,28 -28,54M-8,-40C-12,-2 -6,22 -8,64', lighter(hair, 0.3), 1.4);

/** From the forehead around the ear. */
export const hairline = (hair: string) =>
  lock(
    'M34,-94C28,-108 12,-112 -4,-109C-24,-104 -32,-88 -30,-66C-24,-58 -16,-64 -13,-74C-10,-62 -8,-52 -4,-44' +
      'C-1,-54 -2,-70 2,-82C10,-92 22,-96 34,-94Z',
    hair,
    2,
  ) + line('M22,-101C4,-102 -14,-92 -20,-72M10,-100C-2,-97 -8,-88 -10,-78', lighter(hair, 0.35), 1.2);

export const ladyHairline = (hair: string) =>
  lock(
    'M37,-88C34,-104 16,-112 -4,-108C-22,-104 -30,-90 -28,-70C-26,-52 -20,-46 -14,-36C-12,-50 -10,-62 -6,-74' +
      'C4,-84 20,-92 37,-88Z',
    hair,
    2,
  ) + line('M28,-94C10,-96 -8,-86 -16,-60M16,-102C-4,-100 -18,-88 -22,-66', lighter(hair, 0.35), 1.2);

/**
 * A head seen from behind wears a cloth over the neck: small as figures are on the map, hair down to the collar would be taken
 * for a black face.
 */
export const neckCloth = (cloth: string, trim: string) =>
  piece('M0,-110C30,-110 36,-92 36,-70C38,-44 42,-18 38,4C22,14 -20,14 -36,4C-40,-18 -38,-44 -36,-70C-36,-92 -30,-110 0,-110Z', {
    colour: cloth,
    inlineWidth: 1.4,
    inline: lighter(cloth, 0.35),
    rim: 2.6,
  }) +
  line('M-22,-92C-26,-58 -26,-26 -22,6M0,-98V9M22,-92C26,-58 26,-26 24,6', lighter(cloth, 0.3), 1.6) +
  line('M-37,-6C-20,4 20,4 38,-6', trim, 5);
