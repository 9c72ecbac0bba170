import { messages, type Payload, type RecvOf, type SendOf } from '../../net/schema';
import { lookSchema } from '../../net/sharedSchemas';
import { betSchema, contestSchemas, gamesSchema, likeSchema, orderSchema } from './contestSchemas';

const heard = contestSchemas({ zone_id: 'int32' });
const reply = { res: 'int8', msg: 'string' } as const;

/** `is_vote` 1: the player has voted for him. */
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
  /** Names it in a vote; `zone_id` is the number that players see. */
  zone_aid: 'int32',
  zone_id: 'int32',
  /** Combat power of its four together. */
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
/** `has_vote` 1: the player has given this vote. */
const servers = { has_vote: 'uint8', list: [server] } as const;

/** The tournament of several servers, and the votes before it. */
export const warlordsKfMessages = messages({
  ask: {
    /** How the tournament stands. */
    14271: {},
    /** The player's own match. */
    14272: {},
    /** The match on which everybody may bet. */
    14273: {},
    /** The last 32 and what became of them. */
    14274: {},
    /** The best four of the last tournament. */
    14276: {},
    /** The games of a match. */
    14278: gamesSchema,
    /** How the player did in the last tournament. */
    14279: {},
    /** Who may become the champion, and the votes for each. */
    14285: {},
    /** Which server may become the best, with the votes. */
    14286: {},
    /** Which may become the last. */
    14287: {},
    /** All ranks of the last tournament. */
    14288: {},
    /** Points of the servers. */
    14293: {},
  },
  do: {
    /** Bets on one of the two. */
    14275: betSchema,
    /** Changes places in the player's own team, from his next game on. */
    14283: orderSchema,
    /** Votes for a champion. Each of the three votes is given once and stands. */
    14289: { role_id: 'int64' },
    /** Votes for the best server. */
    14290: { zone_aid: 'int32' },
    /** Votes for the last one. */
    14291: { zone_aid: 'int32' },
    /** Shows a game again: the fight (14002) comes after the answer. */
    14292: { record_id: 'int64' },
  },
  take: {
    /** Likes one of the best four, each of them once. */
    14277: likeSchema,
  },
  recv: {
    /** It begins in a minute. */
    14270: {},
    /** Also comes whenever another phase begins. */
    14271: heard.status,
    /** Also comes with each phase, to whoever takes part: a new `record_id` plays that game for who looks. */
    14272: heard.match,
    /** Also comes with each phase, after the status. */
    14273: heard.guess,
    /** Also comes when games have ended. */
    14274: heard.bracket,
    14275: heard.bet,
    14276: heard.top,
    14277: heard.like,
    14278: heard.games,
    14279: heard.result,
    /** The two of the match for bets have changed. */
    14280: heard.guessSides,
    /** It is over, and these three are the best. */
    14281: heard.end,
    /** A bet was right and brings so many coins. */
    14282: heard.coins,
    /** What the player reads about his order. A refused one is followed by his match, as it was. */
    14283: heard.order,
    /** This and the next two also come when the votes are over. */
    14285: { has_vote: 'uint8', list: [candidate] },
    14286: servers,
    14287: servers,
    14288: { list: [ranked] },
    14289: { ...reply, role_id: 'int64' },
    14290: { ...reply, zone_aid: 'int32' },
    14291: { ...reply, zone_aid: 'int32' },
    14292: reply,
    /** Also comes when games have ended. */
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
