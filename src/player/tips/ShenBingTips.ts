/*
 * Shows a divine weapon: its description, up to four attributes and the list of its talents, with
 * buttons that depend on where the tip was opened. The data event stores the record for the
 * buttons, then fills the head from the catalogue and the attributes and talents from the record
 * itself. The talents scroll when the screen is too short for them, so their height is worked out
 * again whenever the list or the screen changes size. Closing this tip closes all tips.
 */
import { goldButton, group, image, jadeButton, label, list, scroller } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { RESIZE } from '../../engine/ui/Component';
import { skinned } from '../../engine/ui/skin';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import { equipTypeList } from '../heroes/HeroConst';
import { HeroCtrl } from '../heroes/HeroCtrl';
import { PropsCtrl } from '../items/PropsCtrl';
import type { ItemDataConfig } from '../../common/tables/playerTables';
import { AttrNameConst } from '../../common/global/AttrNameConst';
import { GearTipView } from './GearTipView';
import { ShenBingTipsItemRenderer } from './ShenBingTipsItemRenderer';
import { goodsHead, markedButton, TIP_MARGIN, TIP_ROOM, TIP_WIDTH, tipBody, tipButtons, tipClose, tipSheet } from './tipFrame';
import type { ShenBingTipsData } from './tipRecords';
import { EShenBingWayType, TipsConst } from './TipsConst';
import { TipsCtrl } from './TipsCtrl';

/** The level at which a divine weapon changes its hero's skill. */
const SKILL_LEVEL = 25;
/**
 * The notes are markup, to be parsed together with the description. The second one names the level
 * in its text, so it has to change along with SKILL_LEVEL.
 */
const SKILL_NOTES = { awake: "<font color='#8bff70'>（已解锁）</font>", asleep: "<font color='#ffcc53'>（神兵+25解锁）</font>" };

const WORN_BUTTON = 160;

const ATTR = { width: TIP_ROOM / 2, height: 36 };

/**
 * Cells 1 and 2 share the upper row, 3 and 4 the lower one at y 42; odd numbers stand at the left,
 * even ones half the width further. The lower row ends at 42 + 36 = 78, the height of the group
 * around them.
 */
const attrCell = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  group({ x: ((n - 1) % 2) * ATTR.width, y: n > 2 ? 42 : 0, ...ATTR }, [
    image({ id: `typeImg${n}`, width: 34, height: 34 }),
    label({ id: `attrValueLabel${n}`, styleName: 'newfontStyle2', x: 46, y: 4, width: ATTR.width - 50, height: 28, fits: true }),
  ]);

const ShenBingTipsSkin = group({}, [
  group({ id: 'group', width: TIP_WIDTH, horizontalCenter: 0, verticalCenter: 0 }, [
    tipSheet,
    group(tipBody, [
      goodsHead([]),
      label({ id: 'descLabel', styleName: 'bodyOnDark', width: TIP_ROOM }),
      image({ source: 'line_gold', width: TIP_ROOM }),
      group({ width: TIP_ROOM, height: 78 }, [attrCell(1), attrCell(2), attrCell(3), attrCell(4)]),
      image({ source: 'line_gold', width: TIP_ROOM }),
      scroller({ id: 'itemScroll', width: TIP_ROOM }, [
        list({ id: 'itemList', itemRenderer: ShenBingTipsItemRenderer, virtual: false, layout: { unequal: true } }),
      ]),
      group({ id: 'btnGroup', ...tipButtons }, [
        jadeButton({ id: 'sellBtn', label: '回收' }),
        jadeButton({ id: 'putDownBtn', label: '卸下', width: WORN_BUTTON }),
        markedButton('changeBtn', '更换', 'changeRed', jadeButton, WORN_BUTTON),
        markedButton('stengthenBtn', '强化', 'strengRed', goldButton, WORN_BUTTON),
      ]),
    ]),
    tipClose,
  ]),
]);

