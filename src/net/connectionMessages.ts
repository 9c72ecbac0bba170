import { messages, type RecvOf, type SendOf } from './schema';

/** The connection's own messages: heartbeat, and the server's opening time. */
export const connectionMessages = messages({
  ask: {
    /**
     * The heartbeat, every two seconds; 90 seconds without an answer count as a broken line. It is answered in its turn: what was
     * asked before it then counts as done, with an answer or without.
     */
    10010: {},
    /** When this server opened. It follows the login (10000) at once, before the player is in the game. */
    10012: {},
  },
  recv: {
    /** The server's clock in Unix seconds, which the client's own follows. */
    10010: { now: 'int32' },
    /** Both in Unix seconds. The days since `open_time` decide what is open to the players. */
    10012: { now: 'int32', open_time: 'int32' },
  },
});

declare module './schema' {
  interface SendSchemas extends SendOf<typeof connectionMessages> {}
  interface RecvSchemas extends RecvOf<typeof connectionMessages> {}
}
