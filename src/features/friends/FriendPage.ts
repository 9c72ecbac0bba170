import { group, image, label, list, scroller } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { PAGE_AREA } from '../../core/views/SystemBaseWin';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { RendererClass } from '../../engine/ui/List';
import { skinned } from '../../engine/ui/skin';
import { emptyHint } from '../../player/widgets/EmptyHint';
import { FriendConst } from './FriendConst';
import type { ListedPlayer } from './playerRow';

const { side, top, bottom } = PAGE_AREA;
/** Below the picture at its head, and above the buttons at its foot. */
export const PAGE = { side, list: top + 98, buttons: bottom, aboveButtons: bottom + 90 } as const;

const FriendPageSkin = group({}, [
  image({ source: 'hy_bg_taoyuan', x: side, y: top }),
  label({ id: 'numLabel', x: side + 22, y: top + 30 }),
  scroller({ id: 'itemScroll', left: side, right: side, top: PAGE.list, bottom: PAGE.aboveButtons }, [
    list({ id: 'friendsList', layout: { gap: 4 } }),
  ]),
  emptyHint({ id: 'tishiGroup', horizontalCenter: 0, verticalCenter: 0 }),
]);

/** One page of the friends window: players of one kind, how many they are, and why there is nobody. */
export abstract class FriendPage<Player extends ListedPlayer> extends skinned(ViewUiBase, FriendPageSkin) {
  protected abstract readonly rowRenderer: RendererClass<Player>;
  protected abstract readonly hint: string;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.friendsList.itemRenderer = this.rowRenderer as RendererClass<unknown>;
    this.tishiGroup.text = this.hint;
    this.tishiGroup.figureCame = () => this.sendViewEvent(FriendConst.MODEL_JIAZAI_OVER);
  }

  protected showPlayers(players: readonly Player[]): void {
    this.friendsList.refresh(players, (one, other) => one.id.isEqual(other.id));
    this.tishiGroup.showWhen(!players.length);
  }

  protected showCount(caption: string, count: number | string): void {
    this.numLabel.runs = HtmlUtil.parser(`${caption}：<font color='#448822'>${count}</font>`);
  }
}
