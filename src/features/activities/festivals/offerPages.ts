/*
 * Sells goods for real money on two kinds of festival page: a list of offers, and one large pack
 * with a picture. Both read their data from the SwingGiftCtrl model through kept, draw it in
 * refresh(), and end in buy(), which checks the activity before it starts a payment. The concrete
 * pages differ in their activity ids, in title and picture for packs, and in one case in the part
 * of the model they read.
 */
import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import { goldButton, group, label, panel } from '../../../core/kit/elements';
import { tiles } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { RechargeCtrl } from '../../../player/payments/RechargeCtrl';
import { type Offer, OfferRow } from '../../../player/widgets/OfferRow';
import { OFFERS } from '../../../player/widgets/OfferWindow';
import { rewardStrip } from '../../../player/widgets/RewardStrip';
import { rowsOfPage } from '../ActivityPage';
import { activityIds } from '../DesenoActivityConst';
import { isOpenOrSaysSo } from './FestivalCtrl';
import { FestivalPage } from './FestivalPage';
import { SwingGiftCtrl } from './SwingGiftCtrl';

const model = () => SwingGiftCtrl.getInstance().getCurlModel();

/**
 * The payment starts only if the activity check passes. The product is the charge_id from the
 * server's offer, which also keys the charge data for name and price.
 */
function buy(activity: number, product: number): void {
  if (isOpenOrSaysSo(activity)) RechargeCtrl.getInstance().rechargeMoney(product);
}

// ---- Markets

const MarketSkin = group({}, [rowsOfPage(OfferRow)]);

/** Goods for money, as long as there are any left. */
abstract class MarketPage extends skinned(FestivalPage, MarketSkin) {
  protected get kept() {
    return model().market;
  }

  protected refresh(): void {
    const { activity_id = 0, good_list = [] } = this.kept ?? {};
    this.list.refresh(
      good_list.map(({ charge_id, left_times, items }): Offer => {
        // Name and price are not part of the offer but come from the charge data; an unknown
        // charge_id leaves both empty.
        const { name = '', price = '' } = GlobalCtrl.getInstance().getCurlModel().getChargeData(charge_id) ?? {};
        return {
          title: name,
          award: items.map((item) => ({ bind: 0, ...item })),
          hint: `剩余：<font color='#448822'>${left_times}</font>`,
          button: left_times ? `${price}元` : '已售完',
          isOver: !left_times,
          // Holds the ids of the data this row was drawn from. When nothing is kept the list is
          // empty, so the default activity id 0 never gets here.
          take: () => buy(activity_id, charge_id),
        };
      }),
    );
  }
}

export class MidAutumnActivityPage5 extends MarketPage {
  protected readonly activities = [activityIds.activity_id802];
}

export class SwingGiftLimitTimeMarketUi extends MarketPage {
  protected readonly activities = [activityIds.activity_id801];
}

// ---- Packs

const PICTURE = 360;
const ABREAST = 4;
/** So many lines of goods fit in full size. */
const LINES = 2;
/**
 * Shrinks the goods once they need more than two lines. Three lines at 0.74 are about as high as
 * 2.2 lines in full size.
 */
const SMALL = 0.74;
/**
 * The area between picture and buttons, shared by the panel and the group that centres the goods,
 * so that the two always coincide.
 */
const GOODS = { left: OFFERS.left, right: OFFERS.right, top: OFFERS.top + PICTURE + 4, bottom: OFFERS.bottom + 140 };

const PackSkin = group({}, [
  panel({ source: 'panel_inset', ...GOODS }),
  group({ ...GOODS }, [
    rewardStrip({
      id: 'goodsStrip',
      centred: true,
      horizontalCenter: 0,
      verticalCenter: 0,
      layout: tiles({ columns: ABREAST, gapX: 32, gapY: 24 }),
    }),
  ]),
  label({ id: 'originLab', styleName: 'body', right: 390, bottom: OFFERS.bottom + 96 }),
  label({ id: 'limitLab', styleName: 'name', size: 22, left: 390, bottom: OFFERS.bottom + 96 }),
  goldButton({ id: 'buyBtn', horizontalCenter: 0, bottom: OFFERS.bottom + 10, width: 260 }),
]);

/** One large pack. */
abstract class PackPage extends skinned(FestivalPage, PackSkin) {
  /** Buys what the page shows: meanwhile another festival's pack may be kept. */
  private take: (() => void) | undefined;

  protected get kept() {
    return model().gift;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bannerImg.height = this.frameImg.height = PICTURE;
    // Registered once, while take changes with each refresh. Until a pack has been shown, a click
    // does nothing.
    this.addClick(this.buyBtn, () => this.take?.());
  }

  protected refresh(): void {
    const { activity_id = 0, list: [pack] = [] } = this.kept ?? {};
    // Without a pack, the page keeps its last content together with the matching take, so the
    // button still buys what is visible.
    if (!pack) return;
    const { charge_id, items, origin, limit, buy_times, price } = pack;
    this.take = () => buy(activity_id, charge_id);
    this.goodsStrip.show(items);
    // Set on each refresh, in both directions: 9 goods shrink the strip, and 8 or fewer bring it
    // back to full size.
    this.goodsStrip.scale = items.length > LINES * ABREAST ? SMALL : 1;
    this.originLab.text = `原价 : ${origin}元`;
    this.limitLab.text = `限购 : ${buy_times}/${limit}`;
    // With a limit of 2 and 1 bought, the button shows the price; at 2 bought it is relabelled and
    // disabled.
    const isOver = buy_times >= limit;
    this.buyBtn.label = isOver ? '已购买' : `${price} 元抢购`;
    this.buyBtn.enabled = !isOver;
  }
}

export class MidAutumnActivityPage2 extends PackPage {
  protected readonly activities = [activityIds.activity_id1002, activityIds.activity_id1004];
  protected override readonly title = '名将养成礼';
  protected override readonly picture = 'swingGift/jq_bg_xshal.jpg';
}

export class PropitiousActivityPage5 extends PackPage {
  protected readonly activities = [activityIds.activity_id1001, activityIds.activity_id1003];
  protected override readonly title = '强力晋升';
  protected override readonly picture = 'midAutumnActivity/hhl_bg_zqzl.jpg';
}

export class SwingGiftLimitTimeGiftUi extends PackPage {
  protected readonly activities = [activityIds.activity_id2601];
  protected override readonly title = '王者进阶包';
  protected override readonly picture = 'midAutumnActivity/dd_bg_sqth.jpg';

  /**
   * This pack lives in its own part of the model; the other two pack pages share gift.
   */
  protected override get kept() {
    return model().kings;
  }
}
