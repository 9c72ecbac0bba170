/*
 * Shows one of the player's heroes on a stage and holds the pages on which it grows. `setData`
 * takes a hero from outside, while `updateHeroData` looks the same hero up again whenever the
 * roster changes and compares old and new to see what was gained. Tabs are rebuilt from `TABS` for
 * the hero at hand, pages are made at the first visit and kept, and the chosen page gets the hero
 * by its own event. The stage also shifts for some pages, which moves figure, background, paper
 * and tabs together.
 */
import { type AttrEntry, AttrNameConst } from '../../common/global/AttrNameConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { group, list, scroller } from '../../core/kit/elements';
import { RedCtrl } from '../../core/RedCtrl';
import { EResHttpItemType } from '../../core/resources/NResMgrConst';
import { getTarget, type GuideStep } from '../../core/views/GuideStep';
import type { TabData } from '../../core/views/TabData';
import { UiTabRenderer10 } from '../../core/views/UiTabRenderers';
import { type ViewClass, ViewUiBase } from '../../core/views/ViewUiBase';
import { clock } from '../../engine/time/clock';
import { ease } from '../../engine/time/ease';
import { type Goals, removeTweens, tween } from '../../engine/time/Tween';
import type { Node } from '../../engine/display/Node';
import type { Button } from '../../engine/ui/Button';
import { Collection } from '../../engine/ui/Collection';
import { Label } from '../../engine/ui/Label';
import { column } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { ChatChannel } from '../../player/chat/MsgEumn';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { HeroFigure } from '../../player/heroes/HeroFigure';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { ChatCtrl } from '../chat/ChatCtrl';
import { HeroEquipUi } from './gear/HeroEquipUi';
import { HeroInfoUi } from './HeroInfoUi';
import { HeroStarUpUi } from './HeroStarUpUi';
import { HeroSilkUi } from './silk/HeroSilkUi';
import { FIGURE, heroFrame, heroStage, SCENE, showHeroFrame, sideButton, stageScenery, standOn, TABS_BOTTOM } from './heroStand';

const LEVEL_UP = { effect: 1_000_005, scale: 2 };
/** How far the paper and the stage move for pages around the hero, and the hero's size there. */
const WIDE = { sunk: 230, lower: 90, size: 0.6, time: 220 };
/** Measured from the window's middle; pages around the hero leave them room further down. */
const GAINS = { from: -280, middle: -310, to: -330, rise: 900, fade: 600, lower: 110 };

/**
 * `gainsGroup` has no size and sits at the window's middle, so the lines inside it count their
 * height from there. It takes no touches, or floating lines would catch taps meant for the page.
 */
const HeroUiSkin = group({}, [
  ...heroStage,
  group({ id: 'levUpEffectGroup', horizontalCenter: 0, verticalCenter: -160, width: 0, height: 0 }),
  ...heroFrame,
  group({ right: 16, y: 136, layout: column({ gap: 10 }) }, [
    sideButton('gthBtn', '属性'),
    sideButton('lockBtn', '解锁'),
    sideButton('unLockBtn', '锁定'),
    sideButton('desBtn', '攻略'),
    sideButton('fenxiangBtn', '分享'),
  ]),
  group({ id: 'shareGroup', right: 116, y: 136, visible: false, layout: column({ gap: 10 }) }, [
    sideButton('worldBtn', '世界'),
    sideButton('guildBtn', '军团'),
    sideButton('croserverBtn', '跨服'),
  ]),
  scroller({ id: 'tabScroll', left: 12, width: 430, bottom: TABS_BOTTOM, height: 88, horizontal: true, vertical: false }, [
    list({ id: 'tabList', virtual: false, layout: { direction: 'across' } }),
  ]),
  group({ id: 'panelGroup', left: 0, right: 0, top: 0, bottom: 0 }),
  group(
    { id: 'gainsGroup', horizontalCenter: 0, verticalCenter: 0, width: 0, height: 0, touchEnabled: false, touchChildren: false },
    [group({ id: 'upAttrGroup', horizontalCenter: 0, layout: column({ gap: 4, align: 'middle' }) })],
  ),
]);

/** Pieces that are put on together come one by one: what they bring within so many milliseconds floats as one gain. */
const TOGETHER = 180;

