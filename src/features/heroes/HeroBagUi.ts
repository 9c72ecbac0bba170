import { buttonLooks } from '../../core/kit/buttonLooks';
import { button, group, image, jadeButton, label, list } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { skinned } from '../../engine/ui/skin';
import { embattleType } from '../../battle/formation/EmbattleConst';
import { EmbattleCtrl } from '../../battle/formation/EmbattleCtrl';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { kingdomFilter } from '../../player/widgets/KingdomFilter';
import { HeroItemRemderer } from './HeroItemRemderer';
import { inRows } from '../../player/heroes/heroRow';
import { pageScroller } from '../../player/widgets/pageScroller';

const HeroBagUiSkin = group({}, [
  kingdomFilter({ id: 'typeGroup', x: 22, y: 212 }),
  jadeButton({ id: 'buzhenBtn', look: buttonLooks.jadeSmall, label: '布阵', right: 24, top: 132, width: 128, height: 56 }),
  image({ source: 'input_box', x: 520, y: 232, width: 170, height: 46 }),
  label({ id: 'numLabel', styleName: 'name', align: 'center', fits: true, wraps: false, x: 528, y: 240, width: 112, height: 32 }),
  button({ id: 'addBtn', look: { up: 'btn_plus' }, x: 640, y: 232, width: 46, height: 46, touchMargin: 14 }),
  pageScroller({ id: 'itemScroll', left: 18, right: 18, top: 304 }, [list({ id: 'goodsList', itemRenderer: HeroItemRemderer })]),
]);

/** All of the player's heroes, or those of one kingdom. */
export class HeroBagUi extends skinned(ViewUiBase, HeroBagUiSkin) {
  private shownCount = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.buzhenBtn, () => EmbattleCtrl.getInstance().openEmbattle(embattleType.base));
    this.addClick(this.addBtn, () => HeroCtrl.getInstance().openHeroBuyGirdUi());
    this.addDataEventListener(HeroConst.SET_HERO_BAG_UI_DATA, this.showHeroes, this);
    this.addDataEventListener(HeroConst.HERO_RED_CHANGE_EVENT, () => this.goodsList.refresh(), this);
    this.addDataEventListener(HeroConst.SET_HERO_BAG_GRID_NUM, this.showCount, this);
    this.typeGroup.whenChosen((realm) => this.sendViewEvent(HeroConst.GET_HERO_BAG_UI_DATA_BY_CAMP, realm));
  }

  private showHeroes(heroes: readonly HeroRecord[]): void {
    this.goodsList.show(inRows(heroes));
    this.shownCount = heroes.length;
    this.showCount(HeroCtrl.getInstance().heroMaxNum);
  }

  private showCount(places: number): void {
    this.numLabel.text = `${this.shownCount}/${places}`;
  }
}
