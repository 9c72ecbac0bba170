import { reportError } from '../engine/errors';
import { BaseEvent } from '../engine/events/BaseEvent';
import { EventDispatcher } from '../engine/events/EventDispatcher';
import { ByteArray } from '../engine/io/ByteArray';
import { Socket } from '../engine/io/Socket';
import { clock } from '../engine/time/clock';
import { ticker } from '../engine/time/Ticker';
import { BROKEN, FrameReader, writeFrame } from './frames';
import { NetEvent } from './NetEvent';
import { NNetConst } from './NNetConst';
import { NProtoNum } from './NProtoNum';
import { type Asked, GProtoRecvMsg, GProtoSendMsg, type Payload, questions, type SendSchemas } from './schema';
import { OVERRUN, StreamParse } from './StreamParse';
import { type Request, Unanswered } from './Unanswered';

const DAY = 86_400;
/** Frames that last longer, as in hidden pages, take the messages of more than one. */
const LONG_FRAME = 50;

/** The one connection to the game server, and the server's clock. */
export class NetMgr extends EventDispatcher {
  private static gNetMgr: NetMgr | undefined;

  static getInstance(): NetMgr {
    return (this.gNetMgr ??= new NetMgr());
  }

  private m_socket: Socket;
  private m_serverIp = '';
  private m_serverPort = 0;
  private m_iswss = false;
  private readonly m_sendStream = new ByteArray();
  private readonly m_recvStream = new FrameReader();
  private m_curHeartTick = 0;
  private m_checkCloseTick = 0;
  /** The server's time when it was last told, and the engine's at that moment. */
  private time_diff = 0;
  private timeSetAt = 0;
  private open_time = 0;
  private readonly unanswered = new Unanswered();
  /** Messages that have come otherwise than their sets describe them. */
  private readonly misfits = new Set<number>();
  /** The server keeps the player waiting. */
  isLate = false;
  /** What has been asked so far where nothing is asked twice. */
  private alreadyAsked: Set<string> | undefined;
  /** Of a lost question that is asked again just now. */
  private isRepeat: boolean | undefined;

  private constructor() {
    super();
    this.m_socket = this.createSocket();
    ticker.add(this.checkRecvStream, this);
    this.addNetEventListener(NProtoNum.R10010, this.recvHeartBack, this);
    this.addNetEventListener(NProtoNum.R10012, this.on10012, this);
  }

  private createSocket(): Socket {
    return new Socket({
      connected: () => this.onConnected(),
      received: (bytes) => this.onReceiveMsg(bytes),
      failed: () => this.onIOError(),
      closed: () => this.onClosed(),
    });
  }

  // ---- Connection

  setServerIpAndPort(ip: string, port: number): void {
    this.m_serverIp = ip;
    this.m_serverPort = port;
  }

  setIsWss(isWss: boolean): void {
    this.m_iswss = isWss;
  }

  connectServer(): void {
    this.m_socket.connect(`${this.m_iswss ? 'wss' : 'ws'}://${this.m_serverIp}:${this.m_serverPort}`);
  }

  /** A fresh socket; nothing that the old one still does or has brought counts any more. */
  resetSocket(): void {
    this.stopHeart();
    this.m_socket.detach();
    this.clearAllRecvStream();
    this.m_socket = this.createSocket();
  }

  closeSocket(): void {
    this.m_socket.close();
    this.stopHeart();
  }

  isConnecting(): boolean {
    return this.m_socket.connected;
  }

  private onConnected(): void {
    this.m_curHeartTick = this.m_checkCloseTick = clock();
    ticker.add(this.heartTick, this);
    this.unanswered.lose();
    // Whoever logs in from this event sends the connection's first message.
    this.dispatchEvent(new BaseEvent(NNetConst.socketConnectedEvent));
    this.sendMsg(NProtoNum.S10012, {});
  }

  private onClosed(): void {
    this.stopHeart();
    const socket = this.m_socket;
    // A kick and the close that follows it may have come together: nothing whole is lost.
    while (this.nextFrame()) continue;
    // Whoever heard it may have replaced the socket: then nobody waits for the end of this one.
    if (socket !== this.m_socket) return;
    this.clearAllRecvStream();
    this.dispatchEvent(new BaseEvent(NNetConst.socketClosedEvent));
  }

