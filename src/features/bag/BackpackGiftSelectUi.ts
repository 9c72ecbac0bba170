/*
 * Lets the player pick one thing out of a gift and how many gifts to open for it. An event brings
 * the gift, whose choices are shown whole or one kingdom at a time. The renderers write their tick
 * into the shared GiftChoice objects and report it by event; this dialog then clears the other
 * ticks and remembers the choice. The confirm button sends what is remembered, not what the list
 * shows.
 */
import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, jadeButton, label, list, scroller } from '../../core/kit/elements';
import { skinned } from '../../engine/ui/skin';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { numberBar } from '../../player/widgets/ComNumberBarUi';
import { BackpackConst, type GiftChoice, type GiftSelectData } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { BackpackGiftItemRenderer } from './BackpackGiftItemRenderer';
import { BagDialog } from './BagDialog';
import { kingdomFilter } from '../../player/widgets/KingdomFilter';

const FIRST_KINGDOM = 1;

const BackpackGiftSelectUiSkin = group({}, [
  group({ id: 'uiGroup', width: 672, height: 930, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('选择奖励'),
    kingdomFilter({ id: 'typeGroup', x: 144, y: 92, hasAll: false }),
    label({ id: 'tipsTxt', text: '请选择一种奖励', horizontalCenter: 0, y: 118 }),
    image({ source: 'panel_inset', x: 24, y: 184, width: 624, height: 540 }),
    scroller({ id: 'itemScroll', x: 34, y: 194, width: 604, height: 520 }, [
      list({ id: 'goodsList', itemRenderer: BackpackGiftItemRenderer, layout: { gap: 6 } }),
    ]),
    numberBar({ id: 'numberBar', horizontalCenter: 0, y: 740 }),
    jadeButton({ id: 'noBtn', label: '取消', horizontalCenter: -130, bottom: 32 }),
    goldButton({ id: 'okBtn', label: '确定', horizontalCenter: 130, bottom: 32 }),
  ]),
]);

/** Opens gifts of which the player chooses one thing; heroes are sifted by kingdom. */
export class BackpackGiftSelectUi extends skinned(BagDialog, BackpackGiftSelectUiSkin) {
  private gift: GiftSelectData | undefined;
  private chosen: GiftChoice | undefined;
  /**
   * The choices now in the list, which may be only part of the gift's goods_list.
   */
  private choices: readonly GiftChoice[] = [];

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.typeGroup.whenChosen((realm) => this.showKingdom(realm));
    this.addClick(this.noBtn, this.onHide);
    this.addClick(this.okBtn, this.clickOk);
    this.addDataEventListener(BackpackConst.SHOW_GIFT_SELECT_UI_DATA, this.setGift, this);
    this.addDataEventListener(BackpackConst.SELECT_GIFT_CHANGE_HANDLER, this.choose, this);
  }

  private setGift(gift: GiftSelectData): void {
    this.gift = gift;
    // Forgetting the old choice keeps it from being sent with the new gift's id.
    this.chosen = undefined;
    this.typeGroup.visible = gift.is_show_realm;
    this.tipsTxt.visible = !gift.is_show_realm;
    this.numberBar.setMaxNum(gift.num);
    this.numberBar.setCurNum(1);
    // Nothing else fills the list on this path, so it relies on choose running the callback given
    // to whenChosen.
    if (gift.is_show_realm) this.typeGroup.choose(FIRST_KINGDOM);
    else this.showChoices(gift.goods_list);
  }

  private showKingdom(realm: number): void {
    const all = this.gift?.goods_list ?? [];
    // Clears the ticks of the whole gift, not just of the kingdom coming up; otherwise a tick
    // would still stand on returning to the earlier kingdom, with nothing remembered for it.
    for (const choice of all) choice.is_choice = false;
    this.chosen = undefined;
    this.showChoices(all.filter(({ base_data }) => base_data?.realm === realm));
  }

  private showChoices(choices: readonly GiftChoice[]): void {
    // Choices without a table row are dropped, since the renderer can't draw them.
    this.choices = choices.filter(({ base_data }) => base_data);
    this.goodsList.show(this.choices);
  }

  /** Ticking one thing unticks the others. */
  private choose(choice: GiftChoice): void {
    const isChosen = choice.is_choice ?? false;
    this.chosen = isChosen ? choice : undefined;
    // If A is ticked and the player ticks B, A becomes false and B true; unticking B makes
    // isChosen false and clears them all. Choices are matched by base_id, so two entries sharing
    // one would be ticked together.
    for (const other of this.choices) other.is_choice = isChosen && other.base_id === choice.base_id;
    // The flags were changed on the objects themselves, so the list must be told to redraw.
    this.goodsList.refresh();
  }

  /**
   * Without a choice the player gets a message and nothing is sent. This handler leaves the dialog
   * open in both cases.
   */
  private clickOk(): void {
    if (!this.gift) return;
    if (this.chosen) BackpackCtrl.getInstance().send17037(this.gift.id, this.chosen.base_id, this.numberBar.getCurNumber());
    else GlobalCtrl.getInstance().showErrorMsg('请选择一个要换的道具');
  }
}
