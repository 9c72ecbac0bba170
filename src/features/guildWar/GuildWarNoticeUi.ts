import { noticeSkin } from '../../core/kit/noticeSkin';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { GuildWarConst, LONGEST_DECLARATION } from './GuildWarConst';
import { GuildWarCtrl } from './GuildWarCtrl';

const GuildWarNoticeSkin = noticeSkin('manifestoTextDisplay', '军团战宣言', '请输入宣言', LONGEST_DECLARATION);

/** What the leader calls to whoever his guild meets. */
export class GuildWarNoticeUi extends skinned(dialog(GuildWarCtrl), GuildWarNoticeSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    // Until the declaration has come, what is written here would replace it.
    this.okBtn.enabled = false;
    this.addDataEventListener(GuildWarConst.SET_GUILD_WAR_BOARD_DATA, (board) => {
      if (!this.okBtn.enabled) this.manifestoTextDisplay.text = board;
      this.okBtn.enabled = true;
    });
    this.addClick(this.okBtn, () => {
      GuildWarCtrl.getInstance().send18121(this.manifestoTextDisplay.text);
      this.onHide();
    });
  }
}
