import { EPlayerType, type ERoundAtkType, ERoundObjType } from '../../world/EntityConst';
import type { AttrChange, BuffPlay, FightRound, SkillPlay } from '../fightMessages';

/** Somebody whom a frame's skill touches, and what it changes: one entry a key. */
export interface FrameTarget {
  id: number;
  changes: AttrChange[];
}

/** What one actor does in a frame. */
export interface FrameAttkInfo {
  playerType: EPlayerType;
  enemyType: EPlayerType;
  atkId: number;
  atkType: ERoundAtkType;
  atkObjType: ERoundObjType;
  /** 0: nothing is played, only the changes count. */
  skillId: number;
  /** What the actor's own deed changes on itself. */
  atkAttrGroup: AttrChange[];
  /** In the order of the record: a skill goes for the first. */
  friends: FrameTarget[];
  enemies: FrameTarget[];
}

/** What is seen at once. */
export interface Frame {
  attack?: FrameAttkInfo;
  buffs: readonly BuffPlay[];
}

/** Equal keys add up. */
function merge(into: AttrChange[], changes: readonly AttrChange[]): void {
  for (const { key, val } of changes) {
    const known = into.find((entry) => entry.key === key);
    if (known) known.val += val;
    else into.push({ key, val });
  }
}

function changesOn(targets: FrameTarget[], id: number): AttrChange[] {
  let target = targets.find((one) => one.id === id);
  if (!target) targets.push((target = { id, changes: [] }));
  return target.changes;
}

function attackOf(plays: readonly SkillPlay[]): FrameAttkInfo | undefined {
  const play = plays.at(-1);
  if (!play) return undefined;
  const { self_group: playerType, self_id: atkId, self_type: atkObjType } = play;
  const attack: FrameAttkInfo = {
    playerType,
    enemyType: playerType === EPlayerType.attack ? EPlayerType.defend : EPlayerType.attack,
    atkId,
    atkType: play.action_type,
    atkObjType,
    skillId: play.skill_id,
    atkAttrGroup: [],
    friends: [],
    enemies: [],
  };
  const isHero = atkObjType === ERoundObjType.hero;
  for (const { self_change_effs, target_id, target_group, target_change_effs } of plays) {
    if (isHero) merge(attack.atkAttrGroup, self_change_effs);
    const isFriend = target_group === playerType;
    if (isFriend && isHero && target_id === atkId) merge(attack.atkAttrGroup, target_change_effs);
    else merge(changesOn(isFriend ? attack.friends : attack.enemies, target_id), target_change_effs);
  }
  return attack;
}

/** The frames of a round. Steps and frames count from 1; the first number that is missing ends them. */
export function* framesOf({ skill_action_list, buff_action_list }: FightRound): Generator<Frame> {
  for (let step = 1; ; step++) {
    const isStep = ({ order }: { order: number }) => order === step;
    const skills = skill_action_list.find(isStep);
    const buffs = buff_action_list.find(isStep);
    if (!skills && !buffs) return;
    for (let frame = 1; ; frame++) {
      const isFrame = ({ sub_order }: { sub_order: number }) => sub_order === frame;
      const attack = attackOf(skills?.skill_play_list.filter(isFrame) ?? []);
      const events = buffs?.buff_play_list.filter(isFrame) ?? [];
      if (!attack && !events.length) break;
      yield { ...(attack && { attack }), buffs: events };
    }
  }
}
