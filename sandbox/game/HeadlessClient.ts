import { EventEmitter } from 'node:events';
import { createServer } from 'node:http';
import type { WebSocket } from 'ws';
import { ByteArray } from '../../src/engine/io/ByteArray';
import { FrameReader, writeFrame } from '../../src/net/frames';
import { GProtoRecvMsg, GProtoSendMsg, type Payload, type RecvSchemas, type SendSchemas } from '../../src/net/schema';
import { type NetData, StreamParse } from '../../src/net/StreamParse';
import '../messages';
import { VETERANS_ZONE } from '../world/servers';
import { GameServer } from './GameServer';
import { findFeatures } from './ServerFeature';
import { Session } from './Session';

export interface Message {
  id: number;
  data: NetData;
}

/** A Wednesday morning: chance and what a day brings are the same whenever tests run. */
const START = new Date(2026, 6, 8, 10).getTime() / 1000;

/** A game server that nobody can connect to. */
export const closedServer = async (start = START): Promise<GameServer> =>
  new GameServer(createServer(), await findFeatures(), undefined, start);

/** What a client says first. */
export const loginOf = (account: string, zoneid: number): Payload<SendSchemas[10000]> => ({
  account,
  zoneid,
  tstamp: 0,
  ticket: '',
  pf: 'release',
  channel_reg: '',
  dispense: '',
  device_id: '',
  device_type: 1,
  sign: '',
  cli_ver: '',
});

/** A client without a screen or a network, for tests and benchmarks: asks, and hears at once what the server says. */
export class HeadlessClient {
  private readonly line = new EventEmitter();
  private readonly session: Session;
  private readonly received = new FrameReader();
  private messages: Message[] = [];

  constructor(server: GameServer, name = `玩家${server.world.players.length + 1}`, zone = VETERANS_ZONE) {
    const connection = Object.assign(this.line, { send: (bytes: Uint8Array) => this.receive(bytes) });
    this.session = new Session(connection as unknown as WebSocket, server);
    this.ask(10000, loginOf(name, zone));
    this.ask(10004, { realm: 0, career: 0, sex: 0, name, reg_pf: 'release', zone_id: zone, sdkuid: '' });
    this.ask(10006, { rid: this.player.role.rid, time: 0, ticket: '', currentpf: 'release' });
  }

  get player() {
    return this.session.player!;
  }

  private receive(bytes: Uint8Array): void {
    this.received.append(bytes);
    for (let frame = this.received.next(); typeof frame === 'object'; frame = this.received.next()) {
      const data = StreamParse.decode(GProtoRecvMsg.get(frame.id)!, frame.payload) as NetData;
      this.messages.push({ id: frame.id, data });
    }
  }

  /** What the server has said since the last time. */
  heard(): Message[] {
    this.player.outbox.flush();
    return this.messages.splice(0);
  }

  ask<Id extends keyof SendSchemas>(id: Id, data: Payload<SendSchemas[Id]>): Message[] {
    const frame = new ByteArray();
    if (!writeFrame(frame, id, GProtoSendMsg.get(id)!, data)) throw new Error(`The request ${id} lacks a field`);
    this.line.emit('message', frame.data);
    return this.messages.splice(0);
  }

  /** What the answer itself says, without everything that comes with it. */
  answer<Id extends keyof SendSchemas & keyof RecvSchemas>(id: Id, data: Payload<SendSchemas[Id]>): Payload<RecvSchemas[Id]> {
    const answer = this.ask(id, data).findLast((message) => message.id === id);
    if (!answer) throw new Error(`The server doesn't answer the request ${id}`);
    return answer.data as Payload<RecvSchemas[Id]>;
  }
}
