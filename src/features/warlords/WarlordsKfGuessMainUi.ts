import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, label, list } from '../../core/kit/elements';
import { TabbedWin } from '../../core/views/TabbedWin';
import { UiTabRenderer14 } from '../../core/views/UiTabRenderers';
import type { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';
import { EVote, WarlordsKfConst } from './WarlordsKfConst';
import { WarlordsKfCtrl } from './WarlordsKfCtrl';
import { ROOM, WarlordsKfGuessPage1, WarlordsKfGuessPage2, WarlordsKfGuessPage3 } from './VotePages';

const WarlordsKfGuessSkin = group({}, [
  group({ id: 'group', width: 680, height: 980, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('排名竞猜'),
    list({ id: 'tabList', x: 28, y: 92, virtual: false, itemRenderer: UiTabRenderer14, layout: { direction: 'across', gap: 6 } }),
    label({ id: 'timeLab', styleName: 'bodySmall', horizontalCenter: 0, y: 166 }),
    group({ id: 'contentGroup', x: 24, y: 172, ...ROOM }),
  ]),
]);

const PAGES = [
  { name: '本次竞技冠军', page: WarlordsKfGuessPage1 },
  { name: '第一服务器', page: WarlordsKfGuessPage2 },
  { name: '垫底服务器', page: WarlordsKfGuessPage3 },
];

/** Who will be the champion, which server the first, and which the last? Everybody has one vote on each. */
export class WarlordsKfGuessMainUi extends skinned(TabbedWin, WarlordsKfGuessSkin) {
  constructor() {
    super();
    this.follow(WarlordsKfCtrl.getInstance());
    this.showMask(true);
    this.setMaskClickFunc(undefined);
    this.setTweenObject(this.group);
  }

  protected override get pageHolder(): Group {
    return this.contentGroup;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.closeBtn, this.onHide);
    this.addDataEventListener(WarlordsKfConst.UPDATE_WARLORDS_KF_RED_EVT, this.updateRed, this);
    this.openTabs(PAGES);
    this.updateRed();
  }

  private updateRed(): void {
    const { support_red_status: open } = WarlordsKfCtrl.getInstance().getCurlModel();
    for (const vote of [EVote.champion, EVote.firstServer, EVote.lastServer]) this.setTagRedIsVisible(vote, open[vote]);
  }
}
