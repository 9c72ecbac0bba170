import { messages, type RecvOf, type SendOf } from '../net/schema';

const enter = { rid: 'int64', time: 'int32', ticket: 'string', currentpf: 'string' } as const;
const entered = { code: 'int8', msg: 'string', timestamp: 'int32', world_lev: 'int16' } as const;

/** Login, role creation, entering and re-entering the game, and the server's kick. */
export const loginMessages = messages({
  do: {
    10000: {
      account: 'string',
      tstamp: 'int32',
      ticket: 'string',
      pf: 'string',
      zoneid: 'int32',
      channel_reg: 'string',
      dispense: 'string',
      device_id: 'string',
      device_type: 'int8',
      sign: 'string',
      cli_ver: 'string',
    },
    10004: { realm: 'int8', career: 'int8', sex: 'int8', name: 'string', reg_pf: 'string', zone_id: 'int32', sdkuid: 'string' },
    10006: enter,
    10007: enter,
  },
  recv: {
    10000: {
      code: 'int8',
      msg: 'string',
      roles: [{ rid: 'int64', name: 'string', career: 'int8', sex: 'int8', lev: 'int32', reg_time: 'int32' }],
      version: 'string',
    },
    10004: {
      code: 'int8',
      id: 'int64',
      msg: 'string',
      name: 'string',
      pf: 'string',
      zone_id: 'int32',
      sex: 'int8',
      lev: 'int16',
      vip_lev: 'int32',
      gold: 'int32',
      time: 'int32',
    },
    10006: entered,
    10007: entered,
    12021: { type: 'int8', code: 'string' },
  },
});

declare module '../net/schema' {
  interface SendSchemas extends SendOf<typeof loginMessages> {}
  interface RecvSchemas extends RecvOf<typeof loginMessages> {}
}
