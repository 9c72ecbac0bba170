import { group } from '../../core/kit/elements';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { MsgEumn } from '../../player/chat/MsgEumn';
import { ChatCtrl } from './ChatCtrl';
import type { FaceRow } from './chatTables';
import { FaceItem } from './FaceItem';

const SIZE = 80;

const FaceItemSkin = group({ width: SIZE, height: SIZE }, [group({ id: 'modelGroup', x: SIZE / 2, y: SIZE / 2 })]);

/** A face to choose from. */
export class FaceItemRenderer extends skinned(ItemRenderer<FaceRow>, FaceItemSkin) {
  private readonly face = this.modelGroup.addChild(new FaceItem());

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addEventListener(Touch.tap, () => {
      if (this.data) ChatCtrl.getInstance().sendEvent(MsgEumn.CLICK_FACE_ITEM, this.data.id);
    });
  }

  protected override dataChanged(): void {
    if (this.data?.id) this.face.addModel(this.data.id);
  }
}
