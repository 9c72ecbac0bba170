import { beforeEach, vi } from 'vitest';

const CONNECTING = 0;
const OPEN = 1;
const CLOSED = 3;

/** The far end of a connection, in the test's hands. */
export class TestSocket {
  static readonly OPEN = OPEN;
  readyState = CONNECTING;
  binaryType = '';
  onopen: (() => void) | null = null;
  onmessage: ((event: { data: ArrayBuffer }) => void) | null = null;
  onerror: (() => void) | null = null;
  onclose: (() => void) | null = null;
  /** What the client has sent, message by message. */
  readonly sent: number[][] = [];

  constructor(readonly url: string) {}

  send(bytes: Uint8Array): void {
    this.sent.push([...bytes]);
  }

  /** By the client. On a line that is dead nothing ever answers to it. */
  close(): void {
    this.readyState = CLOSED;
  }

  open(): void {
    this.readyState = OPEN;
    this.onopen?.();
  }

  receive(...bytes: number[]): void {
    this.onmessage?.({ data: Uint8Array.from(bytes).buffer });
  }

  fail(): void {
    this.readyState = CLOSED;
    this.onerror?.();
    this.onclose?.();
  }

  /** By the server, or because the line broke. */
  cut(): void {
    this.readyState = CLOSED;
    this.onclose?.();
  }
}

/** Connections without a network: every one that the client opens, the newest last. */
export function useSockets(): TestSocket[] {
  const sockets: TestSocket[] = [];
  beforeEach(() => {
    sockets.length = 0;
    vi.stubGlobal(
      'WebSocket',
      Object.assign(
        function connect(url: string) {
          const socket = new TestSocket(url);
          sockets.push(socket);
          return socket;
        },
        { OPEN },
      ),
    );
    return () => vi.unstubAllGlobals();
  });
  return sockets;
}
