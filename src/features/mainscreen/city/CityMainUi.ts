/*
 * Draws the town and turns touches on houses, side buttons and activity icons into calls to the
 * controllers. What is shown comes back the other way: CityCtrl sends events with icon lists,
 * captions and visibility flags, and the handlers here apply them to the skin. The player's level
 * decides which side buttons appear and which houses are locked. CityCtrl keeps the scroll
 * position, the icon data and the scene effects, so these outlast a closed town, while the
 * activity items and the one-second timer live with this view and end in `onDestroy`.
 */
import type { AnimationNode } from '../../../core/anim/AnimationNode';
import { ResMgr } from '../../../core/resources/ResMgr';
import { SoundMgr } from '../../../core/SoundMgr';
import { EBtnSoundType } from '../../../core/utils/CommonUtils';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { ViewUiBase } from '../../../core/views/ViewUiBase';
import type { Node } from '../../../engine/display/Node';
import type { Texture } from '../../../engine/display/Texture';
import { Touch } from '../../../engine/events/TouchEvent';
import { tween } from '../../../engine/time/Tween';
import { Timer } from '../../../engine/time/Timer';
import { SCROLL } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { LoginCtrl } from '../../../platform/LoginCtrl';
import { EFunOpenLevel, GlobalConst } from '../../../common/global/GlobalConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import type { RoleField } from '../../../common/global/RoleInfo';
import type { ActivityBtnData } from '../../../player/main/ActivityBtnData';
import { ActivityBtnItem } from './ActivityBtnItem';
import { ScsmCtrl } from '../announcement/ScsmCtrl';
import { CityCtrl } from './CityCtrl';
import { CityMainUiSkin } from './CityMainUiSkin';
import { ICON_STAR_X, ICON_STAR_Y, iconPlaces, LINE } from './iconPlaces';
import { EActType, type EFuncType, EWQSAwardState, NCityConst } from '../../../player/main/NCityConst';
import { actLevels, buildingLevels, unlockText } from './openLevels';
import { TownBuilding } from './TownBuilding';
import type { TownIcon } from './TownIcon';
import { DRAWN_HEIGHT, PANORAMA } from './townLayout';

/** The bottom bar covers this much of the window. */
const BAR = 156;
const SECOND = 1000;
const APPEARANCE = 200;
const PRESSED_SCALE = 1.1;
const NOTICE_OPEN_LEV = 6;
/** The last side button needs the notices' first place. */
const NOTICE_X = { before: 342, withGodAnimal: 248 };
const WQS_ICON = 'union/qv200260011.png';

/**
 * A numeric enum also maps its numbers back to names, so the names are filtered out of the values.
 */
const ACT_TYPES = Object.values(EActType).filter((type) => typeof type === 'number');

/**
 * Undefined until the player's record has come; callers must handle that.
 */
const roleLevel = () => RoleCtrl.getInstance().getRoleInfo()?.lev;

/** The town: a panorama of houses that lead to the game's features, and the icons of everything that goes on. */
export class CityMainUi extends skinned(ViewUiBase, CityMainUiSkin) {
  /**
   * The group also holds the touch lights, the effects and the red dots, which are left out here.
   */
  private readonly buildings = this.cityGroup.children.filter((child) => child instanceof TownBuilding);
  private activityBtnList: ActivityBtnItem[] = [];
  private readonly timer = new Timer(SECOND, 0, this.countDown, this);
  private isWqsIconAsked = false;

  constructor() {
    super();
    this.follow(CityCtrl.getInstance());
  }

  /** The panorama reaches from the window's top to the bottom bar, however high the window is. */
  override resize(width: number, height: number): void {
    super.resize(width, height);
    const scale = (height - BAR) / PANORAMA.height;
    // The scroller's size is given before scaling, so the width is divided by the scale: at 0.5, a
    // window 720 wide needs a scroller of 1440, which then covers 720 on the screen.
    this.funcScroll.scale = scale;
    this.funcScroll.setSize(width / scale, DRAWN_HEIGHT);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const city = CityCtrl.getInstance();
    for (const building of this.buildings) this.wireBuilding(building);
    for (const type of ACT_TYPES) {
      this.addClick(this.actBtn(type), () => city.selectAction(type), PRESSED_SCALE, EBtnSoundType.voice2);
      this.actBtn(type).red.follows = NCityConst.CITY_SYSTEM_RED_ACT_BTN_ + type;
    }
    this.addClick(this.surveyGroup, () => city.showSurevyView());
    this.addClick(this.scsmGroup, () => ScsmCtrl.getInstance().clickScsmBtn());
    this.addClick(this.noticeGroup, () => LoginCtrl.getInstance().showNoticeView());
    this.addClick(this.wqsGroup, () => city.showWQSAwardUi());
    // Must come before `initShowBtnList` below, which sends the first icon list; without the
    // listeners that list would be lost.
    this.hearTheTown();
    this.hear(RoleCtrl.getInstance(), GlobalConst.update_role_data, this.showLevel);
    this.hear(RoleCtrl.getInstance(), GlobalConst.update_role_attribute, this.roleChanged);
    // Set before the listener is added. The other way round, a scroll event caused by this line
    // would reach `keepPlace`, and during a guide, when the getter gives 0, it would overwrite the
    // kept position.
    this.funcScroll.scrollH = city.cityScrollH;
    this.funcScroll.addEventListener(SCROLL, this.keepPlace, this);
    // If the player's record is not there yet, this and `initShowBtnList` do nothing;
    // `update_role_data` makes up for both later.
    this.showLevel();
    city.initShowBtnList();
    HeroCtrl.getInstance().checkHeroSysRed();
    this.timer.start();
  }

