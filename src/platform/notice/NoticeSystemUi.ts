import { EStateGroup } from '../../core/state/EStateGroup';
import { StateMgr } from '../../core/state/StateMgr';
import { SystemBaseWin } from '../../core/views/SystemBaseWin';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { ENoticeType, LoginConst } from '../LoginConst';
import { LoginCtrl } from '../LoginCtrl';
import { noticePage } from './NoticeUi';

/** What can be read before the login, and once the player is in the game. */
const BEFORE_LOGIN = [
  { name: '更新公告', type: ENoticeType.update },
  { name: '新服通知', type: ENoticeType.newServer },
];
const IN_GAME = [{ name: '最新公告', type: ENoticeType.version }];

/** The notices of the server, a tab for each. What is known shows at once, while they are asked for anew. */
export class NoticeSystemUi extends SystemBaseWin {
  constructor() {
    super();
    this.follow(LoginCtrl.getInstance());
    this.isMainDown = false;
    this.setSize(720, 860);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setTitle('公告');
    this.addDataEventListener(LoginConst.UPDATE_NOTICE_VIEW_EVT, this.showNotices, this);
    if (this.notices.length) this.showNotices();
    LoginCtrl.getInstance().requestNotice();
  }

  private get notices() {
    const kinds = StateMgr.getInstance().isCurState(EStateGroup.main) ? IN_GAME : BEFORE_LOGIN;
    return kinds.filter(({ type }) => LoginCtrl.getInstance().getNoticeContent(type));
  }

  private showNotices(): void {
    const { notices } = this;
    const names = notices.map(({ name }) => name);
    // Pages follow their texts themselves.
    if (names.length && names.join() === this.m_nameGroup?.join()) return;
    this.removeTabs();
    if (!notices.length) {
      this.closeView();
      GlobalCtrl.getInstance().showErrorMsg('暂无公告！');
      return;
    }
    this.openTabs(notices.map(({ name, type }) => ({ name, page: noticePage(type) })));
  }
}
