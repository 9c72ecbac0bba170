import { button, group, label } from '../../core/kit/elements';
import { scenery } from '../../core/kit/scenery';
import { skinned } from '../../engine/ui/skin';
import { emptyHint } from '../../player/widgets/EmptyHint';
import { bracketCell, goldenWay, type Point, ways } from './BracketCell';
import { BracketPage, type Place } from './BracketPage';
import { EContestStage } from './WarlordsConst';
import type { ContestBracketEntry } from './warlordsMessages';

const ZOOM = 1.5;
const HALF = 57;
const [LEFT, RIGHT, MIDDLE] = [100, 620, 360];
const [INNER_LEFT, INNER_RIGHT] = [246, 474];
const [UPPER, LOWER] = [180, 560];
const CENTRE = (UPPER + LOWER) / 2;
const CHAMPION = 110;

const look = <const Id extends string>(id: Id, x: number, y: number) =>
  button({ id, look: { up: 'zl_look' }, x: x - 32, y: y - 32, width: 64, height: 64, touchMargin: 6 });

const fromSemifinal = (x: number, y: number, turn: number, goal: number): Point[] => [
  [x + Math.sign(turn - x) * HALF, y],
  [turn, y],
  [turn, CENTRE],
  [goal, CENTRE],
];
const fromFinal = (x: number): Point[] => [
  [x + Math.sign(MIDDLE - x) * HALF, CENTRE],
  [MIDDLE, CENTRE],
  [MIDDLE, CHAMPION + HALF + 80],
];
const WAYS = {
  a1: fromSemifinal(LEFT, UPPER, 172, INNER_LEFT - HALF),
  a2: fromSemifinal(LEFT, LOWER, 172, INNER_LEFT - HALF),
  b1: fromSemifinal(RIGHT, UPPER, 548, INNER_RIGHT + HALF),
  b2: fromSemifinal(RIGHT, LOWER, 548, INNER_RIGHT + HALF),
  a12: fromFinal(INNER_LEFT),
  b12: fromFinal(INNER_RIGHT),
};

const place = <const Id extends keyof typeof WAYS>(id: Id, x: number, y: number) =>
  [goldenWay(`${id}Img`, WAYS[id]), bracketCell({ id, x, y, zoom: ZOOM })] as const;

const WarlordsContestFirstSkin = group({}, [
  ...scenery,
  group(
    { id: 'infoGroup', horizontalCenter: 0, verticalCenter: 20, width: 720, height: 720, touchEnabled: false, visible: false },
    [
      ways(WAYS),
      ...place('a1', LEFT, UPPER),
      ...place('a2', LEFT, LOWER),
      ...place('b1', RIGHT, UPPER),
      ...place('b2', RIGHT, LOWER),
      ...place('a12', INNER_LEFT, CENTRE),
      ...place('b12', INNER_RIGHT, CENTRE),
      bracketCell({ id: 'firstItem', x: MIDDLE, y: CHAMPION, zoom: 2 }),
      label({ styleName: 'title', size: 44, text: '冠军', horizontalCenter: 0, y: CHAMPION - 160 }),
      look('a12LookBtn', LEFT, CENTRE + 24),
      look('b12LookBtn', RIGHT, CENTRE + 24),
      look('ab12LookBtn', MIDDLE, CENTRE + 70),
    ],
  ),
  emptyHint({ id: 'noneLab', text: '四组冠军将在此决出天下第一', horizontalCenter: 0, verticalCenter: 0 }),
]);

/** The winners of the four groups, and the champion. */
export class WarlordsContestFirstUi extends skinned(BracketPage, WarlordsContestFirstSkin) {
  protected readonly lookBtns = [this.a12LookBtn, this.b12LookBtn, this.ab12LookBtn];
  private readonly semifinalists: readonly Place[] = [
    { cell: this.a1, way: this.a1Img, match: this.a12LookBtn },
    { cell: this.a2, way: this.a2Img, match: this.a12LookBtn },
    { cell: this.b1, way: this.b1Img, match: this.b12LookBtn },
    { cell: this.b2, way: this.b2Img, match: this.b12LookBtn },
  ];

  protected showPlaces(): void {
    const shown = this.places.filter(({ stage }) => stage >= EContestStage.last4);
    if (!this.places.length) this.clear();
    this.infoGroup.visible = this.places.length > 0 && (shown.length > 0 || this.infoGroup.visible);
    this.noneLab.showWhen(!this.infoGroup.visible);
    this.fill(shown);
  }

  /** Another tournament has begun. */
  private clear(): void {
    for (const cell of [this.a1, this.a2, this.b1, this.b2, this.a12, this.b12, this.firstItem]) cell.clear();
    for (const way of [this.a1Img, this.a2Img, this.b1Img, this.b2Img, this.a12Img, this.b12Img]) way.visible = false;
  }

  protected placeOf({ stage, c_group }: ContestBracketEntry): Place | undefined {
    if (stage === EContestStage.last4) return this.semifinalists[c_group - 1];
    if (stage === EContestStage.champion) return { cell: this.firstItem };
    const [cell, on] = c_group <= 2 ? [this.a12, this.a12Img] : [this.b12, this.b12Img];
    return { cell, way: on, match: this.ab12LookBtn };
  }
}
