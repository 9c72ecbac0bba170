import type { PosData } from '../../../core/utils/geometry';
import { ticker } from '../../../engine/time/Ticker';
import { EActStatus } from './AiConst';
import { CommandMgr } from './CommandMgr';

export interface AiParameters {
  mapId: number;
  /** Places to go to, in any order. */
  points: readonly PosData[];
  /** Milliseconds between two looks for a fight. */
  spaceTime: number;
}

/** One way of looking after itself. */
export class BaseAi {
  protected parameters: AiParameters | undefined;

  onEnter(parameters?: AiParameters): void {
    this.parameters = parameters;
  }

  onExit(): void {
    this.parameters = undefined;
  }

  onDoing(): void {}
}

/** Goes from one point to another, never to the one where it stands. */
export class FreeWalkAi extends BaseAi {
  private index = -1;

  override onDoing(): void {
    const { major } = CommandMgr.getInstance();
    const points = this.parameters?.points ?? [];
    if (!major || major.getIsMoving() || !points.length) return;
    const others = points.map((_, i) => i).filter((i) => i !== this.index);
    this.index = others[Math.floor(Math.random() * others.length)] ?? 0;
    CommandMgr.getInstance().majorMove(points[this.index]);
  }

  protected forgetPlace(): void {
    this.index = -1;
  }
}

/** Looks for fights between its walks. */
export class MapAutoAi extends FreeWalkAi {
  private mapId = 0;
  private status = EActStatus.none;
  private enteredAt = 0;

  override onEnter(parameters: AiParameters): void {
    super.onEnter(parameters);
    this.status = EActStatus.freeMove;
    this.enteredAt = ticker.time;
    if (parameters.mapId !== this.mapId) this.forgetPlace();
    this.mapId = parameters.mapId;
  }

  getCurStatus(): EActStatus {
    return this.status;
  }

  override onDoing(): void {
    if (!this.parameters) return;
    if (this.status === EActStatus.freeMove) {
      this.status = EActStatus.checkAutoFight;
      super.onDoing();
    } else if (ticker.time - this.enteredAt < this.parameters.spaceTime) this.status = EActStatus.freeMove;
  }
}
