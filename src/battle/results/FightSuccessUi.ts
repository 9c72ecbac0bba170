/*
 * Shows a won fight in one of three forms: with the gain in level, with the damage dealt, or with
 * a plain heading above the rewards. Each form has its own event and method, and all three go
 * through `showParts`, which sets what is visible, fills the reward grid and fits the height of
 * the panel. Which form is shown also decides how the window closes, as `leave` looks at the
 * visible parts.
 */
import { closeHint, guideClose } from '../../core/kit/closeHint';
import { group, image, jadeButton, label } from '../../core/kit/elements';
import { ETurn } from '../../core/views/Turns';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { Touch } from '../../engine/events/TouchEvent';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { AwardGrid, awardScroll } from '../../player/rewards/AwardGrid';
import { levelBar, showLevelGain } from '../../player/rewards/levelGain';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import { FightConst, type FightSuccessInfo } from '../FightConst';
import { FightCtrl } from '../FightCtrl';
import { showVictory, victoryWord } from './victoryShow';

/** Where the rewards begin, also where nothing stands above them, and the room for the buttons below them. */
const AWARDS_TOP = 530;
/**
 * Used when `showParts` gets none of its three flags, as happens when an expedition brings an
 * empty list.
 */
const BARE_TOP = 410;
const TWO_ROWS = 320;
const BUTTONS = 114;

/**
 * Starts at 644 high, with no room for rewards; `showParts` sets the real height once it has a
 * list of them. The parts of all the forms lie over each other near y 432 and begin hidden.
 */
const FightSuccessUiSkin = group({}, [
  group({ id: 'bgGroup', width: 720, height: AWARDS_TOP + BUTTONS, horizontalCenter: 0, verticalCenter: 0 }, [
    image({ source: 'panel_paper', left: 30, right: 30, top: 380, bottom: 0 }),
    victoryWord,
    group({ id: 'levelGroup', y: 420, width: 720, height: 100, visible: false }, levelBar),
    image({ id: 'hurtBgImg', source: 'panel_inset', x: 70, y: 432, width: 580, height: 70, visible: false }),
    group({ horizontalCenter: 0, y: 432, height: 66, layout: row({ gap: 24, align: 'middle' }) }, [
      label({ id: 'hurtFontImg', styleName: 'name', text: '造成伤害', visible: false }),
      label({ id: 'hurtBmLab', styleName: 'numberOnPaper', colour: '#b32a1e', size: 32, visible: false }),
    ]),
    label({ id: 'descLab', styleName: 'heading', text: '获得奖励', horizontalCenter: 0, y: 449, visible: false }),
    awardScroll(AWARDS_TOP),
    jadeButton({ id: 'countBtn', label: '统计', horizontalCenter: -120, bottom: 28 }),
    jadeButton({ id: 'replayBtn', label: '回放', horizontalCenter: 120, bottom: 28 }),
    closeHint(),
    guideClose({ id: 'guideClose', bottom: -56 }),
  ]),
]);

/** A fight has been won: celebrates it, and shows what it has brought. A tap beside its buttons closes it. */
export class FightSuccessUi extends skinned(ViewUiBase, FightSuccessUiSkin) {
  override readonly holdsUp = ETurn.reward;
  /**
   * Field initialisers run right after `super()`, so the skin must have created `head` and
   * `awardScroll` by then.
   */
  private readonly headSlot = new HeadSlot(this.head, true);
  private readonly awards = new AwardGrid(this.awardScroll, { most: TWO_ROWS });

  constructor() {
    super();
    this.follow(FightCtrl.getInstance());
    this.isMainDown = false;
    this.showMask(true);
    this.setMaskClickFunc(this.leave);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const fights = FightCtrl.getInstance();
    this.addObjEvtListener(this.guideClose, Touch.tap, this.leave, this);
    this.addClick(this.countBtn, () => fights.showFightCountUi());
    this.addClick(this.replayBtn, () => fights.replayCurRoundFight());
    this.addDataEventListener(FightConst.UPDATE_SUCCESS_RESULT_EVT, this.showLevel, this);
    this.addDataEventListener(FightConst.UPDATE_GUILD_DUNGEON_SUCCESS_RESULT_EVT, this.showHurt, this);
    this.addDataEventListener(FightConst.UPDATE_EXPEDITION_SUCCESS_RESULT_EVT, this.showExpedition, this);
    showVictory(this.bgGroup, this.winBg);
  }

  /**
   * The visible damage label serves as the mark of the guild dungeon form, which closes by a way
   * of its own. Whoever changes when that label shows also changes which method is called here.
   */
  private leave(): void {
    const fights = FightCtrl.getInstance();
    if (this.hurtFontImg.visible) fights.closeGuildDungeonFightResultView();
    else fights.closeFightResultView();
  }

  // ---- The three forms

  private showParts(shown: { level?: boolean; hurt?: boolean; desc?: boolean }, { awardsInfo }: FightSuccessInfo): void {
    // A flag left out counts as false, so a new form hides the parts of the one before it.
    const { level = false, hurt = false, desc = false } = shown;
    this.levelGroup.visible = level;
    this.hurtFontImg.visible = this.hurtBmLab.visible = hurt;
    this.descLab.visible = desc;
    // The heading and the damage share this background.
    this.hurtBgImg.visible = hurt || desc;
    // The grid takes other names for the id and the number than the message does.
    const goods = awardsInfo?.map(({ itemId, count }) => ({ base_id: itemId, num: count }));
    const top = level || hurt || desc ? AWARDS_TOP : BARE_TOP;
    // Without a list the height stays as it was. With one, the grid is filled and its result goes
    // into the sum: a level form whose grid returns 200 becomes 530 + 200 + 114 = 844 high.
    if (goods) this.bgGroup.height = top + this.awards.show(goods) + BUTTONS;
  }

  private showHurt(info: FightSuccessInfo): void {
    this.showParts({ hurt: true }, info);
    if (info.hurt) this.hurtBmLab.text = info.hurt.dataStr;
  }

  private showExpedition(info: FightSuccessInfo): void {
    // The heading announces rewards, so it is left out when the list is missing or empty.
    this.showParts({ desc: Boolean(info.awardsInfo?.length) }, info);
  }

  private showLevel(info: FightSuccessInfo): void {
    this.showParts({ level: true }, info);
    showLevelGain(this, this.headSlot, info);
  }
}
