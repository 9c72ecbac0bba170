/*
 * Shows one ranking as a window and leaves to subclasses what differs: type, caption, row class
 * and the functions that turn values into text. Opening it asks RankCtrl for a page; the answer is
 * stored by RankModel and comes back as an event that tells of all rankings, from which `show`
 * takes its own. The player with rank 1 goes on the stage, the rest into the list. The same path
 * serves later pages while the window is open.
 */
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, helpButton, image, label, list, remoteIcon, scroller } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { Touch } from '../../engine/events/TouchEvent';
import type { ListLayout, RendererClass } from '../../engine/ui/List';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import type { LookEntry } from '../../common/global/RoleInfo';
import { PlayerFigure } from '../../player/heroes/PlayerFigure';
import { type Figure, figureOf } from '../../player/looks/figures';
import { lookOf, officeNameStyle, officeOf } from '../../player/looks/playerLooks';
import { lookType } from '../../player/looks/SettingConst';
import { SettingCtrl } from '../../player/looks/SettingCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { headCell } from '../../player/widgets/headCell';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import { rankedPlayer } from '../../player/widgets/RankedPlayer';
import type { DescSection } from '../../player/tips/rules';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { RankConst, type RankType } from './RankConst';
import { RankCtrl } from './RankCtrl';
import type { RankData, RankExtraEntry, RankItemData } from './rankMessages';

/**
 * The full height, with the strip: the panel starts at 302 - 262 = 40, and the strip ends at 172 +
 * 74 = 246 inside it.
 */
const INFO = { x: 332, width: 296, height: 262 };
/** Its foot, before the pavilion's: whatever is told, the whole house lies behind it. */
const INFO_FOOT = 302;
/** Without a strip of what the first one has. */
const SHORT_INFO = 172;
export const STRIP: ListLayout = { direction: 'across', gap: 6 };
/** Of the screen's height the bars above and below the window take so much. */
const BARS = 250;
const STAGE_TOP = 202;
/**
 * `feet` is where the figure stands, 40 above the stage's lower edge.
 */
const STAGE = { height: 320, feet: 280 };
const STAGE_SIZE = { width: 632, height: STAGE.height };
const FIGURE_SCALE = 1.15;

/**
 * The ids become fields of the class below. The stage stays hidden until a first player is known,
 * and the list starts under it at 202 + 320 + 8 = 530.
 */
const RankListSkin = group({}, [
  group({ id: 'group', width: 680, height: 1030, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame({ id: 'captionLab' }),
    helpButton({ id: 'tipBtn', x: 26, y: 38, visible: false }),
    rankedPlayer({ id: 'own', isOwn: true, x: 24, y: 86 }),
    group({ id: 'firstGroup', x: 24, y: STAGE_TOP, ...STAGE_SIZE, visible: false }, [
      image({ id: 'terrace', ...STAGE_SIZE }),
      group({ id: 'modelGroup', x: 10, y: 0, width: 300, height: STAGE.height, touchEnabled: true }),
      remoteIcon({ id: 'titleImg', x: 92, y: 8, width: 136, height: 40 }),
      group({ id: 'info', ...INFO, y: INFO_FOOT - INFO.height }, [
        image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
        group({ x: 14, y: 12, height: 36, layout: row({ gap: 5, align: 'middle' }) }, [
          remoteIcon({ id: 'officeImg', width: 66, height: 30 }),
          label({ id: 'nameLab', wraps: false, fits: true, width: 200 }),
        ]),
        headCell({ id: 'item', x: 16, y: 58 }),
        label({
          id: 'valueLab',
          styleName: 'number',
          verticalAlign: 'middle',
          fits: true,
          size: 22,
          x: 122,
          y: 58,
          width: 166,
          height: 100,
        }),
        scroller({ id: 'tabScroll', x: 14, y: 172, width: 268, height: 74, horizontal: true, vertical: false, visible: false }, [
          list({ id: 'tabList', layout: STRIP }),
        ]),
      ]),
    ]),
    scroller({ id: 'content', x: 24, width: 632, top: STAGE_TOP + STAGE.height + 8, bottom: 28, footRoom: 28 }, [
      list({ id: 'list', layout: { gap: 6 } }),
    ]),
    label({ id: 'noneLab', styleName: 'bodySmall', horizontalCenter: 0, bottom: 200, visible: false }),
  ]),
]);

/** The figure that a player shows: without one the hero whose head he wears. */
function figureOrHero(looks: readonly LookEntry[]): Figure {
  const figure = figureOf(looks);
  if (figure.modelInfo) return figure;
  // The icon of the head serves as the hero's id, for the model as well as for baseId. A head that
  // has no config gives 0.
  const hero = SettingCtrl.getInstance().getCurlModel().getHeadConfigById(lookOf(looks, lookType.head))?.icon ?? 0;
  return { modelInfo: GlobalCtrl.getInstance().getModelResPathGroup(hero), baseId: hero };
}

