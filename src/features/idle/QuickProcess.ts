import type { HangupCtrl } from './HangupCtrl';

/** Lets a single cycle on the map stand for a quick fight: its income is asked for when the squad moves on. */
export class QuickProcess {
  /** Skirmishes still to come. */
  private cycles: number | undefined;

  constructor(private readonly campaign: HangupCtrl) {}

  /** Meanwhile nobody gives hints. */
  get isOn(): boolean {
    return this.cycles !== undefined;
  }

  quickProcess(): void {
    const { squads } = this.campaign;
    this.campaign.quickFight.closeQuickView();
    squads.finishHangupFight();
    squads.majorStopMove();
    this.cycles = 1;
    this.campaign.roaming.resetCurMoveCount();
    this.campaign.roaming.prepareMoveMonsPoint();
  }

  skirmishBegins(): void {
    if (this.cycles) this.cycles--;
  }

  roadBegins(): void {
    if (this.cycles === 0) this.finishQuickProcess();
  }

  private finishQuickProcess(): void {
    this.clear();
    this.campaign.quickFight.request();
  }

  clear(): void {
    this.cycles = undefined;
  }
}
