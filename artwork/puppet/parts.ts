/*
 * Turns a look into named pieces of SVG and, apart from that, into the order in which they are
 * stacked. The two meet by name: a layer's part is a key into the map, and one piece can serve two
 * layers, as the thigh does for both legs. Empty pieces are dropped from the map while their
 * layers stay, so whoever joins the two must expect a part without a picture. The view from behind
 * starts from the front view's results, then swaps, drops and reorders.
 */
import { mix } from '../kit/colours';
import { place } from '../kit/svg';
import { beard, skull } from './head';
import { BUILD, dyesOf, type Look } from './look';
import { mannerOf } from './motion/fighting';
import { headScale, limbWidth, type BoneName } from './rig';
import { arrow } from './shapes/arms';
import { burden, cape } from './shapes/back';
import { neckCloth } from './shapes/hair';
import { headdress } from './shapes/hats';
import { foreArm, shin, thigh, upperArm } from './shapes/limbs';
import { garb, spine } from './shapes/torso';
import { weapon } from './shapes/weapons';

const WHITE = '#f2efe6';

/**
 * An off-white accent gives red tassels. The strings must match exactly, so the same colour in
 * capitals would pass through.
 */
const tasselsOf = ({ accent }: Look) => (accent === WHITE ? '#d8402f' : accent);

/** All pieces of one puppet by name, each drawn around its joint, in its build's proportions. */
export function partsOf(look: Look): Map<string, string> {
  const dyes = dyesOf(look);
  const build = BUILD[look.build];
  const { torso, skirtBack, skirtFront } = garb(look.garb);
  const hat = headdress(look.hat);
  // An empty drawing stays an empty string, which the filter at the end needs to drop the piece.
  const onHead = (art: string) => art && place(0, 0, art, { scale: headScale(build) });
  const wide = (art: string, scale: number, scaleY = 1) =>
    scale === 1 && scaleY === 1 ? art : place(0, 0, art, { scale, scaleY });
  // A bulk of 1.2 gives limbs 1.12 times as wide.
  const limb = limbWidth(build);
  const tassels = tasselsOf(look);
  // Short skirts follow the legs only by seven tenths: legs of 0.8 give 0.3 + 0.56 = 0.86, where a
  // long skirt takes the full 0.8.
  const skirtLength = 0.3 + 0.7 * build.legs;
  // The arrow exists only for weapons that shoot. It is drawn flying to the right, so the
  // crossbow, whose stock points up, turns it by -90.
  return new Map(
    Object.entries({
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
      arrow:
        mannerOf(look.weapon) === 'shoot' ? place(0, 0, arrow(tassels), { rotate: look.weapon === 'crossbow' ? -90 : 0 }) : '',
    }).filter(([, art]) => art),
  );
}

/** A piece on its joint. Some pieces hang on two, as the boots do. */
export interface Layer {
  /**
   * Equals the bone except for the hat, which hangs on the head bone but needs a slot of its own.
   */
  slot: string;
  bone: BoneName;
  part: string;
  /** Seen only while a motion shows it. */
  hidden?: boolean;
}

/**
 * With one argument, part, bone and slot share a name. The cast hides a part that is no bone, so
 * 'hat' has to name its bone.
 */
const layer = (part: string, bone = part as BoneName, slot: string = bone): Layer => ({ slot, bone, part });

/** Back to front. Under long skirts both legs walk behind the cloth. */
export function layers({ garb: worn }: Look): Layer[] {
  // The shin comes first, so the thigh overlaps it at the knee.
  const farLeg = [layer('shin', 'farShin'), layer('thigh', 'farThigh')];
  const nearLeg = [layer('shin', 'nearShin'), layer('thigh', 'nearThigh')];
  const legs = garb(worn).long ? [...farLeg, ...nearLeg, layer('skirtBack')] : [...farLeg, layer('skirtBack'), ...nearLeg];
  return [
    layer('back'),
    layer('cape'),
    layer('offhand', 'farHand'),
    layer('fore', 'farFore'),
    layer('upper', 'farUpper'),
    ...legs,
    layer('skirtFront'),
    layer('torso'),
    layer('head'),
    layer('beard'),
    layer('tail'),
    layer('hat', 'head', 'hat'),
    layer('weapon', 'nearHand'),
    { ...layer('arrow'), hidden: true },
    layer('fore', 'nearFore'),
    layer('upper', 'nearUpper'),
  ];
}

/** The same puppet seen from its back: no face, no breast, the cape over everything. */
export function partsFromBehind(look: Look): Map<string, string> {
  const dyes = dyesOf(look);
  const build = BUILD[look.build];
  // A new map on each call, so replacing pieces here leaves the front view alone. The keys stay
  // the same, so the layers still find them.
  const parts = partsOf(look);
  const cloth = look.sex === 'f' ? mix(dyes.cloth, WHITE, 0.5) : dyes.cloth;
  parts.set('head', place(0, 0, neckCloth(cloth, tasselsOf(look)), { scale: headScale(build) }));
  parts.set('torso', place(0, 0, spine(dyes), { scale: build.bulk, scaleY: 1 }));
  parts.delete('beard');
  return parts;
}

/** Back to front from behind: what was far is near. */
export function layersFromBehind(look: Look): Layer[] {
  const order = layers(look);
  // Follows the order of the slots asked for. A slot not named is left out, as the beard and the
  // arrow are, and a misspelt one vanishes without an error.
  const pick = (...slots: string[]) => slots.flatMap((slot) => order.filter((one) => one.slot === slot));
  return pick(
    'nearHand',
    'nearFore',
    'nearUpper',
    'nearShin',
    'nearThigh',
    'farShin',
    'farThigh',
    'skirtFront',
    'skirtBack',
    'torso',
    'farHand',
    'farFore',
    'farUpper',
    'cape',
    'back',
    'head',
    'hat',
    'tail',
  );
}
