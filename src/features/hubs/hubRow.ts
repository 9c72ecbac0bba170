import { group, image, label, redDot, remoteIcon } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { HUB_WIDTH } from '../../player/widgets/hubRoom';
import { type HubEntry, levelText } from './hubEntries';

/** What a hub does with its modes. */
interface Hub {
  /** Where the modes' pictures lie below the icons' folder, and how high they are. */
  folder: string;
  height: number;
  hasResetText?: boolean;
  /** The dot of a mode that is open. */
  dotOf(entry: HubEntry): string;
  tapped(entry: HubEntry): void;
}

/** The row of a hub's list: a mode as a wide picture, grey until the player's level opens it. */
export function hubRow({ folder, height, hasResetText, dotOf, tapped }: Hub) {
  const size = { width: HUB_WIDTH, height };
  const skin = group(size, [
    group({ id: 'itemGroup', ...size, centred: true, touchEnabled: true }, [
      remoteIcon({ id: 'bgImg', ...size }),
      group({ id: 'signGroup', ...size, visible: false }, [
        label({ id: 'timeLabel', styleName: 'nameOnPicture', size: 19, x: 44, bottom: 22 }),
        group({ id: 'lockGroup', right: 24, top: 22, height: 40, visible: false }, [
          image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
          label({ id: 'openLevLabel', styleName: 'nameOnDark', size: 21, x: 18, y: 5 }),
        ]),
        redDot({ id: 'redImg', right: -4, top: -4 }),
      ]),
    ]),
  ]);
  return class extends skinned(ItemRenderer<HubEntry>, skin) {
    constructor() {
      super();
      CommonUtils.regUiClickEffect(this.itemGroup, CommonUtils.scaleValue);
      this.itemGroup.addEventListener(Touch.tap, () => this.data && tapped(this.data));
      // On a slow line words and dots would hang in the air.
      this.bgImg.whenArrived = () => (this.signGroup.visible = true);
    }

    protected override dataChanged(): void {
      const { data } = this;
      if (!data) return;
      const { bgImg, desc, lev, isOpen } = data;
      this.bgImg.icon = `${folder}/${bgImg}.png`;
      this.timeLabel.text = hasResetText ? desc : '';
      this.openLevLabel.text = levelText(lev);
      this.lockGroup.width = this.openLevLabel.width + 36;
      this.lockGroup.visible = !isOpen;
      for (const part of [this.bgImg, this.timeLabel]) CommonUtils.setComponentGray(part, isOpen);
      this.redImg.follows = isOpen ? dotOf(data) : '';
      if (!isOpen) this.redImg.visible = false;
    }
  };
}
