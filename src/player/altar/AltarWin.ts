import type { CtrlBase } from '../../core/CtrlBase';
import { backButton, group, list, scroller } from '../../core/kit/elements';
import { fitScenery, scenery, showScenery } from '../../core/kit/scenery';
import { TabbedWin } from '../../core/views/TabbedWin';
import { UiTabRenderer4 } from '../../core/views/UiTabRenderers';
import type { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';
import { ALTAR_GROUND } from './ResolveChoice';

const AltarSkin = group({}, [
  ...scenery,
  group({ id: 'panelGroup', left: 0, right: 0, top: 0, bottom: 0 }),
  backButton({ id: 'closeBtn', x: 16, y: 134 }),
  scroller({ id: 'tabScroll', x: 108, y: 128, width: 290, height: 72, horizontal: true, vertical: false }, [
    list({ id: 'tabList', virtual: false, itemRenderer: UiTabRenderer4, layout: { direction: 'across' } }),
  ]),
]);

/** The altar before the temple, where things are given up for what was spent on them. */
export abstract class AltarWin extends skinned(TabbedWin, AltarSkin) {
  constructor(ctrl: CtrlBase) {
    super();
    this.follow(ctrl);
  }

  protected override get pageHolder(): Group {
    return this.panelGroup;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    showScenery(this, ...ALTAR_GROUND);
    this.addClick(this.closeBtn, this.onHide);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    fitScenery(this);
  }
}
