import { backButton, group, list } from '../../core/kit/elements';
import { fitScenery, scenery, showScenery } from '../../core/kit/scenery';
import { TabbedWin } from '../../core/views/TabbedWin';
import { UiTabRenderer5 } from '../../core/views/UiTabRenderers';
import type { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { CombConst } from './CombConst';
import { CombCtrl } from './CombCtrl';
import { CombEquipUi } from './CombEquipUi';
import { CombGuanUi } from './CombGuanUi';
import { CombSilkUi } from './CombSilkUi';

const { COMB_GUAN_TAB_LEV, COMB_SILK_TAB_LEV } = CombConst;

const CombSystemUiSkin = group({}, [
  ...scenery,
  group({ id: 'uiGroup', left: 0, right: 0, top: 0, bottom: 0 }),
  backButton({ id: 'closeBtn', x: 16, y: 122 }),
  list({ id: 'tabList', x: 112, y: 116, virtual: false, itemRenderer: UiTabRenderer5, layout: { direction: 'across', gap: 7 } }),
]);

const PAGES = [
  { name: '装备合成', page: CombEquipUi, level: 0 },
  { name: '宝器合成', page: CombGuanUi, level: COMB_GUAN_TAB_LEV },
  { name: '锦囊合成', page: CombSilkUi, level: COMB_SILK_TAB_LEV },
];

/** The smithy: a page for each sort of goods that the player's level allows to forge. */
export class CombSystemUi extends skinned(TabbedWin, CombSystemUiSkin) {
  constructor() {
    super();
    this.follow(CombCtrl.getInstance());
  }

  protected override get pageHolder(): Group {
    return this.uiGroup;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    showScenery(this, 'comb/tj_bg_1.jpg', 'comb/tj_bg_1_shang.png', 'comb/tj_bg_1_xia.png');
    this.addClick(this.closeBtn, () => CombCtrl.getInstance().closeCombUi());
    const roleLevel = RoleCtrl.getInstance().level;
    const open = PAGES.filter(({ level }) => roleLevel >= level);
    this.tabList.visible = open.length > 1;
    this.openTabs(open);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    fitScenery(this);
  }

  override onDestroy(): void {
    super.onDestroy();
    CombCtrl.getInstance().forgetChoices();
  }
}
