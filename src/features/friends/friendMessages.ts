import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { lookSchema } from '../../net/sharedSchemas';

/** Names a player everywhere. */
const playerSchema = { id: 'int64', platform: 'string', zone_id: 'uint32' } as const;

/**
 * What the player learns of somebody: the name, whether he is here, and since when not, level, power, guild and looks. Not read,
 * here and below: `classes`, `total_fc`, `face`, `glamor`, `signature`, `offline_push` and `tx_figure`.
 */
const aboutSchema = {
  name: 'string',
  /** 1: he is here. */
  online: 'uint8',
  sex: 'uint8',
  classes: 'uint8',
  lev: 'uint16',
  fc: 'uint32',
  total_fc: 'uint32',
  face: 'uint32',
  glamor: 'uint32',
  signature: 'string',
  city: 'string',
  /** When he was last here, in Unix seconds. */
  online_time: 'uint32',
  guild: 'string',
  looks: [lookSchema],
  offline_push: 'uint8',
  tx_figure: 'uint32',
} as const;

/** Somebody who could become a friend. */
const recommendedSchema = { ...playerSchema, ...aboutSchema } as const;

/** Somebody who means something to the player. */
export const friendSchema = {
  ...playerSchema,
  /** As in `friendRelationType`. */
  type: 'uint8',
  /** Not shown. */
  intimacy: 'uint32',
  ...aboutSchema,
  /** 1: the player has given him something today. */
  energy_give_status: 'uint8',
  /** What he has given the player, as in `friendGift`. */
  energy_accept_status: 'uint8',
} as const;

/** Somebody who wants to become a friend. */
export const applicantSchema = {
  ...playerSchema,
  name: 'string',
  sex: 'uint8',
  classes: 'uint8',
  lev: 'uint16',
  fc: 'uint32',
  total_fc: 'uint32',
  face: 'uint32',
  tx_figure: 'uint32',
  online: 'uint8',
  online_time: 'uint32',
  guild: 'string',
  looks: [lookSchema],
} as const;

/** Somebody who was looked for by name. */
const foundSchema = {
  ...playerSchema,
  name: 'string',
  sex: 'uint8',
  classes: 'uint8',
  lev: 'uint16',
  fc: 'uint32',
  guild: 'string',
  online: 'uint8',
  looks: [lookSchema],
} as const;

const idsSchema = [{ id: 'int64' }] as const;

/** Friends and blacklisted players, applications, friendship points, and the friendly spar. */
export const friendMessages = messages({
  ask: {
    /** All friends and blacklisted players, and how many gifts were given and taken today. */
    11801: {},
    /** Looks for somebody by his whole name; nobody found is told by 11899. */
    11808: { name: 'string' },
    /** Who could become a friend. `type` is always 2. */
    11810: { type: 'int8' },
    /** Who would like to. */
    11811: {},
  },
  do: {
    /** Fights a friendly spar: the fight comes as any other, and `record_id` is the one to share. */
    14030: { id: 'int64' },
  },
  take: {
    /** Asks somebody for friendship. */
    11804: playerSchema,
    /** Answers somebody who has asked: `flag` 1 says yes. */
    11805: { flag: 'uint8', name: 'string', ...playerSchema },
    /** Puts somebody on the blacklist; 11802 tells the change. */
    11806: playerSchema,
    /** Ends a friendship, or takes somebody off the blacklist; 11802 tells the change. */
    11807: playerSchema,
    /** Gives friendship points to friends, each once a day. The answer names those who got some. */
    11812: { ids: idsSchema },
    /** Takes what friends have given, 50 gifts a day at most. The answer names whose. */
    11813: { ids: idsSchema },
  },
  agreeWith1: [11804],
  recv: {
    11801: { list: [friendSchema], energy_give_count: 'uint8', energy_accept_count: 'uint8' },
    /** Somebody is new among friends and blacklisted players, has changed or is gone (`friendType`). */
    11802: { type: 'uint8', attrs: [friendSchema] },
    11804: { res: 'uint8', code: 'int32', id: 'int64' },
    11805: {},
    /** The flags of these two aren't read: what was refused is told by 11899. */
    11806: { flag: 'uint8' },
    11807: { flag: 'uint8', msg: 'string' },
    11808: foundSchema,
    /** Somebody would like to become a friend. */
    11809: applicantSchema,
    11810: { type: 'int8', attrs: [recommendedSchema] },
    11811: { friend_request: [applicantSchema] },
    11812: { res: 'int8', code: 'int32', ids: idsSchema, energy_give_count: 'uint8' },
    11813: { res: 'int8', code: 'int32', ids: idsSchema, energy_accept_count: 'uint8' },
    /** This friend has given the player something. */
    11814: { id: 'int64' },
    /** Something was refused: the number of the error's text. */
    11899: { code: 'int32' },
    14030: { res: 'uint8', msg: 'string', record_id: 'int64' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof friendMessages> {}
  interface RecvSchemas extends RecvOf<typeof friendMessages> {}
}
