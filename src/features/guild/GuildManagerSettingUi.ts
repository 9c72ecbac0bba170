import { alertType } from '../../common/alert/AlertConst';
import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, jadeButton, label, redButton } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { escapeMarkup } from '../../engine/text/markup';
import { column } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { GuildConst } from './GuildConst';
import { GuildCtrl } from './GuildCtrl';
import type { GuildMemberEntry } from './GuildModel';
import { EManage, operationsOn, POST_AFTER } from './guildRules';

/** Where the buttons begin, how far they are apart, and what stays free below them. */
const [FIRST, PITCH, FOOT] = [185, 75, 30];
const BUTTON = { width: 260, visible: false, includeInLayout: false };

const GuildManagerSettingSkin = group({}, [
  group({ id: 'group', width: 540, height: 510, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('成员管理'),
    label({ id: 'descLab', align: 'center', horizontalCenter: 0, y: 104, width: 440 }),
    group({ horizontalCenter: 0, y: FIRST, width: BUTTON.width, layout: column({ gap: PITCH - 72 }) }, [
      jadeButton({ id: 'setBtn1', label: '转让团长', ...BUTTON }),
      jadeButton({ id: 'setBtn2', label: '罢免副团长', ...BUTTON }),
      jadeButton({ id: 'setBtn3', label: '罢免长老', ...BUTTON }),
      jadeButton({ id: 'setBtn4', label: '任命副团长', ...BUTTON }),
      jadeButton({ id: 'setBtn5', label: '任命长老', ...BUTTON }),
      redButton({ id: 'setBtn6', label: '请出军团', ...BUTTON }),
    ]),
  ]),
]);

/** What an officer can do with a member. */
export class GuildManagerSettingUi extends skinned(dialog(GuildCtrl), GuildManagerSettingSkin) {
  private readonly buttons = [this.setBtn1, this.setBtn2, this.setBtn3, this.setBtn4, this.setBtn5, this.setBtn6];
  private member: GuildMemberEntry | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.buttons.forEach((button, i) => this.addClick(button, () => this.member && this.manage(i + 1, this.member)));
    this.addDataEventListener(GuildConst.INITIATE_MANAGER, this.setMember, this);
    this.addDataEventListener(GuildConst.SCMD_18001, this.update, this);
  }

  /** The member may have another post by now, or be gone. */
  private update(members: readonly GuildMemberEntry[]): void {
    // The answer closes the window: until then a second tap must not meet another button.
    if (NetMgr.getInstance().awaited(NProtoNum.S18008)) return;
    const member = members.find(({ role_id }) => this.member?.role_id.isEqual(role_id));
    if (member) this.setMember(member);
    else if (this.member) ViewMgr.getInstance().closeView(ViewConst.guildManagerSettingUi);
  }

  private setMember(member: GuildMemberEntry): void {
    this.member = member;
    this.descLab.text = `你要对【${member.name}】玩家执行的操作是`;
    const offered = operationsOn(GuildCtrl.getInstance().getCurlModel().guildInfo?.post ?? 0, member.post);
    this.buttons.forEach((button, i) => (button.visible = button.includeInLayout = offered.includes(i + 1)));
    this.group.height = FIRST + PITCH * offered.length + FOOT;
  }

  private manage(operation: EManage, { role_id, name }: GuildMemberEntry): void {
    const guild = GuildCtrl.getInstance();
    const post = POST_AFTER[operation];
    if (post !== undefined) guild.send18008Msg(role_id, post);
    else if (operation === EManage.expel) guild.send18009Msg(role_id);
    else {
      AlertCtrl.getInstance().showAlert({
        type: alertType.normal,
        title: '提示',
        str: `是否要将团长位置转让给${escapeMarkup(name)}？`,
        backFun: () => guild.send18021Msg(role_id),
      });
    }
  }
}
