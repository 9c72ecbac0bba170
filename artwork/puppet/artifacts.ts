/*
 * Builds a small skeleton for each artifact: one bone with one square picture, a stand in which it
 * bobs, and an attack. The key frames are shared by all of them; the picture and the effect named
 * at the blow are the artifact's own. Each job passes both to skeletonFiles.
 */
import { ARTIFACT_SKILLS } from '../../sandbox/world/artifactSkills';
import { ARTIFACTS } from '../../sandbox/world/items/artifacts';
import type { ArmatureData, BoneKey, FrameEvent } from '../../src/engine/formats/skeleton';
import type { MotifLook } from '../icons/look';
import { MOTIFS } from '../icons/motifs';
import type { Jobs } from '../job';
import { place, radial } from '../kit/svg';
import { skeletonFiles } from './skeleton';

/** An artifact hovers so high over the ground, and is so large. */
const HEIGHT = -110;
const SIZE = 190;
const BOB = { duration: 2400, by: 10 };
/** It swings back, bursts forward, and comes to rest. */
const STRIKE = { duration: 900, back: 260, blow: 420, rest: 700 };

/**
 * Rises from -110 to -120 and comes back to where it began, so a repeat shows no jump.
 */
const stand: BoneKey[] = [
  { time: 0, y: HEIGHT, ease: 'inOut' },
  { time: BOB.duration / 2, y: HEIGHT - BOB.by, ease: 'inOut' },
  { time: BOB.duration, y: HEIGHT },
];
/**
 * Begins and ends at the height where `stand` begins. From 700 to 900 it only rests.
 */
const strike: BoneKey[] = [
  { time: 0, y: HEIGHT, rotation: 0, scaleX: 1, scaleY: 1, ease: 'out' },
  { time: STRIKE.back, y: HEIGHT - 30, rotation: -24, scaleX: 1.15, scaleY: 1.15, ease: 'in' },
  { time: STRIKE.blow, y: HEIGHT + 6, rotation: 16, scaleX: 1.5, scaleY: 1.5, ease: 'out' },
  { time: STRIKE.rest, y: HEIGHT, rotation: 0, scaleX: 1, scaleY: 1 },
  { time: STRIKE.duration, y: HEIGHT },
];

/** What happens at the blow. */
function events(id: number): FrameEvent[] {
  // All three events share the time of the key frame in which the figure is largest. Each artifact
  // needs an entry in ARTIFACT_SKILLS, or building the list of jobs already throws.
  const time = STRIKE.blow;
  return [
    { time, name: 'hit', strings: [ARTIFACT_SKILLS[id].hit_eft_group] },
    { time, name: 'atk', ints: [1] },
    { time, name: 'sho', ints: [200] },
  ];
}

/**
 * The slot is moved by half the picture, -95 both ways, so that the figure turns and grows around
 * its middle.
 */
const armature = (id: number): ArmatureData => ({
  bones: [{ name: 'figure', x: 0, y: HEIGHT }],
  slots: [{ name: 'art', bone: 'figure', picture: 'art', x: -SIZE / 2, y: -SIZE / 2 }],
  animations: {
    stand: { duration: BOB.duration, playTimes: 0, bones: { figure: stand } },
    attack1: { duration: STRIKE.duration, playTimes: 1, bones: { figure: strike }, events: events(id) },
  },
});

const halo = `<circle cx="${SIZE / 2}" cy="${SIZE / 2}" r="${SIZE / 2}" fill="${radial(['#fff3b8@0@.85', '#ffce5a@.5@.4', '#ffce5a@1@0'])}"/>`;

/** Things, every one of them. */
const LOOKS = ARTIFACTS.map(({ id, name, look }) => ({ id, name, ...(look as MotifLook) }));

/** The artifacts as they hover over a fight. */
export const jobs: Jobs = () =>
  LOOKS.map(({ id, name, motif, tier, dye }) => ({
    name: `artifact ${id} ${name}`,
    input: [motif, tier, dye, events(id)],
    // An artifact without a tier is drawn as tier 2.
    make: () =>
      skeletonFiles(`assets/model/artifact/${id}`, String(id), armature(id), [
        {
          name: 'art',
          width: SIZE,
          height: SIZE,
          body: halo + place(SIZE / 2, SIZE / 2, MOTIFS[motif](tier ?? 2, dye), { scale: 1.3 }),
        },
      ]),
  }));
