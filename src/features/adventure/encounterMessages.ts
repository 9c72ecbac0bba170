import { messages, type RecvOf, type SendOf } from '../../net/schema';

const reply = { res: 'uint8', msg: 'string' } as const;
const slab = { grid_id: 'int8' } as const;
/** Something that a merchant sells once. */
const wareSchema = {
  /** Its number within the round. */
  aid: 'int32',
  /** 1 when it is sold. */
  is_sell: 'int8',
  /** What it costs, and what the player gets. */
  loss_item: 'int32',
  loss_num: 'int32',
  gain_item: 'int32',
  gain_num: 'int32',
  /** In tenths of the price. */
  discount: 'int16',
  /** Before the discount; not read. */
  ori_price: 'int32',
} as const;

/** Whom the player meets in the tomb: who asks, who plays, who sells. Slabs (`grid_id`) are counted from 1 to 25. */
export const encounterMessages = messages({
  ask: {
    /** The treasury: all that merchants have shown in this round. */
    11061: {},
    /** What the merchant on a slab sells. */
    11067: slab,
    /** The riddle that waits on a slab. */
    11069: slab,
    /** What somebody on a slab says, or what bars the way there, and how the player can answer. */
    11072: slab,
    /** The wheel of prizes on a slab. */
    11091: slab,
  },
  do: {
    /** Answers a riddle with one of its options, 1 to 4. */
    11070: { ...slab, answer: 'int8' },
    /** Chooses a reply of 11072, from 1 on. */
    11073: { ...slab, index: 'int8' },
    /** Throws a hand (1 stone, 2 scissors, 3 cloth) for a stake: 1 and 2 are coins, 3 and 4 gold. */
    11074: { ...slab, bet: 'int8', guess: 'int8' },
    /** Buys potions that kill a guard. */
    11080: { num: 'int16' },
    /** Calls a merchant with a token. */
    11082: {},
    /** Turns the wheel. */
    11092: slab,
  },
  take: {
    /** Buys from the treasury. */
    11062: { aid: 'int32' },
    /** Buys from the merchant on a slab; `id` is the ware's `aid`. */
    11068: { id: 'int32', ...slab },
    /** Buys from the merchant who was called; `id` is the ware's `aid`. */
    11083: { id: 'int32' },
  },
  agreeWith1: [11062, 11068, 11073, 11082, 11083],
  recv: {
    11061: { list: [wareSchema] },
    11062: { ...reply, aid: 'int32' },
    11067: { ...slab, list: [wareSchema] },
    11068: { ...reply, id: 'int32' },
    11069: {
      ...slab,
      /** The kind of event, as `etype` in 11060. */
      eid: 'int32',
      /** Which question it is, from 1, and how many answers were right so far. */
      index: 'int8',
      correct: 'int8',
      desc: 'string',
      /** Heroes, by their ids. */
      option1: 'string',
      option2: 'string',
      option3: 'string',
      option4: 'string',
      /** What so many right answers bring: `[{1,[{16,300},{4,20000}]},{2,…}]`. */
      rule: 'string',
    },
    /** What the player has answered, and what would have been right. */
    11070: { ...reply, answer: 'int8', real_answer: 'int8' },
    /** First what is said or seen (`desc`), then what can be answered (`talk`): two replies, and a third where somebody talks (`etype` 14). `loss` is not read. */
    11072: { ...slab, list: [{ index: 'int8', desc: 'string', talk: 'string', loss: 'int32' }] },
    11073: reply,
    /** `tar_guess` is the rival's hand. */
    11074: { ...reply, bet: 'int8', guess: 'int8', tar_guess: 'int8' },
    11080: reply,
    /** `num` is how many tokens are left. */
    11082: { ...reply, num: 'int32', list: [wareSchema] },
    11083: { ...reply, id: 'int32' },
    /** Prizes by their places on the wheel, from 1. */
    11091: { ...slab, eid: 'int32', lottery_list: [{ pos: 'int8', item_bid: 'int32', num: 'int32' }] },
    /** Where the wheel stops. */
    11092: { ...reply, gain_pos: 'int32' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof encounterMessages> {}
  interface RecvSchemas extends RecvOf<typeof encounterMessages> {}
}
