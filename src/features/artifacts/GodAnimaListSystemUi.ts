import { SystemBaseWin } from '../../core/views/SystemBaseWin';
import { GodAnimalConst } from './GodAnimalConst';
import { GodAnimalCtrl } from './GodAnimalCtrl';
import { GodAnimalDebrisListUi } from './GodAnimalDebrisListUi';
import { GodAnimalMyListUi } from './GodAnimalMyListUi';

const FRAGMENTS = 1;
/** The window lies below the top bar. */
const HEAD = 120;

/** All artifacts of the player, and the fragments of others. */
export class GodAnimaListSystemUi extends SystemBaseWin {
  constructor() {
    super();
    this.follow(GodAnimalCtrl.getInstance());
    this.isTall = true;
    this.head = HEAD;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setTitle('神器');
    this.openTabs([
      { name: '神器', page: GodAnimalMyListUi },
      { name: '神器碎片', page: GodAnimalDebrisListUi },
    ]);
    this.addDataEventListener(GodAnimalConst.SET_GOD_ANIMAL_RED_DATA, this.showRed, this);
    this.showRed();
  }

  private showRed(): void {
    this.setTagRedIsVisible(FRAGMENTS, GodAnimalCtrl.getInstance().dots.red_data.my_red);
  }
}
