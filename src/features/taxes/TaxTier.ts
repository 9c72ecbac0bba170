import { button, element, group, image, label } from '../../core/kit/elements';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { price } from '../../player/widgets/Price';

/** What a levy of each tier costs, in ingots. */
const PRICES = [0, 20, 50];
const CAPTIONS = { free: '免费领取', none: '已领完' };

const TaxTierSkin = group({ width: 552, height: 140 }, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
  image({ id: 'rewardImg', x: 10, y: 2, width: 140, height: 130 }),
  image({ source: 'tubiao_4', x: 160, y: 24, width: 42, height: 42 }),
  label({ id: 'amountLab', styleName: 'numberOnPaper', size: 28, x: 206, y: 26 }),
  label({ id: 'leftLab', styleName: 'bodySmall', x: 166, y: 80 }),
  button({ id: 'levyBtn', x: 352, y: 33, width: 180, height: 72, centred: true }),
  group(
    { id: 'priceGroup', x: 352, y: 33, width: 180, height: 66, layout: row({ gap: 4, align: 'middle', justify: 'middle' }) },
    [image({ source: 'tubiao_2', width: 42, height: 42 }), price({ id: 'priceLab', styleName: 'buttonJade' })],
  ),
]);

/** One tier of the taxes: what a levy brings, how many are left, and the button for it. */
export class TaxTier extends skinned(Group, TaxTierSkin) {
  private price = 0;

  constructor() {
    super();
    this.priceGroup.touchEnabled = this.priceGroup.touchChildren = false;
    this.levyBtn.refusedWhen = () => this.priceLab.isShort;
  }

  /** From 1. */
  set tier(tier: number) {
    this.price = PRICES[tier - 1];
    this.rewardImg.source = `tax_reward${tier}`;
    this.priceLab.ask(this.price, PropsConst.BASE_ID_GOLD);
    this.levyBtn.look = this.price ? buttonLooks.jade : buttonLooks.gold;
  }

  show(amount: number | undefined, left: number): void {
    this.amountLab.text = amount ?? '';
    this.leftLab.text = `剩余：${left}`;
    this.levyBtn.enabled = left > 0;
    this.levyBtn.label = left > 0 ? (this.price ? '' : CAPTIONS.free) : CAPTIONS.none;
    this.priceGroup.visible = this.price > 0 && left > 0;
  }
}

export const taxTier = element(TaxTier);
