import type { FieldType } from '../../net/schema';
import { heroSchema, lookSchema } from '../../net/sharedSchemas';

/** Several servers' players meet: each of their records says where he is from. */
type Home = Record<never, FieldType> | { readonly zone_id: 'int32' };

const reply = { res: 'int8', msg: 'string' } as const;

/** What the server says in a tournament; `home` stands behind each player's id, or behind his place where there is none. */
export function contestSchemas<const H extends Home>(home: H) {
  /** One of the two who meet in a match. */
  const side = {
    role_id: 'int64',
    ...home,
    name: 'string',
    lev: 'int16',
    fc: 'uint32',
    /** 1 when he has won the match. */
    result: 'uint8',
    /** Games of it that he has won. */
    win: 'uint8',
    looks: [lookSchema],
    /** Where his heroes stand, from 1 to 6. */
    pos_list: [{ pos: 'int8', id: 'int32' }],
    hero_list: [heroSchema],
  } as const;
  /** `result` 1: he has won this game. */
  const gameSide = { role_id: 'int64', ...home, name: 'string', fc: 'uint32', result: 'uint8', hero_list: [heroSchema] } as const;
  return {
    status: {
      /** As in `EContestStatus`. What follows `end_time` tells of one that runs. */
      status: 'uint8',
      /** While it waits: when the next one begins, in Unix seconds. */
      end_time: 'uint32',
      /** As in `EContestStage`, and which round of the selection it is, from 1. */
      stage: 'uint8',
      trial_loop: 'uint8',
      /** As in `EBattleStatus`, before or in which game of the match, and when that ends, in Unix seconds. */
      battle_status: 'uint8',
      battle_loop: 'uint8',
      battle_status_end_time: 'uint32',
    },
    /** `record_id`: the last game that can be watched, or 0. `is_join` 1: he is or was among the players. Nobody without a match. */
    match: { record_id: 'int64', is_join: 'uint8', list: [side] },
    /** `guess_coin`: what the player has for bets; `guess_tar_id`: on whom he has bet, or 0. Nobody without such a match. */
    guess: { record_id: 'int64', guess_coin: 'uint32', guess_tar_id: 'int64', list: [side] },
    bracket: {
      list: [
        {
          /** As in `EContestStage`, from `last32` on: whoever wins stands in the next one, too. */
          stage: 'uint8',
          /** One of the four groups, one of its four first matches, and the first or the second player there; all from 1. */
          zone: 'uint8',
          zone_s: 'uint8',
          group: 'uint8',
          /** His place among the last four: 1 and 2 meet, and 3 and 4. */
          c_group: 'uint8',
          id: 'int64',
          ...home,
          name: 'string',
          lev: 'int16',
          looks: [lookSchema],
          /** Games of this match that he has won; `result` 1: and with them the match. */
          win: 'uint8',
          result: 'uint8',
        },
      ],
    },
    /** What is left for bets, and on whom he has bet. */
    bet: { ...reply, guess_coin: 'uint32', id: 'int64' },
    top: {
      /** The player's own rank in the last tournament, and the best that he ever had; 0 for none. */
      rank: 'uint16',
      max_rank: 'uint16',
      /** How many like him. */
      worship: 'uint32',
      /** 0 when he hasn't been told yet how he did: then the client asks for it. */
      is_recent_record: 'uint8',
      /** The best four. `is_worship` 1: the player likes him already. */
      top_list: [{ pos: 'uint8', ...home, name: 'string', worship: 'uint32', is_worship: 'uint8', looks: [lookSchema] }],
    },
    like: { ...reply, pos: 'uint8' },
    /** One to three games; `record_id` asks for the fight itself. */
    games: { his_list: [{ record_id: 'int64', role_list: [gameSide] }] },
    /** His rank, and how many games he has fought and won. */
    result: { rank: 'uint16', join: 'uint8', win: 'uint8' },
    guessSides: { list: [side] },
    end: { top_list: [{ pos: 'uint8', role_id: 'int64', ...home, name: 'string', lev: 'int16', looks: [lookSchema] }] },
    coins: { coin: 'uint32' },
    order: { msg: 'string' },
  } as const;
}

/** What the player says: so many coins on whom. */
export const betSchema = { id: 'int64', num: 'int32' } as const;
/** One of the best four. */
export const likeSchema = { pos: 'int8' } as const;
/** The match of this stage in which he fought. */
export const gamesSchema = { stage: 'int8', role_id: 'int64' } as const;
/** All of his heroes, each with a place from 1 to 6. */
export const orderSchema = { list: [{ pos: 'int8', id: 'int32' }] } as const;
