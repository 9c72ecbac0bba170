import { messages, type Payload, type RecvOf, type SendOf } from '../../net/schema';
import { lookSchema } from '../../net/sharedSchemas';

const stage = { dungeon_id: 'int32' } as const;
const reply = { res: 'uint8', msg: 'string' } as const;
const purchase = { dungeon_type: 'int16', dungeon_id: 'int32', type: 'uint8' } as const;

/** Who has cleared a floor with the least power, and the player's own clear; records are 0 where there is none. */
const clearsSchema = {
  ...stage,
  minfc_role_id: 'int64',
  minfc_role_name: 'string',
  minfc_value: 'uint32',
  minfc_record_id: 'int64',
  minfc_looks: [lookSchema],
  lev: 'int16',
  vip_lev: 'int8',
  self_record_id: 'int64',
} as const;

export type FloorRecordInfo = Payload<typeof clearsSchema>;

/** The daily dungeons, the tower and the secret areas. */
export const dungeonMessages = messages({
  ask: { 11004: { type: 'int16' }, 11008: {}, 11015: stage },
  do: { 11001: stage, 11005: stage, 11006: stage, 11007: purchase },
  recv: {
    11001: reply,
    11004: {
      type: 'int16',
      dungeon_list: [stage],
      his_list: [{ ...stage, count: 'int16', first_time: 'int32', is_pass_award: 'int8' }],
      enter_count: 'int16',
      buy_count: 'int16',
      total_buy_count: 'int16',
    },
    11005: reply,
    11006: { ...reply, ...stage },
    11007: { ...reply, ...purchase },
    11008: { is_active: 'int8' },
    11015: clearsSchema,
    11099: reply,
    12031: {},
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof dungeonMessages> {}
  interface RecvSchemas extends RecvOf<typeof dungeonMessages> {}
}
