/*
 * Looks up effect rows by id, makes an animation for each and puts it on the stage or on an actor.
 * `playAttack` and `playOn` differ in who owns the effect and whether it gets a target; both end
 * in `executeEffect`, which scales, places and plays it before its movements start. Such an effect
 * has a back function that destroys it, while `executeBuff` hands its effect over to the actor's
 * buffs. `preload` asks for animations early, since `create` gives nothing for one that isn't
 * there.
 */
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { EBlendType } from '../../common/global/GlobalConst';
import type { SkillEffectRow } from '../../common/tables/battleTables';
import type { AnimationNode } from '../../core/anim/AnimationNode';
import { GameConfig } from '../../core/GameConfig';
import { EResHttpItemType } from '../../core/resources/NResMgrConst';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { PosData } from '../../core/utils/geometry';
import type { Node } from '../../engine/display/Node';
import { tween } from '../../engine/time/Tween';
import type { BonesActor } from '../actor/BonesActor';
import { EEffectBindType, EEffectFloor, EEffectNodeType } from '../../world/EntityConst';
import { type EBuffActType, EEftAtkType, EEftTweenType } from '../FightConst';
import type { EffectTweenInfo, FightModel } from '../FightModel';
import { BACK_ROW_Y, rowY } from '../stage/places';
import type { RoundFightNode } from '../stage/RoundFightNode';

const HALF_TURN = 180;
/** Where a wave along a row begins, by the place in the row. */
const ROW_DISTANCE = 180;

/** Who acts, and whom it meets first. */
export interface EffectScene {
  /**
   * Without an attacker, effects on the scene are laid out as if it faced direction 1.
   */
  attacker: BonesActor | undefined;
  target: BonesActor | undefined;
}

/** A mirrored picture looks the other way already. */
function towards(effect: AnimationNode, side: number, target: Node | undefined): number {
  // Without a target the angle counts as 0. For side -1 half a turn is taken off: 30 becomes -150.
  const angle = target ? (effect.getRotateByPos(target.x, target.y) ?? 0) : 0;
  return side < 0 ? angle - HALF_TURN : angle;
}

/** One of the movements in an effect's row; `side` is -1 for who looks to the left. */
export function moveEffect(effect: AnimationNode, movement: EffectTweenInfo, side: number, target: Node | undefined): void {
  const { type, delayTime, tweenTime, param } = movement;
  if (type === EEftTweenType.move) {
    // The param holds an offset from the target, mirrored in x only. With '40,-10', side -1 and a
    // target at 200, 300 the effect goes to 160, 290. A missing number counts as 0, and without a
    // target there is no move.
    const [dx = 0, dy = 0] = param.split(',').map(Number);
    if (target) effect.startMoveTween(new PosData(target.x + dx * side, target.y + dy), delayTime, tweenTime);
    return;
  }
  const goal = Math.trunc(Number(param));
  if (type === EEftTweenType.scale) tween<Node>(effect).wait(delayTime).to({ scaleX: goal, scaleY: goal }, tweenTime);
  else if (type === EEftTweenType.rotate) {
    // A param of 0, or one that is no number, means turning towards the target instead of to a
    // fixed angle.
    const rotation = goal || towards(effect, side, target);
    tween<Node>(effect).wait(delayTime).to({ rotation }, tweenTime);
  }
}

/** Shows the effects of skills and buffs. One that isn't loaded yet is left out, and there the next time. */
export class SkillEffects {
  constructor(
    private readonly stage: RoundFightNode,
    private readonly model: FightModel,
  ) {}

  private create({ ani_id, angle, blend_type }: SkillEffectRow): AnimationNode | undefined {
    const global = GlobalCtrl.getInstance();
    // A missing animation is only requested here, and the caller drops the effect. Nothing waits
    // for the loading, so the fight doesn't stall; a later call finds it.
    if (!global.isAniExist(ani_id)) {
      global.preLoadAniRes(ani_id, EResHttpItemType.roundFightEft, false);
      return undefined;
    }
    const effect = global.getAnimation(ani_id, EResHttpItemType.roundFightEft) ?? undefined;
    if (effect) effect.rotation = angle;
    if (effect && blend_type === EBlendType.add) CommonUtils.setAddBlendModel(effect);
    return effect;
  }

  preload(ids: readonly string[]): void {
    for (const id of ids) {
      const row = this.model.getEffectData(Number(id));
      if (row) GlobalCtrl.getInstance().preLoadAniRes(row.ani_id, EResHttpItemType.roundFightEft, false);
    }
  }

