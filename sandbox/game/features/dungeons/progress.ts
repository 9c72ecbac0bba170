import { dailyDungeonType } from '../../../../src/features/dungeons/DailyDungeonConst';
import { type DungeonBaseConfig, type DungeonTable, dungeonData } from '../../../../src/features/dungeons/dungeonTables';
import { AREA_LEVEL } from '../../../world/dungeons';
import { contentOf } from '../../../world/tables';
import { dayOf, weekOf } from '../../Clock';
import { partOf, type Player } from '../../Player';
import type { World } from '../../World';
import { hasPrivilege } from '../privileges';
import { privilege } from '../../../../src/player/payments/WelfareConst';

export const { baseConfig: STAGES, typeConfig: TRIES, costConfig: COSTS } = contentOf(dungeonData) as DungeonTable;
const { runningMan, coin, fuwen, fairyland } = dailyDungeonType;
export const KINDS = [1, 2, 3, 4, 5, 6, 7] as dailyDungeonType[];
export const isDaily = (kind: dailyDungeonType): boolean => kind >= coin && kind <= fuwen;
const ALL = Object.values(STAGES);
export const stagesOf = (kind: dailyDungeonType): DungeonBaseConfig[] => ALL.filter(({ type }) => type === kind);
export const TOWER = stagesOf(runningMan);

/** A stage that was won. */
export interface Clear {
  first: number;
  count: number;
  /** Its award was claimed. */
  isClaimed: boolean;
  /** The team's power, and where the fight is stored; 0 for what happened before the player came here. */
  power: number;
  record: number;
}

const PAST = { floors: 64, claimedTo: 40, stagesAhead: 3 };
const longAgo = (first: number, isClaimed = false): Clear => ({ first, count: 1, isClaimed, power: 0, record: 0 });

/** What the sample player had won before he came here. */
function pastOf({ isNewcomer, role, world }: Player): [number, Clear][] {
  if (isNewcomer) return [];
  const since = world.openedAt(role.zone_id);
  const floors = TOWER.slice(0, PAST.floors).map(({ id, pass }): [number, Clear] => [id, longAgo(since, pass <= PAST.claimedTo)]);
  const isWithinReach = ({ enter_conds, fc }: DungeonBaseConfig) => levelOf(enter_conds) <= role.lev && fc < role.fc;
  const stages = KINDS.filter(isDaily).flatMap((kind) => stagesOf(kind).filter(isWithinReach).slice(0, -PAST.stagesAhead));
  return [...floors, ...stages.map(({ id }): [number, Clear] => [id, longAgo(since)])];
}

export const levelOf = (conditions: DungeonBaseConfig['enter_conds']): number =>
  Number(Object.values(conditions || {}).find(({ label }) => label === 'lev')?.target_value ?? 0);

/** Stages and floors that were won for good. */
const lasting = partOf((player) => new Map(pastOf(player)));
/** Stages of the secret areas, which begin anew every week. */
const weekly = partOf(() => new Map<number, Map<number, Clear>>());

export function clearsOf(player: Player, kind: dailyDungeonType, time = player.world.now()): Map<number, Clear> {
  if (kind !== fairyland) return lasting(player);
  const weeks = weekly(player);
  const week = weekOf(time);
  const clears = weeks.get(week) ?? new Map<number, Clear>();
  weeks.set(week, clears);
  return clears;
}

// ---- Tries

const today = partOf(() => new Map<dailyDungeonType, { entered: number; bought: number }>(), dayOf);

export function triesOf(player: Player, kind: dailyDungeonType) {
  const kinds = today(player);
  const tries = kinds.get(kind) ?? { entered: 0, bought: 0 };
  kinds.set(kind, tries);
  return tries;
}

/** More tries in the secret areas. */
export const AREA_PRIVILEGE = privilege.fairyLand;
const PURCHASES = { tower: 3, areas: 2 };

export function purchasesOf(player: Player, kind: dailyDungeonType): number {
  if (kind === runningMan) return PURCHASES.tower;
  if (kind === fairyland) return PURCHASES.areas + (hasPrivilege(player, AREA_PRIVILEGE) ? 1 : 0);
  return Math.max(player.role.vip_lev - 1, 0);
}

export function triesLeft(player: Player, kind: dailyDungeonType): number {
  const { count, privilege_count } = TRIES[kind];
  const { entered, bought } = triesOf(player, kind);
  return count + (hasPrivilege(player, AREA_PRIVILEGE) ? privilege_count : 0) + bought - entered;
}

export function priceOf(player: Player, kind: dailyDungeonType): number {
  const next = triesOf(player, kind).bought + 1;
  const row = Object.values(COSTS).find((cost) => cost.type === kind && cost.min_count <= next && next <= cost.max_count);
  return row!.gold;
}

// ---- The secret areas by day

const SUNDAY = 0;
/** From Monday on; on Sundays all are open. */
const OPEN = [[1], [2], [3], [4], [1, 2], [3, 4]];

function openAreas(world: World): number[] {
  const day = new Date(world.now() * 1000).getDay();
  return day === SUNDAY ? [1, 2, 3, 4] : OPEN[day - 1];
}

export const areaOf = (id: number): number => Math.round(id / 1000) % 10;

export function openStages(player: Player): DungeonBaseConfig[] {
  if (player.role.lev < AREA_LEVEL) return [];
  const areas = openAreas(player.world);
  return stagesOf(fairyland).filter(({ id }) => areas.includes(areaOf(id)));
}
