import { playEffect } from '../../common/global/playEffect';
import type { AnimationNode } from '../../core/anim/AnimationNode';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { button, digits, goldButton, group, image, label, list, panel, progressBar, remoteIcon } from '../../core/kit/elements';
import { fitScenery, scenery, showScenery } from '../../core/kit/scenery';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { getTarget, type GuideStep } from '../../core/views/GuideStep';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Node } from '../../engine/display/Node';
import { removeTweens, tween } from '../../engine/time/Tween';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { inRows } from '../../player/heroes/heroRow';
import { VipConst } from './VipConst';
import { VipCtrl } from './VipCtrl';
import { VipItem, VipListItem } from './VipItem';

/** Privileges come in one after the other. */
const FLIGHT = { from: 500, to: 142, each: 50, time: 200 };
const LINES = { top: 482, height: 37, count: 8 };
/** The campaign's own fire is made for a smaller button. */
const FIRE = 1_000_020;
const FIRE_SCALE = 1.28;
/** Where the tasks begin. */
const TASKS = 758;

const privilege = (i: number) =>
  group(
    {
      name: `textGroup${i + 1}`,
      x: FLIGHT.to,
      y: LINES.top + i * LINES.height,
      height: LINES.height,
      layout: row({ gap: 5, align: 'middle' }),
    },
    [label({ name: 'content', styleName: 'body' }), image({ name: 'newFlag', source: 'badge_new' })],
  );

const VipUiSkin = group({}, [
  ...scenery,
  group({ id: 'group', width: 720, height: 1280, horizontalCenter: 0, verticalCenter: 0 }, [
    image({ id: 'vipDescImg', x: 283, y: 138, width: 154, height: 232 }),
    remoteIcon({ id: 'officeImg', x: 24, y: 136, width: 92, height: 42 }),
    panel({ x: 14, y: 394, width: 692, height: 362 }),
    image({ source: 'plaque_title', horizontalCenter: 0, y: 364, width: 300, height: 66 }),
    label({ id: 'titleLab', styleName: 'title', size: 32, letterSpacing: 2, horizontalCenter: 0, y: 376 }),
    label({
      id: 'officeDescLab',
      styleName: 'heading',
      size: 23,
      align: 'center',
      fits: true,
      wraps: false,
      x: 40,
      y: 436,
      width: 640,
    }),
    image({ source: 'line_paper', x: 50, y: 472, width: 620 }),
    group(
      { id: 'textGroups', width: 720, height: 1280, touchEnabled: false },
      Array.from({ length: LINES.count }, (_, i) => privilege(i)),
    ),
    group({ id: 'guideGroup', x: 14, y: 394, width: 692, height: 362, touchEnabled: true }),
    button({ id: 'leftBtn', look: { up: 'arrow_left' }, x: 34, y: 572, touchMargin: 16 }),
    button({ id: 'rightBtn', look: { up: 'arrow_right' }, x: 640, y: 572, touchMargin: 16 }),
    panel({ x: 14, y: TASKS, width: 692, height: 350 }),
    group({ x: 36, y: TASKS + 12, height: 36, layout: row({ gap: 8, align: 'middle' }) }, [
      label({ id: 'nextLab', styleName: 'heading', size: 24 }),
      digits({ id: 'vipLevBm', font: 'num3_fnt' }),
    ]),
    progressBar({ id: 'curProgress', x: 250, y: TASKS + 16, width: 430, height: 28 }),
    group({ id: 'content', x: 22, y: TASKS + 54 }, [
      list({ id: 'list', virtual: false, itemRenderer: VipListItem, layout: { gap: 6 } }),
    ]),
    group({ id: 'fireGroup', x: 360, y: TASKS + 196, width: 0, height: 0 }),
    goldButton({ id: 'activationBtn', look: buttonLooks.goldBig, horizontalCenter: 0, y: TASKS + 150, width: 320, height: 92 }),
    image({ id: 'bestLevImg', source: 'vip_best', horizontalCenter: 0, y: TASKS + 90 }),
  ]),
]);

/** What VIP levels bring, and the tasks that lead to the next one. */
export class VipUi extends skinned(ViewUiBase, VipUiSkin) {
  private readonly lines = this.textGroups.children;
  private select_vip_lev = 0;
  /** The level to which the tasks lead: with a new one the window shows what that brings. */
  private nextLevel = 0;
  private isFlying = false;
  private fire: AnimationNode | undefined;

