import { group, image, list, scroller } from '../../core/kit/elements';
import { loadedPicture } from '../../core/kit/loadedPicture';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { skinned } from '../../engine/ui/skin';
import { HUB_PICTURES, HUB_WIDTH } from './hubRoom';

/** Red dots reach over the pictures' corners. */
const EDGE = 8;
const GAP = { least: 11, most: 60 };

const HubSkin = group({}, [
  image({ id: 'bgImg', horizontalCenter: 0, verticalCenter: 0 }),
  scroller({ id: 'itemScroll', horizontalCenter: 0, width: HUB_WIDTH + 2 * EDGE }, [list({ id: 'itemList' })]),
]);

/** A hub's window: its modes one below the other, spread over what the screen has, and in its middle where it has more. */
export abstract class HubUi extends skinned(ViewUiBase, HubSkin) {
  /** How many modes there are, how high their pictures, and what lies above and below them. */
  protected abstract readonly room: { modes: number; height: number; top: number; bottom: number };

  protected show(entries: readonly unknown[]): void {
    this.itemList.refresh(entries);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    const ground = loadedPicture(HUB_PICTURES[0]);
    this.bgImg.source = ground;
    if (ground) {
      const scale = Math.max(width / ground.width, height / ground.height);
      Object.assign(this.bgImg, { width: ground.width * scale, height: ground.height * scale });
    }
    const { modes, height: one, top, bottom } = this.room;
    const rest = height - top - bottom - 2 * EDGE - modes * one;
    const gap = Math.min(Math.max(rest / (modes - 1), GAP.least), GAP.most);
    const free = Math.max(rest - gap * (modes - 1), 0) / 2;
    Object.assign(this.itemScroll, { top: top + free, bottom });
    this.itemList.layout = { padding: EDGE, gap };
  }
}
