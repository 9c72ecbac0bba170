import { group, image, label } from '../core/kit/elements';
import { skinned } from '../engine/ui/skin';
import { LoginCtrl } from './LoginCtrl';
import type { ServerGroupTab } from './ServerList';
import { ServerRow } from './ServerRow';

const BigServerItemSkin = group({ width: 196, height: 78 }, [
  image({ id: 'bgImg', source: 'tab_off', width: 188, height: 72, touchEnabled: true }),
  image({ id: 'selectImg', source: 'tab_on', width: 188, height: 72 }),
  label({ id: 'nameLabel', styleName: 'newfontStyle8', x: 10, y: 20, width: 168, height: 34, align: 'center', fits: true }),
]);

/** A tab of the server list. */
export class BigServerRender extends skinned(ServerRow<ServerGroupTab>, BigServerItemSkin) {
  protected override show({ name, isSelect }: ServerGroupTab): void {
    this.nameLabel.text = name;
    this.nameLabel.styleName = isSelect ? 'newfontStyle7' : 'newfontStyle8';
    this.selectImg.visible = isSelect;
  }

  protected override choose({ index }: ServerGroupTab): void {
    LoginCtrl.getInstance().choice.selectBigServer(index);
  }
}
