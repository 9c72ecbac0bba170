import { showScenery } from '../../core/kit/scenery';

/** The field on which all matches are fought. */
export const showField = (page: Parameters<typeof showScenery>[0]): void =>
  showScenery(page, 'guildWar/jt_bg_cj.jpg', 'guildWar/jt_bg_cj_shang.jpg', 'guildWar/jt_bg_cj_xia.jpg');
