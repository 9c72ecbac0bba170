import { reportError } from '../errors';

/** What a socket tells; each call comes later than the one that caused it. */
export interface SocketHandlers {
  connected(): void;
  received(bytes: Uint8Array): void;
  failed(): void;
  closed(): void;
}

/** A binary WebSocket that connects when told. */
export class Socket {
  private socket: WebSocket | undefined;
  private handlers: SocketHandlers | undefined;

  constructor(handlers: SocketHandlers) {
    this.handlers = handlers;
  }

  get connected(): boolean {
    return this.socket?.readyState === WebSocket.OPEN;
  }

  connect(url: string): void {
    this.drop();
    let socket: WebSocket;
    try {
      socket = new WebSocket(url);
    } catch (error) {
      reportError(error, `connecting to ${url}`);
      // A URL that no socket can be opened to ends like a server that doesn't answer.
      queueMicrotask(() => {
        this.handlers?.failed();
        this.handlers?.closed();
      });
      return;
    }
    this.socket = socket;
    socket.binaryType = 'arraybuffer';
    socket.onopen = () => this.handlers?.connected();
    socket.onmessage = ({ data }) => {
      if (data instanceof ArrayBuffer) this.handlers?.received(new Uint8Array(data));
    };
    socket.onerror = () => this.handlers?.failed();
    socket.onclose = () => {
      this.socket = undefined;
      this.handlers?.closed();
    };
  }

  send(bytes: Uint8Array): void {
    if (this.connected) this.socket!.send(bytes as Uint8Array<ArrayBuffer>);
  }

  /** Doesn't wait for the other side to agree: on a dead line that takes browsers a minute. */
  close(): void {
    if (!this.socket) return;
    this.drop();
    queueMicrotask(() => {
      if (!this.socket) this.handlers?.closed();
    });
  }

  /** Nothing that this socket still does is heard of any more. */
  detach(): void {
    this.handlers = undefined;
    this.drop();
  }

  private drop(): void {
    const { socket } = this;
    if (!socket) return;
    this.socket = undefined;
    socket.onopen = socket.onmessage = socket.onerror = socket.onclose = null;
    socket.close();
  }
}
