import { messages, type RecvOf, type SendOf } from '../../net/schema';

const answer = { res: 'uint8', msg: 'string' } as const;
/** As in `activityIds`. */
const activity = { activity_id: 'int32' } as const;
/** `status` as in `activityStatus`; times in Unix seconds. `close_time` is not read. */
const activities = [{ ...activity, status: 'uint8', start_time: 'int32', end_time: 'int32', close_time: 'int32' }] as const;
const task = { ...activity, task_id: 'int32' } as const;
/** Targets that were claimed. */
const tasks = [{ task_id: 'int32' }] as const;
/** Goods by their row. Answers count all that the player has bought of them, requests what he wants now. */
const goods = { shop_id: 'int32', num: 'int32' } as const;

/** `times` names a target by what it asks for. */
const target = { ...activity, times: 'int32' } as const;
/** `status` as in `ETaskState`. */
const targets = [{ times: 'int32', status: 'uint8', items: [{ base_id: 'int32', quantity: 'int32' }] }] as const;
/** `unique_id` is the round, whose rewards for places stand in `activity_data`; outside `list`, `times` is what the player has done. */
const race = { ...activity, unique_id: 'int32', times: 'int32', list: targets, end_time: 'int32' } as const;
/** An empty `list` leaves the targets as they were. */
const progress = { ...target, list: targets } as const;
const claimed = { ...answer, ...target } as const;

/** Activities for a time: which there are, and how far the player is with each. `end_time` is in Unix seconds. */
export const activityMessages = messages({
  ask: {
    /** Which activities there are. */
    19002: {},
    /** Gifts for the role's levels. */
    19011: {},
    /** The race in levies. */
    19021: activity,
    /** A market that takes tokens: those of the player, and what he has bought. */
    19024: activity,
    /** Packs for money: what the player has bought this week. */
    19026: activity,
    /** What the player has paid while the activity runs. */
    19028: activity,
    /** The race in quick fights. */
    19043: activity,
    /** The race in trips. */
    19046: activity,
    /** The race in burnt ships. */
    19049: activity,
    /** The race in layers of the tomb. */
    19068: activity,
    /** On how many days the player has paid. It belongs to no activity. */
    19101: {},
  },
  take: {
    /** Claims the gift for a level. */
    19012: { lev: 'int16' },
    /** Claims a target of the race in levies, by its row in `activity_tax_data`. */
    19023: task,
    /** Buys goods of a market for its tokens. */
    19025: { ...activity, ...goods },
    /** Claims a sum of payments, by its row in `activity_acc_charge_data`. */
    19030: task,
    /** Claims a target of the race in quick fights. */
    19045: target,
    /** Claims a target of the race in trips. */
    19048: target,
    /** Claims a target of the race in burnt ships. */
    19051: target,
    /** Claims a target of the race in layers of the tomb. */
    19070: target,
    /** Claims a step of the days with a payment, by its row in `acc_day_charge_data`. */
    19103: { id: 'int32' },
  },
  agreeWith1: 'all',
  recv: {
    /** What is closed for good may be left out. The client asks for the state of each one that it finds here. */
    19002: { activity_list: activities },
    /**
     * Some have begun or ended. The client asks for the state of what its list didn't have; that of all others comes unasked,
     * also of festivals.
     */
    19003: { activity_list: activities },
    /**
     * Also comes when the role reaches the level of a gift. `status`: 0 the level isn't reached, 1 claimed, 2 to be claimed, 3 gone.
     * `left` counts what is left for all players.
     */
    19011: { end_time: 'int32', list: [{ lev: 'int16', status: 'uint8', left: 'int32' }] },
    19012: { ...answer, lev: 'int16' },
    19021: { ...activity, tax_times: 'int32', task_list: tasks, end_time: 'int32' },
    /** The player has levied once more. */
    19022: { ...activity, tax_times: 'int32' },
    19023: { ...answer, ...task },
    /** `item_num` are the player's tokens, `status` as in `activityStatus`. */
    19024: { ...activity, status: 'uint8', item_num: 'int32', buy_list: [goods], end_time: 'int32' },
    19025: { ...answer, ...activity, ...goods, item_num: 'int32' },
    /** Also comes when a day begins. `shop_id` is the product that was paid for. */
    19026: { ...activity, buy_list: [goods], end_time: 'int32' },
    /** A pack was paid for. */
    19027: { ...activity, ...goods },
    /** Also comes when a day begins. `acc_charge` in yuan. */
    19028: { ...activity, acc_charge: 'int32', task_list: tasks, end_time: 'int32' },
    /** The player has paid. */
    19029: { ...activity, acc_charge: 'int32' },
    19030: { ...answer, ...task },
    19043: race,
    /** The player has got on in the race in quick fights. */
    19044: progress,
    19045: claimed,
    19046: race,
    /** The player has got on in the race in trips. */
    19047: progress,
    19048: claimed,
    19049: race,
    /** The player has got on in the race in burnt ships. */
    19050: progress,
    19051: claimed,
    19068: race,
    /** The player has got on in the race in layers of the tomb. */
    19069: progress,
    19070: claimed,
    /**
     * Also comes when a day begins: with another `cycle`, from 1 on, once all steps were claimed. `reward_his` holds the claimed
     * ones.
     */
    19101: { cycle: 'int32', days: 'int16', reward_his: [{ id: 'int32' }] },
    /** The first payment of a day was made. */
    19102: { days: 'int16' },
    19103: { ...answer, id: 'int32' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof activityMessages> {}
  interface RecvSchemas extends RecvOf<typeof activityMessages> {}
}
