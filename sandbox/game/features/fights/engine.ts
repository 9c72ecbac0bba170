/*
 * Plays a fight between two sides and returns its result together with the record of every step.
 * `play` runs the rounds: pairs begin in the first, then artifacts act, then heroes take turns, in
 * which buffs work, a skill is used and old buffs go. `useSkill` is the centre: `aim` picks
 * targets, `strike` or `help` changes the fighters in place and notes it in a frame, and after the
 * frame is written `strikeLast` lets the fallen answer, which can lead to `useSkill` again. Chance
 * comes from one seeded generator, so adding, dropping or moving a draw changes all that follows.
 */
import { randomFrom } from '../../../../artwork/kit/random';
import { EBuffExeType, EFightAttrType, EPlayerType, ERoundAtkType } from '../../../../src/world/EntityConst';
import type { AttrChange, FightRecord } from '../../../../src/battle/fightMessages';
import { AttrNameConst } from '../../../../src/common/global/AttrNameConst';
import type { BuffName } from '../../../world/buffs';
import type { Aim, SkillEffect } from '../../../world/heroes';
import { EEmbattleHaloType } from '../../../../src/battle/formation/halo';
import { haloFactor } from '../../../world/halos';
import type { SkillSheet } from '../../../world/skills';
import { Artifacts, type FightArtifact } from './Artifacts';
import { type ActiveBuff, type FightHero, Fighter, type Group } from './Fighter';
import { FrameNotes, otherSide, Recorder } from './Recorder';

export interface FightSide {
  heroes: readonly FightHero[];
  /**
   * In the order in which they act, one for each round from the first.
   */
  artifacts: readonly FightArtifact[];
  halo?: EEmbattleHaloType;
  /** Some attributes count between players only. */
  isPlayer?: boolean;
}

export interface Outcome extends Pick<FightRecord, 'result' | 'round' | 'round_list' | 'hero_stat' | 'ga_stat'> {
  /** How everybody has left the fight. */
  fighters: readonly Fighter[];
}

export const MOST_ROUNDS = 20;
const { attack: LEFT, defend: RIGHT } = EPlayerType;
/** Who has its turn: left and right take it by turns, two at a time. */
const ORDER: readonly (readonly [Group, number])[] = [
  ...([1, 3, 5] as const).flatMap((pos): (readonly [Group, number])[] => [
    [LEFT, pos],
    [RIGHT, pos],
    [RIGHT, pos + 1],
    [LEFT, pos + 1],
  ]),
];
/**
 * Both the rage that a great skill asks for and the rage that it costs.
 */
const GREAT_SKILL_RAGE = 4;
/**
 * From round `fierceFrom` on, each round adds `fiercer` to the damage factor: 1.2 in round 4, 1.4
 * in round 5, 4.4 in round 20. This pushes long fights towards an end.
 */
const DAMAGE = { factor: 1.4, least: 0.95, spread: 0.1, fierceFrom: 4, fiercer: 0.2 };
const CRITICAL = { chance: 0.15, factor: 1.5 };
const DODGE = 0.05;
const SWORN_SHARE = 0.1;

/** Heroes with ways of their own. */
const HERO = {
  zhaoYun: 205010,
  liuBei: 205030,
  guanYu: 205040,
  zhangFei: 205050,
  xunYu: 105050,
  xiahouYuan: 105060,
  dianWei: 105080,
  huangGai: 305110,
  zhouYu: 305020,
  luXun: 305060,
  zhouTai: 305120,
  huaTuo: 405030,
  diaoChan: 405060,
};
const SWORN: readonly number[] = [HERO.liuBei, HERO.guanYu, HERO.zhangFei];
const LAST_BLOW: readonly number[] = [HERO.dianWei, HERO.huangGai];
const RAISERS: readonly number[] = [HERO.huaTuo, HERO.zhouTai];
const SAVIOURS: readonly number[] = [HERO.liuBei, HERO.xunYu];
const FIRE_MAKERS: readonly number[] = [HERO.zhouYu, HERO.luXun];
const LOW = 0.3;
const REVIVED = 0.5;