  private hearTheTown(): void {
    this.addDataEventListener(NCityConst.SHOW_EFFECT_EVT, this.showEffects, this);
    this.addDataEventListener(NCityConst.SHOW_ACTIVITY_BTN_EVT, this.updateUpGroupBtn, this);
    this.addDataEventListener(NCityConst.SET_ACTIVITY_BTN_TIME_EVT, this.updateCaption, this);
    this.addDataEventListener(NCityConst.SET_ACTIVITY_BTN_DESC_EVT, this.updateCaption, this);
    this.addDataEventListener(NCityConst.SHOW_SURVEY_BTN_EVT, this.showSurvey, this);
    this.addDataEventListener(NCityConst.SHOW_SCSM_BTN_EVT, this.showScsm, this);
    this.addDataEventListener(NCityConst.NOTICE_BTN_VISIBLE_EVT, this.showNotice, this);
    this.addDataEventListener(NCityConst.SHOW_WQS_ICON_EVT, this.showWqsIcon, this);
    this.addDataEventListener(NCityConst.UPDATE_WQS_AWARD_STATE_EVT, this.setWQSIconRed, this);
  }

  // ---- Panorama

  private wireBuilding(building: TownBuilding): void {
    // The skin gives each house its site, and names the light after the same slot, which is how
    // the two find each other.
    const type = building.site!.slot;
    const light = this.cityGroup.getChildByName(`selectBg${type}`)!;
    this.addObjEvtListener(building, Touch.begin, () => {
      light.visible = true;
      SoundMgr.getInstance().playSound('ui/viewclick');
    });
    // A touch can end on the house, be cancelled or be let go elsewhere. If one of these were left
    // out, the light could stay on.
    for (const release of [Touch.end, Touch.cancel, Touch.releaseOutside]) {
      this.addObjEvtListener(building, release, () => (light.visible = false));
    }
    this.addObjEvtListener(building, Touch.tap, () => this.funcBtnClick(type));
  }

  /**
   * A locked house still takes the tap and answers with a tip: if it needs level 10, level 9 gets
   * the tip and level 10 enters. Houses without an entry in `buildingLevels` need 0 and are open.
   */
  private funcBtnClick(type: EFuncType): void {
    const level = roleLevel();
    if (level === undefined) return;
    const needed = buildingLevels[type] ?? 0;
    if (level < needed) ViewMgr.getInstance().showTips(unlockText(needed));
    else CityCtrl.getInstance().selectFunc(type);
  }

  private keepPlace(): void {
    CityCtrl.getInstance().cityScrollH = this.funcScroll.scrollH;
  }

  /**
   * The nodes are the controller's own and are only hung into this view, so they must not be
   * destroyed here.
   */
  private showEffects(effects: readonly AnimationNode[]): void {
    for (const effect of effects) {
      this.effectGroup.addChild(effect);
      effect.playAni(-1);
    }
  }

  // ---- What the player's level opens

  private roleChanged(field: RoleField): void {
    if (field === 'lev') this.showLevel();
  }

  /**
   * Runs when the view is built, when the record comes and at each change of level, so it sets
   * every state anew and may be repeated.
   */
  private showLevel(): void {
    const level = roleLevel();
    if (level === undefined) return;
    for (const type of ACT_TYPES) this.actBtn(type).visible = level >= actLevels[type];
    for (const building of this.buildings) building.lockFor(level);
    // The answer can change with the level, so it is asked again here instead of waiting for an
    // event.
    this.showScsm(ScsmCtrl.getInstance().getIsShowScsmEnter());
    LoginCtrl.getInstance().checkNeedShowNotice();
  }

  // ---- Side buttons

