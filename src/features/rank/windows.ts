import { ViewConst } from '../../core/views/ViewConst';
import { RankCrossGodAnimalViewUi, RankCrossHeroViewUi } from './RankCrossUi';
import { RankGuildViewUi } from './RankGuildViewUi';
import {
  RankArenaViewUi,
  RankCampaginViewUi,
  RankEndlessTrailViewUi,
  RankFcViewUi,
  RankFireUi,
  RankMaoXianUi,
  RankPropitiousViewUi,
  RankQuickUi,
  RankRunningManViewUi,
  RankTaxesViewUi,
  RankTravelUi,
  RankWarlordsUi,
} from './rankLists';
import { RankViewUi } from './RankViewUi';

export const windows = {
  [ViewConst.rankUi]: RankViewUi,
  [ViewConst.rankFcUi]: RankFcViewUi,
  [ViewConst.rankCampaginUi]: RankCampaginViewUi,
  [ViewConst.rankRunningManUi]: RankRunningManViewUi,
  [ViewConst.rankEndlessTrailUi]: RankEndlessTrailViewUi,
  [ViewConst.rankGuildUi]: RankGuildViewUi,
  [ViewConst.rankArenaUi]: RankArenaViewUi,
  [ViewConst.rankTaxesUi]: RankTaxesViewUi,
  [ViewConst.rankWarlordsUi]: RankWarlordsUi,
  [ViewConst.rankQuickUi]: RankQuickUi,
  [ViewConst.rankTravelUi]: RankTravelUi,
  [ViewConst.rankFireUi]: RankFireUi,
  [ViewConst.rankPropitious]: RankPropitiousViewUi,
  [ViewConst.rankMaoXianUi]: RankMaoXianUi,
  [ViewConst.rankCrossHeroViewUi]: RankCrossHeroViewUi,
  [ViewConst.rankCrossGodAnimalViewUi]: RankCrossGodAnimalViewUi,
};
