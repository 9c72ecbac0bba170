import { group, image, label } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import { StandingHero } from '../../player/heroes/StandingHero';
import { AdventureConst } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';
import { refuseLocked, SLAB } from './AdventureGridItem';
import type { AdventureGridData } from './adventureRecords';

/** Guards are taller than their slabs. */
const TALL = 0.78;
const FEET = 108;
/** No light falls on a place that nobody holds any more. */
const LEFT = 0.4;
const LEADER = '守陵首领';
const LEADER_STYLE = 'newfontStyle175';
/** By the guard's level. */
const STYLES = [164, 166, 170, 173];

const full = { width: SLAB, height: SLAB };

/** What a guard is called, and in which style. */
export const guardName = ({ isBossGrid, bossLev = 1 }: AdventureGridData) =>
  isBossGrid
    ? { text: LEADER, styleName: LEADER_STYLE }
    : { text: `守陵卫LV.${bossLev}`, styleName: `newfontStyle${STYLES[bossLev - 1]}` };

const AdventureBossGridItemSkin = group(full, [
  image({ id: 'baseImg', source: 'dh_pic_tai', ...full }),
  group({ id: 'clickGroup', ...full, centred: true, touchEnabled: true }, [
    image({ id: 'bossImg', source: 'dh_pic_shou', x: 28, y: 22 }),
    group({ id: 'displayGroup', x: SLAB / 2, y: FEET, width: 0, height: 0 }),
    image({ id: 'tzImg', source: 'dh_pic_zhan', x: 90, y: 4, width: 44, height: 44 }),
  ]),
  label({ id: 'nameLabel', align: 'center', wraps: false, x: -20, y: SLAB - 27, width: SLAB + 40 }),
]);

/** A guard, or the leader in the middle: who has fallen leaves his place empty, the leader the way down. */
export class AdventureBossGridItem extends skinned(Group, AdventureBossGridItemSkin) {
  private slab: AdventureGridData | undefined;
  private figure: StandingHero | undefined;
  private shown = 0;

  constructor() {
    super();
    CommonUtils.regUiClickEffect(this.clickGroup);
    this.clickGroup.addEventListener(Touch.tap, () => {
      if (this.slab?.is_open) AdventureCtrl.getInstance().clickBossGridItem(this.slab);
      else if (this.slab) refuseLocked();
    });
  }

  updateData(slab: AdventureGridData): void {
    this.slab = slab;
    const isOpen = slab.is_open === 1;
    const isThere = isOpen && slab.is_fin !== 1 && slab.etype !== AdventureConst.NEXT_TIER;
    this.clickGroup.visible = !isOpen || slab.is_fin !== 1;
    this.bossImg.visible = !isOpen;
    this.baseImg.alpha = this.clickGroup.visible ? 1 : LEFT;
    this.displayGroup.visible = this.nameLabel.visible = this.tzImg.visible = isThere;
    Object.assign(this.nameLabel, guardName(slab));
    if (isThere && slab.bossBaseId) this.setBossFigure(slab.bossBaseId);
  }

  private setBossFigure(heroId: number): void {
    if (heroId === this.shown) return;
    this.shown = heroId;
    this.figure?.destroy();
    this.figure = this.displayGroup.addChild(new StandingHero(heroId, TALL));
  }
}

export const adventureBossGridItem = element(AdventureBossGridItem);
