import { messages, type Payload, type RecvOf, type SendOf } from '../../net/schema';
import { betSchema, contestSchemas, gamesSchema, likeSchema, orderSchema } from './contestSchemas';

const heard = contestSchemas({});

/** The server's own tournament. */
export const warlordsMessages = messages({
  ask: {
    /** How the tournament stands. */
    14241: {},
    /** The player's own match. */
    14242: {},
    /** The match on which everybody may bet. */
    14243: {},
    /** The last 32 and what became of them. */
    14244: {},
    /** The best four of the last tournament. */
    14246: {},
    /** The games of a match. */
    14248: gamesSchema,
    /** How the player did in the last tournament. */
    14249: {},
  },
  do: {
    /** Bets on one of the two. */
    14245: betSchema,
    /** Changes places in the player's own team, from his next game on. */
    14253: orderSchema,
  },
  take: {
    /** Likes one of the best four, each of them once. */
    14247: likeSchema,
  },
  recv: {
    /** It begins in a minute. */
    14240: {},
    /** Also comes whenever another phase begins. */
    14241: heard.status,
    /** Also comes with each phase, to whoever takes part: a new `record_id` plays that game for who looks. */
    14242: heard.match,
    /** Also comes with each phase, after the status. */
    14243: heard.guess,
    /** Also comes when games have ended. */
    14244: heard.bracket,
    14245: heard.bet,
    14246: heard.top,
    14247: heard.like,
    14248: heard.games,
    14249: heard.result,
    /** The two of the match for bets have changed. */
    14250: heard.guessSides,
    /** It is over, and these three are the best. */
    14251: heard.end,
    /** A bet was right and brings so many coins. */
    14252: heard.coins,
    /** What the player reads about his order. A refused one is followed by his match, as it was. */
    14253: heard.order,
  },
});

/** Its messages by what they say. */
export const warlordsIds = {
  soon: 14240,
  status: 14241,
  match: 14242,
  guess: 14243,
  bracket: 14244,
  bet: 14245,
  top: 14246,
  like: 14247,
  games: 14248,
  result: 14249,
  guessSides: 14250,
  end: 14251,
  coins: 14252,
  order: 14253,
} as const;

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof warlordsMessages> {}
  interface RecvSchemas extends RecvOf<typeof warlordsMessages> {}
}

type Heard = typeof heard;
/** Whoever comes from another server says from which. */
type Abroad<Entry> = Entry & { zone_id?: number };

/** How far the tournament is. */
export type ContestStatusData = Payload<Heard['status']>;
export type ContestSideEntry = Abroad<Payload<Heard['match']['list'][0]>>;
/** Somebody's place in one match of the last 32. */
export type ContestBracketEntry = Abroad<Payload<Heard['bracket']['list'][0]>>;
export type ContestTopEntry = Abroad<Payload<Heard['top']['top_list'][0]>>;
export type ContestGameEntry = Payload<Heard['games']['his_list'][0]>;
export type ContestGameSide = Abroad<ContestGameEntry['role_list'][0]>;
