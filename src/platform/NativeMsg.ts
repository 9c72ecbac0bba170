/*
 * Wraps one message from the app shell and reads its members by name and type. The text is parsed
 * once; after that, evtName tells PlatformMgr where the message belongs, and the other getters
 * build the typed data that goes with it.
 */
import { parseObject } from '../core/utils/parseObject';
import type { DeviceInfo, LoginMsgData } from './PlatformConst';

/** A message from the app shell. A member that isn't of the type it should be counts as missing. */
export class NativeMsg {
  private constructor(private readonly members: Readonly<Record<string, unknown>>) {}

  static parse(text: string): NativeMsg | undefined {
    const members = parseObject(text);
    // Text that holds no object gives no message, and platformJaveToTs drops it.
    return members && new NativeMsg(members);
  }

  get evtName(): string {
    return this.text('evtName');
  }

  text(name: string): string {
    const value = this.members[name];
    return typeof value === 'string' ? value : '';
  }

  number(name: string, missing = 0): number {
    const value = this.members[name];
    // Nothing is converted: "12" in quotes gives the fallback, and so do NaN and Infinity.
    return typeof value === 'number' && Number.isFinite(value) ? value : missing;
  }

  flag(name: string): boolean {
    // Just the boolean counts: 1 and "true" read as false.
    return this.members[name] === true;
  }

  get loginData(): LoginMsgData {
    return {
      isSuccess: this.flag('isSuccess'),
      uid: this.text('uid'),
      token: this.text('token'),
      channelId: this.text('channelId'),
      timestamp: this.number('timestamp'),
      sign: this.text('sign'),
    };
  }

  get deviceInfo(): DeviceInfo {
    return {
      channelId: this.text('channelId'),
      deviceNum: this.text('deviceNum'),
      deviceType: this.text('deviceType'),
      deviceOS: this.text('deviceOS'),
      telephoneNet: this.text('telephoneNet'),
      connectWay: this.text('connectWay'),
      stageSize: this.text('stageSize'),
      ipAddress: this.text('ipAddress'),
      packageName: this.text('packageName'),
    };
  }
}
