/*
 * Builds a dialog in which one hero's figure can be tried out. A text command sent as an event
 * replaces the figure and chooses the skill whose effects are shown. One button plays the blow,
 * and the figure's callback then sends the effects flying; the other only places them where they
 * begin. Both ways place the effects through the same method, so what stands still shows the true
 * starting points.
 */
import type { AnimationNode } from '../../../core/anim/AnimationNode';
import { dialogFrame } from '../../../core/kit/dialogFrame';
import { goldButton, group, jadeButton } from '../../../core/kit/elements';
import { PosData } from '../../../core/utils/geometry';
import { ViewUiBase } from '../../../core/views/ViewUiBase';
import { skinned } from '../../../engine/ui/skin';
import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import { HangupConst } from '../HangupConst';
import { HangupCtrl } from '../HangupCtrl';
import { EMovieClipDir } from '../../../world/EntityConst';
import { flyEffect, flyTo } from './flyEffect';
import { HangupHeroActor } from './HangupHeroActor';
import { queueBodies } from './queueBodies';
import { ATTACK } from './SquadActor';

const HgModelTestSkin = group({}, [
  group({ width: 680, height: 760, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('模型'),
    jadeButton({ id: 'origBtn', label: '起点', horizontalCenter: -130, bottom: 36 }),
    goldButton({ id: 'skillBtn', label: '攻击', horizontalCenter: 130, bottom: 36 }),
  ]),
]);

/** What the command says the model does. */
const ARGUMENTS = 4;
const LEFT = '0';
const DOWN = 2;
/** Effects fly so far, in both directions. */
const RANGE = 200;

/** Shows testers a hero's figure of the idle map, its blow, and where its effects begin and fly. */
export class HgModelTest extends skinned(ViewUiBase, HgModelTestSkin) {
  private figure: HangupHeroActor | undefined;
  private skillId = 0;
  /**
   * Effects placed by the button for the starting points. They stay until the next tap on it or
   * the next blow.
   */
  private standing: AnimationNode[] = [];

  constructor() {
    super();
    this.follow(HangupCtrl.getInstance());
    this.isMainDown = false;
    this.showMask();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.closeBtn, this.onHide);
    this.addDataEventListener(HangupConst.SHOW_MODEL_EVT, this.setData, this);
    this.addClick(this.skillBtn, () => this.figure?.playSkill(ATTACK));
    this.addClick(this.origBtn, this.origBtnClick);
  }

  /** Hero id, where it faces (0 left), 1 up or 2 down, and the skill's id, joined by ";". */
  private setData(text: string): void {
    const parts = text.split(';');
    // A command without exactly four parts is ignored, and the present figure stays. The same
    // holds below for a hero without models, which is why the old figure is destroyed only after
    // that check.
    if (parts.length !== ARGUMENTS) return;
    const [heroId, facing, direction, skillId] = parts;
    const models = GlobalCtrl.getInstance().getHangupModelInfos(Number(heroId));
    if (!models) return;
    this.figure?.destroy();
    this.skillId = Number(skillId);
    this.figure = this.addChild(new HangupHeroActor());
    this.figure.moveTo(this.width / 2, this.height / 2);
    // Only 2 means down; any other number gives up. Likewise, anything but "0" makes it face
    // right.
    this.figure.setMovieClipDir(Number(direction) === DOWN ? EMovieClipDir.down : EMovieClipDir.up);
    this.figure.setIsRight(facing !== LEFT);
    this.figure.setMtCallback(() => this.playSkillEffect());
    queueBodies(this.figure, models);
    this.figure.startReplacePreBody();
    this.figure.playIdle();
    // The answers aren't used: asking now lets effects get ready before the first tap.
    for (const id of this.effectIds) GlobalCtrl.getInstance().isEffectExist(id, true);
  }

  private get effectIds(): number[] {
    return GlobalCtrl.getInstance().getHgSkillFlyEffect(this.skillId) ?? [];
  }

  /** Effects that are still loading come with the next tap. */
  private placeEffects(): AnimationNode[] {
    const { figure } = this;
    if (!figure) return [];
    // An effect that can't be made yet gives undefined, which becomes an empty list and drops out.
    const placed = this.effectIds.flatMap((id) => flyEffect(id, this.skillId, figure, this.targetFrom) ?? []);
    return placed.map((effect) => this.addChild(effect));
  }

  /** So far ahead of where an effect begins. */
  private targetFrom = ({ x, y }: PosData): PosData =>
    new PosData(x + (this.figure!.dirIsRight() ? RANGE : -RANGE), y + (this.figure!.getIsFront() ? RANGE : -RANGE));

  private origBtnClick(): void {
    this.removeStanding();
    this.standing = this.placeEffects();
  }

  private removeStanding(): void {
    // `splice(0)` empties the list while handing over its content, so no effect is destroyed
    // twice.
    for (const effect of this.standing.splice(0)) effect.destroy();
  }

  private playSkillEffect(): void {
    this.removeStanding();
    // Each effect is aimed from its own starting point, which keeps the angle the same for all.
    // One at (370, 330) that flies left and down lands at (170, 530) and is destroyed there.
    for (const effect of this.placeEffects()) flyTo(effect, this.targetFrom(effect), () => effect.destroy());
  }
}
