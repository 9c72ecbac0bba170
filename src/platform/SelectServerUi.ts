/*
 * Draws the start screen and hands its taps to LoginCtrl, without keeping the choice itself. The
 * chosen server comes as the data of an event that ServerChoice sends through the same controller,
 * and it fills in the name, the light and the badge. Until then the skin's waiting text stands.
 * The notice button is settled once at creation and again on every notice event.
 */
import { button, group, image, label, shape } from '../core/kit/elements';
import { buttonLooks } from '../core/kit/buttonLooks';
import { ViewUiBase } from '../core/views/ViewUiBase';
import { skinned } from '../engine/ui/skin';
import { ENoticeType, LoginConst } from './LoginConst';
import { LoginCtrl } from './LoginCtrl';
import type { ServerData } from './ServerList';

/** The light of a server: grey for maintenance, green for a new one, red for a busy one. */
export const statusPicture = (isMaintain: boolean, isNew: boolean): string =>
  isMaintain ? 'login_icon_huidian' : isNew ? 'login_icon_lvdian' : 'login_icon_hongdian';

const SelectServerUiSkin = group({}, [
  group({ id: 'serverGroup', touchEnabled: true, horizontalCenter: 0, bottom: 184, width: 462, height: 82 }, [
    image({ source: 'panel_lacquer', left: 0, right: 0, top: 0, bottom: 0 }),
    image({ id: 'statusImg', x: 34, verticalCenter: 0 }),
    label({
      id: 'serverName',
      text: '正在获取服务器…',
      styleName: 'nameOnDark',
      size: 29,
      x: 66,
      verticalCenter: 0,
      width: 180,
      wraps: false,
      fits: true,
    }),
    image({ id: 'pushImg', source: 'badge_recommended', x: 254, verticalCenter: 0, visible: false }),
    shape({ colour: 0xe3b15a, x: 336, verticalCenter: 0, width: 1.5, height: 46, alpha: 0.6 }),
    label({ styleName: 'nameOnDark', size: 25, colour: '#ffd98a', text: '换区', x: 362, verticalCenter: 0 }),
    image({ source: 'login_arrow', right: 22, verticalCenter: 0 }),
  ]),
  button({
    id: 'startBtn',
    look: buttonLooks.goldBig,
    label: '进入游戏',
    horizontalCenter: 0,
    bottom: 74,
    width: 340,
    height: 92,
  }),
  button({ id: 'noticeImg', look: { up: 'login_btn_notice' }, x: 636, y: 16, width: 84, height: 100, visible: false }),
]);

/** The start screen: the chosen server, and the button into the game. */
export class SelectServerUi extends skinned(ViewUiBase, SelectServerUiSkin) {
  constructor() {
    super();
    this.follow(LoginCtrl.getInstance());
    this.isMainDown = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const login = LoginCtrl.getInstance();
    this.addClick(this.startBtn, () => login.connectServer());
    this.addClick(this.serverGroup, () => login.showServerListView(), 1);
    this.addClick(this.noticeImg, () => login.showNoticeView());
    this.addDataEventListener(LoginConst.SELECT_BEGIN_SERVER_EVT, this.showServer, this);
    this.addDataEventListener(LoginConst.UPDATE_NOTICE_VIEW_EVT, this.showNoticeIcon, this);
    // Notices may have come before this view was listening, so their state is read once here and
    // not left to the next event.
    this.showNoticeIcon();
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    // Replaces the skin's fixed x so that the button keeps to the right edge: a width of 720 gives
    // 675.
    this.noticeImg.x = width - 45;
  }

  private showServer({ zone_name, is_maintain, isnew, recomed }: ServerData): void {
    this.pushImg.visible = recomed === 1;
    this.serverName.text = zone_name;
    // Only the string '0' means open. A server without is_maintain gets the grey light even if
    // isnew is 1; with '0', an isnew of 1 gives green, and 0 or none gives red.
    this.statusImg.source = statusPicture(is_maintain !== '0', Boolean(isnew));
  }

  private showNoticeIcon(): void {
    const login = LoginCtrl.getInstance();
    // Content of either kind is enough to show the button; it hides when both are empty.
    this.noticeImg.visible = Boolean(login.getNoticeContent(ENoticeType.update) || login.getNoticeContent(ENoticeType.newServer));
  }
}
