import { type DeviceInfo, type LoginMsgData, PlatformConst } from '../PlatformConst';
import { VantorPlatform } from './VantorPlatform';

const channelId = PlatformConst.VR_TEST_CHANNEL_ID;

/** The developer's SDK set up for tests: everybody comes through one channel. */
export class VrTestPlatform extends VantorPlatform {
  protected override readonly reportName = PlatformConst.VR_TEST_DEFAULT_PF;

  protected override channelNameOf(): string {
    return channelId;
  }

  protected override accountOf({ uid }: LoginMsgData): string {
    return `${uid}_${channelId}`;
  }

  override executePfLogin(account: LoginMsgData): boolean {
    return super.executePfLogin({ ...account, channelId });
  }

  override executeDeviceInfo(device: DeviceInfo): void {
    super.executeDeviceInfo({ ...device, channelId });
  }
}
