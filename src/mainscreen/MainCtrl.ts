/*
 * Keeps the chosen function of the bottom bar and switches in two steps: selectMainFunc records
 * the choice, confirmSelectMainFunc completes it with music, currencies and the event that marks
 * the tab. Between the two the bag opens its own screen; the other functions are confirmed at
 * once. The frame is never touched directly, but told through events of MainConst.
 */
import { CtrlBase } from '../core/CtrlBase';
import { RedCtrl } from '../core/RedCtrl';
import { EResHttpItemType } from '../core/resources/NResMgrConst';
import { SoundMgr } from '../core/SoundMgr';
import { ViewMgr } from '../core/views/ViewMgr';
import { BackpackCtrl } from '../player/bag/BackpackCtrl';
import { GlobalCtrl } from '../player/global/GlobalCtrl';
import { PropsConst } from '../player/items/PropsConst';
import { CityCtrl } from './city/CityCtrl';
import { NCityConst } from './city/NCityConst';
import { funcGroup, MainConst } from './MainConst';
import { MainModel } from './MainModel';

const FIGHT_BUTTON_EFFECT = 1000081;

/** Knows which function of the bottom bar is chosen, and switches between them. */
export class MainCtrl extends CtrlBase {
  private static gMainCtrl: MainCtrl | undefined;

  static getInstance(): MainCtrl {
    return (this.gMainCtrl ??= new MainCtrl());
  }

  protected override m_curModel = new MainModel();
  private cur_select_func_index = funcGroup.city;

  override getCurlModel(): MainModel {
    return this.m_curModel;
  }

  getSelectFuncIndex(): funcGroup {
    return this.cur_select_func_index;
  }

  isCurFunc(func: funcGroup): boolean {
    return this.cur_select_func_index === func;
  }

  /** Goes to a function. Those that load first confirm the switch themselves, once their screen is open. */
  selectMainFunc(func: funcGroup): void {
    // Recorded before anything opens, since the confirmation is checked against it. If the player
    // picks the bag and then the heroes, a late confirmation of the bag is dropped.
    this.cur_select_func_index = func;
    if (func === funcGroup.bag) BackpackCtrl.getInstance().openBackpackFunc();
    else this.confirmSelectMainFunc(func);
  }

  /** Finishes the switch, unless the player has chosen another function meanwhile. */
  confirmSelectMainFunc(func: funcGroup): void {
    if (!this.isCurFunc(func)) return;
    this.playMusicOf(func);
    // Currencies and top bar return to their usual state before updateFuncSelectEvent goes out, so
    // a listener to that event can still change them for its own screen.
    this.sendEvent(MainConst.SET_MAIN_UP_MONEY_TYPE, PropsConst.BASE_ID_ICON, PropsConst.BASE_ID_GOLD);
    this.setMainUpVisible(true);
    if (func === funcGroup.city) {
      // Open windows are closed before the city is shown; the other functions close nothing here.
      ViewMgr.getInstance().closeExceptMainView();
      CityCtrl.getInstance().showCityView();
    }
    this.sendEvent(MainConst.updateFuncSelectEvent, func);
  }

  private playMusicOf(func: funcGroup): void {
    const sound = SoundMgr.getInstance();
    const isFight = func === funcGroup.fight;
    sound.playMusic(isFight ? 'fight' : 'city');
    // The track not in use leaves the cache. All functions but the fight share the city's music.
    sound.removeMusicCache(isFight ? 'city' : 'fight');
    if (isFight) sound.resumeAllSkillSound();
    else sound.quietAllSkillSound();
  }

  // ---- The frame

  setMainUpVisible(shown: boolean): void {
    this.sendEvent(MainConst.MAIN_UP_VISIBLE_EVT, shown);
  }

  setFuncRedPointVisible(func: funcGroup, shown: boolean): void {
    this.sendEvent(MainConst.SET_MAIN_UP_BTN_VISIBLE, func, shown);
  }

  checkCityBtnRed(): void {
    this.setFuncRedPointVisible(funcGroup.city, RedCtrl.getInstance().getRedDotIsShow(NCityConst.CITY_SYSTEM_RED_MAIN));
  }

  showStringTips(text: string): void {
    this.sendEvent(MainConst.STR_FLOAT_TIPS_EVT, text);
  }

  initFightIconEffect(): void {
    const effect = GlobalCtrl.getInstance().getAnimation(FIGHT_BUTTON_EFFECT, EResHttpItemType.uiEft);
    // Without an animation no event is sent.
    if (effect) this.sendEvent(MainConst.MAIN_INIT_FIGHT_EFFECT_EVT, effect);
  }
}
