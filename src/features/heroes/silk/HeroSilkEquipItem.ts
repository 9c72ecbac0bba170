import { playEffect } from '../../../common/global/playEffect';
import { button, group, image, label, redDot, remoteIcon, shape } from '../../../core/kit/elements';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import { Touch } from '../../../engine/events/TouchEvent';
import { Group } from '../../../engine/ui/Group';
import { skinned } from '../../../engine/ui/skin';
import type { SilkPosEntry } from '../../../player/gear/silkRecords';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import type { HeroRecord } from '../../../player/heroes/HeroRecord';
import { PropsConst } from '../../../player/items/PropsConst';
import { PropsCtrl } from '../../../player/items/PropsCtrl';
import { EShenBingWayType } from '../../../player/tips/TipsConst';
import { TipsCtrl } from '../../../player/tips/TipsCtrl';

/** Ten of these with their names hang on the ring side by side. */
const SIZE = 84;
const FRAME = 95;
const NAME = { width: 96, height: 26, y: 78 };
const middle = (size: number) => ({ x: (SIZE - size) / 2, y: (SIZE - size) / 2, width: size, height: size });

const HeroSilkEquipItemSkin = group({ width: SIZE, height: SIZE, centred: true }, [
  group({ id: 'upGroup', width: SIZE, height: SIZE, centred: true, touchEnabled: true }, [
    image({ source: 'place_silk', ...middle(FRAME) }),
    image({ id: 'bgImg', ...middle(FRAME) }),
    remoteIcon({ id: 'iconImg', ...middle(66) }),
    image({ id: 'addImg', source: 'btn_add_small', ...middle(34) }),
    image({ id: 'lockImg', source: 'lock', x: (SIZE - 36) / 2, y: 18, width: 36, height: 40 }),
    group({ id: 'effectGroup', x: SIZE / 2, y: SIZE / 2, width: 0, height: 0 }),
  ]),
  shape({
    colour: 0x24100c,
    radius: 13,
    alpha: 0.86,
    x: (SIZE - NAME.width) / 2,
    y: NAME.y,
    width: NAME.width,
    height: NAME.height,
  }),
  label({
    id: 'nameLabel',
    align: 'center',
    verticalAlign: 'middle',
    wraps: false,
    fits: true,
    x: (SIZE - NAME.width) / 2 + 4,
    y: NAME.y,
    width: NAME.width - 8,
    height: NAME.height,
  }),
  // At the sides: the corners belong to the neighbours' names.
  button({ id: 'putDownBtn', look: { up: 'btn_take_off' }, x: -14, y: 14, width: 34, height: 34, touchMargin: 6 }),
  redDot({ id: 'redImg', x: SIZE - 18, y: 12 }),
]);

/** A place of a hero for a silk bag: worn, empty, or still to be opened. */
export class HeroSilkEquipItem extends skinned(Group, HeroSilkEquipItemSkin) {
  private m_itemData: SilkPosEntry | undefined;
  private m_hero_Data: HeroRecord | undefined;
  private effect = 0;

  constructor() {
    super();
    CommonUtils.regUiClickEffect(this.upGroup);
    CommonUtils.regUiClickEffect(this.putDownBtn);
    this.upGroup.addEventListener(Touch.tap, this.tapped, this);
    this.putDownBtn.addEventListener(Touch.tap, this.takeOff, this);
  }

  setItemData(entry: SilkPosEntry, hero: HeroRecord): void {
    this.m_itemData = entry;
    this.m_hero_Data = hero;
    const { itemData: worn, openLev, red } = entry;
    const row = worn && PropsCtrl.getInstance().getItemDataConfigByBaseId(worn.base_id);
    this.bgImg.source = row && PropsCtrl.getInstance().getHeroSilkQualityByColor(row.color);
    this.iconImg.icon = row ? `item/${row.icon}.png` : '';
    this.nameLabel.styleName = row ? PropsConst.STYLE_COLOR_LIST4[row.color] : 'smallOnDark';
    this.nameLabel.text = row?.name ?? (openLev ? `${openLev}级解锁` : '未装备');
    this.lockImg.visible = openLev !== undefined;
    this.addImg.visible = !row && openLev === undefined;
    this.putDownBtn.visible = row !== undefined;
    this.redImg.visible = red;
    this.glow(row?.treasure_effect || 0);
  }

  /** Goes on while the same is worn. */
  private glow(effect: number): void {
    if (effect === this.effect) return;
    this.effect = effect;
    this.effectGroup.destroyChildren();
    if (effect) playEffect(this.effectGroup, effect, { count: -1, scale: SIZE / 114 });
  }

  private takeOff(): void {
    if (this.m_hero_Data && this.m_itemData?.itemData) {
      HeroCtrl.getInstance().silks.send20031(this.m_hero_Data.id, this.m_itemData.pos);
    }
  }

  private tapped(): void {
    const { m_itemData: entry, m_hero_Data: hero } = this;
    if (!entry || !hero || entry.openLev !== undefined) return;
    const { itemData: worn, pos } = entry;
    const tips = TipsCtrl.getInstance();
    if (worn) tips.showSilkTips(tips.getSilkTipsData(worn.base_id, worn.id, hero.id, pos, EShenBingWayType.hero_equip));
    else HeroCtrl.getInstance().silks.openHeroChoiceSilkUi(pos);
  }
}