  private actBtn(type: EActType): TownIcon {
    // Found by name: an action type needs a side button in the skin, or the callers get no icon to
    // work on.
    return this.actGroup.getChildByName(`act${type}`) as TownIcon;
  }

  private showSurvey(shown: boolean): void {
    this.surveyGroup.visible = shown;
  }

  private showScsm(shown: boolean): void {
    this.scsmGroup.visible = shown;
  }

  /**
   * An unknown level counts as 0 and keeps the button hidden. Visibility and place are worked out
   * only when the event comes.
   */
  private showNotice(shown: boolean): void {
    const level = roleLevel() ?? 0;
    this.noticeGroup.visible = shown && level >= NOTICE_OPEN_LEV;
    this.noticeGroup.x = level >= EFunOpenLevel.godAnimal ? NOTICE_X.withGodAnimal : NOTICE_X.before;
  }

  // ---- Icons of timed activities

  private updateUpGroupBtn(icons: readonly ActivityBtnData[]): void {
    // Old items go first, because old and new ones share the same icons: releasing afterwards
    // would hide icons that have just been shown.
    this.releaseIcons();
    // Icons without a node in the skin are dropped before places are given out, so they leave no
    // gap and `places[i]` matches `drawn[i]`.
    const drawn = icons.filter(({ icon_name }) => this.upGroup.getChildByName(icon_name));
    const places = iconPlaces(drawn.map(({ icon_type }) => icon_type));
    this.activityBtnList = drawn.map(
      (icon, i) => new ActivityBtnItem(this.upGroup.getChildByName(icon.icon_name) as TownIcon, icon, places[i]),
    );
    this.setWQSIconPos();
    const { isGathering } = CityCtrl.getInstance();
    // Fades in only when the group was hidden and gathering is over; updates of a visible group
    // appear at once. Alpha is set to 0 before the group becomes visible, so it does not flash.
    if (!isGathering && !this.upGroup.visible) {
      this.upGroup.alpha = 0;
      tween<Node>(this.upGroup).to({ alpha: 1 }, APPEARANCE);
    }
    this.upGroup.visible = !isGathering;
  }

  private releaseIcons(): void {
    for (const item of this.activityBtnList) item.release();
    this.activityBtnList = [];
  }

  private updateCaption(icon: ActivityBtnData): void {
    // Compares the object itself, not its id: the controller changes and sends the same object
    // that the item holds. An icon that is not drawn is passed over.
    this.activityBtnList.find((item) => item.getBtnData() === icon)?.showCaption();
  }

  private countDown(): void {
    for (const item of this.activityBtnList) item.timerHandler();
  }

  // ---- The gift for players from the app store

  private showWqsIcon(shown: boolean): void {
    // Stays hidden until the picture has been loaded; `wqsIconCame` then makes it visible.
    this.wqsGroup.visible = shown && this.wqsGroup.source !== undefined;
    if (!shown || this.isWqsIconAsked) return;
    // Loaded once per view, though the event may come often. `onDestroy` also reads this flag.
    this.isWqsIconAsked = true;
    ResMgr.getInstance().loadRemoteIcon(WQS_ICON, this.wqsIconCame, this);
  }

  private wqsIconCame(texture: unknown): void {
    this.wqsGroup.source = texture as Texture | undefined;
    this.wqsGroup.visible = texture !== undefined;
    // Place and dot are set again here, since the icon list and the gift's state may have come
    // before the picture.
    this.setWQSIconPos();
    this.setWQSIconRed();
  }

  /** Below the lowest icon at the right edge. */
  private setWQSIconPos(): void {
    // Only items exactly at `ICON_STAR_X` count. If the lowest of them is at y 200, the gift goes
    // to 200 + `LINE`; with none there it takes `ICON_STAR_Y` itself.
    const column = this.activityBtnList.map((item) => item.getPos()).filter(({ x }) => x === ICON_STAR_X);
    const y = column.length ? Math.max(...column.map((pos) => pos.y)) + LINE : ICON_STAR_Y;
    this.wqsGroup.moveTo(ICON_STAR_X, y);
  }

  private setWQSIconRed(): void {
    // Read from the controller, not from the event, because `wqsIconCame` calls this without a
    // state.
    const state = CityCtrl.getInstance().getWQSState();
    this.wqsGroup.red.visible = state === EWQSAwardState.notLink || state === EWQSAwardState.canGain;
  }

  override onDestroy(): void {
    this.timer.stop();
    // Takes the tap listeners off the icons and destroys their animations, which belong to the
    // items.
    this.releaseIcons();
    // They belong to the controller and come back with the next town.
    this.effectGroup.removeChildren();
    if (this.isWqsIconAsked) ResMgr.getInstance().removeIcon(WQS_ICON, this);
    super.onDestroy();
  }
}
