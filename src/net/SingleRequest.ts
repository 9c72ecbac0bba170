import { NetMgr } from './NetMgr';
import { NNetConst } from './NNetConst';

/** A request of which only one is on its way: the next waits for one of the answers, or for a new connection. */
export class SingleRequest {
  private isAsked = false;

  constructor(...answers: number[]) {
    const net = NetMgr.getInstance();
    for (const id of answers) net.addNetEventListener(id, this.free, this);
    net.addEventListener(NNetConst.socketConnectedEvent, this.free, this);
  }

  send(ask: () => void): void {
    if (this.isAsked) return;
    this.isAsked = true;
    ask();
  }

  private free(): void {
    this.isAsked = false;
  }
}
