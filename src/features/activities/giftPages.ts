import { group } from '../../core/kit/elements';
import { skinned } from '../../engine/ui/skin';
import { RechargeCtrl } from '../../player/payments/RechargeCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { type Offer, OfferRow } from '../../player/widgets/OfferRow';
import { ActivityPage, rowsOfPage } from './ActivityPage';
import type { LevelGiftConfig, PackConfig } from './activityTables';
import { activityIds } from './DesenoActivityConst';
import { DesenoActivityCtrl } from './DesenoActivityCtrl';
import { isOpenOrSaysSo } from './festivals/FestivalCtrl';
import { LEVEL_GIFTS, PACKS } from './stalls';

const GiftPageSkin = group({}, [rowsOfPage(OfferRow)]);

/** How a gift for a level stands. */
enum EGift {
  taken = 1,
  due = 2,
}

/** Gifts for the role's levels, as long as there are any left. */
export class UplevelGiftUi extends skinned(ActivityPage, GiftPageSkin) {
  protected readonly activity = activityIds.activity_id2;
  protected readonly stall = LEVEL_GIFTS;

  protected refresh(): void {
    const offers = this.activities.getUpLevelGiftList().map((gift) => this.offerOf(gift));
    this.list.refresh([...offers.filter(({ isClaimed }) => !isClaimed), ...offers.filter(({ isClaimed }) => isClaimed)]);
    this.countLab.text = `主公等级：${RoleCtrl.getInstance().level}`;
    this.showTime();
  }

  private offerOf({ lev, award }: LevelGiftConfig): Offer {
    const gift = this.activities.levelGifts?.list.find((one) => one.lev === lev);
    const own = RoleCtrl.getInstance().level;
    const isDue = gift?.status === EGift.due;
    return {
      title: `达到${lev}级（${own}/${lev}）`,
      award,
      hint: gift ? `剩余${gift.left}份` : '',
      button: '领取',
      isDue,
      isOver: !isDue,
      isClaimed: gift?.status === EGift.taken,
      isRed: isDue,
      take: () => DesenoActivityCtrl.getInstance().claimLevelGift(lev),
    };
  }
}

/** Packs for money: other ones on a server's later days, and for higher levels. */
export class GiftBagSnapUpUi extends skinned(ActivityPage, GiftPageSkin) {
  protected readonly activity = activityIds.activity_id5;
  protected readonly stall = PACKS;

  protected refresh(): void {
    const offers = this.activities.getGiftSnapUpConfigList().map((pack) => this.offerOf(pack));
    this.list.refresh([...offers.filter(({ isOver }) => !isOver), ...offers.filter(({ isOver }) => isOver)]);
    this.countLab.text = '每周一零点重新上架';
    this.showTime();
  }

  private offerOf({ gift_id, name, old_price, price, purchase_time: most, award }: PackConfig): Offer {
    const bought = this.activities.getPacksBought(gift_id);
    const isOver = bought >= most;
    return {
      title: `${name}    原价：${old_price}元`,
      award,
      hint: `每周限购<font color='#448822'>${most}</font>个（${bought}/${most}）`,
      button: isOver ? '已售完' : `${price}元`,
      isOver,
      take: () => isOpenOrSaysSo(this.activity) && RechargeCtrl.getInstance().rechargeMoney(gift_id),
    };
  }
}
