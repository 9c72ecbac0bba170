import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import type { AwardList } from '../../../common/tables/playerTables';
import { closeButton, goldButton, group, image, label, list, panel, scroller } from '../../../core/kit/elements';
import { loadedPicture } from '../../../core/kit/loadedPicture';
import { HtmlUtil } from '../../../core/utils/HtmlUtil';
import { dialog } from '../../../core/views/DialogUi';
import { skinned } from '../../../engine/ui/skin';
import { GoodsItemRenderer } from '../../../player/widgets/GoodsItemRenderer';
import { AchieveCtrl } from '../AchieveCtrl';
import { rewardsIn } from '../../../player/items/RewardVo';
import { PASS_LOOKS } from './passLooks';

const goods = <const Id extends string>(id: Id, y: number) =>
  scroller({ x: 26, y, width: 588, height: 132, horizontal: true, vertical: false }, [
    list({ id, itemRenderer: GoodsItemRenderer, layout: { direction: 'across' } }),
  ]);

const ZhanLingAdvanceSkin = group({}, [
  group({ id: 'group', width: 640, height: 800, horizontalCenter: 0, verticalCenter: 0 }, [
    panel({ left: 0, right: 0, top: 0, bottom: 0 }),
    image({ id: 'groundImg', x: 14, y: 14 }),
    label({
      id: 'descLabel',
      styleName: 'nameOnPicture',
      size: 23,
      verticalAlign: 'middle',
      x: 38,
      y: 40,
      width: 306,
      height: 200,
    }),
    label({ styleName: 'heading', size: 25, text: '立即获得', horizontalCenter: 0, y: 284 }),
    goods('itemList', 326),
    label({ styleName: 'heading', size: 25, text: '升级可得', horizontalCenter: 0, y: 482 }),
    goods('itemList2', 524),
    goldButton({ id: 'buyBtn', label: '购买', width: 260, horizontalCenter: 0, bottom: 50 }),
    closeButton({ id: 'closeBtn', right: -10, top: -10 }),
  ]),
]);

/** What the advanced pass brings, at once and on the way, and its price. */
export class ZhanLingAdvanceUi extends skinned(dialog(AchieveCtrl, { isMainDown: false, isDark: true }), ZhanLingAdvanceSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    const { pass } = AchieveCtrl.getInstance();
    this.addClick(this.buyBtn, () => {
      this.onHide();
      pass.buyZhanLingAdvanceHandler();
    });
    if (!pass.season) return;
    const look = PASS_LOOKS[pass.season.id];
    this.groundImg.source = loadedPicture(look.dialogGround);
    this.descLabel.runs = HtmlUtil.parser(look.offer);
    const { kind } = pass;
    const product = kind && GlobalCtrl.getInstance().getCurlModel().getChargeData(kind.charge_id);
    if (!product) return;
    this.buyBtn.label = `￥${product.price}`;
    const show = (award: AwardList) => rewardsIn(award).map((reward) => [reward]);
    this.itemList.show(show(kind.buy_preview));
    this.itemList2.show(show(kind.preview));
  }
}
