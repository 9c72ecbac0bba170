import { goldButton, group, jadeButton, label, panel, plaque } from '../core/kit/elements';
import { ViewUiBase } from '../core/views/ViewUiBase';
import { skinned } from '../engine/ui/skin';
import { LoginCtrl } from './LoginCtrl';

const DisConnectUiSkin = group({}, [
  group({ width: 600, height: 380, horizontalCenter: 0, verticalCenter: 0 }, [
    panel({ left: 0, right: 0, top: 24, bottom: 0 }),
    ...plaque({ text: '提示', width: 260 }),
    label({ text: '与服务器的连接已断开\n请检查网络后重新连接', align: 'center', x: 44, y: 126, width: 512 }),
    jadeButton({ id: 'closeBtn', label: '返回登录', horizontalCenter: -130, bottom: 36 }),
    goldButton({ id: 'loginBtn', label: '重新连接', horizontalCenter: 130, bottom: 36 }),
  ]),
]);

/** The client couldn't get back by itself: the player tries again or returns to the login screen. */
export class DisconnectUi extends skinned(ViewUiBase, DisConnectUiSkin) {
  constructor() {
    super();
    this.showMask(true);
    this.setMaskTouchEnable(true);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { reconnect } = LoginCtrl.getInstance();
    this.addClick(this.loginBtn, () => reconnect.reconnectServer(true));
    this.addClick(this.closeBtn, () => reconnect.closeDisconnectUi());
  }
}
