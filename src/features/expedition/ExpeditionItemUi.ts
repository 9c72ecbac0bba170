import { playEffect } from '../../common/global/playEffect';
import { group, image, label } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { ExpeditionCtrl } from './ExpeditionCtrl';
import type { ExpeditionStageRow } from './expeditionTables';
import { showShip } from './ships';

export const REACH = { width: 720, height: 339 };
/** How far from the middle a ship lies. */
const BERTH = 168;
const SHIP = { width: 320, height: 300 };
const NEXT_EFFECT = { id: 1_000_069, scale: 1.5 };
const FIRE_EFFECT = { id: 1_000_079, scale: 2 };

const ExpeditionItemSkin = group(REACH, [
  group({ id: 'shipGroup', y: 20, ...SHIP, centred: true, touchEnabled: true }, [
    image({ id: 'shipImg', horizontalCenter: 0, bottom: 46 }),
    group({ id: 'fireGroup', x: SHIP.width / 2, y: 222, width: 0, height: 0 }),
    image({ id: 'plateImg', source: 'hscb_plate', horizontalCenter: 0, bottom: 0 }),
    label({ id: 'stageLab', styleName: 'nameOnDark', horizontalCenter: 0, bottom: 12 }),
    image({ id: 'challengeImg', source: 'hscb_burnt', horizontalCenter: 0, bottom: 60 }),
    group({ id: 'nextGroup', x: SHIP.width / 2, y: 110, width: 0, height: 0 }),
  ]),
]);

/** A ship on the river: it burns once it is beaten, and blades cross over the next one. */
export class ExpeditionItemUi extends skinned(ItemRenderer<ExpeditionStageRow>, ExpeditionItemSkin) {
  constructor() {
    super();
    CommonUtils.regUiClickEffect(this.shipGroup);
    this.shipGroup.addEventListener(Touch.tap, () => this.data && ExpeditionCtrl.getInstance().openStage(this.data.id));
    for (const effects of [this.fireGroup, this.nextGroup]) effects.touchEnabled = effects.touchChildren = false;
  }

  protected override dataChanged(): void {
    const { data, fireGroup, nextGroup } = this;
    if (!data) return;
    const model = ExpeditionCtrl.getInstance().getCurlModel();
    const isBeaten = model.isBeaten(data.id);
    this.shipGroup.horizontalCenter = data.c_location ? BERTH : -BERTH;
    showShip(this.shipImg, data.c_lv);
    this.stageLab.text = `第${data.id}关`;
    this.challengeImg.visible = isBeaten;
    fireGroup.destroyChildren();
    nextGroup.destroyChildren();
    if (isBeaten) playEffect(fireGroup, FIRE_EFFECT.id, { count: -1, scale: FIRE_EFFECT.scale });
    else if (model.scmd11041_data?.cur_id === data.id) {
      playEffect(nextGroup, NEXT_EFFECT.id, { count: -1, scale: NEXT_EFFECT.scale });
    }
  }
}
