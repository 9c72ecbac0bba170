/*
 * Turns the marks in an attacker's motion into blows, heals, shakes and effects, and splits the
 * skill's changes over them. Marks arrive through `tell`; a hit mark runs `strike`, where `take`
 * applies the shares to an enemy and `react` then chooses how it moves. The two counters tell
 * `shareOf` which share is due, so blows land strictly in order. `finish` belongs after the
 * motion, because it lands whatever no mark has called for. A death replaces `frame.enemies`, the
 * list that later blows read.
 */
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { EFightShowType } from '../../common/global/GlobalConst';
import type { BonesActor } from '../actor/BonesActor';
import { EFightAttrType, NBoneFrameName } from '../../world/EntityConst';
import { EShowType } from '../FightConst';
import { EAttrType } from '../floats/floatLooks';
import { shareOf } from './blows';
import { type PlayedFrame, present, type RoundFightAiMgr, type Touched } from './RoundFightAiMgr';

/** The keys whose life goes or comes with the blows, and the words for it. */
const LIFE: Partial<Record<EFightAttrType, { loss: EAttrType; gain: EAttrType; isFelt: boolean }>> = {
  [EFightAttrType.hp]: { loss: EAttrType.cutHp, gain: EAttrType.addHp, isFelt: true },
  [EFightAttrType.crit]: { loss: EAttrType.cutCrit, gain: EAttrType.addCrit, isFelt: true },
  [EFightAttrType.taoHp]: { loss: EAttrType.taoCutHp, gain: EAttrType.taoCutHp, isFelt: false },
};
/**
 * Keys that show a word and carry no share of life. Either one still counts as a felt blow, so the
 * actor reacts to it.
 */
const WARDS: Partial<Record<EFightAttrType, EAttrType>> = {
  [EFightAttrType.avoid]: EAttrType.avoid,
  [EFightAttrType.invincible]: EAttrType.invincible,
};
/** A skill that the tables don't know strikes once. */
const ONE_BLOW = { frame_count: 1, frame_type: 1, frame_param: '' } as const;

/** Divides what a skill does over the blows of its motion, and shows what each of them does to whom it meets. */
export class SkillBlows {
  /**
   * Both blows and heals are counted against this one `frame_count`. For a skill without a row the
   * count is 1, and `shareOf` then gives the whole total at once.
   */
  private readonly blows;
  /** So many have fallen, and so many times the skill has healed. */
  private struck = 0;
  private healed = 0;

  constructor(
    private readonly replay: RoundFightAiMgr,
    private readonly frame: PlayedFrame,
  ) {
    this.blows = frame.skill ?? ONE_BLOW;
  }

  /** The motion has come to a moment that its author has marked. */
  tell(name: string, number: number, text: string): void {
    const { enemies, friends, attacker } = this.frame;
    const { effects, stage } = this.replay;
    const [target] = present(enemies);
    const scene = { attacker, target };
    // Only the next number due is taken, counted from 1: after the first blow a mark with 1 or 3
    // does nothing, and 2 strikes. Text that is empty or no number ends as `EShowType.none`.
    if (name === NBoneFrameName.atkHurt && number === this.struck + 1) this.strike(Number(text) || EShowType.none);
    else if (name === NBoneFrameName.treat && number === this.healed + 1) this.heal();
    else if (name === NBoneFrameName.shock) stage.fightShock(number);
    else if (name === NBoneFrameName.hitEffect) effects.playOn(text.split(';'), present(enemies), scene);
    else if (name === NBoneFrameName.treatEffect) effects.playOn(text.split(';'), present(friends), scene);
  }

  /** What hasn't come with the motion comes now: that may land fewer blows than the skill has, or none. */
  finish(): void {
    // With three blows of which one has landed, the second and third fall here, so the shares
    // still add up to the total. The loop ends because `strike` raises the counter before it looks
    // at any target.
    while (this.struck < this.blows.frame_count) this.strike(EShowType.none);
    while (this.healed < this.blows.frame_count) this.heal();
    for (const actor of present(this.frame.enemies)) actor.startHpMoving();
  }

  private strike(show: EShowType): void {
    if (this.struck >= this.blows.frame_count) return;
    this.struck++;
    const totals = { damage: 0, healing: 0 };
    let isFelt = false;
    // `kill` replaces `frame.enemies` during this walk. The copy holds everyone who stood there
    // when the blow began.
    for (const target of [...this.frame.enemies]) {
      const { actor } = target;
      if (!actor || actor.isFalling) continue;
      const isStruck = this.take(target, actor, totals);
      this.react(target, actor, isStruck, show);
      isFelt ||= isStruck;
    }
    const { total } = this.replay.stage;
    // A blow that everybody avoids counts with 0.
    if (totals.damage || (isFelt && !totals.healing)) total.showAllFloat(true, totals.damage);
    if (totals.healing) total.showAllFloat(false, totals.healing);
  }

