import { messages, type RecvOf, type SendOf } from '../../../net/schema';

const answer = { res: 'uint8', msg: 'string' } as const;
const activity = { activity_id: 'int32' } as const;
const items = [{ base_id: 'int32', quantity: 'int32' }] as const;
const running = { ...activity, status: 'uint8', end_time: 'int32' } as const;
const due = { status: 'uint8', items } as const;

const pack = { charge_id: 'int32', price: 'int32', origin: 'int32', limit: 'int16', buy_times: 'int16', items } as const;
const packs = { ...running, list: [pack] } as const;
const bought = { ...answer, charge_id: 'int32', buy_times: 'int16' } as const;
const stars = [{ id: 'int8', star: 'uint8', ...due }] as const;
const days = [{ day: 'int8', ...due }] as const;
const progress = { id: 'int32', value: 'int32', target_value: 'int32', status: 'uint8' } as const;

/** Draws: how many are free, at how many draws something waits, and what every one promises. */
const free = { left_free_times: 'uint8', next_free_time: 'int32' } as const;
const stages = { cur_stage: 'int32', stage_list: [{ stage: 'int32', ...due }] } as const;
const draws = {
  ...activity,
  unique_id: 'int32',
  status: 'uint8',
  start_time: 'int32',
  end_time: 'int32',
  record_id: 'int64',
  ...free,
} as const;
const heroes = { left_up_times: 'int16' } as const;
const kits = { left_red_times: 'int16', left_orange_times: 'int16' } as const;
const artifact = { left_artifact_times: 'int16' } as const;
const drawnHeroes = { ...answer, times: 'uint8', ...free, ...heroes, ...stages, hero_list: [{ base_id: 'int32' }] } as const;
const stageClaimed = { ...answer, ...stages } as const;

const goods = { shop_id: 'int32', num: 'int32' } as const;
const levels = [{ lev: 'int32', treasure_status: 'uint8' }] as const;
const devoted = { devote_silver_num: 'int16', devote_copper_num: 'int16' } as const;

/** Festivals: all that one can do, draw, buy and claim in their windows. */
export const festivalMessages = messages({
  ask: {
    19031: activity,
    19033: activity,
    19035: activity,
    19036: activity,
    19040: activity,
    19055: activity,
    19058: {},
    19060: {},
    19063: {},
    19066: activity,
    19071: {},
    19074: {},
    19076: activity,
    19078: {},
    19081: {},
    19140: {},
    19145: {},
    19150: {},
    19155: {},
  },
  do: {
    19034: { day: 'int16' },
    19037: { times: 'uint8' },
    19039: { stage: 'int32' },
    19042: { ...activity, money: 'int32' },
    19056: { times: 'uint8' },
    19057: { stage: 'int32' },
    19059: goods,
    19062: { type: 'int8', num: 'int8' },
    19064: {},
    19065: { lev: 'int32' },
    19067: goods,
    19072: { times: 'uint8' },
    19073: { stage: 'int32' },
    19079: { times: 'uint8' },
    19080: { stage: 'int32' },
    19082: { id: 'int8' },
    19141: { id: 'int8' },
    19146: { day: 'int8' },
    19151: { day: 'int8' },
    19152: { day: 'int8' },
    19156: { id: 'int32' },
  },
  agreeWith1: 'all',
  recv: {
    19031: { ...running, good_list: [{ charge_id: 'int32', left_times: 'int16', items }] },
    19032: { charge_id: 'int32', left_times: 'int16' },
    19033: { ...activity, status: 'uint8', list: [{ day: 'int16', status: 'uint8' }] },
    19034: { ...answer, day: 'int16' },
    19035: packs,
    19036: { ...draws, ...heroes, ...stages },
    19037: drawnHeroes,
    19038: bought,
    19039: stageClaimed,
    19040: { ...activity, status: 'uint8', acc_charge: 'int32', end_time: 'int32', acc_list: [{ money: 'int32', ...due }] },
    19041: { ...activity, acc_charge: 'int32' },
    19042: { ...answer, ...activity, money: 'int32' },
    19055: { ...draws, ...kits, ...stages },
    19056: { ...answer, ...free, ...kits, ...stages, item_list: items },
    19057: stageClaimed,
    19058: { buy_list: [goods] },
    19059: { ...answer, ...goods },
    19060: {
      ...activity,
      unique_id: 'int32',
      activity_status: 'uint8',
      join_flag: 'uint8',
      beast_lev: 'int16',
      beast_exp: 'int32',
      ...devoted,
      end_time: 'int32',
      buy_list: levels,
    },
    19061: { beast_lev: 'int16', beast_exp: 'int32', buy_list: levels },
    19062: { ...answer, type: 'int8', score: 'int32', ...devoted },
    19063: { gift_status: 'uint8', gift_next_time: 'int32', gift_end_time: 'int32' },
    19064: { ...answer, gift_next_time: 'int32', gift_end_time: 'int32' },
    19065: { ...answer, lev: 'int32' },
    19066: { id: 'int32', end_time: 'int32', shop_list: [{ shop_id: 'int32', buy_num: 'int32' }] },
    19067: { ...answer, ...goods },
    19071: { ...draws, ...artifact, ...stages },
    19072: { ...answer, ...free, ...artifact, ...stages, item_list: items },
    19073: stageClaimed,
    19074: {
      ...running,
      slogan: 'string',
      list: [{ charge_id: 'int32', gift_name: 'string', price: 'int32', limit: 'int16', buy_times: 'int16', items }],
    },
    19075: bought,
    19076: packs,
    19077: bought,
    19078: { ...draws, ...heroes, ...stages },
    19079: drawnHeroes,
    19080: stageClaimed,
    19081: { ...running, hero_base_id: 'int32', list: stars },
    19082: { ...answer, id: 'int8' },
    19140: { ...running, list: stars },
    19141: { ...answer, id: 'int8' },
    19145: { ...running, day: 'int8', list: days },
    19146: { ...answer, day: 'int8' },
    19150: { ...activity, status: 'uint8', day: 'int8', is_charge: 'uint8', end_time: 'int32', list: days, tar_list: days },
    19151: { ...answer, day: 'int8' },
    19152: { ...answer, day: 'int8' },
    19155: { ...running, list: [{ ...progress, end_time: 'int32' }] },
    19156: { ...answer, id: 'int32' },
    19157: { list: [progress] },
  },
});

declare module '../../../net/schema' {
  interface SendSchemas extends SendOf<typeof festivalMessages> {}
  interface RecvSchemas extends RecvOf<typeof festivalMessages> {}
}
