/*
 * The draw page for artifacts adds a hovering figure, a bar with five reward boxes and a burst of
 * light to the common draw page. A new state runs through refresh, which fills the figure, bar and
 * boxes; a tap on a box then works from what that box was last given. The result of a draw arrives
 * by an event of its own and starts the celebration, which blocks taps until the result window
 * opens. Leaving the page ends the celebration early, and the result is still shown.
 */
import { playEffect } from '../../../../common/global/playEffect';
import { group, label, progressBar, remoteIcon } from '../../../../core/kit/elements';
import { skinned } from '../../../../engine/ui/skin';
import type { Received } from '../../../../net/received';
import { BackpackCtrl } from '../../../../player/bag/BackpackCtrl';
import { ETaskState } from '../../../../player/goals/Goal';
import { ArtifactFigure } from '../../../../player/items/ArtifactFigure';
import { PropsConst } from '../../../../player/items/PropsConst';
import { PropsCtrl } from '../../../../player/items/PropsCtrl';
import { OFFERS } from '../../../../player/widgets/OfferWindow';
import { type LuckBox, luckBox } from '../../../../player/widgets/LuckBox';
import { GodAnimalCtrl } from '../../../artifacts/GodAnimalCtrl';
import { activityIds, DesenoActivityConst } from '../../DesenoActivityConst';
import { DesenoActivityCtrl } from '../../DesenoActivityCtrl';
import { ARTIFACTS } from './drawKinds';
import { DrawPage, MIDDLE } from './DrawPage';
import { Presentation } from './Presentation';
import { stageWidth } from './stageWidth';

/** Of a stage that the server tells nothing of. */
const NO_REWARD = { base_id: 0, quantity: 0 } as const;

const GLOW = { id: 1_000_223, scale: 2 };
const BURST = { id: 1_000_222, scale: 4, y: -130 };
/**
 * How long the burst plays and the mask holds back taps before the result opens.
 */
const BURST_TIME = 900;
const FIGURE = { y: -60, scale: 1.7 };

/** A box stands after each segment of the bar. */
const SEGMENTS = [76, 56, 56, 56, 76];
/**
 * Room for a box after each segment. The segments add up to 320 and five gaps to 180, together the
 * bar's width of 500; whoever changes one must adjust the others.
 */
const GAP = 36;
const BAR = { x: 84, y: 66, width: 500 };
const BOX = 84;
/**
 * Left edge of a box. It asks stageWidth, which also fills the bar, how far the bar reaches at
 * that stage; the stages 1 to 5 only serve as counters here. Half a gap and half a box are then
 * taken off.
 */
const boxAt = (i: number) => BAR.x + stageWidth(i + 1, [1, 2, 3, 4, 5], SEGMENTS, GAP) - BOX / 2 - GAP / 2;

const ArtifactPageSkin = group({}, [
  remoteIcon({ id: 'typeImg', left: 52, top: OFFERS.top + 108, width: 60, height: 190 }),
  group({ ...MIDDLE }, [
    label({ id: 'curProValueLab', styleName: 'name', size: 18, align: 'center', x: 6, y: 34, width: 128 }),
    progressBar({ id: 'stageBar', ...BAR, height: 20, maximum: BAR.width, labelFunction: () => '' }),
    group(
      { id: 'boxGroup' },
      SEGMENTS.map((_, i) => luckBox({ x: boxAt(i), y: 0 })),
    ),
    group(
      { id: 'valueGroup' },
      SEGMENTS.map((_, i) => label({ styleName: 'name', size: 18, align: 'center', x: boxAt(i), y: 84, width: BOX })),
    ),
  ]),
  group({ id: 'maskGroup', left: 0, right: 0, top: 0, bottom: 0, touchEnabled: true, visible: false }),
]);

/** An artifact hovers over its cavern until somebody draws it. */
export class GodAnimalLottoShootUpUi extends skinned(DrawPage<typeof ARTIFACTS>, ArtifactPageSkin) {
  protected readonly activity = activityIds.activity_id2501;
  protected readonly kind = ARTIFACTS;
  protected readonly picture = 'godAnimal/ss_bg_hdcq.jpg';
  protected readonly verb = '开启';
  private readonly figure = new ArtifactFigure();
  /**
   * In the order of the segments, so that box i belongs to entry i of the server's stage list.
   */
  private readonly boxes = this.boxGroup.children as LuckBox[];
  private readonly light = new Presentation();

