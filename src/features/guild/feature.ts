import { ERoundFightType } from '../../battle/FightConst';
import { embattleSecType } from '../../battle/formation/EmbattleConst';
import { ViewConst } from '../../core/views/ViewConst';
import { int64 } from '../../net/int64';
import type { GameFeature } from '../../player/main/doors';
import { funcGroup, MainConst } from '../../player/main/MainConst';
import { GuildWarConst } from '../guildWar/GuildWarConst';
import { guildDungeonMessages } from './dungeon/guildDungeonMessages';
import { GuildRed } from './GuildConst';
import { GuildCtrl } from './GuildCtrl';
import { guildMessages } from './guildMessages';

const { guildUi, guildMainUi } = ViewConst;
const guild = () => GuildCtrl.getInstance();

export const feature: GameFeature = {
  controllers: { GuildCtrl },
  messages: [guildMessages, guildDungeonMessages],
  afterOpen: { [guildUi]: () => guild().exeAfterGuildMain(guildUi), [guildMainUi]: () => guild().exeAfterGuildMain(guildMainUi) },
  redDots: Object.fromEntries(
    [...Object.values(GuildRed), GuildWarConst.GUILD_WAR_RED_MAIN].map((house) => [house, MainConst.FUNC_RED_ + funcGroup.guild]),
  ),
  doors: {
    mainFuncs: { [funcGroup.guild]: { windows: [guildUi, guildMainUi], open: () => guild().openGuildMainFunc() } },
    ways: {
      10: () => guild().dungeon.openGuildDungeonUi(),
      11: () => guild().openGuildActiveUi(),
      12: () => guild().openGuildHelpUi(),
      15: () => guild().openGuildFeteUi(),
    },
    links: { 1: () => guild().dungeon.openGuildDungeonUi(), 7: () => guild().openGuildHelpUi(1) },
    savedTeams: { [embattleSecType.guildDungeon]: () => guild().dungeon.send18053Msg() },
    fightEnds: { [ERoundFightType.guild]: () => guild().dungeon.endFight() },
    handles: { 1: (id) => guild().send18004Msg(int64.from(id)) },
    guildSkills: () => guild().openGuildSkillUi(),
    guildSkillLevel: (career) => guild().skills.getTotalLevByCareer(career) ?? 0,
  },
};
