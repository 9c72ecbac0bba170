import { contained } from '../../engine/errors';
import { ticker } from '../../engine/time/Ticker';
import { clientTables } from '../clientTables';
import type { EStateGroup } from './EStateGroup';

/** Runs the client as a row of stages. A stage asked for is entered in the next frame. */
export class StateMgr {
  private static gStateMgr: StateMgr | undefined;

  static getInstance(): StateMgr {
    return (this.gStateMgr ??= new StateMgr());
  }

  private m_curState: EStateGroup | undefined;
  private m_nextState: EStateGroup | undefined;

  private constructor() {
    ticker.add(this.checkStateChange, this);
  }

  setState(state: EStateGroup): void {
    this.m_nextState = state;
  }

  isCurState(state: EStateGroup): boolean {
    return this.m_curState === state;
  }

  private checkStateChange(): void {
    if (this.m_nextState !== undefined) this.changeState(this.m_nextState);
  }

  private changeState(next: EStateGroup): void {
    this.m_nextState = undefined;
    const { states } = clientTables();
    const before = this.m_curState;
    if (before !== undefined) contained(`leaving ${before}`, () => states[before]?.leave());
    this.m_curState = next;
    contained(`entering ${next}`, () => states[next]?.enter());
  }
}
