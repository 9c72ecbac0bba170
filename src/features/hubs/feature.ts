import { ViewConst } from '../../core/views/ViewConst';
import type { GameFeature } from '../../player/main/doors';
import { funcGroup } from '../../player/main/MainConst';
import { EFuncType } from '../../player/main/NCityConst';
import { ExperienceCtrl } from './ExperienceCtrl';
import { RelicsAdvCtrl } from './RelicsAdvCtrl';

export const feature: GameFeature = {
  controllers: { ExperienceCtrl, RelicsAdvCtrl },
  afterOpen: {
    [ViewConst.experienceUi]: () => ExperienceCtrl.getInstance().exeAfterExperienceUi(),
    [ViewConst.relicsAdvUi]: () => RelicsAdvCtrl.getInstance().exeAfterRelicsAdvUi(),
  },
  doors: {
    mainFuncs: {
      [funcGroup.lilian]: { windows: [ViewConst.experienceUi], open: () => ExperienceCtrl.getInstance().openExperience() },
    },
    funcs: { [EFuncType.adventure]: () => RelicsAdvCtrl.getInstance().openRelicsAdvUi() },
  },
};
