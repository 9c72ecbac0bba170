import { ViewConst } from '../../core/views/ViewConst';
import { GuildWarEmbattleUi } from './GuildWarEmbattleUi';
import { GuildWarEndWinUi } from './GuildWarEndWinUi';
import { GuildWarFightInfoSysUi } from './GuildWarFightInfoSysUi';
import { GuildWarLookRoleFightUi } from './GuildWarLookRoleFightUi';
import { GuildWarLookRoleInfoUi } from './GuildWarLookRoleInfoUi';
import { GuildWarNoticeUi } from './GuildWarNoticeUi';
import { GuildWarPreQualifyingUi } from './GuildWarPreQualifyingUi';
import { GuildWarRewardBoxUi } from './GuildWarRewardBoxUi';
import { GuildWarRoleCircuitUi } from './GuildWarRoleCircuitUi';
import { GuildWarSceneUi } from './GuildWarSceneUi';

export const windows = {
  [ViewConst.guildWarSceneUi]: GuildWarSceneUi,
  [ViewConst.guildWarEmbattleUi]: GuildWarEmbattleUi,
  [ViewConst.guildWarRoleCircuitUi]: GuildWarRoleCircuitUi,
  [ViewConst.guildWarLookRoleInfoUi]: GuildWarLookRoleInfoUi,
  [ViewConst.guildWarFightInfoSysUi]: GuildWarFightInfoSysUi,
  [ViewConst.guildWarLookRoleFightUi]: GuildWarLookRoleFightUi,
  [ViewConst.guildWarRewardBoxUi]: GuildWarRewardBoxUi,
  [ViewConst.guildWarPreQualifyingUi]: GuildWarPreQualifyingUi,
  [ViewConst.guildWarEndWinUi]: GuildWarEndWinUi,
  [ViewConst.guildWarNoticeUi]: GuildWarNoticeUi,
};
