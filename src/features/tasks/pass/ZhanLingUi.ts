import { buttonLooks } from '../../../core/kit/buttonLooks';
import {
  button,
  countdown,
  goldButton,
  group,
  helpButton,
  image,
  jadeButton,
  label,
  list,
  panel,
  progressBar,
  redDot,
  scroller,
} from '../../../core/kit/elements';
import { loadedPicture } from '../../../core/kit/loadedPicture';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import { PAGE_AREA } from '../../../core/views/SystemBaseWin';
import { ViewUiBase } from '../../../core/views/ViewUiBase';
import { removeTweens, tween } from '../../../engine/time/Tween';
import { row } from '../../../engine/ui/layouts';
import { SCROLL, type Scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { NetMgr } from '../../../net/NetMgr';
import { NProtoNum } from '../../../net/NProtoNum';
import { TipsCtrl } from '../../../player/tips/TipsCtrl';
import { rewardStrip } from '../../../player/widgets/RewardStrip';
import { AchieveConst } from '../AchieveConst';
import { AchieveCtrl } from '../AchieveCtrl';
import { PASS_LOOKS, PASS_PROMISE } from './passLooks';
import { ROW, ZhanLingRewardRenderer } from './ZhanLingRewardRenderer';

const { side, top, bottom } = PAGE_AREA;
const PASS_GROUND = { width: 672, height: 236 };
const COLUMNS = 44;
const FOOT = 124;
const LIST_TOP = top + PASS_GROUND.height + COLUMNS;
/** On the way to where the player goes on. */
const GLIDE = 700;
/** Every tenth level is shown ahead. */
const STEP = 10;
const LAST_STEP = 4;

const onPicture = { styleName: 'nameOnPicture', size: 19, x: 22 } as const;

const ZhanLingUiSkin = group({}, [
  group({ x: side, y: top, ...PASS_GROUND }, [
    image({ id: 'groundImg' }),
    image({ id: 'titleImg', x: 18, y: 18 }),
    helpButton({ id: 'helpBtn', x: 622, y: 10 }),
    label({ id: 'levelLabel', styleName: 'nameOnPicture', size: 25, x: 102, y: 36 }),
    progressBar({ id: 'bar', x: 20, y: 120, width: 250, height: 32 }),
    button({ id: 'addBtn', look: { up: 'btn_plus' }, x: 278, y: 112, width: 48, height: 48, touchMargin: 12 }),
    label({ id: 'timeLabel', ...onPicture, y: 168 }),
    countdown({ id: 'remainLabel', ...onPicture, y: 198 }),
    image({ id: 'promiseImg', x: 334, y: 104 }),
    image({ id: 'tokenImg', x: 560, y: 58 }),
    goldButton({ id: 'unlockBtn', look: buttonLooks.goldSmall, label: '解锁领取', x: 474, y: 160, width: 176, height: 64 }),
  ]),
  group({ x: side, y: top + PASS_GROUND.height, width: 672, height: COLUMNS }, [
    label({ styleName: 'name', size: 21, text: '等级', align: 'center', x: 0, y: 10, width: 110 }),
    label({ styleName: 'name', size: 21, text: '免费奖励', align: 'center', x: 120, y: 10, width: 170 }),
    label({ styleName: 'name', size: 21, text: '进阶奖励', align: 'center', x: 330, y: 10, width: 320 }),
  ]),
  scroller({ id: 'itemScroll', left: side, right: side, top: LIST_TOP, bottom: bottom + FOOT }, [
    list({ id: 'itemList', itemRenderer: ZhanLingRewardRenderer }),
  ]),
  group({ left: side, right: side, bottom, height: FOOT - 4 }, [
    panel({ source: 'panel_lacquer', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ styleName: 'nameOnDark', size: 21, text: '奖励预览', align: 'center', x: 70, y: 30, width: 100 }),
    label({ id: 'previewLabel', styleName: 'nameOnDark', size: 21, align: 'center', x: 70, y: 60, width: 100 }),
    rewardStrip({ id: 'preview', x: 178, y: 20, scale: 0.7, layout: row({ gap: 12 }) }),
    jadeButton({ id: 'claimBtn', label: '一键领取', x: 470, y: 24, width: 184 }),
    redDot({ id: 'claimRed', x: 634, y: 14, follows: AchieveConst.ZHAN_LING_RED_LEV_REWARD_PAGE }),
  ]),
]);

/** The road of fifty steps: what each gives for nothing, and what to those who have bought the advanced pass. */
export class ZhanLingUi extends skinned(ViewUiBase, ZhanLingUiSkin) {
  private readonly pass = AchieveCtrl.getInstance().pass;
  /** What the list was built for. */
  private shownFor = '';
  private milestone = 0;

  constructor() {
    super();
    this.follow(AchieveCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { pass } = this;
    this.bar.labelDisplay.styleName = 'count';
    this.addClick(this.addBtn, () => pass.openZhanLingBuyLevUi());
    this.addClick(this.unlockBtn, () => pass.openZhanLingAdvanceUi());
    this.addClick(this.claimBtn, () => NetMgr.getInstance().sendOnce(NProtoNum.S19127, {}));
    this.addClick(this.helpBtn, () => pass.kind && TipsCtrl.getInstance().showStringTips({ str: pass.kind.explain }));
    this.claimBtn.refusedWhen = () => !this.claimRed.visible;
    this.addObjEvtListener(this.itemScroll, SCROLL, this.showMilestone, this);
    this.addDataEventListener(AchieveConst.SET_ZHAN_LING_INFO_DATA, this.showSeason, this);
    this.addDataEventListener(AchieveConst.UPDATE_ZHAN_LING_REWARD_DATA, () => this.itemList.refresh(pass.levels), this);
    this.remainLabel.words = (left) =>
      left ? `剩余时间：<font color='#9dff83'>${CommonUtils.convertActivityTime(left)}</font>` : '活动已结束';
    this.showSeason();
    pass.checkTiShiHandler();
  }

  private showSeason(): void {
    const { season, isAdvanced, experience } = this.pass;
    if (!season) return;
    const look = PASS_LOOKS[season.id];
    this.groundImg.source = loadedPicture(look.windowGrounds[0]);
    this.promiseImg.source = loadedPicture(PASS_PROMISE);
    this.titleImg.source = look.title;
    this.tokenImg.source = look.token;
    CommonUtils.setComponentGray(this.tokenImg, isAdvanced);
    this.levelLabel.text = `战令等级：${season.lev}`;
    Object.assign(this.bar, experience);
    this.unlockBtn.label = isAdvanced ? '已解锁' : '解锁领取';
    this.unlockBtn.enabled = !isAdvanced;
    const day = (time: number) => `${new Date(time * 1000).getMonth() + 1}月${new Date(time * 1000).getDate()}日`;
    this.timeLabel.text = `活动时间：${day(season.start_time)}-${day(season.end_time)}`;
    this.remainLabel.run(season.end_time - NetMgr.getInstance().getTime());
    this.showLevels();
  }

  /** Another level, or the advanced pass, changes every row, and leads to where the player goes on. */
  private showLevels(): void {
    const { season, isAdvanced, levels, nextLevel } = this.pass;
    const shownFor = `${season!.lev} ${isAdvanced}`;
    if (!levels.length) return;
    this.itemList.refresh(levels);
    if (shownFor === this.shownFor) return;
    this.shownFor = shownFor;
    this.itemScroll.validateNow();
    const last = levels.length * ROW.height - this.itemScroll.height;
    removeTweens(this.itemScroll);
    tween<Scroller>(this.itemScroll).to({ scrollV: Math.min((nextLevel - 1) * ROW.height, last) }, GLIDE);
    this.showMilestone();
  }

  /** The next tenth level beyond what is in sight. */
  private showMilestone(): void {
    const seen = Math.floor((this.itemScroll.scrollV + this.itemScroll.height) / ROW.height);
    const milestone = STEP * (Math.min(Math.max(Math.floor(seen / STEP), 0), LAST_STEP) + 1);
    if (milestone === this.milestone) return;
    const level = this.pass.levels.find(({ lev }) => lev === milestone);
    if (!level) return;
    this.milestone = milestone;
    this.previewLabel.text = `（${milestone}）`;
    this.preview.show([...level.normal.slice(0, 1), ...level.special]);
  }
}
