import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { group, jadeButton, list, panel, progressBar } from '../../core/kit/elements';
import type { EventName } from '../../core/event';
import type { TabData } from '../../core/views/TabData';
import { UiTabRenderer7 } from '../../core/views/UiTabRenderers';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { Collection } from '../../engine/ui/Collection';
import { skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { BackpackConst } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { gearCell } from '../../player/gear/gearCell';
import { HeroEquipItemSlot } from '../../player/gear/HeroEquipItemSlot';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { ComNumberBarUi } from '../../player/widgets/ComNumberBarUi';
import { ANVIL, anvil, BUTTONS_Y, CELL, MATERIAL, SHEET_Y, SmithShow, TARGET_SCALE } from './anvil';
import { type combBarType, CombConst, type CombCostInfo, type CombTarget, type CombTargetEntry } from './CombConst';
import { CombCtrl } from './CombCtrl';
import { CombEquipRenderer } from './CombEquipRenderer';
import { pageScroller } from '../../player/widgets/pageScroller';

const DESIGN = { width: 720, height: 1280 };
const COMBINE = { x: 488, width: 212 };
const STEP = 10;

const CombBarSkin = group({}, [
  group({ id: 'smithy', ...DESIGN, horizontalCenter: 0, verticalCenter: 0 }, [
    ...anvil(COMBINE),
    gearCell({ id: 'targetItem', x: ANVIL.x - CELL / 2, y: ANVIL.y - CELL / 2, scale: TARGET_SCALE, centred: true }),
    gearCell({ id: 'materialItem', x: MATERIAL.x - CELL / 2, y: MATERIAL.y - CELL / 2, centred: true }),
    progressBar({ id: 'progress', x: MATERIAL.x - 90, y: 576, width: 180, height: 26, inset: 4, fill: 'bar_gold' }),
    group({ id: 'numGroup', x: 214, y: BUTTONS_Y, width: 260, height: 72 }),
    jadeButton({ id: 'autoBtn', label: '自动合成', x: 20, y: BUTTONS_Y, width: 182, height: 72 }),
    group({ id: 'effectGroup' }),
  ]),
  group({ id: 'sheetGroup', left: 4, right: 4, bottom: 106 }, [
    panel({ left: 0, right: 0, top: 84, bottom: 0 }),
    list({ id: 'barList', x: 12, virtual: false, itemRenderer: UiTabRenderer7, layout: { direction: 'across' } }),
    pageScroller({ id: 'itemScroll', left: 24, right: 24, top: 100, bottom: 14 }, [
      list({ id: 'goodsList', itemRenderer: CombEquipRenderer, layout: { abreast: CombConst.COLUMN_MAX_COUNT } }),
    ]),
  ]),
]);

/** What tells a page from its twin. */
interface Bars {
  type: combBarType;
  /** Pictures of their names. */
  names: readonly string[];
  ask: EventName<[bar: number]>;
  targets: EventName<[targets: CombTargetEntry[]]>;
  details: EventName<[target: CombTarget]>;
}

/** A page of the forge: four bars of things that can be made, and for the chosen one its material, number and price. */
export abstract class CombBarPage extends skinned(ViewUiBase, CombBarSkin) {
  protected abstract readonly bars: Bars;
  private readonly tabs = new Collection<TabData>();
  private readonly targets = new Collection<CombTargetEntry>();
  private readonly target = new HeroEquipItemSlot(this.targetItem);
  private readonly material = new HeroEquipItemSlot(this.materialItem);
  private readonly count = new ComNumberBarUi(0, 1, 0, STEP, 1);
  private readonly smith = new SmithShow(this.effectGroup, MATERIAL);
  protected cur_select_index = 0;
  private select_base_id = 0;
  private forgedId = 0;
  private hechengData: CombCostInfo | undefined;
  private cost_money = 0;
  /** How many pieces the material allows. */
  private most = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { names, targets, details } = this.bars;
    this.target.itemScale = TARGET_SCALE;
    this.progress.labelDisplay.styleName = 'count';
    this.count.hideTenBtn();
    this.count.setBackFun((count) => this.moneyLabel.ask(count * this.cost_money, PropsConst.BASE_ID_ICON));
    this.numGroup.addChild(this.count);
    this.tabs.source = names.map((tabName, i) => ({
      tabName,
      isSelect: false,
      isVisible: true,
      isRedVisible: false,
      clickCb: () => this.selectTab(i),
    }));
    this.barList.dataProvider = this.tabs;
    this.goodsList.dataProvider = this.targets;
    this.addClick(this.combBtn, this.combine);
    this.combBtn.refusedWhen = () => this.most < 1 || this.moneyLabel.isShort;
    this.addDataEventListener(targets, this.setEquipList, this);
    this.addDataEventListener(details, this.showTarget, this);
    this.addDataEventListener(CombConst.BACK_17050_HANDLER, this.showEff, this);
    this.hear(BackpackCtrl.getInstance(), BackpackConst.BACKPACK_CHANGED, this.updateGoods);
    this.selectTab(0);
  }

  /** On taller screens more of the list is in sight. */
  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.sheetGroup.top = (height - DESIGN.height) / 2 + SHEET_Y;
  }

  // ---- Bars and targets

  selectTab(index: number): void {
    this.cur_select_index = index;
    this.tabs.source.forEach((tab, i) => (tab.isSelect = i === index));
    this.itemScroll.scrollToTop();
    this.sendViewEvent(this.bars.ask, index + 1);
  }

  /** The first one is chosen. */
  private setEquipList(targets: CombTargetEntry[]): void {
    this.targets.source = targets;
    this.updateRedItem();
    if (targets.length) CombCtrl.getInstance().selectItem(targets[0].base_id);
  }

  /** Shows again only what has another mark now. */
  private mark(change: (target: CombTargetEntry) => Partial<CombTargetEntry>): void {
    this.targets.source.forEach((target, i) => {
      const { is_select, is_red } = target;
      Object.assign(target, change(target));
      if (target.is_select !== is_select || target.is_red !== is_red) this.targets.replaceItemAt(target, i);
    });
  }

  private updateSelectItem(baseId: number): void {
    this.mark(({ base_id }) => ({ is_select: base_id === baseId }));
  }

  private updateRedItem(): void {
    const forge = CombCtrl.getInstance();
    this.mark(({ base_id }) => ({ is_red: forge.isTargetRed(base_id) }));
    this.tabs.source.forEach((tab, i) => (tab.isRedVisible = forge.getBarRedByIndex(i + 1, this.bars.type)));
    this.tabs.refresh();
  }

  // ---- The chosen target

  private showTarget({ base_id, need_data }: CombTarget): void {
    if (need_data) this.updateInfo(base_id, need_data, false);
  }

  /** The number stays what the player has chosen when only the bag has changed; at its maximum it goes up with that. */
  private updateInfo(baseId: number, cost: CombCostInfo, keepsNumber: boolean): void {
    if (baseId !== this.select_base_id) {
      this.target.updateData({ base_id: baseId });
      this.target.setTween();
      this.material.updateData({ base_id: cost.base_id });
      const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(baseId);
      this.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST3[row?.color ?? 0];
      this.nameLabel.text = row?.name ?? '';
    }
    this.select_base_id = baseId;
    this.hechengData = cost;
    this.cost_money = cost.needMoney;
    this.updateSelectItem(baseId);
    const most = Math.floor(cost.hasNum / cost.num);
    const chosen = this.count.getCurNumber();
    const isLower = keepsNumber && chosen < this.most;
    this.most = most;
    this.count.setMaxNum(most);
    this.count.setCurNum(isLower ? Math.min(chosen, most) : most);
    this.progress.maximum = cost.num;
    this.progress.value = cost.hasNum;
  }

  private updateGoods(): void {
    const cost = CombCtrl.getInstance().getCombEquipCostByTargetBaseId(this.select_base_id);
    if (cost) this.updateInfo(this.select_base_id, cost, true);
    this.updateRedItem();
  }

  // ---- Making it

  private combine(): void {
    if (this.smith.isPlaying || NetMgr.getInstance().isAwaited(NProtoNum.S17050)) {
      GlobalCtrl.getInstance().showErrorMsg('操作过快');
    } else if (this.hechengData) {
      this.forgedId = this.select_base_id;
      CombCtrl.getInstance().send17050(this.hechengData.hecheng_id, this.count.getCurNumber(), 1);
    }
  }

  /** The first target is chosen next, unless the player has chosen another one meanwhile. */
  private showEff(): void {
    this.smith.play(() => BackpackCtrl.getInstance().showCombEndReward());
    if (this.select_base_id === this.forgedId) this.sendViewEvent(this.bars.ask, this.cur_select_index + 1);
  }

  override onDestroy(): void {
    super.onDestroy();
    this.smith.clear();
    BackpackCtrl.getInstance().showCombEndReward();
  }
}
