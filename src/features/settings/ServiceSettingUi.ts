import { SystemBaseWin } from '../../core/views/SystemBaseWin';
import { SettingCtrl } from '../../player/looks/SettingCtrl';
import { AccountPage } from './service/AccountPage';
import { ContactPage } from './service/ContactPage';
import { GiftCodePage } from './service/GiftCodePage';
import { SERVICE_PAGE } from './service/serviceParts';

/** Gift codes, the account, and everything that helps. */
export class ServiceSettingUi extends SystemBaseWin {
  constructor() {
    super();
    this.follow(SettingCtrl.getInstance());
    this.isMainDown = false;
    this.setSize(SERVICE_PAGE.width, SERVICE_PAGE.height);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setTitle('帮助');
    this.openTabs([
      { name: '福利兑换', page: GiftCodePage },
      { name: '个人信息', page: AccountPage },
      { name: '联系客服', page: ContactPage },
    ]);
  }
}