/** What a skill lays on those whom it hits: how likely, for how many turns, and how much of the attack it is worth. */
const AILMENTS: Partial<Record<SkillEffect, { buff: BuffName; chance?: number; turns: number; worth?: number }>> = {
  stun: { buff: 'stun', chance: 0.4, turns: 1 },
  silence: { buff: 'silence', chance: 0.45, turns: 1 },
  palsy: { buff: 'palsy', chance: 0.5, turns: 1 },
  taunt: { buff: 'taunt', turns: 1 },
  burn: { buff: 'burn', turns: 2, worth: 0.6 },
  poison: { buff: 'poison', turns: 3, worth: 0.45 },
  bleed: { buff: 'bleed', turns: 2, worth: 0.5 },
  weaken: { buff: 'weaken', turns: 2 },
  sunder: { buff: 'sunder', turns: 2 },
};
const HELP: Partial<Record<SkillEffect, { buff: BuffName; turns: number }>> = {
  shield: { buff: 'shield', turns: 2 },
  inspire: { buff: 'inspire', turns: 2 },
  guard: { buff: 'guard', turns: 2 },
};
/**
 * What a heal can take away. Taunt isn't among them, so it stays until its turn is over.
 */
const BAD: readonly BuffName[] = ['stun', 'silence', 'palsy', 'burn', 'wildfire', 'poison', 'bleed', 'weaken', 'charm', 'sunder'];
/** They still count while the hero acts; all others are over before. */
const DURING_TURN: readonly BuffName[] = ['taunt', 'palsy', 'weaken', 'charm', 'sunder', 'guard', 'inspire', 'bond', 'shield'];
const HURTS: readonly BuffName[] = ['burn', 'wildfire', 'poison'];
const GUARD = { usual: 0.2, taunting: 0.35 };
const CALM = 2;
/**
 * More turns than `MOST_ROUNDS` has rounds, so a bond lasts for a whole fight of the usual length.
 */
const COMBO_TURNS = 99;

/**
 * The aims that make `useSkill` help instead of strike; an aim at friends that is missing here
 * would hit them.
 */
const OWN_SIDE: readonly Aim[] = ['self', 'weakAlly', 'frontAllies', 'allies'];

/** One fight, blow by blow. */
export class Fight {
  readonly recorder = new Recorder();
  readonly random: () => number;
  private readonly fighters: Fighter[];
  /**
   * Made before the constructor's body has run, so `Artifacts` may keep the reference but not yet
   * ask the fight anything.
   */
  private readonly artifacts = new Artifacts(this);
  private readonly isDuel: boolean;
  round = 0;
  /**
   * Ids of buffs count from 1 through the whole fight; 0 is left for a stun that failed.
   */
  private buffCount = 0;

  constructor(
    readonly sides: Record<Group, FightSide>,
    seed: number,
    private readonly rounds: number,
  ) {
    this.random = randomFrom(seed);
    this.isDuel = Boolean(sides[LEFT].isPlayer && sides[RIGHT].isPlayer);
    // Left heroes come first, each side in the order given. This order settles ties in `aim` and
    // who is called back first.
    this.fighters = [LEFT, RIGHT].flatMap((group) =>
      sides[group].heroes.map((hero) => new Fighter(group, hero, haloFactor(sides[group].halo ?? EEmbattleHaloType.none))),
    );
    // A second pass, because `sideOf` needs all fighters to be there.
    for (const fighter of this.fighters) {
      const { base_id } = fighter.hero;
      const sworn = this.sideOf(fighter.group).filter(({ hero }) => SWORN.includes(hero.base_id));
      // Decided once, at the start: a hero stays sworn when the others have fallen.
      fighter.isSworn = SWORN.includes(base_id) && sworn.length > 1;
      fighter.lastBlow = LAST_BLOW.includes(base_id) ? 'ready' : 'never';
      fighter.canRaise = RAISERS.includes(base_id);
    }
  }

  private sideOf(group: Group): Fighter[] {
    return this.fighters.filter((fighter) => fighter.group === group);
  }

