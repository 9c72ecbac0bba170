import { messages, type Payload, type RecvOf, type SendOf } from '../../net/schema';
import { lookSchema } from '../../net/sharedSchemas';
import { betSchema, contestSchemas, gamesSchema, likeSchema, orderSchema } from './contestSchemas';

const heard = contestSchemas({ zone_id: 'int32' });
const reply = { res: 'int8', msg: 'string' } as const;

const candidate = {
  role_id: 'int64',
  zone_id: 'int32',
  name: 'string',
  lev: 'int16',
  looks: [lookSchema],
  fc: 'uint32',
  vote: 'uint32',
  is_vote: 'uint8',
} as const;
const server = {
  zone_aid: 'int32',
  zone_id: 'int32',
  fc: 'uint32',
  vote: 'uint32',
  is_vote: 'uint8',
  roles: [{ role_id: 'int64', name: 'string', lev: 'int16', fc: 'uint32', looks: [lookSchema] }],
} as const;
const ranked = {
  pos: 'uint8',
  role_id: 'int64',
  zone_id: 'int32',
  name: 'string',
  lev: 'int16',
  looks: [lookSchema],
  fc: 'uint32',
} as const;
const score = { zone_id: 'int32', score: 'uint16' } as const;
const servers = { has_vote: 'uint8', list: [server] } as const;

/** The tournament of several servers, and the votes before it. */
export const warlordsKfMessages = messages({
  ask: {
    14271: {},
    14272: {},
    14273: {},
    14274: {},
    14276: {},
    14278: gamesSchema,
    14279: {},
    14285: {},
    14286: {},
    14287: {},
    14288: {},
    14293: {},
  },
  do: {
    14275: betSchema,
    14277: likeSchema,
    14283: orderSchema,
    14289: { role_id: 'int64' },
    14290: { zone_aid: 'int32' },
    14291: { zone_aid: 'int32' },
    14292: { record_id: 'int64' },
  },
  recv: {
    14270: {},
    14271: heard.status,
    14272: heard.match,
    14273: heard.guess,
    14274: heard.bracket,
    14275: heard.bet,
    14276: heard.top,
    14277: heard.like,
    14278: heard.games,
    14279: heard.result,
    14280: heard.guessSides,
    14281: heard.end,
    14282: heard.coins,
    14283: heard.order,
    14285: { has_vote: 'uint8', list: [candidate] },
    14286: servers,
    14287: servers,
    14288: { list: [ranked] },
    14289: { ...reply, role_id: 'int64' },
    14290: { ...reply, zone_aid: 'int32' },
    14291: { ...reply, zone_aid: 'int32' },
    14292: reply,
    14293: { list: [score] },
  },
});

/** Its messages by what they say. */
export const warlordsKfIds = {
  soon: 14270,
  status: 14271,
  match: 14272,
  guess: 14273,
  bracket: 14274,
  bet: 14275,
  top: 14276,
  like: 14277,
  games: 14278,
  result: 14279,
  guessSides: 14280,
  end: 14281,
  coins: 14282,
  order: 14283,
} as const;

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof warlordsKfMessages> {}
  interface RecvSchemas extends RecvOf<typeof warlordsKfMessages> {}
}

/** Somebody who may become the champion, with the votes for him. */
export type KfGuessRoleEntry = Payload<typeof candidate>;
/** A server with its four best, and the votes for it. */
export type KfGuessServerEntry = Payload<typeof server>;
export type WarlordsKfRankEntry = Payload<typeof ranked>;
export type KfServerScoreEntry = Payload<typeof score>;
