import { FloatTipsConst, floatTipsModel } from '../../common/floatTips/floatTipsModel';
import { CtrlBase } from '../../core/CtrlBase';
import { RedCtrl } from '../../core/RedCtrl';
import { EResHttpItemType } from '../../core/resources/NResMgrConst';
import { SoundMgr } from '../../core/SoundMgr';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { services } from '../../platform/services';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { PropsConst } from '../items/PropsConst';
import type { EActivityId } from './NCityConst';
import { funcGroup, MainConst } from './MainConst';
import { doors, openDoor } from './doors';
import { MainModel } from './MainModel';

const FIGHT_BUTTON_EFFECT = 1000081;

/** Knows which function of the bottom bar is chosen, and switches between them. */
export class MainCtrl extends CtrlBase<MainModel> {
  protected override m_curModel = new MainModel();
  private cur_select_func_index = funcGroup.city;
  /** The function that is shown. */
  private confirmed = funcGroup.city;

  // ---- Functions

  /** The chosen function. When its window was refused or couldn't be loaded, the one that is shown is chosen again. */
  getSelectFuncIndex(): funcGroup {
    const { cur_select_func_index: func, confirmed } = this;
    if (func !== confirmed && !this.isComing(func)) this.cur_select_func_index = confirmed;
    return this.cur_select_func_index;
  }

  private isComing(func: funcGroup): boolean {
    const views = ViewMgr.getInstance();
    return doors.mainFuncs[func]?.windows?.some((id) => views.viewIsLoading(id) || views.getViewByName(id) !== undefined) ?? true;
  }

  isCurFunc(func: funcGroup): boolean {
    return this.getSelectFuncIndex() === func;
  }

  /** Goes to a function. One whose window loads first confirms the switch itself, once it is open. */
  selectMainFunc(func: funcGroup): void {
    const target = doors.mainFuncs[func];
    if (!target) {
      openDoor(undefined);
      return;
    }
    this.cur_select_func_index = func;
    this.dropOtherWindows(func);
    if (target.windows) target.open();
    else this.confirmSelectMainFunc(func);
    this.sendEvent(MainConst.SELECT_MAIN_FUNC_EVT);
  }

  /** A window that comes late would close the function that the player has chosen since. */
  private dropOtherWindows(func: funcGroup): void {
    const views = ViewMgr.getInstance();
    const others = Object.entries(doors.mainFuncs).flatMap(([one, { windows = [] }]) => (Number(one) === func ? [] : windows));
    for (const id of others) if (views.viewIsLoading(id)) views.closeView(id);
  }

  /** Finishes the switch, unless the player has chosen another function meanwhile. */
  confirmSelectMainFunc(func: funcGroup): void {
    if (!this.isCurFunc(func)) return;
    this.confirmed = func;
    this.playSoundsOf(func);
    this.sendEvent(MainConst.SET_MAIN_UP_MONEY_TYPE, PropsConst.BASE_ID_ICON, PropsConst.BASE_ID_GOLD);
    this.setMainUpVisible(true);
    const target = doors.mainFuncs[func];
    if (target && !target.windows) {
      ViewMgr.getInstance().closeExceptMainView();
      target.open();
    }
    this.sendEvent(MainConst.updateFuncSelectEvent, func);
  }

  /** Skills are heard only while fights are watched. */
  private playSoundsOf(func: funcGroup): void {
    const sound = SoundMgr.getInstance();
    const [music, other] = func === funcGroup.fight ? ['fight', 'city'] : ['city', 'fight'];
    sound.playMusic(music);
    sound.removeMusicCache(other);
    if (func === funcGroup.fight) sound.resumeAllSkillSound();
    else sound.quietAllSkillSound();
  }

  // ---- The frame

  setMainUpVisible(shown: boolean): void {
    this.sendEvent(MainConst.MAIN_UP_VISIBLE_EVT, shown);
  }

  setFuncRedPointVisible(func: funcGroup, shown: boolean): void {
    RedCtrl.getInstance().setRed(MainConst.FUNC_RED_ + func, shown);
  }

  /** For what lies below the town and has an icon in it, which may count down to a server time. */
  setTownIcon(id: EActivityId, isRed: boolean, isShown = true, end?: number): void {
    this.sendEvent(MainConst.SET_TOWN_ICON, id, isRed, isShown, end);
  }

  showStringTips(text: string): void {
    floatTipsModel.sendEvent(FloatTipsConst.STR_FLOAT_TIPS_EVT, text);
  }

  initFightIconEffect(): void {
    const effect = GlobalCtrl.getInstance().getAnimation(FIGHT_BUTTON_EFFECT, EResHttpItemType.uiEft);
    if (effect) this.sendEvent(MainConst.MAIN_INIT_FIGHT_EFFECT_EVT, effect);
  }

  /** What players type into the box of the floating chat button; only the operators' word does something there. */
  sendTalkChat(text: string): void {
    if (text && text === services().operatorWord) ViewMgr.getInstance().showView(ViewConst.gmUi);
  }
}