  alive(group: Group): Fighter[] {
    return this.sideOf(group).filter(({ isAlive }) => isAlive);
  }

  get isOver(): boolean {
    return !this.alive(LEFT).length || !this.alive(RIGHT).length;
  }

  /**
   * The result is 1 as soon as nobody on the right is alive. If the rounds run out while somebody
   * there still stands, it is 0, however few they are.
   */
  play(): Outcome {
    while (!this.isOver && this.round < this.rounds) {
      // The round is counted up first, since `Artifacts` takes its index from it and it must begin
      // at 1.
      this.recorder.beginRound(++this.round);
      if (this.round === 1) this.combine();
      for (const group of [LEFT, RIGHT]) this.artifacts.use(group);
      // The order is left 1, right 1, right 2, left 2, left 3, right 3 and so on. Places are
      // looked up at each turn, so the fallen are passed over, and a hero raised before its place
      // comes up still acts.
      for (const [group, pos] of ORDER) {
        const fighter = this.alive(group).find(({ hero }) => hero.pos === pos);
        if (fighter && !this.isOver) this.takeTurn(fighter);
      }
    }
    // `is_die` is settled here, from who is alive at the end; until now it has stayed 0.
    const hero_stat = this.fighters.map(({ stat, isAlive }) => ({ ...stat, is_die: isAlive ? 0 : 1 }));
    return {
      result: this.alive(RIGHT).length ? 0 : 1,
      round: this.round,
      round_list: this.recorder.rounds,
      hero_stat,
      ga_stat: this.artifacts.stats,
      fighters: this.fighters,
    };
  }

  private write(frame: FrameNotes): void {
    this.recorder.write(frame);
  }

  // ---- Turns

  private takeTurn(fighter: Fighter): void {
    this.recorder.nextStep();
    // Both are read before `tick`, which counts them down and removes them. Asked afterwards, a
    // stun of one turn would be gone before it cost the hero its turn.
    const isStunned = fighter.has('stun');
    const isSilent = fighter.has('silence');
    this.tick(fighter);
    if (fighter.isAlive && !isStunned && !this.isOver) this.act(fighter, isSilent);
    this.recorder.nextStep();
    const frame = new FrameNotes(undefined);
    // Now the buffs that had to last through the action go as well. A taunt of one turn was
    // counted down to 0 in `tick`, still steered `aim`, and ends here.
    this.endOld(frame, fighter, () => true);
    this.write(frame);
  }

  private act(fighter: Fighter, isSilent: boolean): void {
    this.recorder.nextStep();
    // Comes before the skill, so the friend who was called back can already be healed by it.
    this.raiseFriend(fighter);
    const isGreat = fighter.rage >= GREAT_SKILL_RAGE && !isSilent;
    const kills = this.useSkill(fighter, fighter.skill(isGreat ? 'anger' : 'normal'));
    // The extra attacks below are the reward for a kill. Their own kills aren't asked about, so
    // they don't chain.
    if (!kills || !fighter.isAlive || this.isOver) return;
    const { base_id } = fighter.hero;
    if (base_id === HERO.xiahouYuan) this.useSkill(fighter, fighter.skill('normal'), ERoundAtkType.addAtk);
    if (base_id === HERO.zhaoYun && isGreat) this.useSkill(fighter, fighter.skill('normal'), ERoundAtkType.addSkill);
  }