/** What a divine weapon gives at its level, and the talents that its levels wake. */
export class ShenBingTips extends skinned(GearTipView<ShenBingTipsData>, ShenBingTipsSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    // How tall the talents are is known only once the list has laid them out, so the fitting waits
    // for its resize event.
    this.itemList.addEventListener(RESIZE, this.fitHeight, this);
    this.addDataEventListener(TipsConst.SHOW_SHENBING_TIPS, this.setWeapon, this);
    const { gear, weapons } = HeroCtrl.getInstance();
    this.addAction(this.sellBtn, ({ itemShowData }) => weapons.openShenBingResolvetUi(itemShowData));
    // Without an item there is no position to send, so nothing is sent, though the tip still
    // closes.
    this.addAction(this.putDownBtn, ({ itemShowData }) => itemShowData && weapons.send20021(itemShowData.pos));
    // The slot is fixed for divine weapons, so unlike the other actions this one reads nothing
    // from the record.
    this.addAction(this.changeBtn, () => gear.openHeroChoiceEquipUiFunc(equipTypeList.shenbing));
    this.addAction(this.stengthenBtn, (record) => weapons.openShenBingStrengthenUi(record));
  }

  /**
   * The close button and the actions of GearTipView go through this method too, so each of them
   * closes all tips and not just this one.
   */
  protected override close(): void {
    TipsCtrl.getInstance().closeAllTips();
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.fitHeight();
  }

  /** All talents are seen at once where the screen is long enough. */
  private fitHeight(): void {
    const { group, itemScroll, itemList } = this;
    // All that isn't scroller: in a group 900 tall with a scroller of 300 it is 600. This holds
    // only while the group's height already counts the scroller's present one.
    const others = group.height - itemScroll.height;
    // The scroller gets the full height of the list, or what the screen leaves after the other
    // parts and a margin above and below, whichever is less.
    itemScroll.height = Math.min(itemList.height, this.height - TIP_MARGIN * 2 - others);
  }

  private setWeapon(record: ShenBingTipsData): void {
    this.piece = record;
    this.showButtons(record);
    // Only the head and the description need the catalogue's row. The attributes and talents are
    // shown without it.
    const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(record.base_id);
    if (row) this.showRow(row, record);
    const cells = [
      [this.typeImg1, this.attrValueLabel1],
      [this.typeImg2, this.attrValueLabel2],
      [this.typeImg3, this.attrValueLabel3],
      [this.typeImg4, this.attrValueLabel4],
    ] as const;
    // Cells and attributes are matched by position, so the order of attr_list is the order on the
    // screen, and a fifth attribute would not appear.
    cells.forEach(([icon, text], i) => {
      const attr = record.attr_list[i];
      if (!attr) return;
      icon.source = `sys_attr_icon_${attr.key}`;
      text.text = `${AttrNameConst.GETATTRNAME(attr.key)}：${attr.value}`;
    });
    this.itemList.show(record.talent_list);
  }

  private showButtons({ wayType, itemShowData }: ShenBingTipsData): void {
    if (wayType === EShenBingWayType.backpack) this.offer(this.sellBtn);
    else if (wayType === EShenBingWayType.hero_equip) this.offer(this.putDownBtn, this.changeBtn, this.stengthenBtn);
    else this.offer();
    const { weapons } = HeroCtrl.getInstance();
    // The item may be null, and is then turned into undefined before its level is asked for;
    // showRow does the same.
    const level = BackpackCtrl.getInstance().getShenBingStrengLev(itemShowData ?? undefined);
    this.strengRed.visible = weapons.getShenBingStrengRed(itemShowData, level);
    this.changeRed.visible = weapons.getShenBingChangeRed(itemShowData, level);
  }

  private showRow(row: ItemDataConfig, { itemShowData }: ShenBingTipsData): void {
    const level = BackpackCtrl.getInstance().getShenBingStrengLev(itemShowData ?? undefined);
    // The slot that showHead returns is already filled with the weapon, and the level is added to
    // it afterwards.
    this.showHead(row).setJlLev(level);
    // At level 24 the description still ends with the note that the skill is locked, from 25 on
    // with the other. The note is joined on before parsing, so that its font tag becomes a colour
    // and not text.
    this.descLabel.runs = HtmlUtil.parser(row.desc + (level >= SKILL_LEVEL ? SKILL_NOTES.awake : SKILL_NOTES.asleep));
  }
}
