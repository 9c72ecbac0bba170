export enum errorCode {
  fail = 0,
  success = 1,
}

export const NNetConst = {
  socketConnectedEvent: 'socketconnected',
  socketClosedEvent: 'socketclose',
  socketErrorEvent: 'socketError',
  /** The server begins to keep the player waiting, or has ended it. */
  waitingEvent: 'waiting',
  /** All buffers are little-endian. */
  IS_REVERSE_STREAM: true,
  /** Milliseconds between two heartbeats, and without an answer until the connection counts as dead. */
  HEART_TIME: 2000,
  CLOSE_TIME: 90_000,
  errorCode,
} as const;
