/*
 * Draws the equipment, weapon and seals of one hero, with red marks where something better is at
 * hand. A hero arrives by event and setData redraws everything; a bag event fetches the same hero
 * again and takes the same path, while a red mark event redraws the marks alone. The hero last
 * shown is kept, because the buttons, the refresh and the marks all work on it. The layout with or
 * without seals is chosen once, from the player's level, when the children are created.
 */
import { goldButton, group, image, jadeButton, label } from '../../../core/kit/elements';
import { ViewUiBase } from '../../../core/views/ViewUiBase';
import { skinned } from '../../../engine/ui/skin';
import { gearCell } from '../../../player/gear/gearCell';
import { HeroEquipItemSlot } from '../../../player/gear/HeroEquipItemSlot';
import { piecesOfSet, slotOf } from '../../../player/gear/HeroGear';
import { HeroSealItemSlot } from '../../../player/gear/HeroSealItemSlot';
import { ESealWay } from '../../../player/gear/gearRecords';
import { ShenBingItemSlot } from '../../../player/gear/ShenBingItemSlot';
import { equipTypeList, HeroConst } from '../../../player/heroes/HeroConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import type { HeroRecord } from '../../../player/heroes/HeroRecord';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { EShenBingWayType, EWayType, tipsType } from '../../../player/tips/TipsConst';
import { TipsCtrl } from '../../../player/tips/TipsCtrl';
import { sideButton } from '../heroStand';

const ROOM = 672;
const CELL = 114;
/** The weapon stands out among the four pieces. */
const WEAPON_SCALE = 1.3;
/**
 * 114 × 1.3 = 148.2, which also sets the height of the equipment row.
 */
const WEAPON = CELL * WEAPON_SCALE;
/** Where the equipment lies: higher where seals need the room below. */
const EQUIPMENT_Y = { withSeals: 14, alone: 34 };
/** Seals and buttons share the row below it. */
const LOWER_Y = 204;
const BUTTONS = { width: 332, gap: 12 };
/**
 * Two buttons and the gap fill the width: (332 - 12) / 2 = 160 each.
 */
const BUTTON = (BUTTONS.width - BUTTONS.gap) / 2;

/**
 * Centres a normal cell on the larger weapon: (148.2 - 114) / 2 puts it 17.1 down. The const type
 * parameter keeps each id as a literal type, so the cell can be reached by name on the skinned
 * class.
 */
const piece = <const Id extends string>(id: Id, x: number) => gearCell({ id, x, y: (WEAPON - CELL) / 2 });

const HeroEquipUiSkin = group({}, [
  group({ id: 'group', left: 24, right: 24, bottom: 112, height: 394 }, [
    group({ id: 'equipGroup', y: EQUIPMENT_Y.withSeals, width: ROOM, height: WEAPON }, [
      piece('Equipitem0', 0),
      piece('Equipitem1', CELL + 12),
      piece('Equipitem2', ROOM - CELL * 2 - 12),
      piece('Equipitem3', ROOM - CELL),
      group({ id: 'shenBingGroup', x: (ROOM - WEAPON) / 2, width: WEAPON, height: WEAPON }, [
        image({ source: 'place_weapon', width: 196, height: 196, horizontalCenter: 0, verticalCenter: 0 }),
        gearCell({ id: 'sbItem', scale: WEAPON_SCALE }),
        image({ id: 'lockImg', source: 'lock', horizontalCenter: 0, y: 34, touchEnabled: false }),
        image({ id: 'lockImg2', source: 'input_lacquer', left: 6, right: 6, y: 92, height: 34 }),
        label({
          id: 'jiesuoLabel',
          styleName: 'nameOnDark',
          size: 19,
          align: 'center',
          wraps: false,
          fits: true,
          x: 12,
          y: 96,
          width: WEAPON - 24,
          height: 26,
        }),
      ]),
    ]),
    label({
      id: 'chakanLabel',
      styleName: 'bodySmall',
      colour: '#1c76c8',
      horizontalCenter: 0,
      y: EQUIPMENT_Y.withSeals + WEAPON + 6,
      touchEnabled: true,
    }),
    group({ id: 'sealGroup', y: LOWER_Y, height: CELL }, [
      gearCell({ id: 'sealItem0' }),
      gearCell({ id: 'sealItem1', x: CELL + 8 }),
      sideButton('dsBtn', '大师'),
    ]),
    group({ id: 'uigroup', y: LOWER_Y + (CELL - 72) / 2, width: BUTTONS.width, height: 72 }, [
      jadeButton({ id: 'putDownBtn', label: '一键卸下', width: BUTTON, height: 72 }),
      goldButton({ id: 'putOnBtn', label: '一键穿戴', width: BUTTON, height: 72, x: BUTTONS.width - BUTTON }),
    ]),
  ]),
]);

