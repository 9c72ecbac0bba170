import { buttonLooks } from '../../core/kit/buttonLooks';
import { button, group, image, list, scroller } from '../../core/kit/elements';
import { Touch } from '../../engine/events/TouchEvent';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { BackpackConst, EItemType } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { BackpackListItemRemderer2 } from '../../player/bag/BackpackListItemRemderer2';
import type { BagCell } from '../../player/bag/ItemShowData';
import { inRows } from '../../player/heroes/heroRow';
import { ChatCtrl } from './ChatCtrl';
import { FaceItemRenderer } from './FaceItemRenderer';

const FACES_ABREAST = 8;
const pageButton = <const Id extends string>(id: Id, label: string) =>
  button({ id, look: buttonLooks.tab, width: 132, height: 60, label });
const page = { left: 10, right: 10, top: 80, bottom: 12 } as const;

const ChatPickerSkin = group({ height: 380, visible: false }, [
  image({ source: 'panel_paper', left: 0, right: 0, top: 0, bottom: 0, touchEnabled: true }),
  group({ x: 20, y: 16, layout: row({ gap: 8 }) }, [
    pageButton('faceTabBtn1', '表情'),
    pageButton('faceTabBtn2', '物品'),
    pageButton('faceTabBtn3', '装备'),
  ]),
  scroller({ id: 'faceScroll1', ...page, left: 18 }, [
    list({ id: 'faceList1', itemRenderer: FaceItemRenderer, layout: { abreast: FACES_ABREAST, gap: 4 } }),
  ]),
  scroller({ id: 'faceScroll2', ...page }, [list({ id: 'faceList2', itemRenderer: BackpackListItemRemderer2 })]),
]);

/** Faces, goods and equipment for the line that is being written. */
export class ChatPicker extends skinned(Group, ChatPickerSkin) {
  private readonly buttons = [this.faceTabBtn1, this.faceTabBtn2, this.faceTabBtn3];
  private shownBag: EItemType | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.faceTabBtn1.addEventListener(Touch.tap, this.showFaces, this);
    this.faceTabBtn2.addEventListener(Touch.tap, () => this.showBag(EItemType.item));
    this.faceTabBtn3.addEventListener(Touch.tap, () => this.showBag(EItemType.equip));
    BackpackCtrl.getInstance().addEventListener(BackpackConst.SHOW_GOODS_ITEM, this.showBagItem, this);
  }

  /** It always comes back with its faces. */
  toggle(): void {
    this.visible = !this.visible;
    if (this.visible) this.showFaces();
  }

  private press(pressed: number): void {
    this.buttons.forEach((one, i) => (one.enabled = i !== pressed));
    this.faceScroll1.visible = pressed === 0;
    this.faceScroll2.visible = pressed > 0;
  }

  private showFaces(): void {
    this.press(0);
    this.shownBag = undefined;
    this.faceList1.show(ChatCtrl.getInstance().getCurlModel().getFaceList());
  }

  private showBag(bag: EItemType): void {
    this.press(bag === EItemType.item ? 1 : 2);
    this.shownBag = bag;
    BackpackCtrl.getInstance().selectBagType(bag);
  }

  private showBagItem(cells: BagCell[], bag: EItemType): void {
    if (bag === this.shownBag) this.faceList2.show(inRows(cells, BackpackConst.COLUMN_MAX_COUNT));
  }

  override destroy(): void {
    BackpackCtrl.getInstance().getCurlModel().removeEventListener(BackpackConst.SHOW_GOODS_ITEM, this.showBagItem, this);
    super.destroy();
  }
}

export const chatPicker = element(ChatPicker);
