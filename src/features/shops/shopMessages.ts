import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** Buying goods whose price is fixed, and those that a shop lays out for the player alone. */
export const shopMessages = messages({
  ask: {
    /** How often the player has bought the goods of a shop (`shopType`). */
    12100: { type: 'int16' },
    /** What a shop has laid out for him (`refreshShopType`). */
    12110: { type: 'int8' },
  },
  do: {
    /** Has other goods laid out there, for nothing as long as `free__count_left` lasts: they come as 12110. */
    12112: { type: 'int16' },
  },
  take: {
    /** Buys goods of a `shopType`, `num` times; `use_type` is always 0. A refusal comes as 12199. */
    12101: { type: 'int16', id: 'int32', num: 'int16', use_type: 'int8' },
    /** Buys what lies at a place of a `refreshShopType`. */
    12111: { type: 'int16', pos: 'int8' },
  },
  agreeWith1: [12111],
  recv: {
    /** Also comes when a new day or week begins. */
    12100: {
      type: 'int16',
      goods: [
        {
          id: 'int32',
          /** Purchases up to now, and how many there may be: 0 for any number. */
          today_buy_count: 'int32',
          today_buy_count_max: 'int32',
          total_buy_count: 'int32',
          total_buy_count_max: 'int32',
          week_buy_count: 'int32',
          week_buy_count_max: 'int32',
          /** 0: what the goods' `shop_desc` asks for hasn't been reached. */
          check_cond: 'int8',
        },
      ],
    },
    12101: {
      type: 'int16',
      id: 'int32',
      num: 'int16',
      today_buy_count: 'int32',
      total_buy_count: 'int32',
      week_buy_count: 'int32',
      use_type: 'int8',
    },
    /** Also comes after 12112, before its answer or behind it, and when a new day begins. */
    12110: {
      type: 'int8',
      list: [
        {
          pos: 'int16',
          base_id: 'int32',
          bind: 'int8',
          num: 'int32',
          /** The currency, such as "gold". */
          lable: 'string',
          /** For all `num` pieces, with the discount taken off. */
          price: 'int32',
          /** In tenths of the full price; 0 for none. */
          discount: 'int8',
          /** 1 when the player has bought it. */
          is_buy: 'int16',
        },
      ],
      /** How often it can still be paid for today, and how often on a whole day. */
      refresh_count_left: 'int16',
      total_refresh: 'int16',
      /** The same for nothing. */
      free__count_left: 'int16',
      total_free_refresh: 'int16',
      /** Seconds until the next free one; 0 where none is to come. */
      free_refresh_time: 'int16',
    },
    12111: { res: 'int8', code: 'int32', type: 'int16', pos: 'int8' },
    12112: { res: 'int8', code: 'int32' },
    /** A purchase was refused: the number of the error's text. */
    12199: { code: 'int32' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof shopMessages> {}
  interface RecvSchemas extends RecvOf<typeof shopMessages> {}
}
