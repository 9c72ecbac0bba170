/*
 * Shows the statistics of a fight on two or three pages with tabs. The window keeps no record
 * itself: `initView` gets one by event, fills the pages and decides which tab belongs to which
 * page, and `selectPage` then shows one of them. A tap on a tab goes to `FightCtrl`, and the page
 * turns when the selection event arrives. The record has to come before the first selection, since
 * `pages` is empty until then.
 */
import { dialogFrame } from '../../core/kit/dialogFrame';
import { button, group, image, label } from '../../core/kit/elements';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';
import { FightConst } from '../FightConst';
import { FightCtrl } from '../FightCtrl';
import type { FightRecord } from '../fightMessages';
import { FightCountItem } from './FightCountItem';
import { fightCounts, type FightRowData } from './fightCounts';
import { FightArtiEffectItem, FightEffectItem } from './FightEffectItem';
import type { FightRow } from './FightRow';

/**
 * A row is 116 high, which leaves 10 between two. The columns are 252 wide and lie evenly about
 * the middle at 360: 74 to 326, and 394 to 646.
 */
const ROWS = { count: 6, height: 126, left: 74, right: 394 };
/** The tabs stand in the middle, whether there are two or three. */
const TABS = { two: [215, 363], three: [141, 437, 289] };

/**
 * The type parameter keeps the id as a literal, so that the class knows the button by that name.
 */
const tab = <Id extends string>(id: Id, words: string) =>
  button({ id, look: buttonLooks.tab, label: words, y: 104, width: 144, height: 64, visible: false });
const page = <Id extends string>(id: Id) =>
  group({ id, left: 0, right: 0, y: 232, height: ROWS.height * ROWS.count, visible: false });

const FightCountUiSkin = group({}, [
  group({ id: 'bgGroup', width: 720, height: 1010, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('战斗统计'),
    tab('tabBtn1', '伤害统计'),
    tab('tabBtn2', '特性效果'),
    tab('tabBtn3', '特性效果'),
    image({ source: 'line_paper', left: 40, right: 40, y: 168 }),
    label({
      id: 'leftName',
      styleName: 'name',
      colour: '#448822',
      align: 'center',
      fits: true,
      x: 74,
      y: 186,
      width: 252,
      height: 32,
    }),
    label({
      id: 'rightName',
      styleName: 'name',
      colour: '#ce4848',
      align: 'center',
      fits: true,
      x: 394,
      y: 186,
      width: 252,
      height: 32,
    }),
    image({ source: 'line_upright', horizontalCenter: 0, y: 190, height: 780 }),
    page('hurtPage'),
    page('effectPage'),
    page('artifactPage'),
  ]),
]);

/** Who has done what in a fight: the sides face each other. Only its button closes it. */
export class FightCountUi extends skinned(ViewUiBase, FightCountUiSkin) {
  /**
   * The pages in the order of the tabs: entry 0 belongs to `tabBtn1`.
   */
  private pages: Group[] = [];

  constructor() {
    super();
    this.follow(FightCtrl.getInstance());
    this.isMainDown = false;
    this.showMask(true);
    this.setMaskTouchEnable(true);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const fights = FightCtrl.getInstance();
    this.addClick(this.closeBtn, () => fights.closeFightCountUi());
    this.tabs.forEach((button, i) => this.addClick(button, () => fights.selectCountStatus(i + 1)));
    this.addDataEventListener(FightConst.INIT_COUNT_UI_EVT, this.initView, this);
    this.addDataEventListener(FightConst.SELECT_COUNT_EVT, this.selectPage, this);
  }

  private get tabs() {
    return [this.tabBtn1, this.tabBtn2, this.tabBtn3];
  }

  private initView(record: FightRecord): void {
    const { left, right } = fightCounts(record);
    this.leftName.text = left.name;
    this.rightName.text = right.name;
    // Pages are filled even when their tab stays hidden; they are then just not listed in `pages`.
    this.fill(this.hurtPage, FightCountItem, left.hurts, right.hurts);
    this.fill(this.effectPage, FightEffectItem, left.effects, right.effects);
    this.fill(this.artifactPage, FightArtiEffectItem, left.artifacts, right.artifacts);

    const hasArtifacts = left.artifacts.length + right.artifacts.length > 0;
    // With artifacts, the second tab takes their page and the third the effects. As the third
    // place is 289 and the second 437, the eye still reads damage, effects, artifacts from left to
    // right.
    this.pages = hasArtifacts ? [this.hurtPage, this.artifactPage, this.effectPage] : [this.hurtPage, this.effectPage];
    this.tabBtn2.label = hasArtifacts ? '神器效果' : '特性效果';
    const places = hasArtifacts ? TABS.three : TABS.two;
    this.tabs.forEach((button, i) => {
      // With two places the third tab is hidden, and the 0 below merely gives it some number.
      button.visible = i < places.length;
      // `places` holds left edges, while `x` is where the anchor lies: an edge at 215 with an
      // anchor 72 further in gives 287.
      button.x = (places[i] ?? 0) + button.anchorOffsetX;
    });
  }

  private fill<Data extends FightRowData>(
    to: Group,
    Row: new () => FightRow<Data>,
    left: readonly Data[],
    right: readonly Data[],
  ): void {
    // The old rows go first, so that a second record does not pile up on the first.
    to.destroyChildren();
    for (const [side, x] of [
      [left, ROWS.left],
      [right, ROWS.right],
    ] as const) {
      // A page has room for six rows a side; further entries are dropped. The third row, with
      // index 2, stands at 252.
      side.slice(0, ROWS.count).forEach((data, i) => {
        const row = to.addChild(new Row());
        row.moveTo(x, i * ROWS.height);
        row.updateData(data);
      });
    }
  }

  /** Counts from 1. */
  private selectPage(tab: number): void {
    // Tab 2 shows entry 1 and hides the others. The chosen tab is disabled, which also marks it as
    // the current one.
    this.pages.forEach((one, i) => (one.visible = i === tab - 1));
    this.tabs.forEach((button, i) => (button.enabled = i !== tab - 1));
  }
}
