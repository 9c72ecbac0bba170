import { ERoundFightType } from '../../battle/FightConst';
import { embattleSecType } from '../../battle/formation/EmbattleConst';
import { ViewConst } from '../../core/views/ViewConst';
import type { GameFeature } from '../../player/main/doors';
import { GuildBossCtrl } from './GuildBossCtrl';
import { guildBossMessages } from './guildBossMessages';

const ctrl = () => GuildBossCtrl.getInstance();

export const feature: GameFeature = {
  controllers: { GuildBossCtrl },
  messages: [guildBossMessages],
  afterOpen: { [ViewConst.guildBossUi]: () => ctrl().exeAfterGuildBossUi() },
  doors: {
    ways: { 43: () => ctrl().openGuildBossUi() },
    savedTeams: {
      [embattleSecType.guildBossJg]: () => ctrl().jgHandler(),
      [embattleSecType.guildBossQd]: () => ctrl().qdHandler(),
    },
    fightEnds: {
      [ERoundFightType.guildBoss]: () => ctrl().endChallenge(),
      [ERoundFightType.guildBossSnatch]: () => ctrl().endPlunder(),
    },
  },
};
