/*
 * Shows what a hero wears in one place above a list of what could replace it. One event brings the
 * worn item, the candidates and the kind of place, and show redraws the whole dialog from them.
 * The kind picks the title, the text for an empty list and, later, the request that takes the item
 * off. Putting on is left to the rows of the list, while taking off happens here with the item and
 * kind kept from the last event.
 */
import { dialogFrame } from '../../../core/kit/dialogFrame';
import { group, image, jadeButton, label, list, panel, scroller } from '../../../core/kit/elements';
import { dialog } from '../../../core/views/DialogUi';
import { skinned } from '../../../engine/ui/skin';
import type { ItemShowData } from '../../../player/bag/ItemShowData';
import { type GearChoice, NHeroChoiceEquipUi } from '../../../player/gear/gearRecords';
import { HeroConst } from '../../../player/heroes/HeroConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import type { HeroGearEntry } from '../../../player/heroes/HeroRecord';
import { marketTab } from '../../shops/ShopConst';
import { ShopCtrl } from '../../shops/ShopCtrl';
import { marketHint } from '../../../player/widgets/marketHint';
import { gearRow, showGearRow } from './gearRow';
import { HeroChoiceEquipItemRenderer } from './HeroChoiceEquipItemRenderer';

const { itemType } = NHeroChoiceEquipUi;
/**
 * Keyed by item type. A type without an entry makes show fail when it unpacks the title, so a new
 * kind has to be added here too.
 */
const KINDS = {
  [itemType.equip]: { title: '装备更换', none: '背包中没有可穿戴的装备' },
  [itemType.shenbing]: { title: '神兵更换', none: '尚未拥有该武将的神兵' },
  [itemType.seal1]: { title: '宝器更换', none: '背包中没有本阵营的宝器' },
  [itemType.seal2]: { title: '战鼓更换', none: '背包中没有本阵营的战鼓' },
};
/**
 * Without a worn item the list moves up to 96, where the worn row would begin. With one it starts
 * at 268: the row ends at 96 + 152 = 248, and 20 is left as a gap.
 */
const LIST_TOP = { bare: 96, dressed: 268 };

const HeroChoiceEquipUiSkin = group({}, [
  group({ id: 'group', width: 680, height: 860, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame({ id: 'titleLabel' }),
    group({ id: 'curPutOnGroup', left: 26, right: 26, y: 96, height: 152 }, [
      panel({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
      image({ id: 'curPutOnSelectImg', source: 'frame_select', left: -2, right: -2, top: -2, bottom: -2 }),
      ...gearRow,
      jadeButton({ id: 'btn', label: '卸下', width: 150, height: 72, right: 18, verticalCenter: 0 }),
    ]),
    scroller({ id: 'itemScroll', left: 26, right: 26, top: LIST_TOP.dressed, bottom: 34 }, [list({ id: 'goodsList' })]),
    label({ id: 'noneLabel', styleName: 'body', horizontalCenter: 0, y: 470, visible: false }),
    marketHint('尚未拥有该武将的神兵', '前往神兵集市'),
  ]),
]);

/** What a hero wears in one place, and everything else that fits there. */
export class HeroChoiceEquipUi extends skinned(dialog(HeroCtrl), HeroChoiceEquipUiSkin) {
  /**
   * Null when the place is empty, and before the first event; takeOff does nothing then.
   */
  private putOnData: HeroGearEntry | ItemShowData | null = null;
  /**
   * Kept beside the worn item because takeOff chooses its request by this kind, not by looking at
   * the item.
   */
  private chioce_type = itemType.equip;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.goodsList.itemRenderer = HeroChoiceEquipItemRenderer;
    this.addClick(this.btn, this.takeOff);
    this.addClick(this.gotoTxt, () => {
      ShopCtrl.getInstance().openMarketUi(marketTab.Weapon);
      this.onHide();
    });
    this.addDataEventListener(HeroConst.SET_HERO_CHOICE_EQUIP_UI_DATA, this.show, this);
  }

  private show({ putOnData, equipList, chioce_type }: GearChoice): void {
    this.putOnData = putOnData;
    this.chioce_type = chioce_type;
    const { title, none } = KINDS[chioce_type];
    this.titleLabel.text = title;
    this.curPutOnGroup.visible = putOnData !== null;
    this.itemScroll.top = putOnData ? LIST_TOP.dressed : LIST_TOP.bare;
    // The dialog's own skin includes the gearRow parts, so the helper that fills a list row can
    // fill the dialog itself.
    if (putOnData) showGearRow(this, putOnData);
    this.goodsList.refresh(equipList);
    this.noneLabel.text = none;
    // The way to the market is offered for weapons alone, and just when nothing is worn and
    // nothing is on the list.
    this.gotoGroup.visible = chioce_type === itemType.shenbing && !equipList.length && !putOnData;
    // Must follow the line above, as it reads the visibility just set: the two hints never show
    // together. An empty list of seals shows this label, while an empty list of weapons with none
    // worn shows the market hint instead.
    this.noneLabel.visible = !equipList.length && !this.gotoGroup.visible;
  }

  private takeOff(): void {
    const { putOnData: worn, chioce_type: kind } = this;
    if (!worn) return;
    const { gear, weapons, seals } = HeroCtrl.getInstance();
    // Weapons and seals are taken off by their position, ordinary equipment by its own id.
    if (kind === itemType.shenbing) weapons.send20021(worn.pos);
    else if (kind === itemType.equip) gear.send20011(worn.id);
    else seals.send20041(worn.pos);
    this.onHide();
  }
}
