import { group, image, jadeButton, label } from '../../../core/kit/elements';
import { ViewUiBase } from '../../../core/views/ViewUiBase';
import { column } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { PlatformMgr } from '../../../platform/PlatformMgr';
import { services } from '../../../platform/services';
import { SettingCtrl } from '../../../player/looks/SettingCtrl';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { contactsOfChannel, copy, copyLine, SERVICE_PAGE } from './serviceParts';

const AccountPageSkin = group({}, [
  group(SERVICE_PAGE, [
    image({ source: 'panel_inset', x: 50, y: 186, width: 620, height: 268 }),
    group({ id: 'massageGroup', x: 80, y: 210, layout: column({ gap: 14 }) }, [
      label({ id: 'serveLab' }),
      label({ id: 'nameLab' }),
      label({ id: 'accountIdLab', wraps: false, fits: true, width: 560, height: 30 }),
      label({ id: 'roleIdLab' }),
    ]),
    jadeButton({ id: 'copyBtn1', label: '全部复制', width: 180, right: 74, y: 364 }),
    group({ horizontalCenter: 0, y: 478, width: 580, layout: column({ gap: 10 }) }, [
      copyLine({ id: 'weixinGroup' }),
      copyLine({ id: 'webGroup' }),
    ]),
    jadeButton({ id: 'doBtn', label: '切换账号', width: 220, horizontalCenter: 0, bottom: 36 }),
  ]),
]);

/** Who the player is to those who help him, and how he reaches them. */
export class AccountPage extends skinned(ViewUiBase, AccountPageSkin) {
  override name = 'AccountPage';

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { zone_name = '', name = '', account = '', rid } = RoleCtrl.getInstance().getRoleInfo() ?? {};
    this.serveLab.text = `区服名称：${zone_name}`;
    this.nameLab.text = `角色名称：${name}`;
    this.accountIdLab.text = `账号ID：${account.split('_')[0]}`;
    this.roleIdLab.text = `角色ID：${rid?.lowInt ?? ''}`;
    this.showContacts();
    this.addClick(this.copyBtn1, () =>
      copy([this.serveLab, this.nameLab, this.accountIdLab, this.roleIdLab].map(({ text }) => text).join('')),
    );
    this.addClick(this.doBtn, () => SettingCtrl.getInstance().switchGame());
  }

  private showContacts(): void {
    const contacts = contactsOfChannel();
    const { channelId, channelGuidId } = PlatformMgr.getInstance();
    const { guidChannel, serviceMessenger } = services();
    if (contacts && guidChannel && channelId === guidChannel) this.weixinGroup.show('Guid：', channelGuidId);
    else this.weixinGroup.show('客服官方微信号：', contacts ? contacts.desc2 || serviceMessenger : undefined);
    this.webGroup.show('游戏官网：', contacts?.desc3);
  }
}
