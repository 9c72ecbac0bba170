import { buttonLooks } from '../../core/kit/buttonLooks';
import { group, image, label } from '../../core/kit/elements';
import { Button } from '../../engine/ui/Button';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { price } from './Price';

const ICON = 40;
const words = { styleName: 'buttonJade', letterSpacing: 1 };

const PriceButtonSkin = element(Button)({ look: buttonLooks.jade }, [
  group({ id: 'priceGroup', centred: true, horizontalCenter: 0, verticalCenter: -3, layout: row({ gap: 4, align: 'middle' }) }, [
    image({ id: 'priceImg', width: ICON, height: ICON }),
    price({ id: 'priceLabel', ...words }),
    label({ id: 'wordLabel', ...words }),
  ]),
]);

/** A button that says what a tap on it costs, and looks disabled while the player can't pay that. */
export class PriceButton extends skinned(Button, PriceButtonSkin) {
  constructor() {
    super();
    this.priceGroup.touchEnabled = this.priceGroup.touchChildren = false;
    this.refusedWhen = () => this.priceLabel.isShort;
  }

  /** A long price shrinks between the ornaments at both ends. */
  protected override arrange(width: number, height: number): void {
    const room = width - 2 * (this.look.labelMargin ?? 0);
    this.priceGroup.scale = Math.min(room / this.priceGroup.width, 1);
    super.arrange(width, height);
  }

  /** `word` tells what it is for. */
  showPrice(icon: string, count: number, baseId: number, word = ''): void {
    this.priceImg.source = icon;
    this.priceLabel.ask(count, baseId);
    this.wordLabel.text = word;
    for (const part of [this.priceLabel, this.wordLabel]) part.styleName = this.look.labelStyle ?? words.styleName;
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