  /** What a striker shows: once, or once for each of its targets. */
  playAttack(ids: readonly string[], owner: BonesActor, targets: readonly BonesActor[], scene: EffectScene): void {
    for (const id of ids) {
      const row = this.model.getEffectData(Number(id));
      // For `single` each target gets an effect of its own, still owned by the striker: three
      // targets make three effects, none makes none. Other types get no target, so their `move`
      // movements do nothing.
      if (row?.attack_type === EEftAtkType.single) for (const target of targets) this.executeEffect(row, scene, owner, target);
      else if (row) this.executeEffect(row, scene, owner);
    }
  }

  /** Each of the effects on each of the actors. */
  playOn(ids: readonly (string | number)[], actors: readonly BonesActor[], scene: EffectScene): void {
    for (const id of ids) {
      const row = this.model.getEffectData(Number(id));
      // Here the actor is the owner and no target is passed, so a `move` in the row has no goal
      // and is left out.
      if (row) for (const actor of actors) this.executeEffect(row, scene, actor);
    }
  }

  private executeEffect(row: SkillEffectRow, scene: EffectScene, owner: BonesActor, target?: BonesActor): void {
    const effect = this.create(row);
    if (!effect) return;
    const isOver = row.floor_type === EEffectFloor.up;
    const isOnScene = row.bind_type === EEffectBindType.scene;
    // What lies on an actor turns with it.
    const side = isOnScene ? (scene.attacker?.direction ?? 1) : 1;
    // For an attacker with direction -1, an effect on the scene with scaleX 2 and offsetX 30 gets
    // -2 and -30. The height is never mirrored.
    effect.setMcScale(row.scaleX * side, row.scaleY);
    effect.setOffset(row.offsetX * side, row.offsetY);
    if (isOnScene) {
      const { x, y } = this.placeOf(row.node_type, scene, owner);
      effect.moveTo(x, y);
      this.stage.addSceneEffect(effect, isOver);
    } else owner.addEffect(effect, isOver, row.node_type);
    // A higher global speed shortens the delay: 80 becomes 40 at speed 2.
    effect.playAni(1, row.delay / GameConfig.globalSpeed);
    effect.setBackFun(() => effect.destroy());
    for (const movement of this.model.tweensOf(row) ?? []) moveEffect(effect, movement, side, target);
  }

  private placeOf(place: EEffectNodeType, { attacker, target }: EffectScene, owner: BonesActor): PosData {
    // Half the stage's width to the side the attacker faces: a width of 1000 gives 500 for
    // direction 1 and -500 for -1.
    const edge = (this.stage.width / 2) * (attacker?.direction ?? 1);
    const pos = target?.role.pos ?? 0;
    switch (place) {
      case EEffectNodeType.scOrder:
        return new PosData(edge, BACK_ROW_Y);
      case EEffectNodeType.scHoriz:
        return new PosData(target?.x, target && rowY(pos));
      case EEffectNodeType.scVert:
        return new PosData(target?.x, target?.y);
      case EEffectNodeType.scSelf:
        return new PosData(owner.x, owner.y);
      case EEffectNodeType.scVertOrder:
        // Places 1, 2 and 3 give 0, 180 and 360, and place 4 begins again at 0. Without a target
        // the place counts as 0, which gives 360.
        return new PosData(edge, ROW_DISTANCE * ((pos + 2) % 3));
      default:
        return new PosData();
    }
  }

  /** Stays on the actor until its buffs of the kind are gone. */
  executeBuff(kind: EBuffActType, row: SkillEffectRow, actor: BonesActor): void {
    // No loading is started from here: where the animation can't be had, the buff goes without its
    // picture. The scale isn't mirrored either, as the effect lies on the actor.
    const effect = GlobalCtrl.getInstance().getAnimation(row.ani_id, EResHttpItemType.roundFightEft);
    if (!effect) return;
    effect.scaleX = row.scaleX;
    effect.scaleY = row.scaleY;
    effect.setOffset(row.offsetX, row.offsetY);
    if (row.blend_type === EBlendType.add) CommonUtils.setAddBlendModel(effect);
    effect.playAni(-1, row.delay / GameConfig.globalSpeed);
    actor.addEffect(effect, row.floor_type === EEffectFloor.up, row.node_type);
    // Registered under its kind, so that `put` finds it for the next such buff and `clear` can
    // take it away. No back function ends it.
    actor.buffs.addBuffEffect(kind, effect);
  }
}
