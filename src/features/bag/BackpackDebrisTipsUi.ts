/*
 * Shows a fragment's description and owned number, and leads on to the hero's page or to
 * composing. The fragment arrives by event and is kept, because the buttons and the recount on
 * BACKPACK_CHANGED work from it later. Composing takes one of three paths by the quantity: an
 * error message, one piece at once, or the dialog that asks for a number.
 */
import { goldButton, group, jadeButton } from '../../core/kit/elements';
import { getTarget, type GuideStep } from '../../core/views/GuideStep';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { Node } from '../../engine/display/Node';
import { skinned } from '../../engine/ui/skin';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { EWayType } from '../../player/tips/TipsConst';
import { type AwardGoods, BackpackConst } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import type { ItemShowData } from '../../player/bag/ItemShowData';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { rowOf } from '../../player/bag/bagCells';
import { GoodsTip } from './GoodsTip';
import { buttonsPlace, getWayGroup, tipContent, tipPlace, tipSize } from './goodsTipFrame';

const OF_ONE_HERO = 1;

const BackpackDebrisTipsUiSkin = group({}, [
  group(tipPlace, [
    getWayGroup,
    group({ id: 'uiGroup', ...tipSize }, [
      ...tipContent,
      group({ id: 'btnGroup', ...buttonsPlace }, [
        jadeButton({ id: 'xiangqingBtn', label: '详情' }),
        goldButton({ id: 'hechengBtn', label: '合成' }),
      ]),
    ]),
  ]),
]);

/** What fragments of a hero are, and how many are still missing. */
export class BackpackDebrisTipsUi extends skinned(GoodsTip, BackpackDebrisTipsUiSkin) {
  private fragment: ItemShowData | AwardGoods | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.hechengBtn, this.clickCompose);
    this.addClick(this.xiangqingBtn, this.showHero);
    this.addDataEventListener(BackpackConst.BACKPACK_SET_DEBRIS_TIPS, this.setFragment, this);
    this.addDataEventListener(BackpackConst.BACKPACK_CHANGED, this.count, this);
  }

  /** The tip stands between the screen's edges and its parts. */
  override guideTarget(step: GuideStep): Node | undefined {
    return getTarget(step, this.uiGroup.parent);
  }

  /**
   * The places and the compose button are set before the row is checked, so even a fragment
   * without a row doesn't keep those of the one before it.
   */
  private setFragment(fragment: ItemShowData | AwardGoods): void {
    const row = rowOf(fragment);
    this.fragment = fragment;
    this.setPlaces(row?.link ?? '');
    // Composing is offered only from the bag. Clearing includeInLayout as well as visible lets the
    // other button take the space.
    this.hechengBtn.visible = this.hechengBtn.includeInLayout = fragment.wayType === EWayType.backpack;
    if (!row) return;
    // Random heroes have no page in the handbook.
    this.xiangqingBtn.visible = this.xiangqingBtn.includeInLayout = row.type === OF_ONE_HERO;
    this.showGoods(fragment, row, PropsConst.STYLE_COLOR_LIST);
    this.count();
    this.descLabel.text = row.desc;
  }

  /**
   * Runs for a new fragment and on each bag change; a change that comes before the first fragment
   * does nothing.
   */
  private count(): void {
    if (this.fragment) this.numLabel.text = PropsCtrl.getInstance().findGoodsNum(this.fragment.base_id);
  }

  /**
   * The tip closes even if no hero is found for the fragment; only the jump to the handbook is
   * left out.
   */
  private showHero(): void {
    const heroes = HeroCtrl.getInstance();
    const hero = this.fragment && heroes.getHeroInfoDataByParam(this.fragment.base_id);
    if (hero) ViewMgr.getInstance().followWay(() => heroes.openHeroHandBookMainUi(hero, false));
    this.onHide();
  }

  private clickCompose(): void {
    if (!this.fragment) return;
    const backpack = BackpackCtrl.getInstance();
    const { base_id, quantity = 0 } = this.fragment;
    // Without a recipe the need is Infinity, so no quantity suffices and the player gets the error
    // message.
    const needed = backpack.getHeroCombDataByBaseId(base_id)?.num ?? Infinity;
    if (quantity < needed) {
      GlobalCtrl.getInstance().showErrorMsg('数量不足');
      return;
    }
    // With 30 needed, 29 fragments end in the message above, 30 to 59 make one piece at once, and
    // 60 or more open the dialog, since only then is there a number to choose.
    if (quantity >= needed * 2) backpack.showDebrisCompoundUi(this.fragment);
    else if (!backpack.send17051(base_id, 1)) return;
    // Not reached when the request returned false, so the tip stays open then.
    this.onHide();
  }
}