/** A ranking in full: the player's own place on top, the first one in person, all others below. */
export abstract class RankListUi extends skinned(dialog(RankCtrl), RankListSkin) {
  /**
   * Both the ranking that is asked for and the only one whose pages `show` accepts.
   */
  protected abstract readonly type: RankType;
  protected abstract readonly caption: string;
  protected abstract readonly rows: RendererClass<RankItemData>;
  /** What the player has reached himself, and the first one. */
  protected abstract readonly ownValue: (page: RankData) => number | string;
  protected abstract readonly firstValue: (first: RankItemData) => number | string;
  protected readonly ground: string = 'pm_terrace';
  /** Shows each of the first one's heroes or artifacts. */
  protected readonly cells: RendererClass<RankExtraEntry> | undefined = undefined;
  protected readonly rules: readonly DescSection[] | undefined = undefined;
  /** How many are shown. */
  protected readonly places: number = 100;
  /** Whether the first one stands apart from the others. */
  protected readonly hasStage: boolean = true;
  /**
   * Undefined until somebody with rank 1 has come; a tap on the stage does nothing before that.
   */
  protected first_data: RankItemData | undefined;
  /**
   * An initializer may use the skin's parts, since the base constructor has made them by then.
   */
  protected readonly head = new HeadSlot(this.item);
  private readonly figure = this.modelGroup.addChild(new PlayerFigure());

  /**
   * A field, so a subclass replaces it with another field and not with a method. Rows do not use
   * it.
   */
  protected readonly nameOf = (player: RankItemData): string => player.name;

  /**
   * Reads fields that subclasses set, such as caption, rows and cells. These are still unset while
   * the base constructor runs, so this must be called only after construction.
   */
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.figure.moveTo(150, STAGE.feet);
    this.figure.scale = FIGURE_SCALE;
    this.captionLab.text = this.caption;
    this.terrace.source = this.ground;
    this.list.itemRenderer = this.rows as RendererClass<unknown>;
    this.tabList.itemRenderer = this.cells as RendererClass<unknown> | undefined;
    this.tabScroll.visible = this.cells !== undefined;
    // Cuts the panel off at 172, just where the strip would begin.
    if (!this.cells) this.resizeInfo(SHORT_INFO);
    this.tipBtn.visible = this.rules !== undefined;
    // The empty list only satisfies the type: without rules the button is hidden.
    this.addClick(this.tipBtn, () => TipsCtrl.getInstance().showRules(this.rules ?? []));
    // Without a stage the list moves up from 530 to 202 and fills its place.
    if (!this.hasStage) this.content.top = STAGE_TOP;
    this.addObjEvtListener(this.modelGroup, Touch.tap, this.openFirst, this);
    this.addDataEventListener(RankConst.SCMD_15001_HANDLER, this.show, this);
  }

  protected resizeInfo(height: number): void {
    // Moves the top and keeps the foot at 302: a height of 172 gives y = 130.
    Object.assign(this.info, { y: INFO_FOOT - height, height });
  }

  /** Taller screens show more places. */
  override resize(width: number, height: number): void {
    super.resize(width, height);
    // A height of 1280 gives 1030, the skin's own. The list is anchored at top and bottom, so it
    // takes up whatever is gained.
    this.group.height = height - BARS;
  }

  override onShow(): void {
    super.onShow();
    // RankCtrl drops requests for three places or fewer while this ranking's window is open, so
    // `places` should stay above three.
    RankCtrl.getInstance().send15001(this.type, 1, this.places);
  }

  private show(page: RankData): void {
    // Pages of every ranking arrive here, also those asked for by other windows.
    if (page.type !== this.type) return;
    this.own.showOwn(page.self_rank, this.ownValue(page));
    // Sorts a copy, because sort works in place and the page is the very object that RankModel
    // keeps.
    const ranked = [...page.list].sort((a, b) => a.rank - b.rank);
    // Goes by rank and not by position: if the list starts at rank 2, nobody is taken out and all
    // stay in the list.
    const first = this.hasStage ? ranked.find(({ rank }) => rank === 1) : undefined;
    if (first) this.showFirst(first);
    // Compares the objects themselves, so a second player with rank 1 would still be listed.
    const others = ranked.filter((player) => player !== first);
    this.list.refresh(others);
    // With only the first one ranked the list is empty, and the text says that nobody else has a
    // place; with no one at all it says so.
    this.noneLab.text = first ? '暂无其他玩家上榜' : '暂时无人上榜';
    this.noneLab.visible = !others.length;
  }

  protected showFirst(first: RankItemData): void {
    const { looks } = first;
    // Kept for openFirst, which needs the role id when the figure is tapped.
    this.first_data = first;
    this.firstGroup.visible = true;
    this.head.updateData(first);
    const office = officeOf(looks);
    this.officeImg.icon = `office/${office}.png`;
    this.nameLab.styleName = officeNameStyle(office);
    this.nameLab.text = this.nameOf(first);
    this.valueLab.text = this.firstValue(first);
    if (this.cells) this.tabList.show(first.extra);
    const title = lookOf(looks, lookType.title);
    this.titleImg.icon = title ? `designation/${title}.png` : '';
    // Runs for each page, so a changed leader or new looks replace the figure shown before.
    this.figure.show(figureOrHero(looks));
  }

  private openFirst(): void {
    if (this.first_data) RoleCtrl.getInstance().Send12064(this.first_data.role_id);
  }
}
