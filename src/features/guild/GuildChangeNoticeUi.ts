import { noticeSkin } from '../../core/kit/noticeSkin';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { LONGEST } from './guildLimits';
import { GuildCtrl } from './GuildCtrl';

const GuildChangeNoticeSkin = noticeSkin('boardInput', '军团公告', '请输入公告', LONGEST.board);

/** Writes the notice that every member reads. */
export class GuildChangeNoticeUi extends skinned(dialog(GuildCtrl), GuildChangeNoticeSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    const guild = GuildCtrl.getInstance();
    this.boardInput.text = guild.getCurlModel().guildInfo?.board ?? '';
    this.addClick(this.okBtn, () => guild.send18012Msg(this.boardInput.text));
  }
}
