import { messages, type RecvOf, type SendOf } from '../net/schema';

const enter = {
  /** The role's id. */
  rid: 'int64',
  /** The ticket and its time, as at the login. */
  time: 'int32',
  ticket: 'string',
  /** The server's `platform` in the list of servers. */
  currentpf: 'string',
} as const;

const entered = {
  code: 'int8',
  msg: 'string',
  /** The server's clock in Unix seconds. */
  timestamp: 'int32',
  /** The level of the server's world; the client doesn't read it here. */
  world_lev: 'int16',
} as const;

/**
 * Login, role creation, entering and re-entering the game, and the server's kick. The way in: 10000, then 10004 if the account
 * has no role yet, then 10006. `code` 1 agrees, anything else refuses with the text in `msg`. With these, the role (12011) and the
 * heartbeat (10010) the player stands in the town: what a new server can't answer yet stays empty there.
 */
export const loginMessages = messages({
  do: {
    /** Logs the account in: the first message of every connection, also of one that replaces a broken one. */
    10000: {
      /** The SDK's user id; without an SDK the name that the player has typed. */
      account: 'string',
      /** The SDK's time of the ticket; without one the lowest 32 bits of the player's clock in milliseconds. */
      tstamp: 'int32',
      /** What the SDK gave for this login, and its signature; empty without one. */
      ticket: 'string',
      /** `platform` and `zone_id` of the server, as in the list of servers. */
      pf: 'string',
      zoneid: 'int32',
      /** The channel through which the player came. */
      channel_reg: 'string',
      /** Always empty. */
      dispense: 'string',
      device_id: 'string',
      /** Always 1. */
      device_type: 'int8',
      sign: 'string',
      cli_ver: 'string',
    },
    /**
     * Creates the account's role, under a name that the client has drawn; after a refusal it tries others. `realm`, `career`
     * and `sex` are 0: the player says who he is later (12071). `sdkuid` is the SDK's own id of him, if there is one.
     */
    10004: { realm: 'int8', career: 'int8', sex: 'int8', name: 'string', reg_pf: 'string', zone_id: 'int32', sdkuid: 'string' },
    /** The role enters the game. The client asks for the rest itself once it is in. */
    10006: enter,
    /** The same after a broken line, while the game stands on the screen. */
    10007: enter,
  },
  recv: {
    /** Refusals with one of the `ticketWords` in `settings.ts` make the client get a new ticket. */
    10000: {
      code: 'int8',
      msg: 'string',
      /** The first one plays. `reg_time` is when it was created, in Unix seconds. */
      roles: [{ rid: 'int64', name: 'string', career: 'int8', sex: 'int8', lev: 'int32', reg_time: 'int32' }],
      /** Above the client's `forceVer`, compared as text, it sends the player to his update. Empty: every client may play. */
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
      /** When the role was created, in Unix seconds. */
      time: 'int32',
    },
    10006: entered,
    10007: entered,
    /** Ends the game, for example when the account logs in elsewhere. `code` is the text; `type` 0 closes the app, others lead to the login. */
    12021: { type: 'int8', code: 'string' },
  },
});

declare module '../net/schema' {
  interface SendSchemas extends SendOf<typeof loginMessages> {}
  interface RecvSchemas extends RecvOf<typeof loginMessages> {}
}