  private onIOError(): void {
    this.dispatchEvent(new BaseEvent(NNetConst.socketErrorEvent));
  }

  // ---- Sending

  /** Sends nothing while there is no connection, and nothing that lacks a field. */
  sendMsg<Id extends keyof SendSchemas>(id: Id, data: Payload<SendSchemas[Id]>): void {
    if (this.alreadyAsked && questions.has(id)) {
      const question = id + JSON.stringify(data);
      if (this.alreadyAsked.has(question)) return;
      this.alreadyAsked.add(question);
    }
    this.unanswered.add(this.requestOf(id, data));
    if (!this.isConnecting()) return;
    const fields = GProtoSendMsg.get(id);
    if (fields && writeFrame(this.m_sendStream, id, fields, data)) this.m_socket.send(this.m_sendStream.data);
    else reportError(new Error(fields ? 'it lacks a field' : 'no message set describes it'), `sending message ${id}`);
  }

  /**
   * Sends what changes, spends or takes something: until its answer has come, and whatever that makes the client ask, a
   * second tap does nothing, unless it takes another thing: the same goods are one, however many of them the player wants, and
   * `thing` then says which. Tells whether it went out. Unlike questions it is never repeated when the answer gets lost.
   */
  sendOnce<Id extends keyof SendSchemas>(id: Id, data: Payload<SendSchemas[Id]>, thing: unknown = data): boolean {
    if (!this.unanswered.await(this.requestOf(id, data), thing)) return false;
    this.sendMsg(id, data);
    return true;
  }

  private requestOf(id: number, data: object): Request {
    return { id, data, at: clock(), isRepeat: this.isRepeating };
  }

  /**
   * After a lost connection the client asks for everything anew: what is asked or answered just now is part of that. It
   * changes nothing for the player unless it says something else than before.
   */
  get isRepeating(): boolean {
    if (this.isRepeat !== undefined) return this.isRepeat;
    return this.alreadyAsked !== undefined || this.unanswered.beingAnswered?.isRepeat === true;
  }

  /** It has been answered by a message with another id. */
  forgetRequest(id: keyof SendSchemas): void {
    this.unanswered.answered(id);
  }

  /** The answer to such a request is still to come, or what the client has asked because of it. */
  isAwaited(id: keyof SendSchemas): boolean {
    return this.unanswered.isAwaited(id);
  }

  /** How many such requests, each about another thing, have no answer yet. */
  awaited(id: keyof SendSchemas): number {
    return this.unanswered.countOf(id);
  }

  /** A message of this id is still unanswered. */
  isAsked(id: number): boolean {
    return this.unanswered.isAsked(id);
  }

  /** What was asked for with the request that the message of this id answers; while it is being told. */
  askedFor<Id extends number>(id: Id): Asked<Id> {
    const { beingAnswered } = this.unanswered;
    return (beingAnswered?.id === id ? beingAnswered.data : undefined) as Asked<Id>;
  }

  /**
   * When the request was sent that is being answered just now: what the player has chosen since isn't meant. Without one
   * the present choice is.
   */
  get askedAt(): number {
    return this.unanswered.beingAnswered?.at ?? Infinity;
  }

  /** Something other than a heartbeat is still unanswered. */
  get isOwed(): boolean {
    return this.unanswered.isOwed;
  }

  /** The player is back in the game: questions that nobody answers any more, as what came before that is forgotten. */
  takeLostQuestions(): readonly Request[] {
    return this.unanswered.takeLost();
  }

  /** For the player the answers are as new as the first ones would have been. */
  repeat(requests: readonly Request[]): void {
    for (const { id, data, isRepeat } of requests) {
      this.isRepeat = isRepeat;
      this.sendMsg(id as keyof SendSchemas, data as never);
    }
    this.isRepeat = undefined;
  }

  /** Many ask who don't know of each other: each question goes out once. `alreadyAsked` keeps them from call to call. */
  withoutRepeats(ask: () => void, alreadyAsked = new Set<string>()): void {
    this.alreadyAsked = alreadyAsked;
    try {
      ask();
    } finally {
      this.alreadyAsked = undefined;
    }
  }