  /** One blow's share of every change; whether it is felt. */
  private take({ changes }: Touched, actor: BonesActor, totals: { damage: number; healing: number }): boolean {
    const { floats } = this.replay;
    let isStruck = false;
    for (const { key, val } of changes) {
      const ward = WARDS[key as EFightAttrType];
      const life = LIFE[key as EFightAttrType];
      // Compared with undefined and not just tested for truth, since a numeric enum member may be
      // 0.
      if (ward !== undefined) {
        floats.show(actor, ward);
        isStruck = true;
      }
      // Rounding goes down, also below zero: -100 over three equal blows gives -34, -34 and -32. A
      // gain of 2 gives 0, 0 and 2, and a share of 0 shows nothing and isn't felt.
      const share = life ? shareOf(val, this.struck, this.blows) : 0;
      if (!life || !share) continue;
      floats.show(actor, share < 0 ? life.loss : life.gain, share);
      if (share > 0) {
        totals.healing += share;
        continue;
      }
      // The share is negative here, so subtracting it raises the damage. A loss of `taoHp` is cut
      // and summed like the others, but alone it doesn't make the actor react.
      totals.damage -= share;
      actor.skillCutHp(-share);
      isStruck ||= life.isFelt;
    }
    return isStruck;
  }

  private react(target: Touched, actor: BonesActor, isStruck: boolean, show: EShowType): void {
    const isAir = show === EShowType.air || show === EShowType.both;
    const isFly = show === EShowType.fly || show === EShowType.both;
    // Runs after `take`, so this blow's loss is already counted. A dead actor with blows still to
    // come is only hit again, unless the show is `fly` alone, which kills at once. On the last
    // blow it is killed even if that blow did nothing to it.
    if (actor.isDead) {
      if (this.struck < this.blows.frame_count && (isAir || !isFly)) {
        // It falls with the last blow.
        actor.playHit();
        return;
      }
      this.kill(target, actor, show === EShowType.none);
    } else if (!isStruck) return;
    else if (show === EShowType.none) actor.playHit();
    else if (show === EShowType.local) actor.playStagger(() => {});
    else this.throwAway(actor, isAir, isFly);
  }

  /**
   * Taking the target out of the list keeps later blows and `finish` away from it. The slide goes
   * against the direction the actor faces: at x 300, with direction 1 and 40 pixels, it ends at
   * 260.
   */
  private kill(target: Touched, actor: BonesActor, slides: boolean): void {
    const { frame, replay } = this;
    frame.enemies = frame.enemies.filter((one) => one !== target);
    replay.die(actor);
    const slide = slides ? this.motionOf(actor, EFightShowType.die) : null;
    if (slide) actor.moveIn(slide.time, actor.x - slide.pixel * actor.direction, actor.y, () => {});
  }

  /**
   * Looked up by model, star and kind. Callers treat an empty answer as no movement and go on
   * without it.
   */
  private motionOf({ role }: BonesActor, kind: EFightShowType) {
    return GlobalCtrl.getInstance().getModelFightShowInfo(role.baseId, role.star, kind);
  }

  /** Into the air, away, or both; then it runs back to its place. */
  private throwAway(actor: BonesActor, isAir: boolean, isFly: boolean): void {
    const rise = isAir ? this.motionOf(actor, EFightShowType.air) : null;
    const push = isFly ? this.motionOf(actor, EFightShowType.fly) : null;
    actor.isShowing = true;
    // Asked when the movement ends, not when it starts, because a later blow may have killed the
    // actor meanwhile.
    const runBack = () => !actor.isDead && actor.playRun(actor.home.x, actor.home.y, () => {});
    const fly = () => {
      if (push) actor.moveIn(push.time, actor.x - push.pixel * actor.direction, actor.home.y, runBack);
      else runBack();
    };
    actor.playStagger(() => {});
    if (!rise) {
      fly();
      return;
    }
    // The actor is set to its height at once, and the tween brings it down: from home y 400 with
    // 120 pixels it starts at 280. Only after landing does `fly` push it away, so `both` plays one
    // after the other.
    actor.y = actor.home.y - rise.pixel;
    actor.moveIn(rise.time, actor.x, actor.home.y, fly);
  }

  private heal(): void {
    if (this.healed >= this.blows.frame_count) return;
    this.healed++;
    const { attacker, attack, friends } = this.frame;
    let total = 0;
    // The attacker's own changes go first, in the same shape as those of its friends. For each of
    // them only the first change of `hp` or `crit` counts.
    const healed = [{ actor: attacker, changes: attack.atkAttrGroup }, ...friends];
    for (const { actor, changes } of healed) {
      const change = changes.find(({ key }) => key === EFightAttrType.hp || key === EFightAttrType.crit);
      if (!actor || !change || actor.isDead) continue;
      const share = shareOf(change.val, this.healed, this.blows);
      actor.addCurHp(share);
      this.replay.floats.show(actor, change.key === EFightAttrType.hp ? EAttrType.addHp : EAttrType.addCrit, share);
      total += share;
    }
    if (total) this.replay.stage.total.showAllFloat(false, total);
  }
}
