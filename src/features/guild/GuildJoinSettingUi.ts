import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { GuildCtrl } from './GuildCtrl';
import { joinRules } from './JoinRules';

const GuildJoinSettingSkin = group({}, [
  group({ id: 'group', width: 560, height: 420, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('加入设置'),
    joinRules({ id: 'rules', x: 50, y: 124 }),
    goldButton({ id: 'okBtn', label: '确定', horizontalCenter: 0, bottom: 40 }),
  ]),
]);

/** Who may join the guild. */
export class GuildJoinSettingUi extends skinned(dialog(GuildCtrl), GuildJoinSettingSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    const guild = GuildCtrl.getInstance();
    const { guildInfo } = guild.getCurlModel();
    if (guildInfo) this.rules.show(guildInfo.join_type, guildInfo.join_lev);
    this.addClick(this.okBtn, () => guild.send18013Msg(this.rules.type, this.rules.level));
  }
}
