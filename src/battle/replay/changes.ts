/*
 * Applies what a skill changes besides its blows to the fighters of the frame being played.
 * `applyChanges` goes through the attacker, then the friends, then the enemies, and hands the
 * changes to `applyTo`, which picks the treatment by key. Whoever is due to rise is called back
 * before their own changes are applied. An enemy that these changes kill is taken out of
 * `frame.enemies` and then dies.
 */
import type { BonesActor } from '../actor/BonesActor';
import { EFightAttrType } from '../../world/EntityConst';
import type { AttrChange } from '../fightMessages';
import { EAttrType } from '../floats/floatLooks';
import type { PlayedFrame, RoundFightAiMgr, Touched } from './RoundFightAiMgr';

const RAGE_EFFECT = { gained: 1010008, lost: 1010009 };
/** Heroes with a deed of their own, and its word. */
const DEEDS: Readonly<Record<number, EAttrType>> = {
  205030: EAttrType.kindness,
  105050: EAttrType.saving,
  105060: EAttrType.hunted,
};

function changeRage(replay: RoundFightAiMgr, frame: PlayedFrame, actor: BonesActor, by: number): void {
  const { attacker } = frame;
  actor.changeAnger(by);
  replay.floats.show(actor, by > 0 ? EAttrType.addAngle : EAttrType.cutAngle, by);
  replay.effects.playOn([by > 0 ? RAGE_EFFECT.gained : RAGE_EFFECT.lost], [actor], { attacker, target: undefined });
}

/**
 * A key without a branch changes nothing here. That includes `otherHp` at zero or below, which the
 * enemy loop in `applyChanges` handles before it would get here.
 */
function applyTo(replay: RoundFightAiMgr, frame: PlayedFrame, actor: BonesActor, { key, val }: AttrChange): void {
  if (key === EFightAttrType.anger) changeRage(replay, frame, actor, val);
  else if (key === EFightAttrType.hideAnger) actor.changeAnger(val);
  else if (key === EFightAttrType.otherHp && val > 0) {
    actor.addCurHp(val);
    replay.floats.show(actor, EAttrType.addHp, val);
  } else if (key === EFightAttrType.setAnger) actor.setLife({ anger: val });
  else if (key === EFightAttrType.setMaxHp) actor.setLife({ maxHp: val });
  else if (key === EFightAttrType.setCurHp) actor.setLife({ curHp: val });
}

const rises = ({ changes }: Touched) => changes.some(({ key }) => key === EFightAttrType.revive);

/** Everything that a skill changes apart from its blows. */
export function applyChanges(replay: RoundFightAiMgr, frame: PlayedFrame): void {
  const { attacker, attack } = frame;
  const { floats } = replay;
  if (attacker) {
    for (const change of attack.atkAttrGroup) {
      const deed = change.key === EFightAttrType.beHunt ? DEEDS[attacker.role.baseId] : undefined;
      if (deed !== undefined) floats.show(attacker, deed);
      applyTo(replay, frame, attacker, change);
    }
  }
  for (const friend of frame.friends) {
    // Someone who still lives is not called back, even with a `revive` entry.
    if (rises(friend) && (!friend.actor || friend.actor.isDead)) {
      if (attacker) floats.show(attacker, EAttrType.revive);
      replay.callBack(frame, friend);
    }
    // Read after `callBack`, because a friend may have had no actor before it.
    const { actor } = friend;
    if (actor && !actor.isDead) for (const change of friend.changes) applyTo(replay, frame, actor, change);
  }
  // Walks over a copy, so the list can change while the loop runs.
  for (const enemy of [...frame.enemies]) {
    if (rises(enemy) && (!enemy.actor || enemy.actor.isDead)) {
      replay.callBack(frame, enemy);
      if (enemy.actor) floats.show(enemy.actor, EAttrType.revive);
    }
    const { actor } = enemy;
    if (!actor || actor.isDead) continue;
    for (const change of enemy.changes) {
      // The sign is turned for the actor but kept for the float: -300 cuts 300 and shows -300.
      if (change.key === EFightAttrType.otherHp && change.val <= 0) {
        actor.skillCutHp(-change.val, false);
        floats.show(actor, EAttrType.cutHp, change.val);
      } else applyTo(replay, frame, actor, change);
    }
    // Checked after all changes, so entries behind the deadly one still count.
    if (!actor.isDead) continue;
    frame.enemies = frame.enemies.filter((one) => one !== enemy);
    replay.die(actor);
  }
}
