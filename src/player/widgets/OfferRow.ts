import type { AwardList, OrEmpty } from '../../common/tables/playerTables';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { group, image, label, list, redDot, scroller } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../items/PropsConst';
import { type RewardVo, rewardsIn } from '../items/RewardVo';
import { BackpackGetArwardItemRemderer } from '../rewards/BackpackGetArwardItemRemderer';
import { OFFERS } from './OfferWindow';
import { priceButton } from './PriceButton';

/** Something to claim or to buy. */
export interface Offer {
  title: string;
  /** The title is a price in gold: the ingot stands in its gap. */
  hasGoldTitle?: boolean;
  award: OrEmpty<AwardList> | readonly RewardVo[];
  /** The first reward has the mark of a double one. */
  isDouble?: boolean;
  /** Above the button, marked up: how often it can still be had, or what it waits for. */
  hint: string;
  /** What the button says, or its price in gold. */
  button: string | number;
  /** Can be claimed now: the first such offer of a page has the gold button. */
  isDue?: boolean;
  /** Not yet to be had: the button looks so, and a tap says why. */
  isDim?: boolean;
  /** Nothing is left of it. */
  isOver?: boolean;
  /** The player has all that it gives. */
  isClaimed?: boolean;
  /** What is stamped on it then, if not that it was claimed. */
  stamp?: string;
  isRed?: boolean;
  take(): void;
}

const BUTTON = { x: 498, y: 62, width: 164, height: 72 };

const OfferRowSkin = group({ width: OFFERS.width, height: 164 }, [
  image({ source: 'panel_inset', left: 0, right: 0, top: 0, height: 154 }),
  label({ id: 'titleLab', styleName: 'name', size: 22, fits: true, wraps: false, x: 20, y: 11, width: 400, height: 30 }),
  image({ id: 'goldImg', source: 'tubiao_2', x: 66, y: 10, width: 32, height: 32, visible: false }),
  label({
    id: 'hintLab',
    styleName: 'bodySmall',
    align: 'right',
    fits: true,
    wraps: false,
    x: 330,
    y: 14,
    width: 326,
    height: 28,
  }),
  scroller({ id: 'awardScroll', x: 14, y: 44, width: 474, height: 104, horizontal: true, vertical: false }, [
    list({ id: 'awardList', itemRenderer: BackpackGetArwardItemRemderer, layout: { direction: 'across', gap: 4 } }),
  ]),
  priceButton({ id: 'takeBtn', ...BUTTON }),
  image({ id: 'claimedImg', source: 'stamp_claimed', x: 528, y: 70 }),
  redDot({ id: 'redImg', x: BUTTON.x + BUTTON.width - 18, y: BUTTON.y - 8 }),
]);

/** A row of a page of offers: what is in it, and the button that brings it. */
export class OfferRow extends skinned(ItemRenderer<Offer>, OfferRowSkin) {
  constructor() {
    super();
    CommonUtils.regUiClickEffect(this.takeBtn);
    this.takeBtn.addEventListener(Touch.tap, () => this.data?.take());
    this.takeBtn.refusedWhen = () => this.data?.isDim || this.takeBtn.priceLabel.isShort;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { title, award, isDouble, hint, button, isDue, isOver, isClaimed = false, isRed = false } = this.data;
    this.claimedImg.source = this.data.stamp ?? 'stamp_claimed';
    this.titleLab.text = title;
    this.goldImg.visible = this.data.hasGoldTitle === true;
    this.hintLab.runs = HtmlUtil.parser(hint);
    const goods = Array.isArray(award) ? (award as readonly RewardVo[]) : rewardsIn(award as OrEmpty<AwardList>);
    this.awardList.refresh(goods.map((one, i) => [{ ...one, is_show_double: isDouble && i === 0 }]));
    this.takeBtn.look = isDue ? buttonLooks.gold : buttonLooks.jade;
    if (typeof button === 'string') this.takeBtn.showWords(button);
    else this.takeBtn.showPrice('tubiao_2', button, PropsConst.BASE_ID_GOLD);
    this.takeBtn.enabled = !isOver;
    this.takeBtn.visible = !isClaimed;
    this.claimedImg.visible = isClaimed;
    this.redImg.visible = isRed && !isClaimed;
  }
}

/** The offers of a page, below a head of this height. */
export const offerList = (head = 0) =>
  scroller({ id: 'offerScroll', left: OFFERS.left, right: OFFERS.right, top: OFFERS.top + head, bottom: OFFERS.bottom }, [
    list({ id: 'offerList', itemRenderer: OfferRow }),
  ]);
