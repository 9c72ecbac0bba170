/*
 * Decides what the hero does when it has no action, by handing each idle think to one of two
 * states. setState only notes a wish, and checkState carries it out before the state acts, so
 * several wishes between two thinks leave just the last.
 */
import { EAiState } from './AiConst';
import { CommandMgr } from './CommandMgr';
import { type AiParameters, BaseAi, MapAutoAi } from './mapAi';

/** How the player's hero looks after itself. */
export class MajorAiMgr {
  private static gMajorAiMgr: MajorAiMgr | undefined;

  static getInstance(): MajorAiMgr {
    return (this.gMajorAiMgr ??= new MajorAiMgr());
  }

  /**
   * The states are kept and used again, so they remember their fields between visits. mapAuto
   * needs parameters, as its onEnter reads the mapId.
   */
  private readonly states = { [EAiState.idle]: new BaseAi(), [EAiState.mapAuto]: new MapAutoAi() };
  private current: BaseAi = this.states[EAiState.idle];
  private next: { state: EAiState; parameters?: AiParameters } | undefined;

  /** It changes before the hero thinks again. */
  setState(state: EAiState, parameters?: AiParameters): void {
    this.next = { state, parameters };
  }

  /** The hero has nothing to do. */
  checkState(): void {
    this.changeState();
    this.current.onDoing();
  }

  stopAi(): void {
    this.setState(EAiState.idle);
    this.changeState();
    CommandMgr.getInstance().major?.clearAllAction();
  }

  private changeState(): void {
    const { next } = this;
    if (!next) return;
    // Cleared first, so that a setState made during onExit or onEnter is kept for the next think.
    this.next = undefined;
    this.current.onExit();
    this.current = this.states[next.state];
    this.current.onEnter(next.parameters);
  }
}
