import { ERoundFightType } from '../../battle/FightConst';
import { FightCtrl } from '../../battle/FightCtrl';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { GameFeature } from '../../player/main/doors';
import { EActivityId, NCityConst } from '../../player/main/NCityConst';
import { EWayType } from '../../player/tips/TipsConst';
import { GuildWarConst } from './GuildWarConst';
import { GuildWarCtrl } from './GuildWarCtrl';
import { guildWarMessages } from './guildWarMessages';

const war = () => GuildWarCtrl.getInstance();

export const feature: GameFeature = {
  controllers: { GuildWarCtrl },
  messages: [guildWarMessages],
  redDots: {
    [GuildWarConst.GUILD_WAR_RED_BIAN_DUI]: GuildWarConst.GUILD_WAR_RED_MAIN,
    [GuildWarConst.GUILD_WAR_RED_REWARD_BOX]: GuildWarConst.GUILD_WAR_RED_MAIN,
    [GuildWarConst.GUILD_WAR_RED_MO_BAI]: [
      GuildWarConst.GUILD_WAR_RED_MAIN,
      NCityConst.CITY_SYSTEM_RED_ACTIVITY_BTN_ + EActivityId.wangzhe,
    ],
    [GuildWarConst.GUILD_WAR_RED_MAIN]: NCityConst.CITY_SYSTEM_RED_ACTIVITY_BTN_ + EActivityId.guideWar,
  },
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
