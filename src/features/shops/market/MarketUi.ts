import { alertType } from '../../../common/alert/AlertConst';
import { AlertCtrl } from '../../../common/alert/AlertCtrl';
import { group, image } from '../../../core/kit/elements';
import { loadedPicture } from '../../../core/kit/loadedPicture';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import { HtmlUtil } from '../../../core/utils/HtmlUtil';
import { getTarget, type GuideStep } from '../../../core/views/GuideStep';
import { ViewMgr } from '../../../core/views/ViewMgr';
import type { Node } from '../../../engine/display/Node';
import { skinned } from '../../../engine/ui/skin';
import { PropsConst } from '../../../player/items/PropsConst';
import { PropsCtrl } from '../../../player/items/PropsCtrl';
import { MainConst } from '../../../player/main/MainConst';
import { MainCtrl } from '../../../player/main/MainCtrl';
import { HALLS, type ShopPage, shopTabs } from '../pages';
import { saleRow } from '../../../player/widgets/SaleCell';
import { marketTab } from '../ShopConst';
import { KIT_LEVEL, ShopCtrl } from '../ShopCtrl';
import type { RefreshShopGoodsEntry } from '../shopTables';
import { ShopWindow } from '../ShopWindow';
import { type MarketGoods, MarketItemUi } from './MarketItemUi';

/** Each hall has a colour of its own. */
const LOOKS = [
  { Row: saleRow(MarketItemUi, 'js_board1'), wall: 'js_wall1', awning: 'js_awning1' },
  { Row: saleRow(MarketItemUi, 'js_board2'), wall: 'js_wall2', awning: 'js_awning2' },
  { Row: saleRow(MarketItemUi, 'js_board3'), wall: 'js_wall3', awning: 'js_awning3' },
];

const AWNING = { y: 262, height: 44 };

const MarketSkin = group({}, [
  image({ id: 'awningImg', fillMode: 'repeat', x: 0, y: AWNING.y, width: 720, height: AWNING.height }),
  shopTabs(HALLS),
]);

const green = (text: string) => `<font color='#8bff70'>${text}</font>`;
/** The tutorial means the good that the server keeps cheap for newcomers. */
const CHEAP = { step: 'itemGroup_item1', row: 1 };

/** The bazaar: three halls, whose goods are laid out for the player alone. */
export class MarketUi extends skinned(ShopWindow, MarketSkin) {
  protected override readonly pages = HALLS;
  /** The hall has answered since it was entered: what comes now is new. */
  private hasAnswered = false;
  private isNew = false;

  protected override get firstTab(): number {
    return this.shops.m_cur_market_type;
  }

  protected override showRoom(): void {
    this.bgImg.source = loadedPicture('market/js_bg_diban.jpg');
    Object.assign(this.bgImgDown, {
      source: loadedPicture('market/js_bg_diban_xia.jpg'),
      y: this.bgImg.height,
      height: undefined,
      scaleY: 1,
    });
    this.goodsScroll.top = AWNING.y + AWNING.height - 2;
    this.titleLabel.text = '集市';
    this.timeLabel.words = (left) => `免费刷新：${green(CommonUtils.getTimeFormat(left))}`;
    CommonUtils.setComponentGray(this.tabGroup.children[marketTab.Kit], ShopCtrl.getInstance().isKitOpen);
  }

  protected override clickTab(page: ShopPage): void {
    if (page.tab === marketTab.Kit && !ShopCtrl.getInstance().isKitOpen) ViewMgr.getInstance().showTips(`${KIT_LEVEL}级解锁`);
    else super.clickTab(page);
  }

  protected override select(page: ShopPage): void {
    const { Row, wall, awning } = LOOKS[page.tab];
    this.wallImg.source = wall;
    this.awningImg.source = awning;
    this.goodsList.itemRenderer = Row;
    this.hasAnswered = false;
    super.select(page);
  }

  protected override listCame(): void {
    this.isNew = this.hasAnswered;
    super.listCame();
    this.isNew = false;
    this.hasAnswered = true;
  }

  protected override goods(): readonly MarketGoods[] {
    return super.goods().map((goods) => ({ ...(goods as RefreshShopGoodsEntry), init_flag: this.isNew }));
  }

  protected override showList(): void {
    super.showList();
    const { total_refresh: total, refresh_count_left: left } = this.shops.getRefreshShopDataByType(this.page!.refresh!.type)!;
    this.countLabel.runs = HtmlUtil.parser(`刷新次数：${green(`${total - left}/${total}`)}`);
  }

  /** A red silk bag is rare: nobody shall lose it by a careless tap. */
  protected override clickRefresh(): void {
    const isRedSilk = ({ base_id }: MarketGoods) => {
      const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id);
      return row?.group === PropsConst.ITEM_GROUP_5 && row.color === PropsConst.COLOR_RED;
    };
    const goods = this.goods();
    if (!goods.length || ShopCtrl.getInstance().isRenewing) return;
    if (!goods.some((one) => !one.is_buy && isRedSilk(one))) {
      super.clickRefresh();
      return;
    }
    AlertCtrl.getInstance().showAlert({
      type: alertType.normal,
      title: '提示',
      str: '当前有<font color=#ce4848>红色锦囊</font>未购买，主公确定要刷新吗？',
      backFun: () => super.clickRefresh(),
    });
  }

  override guideTarget(step: GuideStep): Node | undefined {
    if (step.targetPath !== CHEAP.step) return super.guideTarget(step);
    return getTarget(`${CHEAP.step}_group_contentGroup_buyGroup`, this.goodsList.getRenderer(CHEAP.row));
  }

  override onDestroy(): void {
    MainCtrl.getInstance().sendEvent(MainConst.RESTORE_MAIN_UP_MONEY_TYPE);
    super.onDestroy();
  }
}
