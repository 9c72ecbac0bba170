import { playEffect } from '../../common/global/playEffect';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { countdown, group, image, label, progressBar } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { goodsCell } from '../../player/widgets/goodsCell';
import { price } from '../../player/widgets/Price';
import { priceButton } from '../../player/widgets/PriceButton';
import { SlotRenderer } from '../../player/widgets/SlotRenderer';
import { TravelCtrl } from './TravelCtrl';
import type { TravelEvent } from './travelRecords';

const LETTER = { width: 316, height: 228 };
/** What stands beside the reward. */
const SIDE = { x: 128, width: 174 };
const SEAL_FLASH = 1_000_057;

const TravelItemSkin = group(LETTER, [
  image({ id: 'letterImg', source: 'yl_letter', left: 0, right: 0, top: 0, bottom: 0 }),
  image({ id: 'rareImg', x: 10, y: 10 }),
  label({ id: 'titleLab', styleName: 'name', wraps: false, fits: true, x: 92, y: 20, width: 208, height: 32 }),
  goodsCell({ id: 'item', x: 18, y: 100, scale: 0.92 }),
  label({ id: 'txtLab', styleName: 'bodySmall', align: 'center', ...SIDE, y: 68 }),
  group({ id: 'costGroup', ...SIDE, y: 98, height: 36, layout: row({ gap: 4, align: 'middle', justify: 'middle' }) }, [
    image({ source: 'tubiao_14', width: 36, height: 36 }),
    price({ id: 'costLab', styleName: 'numberOnPaper', size: 24 }),
  ]),
  progressBar({ id: 'timeProgress', ...SIDE, y: 102, height: 28 }),
  countdown({ id: 'timeLab', styleName: 'count', size: 19, align: 'center', ...SIDE, y: 103 }),
  label({ id: 'doneLab', styleName: 'newfontStyle19', text: '满载而归', align: 'center', ...SIDE, y: 104 }),
  priceButton({ id: 'excuteBtn', ...SIDE, y: 142, height: 66 }),
  group({ id: 'sealGroup', x: 48, y: 42, width: 0, height: 0 }),
]);

/** A letter on the table: what happens somewhere, what it brings, and who is on the way. */
export class TravelItem extends skinned(SlotRenderer<TravelEvent>, TravelItemSkin) {
  private readonly travel = TravelCtrl.getInstance();

  constructor() {
    super();
    this.timeProgress.labelFunction = undefined;
    this.excuteBtn.addEventListener(Touch.tap, () => this.act());
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const model = this.travel.getCurlModel();
    const [reward] = this.data.item_list;
    this.titleLab.text = model.getEventConfigByBaseId(this.data.base_id)?.event_name ?? '';
    this.rareImg.source = `yl_pic_pinzhi${model.rarityOf(this.data)?.rare_id ?? 1}`;
    this.slot.updateData(reward);
    this.slot.setNum(reward?.num ?? 0);
    this.showState();
  }

  private get secondsLeft(): number {
    return this.data ? this.travel.getCurlModel().secondsLeft(this.data) : 0;
  }

  private showState(): void {
    const { data, excuteBtn, secondsLeft: left } = this;
    if (!data) return;
    const isAway = data.finish_time > 0;
    const isBack = isAway && left <= 0;
    this.costGroup.visible = !isAway;
    this.txtLab.text = isBack ? '' : isAway ? '剩余时间' : '消耗：';
    this.timeProgress.visible = this.timeLab.visible = isAway && !isBack;
    this.doneLab.visible = isBack;
    excuteBtn.look = isBack ? buttonLooks.gold : isAway ? buttonLooks.red : buttonLooks.jade;
    this.timeLab.halt();
    if (!isAway) {
      this.costLab.ask(this.travel.priceOf(data), PropsConst.BASE_ID_TRAVEL);
      excuteBtn.showWords('派遣');
    } else if (isBack) excuteBtn.showWords('完成');
    else this.showTime(left);
  }

  private showTime(left: number): void {
    const whole = 60 * (this.travel.getCurlModel().rarityOf(this.data!)?.time ?? 0);
    this.timeProgress.maximum = whole;
    this.timeLab.words = (seconds) => {
      this.timeProgress.value = whole - seconds;
      this.showSpeedUp(seconds);
      return CommonUtils.getTimeFormat(seconds);
    };
    this.timeLab.run(left, () => this.showState());
  }

  /** The shorter the way home, the less it costs. */
  private showSpeedUp(seconds: number): void {
    const cost = this.travel.getCurlModel().getCostByTime(seconds);
    if (cost) this.excuteBtn.showPrice('tubiao_2', cost, PropsConst.BASE_ID_GOLD, '加速');
    else this.excuteBtn.showWords('免费加速');
  }

  private act(): void {
    if (!this.data) return;
    if (this.data.finish_time) this.travel.send30203(this.data.id);
    else this.travel.openDispatch(this.data);
  }

  /** The letter is sealed: its heroes are on the way. */
  seal(): void {
    this.sealGroup.destroyChildren();
    playEffect(this.sealGroup, SEAL_FLASH);
  }
}
