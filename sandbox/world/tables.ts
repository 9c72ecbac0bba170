import type { Files, Job } from '../../artwork/job';
import { merge, modulesIn } from '../modules';
import type { Sample } from './sample';
import { BUILT_IN_LIST, DYNAMIC_CONFIG, INSTALLED, NOTICES } from './servers';

/** Every table that the client loads. Those that nothing fills are empty. */
export const TABLE_NAMES = [
  'LanguagePackTable',
  'item_data',
  'shop_data',
  'error_code_data',
  'hero_data',
  'skill_data',
  'skill_buff_data',
  'effect_data',
  'notice_data',
  'hero_eqm_data',
  'client_data',
  'main_guard_data',
  'guild_data',
  'guild_active_data',
  'guild_skill_data',
  'guild_fete_data',
  'hero_talent_data',
  'dungeon_data',
  'guild_dungeon_data',
  'unit_data',
  'travel_data',
  'trial_data',
  'tips',
  'welfare_data',
  'comb_data',
  'face_data',
  'expedition_data',
  'fight_scene_data',
  'tax_data',
  'achieve_data',
  'daily_task_data',
  'system_data',
  'vip_data',
  'hero_weapon_data',
  'arena_data',
  'seven_day_goal_data',
  'seven_day_login_data',
  'hero_jinnang_data',
  'treasure_data',
  'lilian_data',
  'op_lev_award_data',
  'privilege_data',
  'charge_data',
  'guide_data',
  'image_data',
  'figure_data',
  'rand_name_data',
  'image_frame_data',
  'designation_data',
  'activity_tax_data',
  'exp_data',
  'activity_exchange_data',
  'general_data',
  'activity_acc_charge_data',
  'acc_day_charge_data',
  'activity_gift_snap_up_data',
  'charge_first_acc_data',
  'charge_fund_data',
  'charge_time_limit_gift_data',
  'new_data',
  'warlords_data',
  'guild_boss_data',
  'grow_gift_data',
  'activity_famous_call_data',
  'war_order_data',
  'activity_data',
  'activity_active_task_data',
  'activity_east_han_data',
  'city_data',
  'adventure_data',
  'activity_luck_beast_data',
  'bubble_data',
  'crossfight_data',
  'relics_adv_data',
  'hero_seal_data',
  'fairyland_data',
  'kfwarlords_data',
  'god_animal_data',
  'search_artifact_data',
  'activity_artifact_data',
  'activity_new_hero_call_data',
  'service_tips_data',
];

/** Files fill tables with `export const tables = [sample(taxData, taxTable)]`. */
const modules = await modulesIn<{ tables?: Sample[] }>(new URL('./', import.meta.url), (file) => file !== 'tables.ts');
const samples = merge(
  'The table',
  modules.map(([file, { tables = [] }]) => [file, tables]),
);

const unknown = [...samples.keys()].filter((name) => !TABLE_NAMES.includes(name));
if (unknown.length) throw new Error(`The client loads no table called ${unknown.join(' or ')}`);

export const contentOf = (name: string): object => samples.get(name)?.() ?? {};

const GLOBAL = { DynamicConfig: DYNAMIC_CONFIG, InsideListConfig: BUILT_IN_LIST, notice: NOTICES };

const file = (path: string, content: object): [path: string, content: string] => [path, JSON.stringify(content)];

/**
 * One job writes all tables: they share their sources, and a job of its own for each would cost more than it saves. What
 * the settings say has another, so that they change no table of the game.
 */
export function jobs(): Job[] {
  const tables: Files = new Map(TABLE_NAMES.map((name) => file(`config/game/${name}.json`, contentOf(name))));
  const start: Files = new Map([
    ...Object.entries(GLOBAL).map(([name, content]) => file(`config/global/${name}.json`, content)),
    file('version.manifest', INSTALLED),
  ]);
  return [
    { name: 'configuration tables', input: [...tables], make: async () => tables },
    { name: 'start-up tables', input: [...start], make: async () => start },
  ];
}
