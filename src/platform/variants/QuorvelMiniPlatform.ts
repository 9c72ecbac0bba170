import { Schedule } from '../../core/Schedule';
import { storage } from '../../engine/io/storage';
import type { ProductInfo } from '../../common/global/GlobalCtrl';
import { gameSide } from '../gameSide';
import { ChannelPlatform } from './ChannelPlatform';
import { EPlatformId, ESubmitType, type PayRoleInfo } from '../PlatformConst';
import { services } from '../services';

const PAY_PAUSE = 1000;

const known = (value: string | undefined) => value || 'none';

/** The build that players get: the channel's login, payment and own look. */
export class QuorvelMiniPlatform extends ChannelPlatform {
  protected override readonly id = EPlatformId.QUORVEL_MINI_PF;
  protected override readonly loginPause = 2000;
  private payTimer = 0;

  protected override payFor(product: ProductInfo, role: PayRoleInfo): void {
    // Money must not go to the server that was only looked at.
    if (String(gameSide.role()?.zone_id || '') !== role.serverId) {
      this.refuse('区服支付失败，请稍后尝试或者重新登录');
      return;
    }
    this.setIsPaying(true);
    Schedule.getInstance().removeTimesCall(this.payTimer);
    this.payTimer = Schedule.getInstance().onceCall(PAY_PAUSE, this.executePfPay, this);
    super.payFor(product, role, this.isMappedChannel || this.isMapPay ? product.mapId : product.id);
  }

  protected override dataTypeOf(kind: ESubmitType): string {
    return kind === ESubmitType.service && this.isMappedChannel ? services().serviceDataType : super.dataTypeOf(kind);
  }

  protected override createTimeOf(seconds: number): string {
    return String(seconds * 1000);
  }

  override resetLoginRes(): void {
    this.setLoginBgName(null);
    this.setIsLogoAsync(false);
    this.setLogoName(services().logoName);
    this.setWarningInfo(services().warningInfos);
    this.updateLoginBgView();
  }

  override getAddContent(): string {
    const { m_deviceInfo: device } = this;
    const versions = `:bv=${known(storage.getItem('parentVer'))}&cV=${known(storage.getItem('curVersion'))}`;
    if (!device) return versions;
    return `${versions}&os=and-${known(device.deviceOS)}&nw=${known(device.connectWay)}&pn=${known(device.packageName)}`;
  }
}
