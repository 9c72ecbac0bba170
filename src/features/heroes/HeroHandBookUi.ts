/*
 * Lists the handbook's heroes in rows and lets the player pick a kingdom. The page does no
 * filtering: a choice goes out as an event, and whatever entries come back by the other event
 * replace the list.
 */
import { group, list } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { HeroConst } from '../../player/heroes/HeroConst';
import { kingdomFilter } from '../../player/widgets/KingdomFilter';
import { HeroHandBookItemRenderer } from './HeroHandBookItemRenderer';
import { inRows } from '../../player/heroes/heroRow';
import { pageScroller } from '../../player/widgets/pageScroller';

const HeroHandBookUiSkin = group({}, [
  kingdomFilter({ id: 'typeGroup', horizontalCenter: 0, y: 212, layout: row({ gap: 40 }), hasAll: false }),
  pageScroller({ id: 'itemScroll', left: 18, right: 18, top: 304 }, [
    list({ id: 'goodsList', itemRenderer: HeroHandBookItemRenderer }),
  ]),
]);

/** Every hero that there is, one kingdom at a time. */
export class HeroHandBookUi extends skinned(ViewUiBase, HeroHandBookUiSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    // `inRows` groups the entries first, since one renderer draws several heroes side by side.
    this.addDataEventListener(HeroConst.SET_HERO_HAND_BOOK_UI_DATA, (entries) => this.goodsList.show(inRows(entries)), this);
    // The old rows stay on screen until new entries arrive.
    this.typeGroup.whenChosen((realm) => this.sendViewEvent(HeroConst.GET_HERO_HAND_BOOK_UI_DATA_BY_CAMP, realm));
  }
}
