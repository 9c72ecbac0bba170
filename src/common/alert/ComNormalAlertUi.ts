import { goldButton, group, image, jadeButton, label, panel } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { ETurn } from '../../core/views/Turns';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { skinned } from '../../engine/ui/skin';
import { AlertConst, alertType, type NormalAlertData } from './AlertConst';
import { AlertCtrl } from './AlertCtrl';

const DEFAULT_TITLE = '提示';
const CAPTIONS = { no: '取消', ok: '确定' };

const ComNormalAlertSkin = group({}, [
  group({ id: 'group', width: 600, height: 400, horizontalCenter: 0, verticalCenter: 0 }, [
    panel({ left: 0, right: 0, top: 24, bottom: 0 }),
    image({ source: 'plaque_title', horizontalCenter: 0, top: 0, width: 260 }),
    label({
      id: 'titleLabel',
      styleName: 'title',
      size: 36,
      align: 'center',
      wraps: false,
      fits: true,
      horizontalCenter: 0,
      top: 12,
      width: 200,
      height: 50,
    }),
    label({ id: 'descLabel', align: 'center', verticalAlign: 'middle', fits: true, x: 44, y: 90, width: 512, height: 142 }),
    label({
      id: 'fairylandLab',
      styleName: 'newfontStyle19',
      horizontalCenter: 0,
      y: 236,
      text: '秘境特权已激活',
      visible: false,
    }),
    label({
      id: 'fairylandLab1',
      styleName: 'bodySmall',
      horizontalCenter: 0,
      y: 262,
      text: '每日可多购买1次挑战次数',
      visible: false,
    }),
    group({ id: 'uiGroup', left: 0, right: 0, bottom: 36, height: 72 }, [
      group({ id: 'btnGroup', left: 0, right: 0, top: 0, bottom: 0 }, [
        jadeButton({ id: 'noBtn', labelMargin: 31, horizontalCenter: -130 }),
        goldButton({ id: 'okBtn', labelMargin: 31, horizontalCenter: 130 }),
      ]),
    ]),
  ]),
]);

/** The player must agree: without it the game doesn't go on. */
const isForced = ({ isSingle, isEmptyClose, backFun }: NormalAlertData) => Boolean(isSingle && isEmptyClose && backFun);

/** The confirm dialog. Every request starts from the layout's own captions, whatever the one before it set. */
export class ComNormalAlertUi extends skinned(ViewUiBase, ComNormalAlertSkin) {
  override readonly holdsUp = ETurn.level;
  override readonly waitsForAnswer = true;
  private request: NormalAlertData | undefined;
  /** Comes back after the question that took its place. */
  private unanswered: NormalAlertData | undefined;

  constructor() {
    super();
    this.follow(AlertCtrl.getInstance());
    this.isMainDown = false;
    this.showMask();
    this.setMaskClickFunc(this.clickMask, this);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.okBtn, this.clickOk);
    this.addClick(this.noBtn, this.leave);
    this.addDataEventListener(AlertConst.SET_NORMAL_ALERT_DATA, this.setAlertData, this);
  }

  private setAlertData(request: NormalAlertData): void {
    if (isForced(request)) this.unanswered = undefined;
    else if (this.request && isForced(this.request)) this.unanswered = this.request;
    this.ask(request);
  }

  private ask(request: NormalAlertData): void {
    this.request = request;
    const { type, title, str, leftName, rightName, isSingle = false, hasPrivilege = false } = request;
    this.titleLabel.text = title || DEFAULT_TITLE;
    this.descLabel.runs = HtmlUtil.parser(str);
    this.fairylandLab.visible = this.fairylandLab1.visible = type === alertType.fairyland && hasPrivilege;
    this.noBtn.label = leftName || CAPTIONS.no;
    this.okBtn.label = rightName || CAPTIONS.ok;
    this.noBtn.visible = !isSingle;
    this.okBtn.horizontalCenter = isSingle ? 0 : 130;
  }

  private clickMask(): void {
    if (!this.request?.isEmptyClose) this.leave();
  }

  private leave(): void {
    const { unanswered } = this;
    this.unanswered = undefined;
    if (unanswered) this.ask(unanswered);
    else AlertCtrl.getInstance().closeNormalAlertUi();
  }

  private clickOk(): void {
    const { request } = this;
    this.leave();
    if (request) AlertCtrl.getInstance().agree(request);
  }
}
