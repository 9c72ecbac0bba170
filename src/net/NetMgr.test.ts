import { beforeEach, describe, expect, it } from 'vitest';
import { lostAmongBadFrames } from '../../test/badFrames';
import { collectErrors } from '../../test/errors';
import { type TestSocket, useSockets } from '../../test/sockets';
import { useTime } from '../../test/time';
import { connectionMessages } from './connectionMessages';
import { NetEvent } from './NetEvent';
import { NetMgr } from './NetMgr';
import { NNetConst } from './NNetConst';
import { assembleMessages, messages } from './schema';

/** Two questions, a deed, rewards, and what says that one of them was refused. */
const [QUESTION, OTHER, DEED, REWARD, REFUSAL] = [9101, 9102, 9103, 9104, 9199] as const;
const about = { type: 'int32' } as const;
const requests = messages({
  ask: { [QUESTION]: about, [OTHER]: about },
  do: { [DEED]: about },
  take: { [REWARD]: about },
  recv: { [QUESTION]: about, [OTHER]: about, [DEED]: about, [REFUSAL]: {} },
});
assembleMessages([connectionMessages, requests]);

const sockets = useSockets();
const time = useTime();
const errors = collectErrors();
const FRAME = 16;

const HEARTBEAT = [2, 0, 0, 0, 0x1a, 0x27];
const OPENING = [2, 0, 0, 0, 0x1c, 0x27];
/** The answer to a heartbeat, with the server's time. */
const answer = (now: number) => [6, 0, 0, 0, 0x1a, 0x27, now & 0xff, (now >> 8) & 0xff, (now >> 16) & 0xff, now >>> 24];

let net: NetMgr;
let socket: TestSocket;
/** The times that came, and what happened to the connection. */
let heard: unknown[];

/** Another connection than the one that the whole client shares. */
const makeNet = () => new (NetMgr as unknown as new () => NetMgr)();

beforeEach(() => {
  net = makeNet();
  heard = [];
  const listener = {
    hear: ({ netData }: NetEvent<10010>) => heard.push(netData?.now),
    note: ({ type }: { type: string }) => heard.push(type),
  };
  net.addNetEventListener(10010, listener.hear, listener);
  net.addNetEventListener(10010, listener.hear, listener);
  const { socketConnectedEvent, socketClosedEvent, socketErrorEvent } = NNetConst;
  for (const type of [socketConnectedEvent, socketClosedEvent, socketErrorEvent]) net.addEventListener(type, listener.note);
  net.setServerIpAndPort('game.test', 9001);
  net.connectServer();
  [socket] = sockets;
});

