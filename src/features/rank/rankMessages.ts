import { messages, type Payload, type RecvOf, type SendOf } from '../../net/schema';
import { lookSchema } from '../../net/sharedSchemas';

const rankedSchema = {
  /** From 1. */
  rank: 'int32',
  /** Of a guild its leader's; so are the name, the level and the looks. */
  role_id: 'int64',
  name: 'string',
  lev: 'int16',
  vip: 'int16',
  looks: [lookSchema],
  /**
   * What the ranking goes by: power, floors, a score, deeds. Among artifacts their counts by stars, in one number: digits from
   * the 15th on for five stars, two for four, three each for three, two, one and none.
   */
  val1: 'int64',
  /** Of a guild its level, members and places for them. Heroes with ten stars, power in a tournament, slabs seen in a tomb. */
  val2: 'uint32',
  val3: 'uint32',
  /** Also the power of those who lead the rankings of all servers. */
  val4: 'uint32',
  /** In the campaign the chapter and the city, with a space between them; among guilds the guild's name. */
  desc: 'string',
  zone_id: 'int32',
  /** In the rankings of all servers his heroes (kind, stars, level) or artifacts (kind, stars). */
  extra: [{ extra1: 'int32', extra2: 'int32', extra3: 'int32' }],
} as const;

const pageSchema = {
  type: 'int16',
  list: [rankedSchema],
  /** The player's own place, 0 for none; below it what he has reached, as in a row. */
  self_rank: 'int32',
  self_val1: 'int64',
  self_val2: 'uint32',
  desc: 'string',
  /** 0 while the player can still worship the first one today. */
  is_worship: 'uint8',
} as const;

/** Somebody with a place in a ranking. */
export type RankItemData = Payload<typeof rankedSchema>;
/** One of his heroes (kind, stars, level) or artifacts (kind, stars). */
export type RankExtraEntry = RankItemData['extra'][number];
/** A ranking's page, and the player's own place: 0 for none. */
export type RankData = Payload<typeof pageSchema>;

/** All rankings of the game, page by page, and the worship of those who lead them. */
export const rankMessages = messages({
  ask: {
    /** A page of a ranking (`RankType`). Pages count from 1; `num` rows on each, up to 200: read its byte without a sign. */
    15001: { type: 'int16', page: 'int8', num: 'int8' },
  },
  take: {
    /** Worships the first one of a ranking, once a day; the reward comes with the goods. */
    15006: { type: 'int16' },
  },
  recv: {
    15001: pageSchema,
    15006: { res: 'uint8', msg: 'string', type: 'int16' },
    /** Somebody has worshipped the player. */
    15007: { from_name: 'string' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof rankMessages> {}
  interface RecvSchemas extends RecvOf<typeof rankMessages> {}
}
