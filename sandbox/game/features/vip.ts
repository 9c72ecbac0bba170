/*
 * Keeps a player's VIP level and the tasks that lead to the next one. The open tasks are worked
 * out anew on each call: those the table lists for the current level, less the claimed ones, with
 * progress read from the player's deeds. Claiming through 12403 shortens that list, and 12405
 * raises the level once it is empty, which brings in the tasks of the new level.
 */
import { AttrNameConst } from '../../../src/common/global/AttrNameConst';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { morePlaces, vipTable } from '../../world/vip';
import { answerTo } from '../answers';
import { gold } from '../goodsRules';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { give, setRole } from '../wealth';
import { tellRoster } from './heroes';
import { bonusWith, countPower, rosterOf } from './heroes/roster';

const { '1': LEVELS, '3': TASKS } = vipTable();

/** The tasks whose rewards a player has. */
const claimed = partOf(() => new Set<number>());

/**
 * A level without a row or with an empty list has no tasks: splitting '' gives one empty string,
 * which must go before Number turns it into task 0.
 */
const openTasks = (player: Player): number[] =>
  (LEVELS[player.role.vip_lev]?.task_list ?? '')
    .split(',')
    .filter(Boolean)
    .map(Number)
    .filter((id) => !claimed(player).has(id));

const progressOf = ({ deeds }: Player, taskId: number) => deeds.progress(TASKS[taskId]);
const isReached = (player: Player, taskId: number) => progressOf(player, taskId) >= TASKS[taskId].client_value;

function tell(player: Player): void {
  const task_list = openTasks(player).map((task_id) => ({
    task_id,
    progress: progressOf(player, task_id),
    status: isReached(player, task_id) ? 1 : 0,
  }));
  player.send(12401, { vip_lv: player.role.vip_lev, task_list, buy_list: [] });
}

/** There is room for more heroes, and all of them are stronger. */
function activate(player: Player, vip_lev: number): void {
  // Must come before setRole: once the role holds the new level, the difference would be zero.
  rosterOf(player).places += morePlaces(vip_lev) - morePlaces(player.role.vip_lev);
  setRole(player, { vip_lev });
  countPower(player);
  tellRoster(player);
}

const attrsOf = ({ role }: Player) => AttrNameConst.GETATTRLISTBYATTR(LEVELS[role.vip_lev]?.attr, true);

/** VIP levels are earned by tasks, which read the count of deeds. */
export const feature: ServerFeature = {
  replies: {
    12401: tell,

    12403(player, { task_id }) {
      // An id that isn't open stops at the first test, before isReached looks for a row that TASKS
      // may not have.
      const isDue = openTasks(player).includes(task_id) && isReached(player, task_id);
      if (isDue) {
        claimed(player).add(task_id);
        give(player, gold(TASKS[task_id].award['0'].num ?? 0), ENoticeKind.popup);
      }
      player.send(12403, { ...answerTo(isDue ? undefined : '任务尚未完成'), task_id });
    },

    12405(player, { vip_lev }) {
      // Levels rise one at a time: from 3 only 4 is accepted.
      const isEarned = LEVELS[vip_lev] && vip_lev === player.role.vip_lev + 1 && !openTasks(player).length;
      if (isEarned) activate(player, vip_lev);
      player.send(12405, { ...answerTo(isEarned ? undefined : '任务尚未全部完成'), vip_lev });
    },
  },
  lineUpBonus: (player) => bonusWith(player, attrsOf(player)),
  begins: countPower,
  deed(player, kind) {
    for (const task_id of openTasks(player)) {
      if (TASKS[task_id].type === kind) player.send(12402, { task_id, progress: progressOf(player, task_id) }, task_id);
    }
  },
};
