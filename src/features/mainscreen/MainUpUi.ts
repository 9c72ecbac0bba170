/*
 * Joins the top bar, the bottom bar and the notice strip into one view and keeps them up to date.
 * Events from the controllers arrive in small handlers, which read the current role or stage and
 * pass it to the bar concerned. Taps go the other way: they are checked against level and stage
 * and handed to MainCtrl, whose own event then marks the chosen tab. The view itself remembers
 * only the last two choices of currencies.
 */
import type { AnimationNode } from '../../core/anim/AnimationNode';
import { clientTables } from '../../core/clientTables';
import { GameWorld } from '../../core/GameWorld';
import { group, image, label } from '../../core/kit/elements';
import { SoundMgr } from '../../core/SoundMgr';
import type { GuideStep } from '../../core/views/GuideStep';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Node } from '../../engine/display/Node';
import { Touch } from '../../engine/events/TouchEvent';
import { skinned } from '../../engine/ui/skin';
import { GlobalConst } from '../../common/global/GlobalConst';
import { PropsConst } from '../../player/items/PropsConst';
import { HangupConst } from '../idle/HangupConst';
import { HangupCtrl } from '../idle/HangupCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import type { RoleField } from '../../common/global/RoleInfo';
import type { ChatData } from '../../player/chat/ChatData';
import type { lookType } from '../../player/looks/SettingConst';
import { bottomBar } from './BottomBar';
import { unlockText } from './city/openLevels';
import { funcLevels, isBeforeVip } from './funcLevels';
import { funcGroup, MainConst, NOTICE_STRIP } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { openMoneySource } from './moneySources';
import { noticeStrip } from './NoticeStrip';
import { topBar } from './TopBar';

const DESIGN_WIDTH = 720;
/** The bars grow with the window's width and stay at its edges. */
const BAR_HEIGHT = 195;
/** The level at which the player is told where to go on. */
const HINT_LEVEL = 5;

/**
 * BAR_HEIGHT must equal the height in the bottom bar's skin, so that the bar scales from its lower
 * edge. The strip's offset also includes its distance from the bottom, so that this gap scales
 * along with it.
 */
const MainUpUiSkin = group({}, [
  bottomBar({ id: 'mainDownGroup', bottom: 0, anchorOffsetY: BAR_HEIGHT }),
  // Before the flames of the fight's button.
  noticeStrip({ id: 'noticeGroup', bottom: NOTICE_STRIP.bottom, anchorOffsetY: NOTICE_STRIP.height + NOTICE_STRIP.bottom }),
  topBar({ id: 'mainUpGroup' }),
  // Between the town's icons; mirrored, so that its tail hangs over the fight's button.
  group({ id: 'txtGroup', horizontalCenter: -67, bottom: 126, width: 230, height: 72, touchEnabled: false, visible: false }, [
    image({ source: 'bubble_paper', left: 0, right: 0, top: 0, bottom: 0, centred: true, scaleX: -1 }),
    label({ styleName: 'body', horizontalCenter: 0, y: 16, text: '点此继续征战天下' }),
  ]),
]);

/** The frame around every screen: the player above, the seven functions below, and notices that run between them. */
export class MainUpUi extends skinned(ViewUiBase, MainUpUiSkin) {
  /** The last two choices of currencies, the older first. */
  private type_list: [number[], number[]] = [[], []];

  constructor() {
    super();
    this.follow(MainCtrl.getInstance());
    this.touchEnabled = false;
  }

  /**
   * The bars are laid out for a width of 720: a window 1080 wide gives a scale of 1.5, one of 360
   * gives 0.5. The hint bubble isn't scaled.
   */
  override resize(width: number, height: number): void {
    super.resize(width, height);
    for (const bar of [this.mainUpGroup, this.mainDownGroup, this.noticeGroup]) bar.scale = GameWorld.winWidth / DESIGN_WIDTH;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Listening comes first, because updateRoleData below may send SET_MAIN_UP_MONEY_TYPE, which
    // this view handles itself.
    this.hearTheGame();
    const { mainDownGroup: bar } = this;
    // A numeric enum also holds its names as values, hence the filter. `buttonOf` finds a button
    // by the function's number, so every value of funcGroup needs its tab in the bottom bar.
    for (const func of Object.values(funcGroup).filter((value) => typeof value === 'number')) {
      this.addObjEvtListener(bar.buttonOf(func), Touch.tap, () => this.clickFunc(func));
    }
    this.addObjEvtListener(bar.emptyBtn1, Touch.tap, () => this.clickFunc(funcGroup.city));
    // The currency is looked up at the tap, not here, since a slot can show another one by then.
    this.mainUpGroup.slots.forEach(({ addBtn }, i) => this.addClick(addBtn, () => openMoneySource(this.mainUpGroup.moneyOf(i))));
    this.updateRoleData();
    // It makes room for windows.
    this.every(0, this.checkHint);
  }

  private hearTheGame(): void {
    this.addDataEventListener(MainConst.SELECT_MAIN_FUNC_EVT, this.checkHint, this);
    this.addDataEventListener(MainConst.updateFuncSelectEvent, this.updateFuncSelect, this);
    this.addDataEventListener(MainConst.SET_MAIN_UP_MONEY_TYPE, this.setMoneyType, this);
    this.addDataEventListener(MainConst.RESTORE_MAIN_UP_MONEY_TYPE, this.restoreMoneyType, this);
    this.addDataEventListener(MainConst.MAIN_UP_VISIBLE_EVT, this.setMainUpVisible, this);
    this.addDataEventListener(MainConst.MAIN_INIT_FIGHT_EFFECT_EVT, this.initFightEffect, this);
    this.addDataEventListener(MainConst.CHAT_SHOW_NOTICE_SCROLL, this.showNotice, this);
    const role = RoleCtrl.getInstance();
    this.hear(role, GlobalConst.update_role_data, this.updateRoleData);
    this.hear(role, GlobalConst.update_role_attribute, this.updateRoleAttribute);
    this.hear(role, GlobalConst.UPDATE_ROLE_LOOK, this.updateRoleLook);
    this.hear(HangupCtrl.getInstance(), HangupConst.UPDATE_FIGHT_STAGE_INFO_EVT, this.stageChanged);
  }

