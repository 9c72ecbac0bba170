import { dialogFrame } from '../../../core/kit/dialogFrame';
import { countdown, group, image, jadeButton, label, panel } from '../../../core/kit/elements';
import { loadedPicture } from '../../../core/kit/loadedPicture';
import { dialog } from '../../../core/views/DialogUi';
import { Group } from '../../../engine/ui/Group';
import { element, skinned } from '../../../engine/ui/skin';
import { NetMgr } from '../../../net/NetMgr';
import type { Received } from '../../../net/received';
import { RechargeCtrl } from '../../../player/payments/RechargeCtrl';
import { type GoodsCell, goodsCell } from '../../../player/widgets/goodsCell';
import { ItemSlot } from '../../../player/widgets/ItemSlot';
import { timeLeft } from '../../../player/widgets/timeLeft';
import { GuideCtrl } from '../../guide/GuideCtrl';
import { isOpenOrSaysSo } from './FestivalCtrl';
import { SwingGiftConst } from './SwingGiftConst';
import { SwingGiftCtrl } from './SwingGiftCtrl';

const PACKS = 3;
const PACK = { width: 212, height: 390, gap: 8 };
const SLOT = 88;
/** Where the goods of a pack lie, by how many there are. */
const PLACES: Readonly<Record<number, readonly (readonly [x: number, y: number])[]>> = {
  1: [[62, 106]],
  2: [
    [12, 106],
    [112, 106],
  ],
  3: [
    [62, 58],
    [12, 155],
    [112, 155],
  ],
  4: [
    [12, 58],
    [112, 58],
    [12, 155],
    [112, 155],
  ],
};
const MOST = 4;
const SLOGAN = '超值特惠限时贩售，错过商会就不知何时才会遇上了！';

const PackSkin = group({ width: PACK.width, height: PACK.height }, [
  panel({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
  label({ id: 'nameLab', styleName: 'name', align: 'center', y: 16, width: PACK.width }),
  ...PLACES[MOST].map((_, i) => goodsCell({ name: `item${i}`, scale: SLOT / 114 })),
  label({ id: 'countLab', styleName: 'bodySmall', align: 'center', y: 270, width: PACK.width }),
  jadeButton({ id: 'buyBtn', x: 12, y: 304, width: PACK.width - 24 }),
]);

/** A merchant's pack. */
class MerchantPack extends skinned(Group, PackSkin) {
  private readonly slots = PLACES[MOST].map((_, i) => new ItemSlot(this.getChildByName(`item${i}`) as GoodsCell));

  show({ gift_name, price, limit, buy_times, items }: Received<19074>['list'][number]): void {
    const places = PLACES[Math.min(items.length, MOST)] ?? [];
    this.nameLab.text = gift_name;
    this.countLab.text = `限购：${buy_times}/${limit}次`;
    this.buyBtn.enabled = buy_times < limit;
    this.buyBtn.label = buy_times < limit ? `${price} 元抢购` : '已购买';
    this.slots.forEach((slot, i) => {
      const item = places[i] && items[i];
      slot.updateData(item);
      if (item) slot.setPos(...places[i]);
    });
  }
}
const pack = element(MerchantPack);

const LimitDiscountUiSkin = group({}, [
  group({ id: 'group', width: 712, height: 668, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('荆州商会'),
    image({ id: 'bgImg', x: 30, y: 84, width: 652, height: 150 }),
    label({ id: 'sloganLab', styleName: 'nameOnPicture', size: 22, lineSpacing: 8, x: 52, y: 104, width: 340 }),
    countdown({ id: 'timeLab', styleName: 'nameOnPicture', size: 20, x: 52, y: 190 }),
    ...Array.from({ length: PACKS }, (_, i) => pack({ name: `pack${i}`, x: 30 + i * (PACK.width + PACK.gap), y: 244 })),
  ]),
]);

/** Three merchants of 荆州 pass through, with a pack each. */
export class LimitDiscountUi extends skinned(dialog(SwingGiftCtrl, { staysInGuide: true }), LimitDiscountUiSkin) {
  readonly packs = Array.from({ length: PACKS }, (_, i) => this.group.getChildByName(`pack${i}`) as MerchantPack);

  private get merchants() {
    return SwingGiftCtrl.getInstance().getCurlModel().merchants;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bgImg.source = loadedPicture('swingGift/cz_bg_jzsh.png');
    this.timeLab.words = (left) => timeLeft(left, !left);
    this.addClick(this.closeBtn, this.leave);
    this.packs.forEach((one, i) => this.addClick(one.buyBtn, () => this.buy(i)));
    this.addDataEventListener(SwingGiftConst.SCMD_19074, this.showPacks, this);
    this.showPacks();
  }

  override onShow(): void {
    super.onShow();
    SwingGiftCtrl.getInstance().send19074();
  }

  private showPacks(): void {
    const { merchants } = this;
    if (!merchants) return;
    this.sloganLab.text = merchants.slogan || SLOGAN;
    this.packs.forEach((one, i) => merchants.list[i] && one.show(merchants.list[i]));
    this.timeLab.run(Math.max(merchants.end_time - NetMgr.getInstance().getTime(), 0));
  }

  private buy(place: number): void {
    const { activity_id = 0, list = [] } = this.merchants ?? {};
    if (list[place] && isOpenOrSaysSo(activity_id)) RechargeCtrl.getInstance().rechargeMoney(list[place].charge_id);
  }

  /** Not in the middle of a lesson. */
  private leave(): void {
    if (!GuideCtrl.getInstance().isGuideIng) this.onHide();
  }
}
