import { dialogFrame } from '../core/kit/dialogFrame';
import { group, image, list, scroller } from '../core/kit/elements';
import { ViewUiBase } from '../core/views/ViewUiBase';
import { Collection, RELEASE } from '../engine/ui/Collection';
import { skinned } from '../engine/ui/skin';
import { BigServerRender } from './BigServerRender';
import { LoginConst } from './LoginConst';
import { LoginCtrl } from './LoginCtrl';
import type { ServerGroupTab, ServerListItem } from './ServerList';
import { SmallServerRender } from './SmallServerRender';

const ServerListUiSkin = group({}, [
  group({ id: 'group', width: 680, height: 900, horizontalCenter: 0, verticalCenter: 40 }, [
    ...dialogFrame('选择服务器'),
    scroller({ id: 'bigScroll', x: 24, y: 104, width: 200, height: 764 }, [list({ id: 'bigList', layout: { gap: 4 } })]),
    image({ source: 'panel_inset', x: 236, y: 96, width: 420, height: 780 }),
    scroller({ id: 'smallScroll', x: 248, y: 108, width: 398, height: 756 }, [list({ id: 'smallList', layout: { gap: 4 } })]),
  ]),
]);

/** All game servers: groups on the left, the servers of the chosen group on the right. */
export class ServerListUi extends skinned(ViewUiBase, ServerListUiSkin) {
  private readonly tabs = new Collection<ServerGroupTab | typeof RELEASE>();
  private tab = -1;

  constructor() {
    super();
    this.follow(LoginCtrl.getInstance());
    this.isMainDown = false;
    this.showMask();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bigList.itemRenderer = BigServerRender;
    this.bigList.dataProvider = this.tabs;
    this.smallList.itemRenderer = SmallServerRender;
    this.addClick(this.closeBtn, () => LoginCtrl.getInstance().choice.closeServerList());
    this.addDataEventListener(LoginConst.UPDATE_BIG_SERVER_EVT, this.setTabs, this);
    this.addDataEventListener(LoginConst.SELECT_BIG_SERVER_EVT, this.selectTab, this);
    this.addDataEventListener(LoginConst.UPDATE_SMALL_SERVER_EVT, this.setRows, this);
  }

  private setTabs(tabs: ServerGroupTab[]): void {
    this.tabs.source = tabs;
  }

  private selectTab(position: number): void {
    if (position !== this.tab) this.smallScroll.scrollToTop();
    this.tab = position;
    this.tabs.source.forEach((tab, i) => {
      if (tab !== RELEASE) tab.isSelect = i === position;
    });
    this.tabs.refresh();
  }

  private setRows(rows: ServerListItem[] | undefined): void {
    this.smallList.refresh(rows ?? []);
  }
}
