import { group, label, list, scroller } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { RendererClass } from '../../engine/ui/List';
import { skinned } from '../../engine/ui/skin';
import { emptyHint } from '../../player/widgets/EmptyHint';
import { FriendConst } from './FriendConst';
import type { ListedPlayer } from './playerRow';

/** Between the window and the screen's upper and lower edges. */
export const WINDOW_EDGE = 94;
/** Where pages begin below the tabs, and where their buttons stand. */
export const PAGE = { side: 24, top: WINDOW_EDGE + 174, buttons: WINDOW_EDGE + 28 } as const;

const FriendPageSkin = group({}, [
  label({ id: 'numLabel', styleName: 'body', x: PAGE.side + 8, y: PAGE.top }),
  scroller({ id: 'itemScroll', left: PAGE.side, right: PAGE.side, top: PAGE.top + 40, bottom: PAGE.buttons + 84 }, [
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
    this.friendsList.refresh(players);
    this.tishiGroup.showWhen(!players.length);
  }

  protected showCount(caption: string, count: number | string): void {
    this.numLabel.runs = HtmlUtil.parser(`${caption}：<font color='#448822'>${count}</font>`);
  }
}
