import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, jadeButton, label } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { PropsConst } from '../../player/items/PropsConst';
import { price } from '../../player/widgets/Price';

const HeroBuyGirdUiSkin = group({}, [
  group({ id: 'group', width: 600, height: 400, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('扩充位置'),
    group({ horizontalCenter: 0, y: 160, layout: row({ gap: 6, align: 'middle' }) }, [
      label({ styleName: 'body', text: '是否花费' }),
      image({ source: 'tubiao_2', width: 42, height: 42 }),
      price({ id: 'priceLabel', styleName: 'body' }),
      label({ styleName: 'body', text: '扩充5个武将位置数量上限？' }),
    ]),
    jadeButton({ id: 'noBtn', label: '取消', horizontalCenter: -130, bottom: 40 }),
    goldButton({ id: 'okBtn', label: '确定', horizontalCenter: 130, bottom: 40 }),
  ]),
]);

/** Asks whether to buy room for five more heroes. */
export class HeroBuyGirdUi extends skinned(dialog(HeroCtrl), HeroBuyGirdUiSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.noBtn, this.onHide);
    this.addClick(this.okBtn, () => this.agree(this.showPrice, () => HeroCtrl.getInstance().send20007()));
    this.okBtn.refusedWhen = () => this.priceLabel.isShort;
    this.addDataEventListener(HeroConst.SET_HERO_BUY_GIRD_UI_DATA, this.showPrice, this);
  }

  private showPrice(bought = HeroCtrl.getInstance().placesBought): void {
    const prices = HeroConst.HERO_BUY_GIRD_MONEY_LIST;
    this.priceLabel.ask(prices[Math.min(bought, prices.length - 1)], PropsConst.BASE_ID_GOLD);
  }
}
