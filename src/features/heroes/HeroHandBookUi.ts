import { group, list, scroller } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { Collection } from '../../engine/ui/Collection';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { HeroConst } from '../../player/heroes/HeroConst';
import type { HandBookEntry } from '../../player/heroes/HeroRecord';
import { kingdomButton } from '../../player/widgets/KingdomButton';
import { HeroHandBookItemRenderer } from './HeroHandBookItemRenderer';
import { inRows } from '../../player/heroes/heroRow';

const HeroHandBookUiSkin = group({}, [
  group({ id: 'typeGroup', horizontalCenter: 0, y: 212, layout: row({ gap: 40 }) }, [
    kingdomButton({ id: 'item1' }),
    kingdomButton({ id: 'item2' }),
    kingdomButton({ id: 'item3' }),
    kingdomButton({ id: 'item4' }),
  ]),
  scroller({ id: 'itemScroll', left: 18, right: 18, top: 304, bottom: 118 }, [list({ id: 'goodsList' })]),
]);

/** Every hero that there is, one kingdom at a time. */
export class HeroHandBookUi extends skinned(ViewUiBase, HeroHandBookUiSkin) {
  private readonly kingdoms = [this.item1, this.item2, this.item3, this.item4];
  private readonly rows = new Collection<readonly HandBookEntry[]>();

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.goodsList.itemRenderer = HeroHandBookItemRenderer;
    this.goodsList.dataProvider = this.rows;
    this.kingdoms.forEach(({ btnGroup, typeImg }, i) => {
      typeImg.source = HeroConst.HERO_BAR_TYPE_ICON_LIST[i + 1];
      this.addClick(btnGroup, () => this.selectKingdom(i + 1));
    });
    this.addDataEventListener(HeroConst.SET_HERO_HAND_BOOK_UI_DATA, this.showHeroHandBook, this);
    this.selectKingdom(1);
  }

  private selectKingdom(realm: number): void {
    this.kingdoms.forEach(({ selectImg }, i) => (selectImg.visible = i + 1 === realm));
    this.sendViewEvent(HeroConst.GET_HERO_HAND_BOOK_UI_DATA_BY_CAMP, realm);
  }

  private showHeroHandBook(entries: readonly HandBookEntry[]): void {
    this.rows.source = inRows(entries);
    this.itemScroll.scrollToTop();
  }
}
