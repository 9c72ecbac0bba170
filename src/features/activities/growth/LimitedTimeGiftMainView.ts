import { countdown, goldButton, group, image, label, panel } from '../../../core/kit/elements';
import { loadedPicture } from '../../../core/kit/loadedPicture';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { ViewUiBase } from '../../../core/views/ViewUiBase';
import { row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { NetMgr } from '../../../net/NetMgr';
import { rewardsIn } from '../../../player/items/RewardVo';
import { giftType, type LimitedGiftConfig, limitedTimeGiftConst } from '../../../player/payments/limitedTimeGiftConst';
import { LimitedTimeGiftCtrl } from '../../../player/payments/LimitedTimeGiftCtrl';
import { RechargeCtrl } from '../../../player/payments/RechargeCtrl';
import { OFFERS, OfferWindow } from '../../../player/widgets/OfferWindow';
import { rewardStrip } from '../../../player/widgets/RewardStrip';
import { showStars } from '../../../player/widgets/stars';
import { OVER } from '../../../player/widgets/timeLeft';

const ABREAST = 4;
const PICTURE = { width: OFFERS.width, height: 640 };
/** Below the picture, which shows more of itself on taller phones. */
const GOODS = { bottom: OFFERS.bottom + 196, height: 290 };
const SCENE = { left: OFFERS.left, right: OFFERS.right, top: OFFERS.top - 6, bottom: GOODS.bottom + GOODS.height + 6 };
const strip = { centred: true, horizontalCenter: 0, layout: row({ gap: 26 }) };
/** A single row has room to be larger. */
const ALONE = 1.2;
/** From the middle of the goods' panel to the middle of each of its two rows. */
const ROW = 66;

const LimitedTimeGiftSkin = group({}, [
  group({ id: 'sceneGroup', ...SCENE }, [
    image({ id: 'bgImg', ...PICTURE }),
    image({ id: 'shadeImg', source: 'xl_shade', left: 0, right: 0, bottom: 0, height: 170 }),
    group({ id: 'starGroup', centred: true, horizontalCenter: 0, bottom: 94, scale: 1.5, layout: row() }),
    image({ id: 'titleImg', horizontalCenter: 0, bottom: 14, width: 320, height: 80 }),
    image({ source: 'hd_frame', left: 0, right: 0, top: 0, bottom: 0 }),
  ]),
  group({ left: OFFERS.left, right: OFFERS.right, ...GOODS }, [
    panel({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
    rewardStrip({ id: 'firstStrip', ...strip, verticalCenter: -ROW }),
    rewardStrip({ id: 'secondStrip', ...strip, verticalCenter: ROW }),
  ]),
  label({ id: 'numLab', styleName: 'name', horizontalCenter: 0, bottom: OFFERS.bottom + 158 }),
  countdown({ id: 'timeLab', styleName: 'body', horizontalCenter: 0, bottom: OFFERS.bottom + 122 }),
  goldButton({ id: 'buyBtn', horizontalCenter: 0, bottom: OFFERS.bottom + 30, width: 260 }),
]);

/** A pack for a new star or level, as long as it lasts. */
abstract class LimitedTimeGiftUi extends skinned(ViewUiBase, LimitedTimeGiftSkin) {
  protected abstract readonly gift: LimitedGiftConfig;
  private readonly gifts = LimitedTimeGiftCtrl.getInstance().getCurlModel();

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { type, active, award, charge_id, gift_id } = this.gift;
    const ground = type === giftType.level ? '' : active % 2 ? '2' : '3';
    this.bgImg.source = loadedPicture(`limitedTimeGift/xl_bg_libao${ground}.jpg`);
    this.titleImg.source = `xl_art_libao${active}`;
    this.shadeImg.visible = type === giftType.star;
    if (type === giftType.star) showStars(this.starGroup, active, false);
    const rewards = rewardsIn(award);
    this.firstStrip.show(rewards.slice(0, ABREAST));
    this.secondStrip.show(rewards.slice(ABREAST));
    if (rewards.length <= ABREAST) Object.assign(this.firstStrip, { verticalCenter: 0, scale: ALONE });
    this.timeLab.words = (left) => `剩余时间：${left ? CommonUtils.getTimeFormat(left) : OVER}`;
    this.addClick(this.buyBtn, () => {
      if (this.gifts.isOffered(gift_id)) RechargeCtrl.getInstance().rechargeMoney(charge_id);
      else ViewMgr.getInstance().showTips(OVER);
    });
    this.hear(LimitedTimeGiftCtrl.getInstance(), limitedTimeGiftConst.SCMD_12305, this.refresh);
    this.hear(LimitedTimeGiftCtrl.getInstance(), limitedTimeGiftConst.SCMD_12307, (id) => id === gift_id && this.refresh());
    this.refresh();
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.sceneGroup.clipRect = { x: 0, y: 0, width: OFFERS.width, height: height - SCENE.top - SCENE.bottom };
  }

  private refresh(): void {
    const offered = this.gifts.getScmdDataById(this.gift.gift_id);
    const left = offered?.left_num ?? 0;
    this.numLab.text = `剩余：${left}`;
    this.buyBtn.label = left ? `${this.gift.price}元` : '已购买';
    this.buyBtn.enabled = left > 0;
    this.timeLab.run(offered ? Math.max(offered.expire_time - NetMgr.getInstance().getTime(), 0) : 0);
  }
}

/** The packs that are on offer, a page each. */
export class LimitedTimeGiftMainView extends OfferWindow {
  private shown = '';

  constructor() {
    super();
    this.follow(LimitedTimeGiftCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.titleLabel.text = '养成礼包';
    this.addDataEventListener(limitedTimeGiftConst.SCMD_12305, this.showTabs, this);
    this.addDataEventListener(limitedTimeGiftConst.SELECT_GIFT, this.goToPage, this);
    this.showTabs();
  }

  override onShow(): void {
    super.onShow();
    LimitedTimeGiftCtrl.getInstance().send12305();
  }

  /** What has run out keeps its page until other packs come, and for as long as the player looks at it. */
  private showTabs(): void {
    const gifts = LimitedTimeGiftCtrl.getInstance().getCurlModel();
    const isOffered = ({ gift_id }: LimitedGiftConfig) => gifts.getScmdDataById(gift_id) !== undefined;
    const all = gifts.getGiftList();
    const offered = all.filter(isOffered);
    const ids = offered.map(({ gift_id }) => gift_id).join();
    if (!offered.length || ids === this.shown) return;
    this.shown = ids;
    const first = this.shownPage ?? LimitedTimeGiftCtrl.getInstance().firstGift;
    this.removeTabs();
    this.openPages(
      all.map((gift) => ({
        id: gift.gift_id,
        name: gift.name,
        isLeftOut: !isOffered(gift),
        page: class extends LimitedTimeGiftUi {
          protected readonly gift = gift;
        },
      })),
      first,
    );
  }
}
