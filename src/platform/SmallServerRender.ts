import { group, image, label } from '../core/kit/elements';
import { skinned } from '../engine/ui/skin';
import { EServerType } from './LoginConst';
import { LoginCtrl } from './LoginCtrl';
import { statusPicture } from './SelectServerUi';
import type { ServerListItem } from './ServerList';
import { ServerRow } from './ServerRow';

const SmallServerItemSkin = group({ width: 396, height: 92 }, [
  image({ id: 'bgImg', source: 'row_paper', width: 396, height: 86, touchEnabled: true }),
  image({ id: 'statusImg', x: 24, y: 32 }),
  label({ id: 'bigServerLabel', styleName: 'name', x: 60, y: 28, width: 190, height: 34, fits: true }),
  label({ id: 'smallServerLabel', styleName: 'bodySmall', x: 250, y: 32 }),
  image({ id: 'pushImg', source: 'badge_recommended', right: 16, y: 24 }),
  image({ id: 'newImage', source: 'badge_new', right: 84, y: 24 }),
  image({ id: 'roleImg', source: 'badge_level', x: 296, y: 26, width: 76, height: 34 }),
  label({ id: 'roleLvLabel', styleName: 'nameOnDark', size: 20, align: 'center', x: 296, y: 30, width: 76 }),
]);

/** A server in the list; a tap on it logs in there. */
export class SmallServerRender extends skinned(ServerRow<ServerListItem>, SmallServerItemSkin) {
  protected override show({ serverType, isMaintain, isNew, preServerName, serverName, roleLv = 0 }: ServerListItem): void {
    const isSelf = serverType === EServerType.self;
    this.statusImg.source = statusPicture(isMaintain, isNew);
    this.bigServerLabel.text = preServerName;
    this.smallServerLabel.text = serverName;
    this.pushImg.visible = serverType === EServerType.recomed;
    this.newImage.visible = isNew && !isSelf;
    this.roleImg.visible = this.roleLvLabel.visible = isSelf;
    this.roleLvLabel.text = `${roleLv}级`;
  }

  protected override choose({ serverType, index }: ServerListItem): void {
    LoginCtrl.getInstance().choice.connectServerFormList(serverType, index);
  }
}
