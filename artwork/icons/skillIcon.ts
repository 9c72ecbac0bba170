/*
 * Composes round medals as SVG strings around 0,0: a coloured disc with its ring, then a picture,
 * then studs for a skill of two. The picture comes from the first table entry with a word found in
 * the skill's name, and a fallback steps in when none fits. Kingdom favours, artifact skills and
 * guild skills reuse the same disc with the gold ring.
 */
import type { SkillEffect } from '../../sandbox/world/heroes';
import type { SkillSheet } from '../../sandbox/world/skills';
import { COLOUR, darker, lighter, KINGDOM, type Kingdom } from '../kit/colours';
import { linear, pattern, place, radial } from '../kit/svg';
import { MOTIFS } from './motifs';
import { silhouette } from './silhouettes';
import { ANGER_WORDS, EFFECT_PICTURES, NORMAL_WORDS } from './skillPictures';
import { bead, gold, jewel, letter, ring } from './strokes';

/** The colour that a skill leaves in the air. */
const EFFECT_DYES: Record<SkillEffect | 'plain', string> = {
  plain: '#9a4a2a',
  stun: '#b8861e',
  silence: '#5a3aa0',
  palsy: '#6a4ab0',
  taunt: '#b3261e',
  burn: '#d8561a',
  poison: '#5a8a1e',
  bleed: '#a01830',
  weaken: '#4a5a6a',
  sunder: '#8a5a2c',
  calm: '#2a6a9a',
  drain: '#6a1a3a',
  heal: '#2f9a5e',
  shield: '#2a5aa8',
  inspire: '#c8901e',
  guard: '#2f8a86',
  rouse: '#d07018',
};

const RADIUS = 45;

const RINGS = {
  normal: linear(['#e8c79a', '#a8703c', '#5c3319']),
  anger: linear(['#fff4c4', '#f2bd55@.45', '#a9661c']),
  combo: linear(['#ff9a7a', '#d8402f@.45', '#7a1410']),
};

/**
 * Sixteen rays at steps of 22.5 degrees close the circle, strong and faint in turn. Their tips
 * reach 42, under the ring that disc lays over them from 38.5 to 43.5.
 */
function rays(dye: string): string {
  const ray = (opacity: number) => `<path d="M-2.6,-12L0,-42L2.6,-12Z" fill="${lighter(dye, 0.6)}" opacity="${opacity}"/>`;
  return Array.from({ length: 16 }, (_, i) => place(0, 0, ray(i % 2 ? 0.3 : 0.5), { rotate: i * 22.5 + 8 })).join('');
}

/**
 * The order of the table decides: a name with 双戟 must meet that entry before the plain 戟. One
 * entry may hold several words parted by single spaces; a double space would yield an empty word,
 * which matches every name. Without a match the result is undefined, so callers add their default.
 */
const find = <T>(words: [string, T][], name: string) =>
  words.find(([list]) => list.split(' ').some((word) => name.includes(word)))?.[1];

const disc = (dye: string, kind: keyof typeof RINGS): string =>
  bead(0, 0, RADIUS, radial([lighter(dye, 0.42), dye, darker(dye, 0.55)], 0.5, 0.42, 0.62), 3.6) +
  `<circle r="${RADIUS - 5}" fill="${pattern('cloud', { colour: lighter(dye, 0.7), opacity: 0.16 })}"/>` +
  (kind === 'normal' ? '' : rays(dye)) +
  ring(0, 0, RADIUS - 4, RINGS[kind], 5) +
  ring(0, 0, RADIUS - 7.4, COLOUR.ink, 1.4, 0.8);

/** A land favours the heroes of a kingdom. */
export const favour = (kingdom: Kingdom): string =>
  disc(KINGDOM[kingdom].base, 'anger') + letter(0, 17, KINGDOM[kingdom].sign, 50, '#fff6d8');

/** What an artifact does shows the artifact. */
export const artifactSkill = (motif: string): string => disc('#3a5a8a', 'anger') + place(0, 0, motif, { scale: 0.6 });

/**
 * Careers count from 1 to 4, hence the index career - 1.
 */
const CAREER_DYES = ['#c23a28', '#7a4fc0', '#2f6ab0', '#2f8a5e'];

/** A guild's skill shows what it raises, on the colour of its career. */
export const guildSkill = (career: number, motif: string): string =>
  disc(CAREER_DYES[career - 1], 'anger') + place(0, 0, motif, { scale: 0.62 });

/** A round medal: bronze for the plain blow, gold for the anger skill, cinnabar for a skill of two. */
export function skillIcon({ name, kind, effect: left, hero }: SkillSheet): string {
  const effect = left ?? 'plain';
  // Only anger skills take their colour from the effect; a plain blow takes a darkened kingdom
  // colour. The effect still matters to a skill of two, as its fallback picture.
  const dye = kind === 'normal' ? darker(KINGDOM[hero.kingdom].base, 0.35) : kind === 'combo' ? '#8d1d16' : EFFECT_DYES[effect];
  const picture =
    kind === 'normal'
      ? place(0, 0, MOTIFS[find(NORMAL_WORDS, name) ?? 'sword'](2, KINGDOM[hero.kingdom].base), { scale: 0.66 })
      : silhouette(find(ANGER_WORDS, name) ?? EFFECT_PICTURES[effect], 58);
  const studs =
    kind === 'combo'
      ? [-1, 1]
          .map((side) => gold(`M${side * 45},-9L${side * 50},0L${side * 45},9L${side * 38},0Z`, { inlineWidth: 0.8, rim: 2 }))
          .join('') +
        jewel(0, -44, 4.6, '#3fa583') +
        jewel(0, 44, 4.6, '#3fa583')
      : '';
  return disc(dye, kind) + picture + studs;
}
