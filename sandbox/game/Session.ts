import type { WebSocket } from 'ws';
import { ByteArray } from '../../src/engine/io/ByteArray';
import { contained } from '../../src/engine/errors';
import { BROKEN, type Frame, FrameReader, writeFrame } from '../../src/net/frames';
import { GProtoRecvMsg, GProtoSendMsg, type Payload, type RecvSchemas } from '../../src/net/schema';
import { OVERRUN, StreamParse } from '../../src/net/StreamParse';
import type { GameServer } from './GameServer';
import type { Player } from './Player';
import type { Replies, WayIn } from './ServerFeature';

const unanswered = new Set<number>();

/** Once for each message: whoever builds its feature wonders why nothing comes back. */
function sayUnanswered(id: number): void {
  if (unanswered.has(id)) return;
  unanswered.add(id);
  console.log(`The sandbox has no answer to message ${id} yet: files in sandbox/game/features bring them.`);
}

/** Every message is written here, and sent as a copy. */
const frame = new ByteArray();

/** One connection of a client. */
export class Session {
  /** Who has logged in, and on which server. */
  login: { account: string; zoneId: number } | undefined;
  /** Who plays here; nobody before he has a role, and once he plays elsewhere. */
  player: Player | undefined;
  /** The client shows the game itself: popups would get lost before. */
  isInGame = false;
  private readonly received = new FrameReader();

  constructor(
    private readonly connection: WebSocket,
    readonly server: GameServer,
  ) {
    connection.on('message', (bytes: Buffer) => this.receive(bytes));
    connection.on('error', () => connection.terminate());
  }

  get world() {
    return this.server.world;
  }

  private receive(bytes: Uint8Array): void {
    if (this.server.faults.stalled) return;
    this.received.append(bytes);
    for (let frame = this.received.next(); frame; frame = this.received.next()) {
      if (frame === BROKEN) {
        this.cut();
        return;
      }
      contained(`answering message ${frame.id}`, () => this.answer(frame));
    }
  }

  private answer({ id, payload }: Frame): void {
    const { replies, wayIn } = this.server.features;
    const fields = GProtoSendMsg.get(id);
    const enter = wayIn[id as keyof WayIn] as ((session: Session, data: unknown) => void) | undefined;
    const reply = replies[id as keyof Replies] as ((player: Player, data: unknown) => void) | undefined;
    if (fields && !enter && !reply) sayUnanswered(id);
    if (!fields) return;
    const data = StreamParse.decode(fields, payload) ?? (fields.length ? OVERRUN : {});
    if (data === OVERRUN) return;
    this.world.clock.catchUp();
    enter?.(this, data);
    const { player } = this;
    player?.asked.add(id);
    if (!reply || !player) return;
    this.isInGame = true;
    reply(player, data);
    player.outbox.flush();
  }

  /** This connection plays the role from now on; another one that did is told why it ends. */
  play(player: Player): void {
    const before = player.session;
    before?.leave();
    this.player = player;
    player.session = this;
    player.lastSeen = this.world.now();
    if (before && before !== this) before.kick('您的账号已在其他设备登录，请检查账号安全性！');
  }

  /** Nobody plays here any more. */
  leave(): void {
    const { player } = this;
    if (!player) return;
    player.secondsOnline += this.world.now() - player.lastSeen;
    player.lastSeen = this.world.now();
    player.session = undefined;
    this.player = undefined;
    this.isInGame = false;
  }

  send<Id extends keyof RecvSchemas>(id: Id, data: Payload<RecvSchemas[Id]>): void {
    if (!writeFrame(frame, id, GProtoRecvMsg.get(id)!, data)) throw new Error(`The server's message ${id} lacks a field`);
    const message = frame.data.slice();
    const { lateness } = this.server.faults;
    if (lateness) setTimeout(() => this.connection.send(message), lateness);
    else this.connection.send(message);
  }

  /** Breaks off without a word. */
  cut(): void {
    this.connection.terminate();
  }

  close(): void {
    this.connection.close();
  }

  /** Ends the game for this client: type 0 makes it quit, anything else leads to the login screen. */
  kick(text: string, type = 1): void {
    this.send(12021, { type, code: text });
    setTimeout(() => this.close(), 1000);
  }
}
