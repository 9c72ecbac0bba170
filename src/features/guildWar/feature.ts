import { ERoundFightType } from '../../battle/FightConst';
import { FightCtrl } from '../../battle/FightCtrl';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { GameFeature } from '../../player/main/doors';
import { EActivityId } from '../../player/main/NCityConst';
import { EWayType } from '../../player/tips/TipsConst';
import { GuildWarCtrl } from './GuildWarCtrl';
import { guildWarMessages } from './guildWarMessages';

const war = () => GuildWarCtrl.getInstance();

export const feature: GameFeature = {
  controllers: { GuildWarCtrl },
  messages: [guildWarMessages],
  doors: {
    icons: { [EActivityId.guideWar]: () => war().openFightSceneUi(), [EActivityId.wangzhe]: () => war().peak.send18106() },
    ways: { 13: () => war().openFightSceneUi() },
    cards: {
      [EWayType.warEmbattle]: {
        open({ id = 0 }) {
          const hero = HeroCtrl.getInstance().getHeroDataByHeroId(id);
          if (hero) war().teams.clickEmbattleHeroItem(hero);
        },
      },
    },
    fightEnds: {
      [ERoundFightType.guildWar]: () => FightCtrl.getInstance().leaveFightScreen(() => war().fights.lookFightEndHandler()),
    },
  },
};