/** What a hero wears, and what could be better. */
export class HeroEquipUi extends skinned(ViewUiBase, HeroEquipUiSkin) {
  /**
   * Field initialisers run after the base constructor, so the skin's cells can be wrapped here.
   * Index 0 to 3 stands for equipment place 1 to 4, and the methods below rely on that same i + 1.
   */
  private readonly equipment = [this.Equipitem0, this.Equipitem1, this.Equipitem2, this.Equipitem3].map((cell, i) => {
    const slot = new HeroEquipItemSlot(cell);
    slot.wayType = EWayType.hero_equip;
    slot.setEquipType(i + 1);
    return slot;
  });
  /**
   * The type is counted up from seal1, so the second seal's type has to be the number right after
   * it.
   */
  private readonly seals = [this.sealItem0, this.sealItem1].map((cell, i) => {
    const slot = new HeroSealItemSlot(cell);
    slot.seal_type = equipTypeList.seal1 + i;
    slot.setWayType(tipsType.heroEquip);
    return slot;
  });
  private readonly weapon = new ShenBingItemSlot(this.sbItem);
  /**
   * Undefined until the first hero arrives; the click handlers and updateGoods check for that.
   */
  private m_data: HeroRecord | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const heroes = HeroCtrl.getInstance();
    this.addClick(this.putOnBtn, () => this.m_data && heroes.gear.puOnEquipByHero(this.m_data.id));
    this.addClick(this.putDownBtn, () => this.m_data && heroes.gear.puDownEquipByHero(this.m_data.id));
    this.addClick(this.dsBtn, () => this.m_data && heroes.seals.showHeroSealDsUi(this.m_data.id, ESealWay.strengthen));
    this.addClick(this.chakanLabel, this.showLockedWeapon);
    this.addDataEventListener(HeroConst.SET_HERO_INFO_EQUIP_UI_DATA, this.setData, this);
    this.addDataEventListener(HeroConst.SET_HERO_BAG_UI_DATA, this.refresh, this);
    this.addDataEventListener(HeroConst.HERO_RED_CHANGE_EVENT, this.updateGoods, this);
    // Read once: the positions below stay as they are while this view lives, even if the player's
    // level rises.
    const hasSeals = RoleCtrl.getInstance().level >= HeroConst.HERO_SEAL_OPEN_LEV;
    this.sealGroup.visible = hasSeals;
    this.equipGroup.y = hasSeals ? EQUIPMENT_Y.withSeals : EQUIPMENT_Y.alone;
    // The label follows the row above it by 6: at 14 + 148.2 + 6 = 168.2 with seals, at 188.2
    // without.
    this.chakanLabel.y = this.equipGroup.y + WEAPON + 6;
    this.chakanLabel.text = '查看神兵';
    // Places the button by its centre. The second seal cell ends at 114 + 8 + 114 = 236, so a left
    // edge at 244 keeps the gap of 8 used between the cells.
    this.dsBtn.moveTo(CELL * 2 + 16 + this.dsBtn.width / 2, CELL / 2);
    // Beside the seals the buttons go to the right end, at 672 - 332 = 340; alone they are centred
    // at 170.
    this.uigroup.x = hasSeals ? ROOM - BUTTONS.width : (ROOM - BUTTONS.width) / 2;
  }

  private refresh(): void {
    // The record is looked up anew by id, since the kept one may be out of date. If no hero has
    // been shown, or it is no longer found, the view stays as it was.
    const now = this.m_data && HeroCtrl.getInstance().getHeroDataByHeroId(this.m_data.id);
    if (now) this.setData(now);
  }

  private setData(hero: HeroRecord): void {
    // Has to be compared before m_data is replaced, or every hero would count as the same one.
    const isSameHero = this.m_data?.id === hero.id;
    this.m_data = hero;
    this.showEquipment(hero, isSameHero);
    this.showWeapon(hero);
    this.showSeals(hero);
    this.updateGoods();
  }

  // ---- Equipment

  /** What its hero has put on since it was last drawn pulses. */
  private showEquipment({ eqm_list }: HeroRecord, isSameHero: boolean): void {
    this.equipment.forEach((slot, i) => {
      // The list is searched by the place that slotOf gives for an item, so the order of eqm_list
      // doesn't matter.
      const worn = eqm_list.find(({ base_id }) => slotOf(base_id) === i + 1);
      // Read before updateData puts the new item into the slot; afterwards there would be nothing
      // left to compare with.
      const before = slot.getItemData();
      slot.updateData(worn ?? []);
      slot.showAdd(!worn);
      if (!worn) return;
      slot.suitNum = piecesOfSet(worn, eqm_list);
      // Switching to another hero doesn't pulse, and neither does a piece with the same base_id as
      // before. An emptied place has already returned above.
      if (isSameHero && worn.base_id !== before?.base_id) slot.setTween();
    });
  }

  // ---- The divine weapon

  private showWeapon(hero: HeroRecord): void {
    const { weapons } = HeroCtrl.getInstance();
    const own = weapons.getHeroShenBingBaseData(hero.base_id);
    this.shenBingGroup.visible = own !== undefined;
    // Reaching the needed star is enough: with need_star 5, a hero of 4 stars is locked and one of
    // 5 is not.
    const isLocked = own !== undefined && hero.star < own.need_star;
    // Runs before the early return, so a hero without a weapon of its own also hides the lock
    // parts. The chakanLabel lies outside the weapon group and wouldn't disappear along with it.
    for (const part of [this.jiesuoLabel, this.lockImg, this.lockImg2, this.chakanLabel]) part.visible = isLocked;
    if (!own) return;
    this.jiesuoLabel.text = `武将${own.need_star}星解锁`;
    const itemData = weapons.getHeroPutOnShenBing(hero);
    // Nobody takes off or strengthens what isn't worn yet.
    this.weapon.wayType = isLocked ? EShenBingWayType.normal : EShenBingWayType.hero_equip;
    // A locked weapon is drawn even when nothing is worn, so the player sees what is to come.
    // Unlocked but not worn, just its place is shown.
    if (isLocked || itemData) this.weapon.updateData({ hero_id: hero.id, base_id: own.weapon_id, itemData }, isLocked);
    else this.weapon.showPlace(own.weapon_id);
  }

  private showLockedWeapon(): void {
    const { m_data: hero } = this;
    const { weapons } = HeroCtrl.getInstance();
    // The weapon is looked up again at the click, from the hero shown at that time. The label that
    // leads here is visible only while the weapon is locked.
    const own = hero && weapons.getHeroShenBingBaseData(hero.base_id);
    if (!own) return;
    const tips = TipsCtrl.getInstance();
    const worn = weapons.getHeroPutOnShenBing(hero);
    tips.showShenBingTips(tips.getShenBingTipsData(own.weapon_id, hero.id, EShenBingWayType.normal, worn));
  }

  // ---- Seals

  private showSeals({ seal_list, realm }: HeroRecord): void {
    this.seals.forEach((slot, i) => {
      // Positions in the record count from 1, the slots from 0. A missing seal is passed on as
      // null.
      const worn = seal_list.find(({ pos }) => pos === i + 1) ?? null;
      slot.updateData(worn);
      slot.showAdd(!worn);
      // An empty place still needs its type, made of the realm as tens and the place as units:
      // realm 3 and the second seal give 3 * 10 + 1 + 1 = 32.
      if (!worn) slot.setEquipType(realm * 10 + i + 1);
    });
  }

  // ---- Red marks

  /** The bag has changed: other pieces may be better now. */
  private updateGoods(): void {
    const { m_data: hero } = this;
    if (!hero) return;
    const { gear, weapons, seals } = HeroCtrl.getInstance();
    // Each place is judged against what the hero wears there now, so the marks depend on m_data
    // being current; setData stores the hero before it calls this.
    this.equipment.forEach((slot, i) => slot.setRed(gear.isImprovable(i + 1, gear.getHeroPutOnEquip(i + 1, hero))));
    this.weapon.setRed(weapons.getShenBingRed(hero));
    this.seals.forEach((slot, i) => {
      const worn = hero.seal_list.find(({ pos }) => pos === i + 1);
      // The type is counted from seal1 just as in the slots above, and worn is undefined for an
      // empty place.
      slot.setRed(seals.getSealRed(equipTypeList.seal1 + i, hero.realm, worn));
    });
  }
}
