/*
 * Frames a single artifact: its figure, name, stars and side buttons, with two tabbed pages below
 * for levels and stars. The controller sends a record by event; show keeps it in info and draws
 * the frame, while another event names the page to open. The pages aren't filled from that record:
 * fillPage asks the controller's shown object for their data whenever a tab is selected or asked
 * for again. An id above 0 means the artifact is owned, and a pos above 0 that it stands in a
 * place.
 */
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { backButton, button, group, image, label, list, panel, redDot, scroller } from '../../core/kit/elements';
import { TabbedWin } from '../../core/views/TabbedWin';
import { UiTabRenderer7 } from '../../core/views/UiTabRenderers';
import type { ButtonLook } from '../../engine/ui/Button';
import type { Group } from '../../engine/ui/Group';
import { column, row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { artifactFigure } from '../../player/items/ArtifactFigure';
import type { GodAnimalMainInfo } from './artifactRecords';
import { fiveStars } from './FiveStars';
import { type EArtifactPage, GodAnimalConst } from './GodAnimalConst';
import { GodAnimalCtrl } from './GodAnimalCtrl';
import { GodAnimalCultivateUi, PAGE } from './GodAnimalCultivateUi';
import { GodAnimalStarUpUi } from './GodAnimalStarUpUi';
import { CAVE, caveScenery } from './GodAnimalUi';

/** Measured from the window's lower end: the pages' paper, and the tabs on it. */
const PAPER = { bottom: 100, height: PAGE.bottom + PAGE.height - 70 };
/**
 * The tabs' lower edge lies 6 below the paper's upper edge, so the two overlap.
 */
const TABS_BOTTOM = PAPER.bottom + PAPER.height - 6;
const FIGURE_SCALE = 1.5;
/** Of the stage's middle, above that of the window. */
const STAGE_Y = -74;

/**
 * Positions in the array given to openTabs, so its order has to stay the same as this one.
 */
const [LEVELS, STARS] = [0, 1];

const SIDE: ButtonLook = { up: 'btn_lacquer', down: 'btn_lacquer_on', labelStyle: 'nameOnDark', labelY: -1 };
const sideButton = <const Id extends string>(id: Id, words: string) =>
  button({ id, look: SIDE, label: words, width: 92, height: 56, touchMargin: 8 });

const GodAnimalMainUiSkin = group({}, [
  image({ id: 'bgImg', ...CAVE }),
  group({ horizontalCenter: 0, verticalCenter: STAGE_Y, width: 0, height: 0 }, [
    image({ source: 'ss_place', x: -225, y: -94, width: 450, height: 237 }),
    image({ source: 'ss_glow', x: -200, y: -110, width: 400, height: 180 }),
    artifactFigure({ id: 'modelGroup', scale: FIGURE_SCALE }),
  ]),
  backButton({ id: 'backBtn', x: 16, y: 134 }),
  group({ x: 112, y: 130, height: 56, layout: row({ gap: 14, align: 'middle' }) }, [
    label({ id: 'nameLabel', size: 34 }),
    label({ id: 'levLabel', styleName: 'nameOnPicture', size: 26 }),
    image({ id: 'yszImg', source: 'badge_lineup' }),
    label({ id: 'posLabel', styleName: 'nameOnPicture', size: 22 }),
  ]),
  group({ id: 'starGroup', x: 110, y: 186, width: 156, height: 38 }, [
    image({ source: 'input_box', left: 0, right: 0, top: 0, bottom: 0 }),
    fiveStars({ id: 'stars', horizontalCenter: 0, y: 6 }),
  ]),
  button({ id: 'leftBtn', look: { up: 'arrow_left' }, left: 20, verticalCenter: -150, touchMargin: 16 }),
  button({ id: 'rightBtn', look: { up: 'arrow_right' }, right: 20, verticalCenter: -150, touchMargin: 16 }),
  group({ right: 16, y: 136, layout: column({ gap: 14 }) }, [
    sideButton('ghBtn', '更换'),
    sideButton('xxBtn', '卸下'),
    sideButton('csBtn', '重生'),
  ]),
  redDot({ id: 'ghRedImg', right: 8, y: 128 }),
  panel({ left: 4, right: 4, ...PAPER }),
  scroller({ id: 'tabScroll', left: 12, width: 430, bottom: TABS_BOTTOM, height: 88, horizontal: true, vertical: false }, [
    list({ id: 'tabList', virtual: false, itemRenderer: UiTabRenderer7, layout: { direction: 'across' } }),
  ]),
  group({ id: 'panelGroup', left: 0, right: 0, top: 0, bottom: 0 }),
]);

/** One artifact, of the player or of legend: how it grows, and what becomes of it. */
export class GodAnimalMainUi extends skinned(TabbedWin, GodAnimalMainUiSkin) {
  /**
   * The record last shown. It is undefined until the first event, which is why the handlers test
   * it before they act.
   */
  private info: GodAnimalMainInfo | undefined;

  constructor() {
    super();
    this.follow(GodAnimalCtrl.getInstance());
  }

  protected override get pageHolder(): Group {
    return this.panelGroup;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bgImg.source = caveScenery();
    const artifacts = GodAnimalCtrl.getInstance();
    // Leaving goes through the controller and not through this window's own closing.
    this.addClick(this.backBtn, () => artifacts.closeGodAnimalMainUi());
    this.addClick(this.leftBtn, () => artifacts.shown.turn(-1));
    this.addClick(this.rightBtn, () => artifacts.shown.turn(1));
    this.addClick(this.ghBtn, () => this.info && artifacts.openAnimalListUi(this.info.pos));
    this.addClick(this.xxBtn, () => this.info && artifacts.send31309(this.info.id));
    this.addClick(this.csBtn, this.reset);
    this.addDataEventListener(GodAnimalConst.UPDATE_GOD_ANIMAL_MAIN_UI_DATA, this.show, this);
    this.addDataEventListener(GodAnimalConst.SET_GOD_ANIMAL_SELECT_MAIN_UI_INDEX, this.turnTo, this);
    // What its growth costs may have come.
    this.addDataEventListener(GodAnimalConst.SET_GOD_ANIMAL_RED_DATA, () => artifacts.exeGodAnimalMainUi(), this);
    // The record may not have come yet when the tabs open; fillPage then returns without asking
    // for anything.
    this.openTabs([
      { name: 'bb_art_1py', page: GodAnimalCultivateUi },
      { name: 'bb_art_3sx', page: GodAnimalStarUpUi },
    ]);
  }

  /**
   * Draws the frame only. Which page is open and what stands on it is left to turnTo and
   * selectTab.
   */
  private show(info: GodAnimalMainInfo): void {
    this.info = info;
    const isOwned = info.id > 0;
    const isPlaced = info.pos > 0;
    this.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST[info.color];
    this.nameLabel.text = info.name;
    this.levLabel.text = `${info.lev}级`;
    this.posLabel.text = isPlaced ? `${info.pos}位` : '';
    // Taken out of the layout as well as hidden, so the position text doesn't stand behind a gap.
    this.yszImg.visible = this.yszImg.includeInLayout = isPlaced;
    this.starGroup.visible = isOwned;
    this.stars.lit = info.star;
    this.leftBtn.visible = info.showLeft;
    this.rightBtn.visible = info.showRight;
    // Replacing and taking down make sense only for a placed artifact. Without these two the reset
    // button moves up in the column.
    for (const part of [this.ghBtn, this.xxBtn]) part.visible = part.includeInLayout = isPlaced;
    this.csBtn.visible = isOwned;
    this.ghRedImg.visible = isPlaced && info.gh_red;
    this.modelGroup.show(info.base_id);
    // The stars tab goes when there is nothing left to raise: at MAX_STAR_LEV, or for an artifact
    // that isn't owned.
    this.setTagIsVisible(STARS, isOwned && info.star < GodAnimalConst.MAX_STAR_LEV);
    this.setTagRedIsVisible(STARS, info.sxRed);
    this.setTagRedIsVisible(LEVELS, info.sjRed);
  }

  private turnTo(page: EArtifactPage): void {
    // The same condition as for the tab's visibility in show. The two have to agree, or a hidden
    // tab could be selected.
    const hasStars = this.info && this.info.id > 0 && this.info.star < GodAnimalConst.MAX_STAR_LEV;
    // Pages count from one and tabs from zero, so page 2 becomes position 1, the stars. An
    // artifact without a stars tab goes to the levels whatever page was asked for.
    const wanted = hasStars ? page - 1 : LEVELS;
    // If the tab is already open, only its data is asked for again. The other branch reaches
    // fillPage through selectTab, so the page is filled once either way.
    if (wanted === this.cur_select_index) this.fillPage();
    else this.selectTab(wanted);
  }

  /**
   * The base class has to run first, as fillPage reads cur_select_index to know which page is
   * open.
   */
  override selectTab(position: number): void {
    super.selectTab(position);
    this.fillPage();
  }

  private fillPage(): void {
    if (!this.info) return;
    const { id, base_id } = this.info;
    const { shown } = GodAnimalCtrl.getInstance();
    // base_id goes along because an artifact that isn't owned has no id above 0 to be known by.
    // The stars page needs no such help, being open to owned artifacts only.
    if (this.cur_select_index === LEVELS) shown.getCultivateData(id, base_id);
    else shown.getGodAnimalStarUpData(id);
  }

  /**
   * A placed artifact is refused with a message and no dialog opens; it has to be taken down
   * first.
   */
  private reset(): void {
    if (!this.info) return;
    if (this.info.pos) GlobalCtrl.getInstance().showErrorMsg('已上阵的神器无法进行重生');
    else GodAnimalCtrl.getInstance().openResetUi(this.info.id);
  }
}
