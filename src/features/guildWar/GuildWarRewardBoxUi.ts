import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, helpButton, image, label, list, scroller } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import type { Received } from '../../net/received';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { emptyHint } from '../../player/widgets/EmptyHint';
import { goodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';
import { EBoxType, GuildWarConst } from './GuildWarConst';
import { GuildWarCtrl } from './GuildWarCtrl';
import type { WarBox } from './guildWarMessages';
import { BOX_RULES } from './warRules';

type ShownBox = WarBox & { type: number };

const isOwn = ({ role_id }: WarBox) => RoleCtrl.getInstance().getRoleInfo()?.rid?.isEqual(role_id) ?? false;

const WarBoxSkin = group({ width: 192, height: 196 }, [
  image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
  image({ id: 'boxImg', horizontalCenter: 0, y: 30 }),
  goodsCell({ id: 'item', x: 38, y: 16 }),
  label({ id: 'nameLabel', align: 'center', wraps: false, fits: true, x: 8, y: 150, width: 176, height: 32 }),
]);

/** A box, or what lay in it and who has opened it. */
class WarBoxCell extends skinned(ItemRenderer<ShownBox>, WarBoxSkin) {
  private readonly slot = new ItemSlot(this.item);

  constructor() {
    super();
    this.addEventListener(Touch.tap, () => {
      if (this.data && !this.data.role_name) GuildWarCtrl.getInstance().send18116(this.data.id);
    });
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    const isClosed = !data.role_name;
    this.boxImg.visible = isClosed;
    this.boxImg.source = data.type === EBoxType.bronze ? 'jt_pic_bx1' : 'jt_pic_bx2';
    const row = isClosed ? undefined : PropsCtrl.getInstance().getItemDataConfigByBaseId(data.item_id);
    this.slot.updateData(row && { base_id: data.item_id, quantity: data.item_num }, row);
    this.nameLabel.styleName = isOwn(data) ? 'newfontStyle34' : 'name';
    this.nameLabel.text = data.role_name;
  }
}

const GuildWarRewardBoxSkin = group({}, [
  group({ id: 'group', width: 680, height: 860, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('战果宝箱'),
    helpButton({ id: 'wenhaoBtn', x: 34, y: 94 }),
    label({ id: 'titleLabel', styleName: 'heading', horizontalCenter: 0, y: 96 }),
    label({ id: 'timeLabel', styleName: 'bodySmall', size: 20, horizontalCenter: 0, y: 136 }),
    scroller({ id: 'itemScroll', x: 40, y: 176, width: 600, height: 650 }, [
      list({ id: 'itemList', itemRenderer: WarBoxCell, layout: { abreast: 3, gap: 12 } }),
    ]),
    emptyHint({ id: 'tishiGroup', text: '战斗结束后，参战成员可在此开启宝箱', horizontalCenter: 0, verticalCenter: 40 }),
  ]),
]);

/** After a war everybody who took part opens one box. */
export class GuildWarRewardBoxUi extends skinned(dialog(GuildWarCtrl), GuildWarRewardBoxSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.wenhaoBtn, () => TipsCtrl.getInstance().showStringTips({ str: BOX_RULES }));
    this.addDataEventListener(GuildWarConst.SET_REWARD_BOX_UI_DATA, this.show, this);
  }

  private show({ type, list }: Received<18115>): void {
    this.tishiGroup.showWhen(!list.length);
    this.titleLabel.text = type === EBoxType.bronze ? '军团战激励青铜宝箱' : '军团战荣耀黄金宝箱';
    this.timeLabel.text = list.some(isOwn) ? '已领取' : '请在24点前领取宝箱';
    this.titleLabel.visible = this.timeLabel.visible = list.length > 0;
    this.itemList.refresh(list.map((box) => ({ ...box, type })));
  }
}
