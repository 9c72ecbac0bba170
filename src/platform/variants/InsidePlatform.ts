import { Schedule } from '../../core/Schedule';
import { BasePlatform } from './BasePlatform';
import { PlatformConst } from '../PlatformConst';
import { PlatformMgr } from '../PlatformMgr';
import { services } from '../services';
import type { PatchInfo } from '../update/UpdateConst';

/** In-house builds: a typed account name, no shell and no account service. It answers its own requests. */
export class InsidePlatform extends BasePlatform {
  protected override m_logoName = services().logoName;
  protected override m_warningInfos = services().warningInfos;

  private answer(delay: number, message: object): void {
    Schedule.getInstance().onceCall(delay, () => PlatformMgr.getInstance().platformJaveToTs(JSON.stringify(message)));
  }

  override login(): void {
    this.answer(30, { evtName: PlatformConst.LOGIN_TYPE, uid: '', channelId: '', sign: '' });
  }

  override switchAccount(): void {
    this.answer(30, { evtName: PlatformConst.OUT_SWITCH_TYPE });
  }

  override reqDeviceInfo(): void {
    this.updateLoginBgView();
  }

  override adjustHairSize(): void {
    this.answer(16, { evtName: PlatformConst.HAIR_SIZE_TYPE, height: 0, isNormal: true });
  }

  override updatePatch(updateInfo: readonly PatchInfo[], patchUrl: string): void {
    this.sendMsgToNative(PlatformConst.UPDATE_PACKAGE_TYPE, { updateInfo, patchUrl });
  }

  override clearDownDir(): void {
    this.sendMsgToNative(PlatformConst.CLEAR_DIR_TYPE);
  }
}
