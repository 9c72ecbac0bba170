import { goldButton, group, image, input, label } from '../../../core/kit/elements';
import { loadedPicture } from '../../../core/kit/loadedPicture';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { ViewUiBase } from '../../../core/views/ViewUiBase';
import { skinned } from '../../../engine/ui/skin';
import { SettingConst } from '../../../player/looks/SettingConst';
import { SettingCtrl } from '../../../player/looks/SettingCtrl';
import { contactsOfChannel, copyLine, SERVICE_PAGE } from './serviceParts';

const LONGEST = 32;

const GiftCodePageSkin = group({}, [
  group(SERVICE_PAGE, [
    image({ id: 'bgImg', horizontalCenter: 0, y: 190, width: 560, height: 260 }),
    label({ text: '输入兑换码，领取主公的礼物', styleName: 'body', horizontalCenter: 0, y: 466 }),
    input({ id: 'textDisplay', prompt: '请输入兑换码', maxChars: LONGEST, horizontalCenter: 0, y: 514, width: 520, height: 76 }),
    goldButton({ id: 'doBtn', label: '领取', horizontalCenter: 0, y: 616 }),
    copyLine({ id: 'copyGroup', horizontalCenter: 0, y: 756 }),
  ]),
]);

/** Gift codes. */
export class GiftCodePage extends skinned(ViewUiBase, GiftCodePageSkin) {
  override name = 'GiftCodePage';

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bgImg.source = loadedPicture(SettingConst.SERVICE_PICTURE);
    this.copyGroup.show('公众号：', contactsOfChannel()?.desc1);
    this.addClick(this.doBtn, this.redeem);
  }

  private redeem(): void {
    const { text } = this.textDisplay;
    if (text) SettingCtrl.getInstance().send11131(text);
    else ViewMgr.getInstance().showTips('当前兑换码为空');
  }
}