  /** What lies on a hero works, and what is over goes. */
  private tick(fighter: Fighter): void {
    const frame = new FrameNotes(undefined);
    // Bleeding gets a frame and a step of its own, after all other effects.
    const blood = new FrameNotes(undefined);
    for (const buff of [...fighter.buffs]) {
      // Once the hero has fallen, its remaining buffs neither work nor count down.
      if (!fighter.isAlive) break;
      const { name, value, caster } = buff;
      const change = (val: number): AttrChange => ({ key: EFightAttrType.otherHp, val });
      if (HURTS.includes(name)) {
        const last = this.hurt(fighter, value, caster) ? [{ key: EFightAttrType.deadUseSkill, val: 1 }] : [];
        frame.buff(EBuffExeType.timeEffect, buff, fighter, [...last, change(-value)]);
      } else if (name === 'regrowth') {
        const gained = this.mend(fighter, value, caster);
        if (gained) frame.buff(EBuffExeType.timeEffect, buff, fighter, [change(gained)]);
      } else if (name === 'bleed') {
        if (this.hurt(fighter, value, caster)) blood.change(fighter, EFightAttrType.deadUseSkill);
        blood.change(fighter, EFightAttrType.otherHp, -value);
      }
      // Each buff loses a turn, whether it did something or not. This is after the event was
      // noted, so the record shows the turns before the countdown.
      buff.left--;
    }
    this.endOld(frame, fighter, (name) => !DURING_TURN.includes(name));
    this.write(frame);
    this.recorder.nextStep();
    this.write(blood);
    // Does nothing while the hero lives. It waits for both frames, so that the fatal wound stands
    // in the record before the answer to it.
    this.strikeLast([fighter]);
  }

  private endOld(frame: FrameNotes, fighter: Fighter, isMeant: (name: BuffName) => boolean): void {
    for (const buff of fighter.buffs.filter(({ left, name }) => left <= 0 && isMeant(name))) this.end(frame, fighter, buff);
  }

  private end(frame: FrameNotes, fighter: Fighter, buff: ActiveBuff, changes: AttrChange[] = []): void {
    // The list is replaced and not changed in place, so callers can go on walking through the old
    // one. From a fallen hero the buff goes without an event.
    fighter.buffs = fighter.buffs.filter((one) => one !== buff);
    if (fighter.isAlive) frame.buff(EBuffExeType.clear, buff, fighter, changes);
  }

  // ---- Life

  /** Takes life; whether the hero has fallen and strikes once more. */
  hurt(target: Fighter, amount: number, by: Fighter): boolean {
    // Must come before the life is taken, because it credits no more than was left: a blow of 120
    // on a hero with 50 counts as 50.
    by.stat.total_dmg += Math.min(amount, target.hp);
    target.hp = Math.max(target.hp - amount, 0);
    if (target.isAlive || target.lastBlow !== 'ready') return false;
    // The states go from 'ready' to 'now' here and to 'done' in `strikeLast`, so there is one last
    // blow in a fight. Callers have to pass the fallen on to `strikeLast`, or it never comes.
    target.lastBlow = 'now';
    return true;
  }

  /** Gives life, as far as there is room for it; what was gained. */
  mend(target: Fighter, amount: number, by: Fighter): number {
    // Poison blocks all healing, and the fallen can't be healed either; `raise` sets their life
    // directly.
    if (!target.isAlive || target.has('poison')) return 0;
    const gained = Math.min(amount, target.maxHp - target.hp);
    target.hp += gained;
    by.stat.total_heal += gained;
    return gained;
  }

  private raise(frame: FrameNotes, target: Fighter): void {
    // The lower limit stays: who had 1001 comes back with 500 and can't be healed above that.
    // `lastBlow` isn't reset, so a last blow already struck doesn't return.
    target.maxHp = Math.floor(target.maxHpAtFirst * REVIVED);
    target.hp = target.maxHp;
    target.rage = 0;
    target.buffs = [];
    frame.change(target, EFightAttrType.revive);
    frame.change(target, EFightAttrType.setMaxHp, target.maxHp);
    frame.change(target, EFightAttrType.setCurHp, target.hp);
    frame.change(target, EFightAttrType.setAnger, 0);
  }

  private raiseFriend(fighter: Fighter): void {
    // The other raiser also has `canRaise`, but he saves it for himself in `strikeLast`.
    if (!fighter.canRaise || fighter.hero.base_id !== HERO.huaTuo) return;
    const fallen = this.sideOf(fighter.group).find(({ isAlive }) => !isAlive);
    // The chance isn't used up while nobody has fallen; it waits for a later turn.
    if (!fallen) return;
    fighter.canRaise = false;
    const frame = new FrameNotes(fighter);
    this.raise(frame, fallen);
    this.write(frame);
  }

