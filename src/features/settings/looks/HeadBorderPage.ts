import { group, image, label } from '../../../core/kit/elements';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import { HtmlUtil } from '../../../core/utils/HtmlUtil';
import { skinned } from '../../../engine/ui/skin';
import { NetMgr } from '../../../net/NetMgr';
import { PropsConst } from '../../../player/items/PropsConst';
import type { HeadBorderRow } from '../../../player/looks/lookTables';
import { lookOf } from '../../../player/looks/playerLooks';
import { lookType } from '../../../player/looks/SettingConst';
import { SettingCtrl } from '../../../player/looks/SettingCtrl';
import { doors, openDoor } from '../../../player/main/doors';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { headCell } from '../../../player/widgets/headCell';
import { HeadSlot } from '../../../player/widgets/HeadSlot';
import { type Choice, LookPage, LookRow, STAGE } from './LookPage';

interface BorderChoice extends Choice {
  row: HeadBorderRow;
  time: number;
}

const DAY = 86_400;

/** The player's own head with this border. */
function withBorder(border: number) {
  const head = lookOf(RoleCtrl.getInstance().getRoleInfo()?.looks, lookType.head);
  return {
    looks: [
      { key: lookType.head, val: head, str: '' },
      { key: lookType.headBorder, val: border, str: '' },
    ],
  };
}

const ChangeHeadBorderItemSkin = group({ width: 160, height: 184 }, [
  headCell({ id: 'item', x: 30, y: 24 }),
  image({ id: 'selectImg', source: 'frame_select', x: 0, y: -4, width: 160, height: 188, visible: false }),
  label({ id: 'nameLab', styleName: 'bodySmall', align: 'center', wraps: false, fits: true, width: 160, height: 26, y: 152 }),
]);

class ChangeHeadBorderItem extends skinned(LookRow<BorderChoice>, ChangeHeadBorderItemSkin) {
  private readonly slot = new HeadSlot(this.item, true);

  protected show(look: BorderChoice): void {
    this.slot.updateData(withBorder(look.id));
    this.slot.setGray(look.isOwned);
    this.slot.setUseStatus(look.isWorn);
    this.nameLab.text = look.row.name;
  }
}

const HeadBorderPageSkin = group({}, [
  headCell({ id: 'modelItem', x: STAGE.middle - 110, y: STAGE.y + 84, scale: 2.2 }),
  label({ id: 'headBorderNameLab', styleName: 'heading', x: STAGE.x + 8, y: STAGE.below }),
  label({ id: 'headBorderConditionLab', align: 'right', right: STAGE.x + 8, y: STAGE.below + 4 }),
  label({ id: 'headBorderTimeLab', styleName: 'bodySmall', x: STAGE.x + 8, y: STAGE.below + 40 }),
  label({ id: 'headBorderChargeLab', styleName: 'bodySmall', align: 'right', right: STAGE.x + 8, y: STAGE.below + 40 }),
]);

/** The border around the player's head. */
export class HeadBorderPage extends skinned(LookPage<BorderChoice>, HeadBorderPageSkin) {
  override name = 'HeadBorderPage';
  protected readonly kind = lookType.headBorder;
  protected readonly rowRenderer = ChangeHeadBorderItem;
  protected readonly listLayout = { abreast: 4, gap: 6, gapAbreast: 10 };
  protected readonly question = '请选择要更换的头像框';
  protected override readonly listTop = STAGE.below + 74;
  private readonly model = new HeadSlot(this.modelItem, true);

  protected looks(): BorderChoice[] {
    const model = SettingCtrl.getInstance().getCurlModel();
    return model.getHeadBorderList().map((row) => {
      const { isWorn = false, time = 0 } = model.getLook(this.kind, row.id) ?? {};
      return { id: row.id, row, time, isWorn, isOwned: model.getLook(this.kind, row.id) !== undefined };
    });
  }

  protected override show(border: BorderChoice | undefined): void {
    if (!border) return;
    const { id, row, time, isOwned } = border;
    this.model.updateData(withBorder(id));
    this.headBorderNameLab.text = row.name;
    this.headBorderConditionLab.runs = HtmlUtil.parser(row.desc);
    this.headBorderChargeLab.text = `已充值 : ${RoleCtrl.getInstance().getRoleInfo()?.money ?? 0}元`;
    const length = isOwned ? CommonUtils.getTimeFormat2(time - NetMgr.getInstance().getTime()) : `${row.time / DAY}天`;
    this.headBorderTimeLab.text = `${isOwned ? '剩余时间' : '有效期'}：${row.time ? length : '永久'}`;
    if (!isOwned) this.useBtn.label = '前往充值';
  }

  protected override get canUse(): boolean {
    return super.canUse || this.chosen?.isOwned === false;
  }

  /** What is still to be earned leads to where it is. */
  protected override use(): void {
    if (this.chosen?.isOwned === false) openDoor(doors.money[PropsConst.BASE_ID_GOLD]);
    else super.use();
  }
}
