import { buttonLooks } from '../../core/kit/buttonLooks';
import { backButton, group, helpButton, image, jadeButton, label, list, redDot, scroller } from '../../core/kit/elements';
import { loadedPicture } from '../../core/kit/loadedPicture';
import { ViewMgr } from '../../core/views/ViewMgr';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { embattleHelpType } from '../../battle/formation/EmbattleConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { skinned } from '../../engine/ui/skin';
import { boxGoods } from '../../player/rewards/boxGoods';
import { chest } from '../../player/widgets/Chest';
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
/** The chests stand behind these stages. */
const BOXES = [
  { stage: 3, tier: 0 },
  { stage: 6, tier: 0 },
  { stage: 9, tier: 1 },
  { stage: 12, tier: 1 },
  { stage: 15, tier: 2 },
];
const BAR = { x: 43, width: 610 };
const BOX = 78;
const LAST = 15;
/** So many of a chest's goods are shown before it can be opened. */
const PREVIEWED = 2;

const boxAt = <const Id extends string>(id: Id, place: number) => {
  const x = BAR.x + (BAR.width * place) / BOXES.length - BOX / 2 - (place === BOXES.length ? 16 : 0);
  return chest({ id, x, y: 2, width: BOX, height: BOX }, [
    label({ styleName: 'count', size: 18, text: `${BOXES[place - 1].stage}`, horizontalCenter: 0, y: BOX - 22 }),
  ]);
};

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
    this.showDay();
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
      const { stage, tier } = BOXES[i];
      const isOpen = model.isBoxOpen(stage);
      one.show(tier, isOpen, !isOpen && model.isBeaten(stage));
    });
  }

  private clickBox(stage: number): void {
    const model = this.expedition.getCurlModel();
    if (model.isBoxOpen(stage)) ViewMgr.getInstance().showTips('奖励已领取');
    else if ((model.scmd11041_data?.cur_id ?? 0) >= stage) this.expedition.send11044(stage);
    else this.previewBox(stage);
  }

  private previewBox(stage: number): void {
    const goods = boxGoods(this.expedition.getCurlModel().getBox(stage)?.award).slice(0, PREVIEWED);
    if (goods.length) GlobalCtrl.getInstance().showBoxPreviewAward(goods);
  }
}
