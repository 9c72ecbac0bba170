/*
 * Shows a dialog with one input of up to 200 characters and a button. A tap hands the text to
 * GmCtrl, which either carries the command out in the client or sends it to the server.
 */
import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, input } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { GmCtrl } from './GmCtrl';

const GmUiSkin = group({}, [
  group({ id: 'group', width: 600, height: 330, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('指令'),
    input({ id: 'inputStr', prompt: '请输入指令', maxChars: 200, x: 44, y: 118, width: 512, height: 72 }),
    goldButton({ id: 'sendBtn', label: '发送', horizontalCenter: 0, bottom: 36 }),
  ]),
]);

/** Where operators type their commands. */
export class GmUi extends skinned(dialog(GmCtrl, { isMainDown: false }), GmUiSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    // The text is read at the tap and passed on unchanged, an empty one too.
    this.addClick(this.sendBtn, () => GmCtrl.getInstance().send10110Msg(this.inputStr.text));
  }
}