  constructor() {
    super();
    this.follow(VipCtrl.getInstance());
  }

  private get vip() {
    return VipCtrl.getInstance().getCurlModel();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    showScenery(this, 'vip/vip_bg_1.jpg', 'vip/vip_bg_1_shang.jpg', 'vip/vip_bg_1_xia.jpg');
    this.addClick(this.leftBtn, () => this.browse(-1));
    this.addClick(this.rightBtn, () => this.browse(1));
    this.addClick(this.activationBtn, this.activate);
    this.addDataEventListener(VipConst.SCMD_12401_HANDLER, this.showState, this);
    this.curProgress.labelDisplay.styleName = 'count';
    const { leftBtn, rightBtn, curProgress, activationBtn, bestLevImg } = this;
    for (const part of [...this.lines, leftBtn, rightBtn, curProgress, activationBtn, bestLevImg]) part.visible = false;
    this.showState();
  }

  override onShow(): void {
    super.onShow();
    VipCtrl.getInstance().send12401();
  }

  private activate(): void {
    const { state } = this.vip;
    if (state) VipCtrl.getInstance().send12405(state.vip_lv + 1);
  }

  private showState(): void {
    const { vip } = this;
    const { state } = vip;
    if (!state) return;
    const hasNext = vip.getLevelConfigByLev(state.vip_lv + 1) !== null;
    const level = state.vip_lv + (hasNext ? 1 : 0);
    this.nextLab.text = hasNext ? '升级至 VIP' : '当前 VIP';
    this.vipLevBm.text = level;
    if (level !== this.nextLevel) this.showPrivileges((this.nextLevel = level));

    const tasks = vip.currentTasks;
    const claimed = tasks.filter((id) => vip.getTaskCompleteStatus(id)).length;
    const isDone = claimed === tasks.length;
    this.curProgress.maximum = tasks.length;
    this.curProgress.value = claimed;
    this.curProgress.visible = hasNext;
    this.content.visible = !isDone;
    this.bestLevImg.visible = isDone && !hasNext;
    this.activationBtn.visible = isDone && hasNext;
    this.activationBtn.label = `激活 VIP${state.vip_lv + 1}`;
    if (this.activationBtn.visible) this.fire ??= playEffect(this.fireGroup, FIRE, { count: -1, scale: FIRE_SCALE });
    this.fireGroup.visible = this.activationBtn.visible;
    this.list.refresh(inRows(tasks, 2));
  }

  // ---- What a level brings

  private showPrivileges(level: number): void {
    this.select_vip_lev = level;
    this.leftBtn.visible = level > 1;
    this.rightBtn.visible = this.vip.getLevelConfigByLev(level + 1) !== null;
    const [headline, ...privileges] = this.vip.getTeQuanListByLev(level);
    this.officeDescLab.runs = HtmlUtil.parser(headline?.remark ?? '');
    this.lines.forEach((line, i) => {
      const one = privileges[i];
      line.visible = one !== undefined;
      if (!one) return;
      const [content, flag] = line.children;
      (content as typeof this.officeDescLab).runs = HtmlUtil.parser(one.remark);
      flag.visible = one.logo === 1;
    });
    this.vipDescImg.source = `vip_artf_tq${level}`;
    this.titleLab.text = `VIP${level}特权`;
    this.officeImg.icon = `office/${level}.png`;
    this.flyIn();
  }

  private browse(step: -1 | 1): void {
    const level = this.select_vip_lev + step;
    if (!this.isFlying && this.vip.getTeQuanListByLev(level).length) this.showPrivileges(level);
  }

  private flyIn(): void {
    this.isFlying = true;
    for (const line of this.lines) {
      removeTweens(line);
      line.x = FLIGHT.from;
      line.alpha = 0;
    }
    this.startLine(0);
  }

  private startLine(i: number): void {
    this.after(FLIGHT.each, () => {
      tween<Node>(this.lines[i]).to({ x: FLIGHT.to, alpha: 1 }, FLIGHT.time);
      if (i + 1 < this.lines.length) this.startLine(i + 1);
      else this.isFlying = false;
    });
  }

  /** A task that is reached has another button in the place to which the step points. */
  override guideTarget(step: GuideStep): Node | undefined {
    if (!step.targetPath.startsWith('itemGroup')) return super.guideTarget(step);
    const task = getTarget(step, this.list.getRenderer(0));
    return task instanceof VipItem ? task.deed : undefined;
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    fitScenery(this);
  }
}
