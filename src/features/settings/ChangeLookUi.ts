import { SystemBaseWin } from '../../core/views/SystemBaseWin';
import type { TabPage } from '../../core/views/TabbedWin';
import { UiTabRenderer11 } from '../../core/views/UiTabRenderers';
import { lookType, SettingConst } from '../../player/looks/SettingConst';
import { SettingCtrl } from '../../player/looks/SettingCtrl';
import { FigurePage } from './looks/FigurePage';
import { HeadBorderPage } from './looks/HeadBorderPage';
import { HeadPage } from './looks/HeadPage';
import { TalkBubblePage } from './looks/TalkBubblePage';
import { TitlePage } from './looks/TitlePage';

const red = (kind: lookType) => SettingConst.SETTING_RED_ + kind;

const TABS: readonly TabPage[] = [
  { name: '头像', page: HeadPage },
  { name: '头像框', page: HeadBorderPage, red: red(lookType.headBorder) },
  { name: '展示形象', page: FigurePage },
  { name: '称号', page: TitlePage, red: red(lookType.title) },
  { name: '聊天气泡', page: TalkBubblePage, red: red(lookType.bubble) },
];

/** What the player wears: a page for each kind of look. */
export class ChangeLookUi extends SystemBaseWin {
  constructor() {
    super();
    this.follow(SettingCtrl.getInstance());
    this.isMainDown = false;
    this.isTall = true;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setTitle('装扮');
    this.tabList.itemRenderer = UiTabRenderer11;
    this.openTabs(TABS, SettingCtrl.getInstance().getCurlModel().m_select_index);
  }
}
