import { HEROES, type HeroSheet, type Kingdom, type Role } from '../../../sandbox/world/heroes';
import type { Instrument } from '../synth/note';
import { percussion } from '../synth/percussion';
import { pipa, ruan } from '../synth/strings';
import { dizi, xiao } from '../synth/winds';
import { addNames, effect, part, type Effect, type Named } from './effect';

/** Each kingdom speaks with an instrument of its own. */
const VOICES: Record<Kingdom, Instrument> = { wei: ruan, shu: dizi, wu: xiao, qun: pipa };

/**
 * Who strikes is short and loud, who plans asks, who guards stands firm, who helps answers. A man's tune must not go below
 * 3: phones hardly give back what is lower.
 */
const MANNERS: Record<Role, { melody: string; drum: string }> = {
  damage: { melody: "56 2'^", drum: 'T t' },
  control: { melody: "2'6 1'/", drum: '0 k' },
  tank: { melody: "1' 1'^", drum: 'D D' },
  support: { melody: "35 1'/", drum: '0 b' },
};

/** What heroes say when they are looked at, without words: one call for each kingdom, sex and role. */
export function heroVoices(): Named[] {
  const calls = new Map<string, Named>();
  for (const { id, kingdom, sex, role } of HEROES) {
    const make = () => voice(VOICES[kingdom], sex, MANNERS[role]);
    addNames(calls, `${kingdom} ${sex} ${role}`, make, [`hero/${id}_f`]);
  }
  return [...calls.values()];
}

/** Men speak an octave below women. */
function voice(instrument: Instrument, sex: HeroSheet['sex'], { melody, drum }: (typeof MANNERS)[Role]): Effect {
  const call = { ...part(instrument, 0, melody, 0.2), octave: sex === 'm' ? -1 : 0 };
  return effect(-18, 200, 2, [call, part(percussion, -9, drum, 0.2)]);
}
