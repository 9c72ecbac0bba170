import { countdown, group, image, label, remoteIcon } from '../../../core/kit/elements';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { skinned } from '../../../engine/ui/skin';
import { NetMgr } from '../../../net/NetMgr';
import type { BubbleRow } from '../../../player/looks/lookTables';
import { lookType } from '../../../player/looks/SettingConst';
import { SettingCtrl } from '../../../player/looks/SettingCtrl';
import { type Choice, LookPage, LookRow, STAGE } from './LookPage';

const IN_USE = '当前聊天气泡正在使用中';

interface BubbleChoice extends Choice {
  row: BubbleRow;
  time: number;
}

const ChangeTalkBubbleItemSkin = group({ width: 330, height: 172 }, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 4 }),
  image({ id: 'selectImg', source: 'frame_select', left: -2, right: -2, top: -2, bottom: 2, visible: false }),
  remoteIcon({ id: 'skinImg', horizontalCenter: 0, y: 18, width: 260, height: 100 }),
  label({ id: 'nameLab', styleName: 'name', horizontalCenter: 0, y: 124 }),
  image({ id: 'usingImg', source: 'badge_used', right: 10, y: 8, visible: false }),
]);

class ChangeTalkBubbleItem extends skinned(LookRow<BubbleChoice>, ChangeTalkBubbleItemSkin) {
  protected show(look: BubbleChoice): void {
    this.skinImg.icon = `bubble/XZ_${look.id}.png`;
    this.nameLab.text = look.row.name;
    this.usingImg.visible = look.isWorn;
  }
}

const TalkBubblePageSkin = group({}, [
  remoteIcon({ id: 'bubbleImg', x: STAGE.middle - 210, y: STAGE.y + 110, width: 420, height: 162 }),
  label({ id: 'talkBubbleNameLab', styleName: 'heading', x: STAGE.x + 8, y: STAGE.below }),
  countdown({ id: 'talkBubbleTimeLab', align: 'right', right: STAGE.x + 8, y: STAGE.below + 4 }),
  label({ id: 'talkBubbleConditionLab', styleName: 'bodySmall', x: STAGE.x + 8, y: STAGE.below + 40, width: 656 }),
]);

/** The ground of what the player says in the chat. */
export class TalkBubblePage extends skinned(LookPage<BubbleChoice>, TalkBubblePageSkin) {
  override name = 'TalkBubblePage';
  protected readonly kind = lookType.bubble;
  protected readonly rowRenderer = ChangeTalkBubbleItem;
  protected readonly listLayout = { abreast: 2, gap: 8, gapAbreast: 12 };
  protected readonly question = IN_USE;
  protected override readonly listTop = STAGE.below + 76;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.talkBubbleTimeLab.words = CommonUtils.convertActivityTime;
  }

  protected looks(): BubbleChoice[] {
    const model = SettingCtrl.getInstance().getCurlModel();
    return (model.getLooks(this.kind) ?? []).flatMap(({ id, isWorn, time = 0 }) => {
      const row = model.getBubbleConfigById(id);
      return row ? { id, row, time, isWorn, isOwned: true } : [];
    });
  }

  protected override show(bubble: BubbleChoice | undefined): void {
    if (!bubble) return;
    const { id, row, time } = bubble;
    this.bubbleImg.icon = `bubble/XS_${id}.png`;
    this.talkBubbleNameLab.text = row.name;
    this.talkBubbleConditionLab.text = row.desc;
    if (time) this.talkBubbleTimeLab.run(time - NetMgr.getInstance().getTime());
    else {
      this.talkBubbleTimeLab.halt();
      this.talkBubbleTimeLab.text = '永久';
    }
  }

  protected override use(): void {
    if (this.chosen?.isWorn) ViewMgr.getInstance().showTips(IN_USE);
    else super.use();
  }
}
