import { alertType } from '../../common/alert/AlertConst';
import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { closeButton, group, image, label, redDot } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { ChatChannel, MsgEumn } from '../../player/chat/MsgEumn';
import { headCell } from '../../player/widgets/headCell';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import { ChatCtrl } from './ChatCtrl';
import type { ChatPartner } from './ChatModel';

const ChatPrivateItemSkin = group({ width: 236, height: 84 }, [
  group({ id: 'contentGroup', left: 0, right: 0, top: 0, bottom: 0, touchEnabled: true }, [
    image({ id: 'offlineImg', source: 'tab_off', left: 0, right: 0, top: 0, bottom: 0 }),
    image({ id: 'normalBgImg', source: 'tab_on', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ id: 'nameLabel', wraps: false, fits: true, verticalAlign: 'middle', x: 82, width: 108, y: 10, height: 64 }),
  ]),
  headCell({ id: 'head', x: 12, y: 10, scale: 0.62 }),
  redDot({ id: 'red', x: 58, y: 0 }),
  closeButton({ id: 'closeBtn', x: 193, y: 24, width: 36, height: 36, touchMargin: 14 }),
]);

/** Somebody whom the player talks to alone. */
export class ChatPrivatePersonItemRenderer extends skinned(ItemRenderer<ChatPartner>, ChatPrivateItemSkin) {
  private readonly headSlot = new HeadSlot(this.head);

  protected override childrenCreated(): void {
    super.childrenCreated();
    CommonUtils.regUiClickEffect(this.closeBtn);
    this.contentGroup.addEventListener(Touch.tap, this.choose, this);
    this.closeBtn.addEventListener(Touch.tap, this.askToDelete, this);
  }

  protected override dataChanged(): void {
    const { data: partner } = this;
    if (!partner?.id) return;
    const isCurrent = partner === ChatCtrl.getInstance().getCurlModel().curPrivatePerson;
    this.headSlot.updateData({ id: partner.id, lev: partner.lev, looks: partner.looks });
    this.nameLabel.text = partner.name;
    this.nameLabel.styleName = isCurrent ? 'nameOnDark' : 'name';
    this.nameLabel.size = 20;
    this.normalBgImg.visible = isCurrent;
    this.offlineImg.visible = !isCurrent;
    this.red.visible = partner.isRed;
  }

  private choose(): void {
    const model = ChatCtrl.getInstance().getCurlModel();
    if (!this.data || model.curPrivatePerson === this.data) return;
    model.curPrivatePerson = this.data;
    model.sendEvent(MsgEumn.CHAT_SELECT_PRIVATE_PERSON);
  }

  private askToDelete(): void {
    const partner = this.data;
    if (!partner) return;
    AlertCtrl.getInstance().showAlert({
      type: alertType.normal,
      title: '提示',
      str: '确定要删除该好友的所有聊天记录吗?',
      backFun: () => {
        const chat = ChatCtrl.getInstance();
        chat.getCurlModel().deletePrivatePerson(partner.id);
        chat.send10414(partner.id, ChatChannel.Private);
      },
    });
  }
}
