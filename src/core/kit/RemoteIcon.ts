import type { Texture } from '../../engine/display/Texture';
import { whenBack } from '../../engine/resources/download';
import { Picture } from '../../engine/ui/Picture';
import { ResMgr } from '../resources/ResMgr';

/** Shows a picture of the icons' folder: loads it when it is named, and gives it back when another is or when it goes. */
export class RemoteIcon extends Picture {
  private path = '';
  /** What never came isn't held, and is asked for again when it is named again. */
  private isMissing = false;
  /** Called when the picture has come, or won't. */
  whenArrived: (() => void) | undefined;

  /** Below the icons' folder, such as "item/1001.png"; the empty text shows nothing. */
  get icon(): string {
    return this.path;
  }

  set icon(path: string) {
    if (this.path === path && !this.isMissing) return;
    this.giveBack();
    this.path = path;
    if (path) ResMgr.getInstance().loadRemoteIcon(path, this.arrived, this);
  }

  private arrived(texture: unknown): void {
    this.source = texture as Texture | undefined;
    this.isMissing = texture === undefined;
    this.whenArrived?.();
    if (this.isMissing) whenBack(() => this.askAgain());
  }

  private askAgain(): void {
    if (this.isMissing) this.icon = this.path;
  }

  private giveBack(): void {
    if (this.path && !this.isMissing) ResMgr.getInstance().removeIcon(this.path, this);
    this.path = '';
    this.isMissing = false;
    this.source = undefined;
  }

  override destroy(): void {
    this.giveBack();
    super.destroy();
  }
}
