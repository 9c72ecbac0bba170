import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, jadeButton, label } from '../../core/kit/elements';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { type CheckCell, checkCell, ComCheckBox } from '../../player/widgets/ComCheckBox';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { BagDialog } from './BagDialog';

const COLOURS = ['绿色', '蓝色', '紫色', '橙色', '红色'];
const STARS = ['一星', '二星', '三星', '四星', '五星', '六星'];
/** How many colours and stars are ticked at first: the plainest. */
const TICKED = 2;

const BackpackSellSettingUiSkin = group({}, [
  group({ id: 'group', width: 620, height: 600, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('批量出售'),
    label({ styleName: 'bodySmall', text: '勾选的品质和星级都符合的装备会被选出', x: 40, y: 104 }),
    checkCell({ id: 'allSelectCom', x: 424, y: 84 }),
    image({ source: 'panel_inset', x: 28, y: 150, width: 564, height: 158 }),
    group({ id: 'colorGroup', x: 52, y: 160 }, [
      checkCell({ id: 'checkColor1' }),
      checkCell({ id: 'checkColor2', x: 180 }),
      checkCell({ id: 'checkColor3', x: 360 }),
      checkCell({ id: 'checkColor4', y: 70 }),
      checkCell({ id: 'checkColor5', x: 180, y: 70 }),
    ]),
    image({ source: 'panel_inset', x: 28, y: 318, width: 564, height: 158 }),
    group({ id: 'starGroup', x: 52, y: 328 }, [
      checkCell({ id: 'checkstar1' }),
      checkCell({ id: 'checkstar2', x: 180 }),
      checkCell({ id: 'checkstar3', x: 360 }),
      checkCell({ id: 'checkstar4', y: 70 }),
      checkCell({ id: 'checkstar5', x: 180, y: 70 }),
      checkCell({ id: 'checkstar6', x: 360, y: 70 }),
    ]),
    jadeButton({ id: 'noBtn', label: '取消', horizontalCenter: -130, bottom: 32 }),
    goldButton({ id: 'sellBtn', label: '出售', horizontalCenter: 130, bottom: 32 }),
  ]),
]);

/** Picks equipment to sell by colour and star. It always starts from the same ticks. */
export class BackpackSellSettingUi extends skinned(BagDialog, BackpackSellSettingUiSkin) {
  private readonly colours = [this.checkColor1, this.checkColor2, this.checkColor3, this.checkColor4, this.checkColor5].map(
    toBox,
  );
  private readonly stars = [
    this.checkstar1,
    this.checkstar2,
    this.checkstar3,
    this.checkstar4,
    this.checkstar5,
    this.checkstar6,
  ].map(toBox);

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setTweenObject(this.group);
    this.colours.forEach((box, i) => box.setText(COLOURS[i], PropsConst.STYLE_COLOR_LIST1[i + 1]));
    this.stars.forEach((box, i) => box.setText(STARS[i]));
    for (const boxes of [this.colours, this.stars]) boxes.forEach((box, i) => box.setSelected(i < TICKED));
    const all = new ComCheckBox(this.allSelectCom, 2);
    all.setText('全部');
    all.setChangeFun(() => {
      for (const box of [...this.colours, ...this.stars]) box.setSelected(all.selected);
    });
    this.addClick(this.noBtn, this.onHide);
    this.addClick(this.sellBtn, () => BackpackCtrl.getInstance().openSellAlertUi(tickedOf(this.colours), tickedOf(this.stars)));
  }
}

const toBox = (cell: CheckCell): ComCheckBox => new ComCheckBox(cell);

/** The numbers of the ticked boxes, counted from 1. */
const tickedOf = (boxes: readonly ComCheckBox[]): number[] => boxes.flatMap(({ selected }, i) => (selected ? [i + 1] : []));
