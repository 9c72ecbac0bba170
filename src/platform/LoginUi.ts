import { button, group, input } from '../core/kit/elements';
import { buttonLooks } from '../core/kit/buttonLooks';
import { ViewUiBase } from '../core/views/ViewUiBase';
import { skinned } from '../engine/ui/skin';
import { LoginConst } from './LoginConst';
import { LoginCtrl } from './LoginCtrl';

const LoginUiSkin = group({}, [
  input({
    id: 'input',
    source: 'input_box',
    padding: 32,
    prompt: '请输入账号',
    promptStyle: 'body',
    maxChars: 24,
    horizontalCenter: 0,
    bottom: 184,
    width: 462,
    height: 82,
    visible: false,
  }),
  button({ id: 'loginBtn', look: buttonLooks.goldBig, label: '登 录', horizontalCenter: 0, bottom: 74, width: 340, height: 92 }),
]);

/** The account's name, where the platform has no login of its own, and the button that starts it. */
export class LoginUi extends skinned(ViewUiBase, LoginUiSkin) {
  constructor() {
    super();
    this.follow(LoginCtrl.getInstance());
    this.isMainDown = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.loginBtn, this.clickLogin);
    this.addDataEventListener(LoginConst.UPDATE_LOGIN_EVT, this.updateLogin, this);
  }

  private updateLogin(isOutside: boolean): void {
    this.input.visible = !isOutside;
  }

  private clickLogin(): void {
    LoginCtrl.getInstance().startLogin(this.input.text.trim());
  }
}
