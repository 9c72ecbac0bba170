import { type AttrEntry, AttrNameConst } from '../../common/global/AttrNameConst';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { jadeButton, group, image, label, list, panel, redDot, scroller } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { dialog } from '../../core/views/DialogUi';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { goodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';
import { POWER } from './artifactLists';
import type { GodAnimalHandbookEntry } from './artifactRecords';
import { GodAnimalConst } from './GodAnimalConst';
import { GodAnimalCtrl } from './GodAnimalCtrl';

const SIZE = { width: 650, height: 216 };
const name = { styleName: 'bodySmall', align: 'center', wraps: false, fits: true, y: 172, width: 126, height: 26 } as const;
const line = <const Id extends string>(id: Id, place: number) =>
  label({ id, styleName: 'body', size: 20, x: 314, y: 60 + place * 34 });

const GodAnimalHandbookItemSkin = group(SIZE, [
  panel({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 8, touchEnabled: false }),
  label({ id: 'titleLabel', styleName: 'name', colour: '#b32a1e', x: 314, y: 18 }),
  goodsCell({ id: 'item1', x: 30, y: 48 }),
  goodsCell({ id: 'item2', x: 170, y: 48 }),
  label({ id: 'nameLabel1', ...name, x: 24 }),
  label({ id: 'nameLabel2', ...name, x: 164 }),
  line('txtLabel1', 0),
  line('txtLabel2', 1),
  line('txtLabel3', 2),
  line('txtLabel4', 3),
  jadeButton({ id: 'btn', label: '激 活', width: 140, right: 14, y: 116 }),
  redDot({ id: 'redImg', right: 8, y: 110 }),
  image({ id: 'yjhImg', source: 'ss_stamp_active', right: 20, y: 66 }),
]);

function attributeText({ key, value }: AttrEntry): string {
  return key === POWER ? `总战力：${value}` : `${AttrNameConst.GETATTRNAME(key)}：${AttrNameConst.getAttrValueText(key, value)}`;
}

/** Two artifacts that belong together, and what having had both gives. */
class GodAnimalHandbookItem extends skinned(ItemRenderer<GodAnimalHandbookEntry>, GodAnimalHandbookItemSkin) {
  private readonly kinds = [
    { slot: new ItemSlot(this.item1), name: this.nameLabel1 },
    { slot: new ItemSlot(this.item2), name: this.nameLabel2 },
  ];
  private readonly lines = [this.txtLabel1, this.txtLabel2, this.txtLabel3, this.txtLabel4];

  constructor() {
    super();
    CommonUtils.regUiClickEffect(this.btn);
    this.btn.addEventListener(Touch.tap, () => this.data && GodAnimalCtrl.getInstance().send31308(this.data.id));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { status, titleName, kinds, attrList } = this.data;
    this.titleLabel.text = titleName;
    this.kinds.forEach(({ slot, name }, i) => {
      const kind = kinds[i];
      const row = kind && PropsCtrl.getInstance().getItemDataConfigByBaseId(kind.base_id);
      slot.updateData(row && [], row);
      slot.setGray(kind?.isKnown ?? false);
      name.text = row?.name ?? '';
    });
    this.lines.forEach((part, i) => (part.text = attrList[i] ? attributeText(attrList[i]) : ''));
    this.btn.visible = status < 2;
    this.btn.enabled = status === 1;
    this.redImg.visible = status === 1;
    this.yjhImg.visible = status === 2;
  }
}

const GodAnimalHandbookSkin = group({}, [
  group({ id: 'group', width: SIZE.width + 52, horizontalCenter: 0, top: 150, bottom: 140 }, [
    ...dialogFrame('神器图鉴'),
    scroller({ id: 'itemScroll', left: 26, right: 26, top: 92, bottom: 26, footRoom: 14 }, [
      list({ id: 'itemList', itemRenderer: GodAnimalHandbookItem }),
    ]),
  ]),
]);

/** Pairs of artifacts. */
export class GodAnimalHandbookUi extends skinned(dialog(GodAnimalCtrl), GodAnimalHandbookSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(GodAnimalConst.SET_GOD_ANIMAL_HANDBOOK_UI_DATA, (pairs) => this.itemList.show(pairs), this);
  }
}
