import { buttonLooks } from '../../core/kit/buttonLooks';
import { group, image, jadeButton, label } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { headCell } from '../../player/widgets/headCell';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import type { ArenaRecordRow } from './ArenaConst';
import { ArenaCtrl } from './ArenaCtrl';

const NAME = { styleName: 'name', size: 22, wraps: false, fits: true, width: 138, height: 30 } as const;

const ArenaRecordItemSkin = group({ width: 632, height: 138 }, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
  image({ id: 'selfResultImg', x: 10, y: 34 }),
  headCell({ id: 'head1', x: 86, y: 20, scale: 0.7 }),
  label({ id: 'selfName', ...NAME, x: 172, y: 16 }),
  image({ id: 'resultImg', x: 170, y: 52 }),
  group({ x: 84, y: 102, height: 30, layout: row({ gap: 5, align: 'middle' }) }, [
    label({ styleName: 'bodySmall', text: '积分' }),
    label({ id: 'diffLabel' }),
    image({ id: 'arrowImg', width: 22, height: 23 }),
  ]),
  headCell({ id: 'head2', x: 326, y: 20, scale: 0.7 }),
  label({ id: 'enemyName', ...NAME, x: 414, y: 16, width: 100 }),
  label({ id: 'timeLabel', styleName: 'bodySmall', size: 18, align: 'right', x: 400, y: 104, width: 214 }),
  jadeButton({ id: 'replayBtn', look: buttonLooks.jadeSmall, label: '回放', x: 516, y: 36, width: 104, height: 56 }),
]);

/** A fight in the player's list. */
export class ArenaRecordItemRender extends skinned(ItemRenderer<ArenaRecordRow>, ArenaRecordItemSkin) {
  private readonly own = new HeadSlot(this.head1);
  private readonly enemy = new HeadSlot(this.head2);

  constructor() {
    super();
    CommonUtils.regUiClickEffect(this.replayBtn);
    this.replayBtn.addEventListener(
      Touch.tap,
      () => this.data && ArenaCtrl.getInstance().records.showFightRecord(this.data.recordId),
    );
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    this.own.updateData({ id: data.selfId, lev: data.selfLev, looks: data.selfLooks });
    this.enemy.updateData({ id: data.enemyId, lev: data.enemyLev, looks: data.enemyLooks });
    this.selfName.text = data.selfName ?? '';
    this.enemyName.text = data.enemyName ?? '';
    this.timeLabel.text = data.time;
    this.selfResultImg.source = data.isWin ? 'lt_icon_1sheng' : 'lt_icon_2bai';
    this.resultImg.source = `sys_art_arena${data.type}`;
    this.showChange(data);
  }

  private showChange({ isChange, isUp, differPoint = 0 }: ArenaRecordRow): void {
    this.arrowImg.visible = this.arrowImg.includeInLayout = isChange === true;
    this.arrowImg.source = isUp ? 'sys_icon_1shang' : 'sys_icon_2shang';
    this.diffLabel.styleName = isChange ? (isUp ? 'newfontStyle45' : 'newfontStyle41') : 'newfontStyle80';
    this.diffLabel.text = isChange ? (isUp ? `+${differPoint}` : differPoint) : '不变';
  }
}
