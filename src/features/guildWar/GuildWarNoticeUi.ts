import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, input } from '../../core/kit/elements';
import { DialogUi } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { GuildWarConst, LONGEST_DECLARATION } from './GuildWarConst';
import { GuildWarCtrl } from './GuildWarCtrl';

const GuildWarNoticeSkin = group({}, [
  group({ id: 'group', width: 560, height: 440, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('军团战宣言'),
    input({
      id: 'manifestoTextDisplay',
      prompt: '请输入宣言',
      maxChars: LONGEST_DECLARATION,
      multiline: true,
      source: 'panel_inset',
      padding: 28,
      x: 44,
      y: 112,
      width: 472,
      height: 190,
    }),
    goldButton({ id: 'okBtn', label: '确定', horizontalCenter: 0, bottom: 36 }),
  ]),
]);

/** What the leader calls to whoever his guild meets. */
export class GuildWarNoticeUi extends skinned(DialogUi, GuildWarNoticeSkin) {
  constructor() {
    super(GuildWarCtrl.getInstance());
    this.setTweenObject(this.group);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { peak } = GuildWarCtrl.getInstance();
    // Until the declaration has come, what is written here would replace it.
    this.okBtn.enabled = false;
    this.addDataEventListener(GuildWarConst.SET_GUILD_WAR_BOARD_DATA, (board) => {
      if (!this.okBtn.enabled) this.manifestoTextDisplay.text = board;
      this.okBtn.enabled = true;
    });
    this.addClick(this.okBtn, () => {
      peak.send18121(this.manifestoTextDisplay.text);
      this.onHide();
    });
  }
}
