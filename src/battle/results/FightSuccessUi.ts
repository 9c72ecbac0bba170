import { group, image, jadeButton, label, progressBar, scroller } from '../../core/kit/elements';
import { Schedule } from '../../core/Schedule';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { removeTweens, tween } from '../../engine/time/Tween';
import type { ProgressBar } from '../../engine/ui/ProgressBar';
import type { Scroller } from '../../engine/ui/Scroller';
import { skinned } from '../../engine/ui/skin';
import { BackpackGetArwardItem } from '../../player/rewards/BackpackGetArwardItem';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { headCell } from '../../player/widgets/headCell';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import { type FightAward, FightConst, type FightSuccessInfo } from '../FightConst';
import { FightCtrl } from '../FightCtrl';
import { showVictory, victoryWord } from './victoryShow';

/** In milliseconds. */
const BAR_TIME = { before: 300, grow: 300, full: 50 };
const AWARD_TIME = { first: 400, next: 200, scrollDelay: 50, scroll: 100 };
/** Where the middles of the rewards stand. */
const GRID = { columns: 4, left: 68, top: 79, width: 137, height: 160 };
/** With several rows the last one is seen whole, and how the one above it ends. */
const AWARDS = { top: 560, most: 263 };
const BUTTONS = 126;

const FightSuccessUiSkin = group({}, [
  group({ id: 'bgGroup', width: 720, height: AWARDS.top + BUTTONS, horizontalCenter: 0, verticalCenter: 0 }, [
    image({ source: 'panel_paper', left: 30, right: 30, top: 380, bottom: 0 }),
    victoryWord,
    group({ id: 'levelGroup', width: 720, height: AWARDS.top, visible: false }, [
      headCell({ id: 'head', x: 50, y: 448 }),
      label({ id: 'lvText', styleName: 'name', x: 161, y: 456 }),
      progressBar({
        id: 'lvProgress',
        track: 'bar_track_small',
        fill: 'bar_gold_small',
        inset: 4,
        x: 161,
        y: 493,
        width: 322,
        height: 20,
      }),
      label({ id: 'lvPrecentText', styleName: 'bodySmall', x: 494, y: 491, width: 160, height: 26, fits: true }),
    ]),
    image({ id: 'hurtBgImg', source: 'panel_inset', x: 70, y: 460, width: 580, height: 70, visible: false }),
    label({ id: 'hurtFontImg', styleName: 'name', text: '造成伤害', x: 190, y: 480, visible: false }),
    label({ id: 'hurtBmLab', styleName: 'numberOnPaper', colour: '#b32a1e', size: 32, x: 320, y: 475, visible: false }),
    label({ id: 'descLab', styleName: 'heading', text: '获得奖励', horizontalCenter: 0, y: 477, visible: false }),
    scroller({ id: 'awardScroll', bounces: false, horizontalCenter: 0, y: AWARDS.top, width: 548, height: 0 }, [
      group({ id: 'awardGroup', width: 548 }),
    ]),
    jadeButton({ id: 'countBtn', label: '统计', horizontalCenter: -120, bottom: 30 }),
    jadeButton({ id: 'replayBtn', label: '回放', horizontalCenter: 120, bottom: 30 }),
    label({ styleName: 'smallOnDark', text: '点击空白处关闭', horizontalCenter: 0, bottom: -40 }),
  ]),
]);

/** A fight has been won: celebrates it, and shows what it has brought. A tap beside its buttons closes it. */
export class FightSuccessUi extends skinned(ViewUiBase, FightSuccessUiSkin) {
  private readonly headSlot = new HeadSlot(this.head, true);
  private awards: BackpackGetArwardItem[] = [];
  /** How many of them have appeared. */
  private index = 0;
  private nextStep = 0;

  constructor() {
    super();
    this.follow(FightCtrl.getInstance());
    this.isMainDown = false;
    this.showMask(true);
    this.setMaskClickFunc(() => FightCtrl.getInstance().closeFightResultView());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const fights = FightCtrl.getInstance();
    this.addClick(this.countBtn, () => fights.showFightCountUi());
    this.addClick(this.replayBtn, () => fights.replayCurRoundFight());
    this.addDataEventListener(FightConst.UPDATE_SUCCESS_RESULT_EVT, this.showLevel, this);
    this.addDataEventListener(FightConst.UPDATE_GUILD_DUNGEON_SUCCESS_RESULT_EVT, this.showHurt, this);
    this.addDataEventListener(FightConst.UPDATE_EXPEDITION_SUCCESS_RESULT_EVT, this.showExpedition, this);
    showVictory(this.bgGroup, this.winBg);
  }

