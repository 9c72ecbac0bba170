import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, image, label } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { BLESSINGS } from './blessings';
import { ExpeditionConst } from './ExpeditionConst';
import { ExpeditionCtrl } from './ExpeditionCtrl';

const ExpeditionBuffTipsSkin = group({}, [
  group({ id: 'group', width: 560, height: 232, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('祝福'),
    image({ id: 'buffImg', x: 36, y: 106 }),
    label({ id: 'nameLab', styleName: 'heading', x: 126, y: 98 }),
    label({ id: 'deseLab', x: 138, y: 140, width: 390 }),
  ]),
]);

/** What a blessing does. */
export class ExpeditionBuffTipsUi extends skinned(dialog(ExpeditionCtrl), ExpeditionBuffTipsSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(ExpeditionConst.INIT_BUFF_TIPS_DATA_EVT, this.show, this);
  }

  private show(position: number): void {
    const { name, text } = BLESSINGS[position - 1];
    this.buffImg.source = `hs_buff_pic_${position}`;
    this.nameLab.text = name;
    this.deseLab.text = text;
  }
}
