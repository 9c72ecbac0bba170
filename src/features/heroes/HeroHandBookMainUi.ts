/*
 * Presents one hero of the handbook on the stage, with its figure, its frame and a single tab for
 * what it can do. The hero arrives by event; `setData` draws the figure and the frame, then passes
 * the same record on to the page by a second event. The arrows only report a tap, and another hero
 * is shown when the next event comes in.
 */
import { group, list, scroller } from '../../core/kit/elements';
import { TabbedWin } from '../../core/views/TabbedWin';
import { UiTabRenderer7 } from '../../core/views/UiTabRenderers';
import type { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { HeroFigure } from '../../player/heroes/HeroFigure';
import type { HandBookHero } from '../../player/heroes/HeroRecord';
import { HeroHandBookInfoUi } from './HeroHandBookInfoUi';
import { heroFrame, heroStage, showHeroFrame, stageScenery, standOn, TABS_BOTTOM } from './heroStand';

const HeroHandBookMainUiSkin = group({}, [
  ...heroStage,
  ...heroFrame,
  scroller({ id: 'tabScroll', left: 12, width: 430, bottom: TABS_BOTTOM, height: 88, horizontal: true, vertical: false }, [
    list({ id: 'tabList', virtual: false, layout: { direction: 'across' } }),
  ]),
  group({ id: 'panelGroup', left: 0, right: 0, top: 0, bottom: 0 }),
]);

/** A hero that nobody owns, as it would be at some star. */
export class HeroHandBookMainUi extends skinned(TabbedWin, HeroHandBookMainUiSkin) {
  /**
   * Made with the window and kept: `setData` only tells it which hero to show.
   */
  private readonly figure = this.modelGroup.addChild(new HeroFigure(this));

  constructor() {
    super();
    this.follow(HeroCtrl.getInstance());
  }

  /**
   * Tells the tabbed base class to put its pages into this skin's own group.
   */
  protected override get pageHolder(): Group {
    return this.panelGroup;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tabList.itemRenderer = UiTabRenderer7;
    this.tabList.dataProvider = this.m_listCollection;
    this.addTabGroup(['bb_art_1py'], [HeroHandBookInfoUi]);
    this.bgImg.source = stageScenery();
    this.addClick(this.backBtn, this.onHide);
    this.addClick(this.leftBtn, () => this.sendViewEvent(HeroConst.CLICK_HERO_HAND_BOOK_MAIN_LEFT_BTN));
    this.addClick(this.rightBtn, () => this.sendViewEvent(HeroConst.CLICK_HERO_HAND_BOOK_MAIN_RIGHT_BTN));
    this.addDataEventListener(HeroConst.SET_HERO_HAND_BOOK_DATA_INFO, this.setData, this);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    // Place and size both depend on the window's height, so they are set again at each resize.
    const { place, size } = standOn(height);
    this.modelGroup.verticalCenter = place;
    this.modelGroup.scale = size;
  }

  private setData(hero: HandBookHero, isPaged: boolean): void {
    // A hero opened outside a list that can be paged gets neither arrow.
    this.leftBtn.visible = this.rightBtn.visible = isPaged;
    this.figure.show(hero.base_id);
    showHeroFrame(this, hero);
    // The page is selected before the hero is sent, because it learns of the hero only by that
    // event.
    this.selectTab(0);
    this.sendViewEvent(HeroConst.SET_HERO_HAND_BOOK_INFO_UI_DATA, hero);
  }
}
