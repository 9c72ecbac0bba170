import { skinned } from '../../engine/ui/skin';
import { clientTables } from '../clientTables';
import { backButton, group, image, label, list, panel, scroller } from '../kit/elements';
import { TabbedWin } from './TabbedWin';
import { UiTabRenderer5 } from './UiTabRenderers';

/**
 * A window that is as high as the screen allows: where it begins and ends, and where its pages lie in it. Below it notices
 * run, beside the chat's button.
 */
export const PAGE_AREA = { head: 94, foot: 176, side: 24, top: 260, bottom: 200 } as const;

const SystemBaseWinSkin = group({}, [
  group({ id: 'contentGroup', left: 0, top: 0 }),
  group({ id: 'resizeGroup', horizontalCenter: 0, verticalCenter: 0, width: 720, height: 1092 }, [
    panel({ left: 6, right: 6, top: 40, bottom: 0 }),
    image({ source: 'plaque_title', horizontalCenter: 0, top: 0, width: 320 }),
    label({ id: 'systemName', styleName: 'title', horizontalCenter: 0, top: 14, size: 38 }),
    // Below the badge of the player's level.
    backButton({ id: 'backBtn', x: 8, y: 20 }),
    scroller({ id: 'tabScroll', left: 24, right: 24, top: 84, height: 76, horizontal: true, vertical: false }, [
      list({ id: 'tabList', virtual: false, layout: { direction: 'across' } }),
    ]),
  ]),
]);

/** A full-screen window with a title, a back button and a row of tabs. */
export class SystemBaseWin extends skinned(TabbedWin, SystemBaseWinSkin) {
  protected DEFAULT_SIZE_W = 720;
  protected DEFAULT_SIZE_H = 1092;
  /** As high as the screen allows; pages keep to `PAGE_AREA`. */
  protected isTall = false;
  /** Where it begins then. */
  protected head: number = PAGE_AREA.head;
  /** The title follows the chosen tab. */
  protected m_isCanSetName = false;

  constructor() {
    super();
    this.showMask();
    this.setMaskClickFunc(this.clickBacktn, this);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tabList.itemRenderer = UiTabRenderer5;
    this.tabList.dataProvider = this.m_listCollection;
    this.addClick(this.backBtn, this.closeView);
    this.resizeGroup.setSize(this.DEFAULT_SIZE_W, this.DEFAULT_SIZE_H);
  }

  /** A tap beside the window, which a running tutorial must not lose. */
  clickBacktn(): void {
    if (!clientTables().isGuiding()) this.closeView();
  }

  closeView(): void {
    super.onHide();
  }

  hideBackBtn(): void {
    this.backBtn.visible = false;
  }

  override setPageVisible(position: number, visible: boolean): void {
    super.setPageVisible(position, visible);
    if (visible && this.m_isCanSetName && this.m_pageGroup[position]) this.setTitle(this.m_nameGroup?.[position] ?? '');
  }

  setTitle(title: string): void {
    this.systemName.text = title;
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.contentGroup.setSize(width, height);
    if (!this.isTall) return;
    this.resizeGroup.height = height - this.head - PAGE_AREA.foot;
    this.resizeGroup.verticalCenter = (this.head - PAGE_AREA.foot) / 2;
  }

  /** Of the content, not of the window; from a subclass's constructor. */
  override setSize(width: number, height: number): void {
    this.DEFAULT_SIZE_W = width;
    this.DEFAULT_SIZE_H = height;
  }
}
