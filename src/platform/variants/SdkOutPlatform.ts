import { ChannelPlatform } from './ChannelPlatform';
import { EPlatformId } from '../PlatformConst';

/** The channel's login set up for tests: it plays on the servers of the built-in list. */
export class SdkOutPlatform extends ChannelPlatform {
  protected override readonly id = EPlatformId.SDK_OUT_PF;
  protected override readonly loginPause = 4000;

  protected override createTimeOf(seconds: number): string {
    return String(seconds);
  }
}
