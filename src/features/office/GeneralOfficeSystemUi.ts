import { GlobalConst } from '../../common/global/GlobalConst';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { backButton, group, helpButton, image, jadeButton, label, remoteIcon } from '../../core/kit/elements';
import { fitScenery, showScenery } from '../../core/kit/scenery';
import { getTarget, type GuideStep } from '../../core/views/GuideStep';
import { type ViewClass, ViewUiBase } from '../../core/views/ViewUiBase';
import type { Node } from '../../engine/display/Node';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { BackpackConst } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { GeneralOfficeTabItem, tabCell } from '../../player/widgets/GeneralOfficeTabItem';
import { GeneraloConst } from './GeneraloConst';
import { GeneralOfficeCtrl } from './GeneralOfficeCtrl';
import { GeneralOfficeMetathesisUi } from './GeneralOfficeMetathesisUi';
import { GeneralOfficeSummonUi } from './GeneralOfficeSummonUi';

const { ZHAO_XIAN_LING_ID, ZHI_HUAN_YU_ID } = GeneraloConst;

/** The courtyard is higher than the screen: each page shows another part of it. */
const COURTYARD = { width: 720, height: 1510 };
const PAGES: readonly { name: string; page: ViewClass; risesBy: number; below: string }[] = [
  { name: '招贤纳士', page: GeneralOfficeSummonUi, risesBy: 0, below: 'generalOffice/jjf_bg_zhaohuan_xia.jpg' },
  { name: '武将置换', page: GeneralOfficeMetathesisUi, risesBy: 230, below: 'generalOffice/jjf_bg_zhaohuan_xia2.jpg' },
];
const SUMMON = 0;

const counter = <const Id extends string>(id: Id, baseId: number) =>
  group({ width: 196, height: 48 }, [
    image({ source: 'input_lacquer', left: 0, right: 0, top: 0, bottom: 0 }),
    remoteIcon({ icon: `item/${baseId}.png`, x: 8, y: 4, width: 40, height: 40 }),
    label({ id, styleName: 'number', align: 'center', fits: true, wraps: false, x: 52, y: 9, width: 132, height: 32 }),
  ]);

const GeneralOfficeSystemUiSkin = group({}, [
  image({ id: 'bgImg', ...COURTYARD, horizontalCenter: 0 }),
  image({ id: 'bgImgUp', horizontalCenter: 0 }),
  image({ id: 'bgImgDown', horizontalCenter: 0 }),
  group({ id: 'pageGroup', left: 0, right: 0, top: 0, bottom: 0 }),
  backButton({ id: 'closeBtn', x: 16, y: 134 }),
  group({ x: 108, y: 128, layout: row({ gap: 8 }) }, [tabCell({ id: 'itemGroup1' }), tabCell({ id: 'itemGroup2' })]),
  helpButton({ id: 'wenHaoBtn', right: 164, y: 141 }),
  jadeButton({ id: 'shopBtn', look: buttonLooks.jadeSmall, label: '商店', right: 16, y: 136, width: 128, height: 56 }),
  group({ horizontalCenter: 0, y: 208, layout: row({ gap: 14 }) }, [
    counter('tokenLabel', ZHAO_XIAN_LING_ID),
    counter('exchangeJadeLabel', ZHI_HUAN_YU_ID),
    counter('jadeLabel', PropsConst.BASE_ID_JADE),
  ]),
]);

/** The general's office: a page for summoning heroes, and one for exchanging them. */
export class GeneralOfficeSystemUi extends skinned(ViewUiBase, GeneralOfficeSystemUiSkin) {
  private readonly tabs = [this.itemGroup1, this.itemGroup2].map((cell, i) => new GeneralOfficeTabItem(cell, i));
  private readonly pages: (ViewUiBase | undefined)[] = [];
  private shownPage = SUMMON;

  constructor() {
    super();
    this.follow(GeneralOfficeCtrl.getInstance());
  }

  /** On the page for summoning. */
  override guideTarget(step: GuideStep): Node | undefined {
    return getTarget(step, this.pages[SUMMON], true);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const office = GeneralOfficeCtrl.getInstance();
    [this.itemGroup1, this.itemGroup2].forEach(({ txtLabel }, i) => (txtLabel.text = PAGES[i].name));
    for (const tab of this.tabs) tab.backFun = (index) => this.selectTab(index);
    this.addClick(this.closeBtn, () => office.closeGeneralOfficeSystemUi());
    this.addClick(this.wenHaoBtn, () => office.clickWenHao());
    this.addClick(this.shopBtn, () => office.openGeneralOfficeShopUi());
    this.addDataEventListener(GeneraloConst.SET_GENERAL_PAGE_INDEX, this.selectTab, this);
    this.hear(BackpackCtrl.getInstance(), BackpackConst.BACKPACK_CHANGED, this.showCounters);
    this.hear(RoleCtrl.getInstance(), GlobalConst.update_role_attribute, this.showCounters);
    this.hear(RoleCtrl.getInstance(), GlobalConst.update_role_data, this.showCounters);
    this.showCounters();
  }

  private showCounters(): void {
    const goods = PropsCtrl.getInstance();
    this.tokenLabel.text = goods.findGoodsNum(ZHAO_XIAN_LING_ID);
    this.exchangeJadeLabel.text = goods.findGoodsNum(ZHI_HUAN_YU_ID);
    this.jadeLabel.text = RoleCtrl.getInstance().getRoleInfo()?.jade ?? 0;
  }

  private selectTab(index: number): void {
    this.shownPage = index;
    this.tabs.forEach((tab, i) => tab.setSelect(i === index));
    this.pages[index] ??= this.addPage(PAGES[index].page);
    this.pages.forEach((page, i) => {
      if (!page) return;
      page.visible = i === index;
      if (page.visible) page.onShow();
      else page.onHide();
    });
    this.showCourtyard();
  }

  private addPage(Page: ViewClass): ViewUiBase {
    const page = new Page();
    page.touchEnabled = false;
    return this.pageGroup.addChild(page);
  }

  private showCourtyard(): void {
    const { risesBy, below } = PAGES[this.shownPage];
    showScenery(this, 'generalOffice/jjf_bg_zhaohuan.jpg', 'generalOffice/jjf_bg_zhaohuan_shang.jpg', below);
    this.bgImg.y = fitScenery(this) - risesBy;
    // Where it has risen it reaches the upper end by itself.
    if (risesBy) this.bgImgUp.visible = false;
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    for (const page of this.pages) page?.resize(width, height);
    this.showCourtyard();
  }

  override onDestroy(): void {
    for (const page of this.pages) page?.onDestroy();
    for (const tab of this.tabs) tab.destory();
    super.onDestroy();
  }
}
