import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, list, scroller } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { emptyHint } from '../../player/widgets/EmptyHint';
import { ArenaConst, type ArenaRecordRow } from './ArenaConst';
import { ArenaCtrl } from './ArenaCtrl';
import { ArenaRecordItemRender } from './ArenaRecordItemRender';

/** Around the list; a short one has a short paper. */
const FRAME = { top: 100, bottom: 30 };
const HEIGHT = { least: 480, most: 880 };

const ArenaRecordUiSkin = group({}, [
  group({ id: 'group', width: 680, height: HEIGHT.most, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('战斗记录'),
    scroller({ id: 'scroll', x: 24, width: 632, ...FRAME }, [
      list({ id: 'listGroup', itemRenderer: ArenaRecordItemRender, layout: { gap: 8 } }),
    ]),
    emptyHint({ id: 'emptyHint', text: '还没有战斗记录', horizontalCenter: 0, verticalCenter: 20 }),
  ]),
]);

/** The player's last fights in the arena, the newest first. */
export class ArenaRecordUi extends skinned(dialog(ArenaCtrl, { grows: false }), ArenaRecordUiSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(ArenaConst.UPDATE_RECORD_EVT, this.show, this);
  }

  /** Whoever closes the list isn't led back to it. */
  override onHide(): void {
    super.onHide();
    ArenaCtrl.getInstance().resetRecordStatus();
  }

  private show(rows: readonly ArenaRecordRow[]): void {
    this.listGroup.show(rows);
    this.emptyHint.showWhen(!rows.length);
    this.listGroup.validateNow();
    this.group.height = Math.min(Math.max(this.listGroup.height + FRAME.top + FRAME.bottom, HEIGHT.least), HEIGHT.most);
  }
}
