import { group, image } from '../../core/kit/elements';
import { removeTweens, tween } from '../../engine/time/Tween';
import { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';

const LIFE = { x: -24, y: -9, width: 48, height: 8 };
const PARTS = 4;
const DRAIN_TIME = 150;

const divider = (place: number) => image({ source: 'zc11', x: LIFE.x + (LIFE.width / PARTS) * place, y: LIFE.y });

const HpBarSkin = group({ width: 0, height: 0 }, [
  image({ source: 'xuetiao_di', x: -25, y: -10, width: 50, height: 10 }),
  image({ id: 'lost', source: 'hongse_xue', ...LIFE }),
  image({ id: 'life', source: 'lvsexue', ...LIFE }),
  divider(1),
  divider(2),
  divider(3),
]);

/** The life of a figure on the map, above its head. */
export class HpBar extends skinned(Group, HpBarSkin) {
  /** Enemies are told by it: theirs is red. */
  set isEnemy(isEnemy: boolean) {
    this.life.source = isEnemy ? 'dixue' : 'lvsexue';
    this.lost.visible = !isEnemy;
  }

  fill(): void {
    removeTweens(this.life);
    this.life.width = LIFE.width;
  }

  /** So wide it is in a moment; an empty one goes. */
  drainTo(width: number): void {
    removeTweens(this.life);
    tween(this.life)
      .to({ width: Math.min(width, LIFE.width) }, DRAIN_TIME)
      .call(() => {
        if (width <= 0) this.visible = false;
      });
  }
}
