/*
 * Draws the bars above and below the screens and keeps them up to date. A tap on a tab only calls
 * MainCtrl; the tab changes its look when the event of the finished switch comes back. Red dots,
 * currencies and the top bar's visibility arrive as events in the same way, while name, level,
 * power and portrait are read anew whenever the role's model reports a change. Buttons and red
 * dots are both found by the function's number.
 */
import { button, element, group, image, label, redDot, remoteIcon } from '../core/kit/elements';
import type { NotifyViewEvent } from '../core/NotifyViewEvent';
import { GameWorld } from '../core/GameWorld';
import { ViewUiBase } from '../core/views/ViewUiBase';
import { Component } from '../engine/ui/Component';
import { skinned } from '../engine/ui/skin';
import { PropsConst } from '../player/items/PropsConst';
import { PropsCtrl } from '../player/items/PropsCtrl';
import { GlobalConst } from '../player/global/GlobalConst';
import { RoleCtrl } from '../player/role/RoleCtrl';
import { currencySlot } from './CurrencySlot';
import { funcGroup, MainConst } from './MainConst';
import { MainCtrl } from './MainCtrl';

/**
 * The width for which both bars are laid out; resize scales them from it to the window.
 */
const DESIGN_WIDTH = 720;

/**
 * A tab is 108 wide but the next begins after 102, so neighbours overlap by 6. The fourth, place
 * 3, begins at -3 + 3 * 102 = 303.
 */
const TAB = { width: 108, height: 132, distance: 102, first: -3, top: 63 };
const tabX = (place: number) => TAB.first + place * TAB.distance;
/**
 * The chosen tab is a disabled button, hence the "_on" picture as its disabled look. Id is generic
 * so that the skin keeps the literal name, from which the typed member of the view comes.
 */
const tab = <Id extends string>(id: Id, place: number, name: string) => button({
  id, look: { up: `main_${name}`, disabled: `main_${name}_on` }, x: tabX(place), y: TAB.top, width: TAB.width, height: TAB.height,
});
/**
 * The dot is set from the tab's own corner: in place 1 it lies at 99 + 74 = 173.
 */
const tabDot = <Id extends string>(id: Id, place: number) => redDot({ id, x: tabX(place) + 74, y: TAB.top + 22 });

/**
 * Places run from left to right, but the numbers in the ids follow the functions: funcBtn7 stands
 * in place 3 and funcBtn4 in place 5. A dot must get the same place as its button. The lower bar's
 * anchor equals its height, 195, so that scaling keeps its lower edge on the screen's.
 */
const MainUpUiSkin = group({}, [
  group({ id: 'mainDownGroup', width: DESIGN_WIDTH, height: 195, bottom: 0, anchorOffsetY: 195 }, [
    image({ source: 'main_bottom_bar', x: 0, bottom: 0 }),
    element(Component)({ id: 'emptyBtn1', touchEnabled: true, x: tabX(0), y: TAB.top, width: TAB.width, height: TAB.height }),
    tab('funcBtn1', 0, 'city'), tab('funcBtn2', 1, 'hero'), tab('funcBtn3', 2, 'bag'), tab('funcBtn7', 3, 'fight'),
    tab('funcBtn5', 4, 'guild'), tab('funcBtn4', 5, 'trials'), tab('funcBtn6', 6, 'vip'),
    tabDot('funcRed1', 0), tabDot('funcRed2', 1), tabDot('funcRed3', 2), tabDot('funcRed7', 3),
    tabDot('funcRed5', 4), tabDot('funcRed4', 5), tabDot('funcRed6', 6),
  ]),
  group({ id: 'mainUpGroup', width: DESIGN_WIDTH, height: 122 }, [
    image({ source: 'main_top_bar' }),
    group({ id: 'head', x: 6, y: 8, width: 100, height: 100 }, [
      image({ source: 'main_head_ground' }),
      remoteIcon({ id: 'headIcon', x: 4, y: 4, width: 92, height: 92 }),
    ]),
    group({ x: 6, y: 86, width: 50, height: 30 }, [
      image({ source: 'badge_level', left: 0, right: 0 }),
      label({ id: 'levLabel', styleName: 'number', size: 20, horizontalCenter: 0, verticalCenter: -1 }),
    ]),
    label({ id: 'nameLabel', styleName: 'nameOnDark', x: 116, y: 16 }),
    image({ source: 'icon_power', x: 112, y: 58 }),
    label({ id: 'fightLabel', styleName: 'number', size: 28, x: 152, y: 62 }),
    currencySlot({ id: 'currencyGroup2', x: 344, y: 12 }),
    currencySlot({ id: 'currencyGroup1', x: 532, y: 12 }),
  ]),
]);