  /** Who has fallen may strike once more, or rise by himself. */
  strikeLast(fallen: readonly Fighter[]): void {
    for (const fighter of fallen) {
      if (fighter.isAlive) continue;
      if (fighter.lastBlow === 'now') {
        fighter.lastBlow = 'done';
        // The last blow is the great skill, whatever rage is left. The buffs are cleared after it,
        // so a weakened or inspired hero strikes accordingly.
        if (this.alive(otherSide(fighter.group)).length) this.useSkill(fighter, fighter.skill('anger'));
      }
      fighter.buffs = [];
      if (fighter.canRaise && fighter.hero.base_id === HERO.zhouTai) {
        fighter.canRaise = false;
        const frame = new FrameNotes(undefined);
        this.raise(frame, fighter);
        this.write(frame);
      }
    }
  }

  // ---- Skills

  private aim(fighter: Fighter, aim: Aim): Fighter[] {
    const friends = this.alive(fighter.group);
    const enemies = this.alive(otherSide(fighter.group));
    const front = enemies.filter(({ isFront }) => isFront);
    const back = enemies.filter(({ isFront }) => !isFront);
    // The front shields the back: who stands behind is in reach of these aims when nobody in front
    // is alive.
    const rank = front.length ? front : back;
    const least = (list: Fighter[], worth: (one: Fighter) => number) => [...list].sort((a, b) => worth(a) - worth(b)).slice(0, 1);
    const taunter = fighter.buffs.find(({ name }) => name === 'taunt')?.caster;
    const [near] = taunter?.isAlive ? [taunter] : least(rank, ({ line }) => Math.abs(line - fighter.line));
    switch (aim) {
      case 'one':
        return near ? [near] : [];
      case 'front':
        return rank;
      case 'back':
        return back.length ? back : front;
      case 'column':
        return enemies.filter(({ line }) => line === near?.line);
      case 'three':
        // Each enemy gets one random number to be sorted by, so there are as many draws as living
        // enemies, even if there are three or fewer.
        return [...enemies]
          .map((enemy) => ({ enemy, at: this.random() }))
          .sort((a, b) => a.at - b.at)
          .slice(0, 3)
          .map(({ enemy }) => enemy);
      case 'all':
        return enemies;
      case 'weakest':
        return least(enemies, ({ hp }) => hp);
      case 'strongest':
        return least(enemies, ({ attack }) => -attack);
      case 'self':
        return [fighter];
      case 'weakAlly':
        return least(friends, ({ hp, maxHp }) => hp / maxHp);
      case 'frontAllies':
        return friends.some(({ isFront }) => isFront) ? friends.filter(({ isFront }) => isFront) : friends;
      case 'allies':
        return friends;
    }
  }

  /** How many it has killed. */
  private useSkill(fighter: Fighter, skill: SkillSheet, type = ERoundAtkType.attack): number {
    const frame = new FrameNotes(fighter, skill.id, type);
    // A fallen hero gets here for its last blow, which neither costs nor brings rage.
    const isLast = !fighter.isAlive;
    const targets = this.aim(fighter, skill.aim);
    const helps = OWN_SIDE.includes(skill.aim);
    const fallen = helps ? [] : this.strike(frame, fighter, skill, targets);
    if (helps) this.help(frame, fighter, skill, targets);
    else if (skill.kind === 'normal' && this.healsFriends(fighter)) this.healWeakest(frame, fighter, 0.4);
    if (!isLast) {
      // Extra attacks and combos are free, a usual attack brings 1.
      const cost = skill.kind === 'anger' ? -GREAT_SKILL_RAGE : skill.kind === 'normal' && type === ERoundAtkType.attack ? 1 : 0;
      frame.stir(fighter, cost);
      // The cost goes first, so that the upper limit of 8 doesn't swallow the reward: with 8 rage
      // and two kills, 8 - 4 + 2 leaves 6, while the other order would leave 4.
      frame.stir(fighter, fallen.length);
      if (type === ERoundAtkType.addAtk) frame.change(fighter, EFightAttrType.beHunt);
    }
    this.write(frame);
    // Written first, answered second: an answer writes frames of its own, which have to follow the
    // blow that caused them.
    this.strikeLast(fallen);
    return fallen.length;
  }

