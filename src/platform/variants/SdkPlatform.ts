import { CommonUtils } from '../../core/utils/CommonUtils';
import { parseObject } from '../../core/utils/parseObject';
import { digest } from '../../engine/io/encode';
import { storage } from '../../engine/io/storage';
import { Http } from '../../net/Http';
import { GlobalCtrl, type ProductInfo } from '../../common/global/GlobalCtrl';
import { BasePlatform } from './BasePlatform';
import { LoginCtrl } from '../LoginCtrl';
import {
  type DeviceInfo,
  type EPlatformId,
  type ESubmitType,
  type EVrNewStep,
  type LoginMsgData,
  type PayRoleInfo,
  PlatformConst,
  type RoleReportInfo,
} from '../PlatformConst';
import { ofPlatform, query, services } from '../services';

const TRIES = 3;
/** Set on the device once the report has arrived. */
export const ACTIVE_KEY = 'isActive';
const REPORTED = 'true';

/** Builds in the app shell, where an SDK logs the player in and takes the money. */
export abstract class SdkPlatform extends BasePlatform {
  /** How the reports name the platform, and whose address they go to. */
  protected abstract readonly reportName: string;
  protected abstract readonly reportAddress: EPlatformId;

  /** The channel of a device that is reported for the first time. */
  protected abstract channelNameOf(device: DeviceInfo): string;

  override executePfLogin(account: LoginMsgData): boolean {
    if (!account.isSuccess) {
      this.refuse('登录失败，请重新登录');
      return false;
    }
    return super.executePfLogin(account);
  }

  override quit(): void {
    this.sendMsgToNative(PlatformConst.QUIT_TYPE);
  }

  // ---- Reports of devices and new players

  override activeDevice(): void {
    this.sendMsgToNative(PlatformConst.ACTIVE_DEVICE_TYPE);
  }

  override executeActiveDevice(device: DeviceInfo): void {
    this.report('/device/activation?', device, this.channelNameOf(device), {}, ACTIVE_KEY);
  }

  override uploadNewPlayerGuide(step: EVrNewStep): void {
    const { m_deviceInfo: device } = this;
    if (device && !storage.getItem(String(step))) this.report('/entry/step?', device, device.channelId, { step }, String(step));
  }

  /** The key stays on the device, so that it is reported once. */
  private report(path: string, device: DeviceInfo, channel_name: string, more: { step?: number }, key: string): void {
    const base = ofPlatform(services().uploadUrlGroup, this.reportAddress);
    if (!base) return;
    const date_time = CommonUtils.timeLayout(Math.floor(Date.now() / 1000));
    const values = query({
      device_id: device.deviceNum,
      device_type: device.deviceType,
      os: device.deviceOS,
      carrier: device.telephoneNet,
      network_type: device.connectWay,
      resolution: device.stageSize,
      product_name: PlatformConst.VR_GAME_NAME,
      platform_name: this.reportName,
      channel_name,
      ip: device.ipAddress,
      date_time,
      sign: this.getUploadSign(date_time),
      ...more,
    });
    Http.getInstance().httpGet(base + path + values, TRIES, (text) => {
      if (parseObject(text)?.success) storage.setItem(key, REPORTED);
    });
  }

  getUploadSign(date: string): string {
    return digest(PlatformConst.VR_GAME_NAME + date + services().VR_UPLOAD_KEY);
  }

  // ---- Payment

  override pay(productId: number): void {
    const product = GlobalCtrl.getInstance().getProductInfo(productId);
    const role = LoginCtrl.getInstance().getPayRoleInfo();
    if (product && role) this.payFor(product, role);
  }

  protected abstract payFor(product: ProductInfo, role: PayRoleInfo): void;

  /** `productId` and `price` as this platform counts them, then what only it wants to know. */
  protected sendPay(
    product: ProductInfo,
    role: PayRoleInfo,
    productId: string,
    price: number,
    more: { extension: string } | { payUrl: string },
  ): void {
    this.sendMsgToNative(PlatformConst.PAY_TYPE, {
      productId,
      productName: product.name,
      productDesc: product.describe,
      price,
      serverID: role.serverId,
      serverName: role.serverName,
      roleID: role.roleId,
      roleName: role.roleName,
      roleLevel: role.roleLv,
      vip: role.roleVip,
      ...more,
    });
  }

  // ---- Reports of the role

  protected abstract dataTypeOf(kind: ESubmitType): string | number;
  protected abstract createTimeOf(seconds: number): string | number;

  override submitRoleInfo(kind: ESubmitType, report: RoleReportInfo): void {
    this.sendMsgToNative(PlatformConst.SUBMIT_TYPE, {
      dataType: this.dataTypeOf(kind),
      serverID: report.serverId,
      serverName: report.serverName,
      roleID: report.roleId,
      roleName: report.roleName,
      roleLevel: report.roleLv,
      vipLevel: report.roleVip,
      roleCTime: this.createTimeOf(report.roleCreateTime),
    });
  }
}
