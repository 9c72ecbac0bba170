/*
 * Lets one artifact of a side strike before the turns of a round, with the round's number choosing
 * which. `use` borrows the attack of the strongest living hero for a blow at every living enemy,
 * writes it as a frame and lets the fallen answer; after that `bless` may add a gift in a frame of
 * its own. Both add to the row that `addStat` has already put into `stats`, while the lending
 * hero's own sums are put back as they were.
 */
import type { FightArtifactStat } from '../../../../src/battle/fightMessages';
import { EFightAttrType, ERoundObjType } from '../../../../src/world/EntityConst';
import { artifactDeed, type ArtifactGift } from '../../../world/artifactSkills';
import type { BuffName } from '../../../world/buffs';
import { ITEMS } from '../../../world/items';
import type { Fight } from './engine';
import type { Fighter, Group } from './Fighter';
import { FrameNotes, otherSide } from './Recorder';

export interface FightArtifact {
  base_id: number;
  lev: number;
  star: number;
}

/** For records: artifacts are called by the round in which they act. */
export const artifactId = (place: number): number => place + 1;

/** What artifacts lay on heroes beside their blows: shares of what skills do, and of the attack. */
const GIFTS = { turns: 2, inspire: 0.5, guard: 0.1, burn: 0.3, cure: 0.1 };

/** What the artifacts of both sides do in a fight: one of each acts before a round's turns. */
export class Artifacts {
  readonly stats: FightArtifactStat[] = [];

  constructor(private readonly fight: Fight) {}

  use(group: Group): void {
    const { fight } = this;
    // Rounds count from 1, so the first artifact acts in round 1. Once the list is used up this is
    // undefined, and the method leaves before it makes a step or a stat row.
    const artifact = fight.sides[group].artifacts[fight.round - 1];
    const friends = fight.alive(group);
    const deed = artifact && artifactDeed(artifact.base_id, artifact.star);
    if (!deed || !friends.length || fight.isOver) return;
    fight.recorder.nextStep();
    const [strongest] = [...friends].sort((a, b) => b.attack - a.attack);
    const frame = new FrameNotes({ type: ERoundObjType.artifact, id: fight.round, group }, artifact.base_id);
    const stat = this.addStat(group, artifact);
    // `hurt` credits the blow to the hero, so its sums are kept here. They must be restored before
    // `strikeLast`: later, that would also wipe out what the hero deals in a last blow of its own.
    const own = { ...strongest.stat };
    const fallen: Fighter[] = [];
    for (const target of fight.alive(otherSide(group))) {
      const amount = fight.damage(strongest, target, deed.power, false);
      frame.change(target, EFightAttrType.hp, -amount);
      if (fight.hurt(target, amount, strongest)) frame.change(target, EFightAttrType.deadUseSkill);
      if (!target.isAlive) fallen.push(target);
      stat.total_dmg += amount;
    }
    // The hero only lends its strength.
    Object.assign(strongest.stat, own);
    fight.recorder.write(frame);
    fight.strikeLast(fallen);
    // An answer of the fallen may have felled the hero or ended the fight, so both are asked
    // again.
    if (deed.gift && strongest.isAlive && !fight.isOver) this.bless(deed.gift, strongest, stat);
  }

  /** What the rarest artifacts do beside their blow. */
  private bless(gift: ArtifactGift, by: Fighter, stat: FightArtifactStat): void {
    const { fight } = this;
    const frame = new FrameNotes(undefined);
    const friends = fight.alive(by.group);
    const enemies = fight.alive(otherSide(by.group));
    // Draws without repeats, as each pick is spliced out of the copy; a list shorter than the
    // count is taken whole.
    const some = (list: readonly Fighter[], count: number) => {
      const left = [...list];
      return Array.from(
        { length: Math.min(count, left.length) },
        () => left.splice(Math.floor(fight.random() * left.length), 1)[0],
      );
    };
    const stir = (target: Fighter, change: number) => {
      const stirred = target.stir(change);
      if (stirred) frame.change(target, EFightAttrType.anger, stirred);
      if (stirred > 0) stat.add_anger += stirred;
      else stat.dec_anger -= stirred;
    };
    /** What is stronger already isn't replaced. */
    const lay = (name: BuffName, value: number) => {
      for (const friend of friends) if (!friend.has(name)) fight.put(frame, by, friend, name, GIFTS.turns, value);
    };
    if (gift === 'spur') {
      // The fighter's `changed` multiplies this 0.5 with the 0.2 of inspire, so the attack gains a
      // tenth.
      lay('inspire', GIFTS.inspire);
      for (const friend of some(friends, 1)) stir(friend, 1);
    } else if (gift === 'calm') for (const enemy of some(enemies, 2)) stir(enemy, -1);
    else if (gift === 'kindle') {
      const heat = Math.floor(by.attack * GIFTS.burn);
      for (const enemy of some(enemies, 2)) fight.put(frame, by, enemy, 'burn', GIFTS.turns, heat);
    } else {
      lay('guard', GIFTS.guard);
      for (const friend of friends) {
        const gained = fight.mend(friend, fight.cure(by, GIFTS.cure), by);
        if (gained) frame.change(friend, EFightAttrType.otherHp, gained);
        // `mend` has just credited this to the hero; it is moved to the artifact's row.
        by.stat.total_heal -= gained;
        stat.total_heal += gained;
      }
    }
    fight.recorder.write(frame);
  }

  private addStat(group: Group, { base_id, lev, star }: FightArtifact): FightArtifactStat {
    const { name, color } = ITEMS[base_id];
    const stat: FightArtifactStat = {
      id: this.fight.round,
      group,
      base_id,
      name,
      lev,
      star,
      color,
      total_dmg: 0,
      total_heal: 0,
      add_anger: 0,
      dec_anger: 0,
      palsy_count: 0,
      stun_count: 0,
      silence_count: 0,
    };
    this.stats.push(stat);
    return stat;
  }
}