  protected override childrenCreated(): void {
    super.childrenCreated();
    playEffect(this.treasureGroup, GLOW.id, { count: -1, scale: GLOW.scale });
    this.treasureGroup.addChild(this.figure).moveTo(0, FIGURE.y);
    this.figure.scale = FIGURE.scale;
    // Listens once per box. tapBox reads the reward at the tap, so later refreshes need no new
    // listeners.
    for (const box of this.boxes) this.addClick(box, () => this.tapBox(box));
    this.hear(DesenoActivityCtrl.getInstance(), DesenoActivityConst.SCMD_19072, this.celebrate);
  }

  private get featured(): number {
    return Number(this.row?.show_item ?? 0);
  }

  protected promise(): string {
    const { left_artifact_times = 0 } = this.kind.record.state ?? {};
    const name = PropsCtrl.getInstance().getItemDataConfigByBaseId(this.featured)?.name ?? '';
    return `剩余<font color='#8bff70'>${left_artifact_times}</font>次必出${name}`;
  }

  protected override refresh(): void {
    // The common part may stop early for want of a table row without telling, so the state is
    // checked again below.
    super.refresh();
    const { state } = this.kind.record;
    if (!state) return;
    this.figure.show(this.featured);
    this.typeImg.icon = `godAnimal/${this.featured}.png`;
    this.curProValueLab.text = `宝阁值:${state.cur_stage}`;
    const stages = state.stage_list.map(({ stage }) => stage);
    this.stageBar.value = stages.length ? stageWidth(state.cur_stage, stages, SEGMENTS, GAP) : 0;
    // The default steps in when a stage comes with an empty list of items, which would otherwise
    // break the unpacking.
    state.stage_list.forEach(({ stage, status, items: [{ base_id, quantity } = NO_REWARD] }, i) => {
      const box = this.boxes[i];
      // A stage beyond the fifth has no box and is passed over; its value below goes into a
      // throwaway object for the same reason.
      box?.show({ key: stage, base_id, num: quantity }, status === ETaskState.gain, status === ETaskState.finish);
      if (box) box.touchEnabled = true;
      Object.assign(this.valueGroup.children[i] ?? {}, { text: stage });
    });
  }

  private tapBox({ reward, isClaimable }: LuckBox): void {
    if (!reward) return;
    if (!isClaimable) {
      // A box that cannot be claimed now, whether too early or already emptied, shows what is in
      // it. This works after the festival too, since isOpen is asked for claims only.
      BackpackCtrl.getInstance().showItemTips([], PropsCtrl.getInstance().getItemDataConfigByBaseId(reward.base_id));
    } else if (this.kind.isOpen) this.kind.ways.claim(reward.key);
  }

  /** A burst of light; then the artifact that came, or all that was won. */
  private celebrate({ item_list }: Received<19072>): void {
    const artifacts = GodAnimalCtrl.getInstance().getGodAnimalList();
    const isGrand = (id: number) => {
      const color = PropsCtrl.getInstance().getItemDataConfigByBaseId(id)?.color;
      return artifacts.includes(id) && color === PropsConst.COLOR_ORANGE;
    };
    // Of several orange artifacts in one draw of ten, the last one gets the window.
    const grand = item_list.findLast(({ base_id }) => isGrand(base_id));
    this.maskGroup.visible = true;
    playEffect(this.treasureGroup, BURST.id, { scale: BURST.scale, y: BURST.y });
    this.light.run(BURST_TIME, () => {
      this.maskGroup.visible = false;
      if (grand) GodAnimalCtrl.getInstance().showGodAnimalLottoResultUi(grand.base_id);
      else BackpackCtrl.getInstance().showMidAutumnEndReward();
    });
    // A result that comes while the page is hidden skips the wait: finish runs the callback at
    // once.
    if (!this.visible) this.light.finish();
  }

  override onHide(): void {
    // Opens the pending result now instead of dropping it. Finishing twice does no harm, as
    // Presentation forgets its callback before calling it; onDestroy relies on this.
    this.light.finish();
    super.onHide();
  }

  override onDestroy(): void {
    this.light.finish();
    super.onDestroy();
  }
}
