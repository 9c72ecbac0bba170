import { messages, type RecvOf, type SendOf } from '../../../net/schema';

const answer = { res: 'uint8', msg: 'string' } as const;
/** As in `activityIds`. */
const activity = { activity_id: 'int32' } as const;
const items = [{ base_id: 'int32', quantity: 'int32' }] as const;
/** `status` is 1 while it runs. */
const running = { ...activity, status: 'uint8', end_time: 'int32' } as const;
/** What can be claimed once, and how it stands: as in `ETaskState`. */
const due = { status: 'uint8', items } as const;

/** `charge_id` is the product that is paid for; prices in yuan, `origin` the one that is struck out. */
const pack = { charge_id: 'int32', price: 'int32', origin: 'int32', limit: 'int16', buy_times: 'int16', items } as const;
const packs = { ...running, list: [pack] } as const;
/** `buy_times` counts all purchases of this product. */
const bought = { ...answer, charge_id: 'int32', buy_times: 'int16' } as const;
const stars = [{ id: 'int8', star: 'uint8', ...due }] as const;
/** Counted from 1. */
const days = [{ day: 'int8', ...due }] as const;
const progress = { id: 'int32', value: 'int32', target_value: 'int32', status: 'uint8' } as const;

/** Free draws that are left; and when the next one is due: at once where that is past, or 0. */
const free = { left_free_times: 'uint8', next_free_time: 'int32' } as const;
/** How often the player has drawn, and at how many draws something waits. */
const stages = { cur_stage: 'int32', stage_list: [{ stage: 'int32', ...due }] } as const;
const draws = {
  ...activity,
  /** The round: what it may bring stands in the draw's table. */
  unique_id: 'int32',
  /** 1 while it runs, 2 when it is over and can still be seen. */
  status: 'uint8',
  start_time: 'int32',
  end_time: 'int32',
  /** A fight that shows off what can be won; 0 for none. */
  record_id: 'int64',
  ...free,
} as const;
/** After so many draws at the latest comes a featured hero; a red kit, an orange one; the featured artifact. */
const heroes = { left_up_times: 'int16' } as const;
const kits = { left_red_times: 'int16', left_orange_times: 'int16' } as const;
const artifact = { left_artifact_times: 'int16' } as const;
const drawnHeroes = { ...answer, times: 'uint8', ...free, ...heroes, ...stages, hero_list: [{ base_id: 'int32' }] } as const;
const stageClaimed = { ...answer, ...stages } as const;

/** Goods by their row. Answers count all that the player has bought of them, requests what he wants now. */
const goods = { shop_id: 'int32', num: 'int32' } as const;
/** `treasure_status` as in `ETaskState`. */
const levels = [{ lev: 'int32', treasure_status: 'uint8' }] as const;
/** Cups that the player has given in all; golden ones have no limit and aren't counted. */
const devoted = { devote_silver_num: 'int16', devote_copper_num: 'int16' } as const;

/**
 * Festivals: all that one can do, draw, buy and claim in their windows. Draws cost tokens where the player has enough, else
 * gold, and are made one (`times` 1) or ten at a time. All times are in Unix seconds.
 *
 * States come unasked as 19003 has it, and when a day begins: those of running draws, of the calendar, of the days with a payment
 * and of the tasks.
 */
