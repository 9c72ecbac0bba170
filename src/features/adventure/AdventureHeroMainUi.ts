/*
 * Here the player puts together the team for the tomb. Choosing a realm fills the list with rows
 * of heroes; each change of the team comes back as a data event, on which `showPick` redraws the
 * chosen heads, the total power and the one row that is affected. The team itself belongs to
 * AdventureCtrl, which also fills it automatically, sends it off and closes the view.
 */
import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, jadeButton, label, list, scroller } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { inRows } from '../../player/heroes/heroRow';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import type { HeroHeadCell } from '../../player/widgets/heroHeadCell';
import { kingdomFilter } from '../../player/widgets/KingdomFilter';
import { AdventureConst } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';
import { AdventureHeroItemRenderer, heads, headSlots } from './AdventureHeroItemRenderer';
import type { PickSlots } from './adventureRecords';

/**
 * Must equal the number of head cells in `heads`, since the renderer shows no more heroes of a row
 * than it has slots.
 */
const ABREAST = 5;

const AdventureHeroMainUiSkin = group({}, [
  group({ id: 'group', width: 690, height: 940, horizontalCenter: 0, verticalCenter: -10 }, [
    ...dialogFrame('入陵武将'),
    label({ styleName: 'bodySmall', text: '本轮探索中武将不能更换，伤势会一直保留', horizontalCenter: 0, y: 88 }),
    image({ source: 'panel_inset', left: 22, right: 22, y: 120, height: 190 }),
    group({ x: 36, y: 134 }, [heads]),
    image({ source: 'icon_power', x: 40, y: 260, width: 34, height: 34 }),
    label({ id: 'powerLabel', styleName: 'numberOnPaper', text: '0', x: 82, y: 261 }),
    kingdomFilter({ id: 'typeGroup', horizontalCenter: 0, y: 318 }),
    scroller({ id: 'itemScroll', x: 36, width: 618, top: 414, bottom: 124 }, [
      list({ id: 'itemLsit', itemRenderer: AdventureHeroItemRenderer, layout: { gap: 8 } }),
    ]),
    jadeButton({ id: 'buzhenBtn', label: '一键上阵', x: 110, bottom: 34, width: 210 }),
    goldButton({ id: 'enterBtn', label: '进入皇陵', x: 370, bottom: 34, width: 210 }),
  ]),
]);

/** Who shall go into the tomb: five heroes for two days. */
export class AdventureHeroMainUi extends skinned(dialog(AdventureCtrl, { grows: false }), AdventureHeroMainUiSkin) {
  private readonly slots = headSlots(this.itemGroup.children as HeroHeadCell[]);

  constructor() {
    super();
    // A tap on the mask takes the same way out as the close button.
    this.setMaskClickFunc(this.close);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const tomb = AdventureCtrl.getInstance();
    // The five places start without a hero, until the first data event fills them.
    for (const slot of this.slots) slot.updateData();
    this.addClick(this.closeBtn, this.close);
    this.addClick(this.buzhenBtn, () => tomb.clickAutoBattle(this.typeGroup.realm));
    this.addClick(this.enterBtn, () => tomb.send11065());
    // A function, so that the team is looked at when the button asks and not when the view is
    // built. With no hero chosen the entry is refused.
    this.enterBtn.refusedWhen = () => !tomb.team.heroes.length;
    this.addDataEventListener(AdventureConst.SET_ADVENTURE_HERO_MAIN_UI_DATA, this.showPick, this);
    this.typeGroup.whenChosen((realm) => {
      this.itemLsit.show(inRows(tomb.getHeroDataByRealm(realm), ABREAST));
    });
  }

  /**
   * `picked` can have gaps, and a hero stays in the place that he has there. The second argument
   * is the hero whose row has to be drawn again.
   */
  private showPick(picked: PickSlots, { id }: HeroRecord): void {
    this.slots.forEach((slot, i) => slot.updateData(picked[i] ?? undefined));
    // An empty place counts as 0: powers of 100, none and 250 give 350.
    this.powerLabel.text = picked.reduce((sum, hero) => sum + (hero?.fc ?? 0), 0);
    const rows = this.itemLsit.shown as readonly (readonly HeroRecord[])[];
    const row = rows.findIndex((heroes) => heroes.some((hero) => hero.id === id));
    // A copy of the row replaces the old one in the same place, so that its renderer gets data
    // again and asks anew who is chosen. When the realm on show doesn't contain the hero,
    // findIndex gives -1 and the list is left alone.
    if (row >= 0) this.itemLsit.dataProvider?.replaceItemAt([...rows[row]], row);
  }

  private close(): void {
    AdventureCtrl.getInstance().closeAdventureHeroMainUi();
  }
}
