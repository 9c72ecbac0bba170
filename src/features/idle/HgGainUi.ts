import { closeHint, guideClose } from '../../core/kit/closeHint';
import { group, image, label } from '../../core/kit/elements';
import { ETurn } from '../../core/views/Turns';
import { popup } from '../../core/views/DialogUi';
import { Touch } from '../../engine/events/TouchEvent';
import { skinned } from '../../engine/ui/skin';
import { AwardGrid, awardScroll } from '../../player/rewards/AwardGrid';
import { bannerLight, bannerRibbon, unfold } from '../../player/rewards/banner';
import { levelBar, showLevelGain } from '../../player/rewards/levelGain';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import { HangupConst } from './HangupConst';
import { HangupCtrl } from './HangupCtrl';
import type { HgGain } from './hangupRecords';

const AWARDS_TOP = 250;
const BELOW = 30;
const TWO_ROWS = 320;

/** From the popup's lower edge to the middle of the words that say how it closes. */
const HINT = 36;

const HgGainUiSkin = group({}, [
  group(
    {
      id: 'group',
      width: 680,
      height: AWARDS_TOP + BELOW,
      horizontalCenter: 0,
      verticalCenter: 0,
      centred: true,
      touchEnabled: true,
    },
    [
      ...bannerLight,
      image({ source: 'panel_paper', left: 0, right: 0, top: 0, bottom: 0 }),
      label({ id: 'hgTime', styleName: 'name', size: 24, horizontalCenter: 0, y: 62 }),
      image({ id: 'tipsImage', horizontalCenter: 0, y: 98 }),
      group({ y: 142, width: 680, height: 100 }, levelBar),
      awardScroll(AWARDS_TOP),
      closeHint(),
      ...bannerRibbon,
    ],
  ),
  guideClose({ id: 'guideClose' }),
]);

/** What the chest or a quick fight has paid: the experience, then the goods one by one. */
export class HgGainUi extends skinned(popup(HangupCtrl), HgGainUiSkin) {
  override readonly holdsUp = ETurn.level;
  private readonly headSlot = new HeadSlot(this.head, true);
  private readonly awards = new AwardGrid(this.awardScroll, { most: TWO_ROWS });

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(HangupConst.UPDATE_GAIN_VIEW_EVT, this.setData, this);
    this.addObjEvtListener(this.guideClose, Touch.tap, this.close, this);
    unfold(this);
  }

  private setData(gain: HgGain): void {
    this.img1.source = gain.isHangup ? 'zz_art_gjsy' : 'zz_art_kszz';
    this.tipsImage.source = gain.isVip ? 'sys_bg_line6' : 'sys_bg_line8';
    this.hgTime.text = `作战时长 ${gain.timeContent}`;
    showLevelGain(this, this.headSlot, gain);
    const goods = gain.awardsInfo?.map(({ itemId, count }) => ({ base_id: itemId, num: count }));
    if (goods) this.group.height = AWARDS_TOP + this.awards.show(goods) + BELOW;
    this.guideClose.verticalCenter = this.group.height / 2 + HINT;
  }

  protected override close(): void {
    HangupCtrl.getInstance().closeGainView();
  }
}