/** One way for a hero to grow: its page hears with `tells` who is shown. */
interface HeroTab {
  /**
   * Ties tab, page and current selection together; `guideTarget` names two of these keys
   * literally.
   */
  key: string;
  caption: string;
  page: ViewClass;
  /**
   * One event's type stands for all: each event listed must fit it, as `selectTab` sends a
   * HeroRecord with whichever it finds.
   */
  tells: typeof HeroConst.SET_HERO_INFO_UI_DATA;
  /**
   * Only a beginning: the hero's id is added to it, which gives each hero a dot of its own.
   */
  red: string;
  /** Absent for every hero. */
  isFor?(hero: HeroRecord): boolean;
  /** Why this hero can't have the page yet, though it is there. */
  refusal?(hero: HeroRecord): string | undefined;
  /** The page hangs around the hero, and needs little paper. */
  isOnStage?: boolean;
}

/**
 * The first entry is what `selectTab` falls back on, so it must be open to every hero and never
 * refuse.
 */
const TABS: readonly HeroTab[] = [
  {
    key: 'infoui',
    caption: 'bb_art_1py',
    page: HeroInfoUi,
    tells: HeroConst.SET_HERO_INFO_UI_DATA,
    red: HeroConst.HERO_SYSTEM_RED_HERO_MAIN_INFO_PAGE_,
  },
  {
    key: 'equipui',
    caption: 'bb_art_2zb',
    page: HeroEquipUi,
    tells: HeroConst.SET_HERO_INFO_EQUIP_UI_DATA,
    red: HeroConst.HERO_SYSTEM_RED_HERO_MAIN_EQUIP_PAGE_,
  },
  {
    key: 'starupui',
    caption: 'bb_art_3sx',
    page: HeroStarUpUi,
    tells: HeroConst.SET_HERO_STAR_UP_UI_DATA,
    red: HeroConst.HERO_SYSTEM_RED_HERO_MAIN_STARUP_PAGE_,
    // At 5 stars of 5 the tab disappears. A kind missing from the table counts as 0 and never has
    // it.
    isFor: ({ base_id, star }) => star < (HeroCtrl.getInstance().getHeroBaseByBaseId(base_id)?.max_star ?? 0),
  },
  {
    key: 'silkui',
    caption: 'bb_art_4jn',
    page: HeroSilkUi,
    tells: HeroConst.SET_HERO_SILK_UI_DATA,
    red: HeroConst.HERO_SYSTEM_RED_HERO_MAIN_SILK_PAGE_,
    // Hides the tab altogether below the player's level needed, while a hero with too few stars
    // still sees it and is told why.
    isFor: () => RoleCtrl.getInstance().level >= HeroConst.HERO_SILK_OPEN_LEV,
    refusal: ({ star }) =>
      star < HeroConst.HERO_SILK_NEED_STAR ? `武将${HeroConst.HERO_SILK_NEED_STAR}星可穿戴锦囊` : undefined,
    isOnStage: true,
  },
];

/** One of the player's heroes: what it looks like, how strong it is, and how it grows. */
export class HeroMainUi extends skinned(ViewUiBase, HeroUiSkin) {
  private readonly tabs = new Collection<TabData>();
  /**
   * Holds just the pages already visited, by tab key. Hidden ones stay in it until the window is
   * destroyed.
   */
  private readonly pages = new Map<string, ViewUiBase>();
  /**
   * A key, not a position, so it survives a rebuild that adds or drops tabs. Empty at first, which
   * matches none and leads to the first tab.
   */
  private cur_select_index = '';
  private hero: HeroRecord | undefined;
  private isWide = false;
  /**
   * What is floating now, already summed, with `gainedAt` as the time of the last addition.
   */
  private gains: AttrEntry[] = [];
  private gainedAt = 0;
  private readonly figure = this.modelGroup.addChild(new HeroFigure(this));

