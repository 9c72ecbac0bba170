import type { AnimationData, ArmatureData, FrameEvent, SkeletonData, SlotData } from '../../src/engine/formats/skeleton';
import type { Files } from '../job';
import { sheet, type Picture, type SheetOptions } from '../kit/sheet';
import { place as put } from '../kit/svg';
import { BUILD, type Look } from './look';
import { animate } from './motion/animate';
import { die, hit, lyingWeapon, run, show, stand } from './motion/being';
import { mannerOf, SKILL, STRIKE, type Manner } from './motion/fighting';
import { tilted, type Motion } from './motion/motion';
import { STANCE } from './motion/stances';
import { layers, partsOf } from './parts';
import { BATTLE_SCALE, BONE_ORDER, BONES, joints, LOOSE, turns, type BoneName } from './rig';
import { headdress } from './shapes/hats';

/** Texture pixels for each unit that parts are drawn in. */
const RESOLUTION = 1.6;

/** The room that each piece may take around its joint: left, top, width, height. */
const ROOM: Record<string, [number, number, number, number]> = {
  back: [-170, -190, 300, 270],
  cape: [-130, -50, 200, 260],
  upper: [-50, -50, 100, 120],
  fore: [-70, -40, 120, 140],
  thigh: [-50, -40, 100, 120],
  shin: [-40, -40, 100, 130],
  skirtBack: [-110, -30, 170, 170],
  skirtFront: [-70, -30, 170, 170],
  torso: [-80, -130, 160, 160],
  head: [-110, -170, 220, 220],
  beard: [-100, -100, 200, 260],
  tail: [-270, -230, 420, 460],
  hat: [-150, -290, 310, 370],
  weapon: [-100, -230, 220, 380],
  offhand: [-100, -230, 220, 380],
  arrow: [-80, -80, 160, 160],
};

export const partPictures = (look: Look): Picture[] =>
  [...partsOf(look)].map(([name, art]) => {
    const [left, top, width, height] = ROOM[name];
    return { name, width, height, body: put(-left, -top, art) };
  });

/** What the skills that are played with a motion do at its blows. */
export interface Deed {
  strikes: boolean;
  heals: boolean;
  /** Ids of effects on those who are struck, and on those who are helped, separated by ";". */
  hitEffects: string;
  helpEffects: string;
}

/** How the last blow of the great skill throws its targets, as the battle codes it. */
const THROWS: Record<Manner, string[]> = { thrust: ['1'], slash: ['2'], shoot: [], cast: ['4'] };

function eventsOf({ blows = [], shakes = [] }: Motion, deed: Deed | undefined, throws: string[]): FrameEvent[] {
  const told = blows.flatMap((time, i): FrameEvent[] => {
    if (!deed) return [];
    const { strikes, heals, hitEffects, helpEffects } = deed;
    const isLast = i === blows.length - 1;
    // What a skill leaves behind shows with its last blow; before that there are only hits.
    const effects = isLast ? hitEffects : hitEffects.split(';')[0];
    return [
      ...(strikes && effects ? [{ time, name: 'hit', strings: [effects] }] : []),
      ...(strikes ? [{ time, name: 'atk', ints: [i + 1], ...(isLast && i > 0 && throws.length && { strings: throws }) }] : []),
      ...(helpEffects && i === 0 ? [{ time, name: 'tre', strings: [helpEffects] }] : []),
      ...(heals ? [{ time, name: 'treat', ints: [i + 1] }] : []),
    ];
  });
  const quakes = deed?.strikes ? shakes : [];
  return [...told, ...quakes.map(([time, duration]): FrameEvent => ({ time, name: 'sho', ints: [duration] }))].sort(
    (a, b) => a.time - b.time,
  );
}

/** The motions of one figure by the names that the game plays. */
export function motionsOf(look: Look, breath = 2600): Record<string, Motion> {
  const stance = STANCE[look.stance];
  const manner = mannerOf(look.weapon);
  const held = (motion: Motion) => (look.weapon === 'crossbow' ? tilted(motion, 86) : motion);
  return {
    stand: stand(stance, breath),
    move: run(stance),
    attack1: held(STRIKE[manner]),
    attack2: held(SKILL[manner]),
    hit: hit(),
    dead: die(lyingWeapon(look.weapon)),
    free: held(show(look)),
  };
}

export function armatureOf(
  look: Look,
  motions: Record<string, Motion>,
  deeds: Record<string, Deed> = {},
  scale = BATTLE_SCALE,
): ArmatureData {
  const build = BUILD[look.build];
  const hat = headdress(look.hat);
  const stance = STANCE[look.stance];
  const rest = joints(build, hat);
  const angles = turns(stance);
  const parts = partsOf(look);
  const size = +(build.size * scale).toFixed(3);
  const drawn = layers(look).filter(({ part }) => parts.has(part));
  const used = new Set<BoneName>(['figure', 'hips', 'torso', 'head']);
  for (const { bone } of drawn) for (let one: BoneName | undefined = bone; one; one = BONES[one]) used.add(one);
  const bones = BONE_ORDER.filter((name) => used.has(name));
  const animations = Object.entries(motions).map(([name, motion]): [string, AnimationData] => {
    const animation = animate({ build, hat, stance }, motion, look.weapon === 'crossbow' ? 'up' : 'across');
    const events = eventsOf(motion, deeds[name], THROWS[mannerOf(look.weapon)]);
    const keys = Object.fromEntries(Object.entries(animation.bones).filter(([bone]) => used.has(bone as BoneName)));
    return [name, { ...animation, bones: keys, ...(events.length && { events }) }];
  });
  return {
    bones: bones.map((name) => ({
      name,
      ...(BONES[name] && { parent: BONES[name] }),
      x: +rest[name].x.toFixed(1),
      y: +rest[name].y.toFixed(1),
      ...(angles[name] && !(LOOSE as readonly string[]).includes(name) && { rotation: Math.round(angles[name]) }),
      ...(name === 'figure' && { scaleX: size, scaleY: size }),
    })),
    slots: drawn.map(({ slot, bone, part, hidden }): SlotData => ({
      name: slot,
      bone,
      picture: part,
      x: ROOM[part][0],
      y: ROOM[part][1],
      ...(hidden && { hidden }),
    })),
    animations: Object.fromEntries(animations),
  };
}

/** The three files of a skeleton with one armature; `path` is below `resource/` and has no ending. */
export async function skeletonFiles(
  path: string,
  name: string,
  armature: ArmatureData,
  pictures: Picture[],
  options: SheetOptions = {},
): Promise<Files> {
  const files = await sheet(`${path}_tex`, pictures, { resolution: RESOLUTION, quality: 88, ...options });
  const skeleton: SkeletonData = { armatures: { [name]: armature } };
  return files.set(`${path}_ske.json`, JSON.stringify(skeleton));
}
