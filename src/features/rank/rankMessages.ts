import { messages, type Payload, type RecvOf, type SendOf } from '../../net/schema';
import { lookSchema } from '../../net/sharedSchemas';

const rankedSchema = {
  rank: 'int32',
  role_id: 'int64',
  name: 'string',
  lev: 'int16',
  vip: 'int16',
  looks: [lookSchema],
  // What they mean is up to the ranking.
  val1: 'int64',
  val2: 'uint32',
  val3: 'uint32',
  val4: 'uint32',
  desc: 'string',
  zone_id: 'int32',
  extra: [{ extra1: 'int32', extra2: 'int32', extra3: 'int32' }],
} as const;

const pageSchema = {
  type: 'int16',
  list: [rankedSchema],
  self_rank: 'int32',
  self_val1: 'int64',
  self_val2: 'uint32',
  desc: 'string',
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
  ask: { 15001: { type: 'int16', page: 'int8', num: 'int8' } },
  do: { 15006: { type: 'int16' } },
  recv: { 15001: pageSchema, 15006: { res: 'uint8', msg: 'string', type: 'int16' }, 15007: { from_name: 'string' } },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof rankMessages> {}
  interface RecvSchemas extends RecvOf<typeof rankMessages> {}
}
