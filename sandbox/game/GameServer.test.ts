import { once } from 'node:events';
import { get } from 'node:http';
import { afterAll, afterEach, beforeAll, expect, it, vi } from 'vitest';
import { WebSocket } from 'ws';
import { ByteArray } from '../../src/engine/io/ByteArray';
import { FrameReader, writeFrame } from '../../src/net/frames';
import { GProtoRecvMsg, GProtoSendMsg, type Payload, type SendSchemas } from '../../src/net/schema';
import { StreamParse } from '../../src/net/StreamParse';
import { type Sandbox, startSandbox } from '../server';
import { loginOf } from './HeadlessClient';

let sandbox: Sandbox;
const devices: Device[] = [];
const newest = () => [...sandbox.game.sessions].at(-1)!;

beforeAll(async () => {
  sandbox = await startSandbox();
});
afterEach(() => {
  for (const device of devices.splice(0)) device.socket.terminate();
  Object.assign(sandbox.game.faults, { stalled: false, refusesConnections: false, refusals: {} });
});
afterAll(() => sandbox.close());

/** Speaks the protocol by hand, and writes down what the server says. */
class Device {
  readonly heard: { id: number; data: Record<string, unknown> }[] = [];
  readonly socket = new WebSocket(sandbox.url.replace('http', 'ws'));

  constructor() {
    devices.push(this);
    const reader = new FrameReader();
    this.socket.on('message', (bytes: Buffer) => {
      reader.append(bytes);
      for (let frame = reader.next(); typeof frame === 'object'; frame = reader.next()) {
        const data = StreamParse.decode(GProtoRecvMsg.get(frame.id)!, frame.payload) as Record<string, unknown>;
        this.heard.push({ id: frame.id, data });
      }
    });
  }

  say<Id extends keyof SendSchemas>(id: Id, data: Payload<SendSchemas[Id]>): void {
    const stream = new ByteArray();
    writeFrame(stream, id, GProtoSendMsg.get(id)!, data);
    this.socket.send(stream.data);
  }

  /** The next messages, up to the one with this id. */
  async until(id: number): Promise<{ ids: number[]; data: Record<string, unknown> }> {
    const at = await vi.waitFor(
      () => {
        const found = this.heard.findIndex((message) => message.id === id);
        if (found < 0) throw new Error(`no ${id}, only ${this.heard.map((message) => message.id).join(' ')}`);
        return found;
      },
      { interval: 2 },
    );
    const messages = this.heard.splice(0, at + 1);
    return { ids: messages.map((message) => message.id), data: messages[at].data };
  }

  async login(account: string, zoneid = 1): Promise<Record<string, unknown>> {
    await once(this.socket, 'open');
    this.say(10000, loginOf(account, zoneid));
    return (await this.until(10000)).data;
  }

  create = (name: string) => this.say(10004, { realm: 0, career: 0, sex: 0, name, reg_pf: 'release', zone_id: 1, sdkuid: '' });

  enter(id: 10006 | 10007): void {
    this.say(id, { rid: newest().player!.role.rid, time: 0, ticket: '', currentpf: 'release' });
  }
}

it('makes a role, lets it in, and tells it again who it is when it comes back', async () => {
  const device = new Device();
  expect(await device.login('子龙')).toMatchObject({ code: 1, roles: [] });
  device.create('赵子龙');
  await device.until(10004);
  device.enter(10006);
  expect((await device.until(10006)).ids).toEqual([12011, 10006]);
  device.socket.terminate();

  const again = new Device();
  expect(await again.login('子龙')).toMatchObject({ code: 1, roles: [{ name: '赵子龙' }] });
  again.enter(10007);
  expect((await again.until(12011)).ids).toEqual([10007, 12011]);
  expect(await new Device().login('子龙', 2)).toMatchObject({ code: 1, roles: [] });
});

it('sends whoever comes back into a world that has begun anew to the login', async () => {
  const device = new Device();
  await device.login('伯符');
  device.create('孙伯符');
  await device.until(10004);
  device.enter(10007);
  expect((await device.until(12021)).data).toMatchObject({ type: 1, code: expect.stringContaining('重新登录') as string });
});

it('plays an account on one device at a time, and closes what it has kicked', async () => {
  const first = new Device();
  await first.login('云长');
  first.create('关云长');
  await first.until(10004);
  const second = new Device();
  await second.login('云长');
  expect((await first.until(12021)).data).toMatchObject({ type: 1, code: expect.stringContaining('其他设备') as string });
  await once(first.socket, 'close');
  expect(second.socket.readyState).toBe(WebSocket.OPEN);
});

it('stalls, refuses, cuts off and says anything when told to', async () => {
  const { game } = sandbox;
  const device = new Device();
  game.faults.refusals = { 10000: '服务器已满', 10004: '名字不可用' };
  expect(await device.login('翼德')).toMatchObject({ code: 0, msg: '服务器已满' });
  device.create('张翼德');
  expect((await device.until(10004)).data).toMatchObject({ code: 0, msg: '名字不可用' });
  game.faults.refusals = {};

  game.faults.stalled = true;
  device.say(10010, {});
  newest().send(12096, { msg: '系统维护' });
  expect((await device.until(12096)).ids).toEqual([12096]);
  game.faults.stalled = false;
  device.say(10010, {});
  await device.until(10010);

  game.cutAll();
  await once(device.socket, 'close');
  game.faults.refusesConnections = true;
  const [error] = await once(new Device().socket, 'error');
  expect(error).toBeInstanceOf(Error);
});

it('survives what is not its protocol', async () => {
  const device = new Device();
  await once(device.socket, 'open');
  // Nobody has logged in.
  device.say(12072, { name: '子龙' });
  device.socket.send(Uint8Array.from([0, 0, 0, 0, 0x1a, 0x27, 1, 0, 0, 0, 0x1a, 0x27]));
  await device.until(10010);
  await device.until(10010);
  device.socket.send(Uint8Array.from([0xff, 0xff, 0xff, 0xff, 1, 2, 3]));
  await once(device.socket, 'close');
  const { origin } = new URL(sandbox.url);
  const status = (path: string) => new Promise((done) => get(origin + path, ({ statusCode }) => done(statusCode)));
  expect(await Promise.all(['/%E0%A4%A', '/resource/%2e%2e/package.json', '//'].map(status))).toEqual([404, 404, 404]);
});
