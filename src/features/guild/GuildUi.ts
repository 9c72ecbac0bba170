import { SystemBaseWin } from '../../core/views/SystemBaseWin';
import type { TabPage } from '../../core/views/TabbedWin';
import { Camp } from './Camp';
import { GuildCreateUi } from './GuildCreateUi';
import { GuildCtrl } from './GuildCtrl';
import { GuildListUi } from './GuildListUi';

const TABS: readonly TabPage[] = [
  { name: '军团列表', page: GuildListUi },
  { name: '创建军团', page: GuildCreateUi },
];

/** For who is in no guild: all that may be joined, and how to found one. Only the bottom bar leads away. */
export class GuildUi extends SystemBaseWin {
  protected override isTall = true;
  private readonly camp: Camp;

  constructor() {
    super();
    this.follow(GuildCtrl.getInstance());
    this.setMaskVisible(false);
    this.camp = this.addChildAt(new Camp(), 0);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setTitle('军团');
    this.hideBackBtn();
    this.openTabs(TABS);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.camp.fit();
  }
}
