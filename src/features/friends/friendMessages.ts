import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { lookSchema } from '../../net/sharedSchemas';

/** Somebody who means something to the player. */
export const friendSchema = {
  id: 'int64',
  platform: 'string',
  zone_id: 'uint32',
  type: 'uint8',
  intimacy: 'uint32',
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
  energy_give_status: 'uint8',
  energy_accept_status: 'uint8',
} as const;

const playerSchema = { id: 'int64', platform: 'string', zone_id: 'uint32' } as const;

/** Friends and blacklisted players, and the friendly spar. */
export const friendMessages = messages({
  send: { 11801: {}, 11804: playerSchema, 11806: playerSchema, 11807: playerSchema, 14030: { id: 'int64' } },
  recv: {
    11801: { list: [friendSchema], energy_give_count: 'uint8', energy_accept_count: 'uint8' },
    11802: { type: 'uint8', attrs: [friendSchema] },
    11804: { res: 'uint8', code: 'int32', id: 'int64' },
    11806: { flag: 'uint8' },
    11807: { flag: 'uint8', msg: 'string' },
    11899: { code: 'int32' },
    14030: { res: 'uint8', msg: 'string', record_id: 'int64' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof friendMessages> {}
  interface RecvSchemas extends RecvOf<typeof friendMessages> {}
}
