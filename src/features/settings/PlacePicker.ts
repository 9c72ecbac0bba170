import { group, image, label, list, panel, scroller } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { Group } from '../../engine/ui/Group';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { element, skinned } from '../../engine/ui/skin';
import { SettingCtrl } from '../../player/looks/SettingCtrl';

/** A province or a city; choosing it chooses a city. */
interface Place {
  name: string;
  isChosen: boolean;
  cid: number;
}

const ROW_HEIGHT = 60;
const ROWS_SEEN = 5;
const MARGIN = 17;

const SettingProviceItemSkin = group({ width: 148, height: ROW_HEIGHT }, [
  group({ id: 'group', width: 148, height: ROW_HEIGHT, centred: true, touchEnabled: true }, [
    image({ id: 'selectImg', source: 'row_paper_on', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ id: 'nameLab', align: 'center', wraps: false, fits: true, left: 10, right: 10, verticalCenter: -1, height: 30 }),
  ]),
]);

class PlaceRow extends skinned(ItemRenderer<Place>, SettingProviceItemSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    CommonUtils.regUiClickEffect(this.group, CommonUtils.scaleValue);
    this.group.addEventListener(Touch.tap, () => this.data && SettingCtrl.getInstance().send12076(this.data.cid));
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    this.nameLab.text = data.name;
    this.selectImg.visible = data.isChosen;
  }
}

const PlacePickerSkin = group({ width: 180, visible: false }, [
  panel({ left: 0, right: 0, top: 0, bottom: 0 }),
  scroller({ id: 'placeScroll', left: 16, right: 16, top: MARGIN, bottom: MARGIN }, [
    list({ id: 'placeList', itemRenderer: PlaceRow }),
  ]),
]);

/** Unfolds below its button, at the place chosen: `picker.unfold(places)`. */
export class PlacePicker extends skinned(Group, PlacePickerSkin) {
  unfold(places: readonly Place[]): void {
    this.visible = true;
    this.height = Math.min(places.length, ROWS_SEEN) * ROW_HEIGHT + 2 * MARGIN;
    this.placeList.show(places);
    this.placeScroll.scrollV = Math.max(0, places.findIndex(({ isChosen }) => isChosen) - 2) * ROW_HEIGHT;
  }
}

export const placePicker = element(PlacePicker);
