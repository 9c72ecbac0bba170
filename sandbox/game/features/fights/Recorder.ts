/*
 * Turns what happens in a fight into numbered steps and frames of a round. `FrameNotes` gathers
 * the changes and buff events of one action, and `Recorder.write` asks it for its plays and files
 * them under the current step. `nextStep` merely marks that a new step is due; the number is taken
 * by the next write that shows something. `beginRound` has to come before the first write, and
 * each set of notes is meant to be written once.
 */
import { EBuffExeType, EFightAttrType, EPlayerType, ERoundAtkType, ERoundObjType } from '../../../../src/world/EntityConst';
import type { AttrChange, BuffPlay, FightRound, SkillPlay } from '../../../../src/battle/fightMessages';
import { BUFFS } from '../../../world/buffs';
import type { ActiveBuff, Fighter, Group } from './Fighter';

export const otherSide = (group: Group): Group => (group === EPlayerType.attack ? EPlayerType.defend : EPlayerType.attack);

interface Actor {
  type: ERoundObjType;
  id: number;
  group: Group;
}

/** What one actor does at once, and to whom. It is written when the round's recorder is told so. */
export class FrameNotes {
  private readonly own: AttrChange[] = [];
  /**
   * The order of insertion counts: the first target carries the actor's own changes and decides
   * the side of a frame without an actor.
   */
  private readonly targets = new Map<Fighter, AttrChange[]>();
  /** Whose rage has changed without a word. */
  private readonly stirred = new Set<Fighter>();
  /**
   * The numbers are left out because a frame learns its place when it is written.
   */
  readonly buffs: Omit<BuffPlay, 'order' | 'sub_order'>[] = [];

  /** Without an actor it just happens: from the other side, by nobody. */
  constructor(
    private readonly actor: Fighter | Actor | undefined,
    private readonly skillId = 0,
    private readonly type = ERoundAtkType.attack,
  ) {}

  change(target: Fighter, key: EFightAttrType, val = 1): void {
    const list = target === this.actor ? this.own : (this.targets.get(target) ?? []);
    if (target !== this.actor) this.targets.set(target, list);
    // Changes with the same key are summed into one entry: -100 and then -50 on the same hero
    // become a single -150.
    const known = list.find((change) => change.key === key);
    if (known) known.val += val;
    else list.push({ key, val });
  }

  /** Rage that comes with what happens. The client is told what an actor gains, and what is left to all others. */
  stir(fighter: Fighter, by: number): void {
    const change = fighter.stir(by);
    if (!change) return;
    if (fighter === this.actor) this.change(fighter, EFightAttrType.hideAnger, change);
    else {
      if (!this.targets.has(fighter)) this.targets.set(fighter, []);
      this.stirred.add(fighter);
    }
  }

  /**
   * The turns left are copied as they are now, so a countdown after this call doesn't alter the
   * event.
   */
  buff(exe: EBuffExeType, { id, name, caster, left }: ActiveBuff, target: Fighter, changes: AttrChange[] = []): void {
    this.buffs.push({
      action_type: exe,
      auto_id: id,
      buff_id: BUFFS[name].id,
      stack: 1,
      duration: left,
      duration_left: left,
      caster_id: caster.hero.id,
      caster_group: caster.group,
      target_id: target.hero.id,
      target_group: target.group,
      target_change_effs: changes,
    });
  }

  /** Everything that the frame shows; nothing when nothing happened. */
  plays(order: number, sub_order: number): { skills: SkillPlay[]; buffs: BuffPlay[] } {
    // The rage is read now, at the end, so several gains in one frame show as one final value.
    // `change` adds to a known key, so a second call of this method would double it.
    for (const fighter of this.stirred) this.change(fighter, EFightAttrType.setAnger, fighter.rage);
    const { actor, own, skillId } = this;
    const [victim] = this.targets.keys();
    const who: Actor =
      actor === undefined
        ? { type: ERoundObjType.hero, id: 0, group: otherSide(victim?.group ?? EPlayerType.attack) }
        : 'hero' in actor
          ? { type: ERoundObjType.hero, id: actor.hero.id, group: actor.group }
          : actor;
    // The actor's own changes go with the first target alone; repeated for each target they would
    // be in the record several times.
    const play = (target_id: number, target_group: number, changes: AttrChange[], isFirst: boolean): SkillPlay => ({
      order,
      sub_order,
      action_type: this.type,
      skill_id: skillId,
      self_type: who.type,
      self_id: who.id,
      self_group: who.group,
      self_change_effs: isFirst ? own : [],
      target_id,
      target_group,
      target_change_effs: changes,
    });
    const skills = [...this.targets].map(([target, changes], i) => play(target.hero.id, target.group, changes, i === 0));
    // A skill that touched nobody is still shown, as a play of the actor upon itself.
    if (!skills.length && (own.length || skillId)) skills.push(play(who.id, who.group, [], true));
    return { skills, buffs: this.buffs.map((buff) => ({ order, sub_order, ...buff })) };
  }
}

/** Writes rounds as steps of frames. Both count from 1 without a gap: what shows nothing takes no number. */
export class Recorder {
  readonly rounds: FightRound[] = [];
  private step = 0;
  private frame = 0;

  beginRound(round: number): void {
    this.rounds.push({ round, skill_action_list: [], buff_action_list: [] });
    this.step = 0;
    this.nextStep();
  }

  nextStep(): void {
    this.frame = 0;
  }

  write(notes: FrameNotes): void {
    // Frame 0 means that a new step is due. After step 2, two calls of `nextStep` and an empty
    // write, the next write that shows something is still step 3, frame 1.
    const isNew = this.frame === 0;
    const step = isNew ? this.step + 1 : this.step;
    const { skills, buffs } = notes.plays(step, this.frame + 1);
    if (!skills.length && !buffs.length) return;
    this.step = step;
    this.frame++;
    const round = this.rounds.at(-1)!;
    const actions = round.skill_action_list.find(({ order }) => order === step);
    const events = round.buff_action_list.find(({ order }) => order === step);
    if (actions) actions.skill_play_list.push(...skills);
    else if (skills.length) round.skill_action_list.push({ order: step, skill_play_list: skills });
    if (events) events.buff_play_list.push(...buffs);
    else if (buffs.length) round.buff_action_list.push({ order: step, buff_play_list: buffs });
  }
}
