import { group, image, label, remoteIcon } from '../../../core/kit/elements';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import { skinned } from '../../../engine/ui/skin';
import { NetMgr } from '../../../net/NetMgr';
import type { TitleRow } from '../../../player/looks/lookTables';
import { lookType } from '../../../player/looks/SettingConst';
import { SettingCtrl } from '../../../player/looks/SettingCtrl';
import { emptyHint } from '../../../player/widgets/EmptyHint';
import { type Choice, LookPage, LookRow } from './LookPage';

interface TitleChoice extends Choice {
  row: TitleRow;
  time: number;
}

const text = { x: 232, wraps: false, fits: true } as const;

const ChangeTitleItemSkin = group({ width: 672, height: 118 }, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 4 }),
  image({ id: 'selectImg', source: 'frame_select', left: -2, right: -2, top: -2, bottom: 2, visible: false }),
  remoteIcon({ id: 'titleImg', x: 26, y: 29, width: 190, height: 56 }),
  label({ id: 'conditionLab', ...text, y: 24, width: 290, height: 30 }),
  label({ id: 'attrLab', ...text, styleName: 'bodySmall', y: 62, width: 290, height: 28 }),
  label({ id: 'timeLab', styleName: 'newfontStyle45', align: 'right', wraps: false, right: 24, y: 26 }),
  image({ id: 'usingImg', source: 'badge_used', right: 20, y: 56, visible: false }),
]);

class ChangeTitleItem extends skinned(LookRow<TitleChoice>, ChangeTitleItemSkin) {
  protected show({ id, row, time, isWorn }: TitleChoice): void {
    this.titleImg.icon = `designation/${id}.png`;
    this.conditionLab.text = row.desc;
    this.attrLab.text = row.attr_txt;
    this.timeLab.text = time ? CommonUtils.getTimeFormat2(time - NetMgr.getInstance().getTime()) : '（永久）';
    this.usingImg.visible = isWorn;
  }
}

const TitlePageSkin = group({}, [
  emptyHint({ id: 'noTitleLab', text: '主公，您还没有称号哦~', horizontalCenter: 0, verticalCenter: 0 }),
]);

/** The titles that the player has earned. */
export class TitlePage extends skinned(LookPage<TitleChoice>, TitlePageSkin) {
  override name = 'TitlePage';
  protected readonly kind = lookType.title;
  protected readonly rowRenderer = ChangeTitleItem;
  protected readonly listLayout = { gap: 6, padding: 4 };
  protected readonly question = '请选择称号后点击';

  protected looks(): TitleChoice[] {
    const model = SettingCtrl.getInstance().getCurlModel();
    return model.getTitleList().flatMap((row) => {
      const own = model.getLook(this.kind, row.id);
      return own ? { id: row.id, row, time: own.time ?? 0, isWorn: own.isWorn, isOwned: true } : [];
    });
  }

  protected override show(): void {
    this.noTitleLab.showWhen(!this.lookList.shown.length);
  }
}
