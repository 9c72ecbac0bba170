import { countdown, group, image, jadeButton, label } from '../../core/kit/elements';
import { fitScenery, scenery } from '../../core/kit/scenery';
import { ViewMgr } from '../../core/views/ViewMgr';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import type { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { emptyHint } from '../../player/widgets/EmptyHint';
import { headCell } from '../../player/widgets/headCell';
import type { ContestCtrl } from './ContestCtrl';
import type { ContestModel } from './ContestModel';
import { FLOOR, showField } from './ground';
import { type ContestSideData, EBattleStatus, EContestStage, WarlordsConst } from './WarlordsConst';
import { teamField } from './WarlordsModelItem';

/** The last game of a match, and a score that makes it needless. */
const LAST_GAME = 3;
const DECISIVE = 2;
const FIELD = 388;

const WinMarksSkin = group({ width: 120, height: 40, layout: row({ gap: 2 }) }, [
  image({ id: 'icon1', source: 'zl_win', visible: false }),
  image({ id: 'icon2', source: 'zl_win', visible: false }),
  image({ id: 'icon3', source: 'zl_win', visible: false }),
]);

/** A mark for each game that somebody has won. */
class WinMarks extends skinned(Group, WinMarksSkin) {
  set count(count: number) {
    [this.icon1, this.icon2, this.icon3].forEach((icon, i) => (icon.visible = i < count));
  }
}

const winMarks = element(WinMarks);

const NAME = { styleName: 'nameOnDark', size: 21, wraps: false, fits: true, width: 144, height: 28 } as const;
const POWER = { styleName: 'number', size: 20, colour: '#ffe08e', wraps: false, fits: true, width: 116, height: 26 } as const;

const MatchSkin = group({}, [
  ...scenery,
  group({ id: 'infoGroup', horizontalCenter: 0, width: 720, top: 0, bottom: 0, visible: false }, [
    group({ id: 'myInfoGroup', x: 6, y: 200, width: 262, height: 128 }, [
      image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
      headCell({ id: 'item1', x: 14, y: 24, scale: 0.82 }),
      label({ id: 'nameLab1', ...NAME, x: 110, y: 12 }),
      image({ source: 'icon_power', x: 108, y: 40, width: 28, height: 28 }),
      label({ id: 'powerLabel1', ...POWER, x: 138, y: 42 }),
      winMarks({ id: 'fightResultGroup1', x: 110, y: 76 }),
    ]),
    group({ id: 'otherInfoGroup', x: 452, y: 200, width: 262, height: 128 }, [
      image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
      headCell({ id: 'item2', x: 166, y: 24, scale: 0.82 }),
      label({ id: 'nameLab2', ...NAME, x: 8, y: 12, align: 'right' }),
      image({ source: 'icon_power', x: 8, y: 40, width: 28, height: 28 }),
      label({ id: 'powerLabel2', ...POWER, x: 38, y: 42 }),
      winMarks({ id: 'fightResultGroup2', x: 10, y: 76 }),
    ]),
    teamField({ id: 'modelGroup', x: 12, y: FIELD }),
    teamField({ id: 'modelGroup2', x: 376, y: FIELD, isMirrored: true }),
  ]),
  label({
    id: 'stageLab',
    styleName: 'nameOnPicture',
    align: 'center',
    fits: true,
    horizontalCenter: 0,
    y: 208,
    width: 176,
    height: 60,
  }),
  group({ horizontalCenter: 0, y: 272, height: 56, layout: row({ gap: 6, align: 'middle' }) }, [
    label({ id: 'fontLab', styleName: 'nameOnPicture', size: 21, visible: false }),
    countdown({ id: 'timeLab', styleName: 'count', size: 32, colour: '#ffd25a', visible: false }),
  ]),
  group({ id: 'waitLab', horizontalCenter: 0, bottom: FLOOR + 78, width: 330, height: 44, visible: false }, [
    image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ styleName: 'nameOnDark', size: 21, text: '胜负已分，无需第三局', horizontalCenter: 0, verticalCenter: 0 }),
  ]),
  group({ id: 'lookGroup', horizontalCenter: 0, bottom: FLOOR, visible: false }, [
    jadeButton({ id: 'lookBtn', label: '观看战斗', width: 190 }),
  ]),
  emptyHint({ id: 'failLab', horizontalCenter: 0, verticalCenter: 20 }),
]);

