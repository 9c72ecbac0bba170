import { messages, type Payload, type RecvOf, type SendOf } from '../../net/schema';
import { lookSchema } from '../../net/sharedSchemas';

/** A daily dungeon's stage, a floor of the tower or a secret area's stage: a key of `baseConfig` in `dungeon_data`. */
const stage = { dungeon_id: 'int32' } as const;
const reply = { res: 'uint8', msg: 'string' } as const;
const purchase = {
  /** As in `dailyDungeonType`. */
  dungeon_type: 'int16',
  dungeon_id: 'int32',
  /** What the client does with the try once it has it, as in `buyType`. */
  type: 'uint8',
} as const;

/** Who has cleared a floor with the least power, and the player's own clear. */
const clearsSchema = {
  ...stage,
  /** The next seven tell of whoever needed the least power: 0, "" and nothing while nobody has cleared the floor. */
  minfc_role_id: 'int64',
  minfc_role_name: 'string',
  minfc_value: 'uint32',
  /** The fight, to be asked for with 14009. */
  minfc_record_id: 'int64',
  minfc_looks: [lookSchema],
  lev: 'int16',
  vip_lev: 'int8',
  /** The player's own fight, 0 until he has cleared the floor. */
  self_record_id: 'int64',
} as const;

export type FloorRecordInfo = Payload<typeof clearsSchema>;

/** The daily dungeons, the tower and the secret areas. */
export const dungeonMessages = messages({
  ask: {
    /** How far the player is in one kind of dungeon (`dailyDungeonType`), and which tries he has left today. */
    11004: { type: 'int16' },
    /** Has he the privilege that gives more tries in the secret areas? */
    11008: {},
    /** Who has cleared this floor of the tower? */
    11015: stage,
  },
  do: {
    /** Fights for a stage with the team saved for it. The fight itself follows the answer as a 14002. */
    11001: stage,
    /** Buys one more try with gold. For a fight or a sweep the client then sends 11001 or 11005 itself. */
    11007: purchase,
  },
  take: {
    /** Takes once more what a cleared stage brings, without a fight, for one try. The new counts come in an unasked 11004. */
    11005: stage,
    /** Claims what a floor of the tower gives once to whoever has cleared it. */
    11006: stage,
  },
  recv: {
    11001: reply,
    /** Also comes when something of it has changed: after a sweep, and when a new day begins. */
    11004: {
      type: 'int16',
      /** Of the secret areas the stages that are open today, area by area; of the other kinds nothing. */
      dungeon_list: [stage],
      /** The stages that were cleared. */
      his_list: [
        {
          ...stage,
          /** How often. */
          count: 'int16',
          /** When it was cleared first, in Unix seconds; not read. */
          first_time: 'int32',
          /** 0 while the floor's one-time award waits to be claimed; 1 when it was claimed, or there is none. */
          is_pass_award: 'int8',
        },
      ],
      /** Tries used today, the bought ones too. */
      enter_count: 'int16',
      /** Tries bought today. */
      buy_count: 'int16',
      /** How many may be bought a day. */
      total_buy_count: 'int16',
    },
    11005: reply,
    11006: { ...reply, ...stage },
    11007: { ...reply, ...purchase },
    /** 1 while he has it. Also comes when he has just got it. */
    11008: { is_active: 'int8' },
    11015: clearsSchema,
    /** Refuses any request from 11001 to 11098, instead of its own answer. */
    11099: reply,
    /**
     * It is midnight. Comes to everybody: the client leaves the secret areas, of which others are open now, and asks again what
     * can be done once a day.
     */
    12031: {},
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof dungeonMessages> {}
  interface RecvSchemas extends RecvOf<typeof dungeonMessages> {}
}
