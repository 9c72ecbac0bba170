import { buttonLooks } from '../../core/kit/buttonLooks';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, jadeButton, label, list, scroller } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { dialog } from '../../core/views/DialogUi';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { rewardsIn } from '../../player/items/RewardVo';
import { rewardStrip } from '../../player/widgets/RewardStrip';
import { AdventureConst } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';
import type { AdventureKillTarget, TargetAwardData } from './adventureRecords';
import type { KillChestRow } from './adventureTables';

type Chest = KillChestRow & Pick<AdventureKillTarget, 'status'>;

const button = { right: 18, y: 60, width: 150, height: 60 };

class AdventureTarAwardItemRenderer extends skinned(
  ItemRenderer<Chest>,
  group({ width: 632, height: 152 }, [
    image({ source: 'panel_inset', left: 0, right: 0, top: 0, height: 146 }),
    label({ id: 'descLab0', styleName: 'name', x: 18, y: 12 }),
    scroller({ x: 18, y: 48, width: 436, height: 92, horizontal: true, vertical: false }, [
      rewardStrip({ id: 'tabList', scale: 0.78, layout: row({ gap: 12 }) }),
    ]),
    jadeButton({ id: 'goBtn', look: buttonLooks.jadeSmall, label: '前往', ...button }),
    goldButton({ id: 'getBtn', look: buttonLooks.goldSmall, label: '领取', ...button }),
    image({ id: 'completeImg', source: 'stamp_claimed', right: 40, y: 40 }),
  ]),
) {
  constructor() {
    super();
    const tomb = AdventureCtrl.getInstance();
    for (const one of [this.goBtn, this.getBtn]) CommonUtils.regUiClickEffect(one);
    this.goBtn.addEventListener(Touch.tap, () => tomb.closeTarAwardUi());
    this.getBtn.addEventListener(Touch.tap, () => this.data && tomb.send11084(this.data.num));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { desc, num, award, status } = this.data;
    this.descLab0.text = `${desc}(${AdventureCtrl.getInstance().getKillNum()}/${num})`;
    this.tabList.show(rewardsIn(award));
    this.goBtn.visible = status === 0;
    this.getBtn.visible = status === 1;
    this.completeImg.visible = status === 2;
  }
}

const AdventureTarAwardUiSkin = group({}, [
  group({ id: 'group', width: 680, height: 920, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('击杀奖励'),
    scroller({ id: 'itemScroll', x: 24, width: 632, top: 100, bottom: 34 }, [
      list({ id: 'itemArrayList', itemRenderer: AdventureTarAwardItemRenderer, layout: { gap: 4 } }),
    ]),
  ]),
]);

/** Chests for guards that were killed in this round. */
export class AdventureTarAwardUi extends skinned(dialog(AdventureCtrl, { grows: false }), AdventureTarAwardUiSkin) {
  private chests: readonly KillChestRow[] = [];

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(AdventureConst.SET_ADVENTURE_TARGET_AWARD_DATA, this.show, this);
    this.addDataEventListener(AdventureConst.UPDATE_ADVENTURE_TARGET_DATA, this.showStatus, this);
  }

  private show({ award, info }: TargetAwardData): void {
    this.chests = award;
    this.showStatus(info);
  }

  private showStatus(info: readonly AdventureKillTarget[]): void {
    const statusOf = (kills: number) => info.find(({ num }) => num === kills)?.status ?? 0;
    this.itemArrayList.refresh(this.chests.map((chest) => ({ ...chest, status: statusOf(chest.num) })));
  }
}
