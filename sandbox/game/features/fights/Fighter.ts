import { AttrNameConst } from '../../../../src/common/global/AttrNameConst';
import { EPlayerType } from '../../../../src/world/EntityConst';
import type { FightHeroStat } from '../../../../src/battle/fightMessages';
import type { BuffName } from '../../../world/buffs';
import { SKILLS, type SkillSheet } from '../../../world/skills';
import { SHEETS } from '../heroes/worth';

export type Group = EPlayerType;

/** A hero as it comes into a fight. */
export interface FightHero {
  id: number;
  base_id: number;
  lev: number;
  star: number;
  /** 1 to 3 in front, 4 to 6 behind. */
  pos: number;
  attr_list: readonly { key: number; value: number }[];
  /** The share of its life that it has left; all of it where nothing is said. */
  life?: number;
}

export interface ActiveBuff {
  id: number;
  name: BuffName;
  caster: Fighter;
  /** Turns of the hero that it is still there for. */
  left: number;
  /** Life that it takes, gives or holds back; or a share of the attack. */
  value: number;
}

const SHARE = 10_000;
const MOST_RAGE = 8;
export const FIRST_RAGE = 2;
/** What a buff does to the attack and to the defence of who carries it. */
const ATTACK: Partial<Record<BuffName, number>> = { weaken: -0.2, charm: -0.2, inspire: 0.2, bond: 0.1 };
const DEFENCE: Partial<Record<BuffName, number>> = { sunder: -0.25 };

const skillsOf = (baseId: number) => SKILLS.filter(({ hero }) => hero.id === baseId);

/** One hero in a fight: what is left of it, and what lies on it. */
export class Fighter {
  readonly sheet;
  readonly maxHpAtFirst: number;
  readonly hpAtFirst: number;
  readonly stat: FightHeroStat;
  hp: number;
  maxHp: number;
  rage = FIRST_RAGE;
  buffs: ActiveBuff[] = [];
  /** It has fallen and is about to strike for the last time. */
  lastBlow: 'never' | 'ready' | 'now' | 'done' = 'never';
  /** It can come back, or call somebody back. */
  canRaise = false;
  /** The round in which it was stunned. */
  stunnedIn = -1;
  isSworn = false;

  constructor(
    readonly group: Group,
    readonly hero: FightHero,
    /** What attack and life are multiplied with for the team's halo. */
    private readonly gain = 1,
  ) {
    this.sheet = SHEETS.get(hero.base_id)!;
    this.maxHp = this.maxHpAtFirst = Math.max(Math.floor(this.attr(AttrNameConst.Player_hp_max) * gain), 1);
    this.hp = this.hpAtFirst = Math.max(Math.round(this.maxHp * (hero.life ?? 1)), 1);
    this.stat = {
      id: hero.id,
      group,
      base_id: hero.base_id,
      name: this.sheet.name,
      lev: hero.lev,
      star: hero.star,
      total_dmg: 0,
      total_heal: 0,
      add_anger: 0,
      dec_anger: 0,
      palsy_count: 0,
      stun_count: 0,
      silence_count: 0,
      is_die: 0,
    };
  }

  attr(key: number): number {
    return this.hero.attr_list.find((attr) => attr.key === key)?.value ?? 0;
  }

  share(key: number): number {
    return this.attr(key) / SHARE;
  }

  skill(kind: SkillSheet['kind']): SkillSheet {
    return skillsOf(this.hero.base_id).find((skill) => skill.kind === kind)!;
  }

  get isAlive(): boolean {
    return this.hp > 0;
  }

  /** The share of its life with which it leaves the fight. Who was called back with half of it has no more. */
  get lifeLeft(): number {
    return this.hp / this.maxHpAtFirst;
  }

  get isFront(): boolean {
    return this.hero.pos <= 3;
  }

  /** Its line from the middle of the field backwards, 0 to 2. */
  get line(): number {
    return (this.hero.pos - 1) % 3;
  }

  has(name: BuffName): boolean {
    return this.buffs.some((buff) => buff.name === name);
  }

  private changed(shares: Partial<Record<BuffName, number>>): number {
    return 1 + this.buffs.reduce((sum, { name, value }) => sum + (shares[name] ?? 0) * (value || 1), 0);
  }

  get attack(): number {
    return this.attr(AttrNameConst.Player_dmg) * this.gain * Math.max(this.changed(ATTACK), 0.1);
  }

  defenceAgainst({ sheet }: Fighter): number {
    const key = sheet.reach === 'near' ? AttrNameConst.Player_phy_def : AttrNameConst.Player_spell_def;
    return this.attr(key) * Math.max(this.changed(DEFENCE), 0.1);
  }

  /** As much as it may have; palsy lets none in. What has really come or gone. */
  stir(by: number): number {
    if (by > 0 && this.has('palsy')) return 0;
    const before = this.rage;
    this.rage = Math.max(Math.min(before + by, MOST_RAGE), 0);
    return this.rage - before;
  }
}