/** A match between two players, with both teams as they will fight, and how far it is. */
export abstract class MatchPage extends skinned(ViewUiBase, MatchSkin) {
  protected sides: readonly ContestSideData[] = [];
  /** The last game of the match that is shown. */
  protected record: int64 | undefined;
  /** The first stage after the selection, in words. */
  protected readonly last32: string = '32进16赛制';
  private wasRunning: boolean | undefined;

  protected get ctrl(): ContestCtrl {
    return this.m_curCtrl as ContestCtrl;
  }

  protected get model(): ContestModel {
    return this.ctrl.getCurlModel();
  }

  /** Why there is no match. */
  protected abstract readonly reason: string;
  protected abstract ask(): void;

  protected override childrenCreated(): void {
    super.childrenCreated();
    showField(this);
    this.timeLab.words = String;
    this.addClick(this.lookBtn, () => this.record && this.ctrl.lookGame(this.record));
    this.addDataEventListener(WarlordsConst.UPDATE_STATUS_EVT, this.updateStatus, this);
    this.updateStatus();
  }

  override onShow(): void {
    super.onShow();
    this.ask();
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    const rest = Math.max(fitScenery(this), 0);
    for (const team of [this.modelGroup, this.modelGroup2]) {
      team.y = FIELD + rest;
      team.spread(rest);
    }
  }

  protected updateStatus(): void {
    const { status, isRunning } = this.model;
    this.updateWait();
    // Only an answer tells whether there is a match in one that runs: whoever has waited for its beginning asks again.
    if (!isRunning) this.failLab.text = this.reason;
    else if (this.wasRunning === false && this.visible) this.ask();
    this.wasRunning = isRunning;
    for (const part of [this.fontLab, this.timeLab]) part.visible = part.includeInLayout = isRunning;
    if (!isRunning || !status) {
      this.timeLab.halt();
      return;
    }
    const { battle_status, battle_loop, battle_status_end_time } = status;
    this.stageLab.text = this.stageWords;
    const isBefore = battle_status === EBattleStatus.before;
    this.fontLab.text = !isBefore ? '战斗阶段' : battle_loop === 1 ? '竞猜阶段' : '准备阶段';
    this.timeLab.run(battle_status_end_time - NetMgr.getInstance().getTime(), () => {
      this.fontLab.visible = this.timeLab.visible = false;
    });
  }

  private get stageWords(): string {
    const { stage, trial_loop } = this.model.status!;
    const { selection, last32, last16, last8, last4, final } = EContestStage;
    const words: Readonly<Record<number, string>> = {
      [selection]: `选拔赛第${trial_loop}阶段`,
      [last32]: this.last32,
      [last16]: '16进8赛制',
      [last8]: '8进4赛制',
      [last4]: '4进2赛制',
      [final]: '冠军赛',
    };
    return words[stage] ?? '';
  }

  /** A third game that the others play. */
  protected updateWait(): void {
    const [one, other] = this.sides.map(({ win }) => win);
    const isDecided = (one === DECISIVE && other === 0) || (one === 0 && other === DECISIVE);
    this.waitLab.visible = this.model.isRunning && this.model.status!.battle_loop === LAST_GAME && isDecided;
  }

  /** What is the same on both pages: names, teams and victories. Somebody may be without a rival. */
  protected showSides(sides: readonly ContestSideData[]): void {
    this.sides = sides;
    const parts = [
      [this.nameLab1, this.powerLabel1, this.fightResultGroup1, this.modelGroup],
      [this.nameLab2, this.powerLabel2, this.fightResultGroup2, this.modelGroup2],
    ] as const;
    sides.forEach(({ name, fc, win, heroes }, i) => {
      const [nameLab, powerLab, marks, team] = parts[i];
      nameLab.text = name;
      powerLab.text = fc;
      marks.count = win;
      team.show(heroes);
    });
    this.otherInfoGroup.visible = sides.length > 1;
    if (sides.length < 2) this.modelGroup2.show([]);
    this.updateWait();
  }

  /** A game has begun while its match is on the screen. */
  protected play(record: int64): void {
    if (!this.visible) return;
    const { ctrl } = this;
    ctrl.lookGame(record);
    ViewMgr.getInstance().closeView(ctrl.contest.views.main);
  }
}
