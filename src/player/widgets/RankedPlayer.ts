import { group, label, remoteIcon } from '../../core/kit/elements';
import type { Component } from '../../engine/ui/Component';
import type { Group } from '../../engine/ui/Group';
import { column, row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { lookOf, officeNameStyle, officeOf } from '../looks/playerLooks';
import { lookType } from '../looks/SettingConst';
import { RoleCtrl } from '../role/RoleCtrl';
import { headCell } from './headCell';
import { type HeadRecord, HeadSlot } from './HeadSlot';
import { RankPlate, rowsOf } from './RankPlate';

export interface Ranked extends HeadRecord {
  /** 0 without a place. */
  rank: number;
  name: string;
  /** What the ranking counts, such as 1200 or "积分：1200"; several values stand on lines of their own. */
  value: number | string;
}

/** What stands before a colon is smaller than the value behind it. */
const CAPTION = { size: 18, pattern: /([^\s：:]+ ?[：:])/ };

const RankedPlayerSkin = group({}, [
  headCell({ id: 'item', x: 108, y: 20, scale: 0.76 }),
  group({ id: 'about', x: 204, top: 0, bottom: 4, layout: column({ gap: 4, justify: 'middle' }) }, [
    group({ layout: row({ gap: 5, align: 'middle' }) }, [
      remoteIcon({ id: 'officeImg', width: 66, height: 30 }),
      label({ id: 'nameLab', wraps: false, fits: true, width: 170 }),
    ]),
    remoteIcon({ id: 'titleImg', width: 136, height: 40 }),
  ]),
  label({
    id: 'valueLab',
    align: 'right',
    verticalAlign: 'middle',
    fits: true,
    right: 20,
    verticalCenter: -2,
    width: 166,
    height: 92,
  }),
]);

/** A player in a ranking; a tap on the head opens their profile. Parts that a skin puts into it stand below the name. */
export class RankedPlayer extends skinned(RankPlate<Ranked>, RankedPlayerSkin) {
  private readonly head = new HeadSlot(this.item);
  /** Absent while its own parts come. */
  private readonly extras: Group | undefined = this.about;

  override addPart(part: Component): void {
    (this.extras ?? this).addChild(part);
  }

  override show(player: Ranked): void {
    const { rank, name, value, looks = [] } = player;
    this.showRank(rank);
    this.head.updateData(player);
    const office = officeOf(looks);
    this.officeImg.icon = `office/${office}.png`;
    // The offices' colours can't be read on paper: there the badge alone tells.
    this.nameLab.styleName = this.isOwn ? officeNameStyle(office) : 'name';
    this.nameLab.text = name;
    const title = lookOf(looks, lookType.title);
    this.titleImg.icon = title ? `designation/${title}.png` : '';
    this.titleImg.includeInLayout = title > 0;
    this.valueLab.styleName = this.isOwn ? 'number' : 'numberOnPaper';
    const texts = String(value).split(CAPTION.pattern);
    // What is too long shrinks, but a caption rather stands above its value.
    this.valueLab.wraps = texts.length > 1;
    this.valueLab.runs = texts.map((text, i) => (i % 2 ? { text, size: CAPTION.size } : { text }));
  }

  showOwn(rank: number, value: Ranked['value']): void {
    const { rid: role_id, name = '', lev, looks } = RoleCtrl.getInstance().getRoleInfo() ?? {};
    this.show({ role_id, name, lev, looks, rank, value });
  }
}

export const rankedPlayer = element(RankedPlayer);

/** The row of a ranking's list: `const ArenaRow = rankRow<ArenaEntry>((entry) => ({ ...entry, value: entry.score }))`. */
export const rankRow = rowsOf<Ranked, RankedPlayer>(RankedPlayer);
