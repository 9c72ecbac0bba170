import { playEffect } from '../../common/global/playEffect';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, label } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { BLESSINGS } from './blessings';
import { blessing } from './BlessingCount';
import { ExpeditionConst } from './ExpeditionConst';
import { ExpeditionCtrl } from './ExpeditionCtrl';
import { incense } from './IncenseCount';

const FLASH = 1_000_057;

const place = <const Id extends string>(id: Id, i: number) =>
  group({ x: 26, y: 150 + i * 116, width: 568, height: 106 }, [
    image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
    blessing({ id, position: i + 1, x: 18, y: 12 }),
    label({ styleName: 'name', text: BLESSINGS[i].name, x: 104, y: 16 }),
    label({ styleName: 'bodySmall', text: BLESSINGS[i].text, x: 114, y: 54, width: 444 }),
  ]);

const ExpeditionPrayDetailInfoSkin3 = group({}, [
  group({ id: 'group', width: 620, height: 626, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('赐福祈福'),
    incense({ id: 'assetLab', horizontalCenter: 0, y: 94 }),
    place('buff1', 0),
    place('buff2', 1),
    place('buff3', 2),
    goldButton({ id: 'doneBtn', label: '祈福', horizontalCenter: 0, bottom: 36 }),
  ]),
]);

/** A prayer for the next fight: heaven chooses the blessing. */
export class ExpeditionPrayDetailInfoUi3 extends skinned(dialog(ExpeditionCtrl), ExpeditionPrayDetailInfoSkin3) {
  private readonly buffs = [this.buff1, this.buff2, this.buff3];

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.doneBtn, () => ExpeditionCtrl.getInstance().send11048());
    this.doneBtn.refusedWhen = () => this.assetLab.isShort;
    this.addDataEventListener(ExpeditionConst.SCMD_11045, this.showCounts, this);
    this.addDataEventListener(ExpeditionConst.SCMD_11048, this.flash, this);
    this.showCounts();
  }

  private showCounts(): void {
    const model = ExpeditionCtrl.getInstance().getCurlModel();
    this.assetLab.show();
    this.buffs.forEach((one, i) => one.show(model.stacksOf(BLESSINGS[i].id)));
  }

  private flash(granted: number): void {
    const buff = this.buffs[BLESSINGS.findIndex(({ id }) => id === granted)];
    const effect = buff && playEffect(buff, FLASH);
    effect?.moveTo(buff.width / 2, buff.height / 2);
  }
}
