import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, input } from '../../core/kit/elements';
import { DialogUi } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { LONGEST } from './guildLimits';
import { GuildCtrl } from './GuildCtrl';

const GuildChangeNoticeSkin = group({}, [
  group({ id: 'group', width: 560, height: 440, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('军团公告'),
    input({
      id: 'boardInput',
      prompt: '请输入公告',
      maxChars: LONGEST.board,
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
