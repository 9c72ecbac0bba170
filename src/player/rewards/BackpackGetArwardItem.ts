import type { AnimationNode } from '../../core/anim/AnimationNode';
import { group, label } from '../../core/kit/elements';
import { EResHttpItemType } from '../../core/resources/NResMgrConst';
import type { Node } from '../../engine/display/Node';
import { tween } from '../../engine/time/Tween';
import { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';
import type { AwardGoods } from '../bag/BackpackConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { PropsConst } from '../items/PropsConst';
import { PropsCtrl } from '../items/PropsCtrl';
import { goodsCell } from '../widgets/goodsCell';
import { ItemSlot } from '../widgets/ItemSlot';

/** Whoever shows the goods loads it before. */
export const ARRIVAL_EFFECT = 1_000_083;
/** The goods appear when the light is at its brightest. */
const ARRIVAL_TIME = 100;

/** A little air between neighbours. */
const SCALE = 0.92;

const BackpackGetArwardItemSkin = group({ width: 137, height: 158, centred: true, visible: false }, [
  goodsCell({ id: 'item', x: 16, y: 4, scaleX: SCALE, scaleY: SCALE }),
  label({ id: 'nameLabel', align: 'center', wraps: false, fits: true, x: 9, y: 110, width: 119, height: 28 }),
]);

/** One of the goods that have just been received, with its name. Hidden until it arrives. */
export class BackpackGetArwardItem extends skinned(Group, BackpackGetArwardItemSkin) {
  private readonly slot = new ItemSlot(this.item);
  private light: AnimationNode | undefined;

  constructor(private readonly goods: AwardGoods) {
    super();
    this.updateData();
  }

  updateData(): void {
    const { goods, slot, nameLabel } = this;
    const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(goods.base_id);
    if (!row) {
      this.item.visible = false;
      return;
    }
    slot.updateData(goods, row);
    slot.setIsHero(goods.is_hero ?? false);
    const hero = goods.is_hero ? GlobalCtrl.getInstance().getCurlModel().getHeroBaseData(goods.base_id) : undefined;
    nameLabel.styleName = PropsConst.STYLE_COLOR_LIST2[row.color];
    nameLabel.text = (hero ?? row).name;
    this.setNum(goods.num || goods.quantity || 0);
  }

  setNum(count: number): void {
    this.slot.setNum(count);
  }

  setPos(x: number, y: number): void {
    this.moveTo(x, y);
  }

  showName(isShown: boolean): void {
    this.nameLabel.visible = isShown;
  }

  /** A flash of light, and the goods are there. */
  startTween(): void {
    const parts = [this.item, this.nameLabel].filter(({ visible }) => visible);
    const show = (isShown: boolean) => {
      for (const part of parts) part.visible = isShown;
    };
    show(false);
    this.visible = true;
    this.playEff();
    tween<Node>(this)
      .wait(ARRIVAL_TIME)
      .call(() => show(true));
  }

  /** A light that has yet to be loaded would come when the goods have long been there. */
  playEff(): void {
    this.removeEff();
    const effects = GlobalCtrl.getInstance();
    const light = effects.isAniExist(ARRIVAL_EFFECT) ? effects.getAnimation(ARRIVAL_EFFECT, EResHttpItemType.uiEft) : null;
    if (!light) return;
    light.moveTo(this.item.x + (this.item.width * SCALE) / 2, this.item.y + (this.item.height * SCALE) / 2);
    this.light = this.addChild(light);
    light.playAni(1);
  }

  removeEff(): void {
    this.light?.destroy();
    this.light = undefined;
  }
}
