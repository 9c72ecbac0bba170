/*
 * Plays a frame's buff messages on the actors they name. `applyBuffs` finds the actor and the
 * kind, then lets `put`, `clear` or `tick` do the work, or shows that the actor was immune. The
 * functions keep no state of their own: what lies on an actor is held in `actor.buffs`, by kind
 * and `auto_id`, so buffs of one kind share their effects. Messages work in their order, and an
 * actor that one of them kills is handed to `die` before the next.
 */
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { EResHttpItemType } from '../../core/resources/NResMgrConst';
import type { BonesActor } from '../actor/BonesActor';
import { EBuffExeType, EFightAttrType } from '../../world/EntityConst';
import { EBuffActType, ECasterEffectType } from '../FightConst';
import type { BuffPlay } from '../fightMessages';
import type { FightModel } from '../FightModel';
import type { FightFloatMgr } from '../floats/FightFloatMgr';
import { EAttrType } from '../floats/floatLooks';
import type { FightActors } from './RoundFightAiMgr';
import type { SkillEffects } from './SkillEffects';

export interface BuffContext {
  effects: SkillEffects;
  model: FightModel;
  floats: FightFloatMgr;
  actors: FightActors;
}

/**
 * The animation that `put` offers to `retainHurtFloor` as its sign.
 */
const HURT_SIGN = 1010012;
/**
 * Kinds whose effect `clear` leaves in place when the shield was broken, noting the kind in
 * `brokenShields` instead.
 */
const SHIELDS: readonly EBuffActType[] = [EBuffActType.invincible, EBuffActType.hpInvincible];
/** The word for a buff that is put on. */
const WORDS: Partial<Record<EBuffActType, EAttrType>> = {
  [EBuffActType.invincible]: EAttrType.invincible,
  [EBuffActType.poison]: EAttrType.poison,
  [EBuffActType.burn]: EAttrType.burn,
  [EBuffActType.dizzy]: EAttrType.dizzy,
  [EBuffActType.benumb]: EAttrType.benumb,
  [EBuffActType.silent]: EAttrType.silent,
  [EBuffActType.reduceHurt]: EAttrType.reduceHurt,
  [EBuffActType.addHurt]: EAttrType.addHurt,
};
/**
 * Words shown over the caster, not over the actor that gets the buff.
 */
const CASTER_WORDS: Partial<Record<ECasterEffectType, EAttrType>> = {
  [ECasterEffectType.enchant]: EAttrType.enchant,
  [ECasterEffectType.beburn]: EAttrType.beburn,
};
/** What else such a buff does, where its changes say so. */
const BESIDES: Partial<Record<EBuffActType, { key: EFightAttrType; word: EAttrType }>> = {
  [EBuffActType.poison]: { key: EFightAttrType.untreat, word: EAttrType.untreat },
  [EBuffActType.burn]: { key: EFightAttrType.unInvincible, word: EAttrType.unInvincible },
};
/**
 * Kinds that hurt when they work. Having a word here is what sends a change of `otherHp` into the
 * hurting branch of `tick`.
 */
const TICKS: Partial<Record<EBuffActType, EAttrType>> = {
  [EBuffActType.poison]: EAttrType.poisonCutHp,
  [EBuffActType.burn]: EAttrType.burnCutHp,
};

/**
 * Whether the key is there at all; its value doesn't matter.
 */
const has = ({ target_change_effs }: BuffPlay, key: EFightAttrType) => target_change_effs.some((change) => change.key === key);

function put(context: BuffContext, play: BuffPlay, kind: EBuffActType, actor: BonesActor): void {
  const { effects, model, floats, actors } = context;
  const { buffs } = actor;
  // Asked before anything is added, so a second poison brings only its `auto_id` and no second set
  // of effects.
  if (!buffs.isBuffEffectExist(kind))
    for (const row of model.getBuffEffectDatas(play.buff_id) ?? []) effects.executeBuff(kind, row, actor);
  buffs.addBuff(kind, play.auto_id);
  // Every `addHurt` retains once, and `clear` releases once for each, so the two calls must stay
  // paired. The sign is made only when the callback is called, and may be missing.
  if (kind === EBuffActType.addHurt)
    actor.retainHurtFloor(() => {
      const sign = GlobalCtrl.getInstance().getAnimation(HURT_SIGN, EResHttpItemType.roundFightEft);
      sign?.playAni(-1);
      return sign;
    });
  const word = WORDS[kind];
  if (word !== undefined) floats.show(actor, word);
  const casterWord = CASTER_WORDS[model.getBuffCasterType(play.buff_id)];
  // The caster is looked up only where there is a word for it, which is why the word can't be
  // undefined once a caster is found.
  const caster = casterWord === undefined ? undefined : actors.getHeroById(play.caster_id, play.caster_group);
  if (caster) floats.show(caster, casterWord!);
  const besides = BESIDES[kind];
  if (besides && has(play, besides.key)) floats.show(actor, besides.word);
}

function clear(play: BuffPlay, kind: EBuffActType, actor: BonesActor): void {
  // Stands before the early return, because each buff has retained the floor for itself, even when
  // others of its kind stay on.
  if (kind === EBuffActType.addHurt) actor.releaseHurtFloor();
  // The effects are shared by the kind, so they go only when `removeBuff` answers that they may.
  if (!actor.buffs.removeBuff(kind, play.auto_id)) return;
  if (SHIELDS.includes(kind) && has(play, EFightAttrType.clearInvincible)) actor.buffs.brokenShields.add(kind);
  else actor.buffs.removeBuffEffect(kind);
}

/** Poison and fire hurt, other buffs heal. */
function tick({ floats }: BuffContext, play: BuffPlay, kind: EBuffActType, actor: BonesActor): void {
  const word = TICKS[kind];
  for (const { key, val } of play.target_change_effs) {
    if (key === EFightAttrType.deadUseSkill) actor.isDeadUseSkill = true;
    else if (word !== undefined && key === EFightAttrType.otherHp) {
      // The size of the change is cut whatever its sign, while the float gets the value as it
      // came: -50 cuts 50 and shows -50.
      actor.skillCutHp(Math.abs(val));
      // An actor that this kills plays no hit; `applyBuffs` sees the death afterwards and calls
      // `die`.
      if (!actor.isDead) actor.playHit();
      floats.show(actor, word, val);
    } else if (kind === EBuffActType.addHp) {
      actor.addCurHp(val);
      floats.show(actor, EAttrType.addHp, val);
    }
  }
  // Once after all changes of the play, not after each of them.
  actor.startHpMoving();
}

/** What begins, works or ends on heroes in a frame. */
export function applyBuffs(context: BuffContext, plays: readonly BuffPlay[], die: (actor: BonesActor) => void): void {
  for (const play of plays) {
    const actor = context.actors.getHeroById(play.target_id, play.target_group);
    if (!actor || actor.isDead) continue;
    const kind = context.model.getBuffActType(play.buff_id);
    if (play.action_type === EBuffExeType.clear) clear(play, kind, actor);
    else if (play.action_type === EBuffExeType.add) put(context, play, kind, actor);
    else if (play.action_type === EBuffExeType.timeEffect) tick(context, play, kind, actor);
    else if (has(play, EFightAttrType.immunity)) context.floats.show(actor, EAttrType.immunity);
    // Asked after every play. The check at the top then skips the dead actor for the rest of the
    // list, so later buffs neither work on it nor report its death again.
    if (actor.isDead) die(actor);
  }
}