  /** Nobody waits for answers any more. */
  forgetRequests(): void {
    this.unanswered.clear();
  }

  // ---- Receiving

  override dispatchEvent(event: BaseEvent): void {
    if (event instanceof NetEvent) {
      this.unanswered.answered(Number(event.type));
      if (this.isLate) this.setLate(this.unanswered.isLate);
    }
    super.dispatchEvent(event);
    if (event instanceof NetEvent) this.unanswered.settle();
  }

  addNetEventListener<Id extends number>(
    id: Id,
    handler: (event: NetEvent<Id>) => void,
    target: object,
    _useCapture = false,
    priority = 0,
  ): void {
    this.addEventListener(String(id), handler as (event: BaseEvent) => void, target, priority);
  }

  removeNetEventListener<Id extends number>(id: Id, handler: (event: NetEvent<Id>) => void, target: object): void {
    this.removeEventListener(String(id), handler as (event: BaseEvent) => void, target);
  }

  private onReceiveMsg(bytes: Uint8Array): void {
    this.m_recvStream.append(bytes);
  }

  private clearAllRecvStream(): void {
    this.m_recvStream.clear();
  }

  /** One message a frame, so that a burst of them doesn't hold up the picture. */
  private checkRecvStream(elapsed: number): void {
    for (let left = elapsed; this.nextFrame() && left > LONG_FRAME; left -= LONG_FRAME) continue;
  }

  /** Takes the next whole frame out of the buffer, then tells its listeners; false when none is there. */
  private nextFrame(): boolean {
    const frame = this.m_recvStream.next();
    if (!frame) return false;
    if (frame === BROKEN) {
      this.closeSocket();
      return false;
    }
    const fields = GProtoRecvMsg.get(frame.id);
    const size = frame.payload.bytesAvailable;
    const data = fields ? StreamParse.decode(fields, frame.payload) : OVERRUN;
    if (!fields) this.complain(frame.id, size, 'no message set describes it');
    else if (data === OVERRUN || (!data && fields.length)) this.complain(frame.id, size, 'it is shorter than described');
    else if (frame.payload.bytesAvailable) this.complain(frame.id, size, 'it is longer than described');
    if (data !== OVERRUN) this.dispatchEvent(new NetEvent(frame.id, data));
    return true;
  }

  /** Once a kind of message: a server that knows it differently says so often. */
  private complain(id: number, size: number, why: string): void {
    if (this.misfits.has(id)) return;
    this.misfits.add(id);
    reportError(new Error(why), `message ${id} of ${size} bytes`);
  }

  // ---- Heartbeat and clock

  private heartTick(): void {
    const now = clock();
    if (now - this.m_checkCloseTick > NNetConst.CLOSE_TIME) this.closeSocket();
    else if (now - this.m_curHeartTick > NNetConst.HEART_TIME) {
      this.m_curHeartTick = now;
      this.sendMsg(NProtoNum.S10010, {});
      this.setLate(this.unanswered.isLate);
    }
  }

  private stopHeart(): void {
    ticker.remove(this.heartTick, this);
    this.setLate(false);
  }

  private setLate(isLate: boolean): void {
    if (isLate === this.isLate) return;
    this.isLate = isLate;
    this.dispatchEvent(new BaseEvent(NNetConst.waitingEvent));
  }

  private recvHeartBack({ netData }: NetEvent<10010>): void {
    this.m_checkCloseTick = clock();
    if (netData?.now) this.setTime(netData.now);
  }

  private on10012({ netData }: NetEvent<10012>): void {
    if (netData) this.open_time = netData.open_time;
  }

  /** Unix seconds. The clock runs on by itself, in hidden pages too. */
  setTime(seconds: number): void {
    this.time_diff = seconds;
    this.timeSetAt = clock();
  }

  getTime(): number {
    return this.time_diff && this.time_diff + Math.floor((clock() - this.timeSetAt) / 1000);
  }

  getOpenServerTime(): number {
    return this.open_time;
  }

  /** 1 on the server's first day. */
  getTheServerDay(): number {
    return this.open_time ? Math.floor((this.getTime() - this.open_time) / DAY) + 1 : 1;
  }
}
