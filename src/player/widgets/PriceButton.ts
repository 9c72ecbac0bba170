import { buttonLooks } from '../../core/kit/buttonLooks';
import { group, label, remoteIcon } from '../../core/kit/elements';
import { Button } from '../../engine/ui/Button';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';

const ICON = 40;

const PriceButtonSkin = element(Button)({ look: buttonLooks.jade }, [
  group({ id: 'priceGroup', horizontalCenter: 0, verticalCenter: -3, layout: row({ gap: 4, align: 'middle' }) }, [
    remoteIcon({ id: 'priceImg', width: ICON, height: ICON }),
    label({ id: 'priceLabel', styleName: 'buttonJade', letterSpacing: 1 }),
  ]),
]);

/** A button that says what a tap on it costs. */
export class PriceButton extends skinned(Button, PriceButtonSkin) {
  constructor() {
    super();
    this.priceGroup.touchEnabled = this.priceGroup.touchChildren = false;
  }

  /** The icon is a picture of the interface; goods have theirs in `priceImg.icon`. */
  showPrice(icon: string, words: string): void {
    this.priceImg.source = icon;
    this.priceLabel.text = words;
    this.priceLabel.styleName = this.look.labelStyle ?? 'buttonJade';
    this.priceGroup.visible = true;
    this.label = '';
  }

  /** In place of a price. */
  showWords(words: string): void {
    this.priceGroup.visible = false;
    this.label = words;
  }
}

export const priceButton = element(PriceButton, { centred: true, width: 200, height: 72 });
