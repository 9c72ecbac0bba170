import { backButton, group, image, label, redDot, remoteIcon } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { HUB_WIDTH } from '../../player/widgets/hubRoom';
import { HubUi } from '../../player/widgets/HubUi';
import { WarlordsKfConst } from '../warlords/WarlordsKfConst';
import { WarlordsKfCtrl } from '../warlords/WarlordsKfCtrl';
import { CrossFightConst, type CrossFightEntry } from './CrossFightConst';
import { CrossFightCtrl } from './CrossFightCtrl';

const HEIGHT = 430;
const SIZE = { width: HUB_WIDTH, height: HEIGHT };

/** A grey tick alone would look like one. */
const UNMET = 0.25;

const condition = <const Text extends string, const Tick extends string>(text: Text, tick: Tick, y: number) =>
  [
    image({ id: tick, source: 'gou', x: 18, y, width: 32, height: 32 }),
    label({ id: text, styleName: 'nameOnDark', size: 21, x: 60, y: y + 2 }),
  ] as const;

const CrossFightItemSkin = group(SIZE, [
  group({ id: 'itemGroup', ...SIZE, centred: true, touchEnabled: true }, [
    remoteIcon({ id: 'bgImg', ...SIZE }),
    group({ id: 'timeGroup', x: 32, bottom: 30, height: 46 }, [
      image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
      label({ id: 'timeLabel', styleName: 'nameOnDark', size: 22, x: 18, y: 8 }),
    ]),
    group({ id: 'conGroup', x: 32, bottom: 30, width: 330, height: 148, visible: false }, [
      image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
      label({ id: 'openLevLabel', styleName: 'nameOnDark', size: 24, colour: '#ffd25a', x: 20, y: 14 }),
      ...condition('conLab1', 'selectImg1', 54),
      ...condition('conLab2', 'selectImg2', 96),
    ]),
    redDot({ id: 'redImg', right: -4, top: -4 }),
  ]),
]);

/** A competition as a wide picture: what is missing to open it stands on it. */
class CrossFightItemRenderer extends skinned(ItemRenderer<CrossFightEntry>, CrossFightItemSkin) {
  constructor() {
    super();
    CommonUtils.regUiClickEffect(this.itemGroup, CommonUtils.scaleValue);
    this.itemGroup.addEventListener(Touch.tap, () => this.data && CrossFightCtrl.getInstance().clickItem(this.data));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { fin, cond1_txt, cond2_txt, bgImg, up_txt, down_txt } = this.data;
    const { isOpen, isWorldReady } = CrossFightCtrl.getInstance();
    const isUsable = fin === 1 && isOpen;
    const isLocked = fin === 1 && !isOpen;
    this.bgImg.icon = `crossFight/${bgImg}.png`;
    this.timeGroup.visible = !isLocked;
    this.timeLabel.text = !fin ? '敬请期待' : isOpen ? down_txt : '';
    this.timeGroup.width = this.timeLabel.width + 36;
    this.openLevLabel.text = isLocked ? up_txt : '';
    this.conGroup.visible = isLocked;
    this.conLab1.text = cond1_txt;
    this.conLab2.text = cond2_txt;
    this.conLab1.styleName = isWorldReady ? 'newfontStyle28' : 'nameOnDark';
    for (const part of [this.bgImg, this.timeLabel]) CommonUtils.setComponentGray(part, isUsable);
    // Whether there are enough servers nobody tells the client.
    for (const [tick, isMet] of [
      [this.selectImg1, isWorldReady],
      [this.selectImg2, false],
    ] as const) {
      CommonUtils.setComponentGray(tick, isMet);
      tick.alpha = isMet ? 1 : UNMET;
    }
    this.redImg.visible = isUsable && WarlordsKfCtrl.getInstance().getCurlModel().getActivityBtnRed();
  }
}

const CrossFightUiSkin = group({}, [backButton({ id: 'retBtn', x: 16, y: 134 })]);

/** What several servers fight out with each other. */
export class CrossFightUi extends skinned(HubUi, CrossFightUiSkin) {
  protected readonly room = { modes: 2, height: HEIGHT, top: 206, bottom: 172 };

  constructor() {
    super();
    this.follow(CrossFightCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.itemRenderer = CrossFightItemRenderer;
    this.addClick(this.retBtn, () => CrossFightCtrl.getInstance().closeCrossFight());
    this.addDataEventListener(CrossFightConst.SET_CROSSFIGHT_DATA, this.show, this);
    this.hear(WarlordsKfCtrl.getInstance(), WarlordsKfConst.UPDATE_WARLORDS_KF_RED_EVT, () =>
      this.show(CrossFightCtrl.getInstance().getDataList()),
    );
  }
}
