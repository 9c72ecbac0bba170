import { dialogFrame } from '../../../core/kit/dialogFrame';
import { group, label, list, scroller } from '../../../core/kit/elements';
import { dialog } from '../../../core/views/DialogUi';
import { skinned } from '../../../engine/ui/skin';
import { ESilkPage, type SilkChoiceEntry } from '../../../player/gear/silkRecords';
import { HeroConst } from '../../../player/heroes/HeroConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { tabBar } from '../../../player/widgets/ComTabBarUi';
import { marketTab } from '../../shops/ShopConst';
import { ShopCtrl } from '../../shops/ShopCtrl';
import { marketHint } from '../../../player/widgets/marketHint';
import { HeroChoiceSilkRendererItem } from './HeroChoiceSilkRendererItem';

const HeroChoiceSilkUiSkin = group({}, [
  group({ id: 'group', width: 680, height: 900, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('锦囊更换'),
    tabBar({ id: 'tabs', x: 24, y: 88, width: 300 }),
    scroller({ id: 'itemScroll', left: 26, right: 26, top: 174, bottom: 34 }, [
      list({ id: 'itemList', itemRenderer: HeroChoiceSilkRendererItem }),
    ]),
    label({ id: 'noneLabel', text: '其他武将没有穿戴锦囊', horizontalCenter: 0, y: 480, visible: false }),
    marketHint('背包中没有锦囊', '前往锦囊集市'),
  ]),
]);

/** Every silk bag that could be put into one place of a hero. */
export class HeroChoiceSilkUi extends skinned(dialog(HeroCtrl), HeroChoiceSilkUiSkin) {
  private cur_index = ESilkPage.bag;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(HeroConst.SET_HERO_CHOICE_SILK_UI_DATA, this.setDate, this);
    this.tabs.addTabGroup(['未穿戴', '已穿戴']);
    this.tabs.backFun = (page) => {
      this.cur_index = page;
      this.sendViewEvent(HeroConst.GET_HERO_CHOICE_SILK_UI_DATA, page);
    };
    this.tabs.selectTab(ESilkPage.bag);
    this.addClick(this.gotoTxt, () => {
      ShopCtrl.getInstance().openMarketUi(marketTab.Kit);
      this.onHide();
    });
  }

  private setDate(entries: readonly SilkChoiceEntry[]): void {
    this.itemList.show(entries);
    this.gotoGroup.visible = !entries.length && this.cur_index === ESilkPage.bag;
    this.noneLabel.visible = !entries.length && this.cur_index === ESilkPage.worn;
  }
}
