import type { GameFeature } from '../../player/main/doors';
import { EAchieveType } from '../../player/goals/EAchieveType';
import { EActType, NCityConst } from '../../player/main/NCityConst';
import { RankConst, RankType } from './RankConst';
import { RankCtrl } from './RankCtrl';
import { rankMessages } from './rankMessages';

const ranks = () => RankCtrl.getInstance();

export const feature: GameFeature = {
  controllers: { RankCtrl },
  messages: [rankMessages],
  redDots: { [RankConst.RANK_RED_CAMPAIGN]: NCityConst.CITY_SYSTEM_RED_ACT_BTN_ + EActType.rank },
  doors: {
    acts: { [EActType.rank]: () => ranks().showRankMainView() },
    goals: { [EAchieveType.rankFight]: () => ranks().showRankView(RankType.fc) },
  },
};
