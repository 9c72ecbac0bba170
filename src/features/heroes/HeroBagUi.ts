import { buttonLooks } from '../../core/kit/buttonLooks';
import { button, group, image, jadeButton, label, list, scroller } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { Collection } from '../../engine/ui/Collection';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { embattleType } from '../../battle/formation/EmbattleConst';
import { EmbattleCtrl } from '../../battle/formation/EmbattleCtrl';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { kingdomButton } from '../../player/widgets/KingdomButton';
import { HeroItemRemderer } from './HeroItemRemderer';
import { inRows } from '../../player/heroes/heroRow';

const HeroBagUiSkin = group({}, [
  group({ id: 'typeGroup', x: 22, y: 212, layout: row() }, [
    kingdomButton({ id: 'item0' }),
    kingdomButton({ id: 'item1' }),
    kingdomButton({ id: 'item2' }),
    kingdomButton({ id: 'item3' }),
    kingdomButton({ id: 'item4' }),
  ]),
  jadeButton({ id: 'buzhenBtn', look: buttonLooks.jadeSmall, label: '布阵', right: 24, top: 132, width: 128, height: 56 }),
  image({ source: 'input_box', x: 520, y: 232, width: 170, height: 46 }),
  label({ id: 'numLabel', styleName: 'name', align: 'center', fits: true, wraps: false, x: 528, y: 240, width: 112, height: 32 }),
  button({ id: 'addBtn', look: { up: 'btn_plus' }, x: 640, y: 232, width: 46, height: 46, touchMargin: 14 }),
  scroller({ id: 'itemScroll', left: 18, right: 18, top: 304, bottom: 118 }, [list({ id: 'goodsList' })]),
]);

/** All of the player's heroes, or those of one kingdom. */
export class HeroBagUi extends skinned(ViewUiBase, HeroBagUiSkin) {
  private readonly kingdoms = [this.item0, this.item1, this.item2, this.item3, this.item4];
  private readonly rows = new Collection<readonly HeroRecord[]>();
  private shownCount = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.goodsList.itemRenderer = HeroItemRemderer;
    this.goodsList.dataProvider = this.rows;
    this.kingdoms.forEach(({ btnGroup, typeImg }, realm) => {
      typeImg.source = HeroConst.HERO_BAR_TYPE_ICON_LIST[realm];
      this.addClick(btnGroup, () => this.selectKingdom(realm));
    });
    this.addClick(this.buzhenBtn, () => EmbattleCtrl.getInstance().openEmbattle(embattleType.base));
    this.addClick(this.addBtn, () => HeroCtrl.getInstance().openHeroBuyGirdUi());
    this.addDataEventListener(HeroConst.SET_HERO_BAG_UI_DATA, this.showHeroes, this);
    this.addDataEventListener(HeroConst.SET_HERO_BAG_GRID_NUM, this.showCount, this);
    this.selectKingdom(0);
  }

  private selectKingdom(realm: number): void {
    this.kingdoms.forEach(({ selectImg }, i) => (selectImg.visible = i === realm));
    this.sendViewEvent(HeroConst.GET_HERO_BAG_UI_DATA_BY_CAMP, realm);
  }

  private showHeroes(heroes: readonly HeroRecord[]): void {
    this.rows.source = inRows(heroes);
    this.itemScroll.scrollToTop();
    this.shownCount = heroes.length;
    this.showCount(HeroCtrl.getInstance().heroMaxNum);
  }

  private showCount(places: number): void {
    this.numLabel.text = `${this.shownCount}/${places}`;
  }
}
