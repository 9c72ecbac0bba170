import { CONSEQUENCES, STRIKES } from '../../../sandbox/world/effects';
import type { SkillEffect } from '../../../sandbox/world/heroes';
import { ARTIFACTS } from '../../../sandbox/world/items/artifacts';
import { SKILLS, skillTable, type SkillSheet } from '../../../sandbox/world/skills';
import { blaze, cut, dust, whoosh } from '../synth/air';
import { chimes, percussion } from '../synth/percussion';
import type { Part } from '../synth/perform';
import { pipa, ruan, zheng } from '../synth/strings';
import { dizi, xiao } from '../synth/winds';
import { addNames, BATTLE, effect, part, type Effect, type Named } from './effect';

type Strike = keyof typeof STRIKES | 'charm';

/** The first two beats: how a skill strikes. */
const BLOWS: Record<Strike, Part[]> = {
  slash: [part(cut, 2, '1-0 0 0 0'), part(percussion, -8, '00i 0 0 0', 0.2), part(percussion, -2, '00t 0 0 0', 0.2)],
  thrust: [part(cut, 0, '10 0 0 0'), part(percussion, -1, '0T 0 0 0', 0.2), part(percussion, -7, '0k 0 0 0', 0.2)],
  arrow: [part(pipa, -5, '6,000 0 0 0', 0.1), part(cut, 2, '01-- 0 0 0'), part(percussion, -4, '0 k 0 0', 0.2)],
  shockwave: [part(percussion, 0, '0D 0 0 0', 0.3), part(blaze, 4, '1- - 0 0', 0.3), part(percussion, -7, '0c 0 0 0', 0.4)],
  charm: [part(whoosh, -4, '1- 0 0 0', 0.3), part(chimes, -5, '36 0 0 0', 0.4)],
};

/** The last two beats: what it does to those it reaches. Skills that look alike sound alike. */
const AFTERMATHS: Partial<Record<SkillEffect, Part[]>> = {
  burn: [part(blaze, 5, '0 0 1- -', 0.2), part(percussion, -14, '0 0 k0kk 0k0k', 0.2)],
  poison: [part(xiao, -6, '0 0 3~ -', 0.4), part(dust, -6, '0 0 1 -', 0.3)],
  bleed: [part(dust, 0, '0 0 1 0', 0.2), part(ruan, -5, '0 0 3, 0', 0.3)],
  stun: [part(percussion, -3, '0 0 g g', 0.3)],
  silence: [part(zheng, -7, "0 0 3'1'63 1", 0.4)],
  weaken: [part(ruan, -3, '0 0 3 6,', 0.3)],
  heal: [part(chimes, -5, "0 0 61' 3'", 0.5), part(zheng, -9, "0 0 61'3' 6'", 0.4)],
  shield: [part(chimes, -3, '0 0 [6,3] 0', 0.5), part(percussion, -9, '0 0 i 0', 0.4)],
  inspire: [part(dizi, -8, "0 0 36 3'", 0.4), part(percussion, -2, '0 0 tt T', 0.3)],
};

/** A great skill's name is called out by the stage band, in the manner of who it is. */
const CALLS: Record<SkillSheet['hero']['role'], Effect> = {
  damage: call('D0tt T', "6'^ -"),
  control: call('t0t0 T', "3'6 1'"),
  tank: call('D0D0 D', '66, 6'),
  support: call('0t0t t', "61' 3'"),
};

/** Sounds of all skills with the names below "sound/" that each goes by; skills that strike alike share one. */
export function skillSounds(): Named[] {
  const sounds = new Map<string, Named>();
  const { skillData } = skillTable();
  for (const { id, kind, effect: consequence, hero } of SKILLS) {
    const shown = Number(skillData[id].atk_eft_group);
    const strike = (Object.keys(STRIKES) as (keyof typeof STRIKES)[]).find((name) => STRIKES[name] === shown) ?? 'charm';
    const aftermath = (Object.keys(AFTERMATHS) as SkillEffect[]).find(
      (name) => consequence && CONSEQUENCES[name] === CONSEQUENCES[consequence],
    );
    // One for each speed that a fight can be watched at: all are short enough for the fastest.
    const names = [1, 2, 3].map((speed) => `skill/${id}_${speed}`);
    addNames(sounds, `${kind} ${strike} ${aftermath}`, () => blow(strike, kind === 'normal', aftermath), names);
    if (kind === 'anger') addNames(sounds, hero.role, () => CALLS[hero.role], [`skill/${id}_0`]);
  }
  for (const { id } of ARTIFACTS) {
    const names = [1, 2, 3].map((speed) => `skill/${id}_${speed}`);
    addNames(sounds, 'anger shockwave undefined', () => blow('shockwave', false), names);
  }
  return [...sounds.values()];
}

function blow(strike: Strike, light: boolean, aftermath?: SkillEffect): Effect {
  return effect(light ? -21 : -18, 300, 4, [...BLOWS[strike], ...(aftermath ? AFTERMATHS[aftermath]! : [])], BATTLE);
}

function call(drums: string, melody: string): Effect {
  const parts = [part(percussion, 0, drums, 0.3), part(percussion, -5, 'g g', 0.3), part(dizi, -6, melody, 0.35)];
  return effect(-17, 170, 2, parts, BATTLE);
}
