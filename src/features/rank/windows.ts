/*
 * Maps window ids to the classes that draw them, with the hall and its lists side by side in one
 * table.
 */
import { ViewConst } from '../../core/views/ViewConst';
import { RankCrossGodAnimalViewUi, RankCrossHeroViewUi } from './RankCrossUi';
import { RankGuildViewUi } from './RankGuildViewUi';
import {
  RankArenaViewUi,
  RankCampaginViewUi,
  RankEndlessTrailViewUi,
  RankFcViewUi,
  RankPropitiousViewUi,
  RankRunningManViewUi,
  RankWarlordsUi,
} from './rankLists';
import { RankViewUi } from './RankViewUi';

/**
 * The keys are the values behind `ViewConst`, so they must differ: of two equal keys only the
 * later class would remain. A new window needs its id there and its class here.
 */
export const windows = {
  [ViewConst.rankUi]: RankViewUi,
  [ViewConst.rankFcUi]: RankFcViewUi,
  [ViewConst.rankCampaginUi]: RankCampaginViewUi,
  [ViewConst.rankRunningManUi]: RankRunningManViewUi,
  [ViewConst.rankEndlessTrailUi]: RankEndlessTrailViewUi,
  [ViewConst.rankGuildUi]: RankGuildViewUi,
  [ViewConst.rankArenaUi]: RankArenaViewUi,
  [ViewConst.rankWarlordsUi]: RankWarlordsUi,
  [ViewConst.rankPropitious]: RankPropitiousViewUi,
  [ViewConst.rankCrossHeroViewUi]: RankCrossHeroViewUi,
  [ViewConst.rankCrossGodAnimalViewUi]: RankCrossGodAnimalViewUi,
};
