import { button, group, label } from '../../core/kit/elements';
import { scenery } from '../../core/kit/scenery';
import { skinned } from '../../engine/ui/skin';
import { emptyHint } from '../../player/widgets/EmptyHint';
import { GeneralOfficeTabItem, tabCell } from '../../player/widgets/GeneralOfficeTabItem';
import { bracketCell, goldenWay, type Point, ways } from './BracketCell';
import { BracketPage, type Place } from './BracketPage';
import { EContestStage, EContestStatus, WarlordsConst } from './WarlordsConst';
import type { ContestBracketEntry } from './warlordsMessages';

/** Middles of the heads: four rows of first matches, and from both sides towards the middle. */
const ROW = 186;
const rowAt = (row: number) => 42 + row * ROW;
const [FIRST, SECOND, THIRD, MIDDLE] = [54, 157, 259, 360];
/** Ways begin behind a head and turn between two columns. */
const HALF = 38;
const TURN = 51;
const CENTRE = rowAt(1.5);
const WINNER = CENTRE - 178;

const look = <const Id extends string>(id: Id, x: number, y: number) =>
  button({ id, look: { up: 'zl_look' }, x: x - 26, y: y - 26, width: 52, height: 52, touchMargin: 10 });

/** From a side: -1 is the left one. */
const at = (side: -1 | 1, x: number) => (side < 0 ? x : MIDDLE * 2 - x);

const fromFirst = (side: -1 | 1, row: number, goal: number): Point[] => [
  [at(side, FIRST + HALF), rowAt(row)],
  [at(side, FIRST + TURN), rowAt(row)],
  [at(side, FIRST + TURN), rowAt(goal)],
  [at(side, SECOND - HALF), rowAt(goal)],
];
const fromSecond = (side: -1 | 1, row: number): Point[] => [
  [at(side, SECOND + HALF), rowAt(row)],
  [at(side, SECOND + TURN), rowAt(row)],
  [at(side, SECOND + TURN), CENTRE],
  [at(side, THIRD - HALF), CENTRE],
];
const fromThird = (side: -1 | 1): Point[] => [
  [at(side, THIRD + HALF), CENTRE],
  [MIDDLE, CENTRE],
  [MIDDLE, WINNER + HALF + 48],
];

const [L, R] = [-1, 1] as const;
const WAYS = {
  a1: fromFirst(L, 0, 0.5),
  a2: fromFirst(L, 1, 0.5),
  b1: fromFirst(L, 2, 2.5),
  b2: fromFirst(L, 3, 2.5),
  c1: fromFirst(R, 0, 0.5),
  c2: fromFirst(R, 1, 0.5),
  d1: fromFirst(R, 2, 2.5),
  d2: fromFirst(R, 3, 2.5),
  a12: fromSecond(L, 0.5),
  b12: fromSecond(L, 2.5),
  c12: fromSecond(R, 0.5),
  d12: fromSecond(R, 2.5),
  ab1: fromThird(L),
  cd1: fromThird(R),
};

const place = <const Id extends keyof typeof WAYS>(id: Id, x: number, row: number) =>
  [goldenWay(`${id}Img`, WAYS[id]), bracketCell({ id, x, y: rowAt(row) })] as const;

const WarlordsContestThreeTwoSkin = group({}, [
  ...scenery,
  group({ id: 'tabGroup', horizontalCenter: 0, y: 206, width: 620, height: 72, touchEnabled: false }, [
    tabCell({ id: 'itemGroup1', x: 0 }),
    tabCell({ id: 'itemGroup2', x: 160 }),
    tabCell({ id: 'itemGroup3', x: 320 }),
    tabCell({ id: 'itemGroup4', x: 480 }),
  ]),
  group(
    { id: 'infoGroup', horizontalCenter: 0, verticalCenter: 46, width: 720, height: 700, touchEnabled: false, visible: false },
    [
      ways(WAYS),
      ...place('a1', at(L, FIRST), 0),
      ...place('a2', at(L, FIRST), 1),
      ...place('b1', at(L, FIRST), 2),
      ...place('b2', at(L, FIRST), 3),
      ...place('c1', at(R, FIRST), 0),
      ...place('c2', at(R, FIRST), 1),
      ...place('d1', at(R, FIRST), 2),
      ...place('d2', at(R, FIRST), 3),
      ...place('a12', at(L, SECOND), 0.5),
      ...place('b12', at(L, SECOND), 2.5),
      ...place('c12', at(R, SECOND), 0.5),
      ...place('d12', at(R, SECOND), 2.5),
      ...place('ab1', at(L, THIRD), 1.5),
      ...place('cd1', at(R, THIRD), 1.5),
      bracketCell({ id: 'firstItem', x: MIDDLE, y: WINNER, zoom: 1.25 }),
      label({ styleName: 'nameOnPicture', size: 24, text: '小组冠军', horizontalCenter: 0, y: WINNER - 100, colour: '#ffd25a' }),
      look('a12LookBtn', at(L, FIRST), rowAt(0.5) + 16),
      look('b12LookBtn', at(L, FIRST), rowAt(2.5) + 16),
      look('c12LookBtn', at(R, FIRST), rowAt(0.5) + 16),
      look('d12LookBtn', at(R, FIRST), rowAt(2.5) + 16),
      look('ab12LookBtn', at(L, SECOND), CENTRE),
      look('cd12LookBtn', at(R, SECOND), CENTRE),
      look('abcd1LookBtn', MIDDLE, CENTRE + 54),
    ],
  ),
  emptyHint({ id: 'stageTipsLab1', horizontalCenter: 0, verticalCenter: 0 }),
  label({ id: 'stageTipsLab2', text: '七轮过后，前32名在此对决', horizontalCenter: 0, verticalCenter: 130, visible: false }),
]);

