/*
 * Keeps the title and text of one announcement and decides whether the town offers a way to it.
 * `backScsmData` stores them and has the town update its button a little later; opening the panel
 * passes them on by event.
 */
import { EFunOpenLevel } from '../../../common/global/GlobalConst';
import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import { CtrlBase } from '../../../core/CtrlBase';
import { ModelBase } from '../../../core/ModelBase';
import { Schedule } from '../../../core/Schedule';
import { ViewConst } from '../../../core/views/ViewConst';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { LoginCtrl } from '../../../platform/LoginCtrl';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { CityCtrl } from '../city/CityCtrl';
import { type Announcement, ScsmCost } from './ScsmCost';

const ICON_DELAY = 100;

/** Holds an announcement for the town's panel: `ScsmCtrl.getInstance().backScsmData(title, text)`. */
export class ScsmCtrl extends CtrlBase {
  protected override m_curModel = new ModelBase();
  private titleTxt: string | undefined;
  private content: string | undefined;

  /**
   * Drops the announcement without updating the button, unlike calling `backScsmData` with
   * nothing.
   */
  override clearCtrlState(): void {
    this.titleTxt = this.content = undefined;
  }

  /** Without a title or a text there is no announcement. */
  backScsmData(title?: string, text?: string): void {
    this.titleTxt = title;
    this.content = text;
    Schedule.getInstance().onceCall(ICON_DELAY, () => CityCtrl.getInstance().showScsmBtn());
  }

  private get announcement(): Announcement | undefined {
    const { titleTxt: title, content: desc } = this;
    return title && desc ? { title, desc } : undefined;
  }

  getIsShowScsmEnter(): boolean {
    const { level } = RoleCtrl.getInstance();
    // All three must hold: a complete announcement, a channel that has the feature, and the level
    // for it.
    return this.announcement !== undefined && GlobalCtrl.getInstance().isScsmChannel && level >= EFunOpenLevel.scsm;
  }

  /**
   * The panel opens with what is already held; the notice is requested only afterwards.
   */
  clickScsmBtn(): void {
    this.showScsmUi();
    LoginCtrl.getInstance().requestNotice();
  }

  showScsmUi(): void {
    const { announcement } = this;
    ViewMgr.getInstance().showView(ViewConst.scsmUi, [], () => {
      // Sent from the callback of `showView`, not before the call. Without an announcement the
      // panel still opens, but no data follows.
      if (announcement) this.sendEvent(ScsmCost.SET_SCSM_DESC_UI_DATA, [announcement]);
    });
  }

  closeScsmUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.scsmUi);
  }
}
