import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { heroSchema, lookSchema } from '../../net/sharedSchemas';

const speakerSchema = { platform: 'string', zone_id: 'uint32', name: 'string' } as const;
const saidSchema = {
  lev: 'uint16',
  msg: 'string',
  guild_name: 'string',
  vip_lev: 'int8',
  looks: [lookSchema],
  city: 'string',
} as const;

/** A line on a channel. */
export const lineSchema = {
  channel: 'uint8',
  rid: 'int64',
  ...speakerSchema,
  sex: 'uint8',
  classes: 'uint8',
  ...saidSchema,
} as const;

/** A line from one player to another. */
export const privateLineSchema = {
  t_id: 'int64',
  t_platform: 'string',
  t_zone_id: 'uint32',
  rid: 'int64',
  ...speakerSchema,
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
  ask: { 10413: {} },
  do: {
    10400: { channel: 'uint8', msg: 'string' },
    10402: { id: 'int64', platform: 'string', zone_id: 'uint32', msg: 'string' },
    10411: { hero_id: 'uint32', sign: 'int8' },
    10414: { rid: 'int64', channel: 'uint8' },
    12091: { platform: 'string', zone_id: 'uint32', query_id: 'uint32' },
  },
  recv: {
    10400: lineSchema,
    10402: privateLineSchema,
    10410: { type: 'uint8', msg: 'string', limit: [{ type: 'uint8', value: 'uint32' }] },
    10411: { res: 'uint8', msg: 'string', hero_id: 'uint32', id: 'uint32', sign: 'int8' },
    10412: { rid: 'int64' },
    10413: {
      arr1: [
        { channel: 'uint8', rid: 'int64', sendtime: 'uint32', ...speakerSchema, sex: 'uint8', classes: 'uint8', ...saidSchema },
      ],
      arr2: [{ sendtime: 'uint32', ...privateLineSchema }],
    },
    10499: { code: 'int32' },
    12091: { res: 'int8', msg: 'string', hero_list: [heroSchema], guild_skill_list: [{ career: 'int8', lev: 'int16' }] },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof chatMessages> {}
  interface RecvSchemas extends RecvOf<typeof chatMessages> {}
}