describe('a connection', () => {
  it('says first what its owner says, then asks for the opening time; before that it sends nothing', () => {
    net.sendMsg(10010, {});
    net.addEventListener(NNetConst.socketConnectedEvent, () => net.sendMsg(10010, {}));
    socket.open();
    expect([socket.url, socket.sent, net.isConnecting()]).toEqual(['ws://game.test:9001', [HEARTBEAT, OPENING], true]);
  });

  it('complains about a message that nobody has described', () => {
    socket.open();
    net.sendMsg(9999 as 10010, {});
    expect(errors).toEqual(['sending message 9999: no message set describes it']);
  });

  it('takes the secure scheme when told', () => {
    net.setIsWss(true);
    net.connectServer();
    expect(sockets[1].url).toBe('wss://game.test:9001');
  });

  it('reads one message a frame, in whatever pieces they come', () => {
    socket.open();
    const [first, second] = [answer(1_000_000), answer(2)];
    socket.receive(...first.slice(0, 5));
    time(FRAME, FRAME);
    socket.receive(...first.slice(5), ...second, ...answer(3).slice(0, 9));
    time(FRAME);
    expect(heard).toEqual(['socketconnected', 1_000_000]);
    time(FRAME, FRAME);
    expect(heard.slice(2)).toEqual([2]);
    socket.receive(0);
    time(FRAME);
    expect(heard.slice(3)).toEqual([3]);
  });

  it('reads on behind messages that are empty, unknown, cut short or too long, and names each kind once; so with listeners that fail', () => {
    socket.open();
    net.addNetEventListener(
      10010,
      ({ netData }) => {
        if (netData?.now === 5) throw new Error('a fault of a feature');
      },
      {},
    );
    const unknown = [6, 0, 0, 0, 0x1d, 0x27, 1, 2, 3, 4];
    socket.receive(...HEARTBEAT, 0, 0, 0, 0, 0x1a, 0x27, ...unknown, 4, 0, 0, 0, 0x1a, 0x27, 1, 2, ...answer(5), ...answer(6));
    const long = [11, 0, 0, 0, 0x1c, 0x27, ...Array<number>(9).fill(1)];
    socket.receive(...long, ...long, ...unknown);
    time(...Array<number>(9).fill(FRAME));
    expect(net.getOpenServerTime()).toBe(0x01010101);
    expect(heard.slice(1)).toEqual([undefined, undefined, 5, 6]);
    expect(errors).toEqual([
      'message 10010 of 0 bytes: it is shorter than described',
      'message 10013 of 4 bytes: no message set describes it',
      'a listener of "10010": a fault of a feature',
      'message 10012 of 9 bytes: it is longer than described',
    ]);
  });

  it('hands out what has come before it says that it is closed', () => {
    socket.open();
    socket.receive(...answer(7), ...answer(8), ...answer(9).slice(0, 8));
    socket.cut();
    expect(heard.slice(1)).toEqual([7, 8, 'socketclose']);
  });

  it('does not tell of the end of a socket that was replaced over its last words', () => {
    socket.open();
    net.addNetEventListener(10010, () => net.resetSocket(), {});
    socket.receive(...answer(7), ...answer(8));
    socket.cut();
    expect(heard.slice(1)).toEqual([7]);
  });

  it('keeps up while the page is hidden and hardly any frames come', () => {
    socket.open();
    for (let now = 1; now <= 30; now++) socket.receive(...answer(now));
    time(1000, 1000);
    expect(heard.at(-1)).toBe(30);
  });

  it('leaves a peer that announces more than any message has', async () => {
    socket.open();
    socket.receive(1, 0, 0, 1, 0x1a, 0x27, ...answer(7));
    time(FRAME, FRAME);
    expect(net.isConnecting()).toBe(false);
    await Promise.resolve();
    expect(heard.slice(1)).toEqual(['socketclose']);
  });

  it('forgets everything of a socket that it has replaced', () => {
    socket.open();
    socket.receive(...answer(7).slice(0, 6));
    net.resetSocket();
    net.connectServer();
    expect([socket.readyState, socket.onmessage, socket.onclose]).toEqual([3, null, null]);
    sockets[1].open();
    sockets[1].receive(...answer(8));
    time(FRAME);
    expect(heard).toEqual(['socketconnected', 'socketconnected', 8]);
  });

  it('tells of a server that can not be reached', () => {
    socket.fail();
    expect(heard).toEqual(['socketError', 'socketclose']);
  });
});

it.each([
  ['its answer', true, 17053],
  ['a refusal that does not say of what', true, 17099],
  ['the answer to another request', false, 17050],
  ['a refusal from another part of the game', false, 20099],
])('after %s a request that spends something goes out again: %s', (_, isFree, id) => {
  const forge = () => net.sendOnce(17053, { type: 1 });
  expect([forge(), forge()]).toEqual([true, false]);
  net.dispatchEvent(new NetEvent(id, {}));
  expect([net.isAsked(17053), forge()]).toEqual([!isFree, isFree]);
});

it('what is spent is spent again once all is known that the answer has made the client ask', () => {
  const spend = () => net.sendOnce(DEED as number as 10010, { type: 1 });
  const say = (id: number) => void net.dispatchEvent(new NetEvent(id, {}));
  const window = { look: () => net.sendMsg(QUESTION as number as 10010, { type: 1 }) };
  net.addNetEventListener(DEED, window.look, window);
  expect([spend(), (say(DEED), spend()), (say(QUESTION), spend())]).toEqual([true, false, true]);
});

