import { type AttrEntry, AttrNameConst } from '../../common/global/AttrNameConst';
import type { AttrMap, OrEmpty } from '../../common/tables/playerTables';

const {
  Player_dmg: attack,
  Player_hp_max: life,
  Player_phy_def: physical,
  Player_spell_def: spell,
  Player_dmg_per,
  Player_hp_max_per,
  Player_phy_def_per,
  Player_spell_def_per,
} = AttrNameConst;

/** The four that count for combat power, and what raises each in ten-thousandths. */
export const RAISED_BY: Readonly<Record<number, number>> = {
  [attack]: Player_dmg_per,
  [life]: Player_hp_max_per,
  [physical]: Player_phy_def_per,
  [spell]: Player_spell_def_per,
};

type Attrs = OrEmpty<AttrMap> | undefined;

/** The rows of the tables that make a hero what it is. */
export interface HeroGrowth {
  /** Its keys decide which attributes the hero has. */
  base: AttrMap;
  level: Attrs;
  stage: Attrs;
  star: { attr: Attrs; dmg: number; hp: number } | undefined;
  /** The highest talent that is awake: it holds what the lower ones give, too. */
  talent: Attrs;
}

/** What a hero is worth before its gear; the server counts the same. */
export function heroAttrs({ base, level, stage, star, talent }: HeroGrowth): Required<AttrEntry>[] {
  const attrs = Object.entries(base).map(([name, value]) => {
    const key = Number(name);
    const sum = [level, stage, star?.attr, talent].reduce((so, more) => so + Number((more || {})[name] ?? 0), Number(value));
    return { index: AttrNameConst.ATTR_POS_INDEX.indexOf(key), key, value: sum };
  });
  const multipliers: Readonly<Record<number, number>> = { [attack]: star?.dmg ?? 0, [life]: star?.hp ?? 0 };
  for (const attr of attrs) {
    const raise = RAISED_BY[attr.key];
    if (!raise) continue;
    const share = Number((talent || {})[raise] ?? 0) / 10_000;
    attr.value = Math.ceil(attr.value * (1 + share + (multipliers[attr.key] ?? 0) / 10_000));
  }
  return attrs.sort((a, b) => a.index - b.index);
}
