import { activityIds } from '../../../src/features/activities/DesenoActivityConst';
import { embattleHelpType } from '../../../src/battle/formation/EmbattleConst';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { ERewardKind } from '../../../src/player/bag/HeldRewards';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { int64 } from '../../../src/net/int64';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { EDeed } from '../../world/deeds';
import { expeditionTable, LAST_SHIP } from '../../world/expedition';
import { answerTo, type Refusal } from '../answers';
import { merged, type Reward, rewardsOf } from '../goodsRules';
import { sendMail } from '../mail';
import type { Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { give } from '../wealth';
import { isRunning } from './activities/calendar';
import { BLESSINGS, Day, expeditionOf, inTenThousandths, lifeOfHero, LINE_UP } from './expedition/Day';
import { recordOf } from './fights/records';
import { inBrief, noteUse, teamWith } from './trial/lending';

const { '2': SHIPS, '3': CHESTS, '5': DIFFICULTIES } = expeditionTable();
const OPEN_LEVEL = 30;
enum EPrayer {
  revive = 1,
  heal = 2,
}

const dayOf = (player: Player): Day => expeditionOf(player).day;

const rewardFor = (rows: typeof SHIPS | typeof CHESTS, { difficulty }: Day, ship: number): Reward[] =>
  rewardsOf(Object.values(rows).find(({ diff, id }) => diff === difficulty && id === ship)?.award ?? '');

const blessingsOf = ({ blessings, incense }: Day) => ({ bless_buffs: [...blessings].map(([id, num]) => ({ id, num })), incense });

/** While it is a race, ships bring twice the merits. */
const isRace = (player: Player): boolean => isRunning(player, activityIds.activity_id1501);

function tell(player: Player): void {
  const { day, passed } = expeditionOf(player);
  const rid = int64.from(player.id);
  player.send(11041, {
    cur_id: day.current,
    cur_diff: day.difficulty,
    reward_guard_ids: [...day.claimed].map((id) => ({ id })),
    pass_diff_list: [...passed].map((diff) => ({ diff })),
    self_hero_list: [...day.lives].map(([id, life]) => ({ rid, id, hp: inTenThousandths(life) })),
    guard_list: day.guards.map(({ id, team, fullLives, lives, isBeaten }) => ({
      id,
      diff: day.difficulty,
      is_fin: isBeaten ? 1 : 0,
      role_id: team.rid,
      role_name: team.name,
      role_fc: team.fc,
      role_lev: team.lev,
      role_looks: team.looks,
      enemy_hero_list: team.hero_list.map((hero) => {
        const hp_max = fullLives.get(hero.id)!;
        return { ...inBrief(hero), hp: Math.ceil(hp_max * (lives.get(hero.id) ?? 1)), hp_max };
      }),
    })),
    ...blessingsOf(day),
    is_activity_open: isRace(player) ? 1 : 0,
  });
}

function choose(player: Player, difficulty: number): Refusal {
  const { day, passed } = expeditionOf(player);
  const row = DIFFICULTIES[difficulty];
  if (player.role.lev < OPEN_LEVEL) return `角色${OPEN_LEVEL}级开启`;
  if (!row) return '难度不存在';
  if (day.difficulty) return '今日已选择难度';
  if (difficulty > 1 && !passed.has(difficulty - 1)) return '请先通关上一难度';
  if (difficulty > 1 && player.role.fc < row.fc) return '战力不足';
  day.choose(difficulty);
  return undefined;
}

function fight(player: Player, ship: number, owner: number, place: number): Refusal {
  const { day, passed } = expeditionOf(player);
  if (!day.difficulty) return '请先选择难度';
  if (ship !== day.current || day.isBeaten(ship)) return '该关卡无法挑战';
  if (day.helped.has(owner)) return '该武将已经援助过了';
  const team = teamWith(player, LINE_UP, embattleHelpType.expedition, owner, place);
  if (typeof team !== 'object') return team;
  const own = team.hero_list.slice(0, owner ? -1 : undefined);
  if (!own.some(({ id }) => day.lifeOf(id))) return '至少上阵一名存活的武将';
  const { start, isWon } = day.fight(team, owner);
  if (owner) noteUse(owner, player);
  if (isWon) {
    day.incense++;
    const goods = rewardFor(SHIPS, day, ship);
    const merits = isRace(player) ? goods.filter(({ base_id }) => base_id === PropsConst.BASE_ID_EXPLOIT) : [];
    give(player, merged([...goods, ...merits]), ERewardKind.fight);
    player.did(EAchieveType.fireAccess);
    player.did(EDeed.expeditionWins);
    player.did(EDeed.expeditionPoints, day.difficulty);
    player.did(EDeed.expeditionStage + day.difficulty - 1, ship);
    if (ship === LAST_SHIP) passed.add(day.difficulty);
  }
  player.send(11043, { ...answerTo(), is_win: isWon ? 1 : 0, id: ship });
  player.send(14002, recordOf(start));
  return undefined;
}

/** One incense for each prayer that is heard. */
function pray(player: Player, refusal: Refusal, grant: (day: Day) => void): Refusal {
  const day = dayOf(player);
  if (refusal) return refusal;
  if (!day.incense) return '香火不足';
  day.incense--;
  grant(day);
  player.send(11045, blessingsOf(day));
  return undefined;
}

/** Ships that burn by day, wounds that stay, and prayers for those who have them. */
export const feature: ServerFeature = {
  replies: {
    11041: tell,

    11042: (player, { diff }) => player.send(11042, answerTo(choose(player, diff))),

    11043(player, { assist_role_id, assist_pos, id }) {
      const refusal = fight(player, id, assist_role_id.dataNum, assist_pos);
      if (refusal) player.send(11043, { ...answerTo(refusal), is_win: 0, id });
    },

    11044(player, { id }) {
      const day = dayOf(player);
      const refusal = day.claimed.has(id) ? '奖励已领取' : day.waitingChests.includes(id) ? undefined : '尚未通关该关卡';
      if (!refusal) {
        day.claimed.add(id);
        give(player, rewardFor(CHESTS, day, id), ENoticeKind.popup);
      }
      player.send(11044, { ...answerTo(refusal), id });
    },

    11046(player, { type }) {
      const heroes = dayOf(player).hurt(type === EPrayer.revive);
      const hero_list = heroes.map((hero) => ({ ...inBrief(hero), ...lifeOfHero(player, hero) }));
      player.send(11046, { type, hero_list }, type);
    },

    11047(player, { type, id }) {
      const isHurt = dayOf(player)
        .hurt(type === EPrayer.revive)
        .some((hero) => hero.id === id);
      const refusal = pray(player, isHurt ? undefined : '该武将无需祈福', ({ lives }) => lives.delete(id));
      player.send(11047, { ...answerTo(refusal), type, id });
    },

    11048(player) {
      const blessing = player.pick('blessings', BLESSINGS);
      const refusal = pray(player, dayOf(player).difficulty ? undefined : '请先选择难度', ({ blessings }) =>
        blessings.set(blessing, (blessings.get(blessing) ?? 0) + 1),
      );
      player.send(11048, { ...answerTo(refusal), buff_id: refusal ? 0 : blessing });
    },
  },
  activity(player, id) {
    if (id === activityIds.activity_id1501) tell(player);
  },
  dayBegins(player) {
    const expedition = expeditionOf(player);
    const { day } = expedition;
    const left = day.waitingChests.flatMap((ship) => rewardFor(CHESTS, day, ship));
    if (left.length) sendMail(player, '火烧赤壁宝箱', '主公昨日尚有宝箱未领，特随信奉上。', merged(left));
    expedition.day = new Day(player);
    tell(player);
  },
  words: {
    /** All ships before this one burn. */
    远征(player, ship) {
      const day = dayOf(player);
      if (!day.difficulty || !(ship > 0 && ship <= LAST_SHIP)) return undefined;
      for (const guard of day.guards) guard.isBeaten ||= guard.id < ship;
      day.incense += 3;
      tell(player);
      return `第${ship}关`;
    },
  },
};
