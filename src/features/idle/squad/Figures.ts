/*
 * Creates the heroes and soldiers of the idle map, dresses them, and keeps them in one list until
 * they are removed. Each new figure goes through the same steps: side, shadow, speed, scene node,
 * list, bodies. Its hero then holds the soldiers by slot, while this list still owns their drawing
 * order and removal. The sort is meant to run once per frame and writes depths to the scene only
 * after a change.
 */
import type { McModelInfo } from '../../../common/global/GlobalModel';
import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import { NAttrName } from '../../../world/actors/MoveActor';
import { SceneMgr } from '../../../world/SceneMgr';
import { HangupHeroActor } from './HangupHeroActor';
import { HangupLittleActor } from './HangupLittleActor';
import { queueBodies } from './queueBodies';

const SOLDIERS = 6;
const SPEED = { usual: 300, adjust: 400 };

type Models = readonly [McModelInfo, McModelInfo];
type Figure = HangupHeroActor | HangupLittleActor;

/** Everybody who walks on the idle map. Whoever stands lower on the screen is drawn over those behind. */
export class Figures {
  /**
   * Ordered by y as of the last sort; the index of a figure is the depth it was given then.
   */
  private readonly m_allPlayerActors: Figure[] = [];
  private isShuffled = false;

  private add<T extends Figure>(actor: T, models: Models, isEnemy: boolean): T {
    actor.isEnemy = isEnemy;
    const node = SceneMgr.getInstance().openSceneNode;
    const shadow = node?.newShadowItem(actor instanceof HangupLittleActor);
    if (shadow) actor.setShadowSprite(shadow);
    // It shows together with its figure.
    actor.isShadowVisiable(false);
    actor.updateAttr(NAttrName.speed, SPEED.usual);
    node?.addEntityChild(actor);
    this.m_allPlayerActors.push(actor);
    // A newcomer needs a depth even when it already stands at the right end of the list and the
    // sort moves nobody.
    this.isShuffled = true;
    queueBodies(actor, models);
    actor.playIdle();
    return actor;
  }

  /** A hero with the soldiers of that model, if there is one. */
  createHero(models: Models, soldierModel: number | undefined, isEnemy = false): HangupHeroActor {
    const hero = this.add(new HangupHeroActor(), models, isEnemy);
    const soldiers = soldierModel === undefined ? null : GlobalCtrl.getInstance().getMcModelInfos(soldierModel);
    for (let slot = 0; soldiers && slot < SOLDIERS; slot++) {
      const soldier = this.add(new HangupLittleActor(), soldiers, isEnemy);
      // Soldiers regrouping apart from their hero walk at 400 against its 300; when told to keep
      // the hero's speed, they take that instead.
      soldier.setAdjustSpeed(SPEED.adjust);
      hero.addLittleActor(soldier, slot);
    }
    return hero;
  }

  /** Somebody else stands there now. */
  changeHero(hero: HangupHeroActor, models: Models, soldierModel: number | undefined): void {
    queueBodies(hero, models);
    const soldiers = soldierModel === undefined ? null : GlobalCtrl.getInstance().getMcModelInfos(soldierModel);
    for (let slot = 0; soldiers && slot < SOLDIERS; slot++) {
      const soldier = hero.getLittleActor(slot);
      if (soldier) queueBodies(soldier, soldiers);
    }
  }

  remove(actor: Figure): void {
    const at = this.m_allPlayerActors.indexOf(actor);
    // Taking one out leaves the others in order, so their old depths still rise with y.
    if (at >= 0) this.m_allPlayerActors.splice(at, 1);
    actor.destroy();
  }

  removeWithArmy(hero: HangupHeroActor): void {
    // The hero gives up its soldiers first, because its own destroy only empties the slots and
    // would leave them on the map.
    for (const soldier of hero.removeArmy() ?? []) this.remove(soldier);
    this.remove(hero);
  }

  /** In every frame: mostly nobody has overtaken anybody. */
  sortActorShield(): void {
    const all = this.m_allPlayerActors;
    let isSorted = !this.isShuffled;
    for (let i = 1; i < all.length; i++) {
      const actor = all[i]!;
      let at = i;
      // Insertion sort, one comparison per figure when nothing has changed. With y values 10, 30,
      // 20 the 30 moves up one index and 20 takes index 1. Equal y keeps the earlier order, so
      // figures side by side do not flicker.
      for (; at > 0 && all[at - 1]!.y > actor.y; at--) all[at] = all[at - 1]!;
      if (at === i) continue;
      all[at] = actor;
      isSorted = false;
    }
    if (isSorted) return;
    this.isShuffled = false;
    const node = SceneMgr.getInstance().openSceneNode;
    for (let i = 0; i < all.length; i++) node?.setEntityZorder(all[i]!, i);
  }
}