  private healsFriends({ sheet }: Fighter): boolean {
    return sheet.role === 'support' && sheet.skills.anger.effect === 'heal';
  }

  private healWeakest(frame: FrameNotes, fighter: Fighter, share: number): void {
    const [weakest] = this.aim(fighter, 'weakAlly');
    const gained = weakest ? this.mend(weakest, this.cure(fighter, share), fighter) : 0;
    if (gained) frame.change(weakest, EFightAttrType.otherHp, gained);
  }

  cure(fighter: Fighter, share: number): number {
    // With an attack of 1000, a share of 0.4 and a cure bonus of 0.2 this gives 480.
    return Math.floor(fighter.attack * share * (1 + fighter.share(AttrNameConst.Player_cure_pro_per)));
  }

  damage(fighter: Fighter, target: Fighter, power: number, isCritical: boolean): number {
    const { attack } = fighter;
    const duel = this.isDuel
      ? fighter.share(AttrNameConst.Player_pvp_dmg_enhance) - target.share(AttrNameConst.Player_pvp_dmg_reduce)
      : 0;
    // Bonus and reduction are subtracted from each other, not multiplied; below, the sum is kept
    // at 0.1 or more.
    const enhanced = 1 + fighter.share(AttrNameConst.Player_dmg_enhance) - target.share(AttrNameConst.Player_dmg_reduce) + duel;
    const guard = target.buffs.find(({ name }) => name === 'guard')?.value ?? 0;
    const fierce = 1 + DAMAGE.fiercer * Math.max(this.round - DAMAGE.fierceFrom + 1, 0);
    const fiercer = fighter.share(AttrNameConst.Player_critdmg) - target.share(AttrNameConst.Player_critdmg_reduce);
    const critical = isCritical ? Math.max(CRITICAL.factor + fiercer, 1) : 1;
    const luck = DAMAGE.least + this.random() * DAMAGE.spread;
    // Equal attack and defence let half through. With 1000 each, power 100, no bonuses and round
    // 1, `whole` is 1000 * 0.5 * 1.4 = 700, before luck moves it by up to about 5 percent.
    const meets = attack / (attack + target.defenceAgainst(fighter));
    const whole = attack * (power / 100) * meets * Math.max(enhanced, 0.1) * (1 - guard) * DAMAGE.factor;
    // A blow that lands takes at least 1.
    return Math.max(Math.floor(whole * fierce * critical * luck), 1);
  }

  private strike(frame: FrameNotes, fighter: Fighter, { power, effect }: SkillSheet, targets: readonly Fighter[]): Fighter[] {
    const fallen: Fighter[] = [];
    let dealt = 0;
    for (const target of targets) {
      // A dodge ends the matter for this target: no damage, no rage and no ailment.
      if (this.random() < DODGE + target.share(AttrNameConst.Player_evasion_pro_per)) {
        frame.change(target, EFightAttrType.avoid);
        continue;
      }
      const luckier = fighter.share(AttrNameConst.Player_crit_pro_per) - target.share(AttrNameConst.Player_again_crit_per);
      const isCritical = this.random() < CRITICAL.chance + luckier;
      const amount = this.damage(fighter, target, power, isCritical);
      const shield = target.buffs.find(({ name }) => name === 'shield');
      if (shield) {
        frame.change(target, EFightAttrType.invincible);
        // The shield takes the whole blow, even one larger than itself: a shield of 100 hit for
        // 300 breaks, and the hero loses nothing. It brings the target no rage and doesn't count
        // for draining.
        shield.value -= amount;
        // What is left of it is seen until the next blow.
        if (shield.value <= 0) this.end(frame, target, shield, [{ key: EFightAttrType.clearInvincible, val: 1 }]);
        // Fire gets through, and burns it.
        if (effect === 'burn') this.afflict(frame, fighter, target, effect);
        continue;
      }
      // Sworn heroes add a tenth, rounded down and shown as a change of its own: 305 brings 30
      // more.
      const sworn = fighter.isSworn ? Math.floor(amount * SWORN_SHARE) : 0;
      frame.change(target, isCritical ? EFightAttrType.crit : EFightAttrType.hp, -amount);
      if (sworn) frame.change(target, EFightAttrType.taoHp, -sworn);
      dealt += amount + sworn;
      if (this.hurt(target, amount + sworn, fighter)) frame.change(target, EFightAttrType.deadUseSkill);
      // Who falls gets neither rage nor an ailment, and is handed back for `strikeLast`.
      if (!target.isAlive) {
        fallen.push(target);
        continue;
      }
      frame.stir(target, 1);
      if (effect) this.afflict(frame, fighter, target, effect);
    }
    if (effect === 'drain' && fighter.isAlive) {
      // Three tenths of what was dealt to all targets together, as far as the hero has room for
      // it.
      const gained = this.mend(fighter, Math.floor(dealt * 0.3), fighter);
      if (gained) frame.change(fighter, EFightAttrType.otherHp, gained);
    }
    if (effect === 'guard' && fighter.isAlive) this.put(frame, fighter, fighter, 'guard', 2, GUARD.usual);
    return fallen;
  }

