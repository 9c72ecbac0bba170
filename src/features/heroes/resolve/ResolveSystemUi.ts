import { backButton, group, list, scroller } from '../../../core/kit/elements';
import { fitScenery, scenery, showScenery } from '../../../core/kit/scenery';
import { TabbedWin } from '../../../core/views/TabbedWin';
import { UiTabRenderer4 } from '../../../core/views/UiTabRenderers';
import type { Group } from '../../../engine/ui/Group';
import { skinned } from '../../../engine/ui/skin';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { HeroConst } from '../../../player/heroes/HeroConst';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { HeroResolveUi } from './HeroResolveUi';
import { SealResolveUi } from './SealResolveUi';

const ResolveSystemUiSkin = group({}, [
  ...scenery,
  group({ id: 'panelGroup', left: 0, right: 0, top: 0, bottom: 0 }),
  backButton({ id: 'closeBtn', x: 16, y: 134 }),
  scroller({ id: 'tabScroll', x: 108, y: 128, width: 290, height: 72, horizontal: true, vertical: false }, [
    list({ id: 'tabList', virtual: false, itemRenderer: UiTabRenderer4, layout: { direction: 'across' } }),
  ]),
]);

const HEROES = { name: '武将', page: HeroResolveUi };
const SEALS = { name: '宝器', page: SealResolveUi };

/** The altar before the temple, where things are given up for what was spent on them. */
export class ResolveSystemUi extends skinned(TabbedWin, ResolveSystemUiSkin) {
  constructor() {
    super();
    this.follow(HeroCtrl.getInstance());
  }

  protected override get pageHolder(): Group {
    return this.panelGroup;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const hasSeals = (RoleCtrl.getInstance().getRoleInfo()?.lev ?? 0) >= HeroConst.HERO_SEAL_OPEN_LEV;
    // A single page needs no tabs.
    this.tabScroll.visible = hasSeals;
    showScenery(this, 'hero/wj_bg_fjdi.jpg', 'hero/wj_bg_fjdi_shang.jpg', 'hero/wj_bg_fjdi_xia.jpg');
    this.addClick(this.closeBtn, this.onHide);
    this.openTabs(hasSeals ? [HEROES, SEALS] : [HEROES]);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    fitScenery(this);
  }
}
