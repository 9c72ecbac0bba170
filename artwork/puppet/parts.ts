import { place } from '../kit/svg';
import { beard, skull } from './head';
import { BUILD, dyesOf, type Look } from './look';
import { headScale, limbWidth, type BoneName } from './rig';
import { burden, cape } from './shapes/back';
import { headdress } from './shapes/hats';
import { foreArm, shin, thigh, upperArm } from './shapes/limbs';
import { garb } from './shapes/torso';
import { weapon } from './shapes/weapons';

/** One cut piece of leather; some hang on two joints, as the boots do. */
export interface Part {
  name: string;
  art: string;
}

const WHITE = '#f2efe6';

/** All pieces of one puppet by name, each drawn around its joint, in its build's proportions. */
export function partsOf(look: Look): Map<string, string> {
  const dyes = dyesOf(look);
  const build = BUILD[look.build];
  const { torso, skirtBack, skirtFront } = garb(look.garb);
  const hat = headdress(look.hat);
  const onHead = (art: string) => art && place(0, 0, art, { scale: headScale(build) });
  const wide = (art: string, scale: number, scaleY = 1) => (scale === 1 && scaleY === 1 ? art : place(0, 0, art, { scale, scaleY }));
  const limb = limbWidth(build);
  const tassels = look.accent === WHITE ? '#d8402f' : look.accent;
  const skirtLength = 0.3 + 0.7 * build.legs;
  return new Map(Object.entries({
    back: burden(look.back, dyes),
    cape: cape(look.cape, dyes),
    upper: wide(upperArm(look.garb, dyes), limb),
    fore: wide(foreArm(look.garb, dyes), limb),
    thigh: wide(thigh(look.garb, dyes), limb, build.legs),
    shin: wide(shin(look.garb, dyes), limb, build.legs),
    skirtBack: wide(skirtBack(dyes), build.bulk, garb(look.garb).long ? build.legs : skirtLength),
    skirtFront: wide(skirtFront(dyes), build.bulk, garb(look.garb).long ? build.legs : skirtLength),
    torso: wide(torso(dyes, look.cut, look.chest), build.bulk),
    head: onHead(skull(look)),
    beard: onHead(beard(look)),
    tail: onHead(hat.tail?.art(dyes) ?? ''),
    hat: onHead(hat.crown(dyes)),
    weapon: weapon(look.weapon, tassels),
    offhand: weapon(look.offhand, tassels),
  }).filter(([, art]) => art));
}

/** Which piece hangs on which joint, back to front. */
export function layers(look: Look): { slot: string; bone: BoneName; part: string }[] {
  const legs: [string, BoneName, string][] = [
    ['farShin', 'farShin', 'shin'], ['farThigh', 'farThigh', 'thigh'],
  ];
  const nearLeg: [string, BoneName, string][] = [['nearShin', 'nearShin', 'shin'], ['nearThigh', 'nearThigh', 'thigh']];
  const isLong = garb(look.garb).long;
  const order: [string, BoneName, string][] = [
    ['back', 'back', 'back'], ['cape', 'cape', 'cape'],
    ['offhand', 'farHand', 'offhand'], ['farFore', 'farFore', 'fore'], ['farUpper', 'farUpper', 'upper'],
    ...legs, ...(isLong ? nearLeg : []), ['skirtBack', 'skirtBack', 'skirtBack'], ...(isLong ? [] : nearLeg), ['skirtFront', 'skirtFront', 'skirtFront'],
    ['torso', 'torso', 'torso'], ['head', 'head', 'head'], ['beard', 'beard', 'beard'], ['tail', 'tail', 'tail'], ['hat', 'head', 'hat'],
    ['weapon', 'nearHand', 'weapon'], ['nearFore', 'nearFore', 'fore'], ['nearUpper', 'nearUpper', 'upper'],
  ];
  return order.map(([slot, bone, part]) => ({ slot, bone, part }));
}
