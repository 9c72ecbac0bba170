import { ViewConst } from '../../core/views/ViewConst';
import { GuildBossRankRewardUi } from './GuildBossRankRewardUi';
import { GuildBossScoreRankUi } from './GuildBossScoreRankUi';
import { GuildBossUi } from './GuildBossUi';
import { GuildRecordUi } from './GuildRecordUi';

export const windows = {
  [ViewConst.guildBossUi]: GuildBossUi,
  [ViewConst.guildScoreRankUi]: GuildBossScoreRankUi,
  [ViewConst.guildRankRewardUi]: GuildBossRankRewardUi,
  [ViewConst.guildRecordUi]: GuildRecordUi,
};
