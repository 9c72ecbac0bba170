/*
 * Ties the view key of each artifact window to the class that shows it. Whoever holds this table
 * can go from a key to a class without importing the class. Importing the table, however, loads
 * all the window classes listed in it.
 */
import { ViewConst } from '../../core/views/ViewConst';
import { GodAnimalAdditionUi } from './GodAnimalAdditionUi';
import { GodAnimaListSystemUi } from './GodAnimaListSystemUi';
import { GodAnimalHandbookUi } from './GodAnimalHandbookUi';
import { GodAnimalListUi } from './GodAnimalListUi';
import { GodAnimalLottoResultUi } from './GodAnimalLottoResultUi';
import { GodAnimalLottoRewawrdUi } from './GodAnimalLottoRewawrdUi';
import { GodAnimalLottoShopUi } from './GodAnimalLottoShopUi';
import { GodAnimalLottoUi } from './GodAnimalLottoUi';
import { GodAnimalMainUi } from './GodAnimalMainUi';
import { GodAnimalResetUi } from './GodAnimalResetUi';
import { GodAnimalResolveRewardUi } from './GodAnimalResolveRewardUi';
import { GodAnimalResolveUi } from './GodAnimalResolveUi';
import { GodAnimalSkillUi } from './GodAnimalSkillUi';
import { GodAnimalStarUpResultUi } from './GodAnimalStarUpResultUi';
import { GodAnimalUi } from './GodAnimalUi';

/**
 * The keys are computed from ViewConst, so two entries whose constants had the same value would
 * collapse into one, and the later class would win. The object has no declared type, which leaves
 * the class of each entry to be inferred.
 */
export const windows = {
  [ViewConst.godAnimalUi]: GodAnimalUi,
  [ViewConst.godAnimalListUi]: GodAnimalListUi,
  [ViewConst.godAnimaListSystemUi]: GodAnimaListSystemUi,
  [ViewConst.godAnimalMainUi]: GodAnimalMainUi,
  [ViewConst.godAnimalStarUpResultUi]: GodAnimalStarUpResultUi,
  [ViewConst.godAnimalSkillUi]: GodAnimalSkillUi,
  [ViewConst.godAnimalAdditionUi]: GodAnimalAdditionUi,
  [ViewConst.godAnimalHandbookUi]: GodAnimalHandbookUi,
  [ViewConst.godAnimalResetUi]: GodAnimalResetUi,
  [ViewConst.godAnimalResolveUi]: GodAnimalResolveUi,
  [ViewConst.godAnimalResolveRewardUi]: GodAnimalResolveRewardUi,
  [ViewConst.godAnimalLottoUi]: GodAnimalLottoUi,
  [ViewConst.godAnimalLottoRewardUi]: GodAnimalLottoRewawrdUi,
  [ViewConst.godAnimalLottoResultUi]: GodAnimalLottoResultUi,
  [ViewConst.godAnimalLottoShopUi]: GodAnimalLottoShopUi,
};
