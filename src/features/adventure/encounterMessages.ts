import { messages, type RecvOf, type SendOf } from '../../net/schema';

const reply = { res: 'uint8', msg: 'string' } as const;
const slab = { grid_id: 'int8' } as const;
const wareSchema = {
  aid: 'int32',
  is_sell: 'int8',
  loss_item: 'int32',
  loss_num: 'int32',
  gain_item: 'int32',
  gain_num: 'int32',
  /** In tenths of the price. */
  discount: 'int16',
  ori_price: 'int32',
} as const;

/** Whom the player meets in the tomb: who asks, who plays, who sells. */
export const encounterMessages = messages({
  ask: { 11061: {}, 11067: slab, 11069: slab, 11072: slab, 11091: slab },
  do: {
    11062: { aid: 'int32' },
    11068: { id: 'int32', ...slab },
    11070: { ...slab, answer: 'int8' },
    11073: { ...slab, index: 'int8' },
    11074: { ...slab, bet: 'int8', guess: 'int8' },
    11080: { num: 'int16' },
    11082: {},
    11083: { id: 'int32' },
    11092: slab,
  },
  agreeWith1: [11062, 11068, 11073, 11082, 11083],
  recv: {
    11061: { list: [wareSchema] },
    11062: { ...reply, aid: 'int32' },
    11067: { ...slab, list: [wareSchema] },
    11068: { ...reply, id: 'int32' },
    11069: {
      ...slab,
      eid: 'int32',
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
    11070: { ...reply, answer: 'int8', real_answer: 'int8' },
    /** First what is said or seen, then what can be answered. */
    11072: { ...slab, list: [{ index: 'int8', desc: 'string', talk: 'string', loss: 'int32' }] },
    11073: reply,
    11074: { ...reply, bet: 'int8', guess: 'int8', tar_guess: 'int8' },
    11080: reply,
    11082: { ...reply, num: 'int32', list: [wareSchema] },
    11083: { ...reply, id: 'int32' },
    11091: { ...slab, eid: 'int32', lottery_list: [{ pos: 'int8', item_bid: 'int32', num: 'int32' }] },
    11092: { ...reply, gain_pos: 'int32' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof encounterMessages> {}
  interface RecvSchemas extends RecvOf<typeof encounterMessages> {}
}
