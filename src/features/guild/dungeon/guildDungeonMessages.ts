import { messages, type RecvOf, type SendOf } from '../../../net/schema';
import { lookSchema } from '../../../net/sharedSchemas';

const answer = { res: 'uint8', msg: 'string' } as const;

/** The guild's dungeon: its bosses, and what the player may still do to them today. */
export const guildDungeonMessages = messages({
  ask: { 18050: {}, 18051: { id: 'uint32' }, 18052: {} },
  do: { 18053: { id: 'uint32' }, 18054: { id: 'uint32' }, 18055: {}, 18056: {}, 18057: { type: 'uint8' } },
  agreeWith1: 'all',
  recv: {
    18050: { cur_id: 'uint16', list: [{ id: 'uint16', is_fin: 'uint8' }] },
    18051: {
      id: 'uint32',
      is_fin: 'uint8',
      hp: 'int64',
      hp_max: 'int64',
      rank_list: [
        {
          role_id: 'int64',
          role_name: 'string',
          role_lev: 'uint16',
          role_vip: 'uint8',
          role_looks: [lookSchema],
          total_hurt: 'int64',
        },
      ],
    },
    18052: {
      max_count: 'uint8',
      fight_count: 'uint8',
      buy_count: 'uint8',
      max_hurt: 'int64',
      gw_count: 'uint8',
      gw_end_time: 'int32',
      next_mass_time: 'int32',
    },
    18053: { res: 'uint8', hurt: 'int64' },
    18055: answer,
    18056: answer,
    18057: { ...answer, type: 'uint8' },
    18058: { gw_end_time: 'int32', gw_count: 'uint8' },
    18059: { next_mass_time: 'int32' },
  },
});

declare module '../../../net/schema' {
  interface SendSchemas extends SendOf<typeof guildDungeonMessages> {}
  interface RecvSchemas extends RecvOf<typeof guildDungeonMessages> {}
}
