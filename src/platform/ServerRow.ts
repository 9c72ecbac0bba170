import { Touch } from '../engine/events/TouchEvent';
import { RELEASE } from '../engine/ui/Collection';
import { ItemRenderer } from '../engine/ui/ItemRenderer';
import type { Picture } from '../engine/ui/Picture';

/** A row of the server list; a tap on it chooses what it shows. */
export abstract class ServerRow<T extends object> extends ItemRenderer<T | typeof RELEASE> {
  declare readonly bgImg: Picture;

  protected abstract show(record: T): void;
  protected abstract choose(record: T): void;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bgImg.addEventListener(Touch.tap, () => this.withRecord(this.choose), this);
  }

  protected override dataChanged(): void {
    this.withRecord(this.show);
  }

  private withRecord(use: (record: T) => void): void {
    const { data } = this;
    if (data && data !== RELEASE) use.call(this, data as T);
  }
}
