import { label, progressBar } from '../../core/kit/elements';
import { removeTweens, tween } from '../../engine/time/Tween';
import type { Label } from '../../engine/ui/Label';
import type { ProgressBar } from '../../engine/ui/ProgressBar';
import type { int64 } from '../../net/int64';
import { RoleCtrl } from '../role/RoleCtrl';
import { type HeadCell, headCell } from '../widgets/headCell';
import type { HeadSlot } from '../widgets/HeadSlot';

/** In milliseconds. */
const TIME = { before: 300, grow: 300, full: 50 };

/** The player's level before and after a gain; `lastMaxExp` is 0 unless a level was gained. */
export interface LevelGain {
  lv?: number;
  curExp?: int64;
  maxExp?: int64;
  lastCurExp?: number;
  lastMaxExp?: number;
}

/** The player's head, level and experience: 620 wide from the left, to be spread into a group. */
export const levelBar = [
  headCell({ id: 'head', x: 58, y: 6, scale: 0.9 }),
  label({ id: 'lvText', styleName: 'name', x: 161, y: 8 }),
  progressBar({
    id: 'lvProgress',
    track: 'bar_track_small',
    fill: 'bar_gold_small',
    inset: 4,
    x: 161,
    y: 45,
    width: 322,
    height: 20,
  }),
  label({ id: 'lvPrecentText', styleName: 'bodySmall', x: 494, y: 43, width: 160, height: 26, fits: true }),
] as const;

interface LevelBar {
  readonly head: HeadCell;
  readonly lvText: Label;
  readonly lvProgress: ProgressBar;
  readonly lvPrecentText: Label;
}

/** The bar grows from where it was. */
export function showLevelGain(view: LevelBar, headSlot: HeadSlot, gain: LevelGain): void {
  const { lv = 0, lastCurExp = 0, lastMaxExp = 0 } = gain;
  const [exp, most] = [gain.curExp?.dataNum ?? 0, gain.maxExp?.dataNum ?? 0];
  view.lvText.text = `${lv}级`;
  view.lvPrecentText.text = `${exp}/${most}`;
  const role = RoleCtrl.getInstance().getRoleInfo();
  if (role) {
    headSlot.updateData({ role_id: role.rid, lev: role.lev, looks: role.looks });
    headSlot.updateVip(role.vip_lev);
  }
  const bar = view.lvProgress;
  removeTweens(bar);
  bar.labelFunction = undefined;
  bar.maximum = most;
  bar.value = lastMaxExp ? (lastCurExp / lastMaxExp) * most : lastCurExp;
  const growing = tween<ProgressBar>(bar).wait(TIME.before);
  // A level was gained: it runs full and begins again.
  if (lastMaxExp) growing.to({ value: most }, TIME.grow).wait(TIME.full).to({ value: 0 }, 0);
  growing.to({ value: exp }, TIME.grow);
}
