/*
 * Compares renewing a list of 60 guild war fights with renewing one of 6 in an open window. A step
 * hands the same records to the message handler again and lays out the stage at once.
 */
import './texts';
import { Stage } from '../src/engine/display/Stage';
import { GuildWarCtrl } from '../src/features/guildWar/GuildWarCtrl';
import { GuildWarFightInfoSysUi } from '../src/features/guildWar/GuildWarFightInfoSysUi';
import { int64 } from '../src/net/int64';
import { ratio } from './ratio';

const [MANY, FEW] = [60, 6];
const HISTORY = 1;

/**
 * Odd ids win for guild 1 and even ones lose for guild 0, so the pairs i * 2 and i * 2 + 1 below
 * set a loser against a winner of the other guild.
 */
const fighter = (id: number) => ({
  role_id: int64.from(id),
  guild_id: int64.from(id % 2),
  ...{ zone_id: 1, name: `玩家${id}`, lev: 80, result: id % 2 ? 1 : -1, fc: 1_000_000, hero_list: [], looks: [], pos_list: [] },
});

/** The fights of a road come anew, as they do every few seconds, while the player reads them. */
function renewed({ stage }: GuildWarFightInfoSysUi, count: number): () => void {
  const { fights } = GuildWarCtrl.getInstance();
  const his_list = Array.from({ length: count }, (_, i) => ({
    record_id: int64.from(i + 1),
    role_list: [fighter(i * 2), fighter(i * 2 + 1)],
  }));
  return () => {
    fights.scmd18104Handler({ line_id: fights.line, guild_list: [], fight_list: [], wait_list: [], his_list });
    // Taken from the window when renewed was called, so the window must have been on a stage by
    // then.
    stage!.validateNow();
  };
}

export function fightsOfTheWar() {
  const window = new Stage().addChild(new GuildWarFightInfoSysUi());
  GuildWarCtrl.getInstance().fights.tab = HISTORY;
  window.resize(720, 1280);
  const result = ratio(`renew ${MANY} fights of the guild war, against ${FEW}`, 1.5, renewed(window, MANY), renewed(window, FEW));
  window.onDestroy();
  window.destroy();
  return [result];
}
