import { dialogFrame } from '../../../core/kit/dialogFrame';
import { goldButton, group, image, jadeButton, label } from '../../../core/kit/elements';
import { HtmlUtil } from '../../../core/utils/HtmlUtil';
import { dialog } from '../../../core/views/DialogUi';
import { row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { BackpackCtrl } from '../../../player/bag/BackpackCtrl';
import type { ItemShowData } from '../../../player/bag/ItemShowData';
import { HeroConst } from '../../../player/heroes/HeroConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { PropsCtrl } from '../../../player/items/PropsCtrl';
import { goodsCell } from '../../../player/widgets/goodsCell';
import { ItemSlot } from '../../../player/widgets/ItemSlot';

/** Gold for each level, up to the most. */
const PRICE = { level: 50, most: 500 };
const TEXT = { x: 46, y: 108 };

const ShenBingResolveUiSkin = group({}, [
  group({ id: 'group', width: 620, height: 560, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('神兵回收'),
    label({ id: 'descLabel', styleName: 'body', x: TEXT.x, y: TEXT.y, width: 528 }),
    // The text leaves room for it.
    image({ source: 'tubiao_2', x: TEXT.x + 134, y: TEXT.y - 4, width: 36, height: 36 }),
    group({ id: 'goodsGroup', horizontalCenter: 0, y: 300, height: 114, layout: row({ gap: 30 }) }, [
      goodsCell({ id: 'item0' }),
      goodsCell({ id: 'item1' }),
      goodsCell({ id: 'item2' }),
    ]),
    jadeButton({ id: 'noBtn', label: '取消', width: 200, horizontalCenter: -120, bottom: 32 }),
    goldButton({ id: 'okBtn', label: '回收', width: 200, horizontalCenter: 120, bottom: 32 }),
  ]),
]);

/** Gives up a divine weapon of the bag for all that was spent on it. */
export class ShenBingResolveUi extends skinned(dialog(HeroCtrl), ShenBingResolveUiSkin) {
  private readonly slots = [this.item0, this.item1, this.item2].map((cell) => new ItemSlot(cell));
  private weapon: ItemShowData | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.noBtn, this.onHide);
    this.addClick(this.okBtn, () => this.weapon && HeroCtrl.getInstance().weapons.send20023(this.weapon.id));
    this.addDataEventListener(HeroConst.SET_SHENBING_RESOLVE_UI_DATA, this.setData, this);
  }

  private setData(weapon: ItemShowData): void {
    this.weapon = weapon;
    const props = PropsCtrl.getInstance();
    const level = BackpackCtrl.getInstance().getShenBingStrengLev(weapon);
    const universal = props.getItemDataConfigByBaseId(HeroConst.HERO_SHEN_BING_OMNIPOTENT)?.name ?? '';
    this.descLabel.runs = HtmlUtil.parser(
      `回收需要消耗        ${Math.min(level * PRICE.level, PRICE.most)}，回收神兵将会消失，同时` +
        "<font color='#448822'>100%返还</font>神兵升级所消耗的材料（本体神兵将会转化为兵魂返还，材料统一使用" +
        `${universal}返还）`,
    );
    const returned = HeroCtrl.getInstance().weapons.getShenBingBackGoodsList(weapon.base_id, level) ?? [];
    this.slots.forEach((slot, i) => {
      const reward = returned[i];
      slot.updateData(reward, reward && props.getItemDataConfigByBaseId(reward.base_id));
      slot.isVisible = reward !== undefined;
    });
    for (const [i, cell] of [this.item0, this.item1, this.item2].entries()) cell.includeInLayout = i < returned.length;
  }
}
