import { AltarWin } from '../../player/altar/AltarWin';
import { FragmentMeltUi } from './FragmentMeltUi';
import { GodAnimalCtrl } from './GodAnimalCtrl';
import { GodAnimalMeltUi } from './GodAnimalMeltUi';

/** The altar at which artifacts and their fragments become iron. */
export class GodAnimalResolveUi extends AltarWin {
  constructor() {
    super(GodAnimalCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.openTabs([
      { name: '神器', page: GodAnimalMeltUi },
      { name: '碎片', page: FragmentMeltUi },
    ]);
  }
}