  // ---- Buffs

  put(frame: FrameNotes, caster: Fighter, target: Fighter, name: BuffName, turns: number, value = 0): void {
    const buff: ActiveBuff = { id: ++this.buffCount, name, caster, left: turns, value };
    const changes: AttrChange[] = [];
    if (name === 'poison') changes.push({ key: EFightAttrType.untreat, val: 1 });
    const isFire = name === 'burn' || name === 'wildfire';
    const shields = isFire ? target.buffs.filter((one) => one.name === 'shield') : [];
    for (const shield of shields) this.end(frame, target, shield);
    if (shields.length) changes.push({ key: EFightAttrType.unInvincible, val: 1 });
    // Only what weakens defences grows with every layer.
    const old = name === 'sunder' ? undefined : target.buffs.find((one) => one.name === name);
    // `end` gives the target a new list, so the old buff has to go before the new one is pushed.
    if (old) this.end(frame, target, old);
    // Layers of sunder add up in `changed`: two of them take 0.25 each and leave half of the
    // defence.
    target.buffs.push(buff);
    frame.buff(EBuffExeType.add, buff, target, changes);
  }

  private afflict(frame: FrameNotes, fighter: Fighter, target: Fighter, effect: SkillEffect): void {
    const { stat, hero } = fighter;
    if (effect === 'calm') {
      // `stir` returns what was really lost as a negative number: from a rage of 1 it is -1, and
      // subtracting it below raises the count by 1.
      const lost = target.stir(-CALM);
      if (lost) frame.change(target, EFightAttrType.anger, lost);
      stat.dec_anger -= lost;
      return;
    }
    const ailment = AILMENTS[effect];
    // Effects without an entry leave before a number is drawn. Those without a chance are certain
    // but still draw one.
    if (!ailment || this.random() >= (ailment.chance ?? 1)) return;
    const { buff, turns, worth = 0 } = ailment;
    if (buff === 'stun') {
      // After a stun in round 3 another fails in rounds 3 and 4 and can work again in round 5. The
      // start value of -1 keeps round 1 open.
      if (this.round - target.stunnedIn <= 1) {
        const failed: ActiveBuff = { id: 0, name: buff, caster: fighter, left: 0, value: 0 };
        frame.buff(EBuffExeType.addFail, failed, target, [{ key: EFightAttrType.immunity, val: 1 }]);
        return;
      }
      target.stunnedIn = this.round;
      stat.stun_count++;
    }
    if (buff === 'silence') stat.silence_count++;
    if (buff === 'palsy') stat.palsy_count++;
    const own: BuffName =
      buff === 'burn' && FIRE_MAKERS.includes(hero.base_id)
        ? 'wildfire'
        : buff === 'weaken' && hero.base_id === HERO.diaoChan
          ? 'charm'
          : buff;
    // The damage of each turn is fixed now, from the present attack: 1000 with a worth of 0.6
    // burns for 600. Without a worth the value is 0, which `changed` reads as one full share.
    this.put(frame, fighter, target, own, turns, Math.floor(fighter.attack * worth));
  }

