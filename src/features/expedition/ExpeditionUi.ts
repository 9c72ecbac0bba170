import { playEffect } from '../../common/global/playEffect';
import type { AnimationNode } from '../../core/anim/AnimationNode';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { backButton, group, helpButton, image, jadeButton, label, list, redDot, scroller } from '../../core/kit/elements';
import { loadedPicture } from '../../core/kit/loadedPicture';
import { ViewMgr } from '../../core/views/ViewMgr';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { embattleHelpType } from '../../battle/formation/EmbattleConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import { boxGoods } from '../../player/rewards/boxGoods';
import { ShopConst } from '../shops/ShopConst';
import { ShopCtrl } from '../shops/ShopCtrl';
import { EndlessTrialConst } from '../trial/EndlessTrialConst';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { EndlessTrialCtrl } from '../trial/EndlessTrialCtrl';
import { BLESSINGS } from './blessings';
import { blessing } from './BlessingCount';
import { ExpeditionConst } from './ExpeditionConst';
import { ExpeditionCtrl, RIVER } from './ExpeditionCtrl';
import { ExpeditionItemUi, REACH } from './ExpeditionItemUi';
import { EXPEDITION_RULES } from './expeditionRules';

const DIFFICULTIES = ['普通', '困难', '地狱'];
/** The chests stand behind these stages; what waits in them glows. */
const BOXES = [
  { stage: 3, kind: 1, light: 1_000_007 },
  { stage: 6, kind: 1, light: 1_000_007 },
  { stage: 9, kind: 3, light: 1_000_008 },
  { stage: 12, kind: 3, light: 1_000_008 },
  { stage: 15, kind: 5, light: 1_000_009 },
];
const BAR = { x: 43, width: 610 };
const BOX = 78;
const LAST = 15;

const BoxSkin = group({ width: BOX, height: BOX, touchEnabled: true }, [
  image({ id: 'boxImg', width: BOX, height: BOX }),
  label({ id: 'stageLab', styleName: 'count', size: 18, horizontalCenter: 0, y: BOX - 22 }),
]);

class Box extends skinned(Group, BoxSkin) {
  private light: AnimationNode | undefined;

  show({ stage, kind, light }: (typeof BOXES)[number], isOpen: boolean, isWaiting: boolean): void {
    this.stageLab.text = stage;
    this.boxImg.source = `sys_icon_qdbx${isOpen ? kind + 1 : kind}`;
    this.boxImg.visible = !isWaiting;
    if (isWaiting && !this.light) {
      this.light = playEffect(this, light, { count: -1, scale: BOX / 90 });
      this.light?.moveTo(BOX / 2, BOX / 2);
      this.addChild(this.stageLab);
    } else if (!isWaiting) {
      this.light?.destroy();
      this.light = undefined;
    }
  }
}

const box = element(Box, { centred: true });
const boxAt = <const Id extends string>(id: Id, place: number) =>
  box({ id, x: BAR.x + (BAR.width * place) / BOXES.length - BOX / 2 - (place === BOXES.length ? 16 : 0), y: 2 });

const way = { look: buttonLooks.jadeSmall, width: 132, height: 60, y: 24 };

const ExpeditionUiSkin = group({}, [
  image({ id: 'bgImg', width: 720, height: 1600, horizontalCenter: 0, verticalCenter: 0 }),
  scroller({ id: 'scroll', left: 0, right: 0, top: 332, bottom: 286 }, [
    list({ id: 'stageList', itemRenderer: ExpeditionItemUi }),
  ]),
  backButton({ id: 'closeBtn', x: 16, y: 134 }),
  image({ source: 'plaque_title', horizontalCenter: 0, y: 124, width: 420 }),
  label({ id: 'nameLab', styleName: 'title', size: 32, letterSpacing: 2, horizontalCenter: 0, y: 139 }),
  helpButton({ id: 'tipsBtn', right: 22, y: 140 }),
  group({ horizontalCenter: 0, y: 200, width: 696, height: 130 }, [
    image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
    image({ source: 'bar_track_small', x: BAR.x, y: 74, width: BAR.width, height: 18 }),
    image({ id: 'passProgress', source: 'bar_gold_small', x: BAR.x, y: 74, width: 0, height: 18 }),
    label({ id: 'progressLab', styleName: 'smallOnDark', horizontalCenter: 0, y: 98 }),
    boxAt('box1', 1),
    boxAt('box2', 2),
    boxAt('box3', 3),
    boxAt('box4', 4),
    boxAt('box5', 5),
  ]),
  group({ horizontalCenter: 0, bottom: 176, width: 696, height: 108 }, [
    image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
    blessing({ id: 'buff1', position: 1, x: 16, y: 14 }),
    blessing({ id: 'buff2', position: 2, x: 98, y: 14 }),
    blessing({ id: 'buff3', position: 3, x: 180, y: 14 }),
    jadeButton({ id: 'prayBtn', label: '祈福', ...way, x: 270 }),
    jadeButton({ id: 'friendHelpBtn', label: '支援', ...way, x: 410 }),
    jadeButton({ id: 'awardShopBtn', label: '商店', ...way, x: 550 }),
    redDot({ follows: EndlessTrialConst.ENDLESS_TRIAL_SYSTEM_RED_DISPATCH_ + embattleHelpType.expedition, x: 522, y: 16 }),
  ]),
]);

