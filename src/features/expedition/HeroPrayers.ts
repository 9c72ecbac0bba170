import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, list, scroller } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { ViewMgr } from '../../core/views/ViewMgr';
import { skinned } from '../../engine/ui/skin';
import { heroLifeRow, inRows } from '../../player/heroes/heroRow';
import { EWayType } from '../../player/tips/TipsConst';
import { emptyHint } from '../../player/widgets/EmptyHint';
import { EPrayer, ExpeditionConst } from './ExpeditionConst';
import { ExpeditionCtrl } from './ExpeditionCtrl';
import type { WoundedHero } from './expeditionRecords';
import { incense } from './IncenseCount';

interface ListedHero extends WoundedHero {
  selected: boolean;
}

class PrayerRow extends heroLifeRow<ListedHero>(
  EWayType.expeditionPray,
  ({ hp, hp_max }) => hp / hp_max,
  (slot, { selected }) => slot.setSelect(selected),
) {}

const TEXTS = {
  [EPrayer.revive]: { title: '复活祈福', button: '复活', choose: '请选择要复活的武将', none: '没有阵亡的武将' },
  [EPrayer.heal]: { title: '治愈祈福', button: '治愈', choose: '请选择要治愈的武将', none: '没有受伤的武将' },
};

const HeroPrayerSkin = group({}, [
  group({ id: 'group', width: 716, height: 820, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame({ id: 'titleLab' }),
    incense({ id: 'assetLab', horizontalCenter: 0, y: 92 }),
    scroller({ left: 18, right: 18, top: 146, bottom: 122 }, [list({ id: 'heroList', itemRenderer: PrayerRow })]),
    emptyHint({ id: 'tishiGroup', horizontalCenter: 0, y: 230 }),
    goldButton({ id: 'doneBtn', horizontalCenter: 0, bottom: 32 }),
  ]),
]);

/** Heroes for whom the player can pray; one of them is chosen. */
abstract class HeroPrayer extends skinned(dialog(ExpeditionCtrl), HeroPrayerSkin) {
  protected abstract readonly prayer: EPrayer.revive | EPrayer.heal;
  private chosen = 0;
  private listed: ListedHero[] = [];

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { title, button, none } = TEXTS[this.prayer];
    this.titleLab.text = title;
    this.doneBtn.label = button;
    this.tishiGroup.text = none;
    this.addClick(this.doneBtn, this.pray);
    this.doneBtn.refusedWhen = () => this.assetLab.isShort;
    this.addDataEventListener(ExpeditionConst.SCMD_11045, () => this.assetLab.show(), this);
    this.addDataEventListener(ExpeditionConst.SCMD_11046, (prayer) => prayer === this.prayer && this.showHeroes(), this);
    this.addDataEventListener(ExpeditionConst.CLICK_PRAY_HERO_ITEM, this.choose, this);
    this.assetLab.show();
  }

  override onShow(): void {
    super.onShow();
    ExpeditionCtrl.getInstance().send11046(this.prayer);
  }

  private showHeroes(): void {
    const heroes = ExpeditionCtrl.getInstance().getCurlModel().heroesFor(this.prayer);
    this.listed = heroes.map((hero) => ({ ...hero, selected: hero.id === this.chosen }));
    this.heroList.refresh(inRows(this.listed));
    this.tishiGroup.showWhen(!heroes.length);
    this.doneBtn.visible = heroes.length > 0;
  }

  private choose({ id }: WoundedHero): void {
    this.chosen = id;
    for (const hero of this.listed) hero.selected = hero.id === id;
    this.heroList.refresh();
  }

  private pray(): void {
    // Who was revived has left the list.
    const hero = this.listed.find(({ selected }) => selected);
    if (hero) ExpeditionCtrl.getInstance().send11047(this.prayer, hero.id);
    else ViewMgr.getInstance().showTips(TEXTS[this.prayer].choose);
  }
}

export class ExpeditionPrayDetailInfoUi extends HeroPrayer {
  protected readonly prayer = EPrayer.revive;
}

export class ExpeditionPrayDetailInfoUi2 extends HeroPrayer {
  protected readonly prayer = EPrayer.heal;
}
