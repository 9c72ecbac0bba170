import type { ProductInfo } from '../../common/global/GlobalCtrl';
import {
  type DeviceInfo,
  EPlatformId,
  type ESubmitType,
  EVrNewStep,
  type LoginMsgData,
  type PayRoleInfo,
  PlatformConst,
} from '../PlatformConst';
import { SdkPlatform } from './SdkPlatform';
import { services } from '../services';

/** Logs in through the developer's own SDK. */
export class VantorPlatform extends SdkPlatform {
  protected override readonly reportName: string = PlatformConst.VR_DEFAULT_PF;
  protected override readonly reportAddress = EPlatformId.VANTOR_PF;
  protected override m_gameKey = services().GAME_KEY;

  protected override channelNameOf({ channelId }: DeviceInfo): string {
    return channelId;
  }

  override login(): void {
    this.sendMsgToNative(PlatformConst.LOGIN_TYPE);
    this.uploadNewPlayerGuide(EVrNewStep.sdkLogin);
  }

  override executePfLogin(account: LoginMsgData): boolean {
    return super.executePfLogin({ ...account, sign: '' });
  }

  /** The login screen waits for the channel; it may be there already. */
  override executeDeviceInfo(device: DeviceInfo): void {
    super.executeDeviceInfo(device);
    this.updateLoginBgView();
  }

  override switchAccount(): void {
    this.sendMsgToNative(PlatformConst.SWITCH_TYPE);
  }

  protected override payFor(product: ProductInfo, role: PayRoleInfo): void {
    this.setIsPaying(true);
    const payUrl = `${services().payScheme}${role.payUrl}/api.php/pf/vr/pay/`;
    this.sendPay(product, role, product.id, product.price, { payUrl });
  }

  protected override dataTypeOf(kind: ESubmitType): number {
    return kind;
  }

  protected override createTimeOf(seconds: number): number {
    return seconds;
  }
}