describe('rewards that lie ready', () => {
  const take = (type: number) => net.sendOnce(REWARD as number as 10010, { type });
  const say = (id: number, times = 1) => {
    for (; times; times--) net.dispatchEvent(new NetEvent(id, {}));
  };

  it.each<[string, () => void, boolean[]]>([
    ['nothing has come', () => {}, [false, false, false]],
    ['the first answer has come', () => say(REWARD), [true, false, false]],
    ['the first was refused and the second given', () => (say(REFUSAL), say(REWARD)), [true, true, false]],
    ['all answers have come, and one unasked', () => say(REWARD, 4), [true, true, true]],
    ['their answers are lost', () => say(10010, 6), [true, true, true]],
    ['the connection is another one', () => (socket.cut(), net.connectServer(), sockets[1].open()), [true, true, true]],
  ])('are asked for one after the other, each once: when %s', (_, happens, areFree) => {
    socket.open();
    expect([1, 2, 3].map(take)).toEqual([true, true, true]);
    happens();
    expect([1, 2, 3].map(take)).toEqual(areFree);
  });
});

describe('a connection that breaks', () => {
  const asks = (...ids: number[]) => ids.map((id) => ({ id, data: { type: id } }));
  const say = (id: number) => void net.dispatchEvent(new NetEvent(id, {}));
  const ask = (id: number) => net.sendMsg(id as 10010, { type: id });
  const askOnce = (id: number) => net.sendOnce(id as 10010, { type: id });

  it.each<[string, () => void, object[]]>([
    ['everything was answered', () => (ask(QUESTION), say(QUESTION)), []],
    ['only heartbeats were under way', () => net.sendMsg(10010, {}), []],
    ['a question was under way', () => ask(QUESTION), asks(QUESTION)],
    ['one of two questions was answered', () => (ask(QUESTION), ask(OTHER), say(QUESTION)), asks(OTHER)],
    ['something was to be changed', () => ask(DEED), []],
    ['another message was the answer', () => (ask(QUESTION), net.forgetRequest(QUESTION as number as 10010)), []],
    ['something was to be done once', () => askOnce(QUESTION), []],
    ['something was to be spent, and was refused', () => (askOnce(DEED), say(REFUSAL)), []],
    [
      'it has no answer to a question and has told so by a later heartbeat',
      () => (ask(QUESTION), net.sendMsg(10010, {}), say(10010)),
      [],
    ],
    ['it has answered an earlier heartbeat', () => (net.sendMsg(10010, {}), ask(QUESTION), say(10010)), asks(QUESTION)],
  ])('knows what it owes when %s', (_, happens, owed) => {
    socket.open();
    happens();
    socket.cut();
    net.connectServer();
    sockets[1].open();
    expect([net.takeLostQuestions(), net.takeLostQuestions()]).toMatchObject([owed, []]);
  });

  it('owes also what was asked while there was none, and asks it again once, whoever else does', () => {
    ask(QUESTION);
    ask(OTHER);
    socket.open();
    const lost = net.takeLostQuestions();
    const before = socket.sent.length;
    net.withoutRepeats(() => {
      for (const id of [QUESTION, DEED, QUESTION, DEED]) ask(id);
      net.repeat(lost);
    });
    const idOf = ([, , , , low, high]: readonly number[]) => low + 256 * high;
    expect([lost, socket.sent.slice(before).map(idOf)]).toMatchObject([asks(QUESTION, OTHER), [QUESTION, DEED, DEED, OTHER]]);
    ask(QUESTION);
    expect(socket.sent).toHaveLength(before + 5);
  });
});

it('asks after a hundred breaks as much as after one', () => {
  const ask = (type: number) => net.sendMsg(QUESTION as number as 10010, { type });
  let lost: ReturnType<typeof net.takeLostQuestions> = [];
  for (let i = 0; i < 100; i++) {
    sockets.at(-1)!.open();
    net.withoutRepeats(() => {
      for (const type of [1, 2, 3]) ask(type);
      net.repeat(lost);
    });
    sockets.at(-1)!.cut();
    if (i % 3) lost = net.takeLostQuestions();
    net.connectServer();
  }
  expect(lost.map(({ data }) => data)).toEqual([1, 2, 3].map((type) => ({ type })));
});