/** The last 32 in four groups of eight, down to one in each. */
export class WarlordsContestThreeTwoUi extends skinned(BracketPage, WarlordsContestThreeTwoSkin) {
  protected readonly lookBtns = [
    this.a12LookBtn,
    this.b12LookBtn,
    this.c12LookBtn,
    this.d12LookBtn,
    this.ab12LookBtn,
    this.cd12LookBtn,
    this.abcd1LookBtn,
  ];
  /** First matches from a to d: both players, and the place of who wins. */
  private readonly pairs = [
    { sides: [this.a1, this.a2], ways: [this.a1Img, this.a2Img], match: this.a12LookBtn, next: this.a12, on: this.a12Img },
    { sides: [this.b1, this.b2], ways: [this.b1Img, this.b2Img], match: this.b12LookBtn, next: this.b12, on: this.b12Img },
    { sides: [this.c1, this.c2], ways: [this.c1Img, this.c2Img], match: this.c12LookBtn, next: this.c12, on: this.c12Img },
    { sides: [this.d1, this.d2], ways: [this.d1Img, this.d2Img], match: this.d12LookBtn, next: this.d12, on: this.d12Img },
  ];
  private readonly tabs = [this.itemGroup1, this.itemGroup2, this.itemGroup3, this.itemGroup4].map((cell, i) => {
    cell.txtLabel.text = `第${'一二三四'[i]}组`;
    return Object.assign(new GeneralOfficeTabItem(cell, i), { backFun: (tab: number) => this.clickTab(tab) });
  });
  private select_tab_index = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(WarlordsConst.UPDATE_STATUS_EVT, this.showHints, this);
    this.showHints();
  }

  override onDestroy(): void {
    super.onDestroy();
    for (const tab of this.tabs) tab.destory();
  }

  protected showPlaces(): void {
    this.clickTab(this.select_tab_index);
  }

  private clickTab(index: number): void {
    this.tabs.forEach((tab, i) => tab.setSelect(i === index));
    this.select_tab_index = index;
    for (const { sides, ways, next, on } of this.pairs) {
      for (const cell of [...sides, next]) cell.clear();
      for (const one of [...ways, on]) one.visible = false;
    }
    for (const cell of [this.ab1, this.cd1, this.firstItem]) cell.clear();
    this.ab1Img.visible = this.cd1Img.visible = false;
    this.infoGroup.visible = this.places.length > 0;
    const shown = this.places.filter(({ zone }) => zone === index + 1);
    this.fill(shown);
    const winner = shown.find(({ stage, win }) => stage === EContestStage.last8 && win >= 2);
    if (winner) this.firstItem.show({ ...winner, win: 0 }, false);
    this.showHints();
  }

  protected placeOf({ stage, zone_s, group: side }: ContestBracketEntry): Place | undefined {
    // Whoever stands in the finals needn't say where he came from.
    const pair = this.pairs[zone_s - 1];
    if (!pair) return undefined;
    const { sides, ways, match, next, on } = pair;
    const isLeft = zone_s <= 2;
    if (stage === EContestStage.last32) return { cell: sides[side - 1], way: ways[side - 1], match };
    if (stage === EContestStage.last16) return { cell: next, way: on, match: isLeft ? this.ab12LookBtn : this.cd12LookBtn };
    if (stage !== EContestStage.last8) return undefined;
    const [cell, last] = isLeft ? [this.ab1, this.ab1Img] : [this.cd1, this.cd1Img];
    return { cell, way: last, match: this.abcd1LookBtn };
  }

  /** Why nobody is here yet. */
  private showHints(): void {
    const status = this.ctrl.getCurlModel().status;
    const isSelection = status?.stage === EContestStage.selection && status.status !== EContestStatus.ended;
    this.stageTipsLab1.text = isSelection ? '选拔赛正在进行' : '分组尚未公布';
    this.stageTipsLab1.showWhen((isSelection || this.isKnown) && !this.places.length);
    this.stageTipsLab2.visible = isSelection;
  }
}
