import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, jadeButton, label, list, scroller } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { getTarget, type GuideStep } from '../../core/views/GuideStep';
import type { Node } from '../../engine/display/Node';
import { Touch } from '../../engine/events/TouchEvent';
import { Collection } from '../../engine/ui/Collection';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { goodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';
import { HangupConst } from './HangupConst';
import { HangupCtrl } from './HangupCtrl';
import type { HgBossAwardEntry } from './hangupRecords';

const WIDTH = 628;
const SCALE = 0.8;

const HgBossItemSkin = group({ width: WIDTH, height: 164 }, [
  image({ source: 'panel_inset', left: 0, right: 0, top: 0, height: 154 }),
  label({ id: 'stageName', styleName: 'name', size: 22, x: 22, y: 12 }),
  label({ id: 'stageContent', styleName: 'bodySmall', right: 22, y: 14 }),
  group({ x: 20, y: 48, layout: row({ gap: 10 }) }, [
    goodsCell({ id: 'item0', scale: SCALE }),
    goodsCell({ id: 'item1', scale: SCALE }),
    goodsCell({ id: 'item2', scale: SCALE }),
  ]),
  jadeButton({ id: 'goBtn', label: '前往', width: 150, right: 20, y: 60 }),
  goldButton({ id: 'gainBtn', label: '领取', width: 150, right: 20, y: 60 }),
  image({ id: 'gainImage', source: 'stamp_claimed', right: 36, y: 56 }),
]);

/** What one city is worth once it has been taken. */
export class HgBossItemRender extends skinned(ItemRenderer<HgBossAwardEntry>, HgBossItemSkin) {
  private readonly m_slots = [this.item0, this.item1, this.item2].map((cell) => new ItemSlot(cell));

  constructor() {
    super();
    const { awards } = HangupCtrl.getInstance();
    this.goBtn.addEventListener(Touch.tap, () => awards.closeBossAwardView());
    this.gainBtn.addEventListener(Touch.tap, () => this.data && awards.reqGetStageAwards(this.data.stageId));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { stageName, stageContent, itemData, isPass, isGain } = this.data;
    this.stageName.text = stageName;
    this.stageContent.text = stageContent;
    this.m_slots.forEach((slot, i) => {
      slot.updateData(itemData[i] && [], itemData[i]?.data);
      slot.setNum(itemData[i]?.count ?? 0);
    });
    this.gainImage.visible = isGain;
    this.gainBtn.visible = isPass && !isGain;
    this.goBtn.visible = !isPass;
  }
}

const HgBossAwardUiSkin = group({}, [
  group({ id: 'group', width: 680, height: 860, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('过关奖励'),
    scroller({ id: 'itemScroll', left: 26, right: 26, top: 100, bottom: 34 }, [
      list({ id: 'itemList', itemRenderer: HgBossItemRender }),
    ]),
  ]),
]);

/** Awards that certain cities bring, once each. */
export class HgBossAwardUi extends skinned(dialog(HangupCtrl), HgBossAwardUiSkin) {
  private readonly rows = new Collection<HgBossAwardEntry>();

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.dataProvider = this.rows;
    this.addDataEventListener(HangupConst.UPDATE_BOSS_VIEW_EVT, (rows) => (this.rows.source = [...rows]), this);
    this.addDataEventListener(HangupConst.UPDATE_BOSS_ITEM_STATUS_EVT, this.markClaimed, this);
  }

  /** A row's button is the first row's. */
  override guideTarget(step: GuideStep): Node | undefined {
    return getTarget(step, this.itemList.getRenderer(0)) ?? super.guideTarget(step);
  }

  /** The row keeps its place while the window is open. */
  private markClaimed(stageId: number): void {
    const entry = this.rows.source.find((one) => one.stageId === stageId);
    if (entry) entry.isGain = true;
    this.rows.refresh();
  }
}
