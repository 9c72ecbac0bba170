import { Schedule } from '../core/Schedule';
import { BasePlatform } from './BasePlatform';
import { PlatformMgr } from './PlatformMgr';

/** In-house builds: a typed account name, no shell and no account service. It answers its own requests. */
export class InsidePlatform extends BasePlatform {
  protected override m_logoName = 'login_logo';

  private answer(delay: number, message: object): void {
    Schedule.getInstance().onceCall(delay, () => PlatformMgr.getInstance().platformJaveToTs(JSON.stringify(message)));
  }

  override login(): void {
    this.answer(30, { evtName: 'login', uid: '', channelId: '', sign: '' });
  }

  override switchAccount(): void {
    this.answer(30, { evtName: 'outSwitch' });
  }

  override adjustHairSize(): void {
    this.answer(16, { evtName: 'hairSize', height: 0, isNormal: true });
  }
}
