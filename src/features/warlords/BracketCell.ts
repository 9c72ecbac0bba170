import { group, label, shape } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { EHeadWayType } from '../../player/tips/TipsConst';
import { headCell } from '../../player/widgets/headCell';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import type { ContestBracketEntry } from './warlordsMessages';

/** The head's middle is the cell's origin. */
const HEAD = 76;
const NAME = { align: 'center', wraps: false, fits: true, x: -50, width: 100 } as const;
/** The player's own name among the others. */
const OWN = '#8bff70';

const BracketCellSkin = group({ width: 0, height: 0 }, [
  headCell({ id: 'item', x: -HEAD / 2, y: -HEAD / 2, scale: HEAD / 100 }),
  label({ id: 'serverLabel', styleName: 'count', size: 16, x: -HEAD / 2 + 4, y: -HEAD / 2 + 2 }),
  label({ id: 'nameLabel', styleName: 'nameOnPicture', size: 17, ...NAME, y: HEAD / 2 + 1, height: 22 }),
  label({ id: 'winNum', styleName: 'nameOnPicture', size: 17, colour: '#ffd25a', ...NAME, y: HEAD / 2 + 23, height: 20 }),
]);

/** Somebody's place in a bracket; an empty frame while nobody knows who will stand there. */
export class BracketCell extends skinned(Group, BracketCellSkin) {
  private readonly head = Object.assign(new HeadSlot(this.item), { wayType: EHeadWayType.warlordsFirst });

  constructor() {
    super();
    this.clear();
  }

  /** So many times as large. A scaled cell would stretch its words, and blur them. */
  set zoom(zoom: number) {
    const words = [this.serverLabel, this.nameLabel, this.winNum];
    for (const part of [this.item, ...words]) part.moveTo(part.x * zoom, part.y * zoom);
    this.item.scale = this.item.scaleX * zoom;
    for (const label of words) label.size *= zoom;
    for (const label of [this.nameLabel, this.winNum])
      Object.assign(label, { width: label.width * zoom, height: label.height * zoom });
  }

  clear(): void {
    this.head.updateData();
    for (const words of [this.serverLabel, this.nameLabel, this.winNum]) words.text = '';
  }

  show({ id, lev, looks, name, win, zone_id }: ContestBracketEntry, isOwnMarked = true): void {
    this.head.updateData({ id, lev, looks });
    this.serverLabel.text = zone_id ? `S${zone_id}` : '';
    const own = RoleCtrl.getInstance().getRoleInfo()?.rid;
    this.nameLabel.runs = [{ text: name, ...(isOwnMarked && own?.isEqual(id) && { colour: OWN }) }];
    this.winNum.text = win ? `${win}胜` : '';
  }
}

export const bracketCell = element(BracketCell);

export type Point = readonly [x: number, y: number];

const LINE = { quiet: { colour: 0x8d5b2f, thick: 5 }, gold: { colour: 0xffd25a, thick: 7 } };

const bars = (points: readonly Point[], { colour, thick }: (typeof LINE)['gold']) =>
  points.slice(1).map(([x, y], i) => {
    const [fromX, fromY] = points[i];
    const [left, top] = [Math.min(x, fromX) - thick / 2, Math.min(y, fromY) - thick / 2];
    return shape({ colour, x: left, y: top, width: Math.abs(x - fromX) + thick, height: Math.abs(y - fromY) + thick, radius: 2 });
  });

/** The ways from one place to the next. They lie below those that somebody has gone. */
export const ways = (all: Readonly<Record<string, readonly Point[]>>) =>
  group(
    { touchEnabled: false },
    Object.values(all).flatMap((points) => bars(points, LINE.quiet)),
  );

/** Shines for who has gone it. */
export const goldenWay = <const Id extends string>(id: Id, points: readonly Point[]) =>
  group({ id, touchEnabled: false, visible: false }, bars(points, LINE.gold));