  // ---- The three forms

  private showParts(shown: { level?: boolean; hurt?: boolean; desc?: boolean }, { awardsInfo }: FightSuccessInfo): void {
    const { level = false, hurt = false, desc = false } = shown;
    this.levelGroup.visible = level;
    this.hurtFontImg.visible = this.hurtBmLab.visible = hurt;
    this.descLab.visible = desc;
    this.hurtBgImg.visible = hurt || desc;
    if (awardsInfo) this.showAward(awardsInfo);
  }

  private showHurt(info: FightSuccessInfo): void {
    this.showParts({ hurt: true }, info);
    if (info.hurt) this.hurtBmLab.text = info.hurt.dataStr;
  }

  private showExpedition(info: FightSuccessInfo): void {
    this.showParts({ desc: true }, info);
  }

  private showLevel(info: FightSuccessInfo): void {
    this.showParts({ level: true }, info);
    const { lv = 0, lastCurExp = 0, lastMaxExp = 0 } = info;
    const [exp, most] = [info.curExp?.dataNum ?? 0, info.maxExp?.dataNum ?? 0];
    this.lvText.text = `${lv}级`;
    this.lvPrecentText.text = `${exp}/${most}`;
    const role = RoleCtrl.getInstance().getRoleInfo();
    if (role) {
      this.headSlot.updateData({ role_id: role.rid, lev: role.lev, looks: role.looks });
      this.headSlot.updateVip(role.vip_lev);
    }

    const bar = this.lvProgress;
    removeTweens(bar);
    bar.labelFunction = undefined;
    bar.maximum = most;
    bar.value = lastMaxExp ? (lastCurExp / lastMaxExp) * most : lastCurExp;
    const growing = tween<ProgressBar>(bar).wait(BAR_TIME.before);
    // A level was gained: it runs full and begins again.
    if (lastMaxExp) growing.to({ value: most }, BAR_TIME.grow).wait(BAR_TIME.full).to({ value: 0 }, 0);
    growing.to({ value: exp }, BAR_TIME.grow);
  }

  // ---- Rewards

  private showAward(awards: readonly FightAward[]): void {
    this.clearAwards();
    this.awards = awards.map(({ itemId, count }, i) => {
      const award = this.awardGroup.addChild(new BackpackGetArwardItem({ base_id: itemId, num: count }));
      award.setPos(GRID.left + (i % GRID.columns) * GRID.width, GRID.top + Math.floor(i / GRID.columns) * GRID.height);
      return award;
    });
    this.awardGroup.height = Math.ceil(awards.length / GRID.columns) * GRID.height;
    this.awardScroll.height = Math.min(this.awardGroup.height, AWARDS.most);
    this.awardScroll.scrollToTop();
    this.bgGroup.height = AWARDS.top + this.awardScroll.height + BUTTONS;
    this.stepLater(AWARD_TIME.first);
  }

  private stepLater(delay: number): void {
    this.nextStep = Schedule.getInstance().onceCall(delay, this.playerActionFunc, this);
  }

  /** The next reward appears. */
  private playerActionFunc(): void {
    const award = this.awards[this.index];
    if (!award) return;
    if (this.index && this.index % GRID.columns === 0) {
      const scrollV = GRID.height * (this.index / GRID.columns - 1) + (GRID.height * 2 - AWARDS.most);
      tween<Scroller>(this.awardScroll).wait(AWARD_TIME.scrollDelay).to({ scrollV }, AWARD_TIME.scroll);
    }
    award.startTween();
    this.index++;
    this.stepLater(AWARD_TIME.next);
  }

  private clearAwards(): void {
    Schedule.getInstance().removeTimesCall(this.nextStep);
    removeTweens(this.awardScroll);
    for (const award of this.awards) award.destroy();
    this.awards = [];
    this.index = 0;
  }

  override onDestroy(): void {
    super.onDestroy();
    removeTweens(this.lvProgress);
    this.clearAwards();
  }
}
