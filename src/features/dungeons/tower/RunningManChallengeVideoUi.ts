import { dialogFrame } from '../../../core/kit/dialogFrame';
import { buttonLooks } from '../../../core/kit/buttonLooks';
import { jadeButton, group, image, label } from '../../../core/kit/elements';
import { dialog } from '../../../core/views/DialogUi';
import type { Button } from '../../../engine/ui/Button';
import { column, row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { ChatChannel } from '../../../player/chat/MsgEumn';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { headCell } from '../../../player/widgets/headCell';
import { HeadSlot } from '../../../player/widgets/HeadSlot';
import { DailyDungeonConst } from '../DailyDungeonConst';
import { DailyDungeonCtrl } from '../DailyDungeonCtrl';
import type { FloorRecordInfo } from '../dungeonMessages';

const ROW = { width: 584, height: 136 };
/** What the frame takes of the window's height. */
const FRAME = 154;
const small = { look: buttonLooks.jadeSmall, width: 160, height: 56 };

const clear = <const Id extends string>(id: Id, buttonY: number) =>
  [
    image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
    headCell({ id: `${id}Head`, x: 22, y: 24, scale: 0.94 }),
    label({ id: `${id}Lab`, styleName: 'name', size: 22, x: 134, y: 30, width: 254, height: 30, fits: true, wraps: false }),
    image({ source: 'icon_power', x: 130, y: 70, width: 32, height: 32 }),
    label({ id: `${id}Power`, styleName: 'numberOnPaper', size: 24, x: 168, y: 70 }),
    jadeButton({ id: `${id}Btn`, ...small, label: '播放', right: 18, y: buttonY }),
  ] as const;

const RunningManChallengeVideoSkin = group({}, [
  group({ id: 'group', width: 640, height: FRAME + ROW.height, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('通关录像'),
    group({ id: 'clearsGroup', horizontalCenter: 0, y: 106, layout: column({ gap: 14, align: 'middle' }) }, [
      group({ id: 'lowestGroup', ...ROW }, clear('lowest', 40)),
      group({ id: 'ownGroup', ...ROW }, [
        ...clear('own', 9),
        jadeButton({ id: 'shareBtn', ...small, label: '分享', right: 18, y: 71 }),
      ]),
      group({ id: 'shareGroup', layout: row({ gap: 16 }) }, [
        jadeButton({ id: 'worldBtn', ...small, label: '世界' }),
        jadeButton({ id: 'guildBtn', ...small, label: '军团' }),
        jadeButton({ id: 'croserverBtn', ...small, label: '跨服' }),
      ]),
    ]),
    label({ id: 'noneLab', styleName: 'body', text: '暂时没有通关录像', horizontalCenter: 0, y: 162 }),
  ]),
]);

/** Two clears of a floor that can be watched: that with the least power, and the player's own. */
export class RunningManChallengeVideoUi extends skinned(dialog(DailyDungeonCtrl), RunningManChallengeVideoSkin) {
  private readonly heads = { lowest: new HeadSlot(this.lowestHead), own: new HeadSlot(this.ownHead, true) };
  private info: FloorRecordInfo | undefined;
  private isSharing = false;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { tower } = DailyDungeonCtrl.getInstance();
    this.addClick(this.lowestBtn, () => this.info && tower.watch(this.info.minfc_record_id));
    this.addClick(this.ownBtn, () => this.info && tower.watch(this.info.self_record_id));
    this.addClick(this.shareBtn, () => this.offerShares(!this.isSharing));
    this.addShare(this.worldBtn, ChatChannel.World);
    this.addShare(this.guildBtn, ChatChannel.Guild);
    this.addShare(this.croserverBtn, ChatChannel.MixWorld);
    this.addDataEventListener(DailyDungeonConst.INIT_RUNNING_MAN_VEDIO_INFO, this.show, this);
  }

  private addShare(button: Button, channel: ChatChannel): void {
    this.addClick(button, () => {
      if (this.info) DailyDungeonCtrl.getInstance().tower.share(this.info, channel);
    });
  }

  /** The window is as high as what it shows. */
  private offerShares(isSharing: boolean): void {
    this.isSharing = this.shareGroup.visible = this.shareGroup.includeInLayout = isSharing;
    this.group.height = FRAME + Math.max(this.clearsGroup.measuredHeight, ROW.height);
  }

  private show(info: FloorRecordInfo): void {
    this.info = info;
    const { minfc_role_id: role_id, minfc_role_name: name, minfc_value: power, minfc_looks: looks, lev } = info;
    const role = RoleCtrl.getInstance().getRoleInfo();
    const has = { lowest: info.minfc_record_id.dataNum > 0, own: info.self_record_id.dataNum > 0 };
    this.lowestGroup.visible = this.lowestGroup.includeInLayout = has.lowest;
    this.ownGroup.visible = this.ownGroup.includeInLayout = has.own;
    this.noneLab.visible = !has.lowest && !has.own;
    this.offerShares(false);
    this.lowestLab.text = `最低战力：${name}`;
    this.lowestPower.text = power;
    this.heads.lowest.updateData({ role_id, lev, looks });
    this.heads.lowest.updateVip(info.vip_lev);
    this.ownLab.text = `我的通关：${role?.name ?? ''}`;
    this.ownPower.text = role?.fc ?? 0;
    if (role) this.heads.own.updateData({ lev: role.lev, looks: role.looks });
    this.heads.own.updateVip(role?.vip_lev ?? 0);
  }
}
