/*
 * Shows the heroes that may be given, with a count of the ticked ones, and hands the player's
 * decision to the star logic. The window keeps no ticks itself: they live in the `picking` of
 * HeroCtrl's `stars`, where the row renderer reads them too. So a changed tick reaches the screen
 * only when an event leads to `update`, which draws the rows again.
 */
import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, label, list, scroller } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { HeroChoiceItemRenderer } from './HeroChoiceItemRenderer';
import { inRows } from '../../player/heroes/heroRow';

const HeroChoiceUiSkin = group({}, [
  group({ id: 'group', width: 712, height: 800, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('选择武将'),
    label({ id: 'numLabel', styleName: 'heading', horizontalCenter: 0, y: 96 }),
    scroller({ id: 'itemScroll', left: 16, right: 16, top: 142, bottom: 122 }, [
      list({ id: 'goodsList', itemRenderer: HeroChoiceItemRenderer }),
    ]),
    label({ id: 'noneLabel', styleName: 'body', text: '没有符合条件的武将', horizontalCenter: 0, y: 380, visible: false }),
    goldButton({ id: 'btn', label: '确定', width: 240, height: 76, horizontalCenter: 0, bottom: 30 }),
  ]),
]);

/** Whom the player gives for a new star: nobody goes who wasn't ticked and confirmed here. */
export class HeroChoiceUi extends skinned(dialog(HeroCtrl), HeroChoiceUiSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.btn, () => {
      // Only this button confirms. The choice is confirmed before the window hides, and if none is
      // in progress the tap just closes the window.
      HeroCtrl.getInstance().stars.picking?.choices.confirm();
      this.onHide();
    });
    this.addDataEventListener(HeroConst.SET_HERO_CHOICE_UI_DATA, this.show, this);
    this.addDataEventListener(HeroConst.UPDATE_HERO_CHOICE_UI_DATA, this.update, this);
    this.addDataEventListener(HeroConst.SET_HERO_BAG_UI_DATA, this.update, this);
  }

  private show(candidates: readonly HeroRecord[]): void {
    this.goodsList.show(inRows(candidates));
    this.update();
  }

  /** Somebody was ticked, or heroes have come and gone meanwhile. */
  private update(): void {
    // Reads the candidates afresh, not those that came with the opening event, since the bag event
    // can arrive while the window is open. An empty list shows `noneLabel`.
    const { picking, candidates } = HeroCtrl.getInstance().stars;
    this.numLabel.text = picking?.choices.countText ?? '';
    this.noneLabel.visible = !candidates.length;
    this.goodsList.refresh(inRows(candidates));
  }
}
