import { button, group, input } from '../core/kit/elements';
import { buttonLooks } from '../core/kit/buttonLooks';
import { ViewMgr } from '../core/views/ViewMgr';
import { ViewUiBase } from '../core/views/ViewUiBase';
import { storage } from '../engine/io/storage';
import { skinned } from '../engine/ui/skin';
import { LoginConst } from './LoginConst';
import { LoginCtrl } from './LoginCtrl';

const PROMPT = '请输入账号';
/** Its place on the device. */
const LAST_ACCOUNT = 'account';

const LoginUiSkin = group({}, [
  input({
    id: 'input',
    source: 'input_box',
    padding: 32,
    prompt: PROMPT,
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

  /** Under another name the player would find nothing of what he has: his last one stands there. */
  private updateLogin(isOutside: boolean): void {
    this.input.visible = !isOutside;
    this.input.text ||= storage.getItem(LAST_ACCOUNT) ?? '';
  }

  private clickLogin(): void {
    const account = this.input.text.trim();
    if (this.input.visible) {
      if (!account) {
        ViewMgr.getInstance().showTips(PROMPT);
        return;
      }
      storage.setItem(LAST_ACCOUNT, account);
    }
    LoginCtrl.getInstance().startLogin(account);
  }
}
