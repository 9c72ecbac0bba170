/*
 * Draws one tile of gold for sale, with its amount, the gift for a first purchase and a button
 * with the price. Setting `productId` looks up the charge data and fills the tile, while `isWide`
 * and `showGift` only change how it looks. Taps on the button are not handled here, so whoever
 * places the tile has to listen for them.
 */
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { group, image, jadeButton, label } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';

/**
 * `wide` equals two tiles and a gap of 12 between them: 2 * 332 + 12 = 676.
 */
export const TIER = { width: 332, height: 190, wide: 676 };

const ChargeTierSkin = group({ width: TIER.width, height: TIER.height }, [
  image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
  group({ left: 0, right: 0, height: TIER.height, verticalCenter: 0 }, [
    image({ id: 'pileImg', x: 12, y: 26, width: 128, height: 100 }),
    group({ id: 'textGroup', x: 146, y: 16, width: 174, height: 90 }, [
      group({ height: 36, layout: row({ gap: 4, align: 'middle' }) }, [
        image({ source: 'tubiao_2', width: 34, height: 34 }),
        label({ id: 'goldLab', styleName: 'numberOnPaper', size: 28 }),
      ]),
      image({ id: 'giftImg', source: 'input_lacquer', x: 0, y: 44, width: 174, height: 38 }),
      group(
        { id: 'giftGroup', x: 0, y: 44, width: 174, height: 36, layout: row({ gap: 4, align: 'middle', justify: 'middle' }) },
        [
          label({ id: 'giftTitle', styleName: 'smallOnDark', size: 18, text: '首充加赠' }),
          image({ source: 'tubiao_2', width: 26, height: 26 }),
          label({ id: 'giftLab', styleName: 'number', size: 20 }),
        ],
      ),
      image({ id: 'givenImg', source: 'cz_stamp_given', x: 46, y: 36 }),
    ]),
    jadeButton({ id: 'buyBtn', right: 12, y: 110, width: 176, height: 66, labelMargin: 12 }),
  ]),
]);

/** Gold for money: how much, what the first purchase adds to it, and its price. */
export class ChargeTier extends skinned(Group, ChargeTierSkin) {
  private product = 0;

  get productId(): number {
    return this.product;
  }

  set productId(id: number) {
    this.product = id;
    // An id without charge data shows 0 for gold, gift and price instead of failing.
    const { gold = 0, gift = 0, price = 0 } = GlobalCtrl.getInstance().getCurlModel().getChargeData(id) ?? {};
    // The picture is chosen by the id itself: product 3 needs an image named `cz_pile3`.
    this.pileImg.source = `cz_pile${id}`;
    this.goldLab.text = gold;
    this.giftLab.text = gift;
    this.buyBtn.label = `${price}元`;
  }

  /** Over the whole width of the page. */
  set isWide(isWide: boolean) {
    this.width = isWide ? TIER.wide : TIER.width;
    if (!isWide) return;
    // The pile of 128 by 100 grows to 192 by 150, so from x 30 it ends at 222, clear of the text
    // at 254.
    this.pileImg.scale = 1.5;
    this.pileImg.moveTo(30, 18);
    this.textGroup.moveTo(254, 48);
    this.buyBtn.y = TIER.height / 2;
  }

  /** The first purchase is still to come. */
  showGift(isOpen: boolean): void {
    // Stamp and gift line work in opposition: once the gift is used up the stamp appears and the
    // line fades, but stays readable.
    this.givenImg.visible = !isOpen;
    this.giftGroup.alpha = isOpen ? 1 : 0.45;
  }
}

export const chargeTier = element(ChargeTier);
