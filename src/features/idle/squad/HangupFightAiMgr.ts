import type { PosData } from '../../../core/utils/geometry';
import type { Node } from '../../../engine/display/Node';
import { removeTweens, tween } from '../../../engine/time/Tween';
import type { GhostActor } from './GhostActor';
import type { HangupHeroActor } from './HangupHeroActor';
import type { SkirmishHost } from './HgRealTimeAiMgr';
import { dropSpoils } from './spoils';
import { ATTACK } from './SquadActor';
import { TurnOrder } from './TurnOrder';

const PREPARE = 700;
const STEP = 100;
const BETWEEN_TURNS = 300;

/** A skirmish in which the two sides strike in turn, one hero at a time. Nothing begins one. */
export class HangupFightAiMgr {
  private sides: [squad: TurnOrder, enemies: TurnOrder] | undefined;
  private enemies: GhostActor | undefined;

  constructor(private readonly host: SkirmishHost) {}

  startFightAi(squad: GhostActor, enemies: GhostActor): void {
    this.enemies = enemies;
    this.sides = [new TurnOrder(squad), new TurnOrder(enemies)];
    this.sides.forEach((order, i) => order.resetAtkIndex(i === 0));
    this.after(PREPARE, () => this.changePlayer(true));
  }

  private after(delay: number, action: () => void): void {
    tween(this).wait(delay).call(action);
  }

  private changePlayer(isMine: boolean): void {
    const [squad, enemies] = this.sides!;
    const [attackers, others] = isMine ? [squad, enemies] : [enemies, squad];
    const attacker = attackers.getAtkPlayer();
    const target = attacker && others.getHitPlayer(attacker.slot);
    if (attacker && target) this.fight(attacker.hero, target, isMine);
    else this.finish();
  }

  /** Steps in front of the enemy, strikes and steps back. */
  private fight(attacker: HangupHeroActor, target: HangupHeroActor, isMine: boolean): void {
    const home = attacker.getCurPos();
    const step = (place: PosData, then: () => void) => tween<Node>(attacker).to({ x: place.x, y: place.y }, STEP).call(then);
    step(target.getEnemyAtkPos(), () =>
      attacker.playSkill(ATTACK, () => {
        if (isMine) this.kill(target);
        else target.playHit();
        step(home, () => this.after(BETWEEN_TURNS, () => this.changePlayer(!isMine)));
      }),
    );
  }

  /** One blow of the squad is enough. */
  private kill(target: HangupHeroActor): void {
    const { host } = this;
    this.enemies?.removeChildByIt(target);
    target.cutAllHp();
    target.backForDead();
    target.playDead(() => {
      dropSpoils(target, (icon) => host.addChildToMap(icon));
      host.removeHangupEnemyPlayer(target);
    });
  }

  private finish(): void {
    removeTweens(this);
    this.sides = this.enemies = undefined;
    this.host.nextHangupFight();
  }
}
