import type { Node } from '../../engine/display/Node';
import { fitScenery } from '../../core/kit/scenery';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Button } from '../../engine/ui/Button';
import type { Group } from '../../engine/ui/Group';
import type { Picture } from '../../engine/ui/Picture';
import type { BracketCell } from './BracketCell';
import type { ContestCtrl } from './ContestCtrl';
import { showField } from './ground';
import { EBattleStatus, WarlordsConst } from './WarlordsConst';
import type { ContestBracketEntry } from './warlordsMessages';

/** Where somebody stands, the way that leads on from there, and the match in which he fights. */
export interface Place {
  cell: BracketCell;
  way?: Node;
  match?: Button;
}

/** Places of players, and the ways between them. A button at each match shows its games. */
export abstract class BracketPage extends ViewUiBase {
  declare readonly bgImg: Picture;
  declare readonly bgImgUp: Picture;
  declare readonly bgImgDown: Picture;
  declare readonly infoGroup: Group;
  protected places: readonly ContestBracketEntry[] = [];
  /** The server has told them. */
  protected isKnown = false;
  private readonly matches = new Map<Button, ContestBracketEntry[]>();
  /** How far the tournament was when the places were asked for. */
  private phase = '';

  protected get ctrl(): ContestCtrl {
    return this.m_curCtrl as ContestCtrl;
  }

  protected abstract readonly lookBtns: readonly Button[];
  /** Nothing for a stage that isn't shown here. */
  protected abstract placeOf(entry: ContestBracketEntry): Place | undefined;
  protected abstract showPlaces(): void;

  protected override childrenCreated(): void {
    super.childrenCreated();
    showField(this);
    for (const button of this.lookBtns) {
      button.visible = false;
      this.addClick(button, () => this.ctrl.openWarlordsContestVedioUi(this.matches.get(button) ?? []));
    }
    this.addDataEventListener(
      WarlordsConst.UPDATE_BRACKET_EVT,
      (places) => {
        this.places = places;
        this.isKnown = true;
        this.showPlaces();
      },
      this,
    );
    this.addDataEventListener(WarlordsConst.UPDATE_STATUS_EVT, this.followPhase, this);
  }

  override onShow(): void {
    super.onShow();
    this.phase = this.currentPhase;
    this.ask();
  }

  protected ask(): void {
    this.ctrl.askBracket();
  }

  private get currentPhase(): string {
    return JSON.stringify(this.ctrl.getCurlModel().status ?? '');
  }

  /** Games end while a line is cut, too. */
  private followPhase(): void {
    const { currentPhase } = this;
    const isFighting = this.ctrl.getCurlModel().status?.battle_status === EBattleStatus.fighting;
    if (!this.visible || isFighting || this.phase === currentPhase) return;
    this.phase = currentPhase;
    this.ask();
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    fitScenery(this);
  }

  protected fill(entries: readonly ContestBracketEntry[]): void {
    this.matches.clear();
    for (const entry of entries) {
      const place = this.placeOf(entry);
      // The server may leave out where somebody stands.
      if (!place?.cell) continue;
      const { cell, way, match } = place;
      cell.show(entry, match !== undefined);
      if (way) way.visible = entry.result === 1;
      if (match) this.matches.set(match, [...(this.matches.get(match) ?? []), entry]);
    }
    for (const button of this.lookBtns) button.visible = (this.matches.get(button)?.length ?? 0) > 1;
  }
}
