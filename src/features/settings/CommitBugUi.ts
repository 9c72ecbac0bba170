import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, input } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { ViewMgr } from '../../core/views/ViewMgr';
import { skinned } from '../../engine/ui/skin';
import { SettingCtrl } from '../../player/looks/SettingCtrl';
import { GeneralOfficeTabItem, tabCell } from '../../player/widgets/GeneralOfficeTabItem';

/** As the server counts them. */
const KINDS = [
  { type: 2, name: '游戏问题' },
  { type: 3, name: '游戏建议' },
];

const CommitBugSkin = group({}, [
  group({ id: 'group', width: 640, height: 660, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('问题反馈'),
    tabCell({ id: 'itemGroup1', x: 44, y: 100, width: 160 }),
    tabCell({ id: 'itemGroup2', x: 212, y: 100, width: 160 }),
    input({ id: 'titleInput', prompt: '请输入标题', maxChars: 20, x: 44, y: 188, width: 552, height: 72 }),
    input({
      id: 'contentInput',
      prompt: '请输入内容',
      multiline: true,
      source: 'panel_inset',
      padding: 24,
      maxChars: 300,
      x: 44,
      y: 272,
      width: 552,
      height: 256,
    }),
    goldButton({ id: 'commitBtn', label: '提交', horizontalCenter: 0, bottom: 34 }),
  ]),
]);

/** Where the player tells of a fault, or of an idea. */
export class CommitBugUi extends skinned(dialog(SettingCtrl, { isMainDown: false }), CommitBugSkin) {
  private readonly kinds = [this.itemGroup1, this.itemGroup2].map((cell, i) => {
    cell.txtLabel.text = KINDS[i].name;
    return new GeneralOfficeTabItem(cell, i);
  });
  private cur_type = KINDS[0].type;

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const kind of this.kinds) kind.backFun = (index) => this.choose(index);
    this.addClick(this.commitBtn, this.commit);
    this.choose(0);
  }

  private choose(index: number): void {
    for (const kind of this.kinds) kind.setSelect(kind.index === index);
    this.cur_type = KINDS[index].type;
  }

  private commit(): void {
    const { text: title } = this.titleInput;
    const { text: content } = this.contentInput;
    if (title && content) SettingCtrl.getInstance().send11130(this.cur_type, title, content);
    else ViewMgr.getInstance().showTips(title ? '请输入内容' : '请输入标题');
  }
}
