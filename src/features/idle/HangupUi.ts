import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { GlobalConst, EFunOpenLevel } from '../../common/global/GlobalConst';
import type { ItemDataConfig } from '../../common/tables/playerTables';
import type { AnimationNode } from '../../core/anim/AnimationNode';
import { clientTables } from '../../core/clientTables';
import { countdown, goldButton, group, image, jadeButton, label, panel, redDot, shape } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { ViewMgr } from '../../core/views/ViewMgr';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Node } from '../../engine/display/Node';
import { Touch } from '../../engine/events/TouchEvent';
import { removeTweens, tween } from '../../engine/time/Tween';
import { column, row } from '../../engine/ui/layouts';
import { type Skin, skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { CreateGiftConst } from '../../player/goals/CreateGiftConst';
import { CreateGiftCtrl } from '../../player/goals/CreateGiftCtrl';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { doors, openDoor } from '../../player/main/doors';
import { EActType, NCityConst } from '../../player/main/NCityConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { goodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';
import { RankType } from '../rank/RankConst';
import { RankCtrl } from '../rank/RankCtrl';
import { TravelConst } from '../travel/TravelConst';
import { TravelCtrl } from '../travel/TravelCtrl';
import { EHangupTimeType, EHgRedType, HangupConst } from './HangupConst';
import { HangupCtrl } from './HangupCtrl';
import type { HgIncomeInfo, HgStageProgress } from './hangupRecords';
import { travelQuestion } from './travelLimit';

/** The lower panel, measured from the window's end; the bottom bar covers its lower part. */
const PANEL = 466;
const PROGRESS = 672;
/** Below the chest's lock. */
const TIME_BAR = { x: 301, y: 77, width: 118, height: 22 };
const CHALLENGE = { x: 358, y: 236 };

enum EChest {
  farHeapLeft = 0,
  farHeapRight = 1,
  heapRight = 2,
  heapLeft = 3,
  coins = 4,
  opens = 5,
  rests = 6,
  glints = 7,
  burst = 8,
}

const CHEST_PLACES = [
  [200, 55],
  [535, 55],
  [414, 56],
  [249, 55],
  [363, 55],
  [375, 55],
  [375, 55],
  [365, 45],
  [350, -30],
];
/** What lies around the chest, and from which fullness on. */
const SHOWN_FROM: readonly [EChest, EHangupTimeType][] = [
  [EChest.glints, EHangupTimeType.one],
  [EChest.coins, EHangupTimeType.two],
  [EChest.heapRight, EHangupTimeType.three],
  [EChest.heapLeft, EHangupTimeType.three],
  [EChest.farHeapLeft, EHangupTimeType.four],
  [EChest.farHeapRight, EHangupTimeType.four],
];
const BURST_SCALE = 3;
const HOP = { wait: 200, height: 10, time: 150 };

const income = <const Icon extends string, const Id extends string>(icon: Icon, id: Id, name: string) =>
  group({ height: 34, layout: row({ gap: 6, align: 'middle' }) }, [
    image({ source: icon, width: 30, height: 30 }),
    label({ styleName: 'smallOnDark', text: name }),
    label({ id, styleName: 'number', size: 20 }),
  ]);

/** A round way to another window, with its name and perhaps a red dot. */
const way = <const Id extends string, const More extends readonly Skin[]>(id: Id, source: string, name: string, more: More) =>
  group({ id, width: 84, height: 96, centred: true, touchEnabled: true }, [
    image({ source, horizontalCenter: 0, y: 0, width: 72, height: 72 }),
    label({ styleName: 'nameOnPicture', size: 18, text: name, horizontalCenter: 0, y: 70 }),
    ...more,
  ]);
const dot = <const Id extends string>(id: Id) => redDot({ id, x: 58, y: -2 });

const HangupUiSkin = group({}, [
  group({ id: 'upGroup', left: 0, right: 0, top: 108, height: 130 }, [
    image({ source: 'panel_dark', left: 12, right: 12, top: 6, height: 78 }),
    label({ id: 'chapterName', styleName: 'nameOnDark', size: 22, x: 30, y: 18 }),
    label({ id: 'chapterProgram', styleName: 'number', size: 22, right: 30, y: 18 }),
    image({ source: 'bar_track_small', x: 24, y: 54, width: PROGRESS, height: 18 }),
    image({ id: 'chapterProgress', source: 'bar_gold_small', x: 24, y: 54, width: 0, height: 18 }),
    group({ id: 'guideGroup', right: 12, y: 98, layout: column({ gap: 10 }) }, [
      way('bossAwardBtn', 'hg_icon_award', '过关奖励', [dot('bossRedpoint')]),
      way('achieveActBtn', 'hg_icon_task', '日常任务', [
        redDot({ x: 58, y: -2, follows: NCityConst.CITY_SYSTEM_RED_ACT_BTN_ + EActType.achieveact }),
      ]),
      // The tutorial's pointer stands a little above the middle of it, and there is the picture.
      group({ id: 'travelGroup', width: 84, height: 146, centred: true, touchEnabled: false }, [
        group({ width: 84, height: 96, touchEnabled: true }, [
          image({ source: 'hg_dial_back', horizontalCenter: 0, width: 72, height: 72 }),
          image({ id: 'dial', source: 'hg_dial', horizontalCenter: 0, width: 72, height: 72 }),
          shape({ id: 'dialSector', horizontalCenter: 0, width: 72, height: 72 }),
          image({ source: 'tubiao_14', horizontalCenter: 0, y: 8, width: 44, height: 44 }),
          label({ id: 'value', styleName: 'count', size: 18, horizontalCenter: 0, y: 44 }),
          label({ styleName: 'nameOnPicture', size: 18, text: '游历', horizontalCenter: 0, y: 70 }),
          dot('red'),
        ]),
      ]),
    ]),
    group({ id: 'giftGroup', left: 12, y: 98, layout: column({ gap: 10 }) }, [
      way('rankBtn', 'hg_icon_rank', '征战榜', []),
      way('shiBtn', 'hg_icon_world', '世界等级', []),
      group({ id: 'createGiftGroup', width: 84, height: 96, touchEnabled: true, visible: false }, [
        goodsCell({ id: 'giftItem', scale: 0.6 }),
        countdown({ id: 'timeLab', horizontalCenter: 0, y: 70 }),
        dot('giftRed'),
      ]),
    ]),
  ]),
  group({ id: 'stageAwardGroup', left: 16, bottom: PANEL + 12, width: 100, height: 112, touchEnabled: true, visible: false }, [
    goodsCell({ id: 'stageAwardItem', x: 8, scale: 0.74 }),
    label({ id: 'stageAwardName', styleName: 'nameOnPicture', size: 20, horizontalCenter: 0, y: 86 }),
  ]),
  group({ id: 'downGroup', horizontalCenter: 0, bottom: 0, width: 720, height: PANEL }, [
    panel({ id: 'downBgBg', source: 'panel_lacquer', left: -4, right: -4, top: 84, bottom: -20 }),
    image({ id: 'downBg', source: 'line_gold', left: 24, right: 24, y: 180 }),
    group({ id: 'chestGroup' }),
    image({ id: 'timeBg', source: 'bar_track_small', ...TIME_BAR }),
    group({ id: 'timeProgram', x: TIME_BAR.x, y: TIME_BAR.y }, [
      image({ id: 'timeFill', source: 'bar_gold_small', width: TIME_BAR.width, height: TIME_BAR.height }),
    ]),
    group({ id: 'gainHgRect', x: 250, y: -30, width: 230, height: 130, touchEnabled: true }),
    label({ id: 'hgTimeLabel', styleName: 'count', size: 18, horizontalCenter: 0, y: TIME_BAR.y }),
    label({ id: 'stageName', styleName: 'smallOnDark', horizontalCenter: 0, y: 112 }),
    group({ horizontalCenter: 0, y: 142, layout: row({ gap: 20 }) }, [
      income('sys_attr_icon_levmax', 'roleExpLabel', '经验'),
      income('tubiao_13', 'heroExpLabel', '武将经验'),
      income('tubiao_4', 'coinLabel', '铜币'),
      income('tubiao_14', 'intelligenceLabel', '游历'),
    ]),
    group({ id: 'chanllageEftGroup' }),
    goldButton({ id: 'challengeBtn', label: '攻击城池', width: 260, height: 92, x: CHALLENGE.x - 130, y: CHALLENGE.y - 46 }),
    goldButton({
      id: 'chapterBtn',
      label: '进入下一章',
      width: 260,
      height: 92,
      x: CHALLENGE.x - 130,
      y: CHALLENGE.y - 46,
      visible: false,
    }),
    redDot({ id: 'chanllageRed', x: CHALLENGE.x + 104, y: CHALLENGE.y - 54 }),
    jadeButton({ id: 'quickBtn', label: '快速作战', width: 168, height: 76, x: 24, y: CHALLENGE.y - 38 }),
    redDot({ id: 'quickRedpoint', x: 168, y: CHALLENGE.y - 46 }),
    jadeButton({ id: 'hgChapterBtn', label: '章节', width: 168, height: 76, x: 528, y: CHALLENGE.y - 38 }),
    group({ id: 'txtGroup', horizontalCenter: 0, y: 283, visible: false }, [
      label({ styleName: 'smallOnDark', text: '连克数城，便有新去处' }),
    ]),
  ]),
]);

/** Between the fights: the land on which the squad roams, the chest that fills, and the next city. */
export class HangupUi extends skinned(ViewUiBase, HangupUiSkin) {
  private readonly stageAward = new ItemSlot(this.stageAwardItem, true);
  private readonly onlineGift = new ItemSlot(this.giftItem, true);
  private m_chanllageEffect: AnimationNode | undefined;
  private m_boxEffectGroup: readonly AnimationNode[] = [];
  private m_isShowGetEffect = false;

  constructor() {
    super();
    this.follow(HangupCtrl.getInstance());
    // The land below can be seen, and touched.
    this.touchEnabled = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.dial.mask = this.dialSector;
    const campaign = HangupCtrl.getInstance();
    const { awards, chapters, quickFight } = campaign;
    this.addClick(this.challengeBtn, () => campaign.challageStageBoss());
    this.addClick(this.quickBtn, () => quickFight.openQuickView());
    this.addClick(this.hgChapterBtn, () => chapters.openChapterView());
    this.addClick(this.chapterBtn, () => chapters.activeNextChapter());
    this.addClick(this.bossAwardBtn, () => awards.openBossAwardView());
    this.addClick(this.stageAwardGroup, () => awards.openBossAwardView());
    this.addClick(this.achieveActBtn, () => openDoor(doors.acts[EActType.achieveact]));
    this.addClick(this.rankBtn, () => RankCtrl.getInstance().showRankView(RankType.campagin));
    this.addClick(this.travelGroup, () => TravelCtrl.getInstance().openTravelViewWithOut());
    this.addClick(this.createGiftGroup, () => CreateGiftCtrl.getInstance().openCreateGiftUi());
    this.hear(CreateGiftCtrl.getInstance(), CreateGiftConst.SCMD_30110, this.showOnlineGift);
    this.timeLab.words = (left) => (left ? CommonUtils.getTimeFormat(left) : '可领取');
    this.showOnlineGift();
    this.addClick(this.shiBtn, () => TipsCtrl.getInstance().showWorldLevelTips(this.shiBtn.localToGlobal()));
    this.addObjEvtListener(this.gainHgRect, Touch.tap, this.claim, this);

    this.addDataEventListener(HangupConst.HANGUP_UI_SHOW_EVT, this.placeEffects, this);
    this.addDataEventListener(HangupConst.UPDATE_HG_INFO_EVT, this.showIncome, this);
    this.addDataEventListener(HangupConst.UPDATE_HG_TIME_EVT, this.showTime, this);
    this.addDataEventListener(HangupConst.UPDATE_CHANLLAGE_EVT, this.showChallenge, this);
    this.addDataEventListener(HangupConst.UPDATE_FIGHT_STAGE_INFO_EVT, this.showStage, this);
    this.addDataEventListener(HangupConst.UPDATE_STAGE_AWARD_EVT, this.showStageAward, this);
    this.addDataEventListener(HangupConst.STAGE_AWARD_VISIBLE_EVT, (isShown) => (this.stageAwardGroup.visible = isShown), this);
    const dots = [
      [HangupConst.UPDATE_QUICK_RED_POINT_EVT, this.quickRedpoint],
      [HangupConst.UPDATE_BOSS_RED_POINT_EVT, this.bossRedpoint],
      [HangupConst.CHANLLAGE_RED_EVT, this.chanllageRed],
    ] as const;
    for (const [event, mark] of dots) this.addDataEventListener(event, (isRed) => (mark.visible = isRed), this);
    this.hear(RoleCtrl.getInstance(), GlobalConst.update_role_data, this.showLevel);
    this.hear(RoleCtrl.getInstance(), GlobalConst.update_role_attribute, this.showLevel);
    this.hear(TravelCtrl.getInstance(), TravelConst.UPDATE_TRAVEL_VIEW_RED, this.showTravelRed);
    this.showTravelRed();
    this.showLevel();
  }

  private showTravelRed(): void {
    const isRed = TravelCtrl.getInstance().getCurlModel().travepl_red_flag;
    this.red.visible = isRed;
    HangupCtrl.getInstance().setHgRedVisible(EHgRedType.travel, isRed);
  }

  /** What the player's level opens, and how much travel he has. */
  private showLevel(): void {
    const role = RoleCtrl.getInstance().getRoleInfo();
    if (!role) return;
    const { lev, travel } = role;
    const gates = [
      [this.rankBtn, EFunOpenLevel.rank],
      [this.achieveActBtn, EFunOpenLevel.dailyTask],
      [this.bossAwardBtn, EFunOpenLevel.passAward],
      [this.shiBtn, EFunOpenLevel.shijieLevel],
    ] as const;
    for (const [button, level] of gates) button.visible = button.includeInLayout = lev >= level;
    this.txtGroup.visible = lev === EFunOpenLevel.dailyTask - 1;
    this.value.text = travel;
    this.dialSector.sector = { from: 0, to: Math.floor(360 * Math.min(travel / TravelConst.MAX_TRAVEL_VALUE, 1)) };
  }

  /** What time online brings next, and when. */
  private showOnlineGift(): void {
    const gifts = CreateGiftCtrl.getInstance().getCurlModel();
    const { next } = gifts;
    const reward = next && PropsCtrl.getInstance().getRewardVo(next.award['0']);
    this.createGiftGroup.visible = this.createGiftGroup.includeInLayout = reward !== undefined && reward !== null;
    const isDue = next !== undefined && gifts.isDue(next.id);
    this.giftRed.visible = isDue;
    HangupCtrl.getInstance().setHgRedVisible(EHgRedType.online, isDue);
    if (!next || !reward) return;
    this.onlineGift.updateData(reward);
    if (isDue) this.onlineGift.playEff();
    const seconds = gifts.secondsUntil(next.id) ?? 0;
    this.timeLab.styleName = seconds ? 'newfontStyle4' : 'newfontStyle81';
    this.timeLab.run(seconds, seconds ? () => this.showOnlineGift() : undefined);
  }

  // ---- The stage

  private showStage(title: string, { content, precent }: HgStageProgress, caption: string): void {
    this.chapterName.text = title;
    this.chapterProgram.text = content;
    this.chapterProgress.width = Math.floor(PROGRESS * precent);
    this.stageName.text = caption;
  }

  private showIncome({ roleExp, heroExp, coinCount, intelligence }: HgIncomeInfo): void {
    this.roleExpLabel.text = `${roleExp}/m`;
    this.heroExpLabel.text = `${heroExp}/m`;
    this.coinLabel.text = `${coinCount}/m`;
    this.intelligenceLabel.text = `${intelligence}/m`;
  }

  private showChallenge(isChapterWaiting: boolean, text: string, isCooling: boolean, canAttack: boolean): void {
    this.chapterBtn.visible = isChapterWaiting;
    this.challengeBtn.visible = !isChapterWaiting;
    if (this.m_chanllageEffect) this.m_chanllageEffect.visible = isChapterWaiting || canAttack;
    if (isChapterWaiting) return;
    this.challengeBtn.label = text;
    this.challengeBtn.enabled = !isCooling;
    this.challengeBtn.refusedWhen = () => !canAttack;
  }

  private showStageAward(goods: ItemDataConfig, count: number, progress: string, canClaim: boolean): void {
    this.stageAward.updateData([], goods, false);
    this.stageAward.setNum(count);
    if (canClaim) this.stageAward.playEff();
    this.stageAwardName.text = progress;
  }

  // ---- The chest

  private placeEffects(challenge: AnimationNode | undefined, chest: readonly AnimationNode[]): void {
    this.m_chanllageEffect = challenge;
    if (challenge) {
      challenge.moveTo(CHALLENGE.x, CHALLENGE.y);
      this.chanllageEftGroup.addChild(challenge).playAni(-1);
    }
    this.m_boxEffectGroup = chest;
    chest.forEach((effect, i) => {
      const [x, y] = CHEST_PLACES[i];
      effect.moveTo(x, y);
      if (i === EChest.burst) effect.scale = BURST_SCALE;
      this.chestGroup.addChild(effect);
      effect.playAni(-1);
      effect.visible = false;
    });
    chest[EChest.opens]?.setBackFun(() => this.executeGetHgAwards());
  }

  private showTime(time: string, share: number, fullness: EHangupTimeType): void {
    this.hgTimeLabel.text = time;
    this.timeProgram.clipRect = { x: 0, y: 0, width: Math.floor(TIME_BAR.width * share), height: TIME_BAR.height };
    if (this.m_isShowGetEffect || !this.m_boxEffectGroup.length) return;
    for (const effect of this.m_boxEffectGroup) effect.visible = false;
    this.m_boxEffectGroup[EChest.rests].visible = true;
    for (const [part, from] of SHOWN_FROM) this.m_boxEffectGroup[part].visible = fullness >= from;
  }

  private claim(): void {
    const campaign = HangupCtrl.getInstance();
    if (this.m_isShowGetEffect || NetMgr.getInstance().isAwaited(NProtoNum.S14103)) return;
    if (campaign.ischanllaging) {
      ViewMgr.getInstance().showTips('正在攻城中');
      return;
    }
    const stage = campaign.getCurlModel().getStageData(campaign.getCurStage());
    if (!stage) return;
    const travel = RoleCtrl.getInstance().getRoleInfo()?.travel ?? 0;
    const minutes = Math.floor(campaign.getGgTime() / 60);
    // A guide's hand would point at the chest behind the question.
    if (stage.pm_info * minutes + travel > TravelConst.MAX_TRAVEL_VALUE && !clientTables().isGuiding()) {
      const words = '领取后超出上限部分将损失，是否确认领取？';
      const again = () => this.claim();
      AlertCtrl.getInstance().showAlert(travelQuestion(travel, words, again, () => this.hgGetBtnClick()));
    } else this.hgGetBtnClick();
  }

  /** The chest opens; what was in it is asked for when it stands open. */
  private hgGetBtnClick(): void {
    const chest = this.m_boxEffectGroup;
    if (!chest.length) {
      HangupCtrl.getInstance().reqGetHangupAwards();
      return;
    }
    this.m_isShowGetEffect = true;
    chest[EChest.rests].visible = chest[EChest.glints].visible = false;
    chest[EChest.opens].visible = true;
    chest[EChest.opens].playAni(1);
    for (const heap of chest.slice(EChest.farHeapLeft, EChest.coins + 1)) {
      if (!heap.visible) continue;
      const { y } = heap;
      tween<Node>(heap)
        .wait(HOP.wait)
        .to({ y: y - HOP.height }, HOP.time)
        .to({ y }, HOP.time);
    }
    if (!chest[EChest.coins].visible) return;
    chest[EChest.burst].visible = true;
    chest[EChest.burst].playAni(1);
  }

  private executeGetHgAwards(): void {
    if (!this.m_isShowGetEffect) return;
    const chest = this.m_boxEffectGroup;
    chest[EChest.rests].visible = chest[EChest.glints].visible = true;
    chest[EChest.burst].visible = chest[EChest.opens].visible = false;
    this.m_isShowGetEffect = false;
    HangupCtrl.getInstance().reqGetHangupAwards();
  }

  /** Whoever leaves while the chest opens gets what is in it. The animations wait for the next screen. */
  override onDestroy(): void {
    this.executeGetHgAwards();
    for (const effect of [...this.m_boxEffectGroup, this.m_chanllageEffect]) {
      if (!effect) continue;
      removeTweens(effect);
      effect.setBackFun(undefined);
      effect.parent?.removeChild(effect);
    }
    this.m_boxEffectGroup = [];
    super.onDestroy();
  }
}
