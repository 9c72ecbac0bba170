import { group, image, label, list, scroller } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { column } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { gearCell } from '../../player/gear/gearCell';
import { HeroEquipItemSlot } from '../../player/gear/HeroEquipItemSlot';
import { piecesOfSet, slotOf } from '../../player/gear/HeroGear';
import { HeroSealItemSlot } from '../../player/gear/HeroSealItemSlot';
import { ShenBingItemSlot } from '../../player/gear/ShenBingItemSlot';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { HeroGearEntry, HeroRecord } from '../../player/heroes/HeroRecord';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { goodsCell } from '../../player/widgets/goodsCell';
import { SlotRenderer } from '../../player/widgets/SlotRenderer';
import type { HeroTipsData } from './officeRecords';

const WIDTH = 640;
const LEFT = 30;
const CELLS = { x: 74, y: 16, step: 126 };
/** Where the weapon lies beside seals. */
const BESIDE_SEALS = 383;
const SILK = { width: 248, height: 92, gap: 6 };

const HeroInfoSilkSkin = group({ width: SILK.width, height: SILK.height }, [
  goodsCell({ id: 'item', scale: 0.8 }),
  label({ id: 'nameLabel', wraps: false, fits: true, x: 104, width: 140, height: 28, verticalCenter: 0 }),
]);

/** A silk bag that somebody's hero wears. */
class HeroInfoSilkRenderer extends skinned(SlotRenderer<HeroGearEntry>, HeroInfoSilkSkin) {
  protected override dataChanged(): void {
    const goods = this.data && PropsCtrl.getInstance().getItemDataConfigByBaseId(this.data.base_id);
    if (!goods) return;
    this.slot.updateData([], goods);
    this.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST1[goods.color];
    this.nameLabel.text = goods.name;
  }
}

const line = image({ source: 'line_paper', left: LEFT, right: LEFT, y: 0 });
const caption = (text: string) => label({ styleName: 'name', size: 22, text, y: 58 });
const cell = <const Id extends string>(id: Id, place: number) => gearCell({ id, x: CELLS.x + CELLS.step * place, y: CELLS.y });

const HeroInfoGearSkin = group({ width: WIDTH, layout: column() }, [
  group({ id: 'specialGroup', width: WIDTH, height: 160 }, [
    line,
    group({ id: 'sealGroup', x: LEFT }, [caption('宝器'), cell('sealItem0', 0), cell('sealItem1', 1)]),
    group({ id: 'weaponGroup', x: LEFT }, [caption('神兵'), cell('weaponItem', 0)]),
  ]),
  group({ id: 'equipGroup', width: WIDTH, height: 155 }, [
    line,
    group({ x: LEFT }, [
      caption('装备'),
      cell('equipItem0', 0),
      cell('equipItem1', 1),
      cell('equipItem2', 2),
      cell('equipItem3', 3),
    ]),
  ]),
  group({ id: 'silkGroup', width: WIDTH, height: 215 }, [
    line,
    group({ x: LEFT }, [caption('锦囊')]),
    scroller(
      { id: 'silkScroll', x: LEFT + CELLS.x, y: 14, width: SILK.width * 2 + SILK.gap, height: SILK.height * 2 + SILK.gap },
      [list({ id: 'silkList', itemRenderer: HeroInfoSilkRenderer, layout: { abreast: 2, gap: SILK.gap } })],
    ),
  ]),
]);

/** What a hero wears, as far as it is known: one that nobody owns has only the weapon that it could have. */
export class HeroInfoGear extends skinned(Group, HeroInfoGearSkin) {
  private readonly equipment = [this.equipItem0, this.equipItem1, this.equipItem2, this.equipItem3].map((place, i) => {
    const slot = new HeroEquipItemSlot(place);
    slot.setEquipType(i + 1);
    return slot;
  });
  private readonly seals = [this.sealItem0, this.sealItem1].map((place) => {
    const slot = new HeroSealItemSlot(place);
    slot.setNullNotTodo(true);
    return slot;
  });
  private readonly weapon = new ShenBingItemSlot(this.weaponItem);

  show({ base_id, hero_data: hero }: HeroTipsData): void {
    const { weapons } = HeroCtrl.getInstance();
    const own = weapons.getHeroShenBingBaseData(base_id);
    const itemData = hero && weapons.getHeroPutOnShenBing(hero);
    const hasWeapon = own !== undefined && (!hero || Boolean(itemData));
    const hasSeals = Boolean(hero?.seal_list.length);
    this.weaponGroup.visible = hasWeapon;
    this.weaponGroup.x = hasSeals ? BESIDE_SEALS : LEFT;
    this.sealGroup.visible = hasSeals;
    this.weapon.updateData(hasWeapon ? { base_id: own.weapon_id, hero_id: hero?.id, itemData } : undefined);
    this.specialGroup.visible = this.specialGroup.includeInLayout = hasWeapon || hasSeals;
    this.equipGroup.visible = this.equipGroup.includeInLayout = hero !== undefined;
    this.silkGroup.visible = this.silkGroup.includeInLayout = Boolean(hero?.jinnang_list.length);
    if (hero) this.showWorn(hero);
  }

  private showWorn({ eqm_list, seal_list, jinnang_list, realm }: HeroRecord): void {
    this.silkList.show(jinnang_list);
    this.equipment.forEach((slot, i) => {
      const worn = eqm_list.find((piece) => slotOf(piece.base_id) === i + 1);
      slot.updateData(worn ?? []);
      slot.suitNum = worn ? piecesOfSet(worn, eqm_list) : 0;
    });
    this.seals.forEach((slot, i) => {
      const worn = seal_list.find(({ pos }) => pos === i + 1);
      slot.updateData(worn ?? null);
      slot.worn = seal_list;
      if (!worn) slot.setEquipType(realm * 10 + i + 1);
    });
  }
}

export const heroInfoGear = element(HeroInfoGear);
