/*
 * Shows a piece of equipment with its type, power, description and attributes, and the bonuses of
 * its set if it belongs to one. The data event stores the record as the piece that the buttons act
 * on, fills the rows from the catalogue and then picks the buttons by where the tip was opened.
 * From the backpack a piece can be sold or put on, from a hero it can be taken off or changed, and
 * elsewhere there are no buttons.
 */
import { goldButton, group, jadeButton, label } from '../../core/kit/elements';
import { Touch } from '../../engine/events/TouchEvent';
import { column } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { slotOf } from '../gear/HeroGear';
import { HeroCtrl } from '../heroes/HeroCtrl';
import { MainCtrl } from '../main/MainCtrl';
import { funcGroup } from '../main/MainConst';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { PropsConst } from '../items/PropsConst';
import { PropsCtrl } from '../items/PropsCtrl';
import type { ItemDataConfig } from '../../common/tables/playerTables';
import { EquipTipsAttrNodes, GROUP_TYPE } from './EquipTipsAttrNodes';
import { GearTipView } from './GearTipView';
import { goodsHead, headLine, TIP_ROOM, TIP_WIDTH, tipBody, tipButtons, tipClose, tipSheet } from './tipFrame';
import type { EquipTipsData } from './tipRecords';
import { EWayType, TipsConst } from './TipsConst';

const EquipTipsSkin = group({}, [
  group({ width: TIP_WIDTH, horizontalCenter: 0, verticalCenter: 0 }, [
    tipSheet,
    group(tipBody, [
      goodsHead([label({ id: 'typeLabel', ...headLine }), label({ id: 'powerLabel', ...headLine })]),
      group({ id: 'attrGroup', width: TIP_ROOM, layout: column({ gap: 22 }) }),
      label({ id: 'descLabel', styleName: 'smallOnDark', width: TIP_ROOM }),
      group({ id: 'btnGroup', ...tipButtons }, [
        jadeButton({ id: 'sellBtn', label: '出售' }),
        goldButton({ id: 'putOnBtn', label: '穿戴' }),
        jadeButton({ id: 'putDownBtn', label: '卸下' }),
        goldButton({ id: 'changeBtn', label: '更换' }),
      ]),
    ]),
    tipClose,
  ]),
]);

/** What a piece of equipment gives, alone and with its set. */
export class EquipTips extends skinned(GearTipView<EquipTipsData>, EquipTipsSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.groupChange.addEventListener(Touch.tap, this.close, this);
    this.addAction(this.sellBtn, ({ id = 0 }) => {
      // The goods are looked up at the tap, not when the tip opens, so a piece that has left the
      // backpack meanwhile opens no selling dialog. The tip closes either way.
      const goods = BackpackCtrl.getInstance().GetItemById(id);
      if (goods) BackpackCtrl.getInstance().openSellGoodsUi(goods);
    });
    // Putting on needs no record of the piece: it only leads to the heroes, so it is a plain click
    // and not an action on the piece.
    this.addClick(this.putOnBtn, () => MainCtrl.getInstance().selectMainFunc(funcGroup.hero));
    const { gear } = HeroCtrl.getInstance();
    this.addAction(this.putDownBtn, ({ id = 0 }) => gear.send20011(id));
    this.addAction(this.changeBtn, ({ base_id }) => gear.openHeroChoiceEquipUiFunc(slotOf(base_id)));
    this.addDataEventListener(TipsConst.SHOW_EQUIP_TIPS, this.setEquipment, this);
  }

  private setEquipment(record: EquipTipsData): void {
    this.piece = record;
    if (record.base_data) this.showRow(record.base_data, record);
    if (record.wayType === EWayType.backpack) this.offer(this.sellBtn, this.putOnBtn);
    else if (record.wayType === EWayType.hero_equip) this.offer(this.putDownBtn, this.changeBtn);
    else this.offer();
  }

  private showRow(row: ItemDataConfig, record: EquipTipsData): void {
    this.showHead(row, record);
    // A type that the list doesn't know leaves the caption with nothing after it, instead of the
    // word undefined.
    this.typeLabel.text = `类型：${PropsConst.EQUIP_POS_TYPE_LIST[row.type] ?? ''}`;
    this.powerLabel.text = `战力：${GlobalCtrl.getInstance().getFighting(row.attr)}`;
    this.descLabel.text = row.desc;
    // A block can't be refilled, so the old ones are destroyed and new ones made. The piece's own
    // block is added first and stands above that of the set.
    this.attrGroup.destroyChildren();
    this.attrGroup.addChild(new EquipTipsAttrNodes('基础属性', GROUP_TYPE.BASE, row.attr));
    const props = PropsCtrl.getInstance();
    // The set is found in two steps: the base id gives an entry with a suit_id, and that gives the
    // set's data. If either is missing, the piece has no set and its own block stays alone.
    const entry = props.getEquipSuitMapDataByBaseId(record.base_id);
    const set = entry && props.getEquipSuitBaseDataBySuitId(entry.suit_id);
    if (!set) return;
    const bonuses = props.getEquipSuitAttrDataBySuitId(entry.suit_id);
    // If suitNum is undefined, the constructor's default of 0 counts, and all bonuses that need at
    // least one piece look inactive.
    this.attrGroup.addChild(new EquipTipsAttrNodes(set.name, GROUP_TYPE.TZ, bonuses, record.suitNum));
  }
}