  // ---- Functions

  private clickFunc(func: funcGroup): void {
    // The VIP function depends on the stage reached; the levels checked further down come on top
    // of that.
    if (func === funcGroup.vip && isBeforeVip(HangupCtrl.getInstance().getCurStage())) {
      ViewMgr.getInstance().showTips('主线3关后解锁');
      return;
    }
    // A function without an entry opens even before the role is there. With a needed level of 20,
    // level 19 gets the tip and level 20 gets in.
    const needed = funcLevels[func];
    if (needed) {
      const role = RoleCtrl.getInstance().getRoleInfo();
      if (!role) return;
      if (role.lev < needed) {
        ViewMgr.getInstance().showTips(unlockText(needed));
        return;
      }
    }
    // The tab isn't marked here. That happens in updateFuncSelect, once the selection is
    // announced.
    MainCtrl.getInstance().selectMainFunc(func);
    SoundMgr.getInstance().playSound('ui/viewclick');
  }

  /** While another function is shown, the town's own button lies over the one that the tutorial names. */
  override guideTarget(step: GuideStep): Node | undefined {
    // While the town is chosen its own button is disabled, so `emptyBtn1` remains the target.
    const target = super.guideTarget(step);
    const town = this.mainDownGroup.buttonOf(funcGroup.city);
    return target === this.mainDownGroup.emptyBtn1 && town.enabled ? town : target;
  }

  private updateFuncSelect(func: funcGroup): void {
    this.mainDownGroup.choose(func);
  }

  /**
   * The bar takes the effect over: it destroys the one it had and puts the new one right behind
   * the burning tab.
   */
  private initFightEffect(effect: AnimationNode): void {
    this.mainDownGroup.setFightEffect(effect);
  }

  /**
   * Also runs on a repeating call, since guides and covering windows change without an event that
   * this view listens to. The level must match exactly: at 4 or 6 the bubble stays hidden.
   */
  private checkHint(): void {
    const { level } = RoleCtrl.getInstance();
    const isInTown = level === HINT_LEVEL && MainCtrl.getInstance().isCurFunc(funcGroup.city);
    // A guide may lead elsewhere.
    const isToGoOn = isInTown && !clientTables().isGuiding();
    this.txtGroup.visible = isToGoOn && !ViewMgr.getInstance().isCovered(ViewConst.cityMainUi);
  }

  // ---- The player

  private setMainUpVisible(shown: boolean): void {
    this.mainUpGroup.visible = shown;
  }

  private updateRoleData(): void {
    const role = RoleCtrl.getInstance().getRoleInfo();
    if (role) {
      this.mainUpGroup.showRole(role);
      this.showLevel(role.lev);
    }
    // The whole role comes again after a reconnect, whichever screen is open.
    const [, shown] = this.type_list;
    // Currencies chosen earlier are shown again directly. Sending the event instead would push
    // them into `type_list` a second time and lose the older choice. The default pair is sent only
    // while nothing has been chosen.
    if (shown.length) this.mainUpGroup.showMoney(shown);
    else this.sendViewEvent(MainConst.SET_MAIN_UP_MONEY_TYPE, PropsConst.BASE_ID_ICON, PropsConst.BASE_ID_GOLD);
  }

  private updateRoleAttribute(field: RoleField): void {
    const role = RoleCtrl.getInstance().getRoleInfo();
    if (!role) return;
    this.mainUpGroup.showField(role, field);
    // The level is more than a number in the top bar: the unlock hints and the bubble depend on it
    // too.
    if (field === 'lev') this.showLevel(role.lev);
  }

  /**
   * A new stage can end the VIP hint although the level is unchanged.
   */
  private stageChanged(): void {
    this.showLevel(RoleCtrl.getInstance().level);
  }

  private showLevel(level: number): void {
    this.mainDownGroup.showHints(level, HangupCtrl.getInstance().getCurStage());
    this.checkHint();
  }

  private updateRoleLook(look: lookType): void {
    const role = RoleCtrl.getInstance().getRoleInfo();
    if (role) this.mainUpGroup.showLook(role, look);
  }

  // ---- Currencies

  private setMoneyType(...baseIds: number[]): void {
    // An empty choice is dropped, which makes a restore harmless when there has been just one
    // choice.
    if (!baseIds.length) return;
    // The newer choice moves to the front and the oldest falls out: after A and then B the list is
    // [A, B], and a further C makes it [B, C].
    this.type_list = [this.type_list[1], baseIds];
    this.mainUpGroup.showMoney(baseIds);
  }

  /**
   * Goes through the same event as any other choice, so the two entries swap: [A, B] shows A and
   * becomes [B, A]. A second restore in a row therefore brings B back.
   */
  private restoreMoneyType(): void {
    this.sendViewEvent(MainConst.SET_MAIN_UP_MONEY_TYPE, ...this.type_list[0]);
  }

  // ---- Notices

  private showNotice(notice: ChatData): void {
    this.noticeGroup.add(notice);
  }
}
