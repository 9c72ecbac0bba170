/*
 * Shows a silk bag with its power and description, and below them the heroes that make more of it,
 * or a note that there are none. The data event stores the record for the buttons, fills the head
 * from the catalogue and looks up the heroes by the base id. A bag in the backpack can be sold,
 * one that a hero wears can be changed, and elsewhere no button is offered.
 */
import { goldButton, group, image, jadeButton, label, list, scroller } from '../../core/kit/elements';
import { skinned } from '../../engine/ui/skin';
import { HeroConst } from '../heroes/HeroConst';
import { HeroCtrl } from '../heroes/HeroCtrl';
import { silkBagInfo, silkBagMasters } from '../gear/silkBags';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import { PropsCtrl } from '../items/PropsCtrl';
import type { ItemDataConfig } from '../../common/tables/playerTables';
import { RoleCtrl } from '../role/RoleCtrl';
import { GearTipView } from './GearTipView';
import { SilkTipsRenderer } from './SilkTipsRenderer';
import { goodsHead, headLine, TIP_ROOM, TIP_WIDTH, tipBody, tipButtons, tipClose, tipSheet, tipTitle } from './tipFrame';
import type { SilkTipsData } from './tipRecords';
import { EShenBingWayType, TipsConst } from './TipsConst';

/** More heroes than these are scrolled. */
const HEROES_IN_SIGHT = 3;
/**
 * This must equal the height in the skin of SilkTipsRenderer, because the scroller is sized by
 * counting heroes and not by measuring the list.
 */
const HERO_HEIGHT = 100;

const SilkTipsSkin = group({}, [
  group({ width: TIP_WIDTH, horizontalCenter: 0, verticalCenter: 0 }, [
    tipSheet,
    group(tipBody, [
      goodsHead([
        label({ id: 'powerLabel', ...headLine }),
        label({ id: 'openLev', ...headLine, colour: '#ffba00', text: `角色${HeroConst.HERO_SILK_OPEN_LEV}级开启锦囊` }),
      ]),
      label({ id: 'descLabel', styleName: 'bodyOnDark', width: TIP_ROOM }),
      image({ source: 'line_gold', width: TIP_ROOM }),
      group({ width: TIP_ROOM }, [
        tipTitle('heroTitle'),
        label({ id: 'noHeroLabel', styleName: 'smallOnDark', text: '没有武将能令此锦囊发挥额外效果', y: 40 }),
        scroller({ id: 'itemScroll', y: 40, width: TIP_ROOM }, [list({ id: 'itemList', itemRenderer: SilkTipsRenderer })]),
      ]),
      group({ id: 'btnGroup', ...tipButtons }, [
        jadeButton({ id: 'sellBtn', label: '出售' }),
        goldButton({ id: 'changeBtn', label: '更换' }),
      ]),
    ]),
    tipClose,
  ]),
]);

/** What a silk bag does, and which heroes make more of it. */
export class SilkTips extends skinned(GearTipView<SilkTipsData>, SilkTipsSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.heroTitle.text = '专属武将';
    const { level } = RoleCtrl.getInstance();
    // The notice is for players below the opening level; at exactly that level it is gone and
    // takes no room in the head.
    this.openLev.visible = this.openLev.includeInLayout = level < HeroConst.HERO_SILK_OPEN_LEV;
    this.addAction(this.sellBtn, ({ id }) => {
      const goods = BackpackCtrl.getInstance().GetItemById(id);
      // The selling dialog gets a copy with a quantity of 1, so a single bag is sold from a stack
      // and the backpack's own record keeps its number.
      if (goods) BackpackCtrl.getInstance().openSellGoodsUi({ ...goods, quantity: 1 });
    });
    this.addAction(this.changeBtn, ({ pos }) => HeroCtrl.getInstance().silks.openHeroChoiceSilkUi(pos));
    this.addDataEventListener(TipsConst.SHOW_SILK_TIPS, this.setSilkBag, this);
  }

  private setSilkBag(record: SilkTipsData): void {
    this.piece = record;
    const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(record.base_id);
    if (row) this.showRow(row, record.base_id);
    // The heroes depend on the base id alone, so they are listed even if the catalogue has no row
    // for the bag.
    this.showHeroes(record.base_id);
    // Silk bags have no way type of their own and use that of the divine weapons.
    if (record.wayType === EShenBingWayType.backpack) this.offer(this.sellBtn);
    else if (record.wayType === EShenBingWayType.hero_equip) this.offer(this.changeBtn);
    else this.offer();
  }

  private showRow(row: ItemDataConfig, baseId: number): void {
    this.showHead(row);
    this.descLabel.text = row.desc;
    const info = silkBagInfo(baseId);
    if (info) this.powerLabel.text = `战力：${info.fc}`;
  }

  private showHeroes(baseId: number): void {
    const heroes = silkBagMasters(baseId);
    this.itemList.show(heroes);
    // Two heroes give a height of 200, and five give 300 with the last two reached by scrolling.
    // With none the height is 0, and the note appears at the same place.
    this.itemScroll.height = Math.min(heroes.length, HEROES_IN_SIGHT) * HERO_HEIGHT;
    this.noHeroLabel.visible = this.noHeroLabel.includeInLayout = !heroes.length;
  }
}
