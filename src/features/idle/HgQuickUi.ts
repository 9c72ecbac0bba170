import { closeHint } from '../../core/kit/closeHint';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, helpButton, image, label, scroller } from '../../core/kit/elements';
import { ETurn } from '../../core/views/Turns';
import { dialog } from '../../core/views/DialogUi';
import { Touch } from '../../engine/events/TouchEvent';
import { row, tiles } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { price } from '../../player/widgets/Price';
import { rewardStrip } from '../../player/widgets/RewardStrip';
import { HangupConst } from './HangupConst';
import { HangupCtrl } from './HangupCtrl';
import type { HgQuickBaseData, HgQuickCountData } from './hangupRecords';

const HgQuickUiSkin = group({}, [
  group({ id: 'bgGroup', width: 640, height: 620, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('快速作战'),
    image({ source: 'qf_banner', horizontalCenter: 0, y: 92, width: 580, height: 120 }),
    label({ styleName: 'nameOnPicture', size: 26, text: '立即获得2小时挂机奖励', horizontalCenter: 0, y: 136 }),
    image({ id: 'huodongImg', source: 'sash_double', x: 30, y: 92, visible: false }),
    helpButton({ id: 'describeBtn', right: 40, y: 100 }),
    group({ horizontalCenter: 0, y: 222, height: 30, layout: row({ gap: 8, align: 'middle' }) }, [
      label({ styleName: 'body', text: '快速作战特权' }),
      label({ id: 'desText' }),
      label({
        id: 'goText',
        styleName: 'newfontStyle19',
        runs: [{ text: '前往激活', underline: true }],
        verticalAlign: 'middle',
        height: 54,
        touchEnabled: true,
      }),
    ]),
    label({ styleName: 'heading', text: '可能获得', horizontalCenter: 0, y: 262 }),
    scroller({ id: 'scroll', x: 54, y: 304, width: 540, height: 132 }, [
      rewardStrip({ id: 'awardGroup', layout: tiles({ columns: 4, gapX: 23, gapY: 16 }) }),
    ]),
    group({ id: 'speedGroup', horizontalCenter: 0, y: 450, height: 30, layout: row({ gap: 6, align: 'middle' }) }, [
      label({ styleName: 'body', text: '今日可购买' }),
      label({ id: 'payText', styleName: 'numberOnPaper', size: 24 }),
    ]),
    label({ id: 'freeText', styleName: 'name', text: '本次免费', colour: '#2f7a2a', horizontalCenter: 0, y: 450 }),
    group({ id: 'quickBtnGroup', horizontalCenter: 0, y: 500, width: 260, height: 84, centred: true, touchEnabled: true }, [
      goldButton({ id: 'face', width: 260, height: 84 }),
      group(
        { id: 'speedQuickGroup', horizontalCenter: 0, verticalCenter: 0, height: 40, layout: row({ gap: 6, align: 'middle' }) },
        [image({ source: 'tubiao_2', width: 36, height: 36 }), price({ id: 'useText', styleName: 'buttonGold', size: 28 })],
      ),
    ]),
    group({ id: 'guideClose', width: 212, height: 40, horizontalCenter: 0, bottom: -56, touchEnabled: true, visible: false }, [
      closeHint({ bottom: 0 }),
    ]),
  ]),
]);

/** The income of two hours at once: free, for gold, or over for today. */
export class HgQuickUi extends skinned(dialog(HangupCtrl, { isMainDown: false, grows: false }), HgQuickUiSkin) {
  override readonly holdsUp = ETurn.guide;
  constructor() {
    super();
    this.setTweenObject(this.bgGroup);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { quickFight } = HangupCtrl.getInstance();
    this.addObjEvtListener(this.guideClose, Touch.tap, this.onHide, this);
    this.addClick(this.quickBtnGroup, () => quickFight.reqGetWipeoutAwards());
    this.face.refusedWhen = () => this.useText.isShort;
    this.addClick(this.goText, () => quickFight.goToPrivileges());
    this.addClick(this.describeBtn, () => quickFight.quickDescribeShow());
    this.addDataEventListener(HangupConst.UPDATE_QUICK_BASE_EVT, this.setBase, this);
    this.addDataEventListener(HangupConst.UPDATE_QUICK_CHALLAGE_EVT, this.setCount, this);
  }

  private setBase({ isDouble, isActive, awardsInfo }: HgQuickBaseData): void {
    this.huodongImg.visible = isDouble;
    this.desText.styleName = isActive ? 'newfontStyle19' : 'newfontStyle41';
    this.goText.visible = this.goText.includeInLayout = !isActive;
    this.desText.text = isActive ? '（特权已激活）' : '（特权未激活）';
    this.awardGroup.show(awardsInfo);
  }

  private setCount({ isFree, content = '', isOver = false, isActive = false, spend = 0 }: HgQuickCountData): void {
    const isPaid = !isFree && !isOver;
    this.freeText.visible = isFree;
    this.speedGroup.visible = !isFree;
    this.payText.text = content;
    this.speedQuickGroup.visible = isPaid;
    this.useText.ask(spend, PropsConst.BASE_ID_GOLD);
    this.face.label = isPaid ? '' : isOver && !isActive ? '前往激活' : '快速作战';
  }
}
