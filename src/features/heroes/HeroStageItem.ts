import { playEffect } from '../../common/global/playEffect';
import { group, image } from '../../core/kit/elements';
import { tween } from '../../engine/time/Tween';
import { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';

const SIZE = 40;
/** One bead lights up after the other. */
const STEP_TIME = 200;

const HeroStageItemSkin = group({ width: SIZE, height: SIZE }, [
  image({ id: 'image' }),
  group({ id: 'effectGroup', x: SIZE / 2, y: SIZE / 2 }),
]);

/** A stage of a hero as a bead that can light up, and then goes on glowing. */
export class HeroStageItem extends skinned(Group, HeroStageItemSkin) {
  private effectKey = 0;
  private effectKey2 = 0;
  private index = 0;

  /** Without effects, 0, it stays as it is. */
  setData(imageName: string, effectKey = 0, effectKey2 = 0, index = 0): void {
    this.image.source = imageName;
    Object.assign(this, { effectKey, effectKey2, index });
  }

  beginEffect(): void {
    if (!this.effectKey) return;
    const glow = () => playEffect(this.effectGroup, this.effectKey2, { count: -1 });
    tween<Group>(this)
      .wait(STEP_TIME * (this.index + 1))
      .call(() => playEffect(this.effectGroup, this.effectKey)?.setBackFun(glow));
  }
}
