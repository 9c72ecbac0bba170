import { group, image, label } from '../core/kit/elements';
import { Touch } from '../engine/events/TouchEvent';
import { RELEASE } from '../engine/ui/Collection';
import { ItemRenderer } from '../engine/ui/ItemRenderer';
import { skinned } from '../engine/ui/skin';
import { LoginCtrl } from './LoginCtrl';
import type { ServerGroupTab } from './ServerList';

const BigServerItemSkin = group({ width: 196, height: 78 }, [
  image({ id: 'bgImg', source: 'tab_off', width: 188, height: 72, touchEnabled: true }),
  image({ id: 'selectImg', source: 'tab_on', width: 188, height: 72 }),
  label({ id: 'nameLabel', styleName: 'newfontStyle8', x: 10, y: 20, width: 168, height: 34, align: 'center', fits: true }),
]);

/** A tab of the server list. */
export class BigServerRender extends skinned(ItemRenderer<ServerGroupTab | typeof RELEASE>, BigServerItemSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bgImg.addEventListener(Touch.tap, this.choose, this);
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (!data || data === RELEASE) return;
    this.nameLabel.text = data.name;
    this.nameLabel.styleName = data.isSelect ? 'newfontStyle7' : 'newfontStyle8';
    this.selectImg.visible = data.isSelect;
  }

  private choose(): void {
    const { data } = this;
    if (data && data !== RELEASE) LoginCtrl.getInstance().selectBigServer(data.index);
  }
}
