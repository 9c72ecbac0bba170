import type { LookEntry } from '../../src/common/global/RoleInfo';
import { int64 } from '../../src/net/int64';
import type { Payload, RecvSchemas } from '../../src/net/schema';
import { BUBBLE_IDS, bordersFor, figureOf, HEAD_BORDER_IDS } from '../world/looks';
import { expTable } from '../world/roleLevels';
import { lookType } from '../../src/player/looks/SettingConst';
import { NEWCOMERS_ZONE, SERVER_LIST } from '../world/servers';
import { NEWCOMERS_HERO, STARTING_LINE_UP, STARTING_POWER } from './features/heroes/startingHeroes';
import { worthOf } from './features/heroes/worth';

/** A player's role exactly as the client is told it. */
export type RoleState = Payload<RecvSchemas[12011]>;

export interface RoleStart {
  id: number;
  account: string;
  name: string;
  sex: number;
  zoneId: number;
}

/** Far enough to open nearly everything. */
export const START_LEVEL = 80;
/** Whose head and figure the player wears. */
const HERO = STARTING_LINE_UP[0].base_id;

/** Yuan that the sample player has paid so far. */
const RECHARGED = 128;
const STARTING_TITLE = 3000007;

/** All kinds of looks, 0 for those that the player has none of: the client changes only what it finds. */
function looksWith(heroId: number, others: { [Type in lookType]?: number }): LookEntry[] {
  const chosen = { [lookType.head]: heroId, [lookType.figure]: figureOf(heroId), ...others };
  const types = Object.values(lookType).filter((type) => typeof type === 'number');
  return types.map((key) => ({ key, val: chosen[key] ?? 0, str: '' }));
}

const LEVELS = expTable()['1'];
/** Experience from this level to the next. */
export const expFor = (level: number): number => LEVELS[level]?.exp ?? 0;
/** Gold that comes with the levels between two. */
export const goldFor = (from: number, to: number): number =>
  Object.entries(LEVELS).reduce((sum, [level, { gold }]) => (Number(level) > from && Number(level) <= to ? sum + gold : sum), 0);

const veteran = ({ id, account, name, sex, zoneId }: RoleStart): RoleState => ({
  rid: int64.from(id),
  name,
  account,
  sex,
  zone_aid: 1,
  zone_id: zoneId,
  reg_pf: 'release',
  zone_name: SERVER_LIST.message.server_list.find((server) => server.zone_id === zoneId)?.zone_name ?? '',
  career: 0,
  realm: 0,
  map_id: new int64(),
  map_base_id: 0,
  xpos: 0,
  ypos: 0,
  lev: START_LEVEL,
  exp: int64.from(Math.floor(expFor(START_LEVEL) * 0.4)),
  exp_max: int64.from(expFor(START_LEVEL)),
  fc: STARTING_POWER,
  vip_lev: 6,
  vip_exp: 2380,
  gold: 20_000,
  gold_bind: 0,
  coin: 3_862_400,
  coin_bind: 0,
  charge: RECHARGED * 10,
  money: RECHARGED,
  every_day_charge: 0,
  energy: 2000,
  hero_soul: 18_800,
  prestige: 5260,
  exploit: 3180,
  explore: 340,
  contribution: 12_450,
  hero_exp: 2_415_000,
  travel: 8600,
  artifact_soul: 15_200,
  strategy: 8600,
  jade: 240,
  secret: 0,
  devote_score: 0,
  zl_score: 1500,
  ware_soul: 100_000,
  ancient_iron: 120,
  knife_stone: 460,
  call_score: 990,
  call_score_max: 1000,
  guild_name: '',
  guild_id: new int64(),
  guild_job: 0,
  guild_iden_name: '',
  looks: looksWith(HERO, {
    [lookType.headBorder]: bordersFor(RECHARGED).at(-1),
    [lookType.title]: STARTING_TITLE,
    [lookType.vip]: 5,
    [lookType.bubble]: BUBBLE_IDS[0],
  }),
  rename_cnt: 1,
  province: '四川',
  city: '成都',
});

/** What a newcomer has in common with everybody else. */
const SAME = ['sex', 'zone_aid', 'zone_id', 'call_score_max'];

/** A newcomer begins at the first level, with one hero and little money. */
function newcomer(role: RoleState): RoleState {
  const numbers = Object.keys(role).filter((field) => typeof role[field as keyof RoleState] === 'number');
  const { base_id } = NEWCOMERS_HERO;
  return {
    ...role,
    ...Object.fromEntries(numbers.filter((field) => !SAME.includes(field)).map((field) => [field, 0])),
    lev: 1,
    exp: new int64(),
    exp_max: int64.from(expFor(1)),
    fc: worthOf(NEWCOMERS_HERO).fc,
    gold: 100,
    coin: 60_000,
    hero_exp: 20_000,
    looks: looksWith(base_id, { [lookType.headBorder]: HEAD_BORDER_IDS[0], [lookType.bubble]: BUBBLE_IDS[0] }),
  };
}

export const newRole = (start: RoleStart): RoleState =>
  start.zoneId === NEWCOMERS_ZONE ? newcomer(veteran(start)) : veteran(start);
