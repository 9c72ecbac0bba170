import { group, jadeButton } from '../../../core/kit/elements';
import { ViewUiBase } from '../../../core/views/ViewUiBase';
import { skinned } from '../../../engine/ui/skin';
import { HeroConst } from '../../../player/heroes/HeroConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import type { HeroRecord } from '../../../player/heroes/HeroRecord';
import { NOTICE_STRIP } from '../../../player/main/MainConst';
import { HeroSilkEquipItem } from './HeroSilkEquipItem';

/** The silk bags hang on this ring around the hero, the first one at the top and the next to its left. */
const RADIUS = 197;
const TOP = -Math.PI / 2;

/** Notices run below the buttons. */
const below = { bottom: NOTICE_STRIP.bottom + NOTICE_STRIP.height + 6, width: 210 };

const HeroSilkUiSkin = group({}, [
  group({ id: 'ringGroup', width: RADIUS * 2, height: RADIUS * 2, horizontalCenter: 0, verticalCenter: -100 }),
  jadeButton({ id: 'infoBtn', label: '锦囊详情', horizontalCenter: -120, ...below }),
  jadeButton({ id: 'bookBtn', label: '锦囊图鉴', horizontalCenter: 120, ...below }),
]);

/** The silk bags that a hero wears, and its places for more. */
export class HeroSilkUi extends skinned(ViewUiBase, HeroSilkUiSkin) {
  private readonly item_list: HeroSilkEquipItem[] = [];
  private m_data: HeroRecord | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { silks } = HeroCtrl.getInstance();
    this.addClick(this.infoBtn, () => this.m_data && silks.openHeroSilkInfoUi(this.m_data));
    this.addClick(this.bookBtn, () => silks.openHeroSilkBookSystemUi());
    this.addDataEventListener(HeroConst.SET_HERO_SILK_UI_DATA, this.setDate, this);
    this.addDataEventListener(HeroConst.SET_HERO_BAG_UI_DATA, this.updateInfo, this);
    this.addDataEventListener(HeroConst.HERO_RED_CHANGE_EVENT, this.updateInfo, this);
  }

  private updateInfo(): void {
    const now = this.m_data && HeroCtrl.getInstance().getHeroDataByHeroId(this.m_data.id);
    if (now) this.setDate(now);
  }

  private setDate(hero: HeroRecord): void {
    this.m_data = hero;
    const places = HeroCtrl.getInstance().silks.getHeroSilkListByHeroData(hero);
    for (let pos = this.item_list.length + 1; pos <= places.length; pos++) {
      this.item_list.push(this.ringGroup.addChild(Object.assign(new HeroSilkEquipItem(), { name: `item${pos}` })));
    }
    this.item_list.forEach((item, i) => {
      item.visible = i < places.length;
      if (!item.visible) return;
      const angle = TOP - (i * 2 * Math.PI) / places.length;
      item.moveTo(RADIUS + RADIUS * Math.cos(angle), RADIUS + RADIUS * Math.sin(angle));
      item.setItemData(places[i], hero);
    });
  }
}
