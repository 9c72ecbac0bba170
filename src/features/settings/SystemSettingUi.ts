import { dialogFrame } from '../../core/kit/dialogFrame';
import { checkBox, group, image, jadeButton, label } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { CHANGE } from '../../engine/ui/Toggle';
import { PlatformMgr } from '../../platform/PlatformMgr';
import { SettingConst } from '../../player/looks/SettingConst';
import { SettingCtrl } from '../../player/looks/SettingCtrl';

const { SET_MUSIC, SET_SOUND, UPDATE_SETTING_MUSIC, UPDATE_SETTING_SOUND } = SettingConst;
const LINE = { x: 60, width: 440, height: 76 };
const inLine = { x: LINE.x + LINE.width - 70 };

const SystemSettingSkin = group({}, [
  group({ id: 'group', width: 560, height: 430, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('系统设置'),
    image({ source: 'row_paper', ...LINE, y: 112 }),
    label({ styleName: 'name', text: '音乐', x: LINE.x + 26, y: 132 }),
    checkBox({ id: 'musicCk1', ...inLine, y: 125 }),
    image({ source: 'row_paper', ...LINE, y: 196 }),
    label({ styleName: 'name', text: '音效', x: LINE.x + 26, y: 216 }),
    checkBox({ id: 'musicCk2', ...inLine, y: 209 }),
    jadeButton({ id: 'exchangeBtn', label: '切换账号', x: 60, bottom: 40 }),
    jadeButton({ id: 'exitBtn', label: '退出游戏', right: 60, bottom: 40 }),
  ]),
]);

/** What is heard, and the ways out of the game. */
export class SystemSettingUi extends skinned(dialog(SettingCtrl, { isMainDown: false }), SystemSettingSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    const settings = SettingCtrl.getInstance();
    this.addObjEvtListener(this.musicCk1, CHANGE, () => settings.changeMusic(this.musicCk1.selected));
    this.addObjEvtListener(this.musicCk2, CHANGE, () => settings.changeSound(this.musicCk2.selected));
    this.addClick(this.exchangeBtn, () => settings.switchGame());
    this.addClick(this.exitBtn, () => settings.exitGame());
    this.addDataEventListener(UPDATE_SETTING_MUSIC, this.showSwitches, this);
    this.addDataEventListener(UPDATE_SETTING_SOUND, this.showSwitches, this);
    this.showSwitches();
    // A page in a browser can't end itself.
    this.exitBtn.visible = PlatformMgr.getInstance().isOutside;
    if (!this.exitBtn.visible) this.exchangeBtn.x = this.group.width / 2;
  }

  private showSwitches(): void {
    const settings = SettingCtrl.getInstance();
    this.musicCk1.selected = settings.getSysSetValue(SET_MUSIC) !== false;
    this.musicCk2.selected = settings.getSysSetValue(SET_SOUND) !== false;
  }
}
