import { group, image, label, remoteIcon } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { guardName } from './AdventureBossGridItem';
import { AdventureCtrl } from './AdventureCtrl';
import type { AdventureGridData } from './adventureRecords';

const LEADER_COLOUR = 5;

const AdventureUseSpecialBossItemSkin = group({ width: 140, height: 148 }, [
  group({ id: 'itemGroup', x: 13, width: 114, height: 114, centred: true, touchEnabled: true }, [
    image({ id: 'bgQuality' }),
    remoteIcon({ id: 'heroIcon', x: 10, y: 10, width: 94, height: 94 }),
    image({ id: 'gouGroup', source: 'gou', x: 21, y: 21, visible: false }),
  ]),
  label({ id: 'nameLabel', align: 'center', wraps: false, y: 118, width: 140 }),
]);

/** A guard whom the potion can kill. */
export class AdventureUseSpecialBossItem extends skinned(Group, AdventureUseSpecialBossItemSkin) {
  constructor(readonly slab: AdventureGridData) {
    super();
    const { id, bossBaseId, isBossGrid, bossLev = 1 } = slab;
    this.name = `guard${id}`;
    this.heroIcon.icon = `hero/${bossBaseId}.png`;
    this.bgQuality.source = PropsCtrl.getInstance().getQualityByColor(isBossGrid ? LEADER_COLOUR : bossLev);
    Object.assign(this.nameLabel, guardName(slab));
    CommonUtils.regUiClickEffect(this.itemGroup);
    this.itemGroup.addEventListener(Touch.tap, () => AdventureCtrl.getInstance().potions.clickUseUiSpecialBossItem(id));
  }

  set select(isChosen: boolean) {
    this.gouGroup.visible = isChosen;
  }
}