export const festivalMessages = messages({
  ask: {
    /** A market for money. */
    19031: activity,
    /** Rewards for days of login; no window shows them. */
    19033: activity,
    /** A pack for money. */
    19035: activity,
    /** The draws of famous heroes. */
    19036: activity,
    /** What the player has paid during the festival. */
    19040: activity,
    /** The chest of silk bags. */
    19055: activity,
    /** What the player has bought for the points of silk bags. */
    19058: {},
    /** The guild's lucky beast. */
    19060: {},
    /** The bag that the lucky beast hangs out twice a day. */
    19063: {},
    /** What the player has bought for the beast's points. */
    19066: activity,
    /** The draws of an artifact. */
    19071: {},
    /** The three merchants. */
    19074: {},
    /** The pack for high levels. */
    19076: activity,
    /** The draws of the new hero. */
    19078: {},
    /** Rewards for the new hero's stars. */
    19081: {},
    /** Rewards for any hero's stars. */
    19140: {},
    /** The calendar to sign. */
    19145: {},
    /** Rewards for days with a payment. */
    19150: {},
    /** The festival's tasks. */
    19155: {},
  },
  do: {
    /** Draws famous heroes. */
    19037: { times: 'uint8' },
    /** Opens the chest of silk bags. */
    19056: { times: 'uint8' },
    /** Draws an artifact. */
    19072: { times: 'uint8' },
    /** Draws the new hero. */
    19079: { times: 'uint8' },
  },
  take: {
    /** Claims a day of login. */
    19034: { day: 'int16' },
    /** Claims what waits at so many draws of famous heroes. */
    19039: { stage: 'int32' },
    /** Claims what waits at a sum of payments, in yuan. */
    19042: { ...activity, money: 'int32' },
    /** Claims what waits at so many openings of the chest of silk bags. */
    19057: { stage: 'int32' },
    /** Buys for the points of silk bags. */
    19059: goods,
    /** Feeds the beast with `num` cups: `type` 1 gold, 2 silver, 3 copper. */
    19062: { type: 'int8', num: 'int8' },
    /** Takes the beast's bag. */
    19064: {},
    /** Claims what a level of the beast brings its guild. */
    19065: { lev: 'int32' },
    /** Buys for the beast's points. */
    19067: goods,
    /** Claims what waits at so many draws of an artifact. */
    19073: { stage: 'int32' },
    /** Claims what waits at so many draws of the new hero. */
    19080: { stage: 'int32' },
    /** Claims a reward for the new hero's stars. */
    19082: { id: 'int8' },
    /** Claims a reward for any hero's stars. */
    19141: { id: 'int8' },
    /** Signs a day of the calendar, today's or one that was missed. */
    19146: { day: 'int8' },
    /** Claims a day with a payment. */
    19151: { day: 'int8' },
    /** Claims what comes on top after so many of them. */
    19152: { day: 'int8' },
    /** Claims a task. */
    19156: { id: 'int32' },
  },
  agreeWith1: 'all',
  recv: {
    19031: { ...running, good_list: [{ charge_id: 'int32', left_times: 'int16', items }] },
    /** Goods of the market were paid for: so many can still be bought. */
    19032: { charge_id: 'int32', left_times: 'int16' },
    19033: { ...activity, status: 'uint8', list: [{ day: 'int16', status: 'uint8' }] },
    19034: { ...answer, day: 'int16' },
    19035: packs,
    19036: { ...draws, ...heroes, ...stages },
    19037: drawnHeroes,
    /** The pack was paid for. */
    19038: bought,
    19039: stageClaimed,
    /** `acc_charge` and `money` in yuan. */
    19040: { ...activity, status: 'uint8', acc_charge: 'int32', end_time: 'int32', acc_list: [{ money: 'int32', ...due }] },
    /** The player has paid: the client opens what that reaches. */
    19041: { ...activity, acc_charge: 'int32' },
    19042: { ...answer, ...activity, money: 'int32' },
    19055: { ...draws, ...kits, ...stages },
    19056: { ...answer, ...free, ...kits, ...stages, item_list: items },
    19057: stageClaimed,
    19058: { buy_list: [goods] },
    19059: { ...answer, ...goods },
    19060: {
      ...activity,
      /** The festival's round, as in `activity_luck_beast_data`. */
      unique_id: 'int32',
      /** 1 while it is fed, 2 while only its shop is left. */
      activity_status: 'uint8',
      /** 1 for who has a part in it: only he can claim its levels. */
      join_flag: 'uint8',
      beast_lev: 'int16',
      /** Gained since the last level. */
      beast_exp: 'int32',
      ...devoted,
      end_time: 'int32',
      buy_list: levels,
    },
    /** Somebody of the guild has fed it. */
    19061: { beast_lev: 'int16', beast_exp: 'int32', buy_list: levels },
    /** `score` are the points that it has brought the player. */
    19062: { ...answer, type: 'int8', score: 'int32', ...devoted },
    /**
     * Also comes when the bag is hung out or taken in. `gift_status` as in `EBag`; the times are when the next bag
     * comes and when this one goes, 0 for none.
     */
    19063: { gift_status: 'uint8', gift_next_time: 'int32', gift_end_time: 'int32' },
    19064: { ...answer, gift_next_time: 'int32', gift_end_time: 'int32' },
    19065: { ...answer, lev: 'int32' },
    /** `id` is the `unique_id` of the goods that are on sale. */
    19066: { id: 'int32', end_time: 'int32', shop_list: [{ shop_id: 'int32', buy_num: 'int32' }] },
    19067: { ...answer, ...goods },
    /** Also comes when the role reaches level 80: below it nothing of this is shown. */
    19071: { ...draws, ...artifact, ...stages },
    19072: { ...answer, ...free, ...artifact, ...stages, item_list: items },
    19073: stageClaimed,
    19074: {
      ...running,
      /** What they cry; the client has words of its own where it is empty. */
      slogan: 'string',
      /** Packs, with prices in yuan; each can be bought `limit` times. */
      list: [{ charge_id: 'int32', gift_name: 'string', price: 'int32', limit: 'int16', buy_times: 'int16', items }],
    },
    /** A merchant's pack was paid for. */
    19075: bought,
    /** See 19071. */
    19076: packs,
    /** The pack for high levels was paid for. */
    19077: bought,
    19078: { ...draws, ...heroes, ...stages },
    19079: drawnHeroes,
    19080: stageClaimed,
    /** Also comes when a hero reaches a star that counts. */
    19081: { ...running, hero_base_id: 'int32', list: stars },
    19082: { ...answer, id: 'int8' },
    /** See 19081. */
    19140: { ...running, list: stars },
    19141: { ...answer, id: 'int8' },
    /** `day` is today, from 1. */
    19145: { ...running, day: 'int8', list: days },
    19146: { ...answer, day: 'int8' },
    /**
     * Also comes as soon as a payment makes today count. `day` days do by now, and `is_charge` is 1 once today does; `tar_list` is
     * what some of them bring on top.
     */
    19150: { ...activity, status: 'uint8', day: 'int8', is_charge: 'uint8', end_time: 'int32', list: days, tar_list: days },
    19151: { ...answer, day: 'int8' },
    19152: { ...answer, day: 'int8' },
    /** Each task has an end of its own; `status` as in `ETaskState`. */
    19155: { ...running, list: [{ ...progress, end_time: 'int32' }] },
    19156: { ...answer, id: 'int32' },
    /** Some tasks have got on. */
    19157: { list: [progress] },
  },
});

declare module '../../../net/schema' {
  interface SendSchemas extends SendOf<typeof festivalMessages> {}
  interface RecvSchemas extends RecvOf<typeof festivalMessages> {}
}
