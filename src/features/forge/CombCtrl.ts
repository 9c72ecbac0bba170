import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { CombTable } from '../../common/tables/playerTables';
import { CtrlBase } from '../../core/CtrlBase';
import type { EventName } from '../../core/event';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { BackpackConst } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import {
  type CombAutoPreview,
  type combBarIndex,
  combBarType,
  CombConst,
  type CombCostInfo,
  type combGuanIndex,
  type CombTargetEntry,
} from './CombConst';
import { CombModel, entryOf } from './CombModel';

const PICTURES = ['comb.json', 'comb/tj_bg_1.jpg', 'comb/tj_bg_1_shang.png', 'comb/tj_bg_1_xia.png'];

const { COMB_SILK_NEED_NUM: SILK_BAGS } = CombConst;

/** The forge: makes one better thing of several pieces of equipment, seals or silk bags. */
export class CombCtrl extends CtrlBase<CombModel> {
  protected override m_curModel = new CombModel();
  /** The silk bag that will be made. */
  private choice_target_base_id = 0;
  /** Silk bags by their ids: ticked in the open picker, and confirmed as material. */
  private temp_silk_choice_list: number[] | undefined;
  private silk_choice_list: number[] | undefined;

  override registerNetListener(): void {
    this.onReply(17050, () => this.showMade(CombConst.BACK_17050_HANDLER));
    this.onShown(17052, this.showPreview);
    this.onReply(17053);
    this.onReply(17054, this.silkBagMade);
    this.addEventListener(CombConst.GET_COMB_EQUIP_LIST, this.getCombEqiopDataByType, this);
    this.addEventListener(CombConst.GET_COMB_GUAN_LIST, this.getCombGuanDataByType, this);
    this.addEventListener(CombConst.GET_COMB_SILK_SILK, this.getCombSilkDataList, this);
    BackpackCtrl.getInstance().addEventListener(BackpackConst.BACKPACK_UPDATE, this.bagCame, this);
  }

  override clearCtrlState(): void {
    this.forgetChoices();
  }

  /** The forge is gone: nobody must use up silk bags that he doesn't see. */
  forgetChoices(): void {
    this.choice_target_base_id = 0;
    this.temp_silk_choice_list = this.silk_choice_list = undefined;
  }

  // ---- Windows

  openCombUi(): void {
    ViewMgr.getInstance().showView(ViewConst.combSystemUi, PICTURES);
  }

  closeCombUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.combSystemUi);
  }

  openCombAutoUi(preview: CombAutoPreview): void {
    this.openWith(ViewConst.combEquipAutoUi, CombConst.SET_COMB_AUTO_YU_LAN_DATA, preview);
  }

  closeCombAutoUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.combEquipAutoUi);
  }

  // ---- Equipment and seals

  getCombEqiopDataByType(bar: combBarIndex): void {
    this.sendEvent(CombConst.SET_COMB_EQUIP_LIST, this.getDataByBarIndex(bar, combBarType.equip));
  }

  getCombGuanDataByType(bar: combGuanIndex): void {
    this.sendEvent(CombConst.SET_COMB_GUAN_LIST, this.getDataByBarIndex(bar, combBarType.seal));
  }

  getDataByBarIndex(bar: number, type: combBarType): CombTargetEntry[] {
    return Object.values(this.m_curModel.getEquipCombConfigData()).flatMap(({ type1, type2, gain }) => {
      const base_id = entryOf(gain)?.base_id;
      return base_id && type1 === bar && type2 === type ? [{ base_id, is_select: false, is_red: false }] : [];
    });
  }

  selectItem(baseId: number): void {
    const { SET_COMB_SELECT_GUAN, SET_COMB_SELECT_EQUIP } = CombConst;
    const isSeal = this.getCombTypeByTargetBaseId(baseId);
    this.sendEvent(isSeal ? SET_COMB_SELECT_GUAN : SET_COMB_SELECT_EQUIP, {
      base_id: baseId,
      need_data: this.getCombEquipCostByTargetBaseId(baseId),
    });
  }

  /** It is a seal. */
  getCombTypeByTargetBaseId(baseId: number): boolean {
    return this.m_curModel.recipeFor(baseId)?.row.type2 === combBarType.seal;
  }

  getCombEquipCostByTargetBaseId(baseId: number): CombCostInfo | null {
    const recipe = this.m_curModel.recipeFor(baseId);
    const material = recipe && entryOf(recipe.row.loss);
    if (!material?.base_id) return null;
    return {
      hecheng_id: recipe!.id,
      base_id: material.base_id,
      num: material.num ?? 0,
      hasNum: PropsCtrl.getInstance().findSealGoodsNum(material.base_id),
      needMoney: entryOf(recipe!.row.currency_loss)?.num ?? 0,
    };
  }

  /** There is material for one piece. */
  isTargetRed(baseId: number): boolean {
    const cost = this.getCombEquipCostByTargetBaseId(baseId);
    return cost !== null && cost.hasNum >= cost.num;
  }

  getBarRedByIndex(bar: number, type: combBarType): boolean {
    return this.getDataByBarIndex(bar, type).some(({ base_id }) => this.isTargetRed(base_id));
  }

  send17050(id: number, num: number, bind: number): void {
    if (num) NetMgr.getInstance().sendOnce(NProtoNum.S17050, { id, num, bind });
    else GlobalCtrl.getInstance().showErrorMsg('材料不足');
  }

  send17052(type: combBarIndex): void {
    this.askToShow(NProtoNum.S17052, { type });
  }

  private showPreview({ coin, type, list }: Received<17052>): void {
    if (list.length) this.openCombAutoUi({ coin, type, goodsList: list });
    else GlobalCtrl.getInstance().showErrorMsg('暂时无法合成任何装备或铜钱不足');
  }

  send17053(type: combBarIndex): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S17053, { type });
  }

  // ---- Silk bags

  setTargetSilkBaseId(baseId: number): void {
    this.choice_target_base_id = baseId;
  }

  getTargetSilkBaseId(): number {
    return this.choice_target_base_id;
  }

  getSilkCombData(baseId: number): CombTable['5'][string] | null {
    return this.m_curModel.getSilkCombConfigData()[baseId] ?? null;
  }

  getCombSilkDataList(): void {
    const targets = Object.keys(this.m_curModel.getSilkCombConfigData()).map(Number);
    this.sendEvent(CombConst.SET_COMB_SILK_LIST, targets);
    if (targets.length) this.clickTargetItem(targets[0]);
  }

  clickTargetItem(baseId: number): void {
    this.setTargetSilkBaseId(baseId);
    const price = entryOf(this.getSilkCombData(baseId)?.currency_loss ?? '');
    this.sendEvent(CombConst.SET_COMB_SELECT_SILK, baseId, PropsCtrl.getInstance().getRewardVo(price)?.quantity ?? 0);
  }

  /** Not while some of them are being used up. */
  openSilkChoiceUi(baseId: number): void {
    if (NetMgr.getInstance().isAwaited(NProtoNum.S17054)) {
      GlobalCtrl.getInstance().showErrorMsg('操作过快');
      return;
    }
    ViewMgr.getInstance().showView(ViewConst.combSilkChoiceUi, [], () => {
      const row = this.getSilkCombData(baseId);
      const candidates = row ? PropsCtrl.getInstance().findGoodsByGroupAndType(row.group, row.type) : [];
      this.temp_silk_choice_list = this.silk_choice_list && this.stillOwned(this.silk_choice_list);
      this.sendEvent(CombConst.SET_COMB_CHOICE_SILK_UI_DATA, candidates);
      for (const id of this.temp_silk_choice_list ?? []) this.tellTick(id);
    });
  }

  closeSilkChoiceUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.combSilkChoiceUi);
  }

  /** The picker is gone: what wasn't confirmed doesn't count. */
  forgetTicks(): void {
    this.temp_silk_choice_list = undefined;
  }

  private stillOwned(ids: readonly number[]): number[] {
    return ids.filter((id) => BackpackCtrl.getInstance().GetItemById(id));
  }

  private tellTick(id: number): void {
    this.sendEvent(CombConst.UPDATE_CHOICE_SILK_SELECT_ITEM, id, this.temp_silk_choice_list?.length ?? 0);
  }

  isHasChoice(id: number): boolean {
    return this.temp_silk_choice_list?.includes(id) ?? false;
  }

  clickSilkItem({ id }: { id: number }): void {
    const ticked = (this.temp_silk_choice_list ??= []);
    if (ticked.includes(id)) ticked.splice(ticked.indexOf(id), 1);
    else if (ticked.length < SILK_BAGS) ticked.push(id);
    else {
      GlobalCtrl.getInstance().showErrorMsg('已达最大选择数量');
      return;
    }
    this.tellTick(id);
  }

  saveSelectSilk(): void {
    if (this.temp_silk_choice_list) this.chooseSilks(this.temp_silk_choice_list);
  }

  /** The whole bag has come anew: a request whose answer was lost may have used up what lies ready. */
  private bagCame(): void {
    if (this.silk_choice_list) this.chooseSilks(this.silk_choice_list);
  }

  private chooseSilks(ids: readonly number[]): void {
    this.silk_choice_list = this.stillOwned(ids);
    const materials = this.silk_choice_list.map((id) => {
      const item_data = BackpackCtrl.getInstance().GetItemById(id)!;
      return { item_data, base_id: item_data.base_id };
    });
    this.sendEvent(CombConst.UPDATE_SELECT_SILK_MATERIALS, materials);
  }

  send17054(): void {
    const { silk_choice_list: chosen = [], choice_target_base_id: aim_bid } = this;
    if (chosen.length < SILK_BAGS) {
      GlobalCtrl.getInstance().showErrorMsg('锦囊不足');
      return;
    }
    NetMgr.getInstance().sendOnce(NProtoNum.S17054, { aim_bid, cost_items: chosen.map((item_id) => ({ item_id })) });
  }

  private silkBagMade(): void {
    this.temp_silk_choice_list = this.silk_choice_list = undefined;
    this.showMade(CombConst.BACK_17054_HANDLER);
  }

  /** The smith is seen at work first. */
  private showMade(event: EventName<[]>): void {
    this.sendResult(event, BackpackCtrl.getInstance().showCombEndReward);
  }
}
