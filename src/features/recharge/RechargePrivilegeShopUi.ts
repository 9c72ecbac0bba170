import { GlobalConst } from '../../common/global/GlobalConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { group, image, label, list, scroller } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { PropsConst } from '../../player/items/PropsConst';
import { rewardsIn } from '../../player/items/RewardVo';
import { RechargeCtrl } from '../../player/payments/RechargeCtrl';
import { WelfareConst } from '../../player/payments/WelfareConst';
import { WelfareCtrl } from '../../player/payments/WelfareCtrl';
import type { PrivilegeGiftConfig } from '../../player/payments/welfareTables';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { OFFERS } from '../../player/widgets/OfferWindow';
import { priceButton } from '../../player/widgets/PriceButton';
import { rewardStrip } from '../../player/widgets/RewardStrip';

/** How often each can be bought. */
const LIMITS = ['永久限购', '每周限购', '每月限购', '15天限购'];
const FOR_EVER = -1;

const RechargePrivilegeShopItemSkin = group({ width: OFFERS.width, height: 178 }, [
  image({ source: 'panel_inset', left: 0, right: 0, top: 0, height: 168 }),
  image({ id: 'boxImg', x: 30, y: 50, width: 104, height: 104 }),
  image({ id: 'colorImg', x: 10, y: 8, width: 188 }),
  label({
    id: 'nameLab',
    styleName: 'nameOnPicture',
    size: 22,
    align: 'center',
    fits: true,
    wraps: false,
    x: 18,
    y: 13,
    width: 172,
    height: 30,
  }),
  label({ id: 'descLab', styleName: 'body', size: 20, fits: true, wraps: false, x: 206, y: 15, width: 456, height: 30 }),
  rewardStrip({ id: 'goodsStrip', x: 156, y: 54, scale: 0.86, layout: row({ gap: 8 }) }),
  label({ id: 'limitLab', styleName: 'bodySmall', align: 'center', x: 510, y: 54, width: 152 }),
  priceButton({ id: 'buyBtn', x: 504, y: 82, width: 164 }),
  label({ id: 'dayLab', styleName: 'name', colour: '#2f7a2a', align: 'center', x: 504, y: 92, width: 164 }),
  image({ id: 'getImg', source: 'stamp_bought', x: 534, y: 78 }),
]);

/** A privilege: what it allows, what comes with it, and its price or how long it still lasts. */
export class RechargePrivilegeShopItem extends skinned(ItemRenderer<PrivilegeGiftConfig>, RechargePrivilegeShopItemSkin) {
  constructor() {
    super();
    CommonUtils.regUiClickEffect(this.buyBtn);
    this.buyBtn.addEventListener(Touch.tap, this.buy, this);
  }

  private buy(): void {
    if (!this.data) return;
    const { id, loss } = this.data;
    if (loss) WelfareCtrl.getInstance().send31002(id);
    else RechargeCtrl.getInstance().rechargeMoney(id);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, name, desc, box_num, color, limit, loss, desc_item, award } = this.data;
    this.nameLab.text = name;
    this.descLab.runs = HtmlUtil.parser(desc);
    this.boxImg.source = `cz_icon_zzbx${box_num}`;
    this.colorImg.source = `sys_bg_biaoqian${color - 2}`;
    const goods = rewardsIn(award);
    this.goodsStrip.show([...(desc_item ? [{ base_id: desc_item }] : []), ...goods]);

    const owned = WelfareCtrl.getInstance().getCurlModel().getPrivilegeShopDataById(id);
    this.buyBtn.visible = this.limitLab.visible = !owned;
    this.limitLab.text = LIMITS[limit] ?? '';
    if (loss) this.buyBtn.showPrice('tubiao_2', loss['0'].num ?? 0, PropsConst.BASE_ID_GOLD);
    else this.buyBtn.showWords(`${GlobalCtrl.getInstance().getProductInfo(id)?.price ?? 0}元`);
    const isForEver = owned?.expire_date === FOR_EVER;
    this.getImg.visible = isForEver;
    const left = owned && !isForEver ? owned.expire_date - NetMgr.getInstance().getTime() : 0;
    this.dayLab.text = left ? `还有${CommonUtils.getTimeFormat3(left)}` : '';
  }
}

const RechargePrivilegeShopSkin = group({}, [
  scroller({ id: 'content', left: OFFERS.left, right: OFFERS.right, top: OFFERS.top, bottom: OFFERS.bottom }, [
    list({ id: 'list', itemRenderer: RechargePrivilegeShopItem }),
  ]),
]);

/** Privileges, for money or for gold. */
export class RechargePrivilegeShopUi extends skinned(ViewUiBase, RechargePrivilegeShopSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.hear(WelfareCtrl.getInstance(), WelfareConst.SCMD_31001, this.updateList);
    this.hear(WelfareCtrl.getInstance(), WelfareConst.SCMD_31002, this.updateList);
    // A new level brings more of them.
    this.hear(RoleCtrl.getInstance(), GlobalConst.update_role_attribute, (field) => field === 'lev' && this.updateList());
    this.updateList();
  }

  override onShow(): void {
    super.onShow();
    WelfareCtrl.getInstance().send31001();
  }

  private updateList(): void {
    this.list.refresh(WelfareCtrl.getInstance().getCurlModel().getPrivilegeShopList() ?? []);
  }
}
