import { ViewConst } from '../../core/views/ViewConst';
import { int64 } from '../../net/int64';
import type { GameFeature } from '../../player/main/doors';
import { funcGroup } from '../../player/main/MainConst';
import { GuildCtrl } from './GuildCtrl';
import { guildMessages } from './guildMessages';

const { guildUi, guildMainUi } = ViewConst;
const guild = () => GuildCtrl.getInstance();

export const feature: GameFeature = {
  controllers: { GuildCtrl },
  messages: [guildMessages],
  afterOpen: { [guildUi]: () => guild().exeAfterGuildMain(guildUi), [guildMainUi]: () => guild().exeAfterGuildMain(guildMainUi) },
  doors: {
    mainFuncs: { [funcGroup.guild]: { windows: [guildUi, guildMainUi], open: () => guild().openGuildMainFunc() } },
    ways: { 11: () => guild().openGuildActiveUi(), 12: () => guild().openGuildHelpUi(), 15: () => guild().openGuildFeteUi() },
    links: { 7: () => guild().openGuildHelpUi(1) },
    handles: { 1: (id) => guild().send18004Msg(int64.from(id)) },
    guildSkills: () => guild().openGuildSkillUi(),
    guildSkillLevel: (career) => guild().skills.getTotalLevByCareer(career) ?? 0,
  },
};