  private help(frame: FrameNotes, fighter: Fighter, { power, effect, aim }: SkillSheet, targets: readonly Fighter[]): void {
    const amount = this.cure(fighter, power / 100);
    if (effect === 'taunt') {
      // Taunting ignores the aimed targets: it binds every living enemy, and the hero takes a
      // stronger guard for itself.
      for (const enemy of this.alive(otherSide(fighter.group))) this.put(frame, fighter, enemy, 'taunt', 1);
      this.put(frame, fighter, fighter, 'guard', 1, GUARD.taunting);
      return;
    }
    for (const target of targets) {
      if (effect === 'heal') this.heal(frame, fighter, target, amount, aim === 'allies');
      else if (effect === 'rouse') {
        const gained = target.stir(2);
        if (gained) frame.change(target, EFightAttrType.anger, gained);
        fighter.stat.add_anger += gained;
        this.put(frame, fighter, target, 'inspire', 1, 0.5);
      } else if (effect && HELP[effect]) {
        const { buff, turns } = HELP[effect];
        // The value means something else for each buff: the damage a shield can hold, the share a
        // guard keeps off, or one full share of inspire.
        this.put(frame, fighter, target, buff, turns, buff === 'shield' ? amount : buff === 'guard' ? GUARD.usual : 1);
      }
    }
  }

  private heal(frame: FrameNotes, fighter: Fighter, target: Fighter, amount: number, goesOn: boolean): void {
    // Has to be read before `mend`, which may lift the target above the limit.
    const isSaved = target.hp < target.maxHp * LOW && SAVIOURS.includes(fighter.hero.base_id) && target !== fighter;
    const gained = this.mend(target, amount, fighter);
    if (gained) frame.change(target, EFightAttrType.hp, gained);
    if (isSaved && fighter.isAlive) frame.change(fighter, EFightAttrType.beHunt);
    const bad = target.buffs.find(({ name }) => BAD.includes(name));
    // One bad buff goes with each heal, the first in the list. A poisoned hero gains no life from
    // this heal, but may lose the poison and be healed by the next.
    if (bad) this.end(frame, target, bad);
    if (goesOn) this.put(frame, fighter, target, 'regrowth', 2, Math.floor(amount * 0.25));
  }

  // ---- What comes before the turns

  /** Two heroes with a skill of their own begin together. */
  private combine(): void {
    for (const group of [LEFT, RIGHT]) {
      for (const fighter of this.alive(group)) {
        const { combo } = fighter.sheet.skills;
        const partner = combo && this.alive(group).find(({ hero }) => hero.base_id === combo.partner);
        // Both partners find each other in this loop; the one with the smaller `base_id` acts for
        // the two, so the pair begins once.
        if (!partner || fighter.hero.base_id > partner.hero.base_id || this.isOver) continue;
        this.recorder.nextStep();
        const skill = fighter.skill('combo');
        // `damage` multiplies the attack of `fighter` with this power, so the partner's part is
        // packed into it: with 1000 and 800 it is 1.62, which makes 1620, nine tenths of both.
        const together = (0.9 * (fighter.attack + partner.attack)) / fighter.attack;
        this.useSkill(fighter, { ...skill, power: together * 100 });
        this.recorder.nextStep();
        const frame = new FrameNotes(undefined);
        // An answer to the combo may have felled one of them, so the bond goes to those still
        // alive.
        for (const one of [fighter, partner]) if (one.isAlive) this.put(frame, fighter, one, 'bond', COMBO_TURNS, 1);
        this.write(frame);
      }
    }
  }
}

/** Decides a fight. The same sides and the same seed give the same fight, blow by blow. */
export const fight = (attack: FightSide, defend: FightSide, seed: number, rounds = MOST_ROUNDS): Outcome =>
  new Fight({ [LEFT]: attack, [RIGHT]: defend }, seed, rounds).play();
