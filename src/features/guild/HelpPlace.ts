import { group, image, jadeButton, label, progressBar } from '../../core/kit/elements';
import { ViewConst } from '../../core/views/ViewConst';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { goodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';
import { GuildConst } from './GuildConst';
import { GuildCtrl } from './GuildCtrl';

const SIZE = { width: 284, height: 378 };
const CELL = 114;

const HelpPlaceSkin = group(SIZE, [
  image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
  group({ id: 'headGroup', x: (SIZE.width - CELL) / 2, y: 30, width: CELL, height: CELL, centred: true, touchEnabled: true }, [
    image({ source: 'sys_icon_djbg7', width: CELL, height: CELL }),
    image({ source: 'btn_plus', horizontalCenter: 0, verticalCenter: 0 }),
  ]),
  group({ id: 'noActiveGroup', ...SIZE, touchEnabled: false }, [
    label({ styleName: 'name', text: '选择碎片', horizontalCenter: 0, y: 164 }),
    label({ styleName: 'bodySmall', text: '军团成员会来援助您', horizontalCenter: 0, y: 208 }),
  ]),
  group({ id: 'activeGroup', ...SIZE }, [
    goodsCell({ id: 'item', x: (SIZE.width - CELL) / 2, y: 30 }),
    label({ id: 'nameLab', styleName: 'name', horizontalCenter: 0, y: 154 }),
    progressBar({ id: 'aidProgress', x: 32, y: 194, width: SIZE.width - 64, height: 26 }),
    label({ id: 'numLab', styleName: 'bodySmall', horizontalCenter: 0, y: 226 }),
    label({ id: 'statusLab', horizontalCenter: 0, y: 260 }),
    jadeButton({ id: 'helpBtn', label: '领取', horizontalCenter: 0, y: 292, width: 170 }),
    image({ id: 'completeImg', source: 'stamp_done', horizontalCenter: 0, y: 280 }),
  ]),
]);

/** One of the player's requests, or the place for one. */
export class HelpPlace extends skinned(Group, HelpPlaceSkin) {
  /** From 1. */
  slotNumber = 1;
  private readonly slot = new ItemSlot(this.item);

  protected override childrenCreated(): void {
    super.childrenCreated();
    const guild = GuildCtrl.getInstance();
    this.aidProgress.labelFunction = undefined;
    CommonUtils.regUiClickEffect(this.headGroup);
    this.headGroup.addEventListener(Touch.tap, () =>
      guild.openWith(ViewConst.guildHelpSelect, GuildConst.INIT_GUILD_HELP_INFO, this.slotNumber),
    );
    CommonUtils.regUiClickEffect(this.helpBtn);
    this.helpBtn.addEventListener(Touch.tap, () => guild.help.send18043Msg(this.slotNumber));
    this.update();
  }

  update(): void {
    const request = GuildCtrl.getInstance().help.getMyHelpData(this.slotNumber);
    this.headGroup.visible = this.noActiveGroup.visible = !request;
    this.activeGroup.visible = request !== undefined;
    if (!request) return;
    const { base_id, be_count, reward_count, max_count } = request;
    const goods = PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id);
    this.slot.updateData([], goods);
    this.nameLab.text = goods?.name ?? '';
    this.aidProgress.maximum = max_count;
    this.aidProgress.value = be_count;
    this.numLab.text = `收到援助：${be_count}/${max_count}`;
    const waiting = be_count - reward_count;
    const isOver = reward_count === max_count;
    this.statusLab.text = isOver ? '' : waiting ? `可领取:${waiting}` : '等待援助';
    this.statusLab.styleName = waiting ? 'newfontStyle45' : 'bodySmall';
    this.helpBtn.visible = !isOver;
    this.helpBtn.enabled = waiting > 0;
    this.completeImg.visible = isOver;
  }
}

export const helpPlace = element(HelpPlace);
