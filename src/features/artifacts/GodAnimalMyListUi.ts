/*
 * Shows the player's artifacts in a scrolling list, or a hint when there are none. Showing the
 * view asks the controller for the data, and the answer comes back as an event that fills the list
 * and switches the hint. `pageList` builds both parts and takes the hint's text, so another page
 * can have the same layout with its own words.
 */
import { group, list, scroller } from '../../core/kit/elements';
import { PAGE_AREA } from '../../core/views/SystemBaseWin';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { skinned } from '../../engine/ui/skin';
import { emptyHint } from '../../player/widgets/EmptyHint';
import type { GodAnimalListData } from './artifactRecords';
import { GodAnimalConst } from './GodAnimalConst';
import { GodAnimalCtrl } from './GodAnimalCtrl';
import { GodAnimalListItemRenderer, ROW } from './GodAnimalListItemRenderer';

/** Its window begins lower than others. */
const top = PAGE_AREA.top + 26;
const { bottom } = PAGE_AREA;

/** A list as high as the window, and what stands in its place when nothing is there. */
export const pageList = (nothing: string) =>
  [
    scroller({ id: 'itemScroll', horizontalCenter: 0, width: ROW.width, top, bottom }, [list({ id: 'itemList' })]),
    emptyHint({ id: 'noneHint', text: nothing, horizontalCenter: 0, verticalCenter: 0 }),
  ] as const;

const GodAnimalMyListUiSkin = group({}, [...pageList('主公还没有神器，去搜寻一件吧')]);

/** All of the player's artifacts. */
export class GodAnimalMyListUi extends skinned(ViewUiBase, GodAnimalMyListUiSkin) {
  override name = 'GodAnimalMyListUi';

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.itemRenderer = GodAnimalListItemRenderer;
    this.addDataEventListener(GodAnimalConst.SET_GOD_ANIMAL_MY_LIST_UI_DATA, this.show, this);
  }

  override onShow(): void {
    super.onShow();
    // Asked at each showing and not just once at creation, so that artifacts won or lost in the
    // meantime are taken into account.
    GodAnimalCtrl.getInstance().getGodAnimalMyListData();
  }

  private show({ data_list }: GodAnimalListData): void {
    this.itemList.show(data_list);
    this.noneHint.showWhen(!data_list.length);
  }
}
