import { messages, type Payload, type RecvOf, type SendOf } from '../../net/schema';
import { betSchema, contestSchemas, gamesSchema, likeSchema, orderSchema } from './contestSchemas';

const heard = contestSchemas({});

/** The server's own tournament. */
export const warlordsMessages = messages({
  ask: { 14241: {}, 14242: {}, 14243: {}, 14244: {}, 14246: {}, 14248: gamesSchema, 14249: {} },
  do: { 14245: betSchema, 14247: likeSchema, 14253: orderSchema },
  recv: {
    14240: {},
    14241: heard.status,
    14242: heard.match,
    14243: heard.guess,
    14244: heard.bracket,
    14245: heard.bet,
    14246: heard.top,
    14247: heard.like,
    14248: heard.games,
    14249: heard.result,
    14250: heard.guessSides,
    14251: heard.end,
    14252: heard.coins,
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