/** The frame around every screen: who the player is and what they have above, the seven functions below. */
export class MainUpUi extends skinned(ViewUiBase, MainUpUiSkin) {
  /**
   * Sorted by the function's number and not by place, since the index is passed on as funcGroup. A
   * new tab has to be entered here and in redList at the same index.
   */
  private readonly buttons = [this.funcBtn1, this.funcBtn2, this.funcBtn3, this.funcBtn4, this.funcBtn5, this.funcBtn6, this.funcBtn7];
  private readonly redList = [this.funcRed1, this.funcRed2, this.funcRed3, this.funcRed4, this.funcRed5, this.funcRed6, this.funcRed7];
  /**
   * currencyGroup1 is the right-hand slot (x 532), so the first money type is shown on the right
   * and the second on the left.
   */
  private readonly slots = [this.currencyGroup1, this.currencyGroup2];
  /**
   * Holds until the first event names others, because showRole may fill the slots before that.
   */
  private moneyTypes: readonly number[] = [PropsConst.BASE_ID_ICON, PropsConst.BASE_ID_GOLD];

  constructor() {
    super();
    this.follow(MainCtrl.getInstance());
    // Only the parts of the frame take touches; between the bars they go through to the screen
    // behind.
    this.touchEnabled = false;
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    // At a window width of 1080 both bars are drawn at 1.5.
    for (const bar of [this.mainUpGroup, this.mainDownGroup]) bar.scale = GameWorld.winWidth / DESIGN_WIDTH;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Lies under the city's tab and stays enabled when that one is disabled, so the city can be
    // chosen again while it is current, which closes open windows.
    this.addClick(this.emptyBtn1, () => this.clickFunc(funcGroup.city));
    this.buttons.forEach((one, func) => this.addClick(one, () => this.clickFunc(func)));
    this.addDataEventListener(MainConst.updateFuncSelectEvent, this.showFunc, this);
    this.addDataEventListener(MainConst.SET_MAIN_UP_BTN_VISIBLE, this.showRedDot, this);
    this.addDataEventListener(MainConst.SET_MAIN_UP_MONEY_TYPE, this.setMoneyTypes, this);
    this.addDataEventListener(MainConst.MAIN_UP_VISIBLE_EVT, this.showTopBar, this);
    // These listeners sit on the role's model, which outlives this view, so onDestroy has to take
    // them off with the same method and the same this.
    const role = RoleCtrl.getInstance().getCurlModel();
    role.addEventListener(GlobalConst.update_role_data, this.showRole, this);
    role.addEventListener(GlobalConst.update_role_attribute, this.showRole, this);
    // The role may be known already, in which case no event would come to fill the labels.
    this.showRole();
  }

  private clickFunc(func: funcGroup): void {
    MainCtrl.getInstance().selectMainFunc(func);
  }

  private showFunc(event: NotifyViewEvent): void {
    const [func] = event.getDataArray<[funcGroup]>();
    // Exactly the chosen tab is disabled, which gives it its lit look and releases the one before.
    this.buttons.forEach((one, i) => (one.enabled = i !== func));
  }

  private showRedDot(event: NotifyViewEvent): void {
    const [func, shown] = event.getDataArray<[funcGroup, boolean]>();
    this.redList[func].visible = shown;
  }

  private showTopBar(event: NotifyViewEvent): void {
    // The event's first value is assigned straight to visible. The tabs below stay.
    [this.mainUpGroup.visible] = event.getDataArray<[boolean]>();
  }

  private setMoneyTypes(event: NotifyViewEvent): void {
    // Copied, so that the view has its own list for later calls of showMoney.
    this.moneyTypes = [...event.getDataArray<number[]>()];
    this.showMoney();
  }

  private showMoney(): void {
    const props = PropsCtrl.getInstance();
    this.slots.forEach((slot, i) => {
      slot.iconImg.source = props.getMoneyImgByMoneyBaseId(this.moneyTypes[i]);
      slot.countLabel.text = props.getNumVlaueByMoneyBaseId(this.moneyTypes[i]);
    });
  }

  private showRole(): void {
    const role = RoleCtrl.getInstance().getRoleInfo();
    // Before the role is known everything stays as it is, the currencies included.
    if (!role) return;
    this.nameLabel.text = role.name;
    this.levLabel.text = role.lev;
    this.fightLabel.text = role.fc;
    this.headIcon.icon = `hero/${RoleCtrl.getInstance().getLookInfoByType(1)?.val}.png`;
    // The amounts are read again with each change of the role, as no listener here waits for the
    // currencies themselves.
    this.showMoney();
  }

  override onDestroy(): void {
    const role = RoleCtrl.getInstance().getCurlModel();
    role.removeEventListener(GlobalConst.update_role_data, this.showRole, this);
    role.removeEventListener(GlobalConst.update_role_attribute, this.showRole, this);
    super.onDestroy();
  }
}
