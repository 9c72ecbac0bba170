import { dotsOfAll } from '../../core/features';
import { ViewConst } from '../../core/views/ViewConst';
import type { GameFeature } from '../../player/main/doors';
import { funcGroup, MainConst } from '../../player/main/MainConst';
import { EFuncType, NCityConst } from '../../player/main/NCityConst';
import { EndlessTrialConst } from '../trial/EndlessTrialConst';
import { ExperienceConst, IExperienceType } from './ExperienceConst';
import { ExperienceCtrl } from './ExperienceCtrl';
import { IFightType, RelicsAdvConst } from './RelicsAdvConst';
import { RelicsAdvCtrl } from './RelicsAdvCtrl';

const { EXPERIENCE_SYSTEM_RED_MAIN: trials, EXPERIENCE_SYSTEM_RED_ITEM_: trial } = ExperienceConst;

export const feature: GameFeature = {
  controllers: { ExperienceCtrl, RelicsAdvCtrl },
  afterOpen: {
    [ViewConst.experienceUi]: () => ExperienceCtrl.getInstance().exeAfterExperienceUi(),
    [ViewConst.relicsAdvUi]: () => RelicsAdvCtrl.getInstance().exeAfterRelicsAdvUi(),
  },
  redDots: {
    ...dotsOfAll(trial, IExperienceType, trials),
    [EndlessTrialConst.ENDLESS_TRIAL_SYSTEM_RED_MAIN]: trial + IExperienceType.swjz,
    [EndlessTrialConst.ENDLESS_EXPEDITION_SYSTEM_RED_MAIN]: trial + IExperienceType.hscb,
    [trials]: MainConst.FUNC_RED_ + funcGroup.lilian,
    ...dotsOfAll(RelicsAdvConst.RELICSADV_RED_ITEM_, IFightType, NCityConst.CITY_SYSTEM_RED_FUNC_BTN_ + EFuncType.adventure),
  },
  doors: {
    mainFuncs: {
      [funcGroup.lilian]: { windows: [ViewConst.experienceUi], open: () => ExperienceCtrl.getInstance().openExperience() },
    },
    funcs: { [EFuncType.adventure]: () => RelicsAdvCtrl.getInstance().openRelicsAdvUi() },
  },
};
