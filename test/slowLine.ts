import { onTestFinished, vi } from 'vitest';
import { closedServer, HeadlessClient } from '../sandbox/game/HeadlessClient';
import type { World } from '../sandbox/game/World';
import { eachController } from '../src/core/eachController';
import { EStateGroup } from '../src/core/state/EStateGroup';
import { StateMgr } from '../src/core/state/StateMgr';
import { gameTables } from '../src/game/game';
import { NetEvent } from '../src/net/NetEvent';
import { NetMgr } from '../src/net/NetMgr';
import { Reconnect } from '../src/platform/Reconnect';
import { receive } from './game';

interface Sent {
  id: number;
  data: unknown;
  /** The gold that it has cost, once the server has heard it. */
  cost: number;
}

const FRAME = 50;

/**
 * The whole client in its town, and the local server at the other end of a line on which a message takes `way` milliseconds.
 * `prepare` runs before the player comes.
 */
export async function playOnSlowLine(
  pass: (...frames: number[]) => void,
  { way = 300, prepare }: { way?: number; prepare?: (server: HeadlessClient, world: World) => void } = {},
) {
  const game = await closedServer();
  game.world.clock.hold();
  onTestFinished(() => game.world.clock.stop());
  const server = new HeadlessClient(game);
  const { player } = server;
  prepare?.(server, game.world);

  const line: { at: number; arrive: () => void }[] = [];
  let now = 0;
  const later = (arrive: () => void) => void line.push({ at: now + way, arrive });
  const play = (time: number) => {
    for (const end = now + time; now < end; now += FRAME) {
      while (line[0]?.at <= now) line.shift()!.arrive();
      pass(FRAME);
    }
  };

  const net = NetMgr.getInstance();
  // Only what goes out asks for the connection: after a cut, questions that were asked already don't.
  let isSent = false;
  vi.spyOn(net, 'isConnecting').mockImplementation(() => {
    isSent = true;
    return false;
  });
  vi.mocked(net.sendMsg).mockRestore();
  const send = net.sendMsg.bind(net);
  const sent: Sent[] = [];
  vi.spyOn(net, 'sendMsg').mockImplementation((id, data) => {
    isSent = false;
    send(id, data);
    if (!isSent) return;
    const request: Sent = { id, data, cost: 0 };
    sent.push(request);
    later(() => {
      const { gold } = player.role;
      const told = [...server.ask(id, data), ...server.heard()];
      request.cost = gold - player.role.gold;
      later(() => told.forEach((one) => receive(one.id as 10010, one.data as never)));
    });
  });
  vi.spyOn(StateMgr.getInstance(), 'isCurState').mockImplementation((state) => state === EStateGroup.main);

  const reconnect = new Reconnect(() => {});
  /** The line breaks, and the player is back at once. */
  const cut = () => {
    eachController('startAutoConnect', (ctrl) => ctrl.startAutoConnect());
    line.length = 0;
    receive(12011, player.role as never);
    reconnect.recvReEnterGame(new NetEvent(10007, { code: 1, msg: '', timestamp: game.world.now(), world_lev: 0 }));
  };

  eachController('register', (ctrl) => ctrl.registerNetListener());
  const { enter, leave } = gameTables.states[EStateGroup.main]!;
  enter();
  onTestFinished(leave);
  receive(12011, player.role as never);
  play(3000);
  return { server, player, play, sent, cut };
}
