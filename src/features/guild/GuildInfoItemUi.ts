import { group, image, jadeButton, label, remoteIcon } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { officeNameStyle, officeOf } from '../../player/looks/playerLooks';
import { headCell } from '../../player/widgets/headCell';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import { Positions } from './GuildConst';
import { GuildCtrl } from './GuildCtrl';
import type { GuildMemberEntry } from './GuildModel';
import { operationsOn } from './guildRules';

const POSTS: Readonly<Record<number, string>> = {
  [Positions.Leader]: 'juntuanzhang',
  [Positions.ScoutLeader]: 'futuanzhang',
  [Positions.Elder]: 'zhanglao',
  [Positions.Member]: 'chengyuan',
};

const line = { styleName: 'bodySmall', wraps: false, fits: true, height: 26 } as const;

const GuildInfoItemSkin = group({ width: 620, height: 122 }, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 4 }),
  headCell({ id: 'head', x: 33, y: 22, scale: 0.8 }),
  group({ x: 130, y: 12, height: 32, layout: row({ gap: 5, align: 'middle' }) }, [
    remoteIcon({ id: 'officeImg', width: 66, height: 30 }),
    label({ id: 'nameLab', wraps: false }),
  ]),
  label({ id: 'valueLab', ...line, x: 130, y: 52, width: 170 }),
  label({ id: 'dailyLab', ...line, x: 304, y: 52, width: 170 }),
  label({ id: 'activeLab', ...line, x: 130, y: 82, width: 170 }),
  label({ id: 'statusLab', wraps: false, x: 304, y: 82 }),
  image({ id: 'postImg', x: 484, y: 8, width: 108, height: 38 }),
  jadeButton({ id: 'manageBtn', label: '管理', x: 478, y: 48, width: 120, height: 62 }),
]);

/** A member; officers find a way here to decide over those below them. */
export class GuildInfoItemUi extends skinned(ItemRenderer<GuildMemberEntry>, GuildInfoItemSkin) {
  private readonly slot = new HeadSlot(this.head);

  protected override childrenCreated(): void {
    super.childrenCreated();
    CommonUtils.regUiClickEffect(this.manageBtn);
    this.manageBtn.addEventListener(Touch.tap, () => this.data && GuildCtrl.getInstance().openGuildManagerSettingUi(this.data));
  }

  protected override dataChanged(): void {
    const { data: member } = this;
    if (!member) return;
    const { name, looks, value, daily_value, active_lev, status, last_login, post } = member;
    const office = officeOf(looks);
    this.slot.updateData(member);
    this.officeImg.icon = `office/${office}.png`;
    this.nameLab.styleName = officeNameStyle(office, 'onPaper');
    this.nameLab.text = name;
    this.valueLab.text = `贡献：${value}`;
    this.dailyLab.text = `今日贡献：${daily_value}`;
    this.activeLab.text = `活跃等级：${active_lev}`;
    const away = CommonUtils.getTimeFormat3(NetMgr.getInstance().getTime() - last_login);
    this.statusLab.styleName = status === 1 ? 'newfontStyle45' : 'newfontStyle55';
    this.statusLab.text = status === 1 ? '在线' : `离线${away}`;
    this.postImg.source = POSTS[post];
    const own = GuildCtrl.getInstance().getCurlModel().guildInfo?.post ?? 0;
    this.manageBtn.visible = operationsOn(own, post).length > 0;
  }
}
