import { dialogFrame } from '../../../core/kit/dialogFrame';
import { jadeButton, group, image, label } from '../../../core/kit/elements';
import { DialogUi } from '../../../core/views/DialogUi';
import { column } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { headCell } from '../../../player/widgets/headCell';
import { HeadSlot } from '../../../player/widgets/HeadSlot';
import { DailyDungeonConst } from '../DailyDungeonConst';
import { DailyDungeonCtrl } from '../DailyDungeonCtrl';
import type { FloorRecordInfo } from '../dungeonMessages';

const ROW = { width: 584, height: 136 };
const GAP = 14;
/** With one clear, or none. */
const HEIGHT = 290;

const clear = <const Id extends string>(id: Id) =>
  group({ id: `${id}Group`, ...ROW }, [
    image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
    headCell({ id: `${id}Head`, x: 18, y: 18 }),
    label({ id: `${id}Lab`, styleName: 'name', size: 22, x: 134, y: 30, width: 254, height: 30, fits: true, wraps: false }),
    image({ source: 'icon_power', x: 130, y: 70, width: 32, height: 32 }),
    label({ id: `${id}Power`, styleName: 'numberOnPaper', size: 24, x: 168, y: 70 }),
    jadeButton({ id: `${id}Btn`, label: '播放', width: 160, right: 18, y: 32 }),
  ]);

const RunningManChallengeVideoSkin = group({}, [
  group({ id: 'group', width: 640, height: HEIGHT, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('通关录像'),
    group({ horizontalCenter: 0, y: 106, layout: column({ gap: GAP }) }, [clear('lowest'), clear('own')]),
    label({ id: 'noneLab', styleName: 'body', text: '暂时没有通关录像', horizontalCenter: 0, y: 162 }),
  ]),
]);

/** Two clears of a floor that can be watched: that with the least power, and the player's own. */
export class RunningManChallengeVideoUi extends skinned(DialogUi, RunningManChallengeVideoSkin) {
  private readonly heads = { lowest: new HeadSlot(this.lowestHead), own: new HeadSlot(this.ownHead, true) };
  private info: FloorRecordInfo | undefined;

  constructor() {
    super(DailyDungeonCtrl.getInstance());
    this.setTweenObject(this.group);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { tower } = DailyDungeonCtrl.getInstance();
    this.addClick(this.lowestBtn, () => this.info && tower.watch(this.info.minfc_record_id));
    this.addClick(this.ownBtn, () => this.info && tower.watch(this.info.self_record_id));
    this.addDataEventListener(DailyDungeonConst.INIT_RUNNING_MAN_VEDIO_INFO, this.show, this);
  }

  private show(info: FloorRecordInfo): void {
    this.info = info;
    const { minfc_role_id: role_id, minfc_role_name: name, minfc_value: power, minfc_looks: looks, lev } = info;
    const role = RoleCtrl.getInstance().getRoleInfo();
    const has = { lowest: info.minfc_record_id.dataNum > 0, own: info.self_record_id.dataNum > 0 };
    this.lowestGroup.visible = this.lowestGroup.includeInLayout = has.lowest;
    this.ownGroup.visible = this.ownGroup.includeInLayout = has.own;
    this.noneLab.visible = !has.lowest && !has.own;
    this.group.height = HEIGHT + (has.lowest && has.own ? ROW.height + GAP : 0);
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
