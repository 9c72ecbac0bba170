import type { Server } from 'node:http';
import { WebSocketServer } from 'ws';
import type { AccountService } from '../platform/AccountService';
import type { Features } from './ServerFeature';
import { World } from './World';
import { Session } from './Session';

/** What a test can make the server do to every connection. */
export interface Faults {
  /** Nothing is answered, heartbeats included. */
  stalled: boolean;
  /** Everything it says comes so many milliseconds late, as over a slow line. */
  lateness: number;
  /** New connections are closed at once. */
  refusesConnections: boolean;
  /** These steps into the game are refused, with the reason given. */
  refusals: { [Id in 10000 | 10004 | 10006 | 10007]?: string };
}

/** The game server in small: one world in memory, spoken to over the client's own protocol. */
export class GameServer {
  readonly world: World;
  readonly faults: Faults = { stalled: false, lateness: 0, refusesConnections: false, refusals: {} };
  readonly sessions = new Set<Session>();

  /** Takes over the sockets of an HTTP server that nobody else wants. Without accounts any name may log in. */
  constructor(
    server: Server,
    readonly features: Features,
    readonly accounts?: AccountService,
    start?: number,
  ) {
    this.world = new World(features, start);
    server.on('close', () => this.world.clock.stop());
    const sockets = new WebSocketServer({ noServer: true });
    server.on('upgrade', (request, socket, head) => {
      // The page reloads itself over a socket of its own while it is developed.
      if (request.headers['sec-websocket-protocol']?.startsWith('vite')) return;
      if (this.faults.refusesConnections) {
        socket.destroy();
        return;
      }
      sockets.handleUpgrade(request, socket, head, (connection) => {
        const session = new Session(connection, this);
        this.sessions.add(session);
        connection.on('close', () => {
          this.sessions.delete(session);
          session.leave();
        });
      });
    });
  }

  /** Breaks every connection off, as a lost network does. */
  cutAll(): void {
    for (const session of this.sessions) session.cut();
  }
}
