import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { lookSchema } from '../../net/sharedSchemas';

/** Names a player everywhere. */
const playerSchema = { id: 'int64', platform: 'string', zone_id: 'uint32' } as const;

/** What the player learns of somebody. */
const aboutSchema = {
  name: 'string',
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
  type: 'uint8',
  intimacy: 'uint32',
  ...aboutSchema,
  energy_give_status: 'uint8',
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
  ask: { 11801: {}, 11808: { name: 'string' }, 11810: { type: 'int8' }, 11811: {} },
  do: {
    11804: playerSchema,
    11805: { flag: 'uint8', name: 'string', ...playerSchema },
    11806: playerSchema,
    11807: playerSchema,
    11812: { ids: idsSchema },
    11813: { ids: idsSchema },
    14030: { id: 'int64' },
  },
  agreeWith1: [11804],
  recv: {
    11801: { list: [friendSchema], energy_give_count: 'uint8', energy_accept_count: 'uint8' },
    11802: { type: 'uint8', attrs: [friendSchema] },
    11804: { res: 'uint8', code: 'int32', id: 'int64' },
    11805: {},
    11806: { flag: 'uint8' },
    11807: { flag: 'uint8', msg: 'string' },
    11808: foundSchema,
    11809: applicantSchema,
    11810: { type: 'int8', attrs: [recommendedSchema] },
    11811: { friend_request: [applicantSchema] },
    11812: { res: 'int8', code: 'int32', ids: idsSchema, energy_give_count: 'uint8' },
    11813: { res: 'int8', code: 'int32', ids: idsSchema, energy_accept_count: 'uint8' },
    11814: { id: 'int64' },
    11899: { code: 'int32' },
    14030: { res: 'uint8', msg: 'string', record_id: 'int64' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof friendMessages> {}
  interface RecvSchemas extends RecvOf<typeof friendMessages> {}
}
