import type { ProductInfo } from '../../player/global/GlobalCtrl';
import { ChannelPlatform } from './ChannelPlatform';
import { EPlatformId, type PayRoleInfo } from '../PlatformConst';

const CENTS = 100;

/** The channel's login set up for tests: it plays on the servers of the built-in list. */
export class SdkOutPlatform extends ChannelPlatform {
  protected override readonly id = EPlatformId.SDK_OUT_PF;
  protected override readonly loginPause = 4000;

  protected override payFor(product: ProductInfo, role: PayRoleInfo): void {
    const price = CENTS * product.price;
    this.sendPay(product, role, product.id, price, { extension: this.extensionOf(product, price) });
  }

  protected override createTimeOf(seconds: number): string {
    return String(seconds);
  }
}
