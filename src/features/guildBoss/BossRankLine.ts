/*
 * Draws one line of the boss's rankings, for a guild or for a player. `BossRankLine` takes a row
 * and a score that is already text, so that its caller decides how the score is worded; the list's
 * renderer words it with `scoreText`. A line that is the player's own should be told so before it
 * is filled.
 */
import { group, image, label, remoteIcon } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { officeNameStyle } from '../../player/looks/playerLooks';
import { showPlace } from '../../player/widgets/RankPlate';
import type { GuildBossRankRow } from './GuildBossConst';

const SIZE = { width: 680, height: 54 };
/**
 * From here on `scoreText` keeps whole tens of millions and drops the rest: 9,999,999 is written
 * out, 25,000,000 becomes 2千万.
 */
const TEN_MILLION = 10_000_000;

/** Large scores are told in tens of millions. */
export const scoreText = (score: number): string =>
  score < TEN_MILLION ? String(Math.floor(score)) : `${Math.floor(score / TEN_MILLION)}千万`;

const BossRankLineSkin = group({ ...SIZE, touchEnabled: false }, [
  image({ id: 'ground', source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
  image({ id: 'rankImg', x: 26, y: 4, width: 38, height: 43 }),
  label({
    id: 'rankLab',
    styleName: 'numberOnPaper',
    size: 22,
    align: 'center',
    wraps: false,
    fits: true,
    x: 18,
    y: 12,
    width: 56,
    height: 30,
  }),
  group({ x: 96, y: 0, height: SIZE.height - 4, layout: row({ gap: 6, align: 'middle' }) }, [
    remoteIcon({ id: 'officeImg', width: 62, height: 28 }),
    label({ id: 'nameLab', styleName: 'name', size: 20, wraps: false }),
  ]),
  label({ id: 'scoreLab', styleName: 'numberOnPaper', size: 21, align: 'right', wraps: false, right: 24, y: 13, width: 240 }),
]);

/** A place in the boss's rankings; the player's own is dark. */
export class BossRankLine extends skinned(Group, BossRankLineSkin) {
  /**
   * Style of a name without an office. `isOwn` sets it and `show` reads it, so that filling the
   * line again keeps the dark look.
   */
  private plainName = 'name';

  show({ rank, name, vip_lev, roleNum }: Omit<GuildBossRankRow, 'score'>, score: string): void {
    showPlace(this.rankImg, this.rankLab, rank);
    this.officeImg.icon = vip_lev === undefined ? '' : `office/${vip_lev}.png`;
    // A guild has no `vip_lev`; taking the empty picture out of the row lets the name move to the
    // left.
    this.officeImg.includeInLayout = vip_lev !== undefined;
    this.nameLab.styleName = vip_lev === undefined ? this.plainName : officeNameStyle(vip_lev, 'onPaper');
    this.nameLab.text = roleNum === undefined ? name : `${name}（${roleNum}人）`;
    this.scoreLab.text = score;
  }

  /**
   * Sets the name's style too, so calling it after `show` replaces a player's office style until
   * the next `show`.
   */
  set isOwn(isOwn: boolean) {
    this.ground.source = isOwn ? 'row_lacquer' : 'row_paper';
    this.nameLab.styleName = this.plainName = isOwn ? 'nameOnDark' : 'name';
    for (const part of [this.rankLab, this.scoreLab]) part.styleName = isOwn ? 'number' : 'numberOnPaper';
  }
}

export const bossRankLine = element(BossRankLine);

export class GuildBossItemRenderer extends ItemRenderer<GuildBossRankRow> {
  private readonly line = this.addChild(new BossRankLine());

  protected override dataChanged(): void {
    if (this.data) this.line.show(this.data, scoreText(this.data.score));
  }
}
