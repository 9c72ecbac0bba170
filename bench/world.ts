import { ByteArray } from '../src/engine/io/ByteArray';
import { writeFrame } from '../src/net/frames';
import { int64 } from '../src/net/int64';
import { GProtoRecvMsg, GProtoSendMsg, type ProtoField } from '../src/net/schema';
import { StreamParse } from '../src/net/StreamParse';
import { closedServer, HeadlessClient } from '../sandbox/game/HeadlessClient';
import { peopleOn } from '../sandbox/game/people';
import { type Ratio, ratio } from './ratio';

const DAY = 86_400;
const RICE = 1000030;
const PLENTY = 1_000_000_000;

const server = await closedServer();
const { clock } = server.world;

/** A player who has everybody on his server for a friend looks after them each day. */
export function weekOfTheWorld(): Ratio[] {
  const client = new HeadlessClient(server);
  for (const id of peopleOn(1)) client.ask(11804, { id: int64.from(id), platform: '', zone_id: 1 });
  const started = performance.now();
  for (let day = 0; day < 7; day++) {
    clock.moveTo(clock.now() + DAY);
    client.ask(11801, {});
  }
  return [{ name: 'seconds in which a week of the local world passes', value: (performance.now() - started) / 1000, limit: 1 }];
}

/** A sale, against reading and writing the same messages. */
export function request(): Ratio[] {
  const client = new HeadlessClient(server);
  const { role, storages } = client.player;
  const rice = storages.bag.find(({ base_id }) => base_id === RICE)!;
  rice.quantity = PLENTY;
  const sale = { type: 2, list: [{ id: rice.id, quantity: 1 }] };
  const carry = (fields: ProtoField[], id: number, data: object) => {
    const frame = new ByteArray();
    writeFrame(frame, id, fields, data);
    frame.position = 6;
    return StreamParse.decode(fields, frame);
  };
  const answers = client.ask(17017, sale);
  const sell = () => {
    role.coin = 0;
    client.ask(17017, sale);
  };
  const measure = () =>
    ratio('a request, against reading and writing its messages', 2.4, sell, () => {
      carry(GProtoSendMsg.get(17017)!, 17017, sale);
      for (const { id, data } of answers) carry(GProtoRecvMsg.get(id)!, id, data);
    });
  // Single measurements are up to a third apart.
  return [[measure(), measure(), measure()].reduce((least, one) => (one.value < least.value ? one : least))];
}
