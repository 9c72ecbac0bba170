import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, scroller } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import type { BoxAwardItem } from '../../common/global/GlobalCtrl';
import { rewardStrip } from '../widgets/RewardStrip';

const WIDEST = 642;

const TaskPreviewUiSkin = group({}, [
  group({ id: 'group', width: 690, height: 380, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('奖励预览'),
    scroller({ id: 'itemScroll', horizontalCenter: 0, y: 112, height: 130, horizontal: true, vertical: false }, [
      rewardStrip({ id: 'itemGroup', y: 8, layout: row({ gap: 43 }) }),
    ]),
    goldButton({ id: 'okBtn', label: '确定', horizontalCenter: 0, bottom: 36 }),
  ]),
]);

/** Shows what is inside a box before it is opened. */
export abstract class AwardPreview extends skinned(ViewUiBase, TaskPreviewUiSkin) {
  constructor() {
    super();
    this.isMainDown = false;
    this.showMask();
    this.setMaskClickFunc(this.close);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.okBtn, this.close);
    this.addClick(this.closeBtn, this.close);
  }

  protected abstract close(): void;

  protected showItems(items: readonly BoxAwardItem[]): void {
    this.itemGroup.show(items);
    const width = this.itemGroup.measuredWidth;
    this.itemScroll.width = Math.min(width, WIDEST);
  }
}