/** The river by night: fifteen ships up to the last, and five chests on the way. */
export class ExpeditionUi extends skinned(ViewUiBase, ExpeditionUiSkin) {
  private readonly expedition = ExpeditionCtrl.getInstance();
  private readonly boxes = [this.box1, this.box2, this.box3, this.box4, this.box5];
  private readonly buffs = [this.buff1, this.buff2, this.buff3];
  /** The list has been moved to this stage. */
  private at = 0;

  constructor() {
    super();
    this.follow(this.expedition);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { expedition } = this;
    this.bgImg.source = loadedPicture(RIVER);
    this.addClick(this.closeBtn, this.onHide);
    this.addClick(this.tipsBtn, () => TipsCtrl.getInstance().showRules(EXPEDITION_RULES));
    this.addClick(this.prayBtn, () => expedition.openExpeditionPrayUi());
    this.addClick(this.friendHelpBtn, () => EndlessTrialCtrl.getInstance().openExpeditionSupportUi());
    this.addClick(this.awardShopBtn, () => ShopCtrl.getInstance().openShopUi(ShopConst.tabType.Expedition));
    this.boxes.forEach((one, i) => this.addClick(one, () => this.clickBox(BOXES[i].stage)));
    this.buffs.forEach((one, i) => this.addClick(one, () => expedition.openExpeditionBuffTipsUi(i + 1)));
    this.addDataEventListener(ExpeditionConst.SCMD_11041, this.showDay, this);
    this.addDataEventListener(ExpeditionConst.SCMD_11044, this.showBoxes, this);
    this.addDataEventListener(ExpeditionConst.SCMD_11045, this.showBlessings, this);
  }

  override onShow(): void {
    super.onShow();
    this.at = 0;
    this.showDay();
    this.at = 0;
    this.expedition.send11041();
    EndlessTrialCtrl.getInstance().send14020(embattleHelpType.expedition);
  }

  private showDay(): void {
    const model = this.expedition.getCurlModel();
    const day = model.scmd11041_data;
    if (!day?.cur_diff) return;
    const { cur_id, cur_diff } = day;
    this.stageList.refresh(model.stages);
    if (this.at !== cur_id) this.scrollTo((this.at = cur_id));
    this.nameLab.text = `火烧赤壁（${DIFFICULTIES[cur_diff - 1]}）`;
    const burnt = model.isBeaten(cur_id) ? cur_id : cur_id - 1;
    this.passProgress.width = (BAR.width * burnt) / LAST;
    this.progressLab.text = `已通关进度：${burnt}/${LAST}`;
    this.showBlessings();
    this.showBoxes();
  }

  /** Below the next ship burns the last one. */
  private scrollTo(stage: number): void {
    this.validateNow();
    const above = REACH.height * (LAST - stage + 2) - this.scroll.height;
    this.scroll.scrollV = Math.min(Math.max(above, 0), this.scroll.maxScrollV);
  }

  private showBlessings(): void {
    const model = this.expedition.getCurlModel();
    this.buffs.forEach((one, i) => one.show(model.stacksOf(BLESSINGS[i].id)));
  }

  private showBoxes(): void {
    const model = this.expedition.getCurlModel();
    this.boxes.forEach((one, i) => {
      const { stage } = BOXES[i];
      const isOpen = model.isBoxOpen(stage);
      one.show(BOXES[i], isOpen, !isOpen && model.isBeaten(stage));
    });
  }

  private clickBox(stage: number): void {
    const model = this.expedition.getCurlModel();
    if (model.isBoxOpen(stage)) ViewMgr.getInstance().showTips('奖励已领取');
    else if ((model.scmd11041_data?.cur_id ?? 0) >= stage) this.expedition.send11044(stage);
    else this.previewBox(stage);
  }

  private previewBox(stage: number): void {
    const goods = boxGoods(this.expedition.getCurlModel().getBox(stage)?.award);
    if (goods.length) GlobalCtrl.getInstance().showBoxPreviewAward(goods);
  }
}
