/*
 * Runs a skirmish as a chain of delayed steps, with no update per frame. After a pause the squad's
 * next hero steps up, plays its skill, steps home, and the turn passes to the other side. The two
 * turn orders choose who strikes and who is struck, and the host receives effects, spoils, fallen
 * enemies and the news that the skirmish is over. It ends as soon as a turn finds no attacker or
 * no target.
 */
import { FightCtrl } from '../../../battle/FightCtrl';
import { EAttrType } from '../../../battle/floats/floatLooks';
import { StagedFloats } from '../../../battle/floats/StagedFloats';
import { moveEffect } from '../../../battle/replay/SkillEffects';
import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import { wholeNumbers } from '../../../common/global/GlobalModel';
import { EResHttpItemType } from '../../../core/resources/NResMgrConst';
import { PosData } from '../../../core/utils/geometry';
import type { Node } from '../../../engine/display/Node';
import { removeTweens, tween } from '../../../engine/time/Tween';
import { EEffectBindType, EEffectFloor } from '../../../world/EntityConst';
import type { GhostActor } from './GhostActor';
import type { HangupHeroActor } from './HangupHeroActor';
import type { SkirmishHost } from './HgRealTimeAiMgr';
import { dropSpoils } from './spoils';
import { ATTACK } from './SquadActor';
import { TurnOrder } from './TurnOrder';

const PREPARE = 700;
const STEP = 100;
const BETWEEN_TURNS = 300;
/** The `use_type` of skills whose heroes stay where they are. */
const ON_THE_SPOT = 1;

/** A skirmish in which the two sides strike in turn, one hero at a time. Nothing begins one. */
export class HangupFightAiMgr {
  /**
   * Set only while a skirmish runs; a turn must not be taken without it.
   */
  private sides: [squad: TurnOrder, enemies: TurnOrder] | undefined;
  private enemies: GhostActor | undefined;
  private readonly floats = new StagedFloats();

  constructor(private readonly host: SkirmishHost) {}

  startFightAi(squad: GhostActor, enemies: GhostActor): void {
    this.enemies = enemies;
    this.sides = [new TurnOrder(squad), new TurnOrder(enemies)];
    this.sides.forEach((order, i) => order.resetAtkIndex(i === 0));
    this.after(PREPARE, () => this.changePlayer(true));
  }

  /**
   * The manager itself is the tween's target, so that finish can cancel a waiting turn by removing
   * the tweens of this object.
   */
  private after(delay: number, action: () => void): void {
    tween(this).wait(delay).call(action);
  }

  /**
   * The target is chosen by the attacker's slot, and sides alternate strictly: after each blow
   * fight calls this again with the flag reversed.
   */
  private changePlayer(isMine: boolean): void {
    const [squad, enemies] = this.sides!;
    const [attackers, others] = isMine ? [squad, enemies] : [enemies, squad];
    const attacker = attackers.getAtkPlayer();
    const target = attacker && others.getHitPlayer(attacker.slot);
    if (attacker && target) this.fight(attacker.hero, target, isMine);
    else this.finish();
  }

  /** Steps in front of the enemy, strikes and steps back. Some skills strike from where their hero stands. */
  private fight(attacker: HangupHeroActor, target: HangupHeroActor, isMine: boolean): void {
    // Taken before the first step, since the attacker's position changes and it must return here.
    const home = attacker.getCurPos();
    const skill = GlobalCtrl.getInstance().getHangupSkillData(attacker.getHangupSkillId());
    const step = (place: PosData, then: () => void) => tween<Node>(attacker).to({ x: place.x, y: place.y }, STEP).call(then);
    // A skill used on the spot still goes through a step to its own place, so both kinds take the
    // same 100 ms before the blow.
    step(skill?.use_type === ON_THE_SPOT ? home : target.getEnemyAtkPos(), () => {
      const effects = attacker.getIsFront() ? skill?.front_effect : skill?.back_effect;
      for (const id of wholeNumbers(effects)) this.showEffect(id, attacker, target);
      // The hero calls this at the striking frame of its skill. No attack target is set on it
      // here, so its own handling takes no life and the callback only shows the number.
      attacker.setMtCallback(() => this.showBlow(attacker, target));
      attacker.playSkill(ATTACK, () => {
        // Cleared so that a later attack of this hero does not show this blow again.
        attacker.setMtCallback(undefined);
        // The outcome depends on the side alone: a struck enemy dies, a struck hero of the squad
        // only flinches and loses no life.
        if (isMine) this.kill(target);
        else target.playHit();
        // The next turn comes about 400 ms after the skill ends, 100 for the way back and 300 of
        // pause, without waiting for a death animation.
        step(home, () => this.after(BETWEEN_TURNS, () => this.changePlayer(!isMine)));
      });
    });
  }

  private showBlow(attacker: HangupHeroActor, target: HangupHeroActor): void {
    // y grows downwards, so subtracting the body's height gives a point at the head.
    const head = new PosData(target.x, target.y - target.getBodyBounds().height);
    this.host.addEffectToLayer(this.floats.showHandupNum(head, EAttrType.cutHp, -attacker.getHangupAtkValue()), true);
  }

  /** An effect of the skill, on its hero or on the land. One that is still loading comes with a later blow. */
  private showEffect(id: number, attacker: HangupHeroActor, target: HangupHeroActor): void {
    const global = GlobalCtrl.getInstance();
    const row = global.getCurlModel().getEffectData(id);
    const effect = row && global.isEffectExist(id, true) ? global.getAnimation(row.ani_id, EResHttpItemType.hgFightEft) : null;
    if (!row || !effect) return;
    // Effects are mirrored for a hero facing left: a scaleX of 1.5 and an offsetX of 40 become
    // -1.5 and -40.
    const side = attacker.dirIsRight() ? 1 : -1;
    const isOver = row.floor_type === EEffectFloor.up;
    effect.rotation = row.angle;
    effect.setMcScale(row.scaleX * side, row.scaleY);
    effect.setOffset(row.offsetX * side, row.offsetY);
    if (row.bind_type === EEffectBindType.scene) {
      effect.moveTo(attacker.x, attacker.y);
      // Bound to the scene, the effect stays where the attacker stood; as a child of the attacker
      // it moves along when the hero steps back. Index 0 puts it behind the hero's other children,
      // numChildren in front.
      this.host.addEffectToLayer(effect, isOver);
    } else attacker.addChildAt(effect, isOver ? attacker.numChildren : 0);
    // Each effect plays once and then destroys itself; nobody else keeps track of it.
    effect.setBackFun(() => effect.destroy());
    effect.playAni(1, row.delay);
    for (const movement of FightCtrl.getInstance().model.tweensOf(row) ?? []) moveEffect(effect, movement, side, target);
  }

  /** One blow of the squad is enough. */
  private kill(target: HangupHeroActor): void {
    const { host } = this;
    // Leaves the group before the animation starts, so the squad of enemies no longer counts it
    // while it is still seen falling. The host removes the figure only when the animation is over,
    // after the spoils have taken their place from it.
    this.enemies?.removeChildByIt(target);
    target.cutAllHp();
    target.backForDead();
    target.playDead(() => {
      dropSpoils(target, (icon) => host.addChildToMap(icon));
      host.removeHangupEnemyPlayer(target);
    });
  }

  private finish(): void {
    // Everything is cleared before the host is told, because it may start the next skirmish within
    // that call, and clearing afterwards would wipe out the new one.
    removeTweens(this);
    this.sides = this.enemies = undefined;
    this.host.nextHangupFight();
  }
}