  constructor() {
    super();
    this.follow(HeroCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tabList.itemRenderer = UiTabRenderer10;
    this.tabList.dataProvider = this.tabs;
    this.bgImg.source = stageScenery();

    const heroes = HeroCtrl.getInstance();
    // The hero is looked up at the tap, not when the listener is added, so the buttons serve
    // whoever is shown then.
    const withHero = (act: (hero: HeroRecord) => void) => () => this.hero && act(this.hero);
    this.addClick(this.backBtn, this.onHide);
    this.addClick(this.leftBtn, () => this.sendViewEvent(HeroConst.CLICK_HERO_MAIN_LEFT_BTN));
    this.addClick(this.rightBtn, () => this.sendViewEvent(HeroConst.CLICK_HERO_MAIN_RIGHT_BTN));
    this.addClick(
      this.gthBtn,
      withHero((hero) => heroes.openHeroAttrbuteShowUi(hero)),
    );
    // The ids name the state and the captions the action: `lockBtn` is seen on a locked hero,
    // reads 解锁 and sends 0. `unLockBtn` is its opposite and sends 1.
    this.addClick(
      this.lockBtn,
      withHero(({ id }) => heroes.shown.send20014(id, 0)),
    );
    this.addClick(
      this.unLockBtn,
      withHero(({ id }) => heroes.shown.send20014(id, 1)),
    );
    this.addClick(
      this.desBtn,
      withHero(({ base_id }) => heroes.shown.openHeroInstructionsUi(base_id)),
    );

    this.addClick(this.fenxiangBtn, this.toggleShares);
    this.addShare(this.worldBtn, ChatChannel.World);
    this.addShare(this.guildBtn, ChatChannel.Guild);
    this.addShare(this.croserverBtn, ChatChannel.MixWorld);

    this.addDataEventListener(HeroConst.SET_HERO_DATA_INFO, this.setData, this);
    this.addDataEventListener(HeroConst.SET_HERO_BAG_UI_DATA, this.updateHeroData, this);
    this.addDataEventListener(HeroConst.HERO_RED_CHANGE_EVENT, this.checkTabRed, this);
    this.addDataEventListener(HeroConst.SHOW_HERO_UP_ATTR_GROUP, this.showGains, this);
    // The answer to a step sideways tells whether the end of the row is reached, and the arrow
    // there goes.
    this.addDataEventListener(HeroConst.CLICK_HERO_MAIN_LEFT_BTN_BACK, (isFirst) => (this.leftBtn.visible = !isFirst), this);
    this.addDataEventListener(HeroConst.CLICK_HERO_MAIN_RIGHT_BTN_BACK, (isLast) => (this.rightBtn.visible = !isLast), this);
    this.addDataEventListener(HeroConst.BACK_20014_DATA, this.showLockReply, this);
  }

  // ---- Showing him around

  private toggleShares(): void {
    this.shareGroup.visible = !this.shareGroup.visible;
  }

  private addShare(button: Button, channel: ChatChannel): void {
    this.addClick(button, () => {
      if (this.hero) ChatCtrl.getInstance().send10411(this.hero.id, channel);
      // The menu was open for this tap, so toggling closes it.
      this.toggleShares();
    });
  }

  // ---- The hero

  private setData(hero: HeroRecord): void {
    // Before the field changes, as it compares the two. The same hero sent again keeps its
    // floating gains.
    if (hero.id !== this.hero?.id) this.forgetGains();
    this.hero = hero;
    this.desBtn.visible = GlobalCtrl.getInstance().getCurlModel().getHeroStrategy(hero.base_id) !== undefined;
    this.figure.show(hero.base_id);
    // The order matters: `selectTab` looks for its key among the tabs just built, and `showHero`
    // puts the red dots on them, which a rebuild has cleared.
    this.showTabs();
    this.selectTab(this.cur_select_index);
    this.showHero(hero);
  }

  /** The roster has changed, and the hero perhaps with it. One who has left, in a fusion over this window, has none any more. */
  private updateHeroData(): void {
    const { hero } = this;
    const now = hero && HeroCtrl.getInstance().getHeroDataByHeroId(hero.id);
    // Only a hero who was shown and can't be found closes the window; with none shown yet nothing
    // happens.
    if (hero && !now) this.onHide();
    if (!now) return;
    this.hero = now;
    // Compares with the record held so far, so a change must come as a new record and not be
    // written into the old one.
    if (now.lev > hero.lev) this.celebrate();
    // A new star can take away the star tab at its maximum or lift the refusal of the silk page,
    // so the tabs are built anew and the same key is chosen again.
    if (now.star > hero.star) {
      this.showTabs();
      this.selectTab(this.cur_select_index);
    }
    this.showHero(now);
  }

  private showHero(hero: HeroRecord): void {
    showHeroFrame(this, hero);
    this.showLock(hero.lock_status === 1);
    this.checkTabRed();
  }

  private showLockReply({ hero_id, status }: { hero_id: number; status: number }): void {
    // The reply may be for a hero the player has since paged away from.
    if (hero_id === this.hero?.id) this.showLock(status === 1);
  }

  private showLock(isLocked: boolean): void {
    // Left out of the layout as well as hidden, since a hidden button would keep a gap in the
    // column.
    this.lockBtn.visible = this.lockBtn.includeInLayout = isLocked;
    this.unLockBtn.visible = this.unLockBtn.includeInLayout = !isLocked;
  }

  private celebrate(): void {
    // Clears an effect still playing, so that quick level-ups don't pile up.
    this.levUpEffectGroup.destroyChildren();
    const light = GlobalCtrl.getInstance().getAnimation(LEVEL_UP.effect, EResHttpItemType.uiEft);
    if (!light) return;
    light.scaleX = light.scaleY = LEVEL_UP.scale;
    this.levUpEffectGroup.addChild(light);
    light.playAni(1);
  }

  /** They were another hero's. */
  private forgetGains(): void {
    this.gains = [];
    removeTweens(this.upAttrGroup);
    this.upAttrGroup.destroyChildren();
    this.levUpEffectGroup.destroyChildren();
  }

  /** What the last step of growth has brought floats up before the hero. */
  private showGains(gains: readonly AttrEntry[]): void {
    const { upAttrGroup: lines } = this;
    // The span runs from the last gain, not the first. With +50 at 0 ms, +30 at 100 ms and +20 at
    // 250 ms, the lines read +50, +80 and +100, as each gap is below 180.
    const before = clock() - this.gainedAt < TOGETHER ? this.gains : [];
    this.gainedAt = clock();
    // The order of `ATTR_POS_INDEX` decides that of the lines, and a key not in it isn't shown.
    // Sums of zero drop out: taking off 50 and putting on 50 within the span floats nothing.
    this.gains = AttrNameConst.ATTR_POS_INDEX.flatMap((key) => {
      const value = [...before, ...gains].reduce((sum, gain) => (gain.key === key ? sum + gain.value : sum), 0);
      return value ? { key, value } : [];
    });
    // The old tween goes first, because its last step would otherwise destroy the new lines.
    removeTweens(lines);
    lines.destroyChildren();
    this.gainsGroup.verticalCenter = this.isWide ? GAINS.lower : 0;
    for (const { key, value } of this.gains) {
      const text = `${AttrNameConst.GETATTRNAME(key)}：${value > 0 ? '+' : ''}${value}`;
      lines.addChild(Object.assign(new Label(text), { styleName: value > 0 ? 'floatingGain' : 'floatingLoss' }));
    }
    // Starts over with every gain: 30 upwards in 900 ms, then 20 more while fading for 600.
    Object.assign(lines, { y: GAINS.from, alpha: 1 });
    tween(lines)
      .to({ y: GAINS.middle }, GAINS.rise)
      .to({ y: GAINS.to, alpha: 0 }, GAINS.fade)
      .call(() => lines.destroyChildren());
  }

  // ---- Tutorial

  override guideTarget(step: GuideStep): Node | undefined {
    if (step.targetPath === 'backBtn') return this.backBtn;
    // Must come before the check of the prefix, which this path also has but which searches the
    // page instead of the tabs.
    if (step.targetPath === 'HeroEquip_tabBtn') {
      const tab = this.tabs.source.findIndex(({ tabKey }) => tabKey === 'equipui');
      return getTarget('tabBtn', this.tabList.getRenderer(tab));
    }
    // The page is undefined until its tab has been opened once.
    if (step.targetPath.startsWith('HeroEquip_')) return getTarget(step, this.pages.get('equipui'), true);
    const page = this.pages.get('infoui');
    const target = getTarget(step, page, true);
    // A hero at the highest level of its stage has another button there.
    return target?.visible === false ? getTarget('group_stageUpBtn', page) : target;
  }

  // ---- Tabs and their pages

  private showTabs(): void {
    const { hero } = this;
    // Makes fresh entries, none selected and none with a dot. Whoever calls this has to run
    // `selectTab` and `checkTabRed` afterwards.
    this.tabs.source = TABS.filter(({ isFor }) => !isFor || (hero && isFor(hero))).map(({ key, caption }) => ({
      tabName: caption,
      tabKey: key,
      isSelect: false,
      isVisible: true,
      isRedVisible: false,
      clickCb: (tab) => this.tapTab(String(tab)),
    }));
  }

  private refusalOf(tab: string): string | undefined {
    // Undefined when nothing stands in the way, also with no hero or an unknown key.
    return this.hero && TABS.find(({ key }) => key === tab)?.refusal?.(this.hero);
  }

  private tapTab(wanted: string): void {
    const refusal = this.refusalOf(wanted);
    if (refusal) GlobalCtrl.getInstance().showErrorMsg(refusal);
    else this.selectTab(wanted);
  }

  private selectTab(wanted: string): void {
    // Called with a remembered key too, not only after a tap, so it checks again: paging from a
    // hero on the silk page to one with too few stars lands on the first tab.
    const isThere = this.tabs.source.some(({ tabKey }) => tabKey === wanted) && !this.refusalOf(wanted);
    const chosen = (isThere && TABS.find(({ key }) => key === wanted)) || TABS[0];
    // Ticks set on one page must not be carried to another, or to the next hero.
    HeroCtrl.getInstance().stars.choices.clear();
    this.cur_select_index = chosen.key;
    if (!this.pages.has(chosen.key)) this.addPage(chosen);
    for (const tab of this.tabs.source) tab.isSelect = tab.tabKey === chosen.key;
    // Goes through all pages made so far, so the ones left behind hear `onHide` and can end what
    // they are doing, such as a held button.
    for (const [key, page] of this.pages) {
      page.visible = key === chosen.key;
      if (page.visible) page.onShow();
      else page.onHide();
    }
    this.tabs.refresh();
    // Comes after `addPage`, since a page that doesn't exist yet can't hear its event.
    if (this.hero) this.sendViewEvent(chosen.tells, this.hero);
    this.widenStage(chosen.isOnStage ?? false);
  }

  /** The paper sinks where the stage is needed, and the hero stands lower on it, and smaller. */
  private widenStage(isWide: boolean): void {
    // Most changes of tab keep the stage as it is, and a glide under way isn't begun again.
    if (isWide === this.isWide) return;
    this.isWide = isWide;
    const [sunk, lower] = isWide ? [WIDE.sunk, WIDE.lower] : [0, 0];
    // Reads `isWide`, so the field must be set by now.
    const { place, size } = this.stand;
    const glide = <Part extends object>(part: Part, goals: Goals<Part>) => {
      removeTweens(part);
      tween(part).to(goals, WIDE.time, ease.sineOut);
    };
    // Down by 230 for wide pages. The tabs get the same shift so that they stay on the paper's
    // edge.
    glide(this.footGroup, { bottom: -sunk });
    glide(this.tabScroll, { bottom: TABS_BOTTOM - sunk });
    glide(this.bgImg, { verticalCenter: SCENE.y + lower });
    glide(this.modelGroup, { verticalCenter: place, scaleX: size, scaleY: size });
  }

  /** Where the hero's feet are, and its size. */
  private get stand(): { place: number; size: number } {
    const { place, size } = standOn(this.height);
    // For wide pages the size is fixed and the place no longer follows the window's height.
    return this.isWide ? { place: FIGURE.place + WIDE.lower, size: WIDE.size } : { place, size };
  }

  private addPage({ key, page: Page }: HeroTab): void {
    const page = new Page();
    // The page itself takes no touches, so its empty areas don't block the buttons around the
    // hero; its own parts can still be tapped.
    page.touchEnabled = false;
    page.setCtrl(this.m_curCtrl);
    page.setModel(this.m_curModel);
    this.pages.set(key, this.panelGroup.addChild(page));
  }

  private checkTabRed(): void {
    const { hero } = this;
    // Changes only the dots and leaves the selection alone, so it can run at any red-dot event.
    // With no hero every dot is off.
    for (const tab of this.tabs.source) {
      const red = TABS.find(({ key }) => key === tab.tabKey)?.red;
      tab.isRedVisible = hero !== undefined && red !== undefined && RedCtrl.getInstance().getRedDotIsShow(red + hero.id);
    }
    this.tabs.refresh();
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    // A glide still running would carry the figure on to goals worked out for the old height. The
    // other glides have goals that don't depend on it.
    removeTweens(this.modelGroup);
    this.modelGroup.verticalCenter = this.stand.place;
    this.modelGroup.scale = this.stand.size;
    // Hidden pages are resized too, as they are shown again later without being rebuilt.
    for (const page of this.pages.values()) page.resize(width, height);
  }

  override onDestroy(): void {
    // Takes in every page ever opened, not just the visible one.
    for (const page of this.pages.values()) page.onDestroy();
    HeroCtrl.getInstance().shown.closeHeroUi();
    super.onDestroy();
  }
}
