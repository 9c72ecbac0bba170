import { noticeSkin } from '../../core/kit/noticeSkin';
import { DialogUi } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { LONGEST } from './guildLimits';
import { GuildCtrl } from './GuildCtrl';

const GuildChangeNoticeSkin = noticeSkin('boardInput', '军团公告', '请输入公告', LONGEST.board);

/** Writes the notice that every member reads. */
export class GuildChangeNoticeUi extends skinned(DialogUi, GuildChangeNoticeSkin) {
  constructor() {
    super(GuildCtrl.getInstance());
    this.setTweenObject(this.group);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const guild = GuildCtrl.getInstance();
    this.boardInput.text = guild.getCurlModel().guildInfo?.board ?? '';
    this.addClick(this.okBtn, () => guild.send18012Msg(this.boardInput.text));
  }
}
