import { Node } from '../display/Node';
import { type Player, startPlaying, stopPlaying } from './playing';

/** An animation on the display tree. Plays while it is on the stage. */
export abstract class PlayedNode extends Node implements Player {
  protected running = false;

  /** @internal */
  abstract advance(elapsed: number): void;

  stop(): void {
    this.run(false);
  }

  protected run(running: boolean): void {
    this.running = running;
    if (running && this.stage) startPlaying(this);
    else stopPlaying(this);
  }

  protected override addedToStage(): void {
    if (this.running) startPlaying(this);
  }

  protected override removedFromStage(): void {
    stopPlaying(this);
  }

  override destroy(): void {
    this.run(false);
    super.destroy();
  }
}
