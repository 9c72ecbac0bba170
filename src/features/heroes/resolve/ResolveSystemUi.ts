import { AltarWin } from '../../../player/altar/AltarWin';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { HeroConst } from '../../../player/heroes/HeroConst';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { HeroResolveUi } from './HeroResolveUi';
import { SealResolveUi } from './SealResolveUi';

const HEROES = { name: '武将', page: HeroResolveUi };
const SEALS = { name: '宝器', page: SealResolveUi };

/** The altar at which heroes and seals are given up. */
export class ResolveSystemUi extends AltarWin {
  constructor() {
    super(HeroCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const hasSeals = RoleCtrl.getInstance().level >= HeroConst.HERO_SEAL_OPEN_LEV;
    // A single page needs no tabs.
    this.tabScroll.visible = hasSeals;
    this.openTabs(hasSeals ? [HEROES, SEALS] : [HEROES]);
  }
}
