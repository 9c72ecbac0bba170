import type { FieldType } from '../../net/schema';
import { heroSchema, lookSchema } from '../../net/sharedSchemas';

/** Several servers' players meet: each of their records says where he is from. */
type Home = Record<never, FieldType> | { readonly zone_id: 'int32' };

const reply = { res: 'int8', msg: 'string' } as const;

/** What the server says in a tournament; `home` stands behind each player's id, or behind his place where there is none. */
export function contestSchemas<const H extends Home>(home: H) {
  const side = {
    role_id: 'int64',
    ...home,
    name: 'string',
    lev: 'int16',
    fc: 'uint32',
    result: 'uint8',
    win: 'uint8',
    looks: [lookSchema],
    pos_list: [{ pos: 'int8', id: 'int32' }],
    hero_list: [heroSchema],
  } as const;
  const gameSide = { role_id: 'int64', ...home, name: 'string', fc: 'uint32', result: 'uint8', hero_list: [heroSchema] } as const;
  return {
    status: {
      status: 'uint8',
      end_time: 'uint32',
      stage: 'uint8',
      trial_loop: 'uint8',
      battle_status: 'uint8',
      battle_loop: 'uint8',
      battle_status_end_time: 'uint32',
    },
    match: { record_id: 'int64', is_join: 'uint8', list: [side] },
    guess: { record_id: 'int64', guess_coin: 'uint32', guess_tar_id: 'int64', list: [side] },
    bracket: {
      list: [
        {
          stage: 'uint8',
          zone: 'uint8',
          zone_s: 'uint8',
          group: 'uint8',
          c_group: 'uint8',
          id: 'int64',
          ...home,
          name: 'string',
          lev: 'int16',
          looks: [lookSchema],
          win: 'uint8',
          result: 'uint8',
        },
      ],
    },
    bet: { ...reply, guess_coin: 'uint32', id: 'int64' },
    top: {
      rank: 'uint16',
      max_rank: 'uint16',
      worship: 'uint32',
      is_recent_record: 'uint8',
      top_list: [{ pos: 'uint8', ...home, name: 'string', worship: 'uint32', is_worship: 'uint8', looks: [lookSchema] }],
    },
    like: { ...reply, pos: 'uint8' },
    games: { his_list: [{ record_id: 'int64', role_list: [gameSide] }] },
    result: { rank: 'uint16', join: 'uint8', win: 'uint8' },
    guessSides: { list: [side] },
    end: { top_list: [{ pos: 'uint8', role_id: 'int64', ...home, name: 'string', lev: 'int16', looks: [lookSchema] }] },
    coins: { coin: 'uint32' },
    order: { msg: 'string' },
  } as const;
}

/** What the player says. */
export const betSchema = { id: 'int64', num: 'int32' } as const;
export const likeSchema = { pos: 'int8' } as const;
export const gamesSchema = { stage: 'int8', role_id: 'int64' } as const;
export const orderSchema = { list: [{ pos: 'int8', id: 'int32' }] } as const;
