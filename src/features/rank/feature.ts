/*
 * Registers the rankings with the game: their controller, their messages, and the doors that open
 * the hall from an activity and the power list from a goal.
 */
import type { GameFeature } from '../../player/main/doors';
import { EAchieveType } from '../../player/goals/EAchieveType';
import { EActType } from '../../player/main/NCityConst';
import { RankType } from './RankConst';
import { RankCtrl } from './RankCtrl';
import { rankMessages } from './rankMessages';

/**
 * Looked up when a door is used, not while this module loads.
 */
const ranks = () => RankCtrl.getInstance();

export const feature: GameFeature = {
  controllers: { RankCtrl },
  messages: [rankMessages],
  doors: {
    acts: { [EActType.rank]: () => ranks().showRankMainView() },
    goals: { [EAchieveType.rankFight]: () => ranks().showRankView(RankType.fc) },
  },
};
