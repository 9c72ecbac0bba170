import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { heroSchema, lookSchema } from '../../net/sharedSchemas';

const speakerSchema = { platform: 'string', zone_id: 'uint32', name: 'string' } as const;
const saidSchema = {
  lev: 'uint16',
  /** Words, faces such as `[#12]`, and tokens such as `{item_show,7,1000180}`: `MessageParser` has their tags and fields. */
  msg: 'string',
  guild_name: 'string',
  vip_lev: 'int8',
  looks: [lookSchema],
  /** Shown on the channel of the province. */
  city: 'string',
} as const;

/** A line on a channel. */
export const lineSchema = {
  /** As in `ChatChannel`. */
  channel: 'uint8',
  /** Who speaks. */
  rid: 'int64',
  ...speakerSchema,
  sex: 'uint8',
  classes: 'uint8',
  ...saidSchema,
} as const;

/** A line from one player to another. */
export const privateLineSchema = {
  /** Who is spoken to. */
  t_id: 'int64',
  t_platform: 'string',
  t_zone_id: 'uint32',
  /** Who speaks. */
  rid: 'int64',
  ...speakerSchema,
  /** Not shown. */
  face: 'uint32',
  sex: 'uint8',
  lev: 'uint16',
  classes: 'uint8',
  guild: 'string',
  msg: 'string',
  looks: [lookSchema],
} as const;

/** What players and the server say, and the heroes that are shown around. */
export const chatMessages = messages({
  ask: {
    /** What was said before the player came: lines on channels, and private ones. */
    10413: {},
    /** A hero whom somebody shows around. `query_id` is the number from his token, `hero_share`. */
    12091: { platform: 'string', zone_id: 'uint32', query_id: 'uint32' },
  },
  do: {
    /** Says something on a channel (`ChatChannel`). Everybody there hears it, the player too. */
    10400: { channel: 'uint8', msg: 'string' },
    /** Says something to a friend. Both hear it. */
    10402: { id: 'int64', platform: 'string', zone_id: 'uint32', msg: 'string' },
    /** Makes ready to show a hero on the channel `sign`: the answer's `id` names him as he is now. */
    10411: { hero_id: 'uint32', sign: 'int8' },
    /** Forgets what was said with somebody. `channel` is always 5, the private one. */
    10414: { rid: 'int64', channel: 'uint8' },
  },
  recv: {
    /** Somebody has said something on a channel. */
    10400: lineSchema,
    /** A friend, or the player himself, has said something in private. */
    10402: privateLineSchema,
    /**
     * The server says something itself: `type` (`NoticeType`) decides where it is shown. `Float`, `Confirm`, `FloatAndSystem` and
     * `Danmaku` are shown nowhere. `limit` isn't read.
     */
    10410: { type: 'uint8', msg: 'string', limit: [{ type: 'uint8', value: 'uint32' }] },
    10411: { res: 'uint8', msg: 'string', hero_id: 'uint32', id: 'uint32', sign: 'int8' },
    /** All lines of this player are taken away. */
    10412: { rid: 'int64' },
    10413: {
      /** `sendtime` in Unix seconds; within one second the lines stand in the order in which they were said. */
      arr1: [
        { channel: 'uint8', rid: 'int64', sendtime: 'uint32', ...speakerSchema, sex: 'uint8', classes: 'uint8', ...saidSchema },
      ],
      arr2: [{ sendtime: 'uint32', ...privateLineSchema }],
    },
    /** A line was refused: the number of the error's text. */
    10499: { code: 'int32' },
    /** The guild's skills for each career, with their levels. */
    12091: { res: 'int8', msg: 'string', hero_list: [heroSchema], guild_skill_list: [{ career: 'int8', lev: 'int16' }] },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof chatMessages> {}
  interface RecvSchemas extends RecvOf<typeof chatMessages> {}
}
