/*
 * Maps the window ids of the guild and its dungeon to the classes that show them. The values are
 * the classes themselves, so nothing is built here, but importing the map loads their modules. The
 * windows of the daily guild boss are opened under ids that do not stand in it.
 */
import { ViewConst } from '../../core/views/ViewConst';
import { GuildDungeonRankAwardUi } from './dungeon/GuildDungeonRankAwardUi';
import { GuildDungeonUi } from './dungeon/GuildDungeonUi';
import { GuildActiveAwardUi } from './GuildActiveAwardUi';
import { GuildActiveUi } from './GuildActiveUi';
import { GuildAPpproveUi } from './GuildAPpproveUi';
import { GuildChangeNameUi } from './GuildChangeNameUi';
import { GuildChangeNoticeUi } from './GuildChangeNoticeUi';
import { GuildFeteUi } from './GuildFeteUi';
import { GuildHelpSelectUi } from './GuildHelpSelectUi';
import { GuildHelpUi } from './GuildHelpUi';
import { GuildInfoUi } from './GuildInfoUi';
import { GuildJoinSettingUi } from './GuildJoinSettingUi';
import { GuildMainUi } from './GuildMainUi';
import { GuildManagerSettingUi } from './GuildManagerSettingUi';
import { GuildRecruitUi } from './GuildRecruitUi';
import { GuildSkillResetUi } from './GuildSkillResetUi';
import { GuildSkillUi } from './GuildSkillUi';
import { GuildUi } from './GuildUi';
import { GuildFateAwardUi, GuildHelpAwardUi } from './RewardPreviewUi';

/**
 * Go by the pair and not by likeness of names: `guildFeteAwardUi` leads to `GuildFateAwardUi`,
 * `guildApproveListUi` to `GuildAPpproveUi`, and `guildHelpSelect` has no `Ui` at its end. The two
 * award previews for fete and help come from one module. A key written twice in an object literal
 * keeps only its last class.
 */
export const windows = {
  [ViewConst.guildUi]: GuildUi,
  [ViewConst.guildMainUi]: GuildMainUi,
  [ViewConst.guildInfoUi]: GuildInfoUi,
  [ViewConst.guildManagerSettingUi]: GuildManagerSettingUi,
  [ViewConst.guildApproveListUi]: GuildAPpproveUi,
  [ViewConst.guildJoinSettingUi]: GuildJoinSettingUi,
  [ViewConst.guildChangeNoticeUi]: GuildChangeNoticeUi,
  [ViewConst.guildChangeNameUi]: GuildChangeNameUi,
  [ViewConst.guildRecruitUi]: GuildRecruitUi,
  [ViewConst.guildFeteUi]: GuildFeteUi,
  [ViewConst.guildFeteAwardUi]: GuildFateAwardUi,
  [ViewConst.guildSkillUi]: GuildSkillUi,
  [ViewConst.guildSkillResetUi]: GuildSkillResetUi,
  [ViewConst.guildActiveUi]: GuildActiveUi,
  [ViewConst.guildActiveAwardUi]: GuildActiveAwardUi,
  [ViewConst.guildHelpUi]: GuildHelpUi,
  [ViewConst.guildHelpSelect]: GuildHelpSelectUi,
  [ViewConst.guildHelpAwardUi]: GuildHelpAwardUi,
  [ViewConst.guildDungeonUi]: GuildDungeonUi,
  [ViewConst.guildDungeonRankAwardUi]: GuildDungeonRankAwardUi,
};
