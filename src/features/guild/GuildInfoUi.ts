import { button, group, image, jadeButton, label, list, redButton, redDot, scroller } from '../../core/kit/elements';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { dialog } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { GuildConst, GuildRed, Positions } from './GuildConst';
import { GuildCtrl } from './GuildCtrl';
import { guildFlag } from './guildFlag';
import { GuildInfoItemUi } from './GuildInfoItemUi';
import { isOfficer, mayEditNotice } from './guildRules';

const WIDTH = 680;
/** Of the screen's height the bars above and below the window take so much. */
const BARS = 310;
const line = { wraps: false, fits: true, height: 28 } as const;
const pencil = { look: { up: 'jt_btn_edit' }, width: 44, height: 44, touchMargin: 12 };
const footButton = { width: 152, height: 60, bottom: 30 };

const GuildInfoSkin = group({}, [
  group({ id: 'group', width: WIDTH, height: 970, horizontalCenter: 0, verticalCenter: -20 }, [
    ...dialogFrame('军团大厅'),
    guildFlag({ id: 'flag', x: 38, y: 96 }),
    group({ x: 146, y: 96, height: 44, layout: row({ gap: 10, align: 'middle' }) }, [
      label({ id: 'nameLab', styleName: 'heading' }),
      button({ id: 'changeNameBtn', ...pencil }),
    ]),
    label({ id: 'leaderLab', ...line, x: 146, y: 146, width: 240 }),
    label({ id: 'numLab', ...line, x: 396, y: 146, width: 240 }),
    label({ id: 'levLab', ...line, x: 146, y: 182, width: 240 }),
    label({ id: 'expLab', ...line, x: 396, y: 182, width: 240 }),
    label({ id: 'fcLab', ...line, x: 396, y: 104, width: 240 }),
    image({ source: 'panel_inset', x: 30, y: 226, width: WIDTH - 60, height: 94 }),
    label({ id: 'boardLab', size: 20, lineSpacing: 5, fits: true, x: 46, y: 238, width: WIDTH - 150, height: 72 }),
    button({ id: 'changeNoticeBtn', ...pencil, right: 44, y: 251 }),
    scroller({ id: 'memberScroll', x: 30, width: WIDTH - 60, top: 332, bottom: 110 }, [
      list({ id: 'memberList', itemRenderer: GuildInfoItemUi, layout: { gap: 4 } }),
    ]),
    jadeButton({ id: 'joinSettingBtn', look: buttonLooks.jadeSmall, label: '加入设置', ...footButton, x: 30 }),
    jadeButton({ id: 'recruitBtn', look: buttonLooks.jadeSmall, label: '发布招募', ...footButton, x: 186 }),
    jadeButton({ id: 'approveBtn', look: buttonLooks.jadeSmall, label: '申请列表', ...footButton, x: 342 }),
    redDot({ follows: GuildRed.hall, x: 472, bottom: 80 }),
    redButton({ id: 'exitBtn', look: buttonLooks.redSmall, ...footButton, x: 498 }),
  ]),
]);

/** The guild, its members, and what officers can do for it. */
export class GuildInfoUi extends skinned(dialog(GuildCtrl), GuildInfoSkin) {
  private get guild() {
    return GuildCtrl.getInstance().getCurlModel().guildInfo;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const guild = GuildCtrl.getInstance();
    const isMember = () => !isOfficer(this.guild?.post ?? 0);
    for (const [button, window] of [
      [this.joinSettingBtn, ViewConst.guildJoinSettingUi],
      [this.recruitBtn, ViewConst.guildRecruitUi],
      [this.approveBtn, ViewConst.guildApproveListUi],
    ] as const) {
      button.refusedWhen = isMember;
      this.addClick(button, () => !isMember() && guild.openForMembers(window));
    }
    this.addClick(this.changeNoticeBtn, () => ViewMgr.getInstance().showView(ViewConst.guildChangeNoticeUi));
    this.addClick(this.changeNameBtn, () => ViewMgr.getInstance().showView(ViewConst.guildChangeNameUi));
    this.addClick(this.exitBtn, () => guild.askToLeave());
    this.addDataEventListener(GuildConst.SCMD_18000, this.showGuild, this);
    this.addDataEventListener(GuildConst.SCMD_18001, (members) => this.memberList.refresh(members), this);
    this.showGuild();
  }

  /** Taller screens show more members. */
  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.group.height = height - BARS;
  }

  override onShow(): void {
    super.onShow();
    GuildCtrl.getInstance().send18000Msg();
    GuildCtrl.getInstance().send18001Msg();
  }

  private showGuild(): void {
    const { guild } = this;
    if (!guild) return;
    const { name, leader_name, mem_num, max_mem_num, lev, exp, fc, board, post, flag_id } = guild;
    this.flag.show(flag_id, name);
    this.nameLab.text = name;
    this.leaderLab.text = `团长：${leader_name}`;
    this.numLab.text = `成员：${mem_num}/${max_mem_num}`;
    this.levLab.text = `等级：${lev}`;
    this.expLab.text = `经验：${exp}/${GuildCtrl.getInstance().getCurlModel().expToNext}`;
    this.fcLab.text = `战力：${fc}`;
    this.boardLab.text = board;
    this.changeNoticeBtn.visible = mayEditNotice(post);
    this.changeNameBtn.visible = post === Positions.Leader;
    this.exitBtn.label = post === Positions.Leader ? '解散' : '退出';
    // What may be done with a member depends on the player's own post.
    this.memberList.refresh();
  }
}