describe('the heartbeat', () => {
  it('goes out more than two seconds after the last', () => {
    socket.open();
    time(1999);
    expect(socket.sent).toEqual([OPENING]);
    time(FRAME, FRAME, 1990, FRAME);
    expect(socket.sent.slice(1)).toEqual([HEARTBEAT, HEARTBEAT]);
  });

  it('ends the connection when only other messages come, without waiting for a dead line', async () => {
    socket.open();
    time(60_000);
    socket.receive(...answer(0));
    time(FRAME, 89_000);
    socket.receive(6, 0, 0, 0, 0x1c, 0x27, 0, 0, 0, 0);
    time(900);
    expect(net.isConnecting()).toBe(true);
    time(200);
    expect(net.isConnecting()).toBe(false);
    await Promise.resolve();
    expect(heard.at(-1)).toBe('socketclose');
    time(5000);
    expect(socket.sent.at(-1)).toEqual(HEARTBEAT);
  });
});

describe('a server that keeps the player waiting', () => {
  const spend = () => void net.sendOnce(DEED as number as 10010, { type: 1 });
  const ask = () => net.sendMsg(QUESTION as number as 10010, { type: 1 });
  const beat = () => void net.dispatchEvent(new NetEvent(10010, { now: 0 }));
  /** Seconds after which the player was told, and then that it is over. */
  let told: number[];
  let seconds: number;
  const pass = (isAlive: boolean) => {
    for (const end = seconds + 8; seconds < end; seconds++) {
      time(1001);
      if (isAlive && seconds % 2) beat();
    }
  };
  beforeEach(() => {
    [told, seconds] = [[], 0];
    net.addEventListener(NNetConst.waitingEvent, () => told.push(seconds));
    socket.open();
  });

  it.each<[string, () => void, boolean, number]>([
    ['nothing was asked', () => {}, false, 0],
    ['it says nothing at all to a question', ask, false, 1],
    ['it says nothing at all to a purchase', spend, false, 1],
    ['it forgets a purchase', spend, true, 1],
    ['it has no answer to a question', ask, true, 0],
  ])('is noticed within some seconds when %s', (_, happens, isAlive, times) => {
    happens();
    pass(isAlive);
    expect(told.filter((second) => second < 5)).toHaveLength(times);
    expect(net.isLate).toBe(times > 0);
  });

  it.each<[string, () => void]>([
    ['answers', () => void net.dispatchEvent(new NetEvent(DEED, {}))],
    ['is gone', () => socket.cut()],
    ['is left', () => net.resetSocket()],
  ])('is forgotten when it %s', (_, happens) => {
    spend();
    pass(false);
    happens();
    expect([told.length, net.isLate]).toEqual([2, false]);
  });
});

describe('the clock of the server', () => {
  it('runs on by itself, also while the page sleeps', () => {
    expect([net.getTime(), net.getTheServerDay()]).toEqual([0, 1]);
    net.setTime(1_000_000);
    time(3500);
    expect(net.getTime()).toBe(1_000_003);
    time(3_600_000);
    expect(net.getTime()).toBe(1_003_603);
  });

  it('is set by heartbeats, but not to nothing, and counts days from the opening', () => {
    socket.open();
    const opened = 1_000_000;
    socket.receive(10, 0, 0, 0, 0x1c, 0x27, 0, 0, 0, 0, ...answer(opened).slice(6), ...answer(opened + 86_399), ...answer(0));
    time(FRAME, FRAME, FRAME);
    expect([net.getOpenServerTime(), net.getTheServerDay()]).toEqual([opened, 1]);
    time(1000);
    expect(net.getTheServerDay()).toBe(2);
    net.setTime(opened - 1);
    expect(net.getTheServerDay()).toBe(0);
  });
});

it('loses no good message among a hundred thousand broken ones', () => {
  expect(lostAmongBadFrames(100_000, 7)).toBe(0);
});
