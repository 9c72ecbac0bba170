import { buttonLooks } from '../../core/kit/buttonLooks';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import type { PriceButton } from '../../player/widgets/PriceButton';

const ENOUGH = { gold: '#4a1f0a', other: '#fff4d8' };
const SHORT = { gold: '#c01208', other: '#ffb09a' };

/** The button says what a tap does, and before that what it costs: in red where the player can't pay it. */
export function showCost(button: PriceButton, gold: number, words: string): void {
  if (!gold) {
    button.showWords(words);
    return;
  }
  const colours = (RoleCtrl.getInstance().getRoleInfo()?.gold ?? 0) >= gold ? ENOUGH : SHORT;
  button.showPrice('tubiao_2', `${gold} ${words}`);
  button.priceLabel.colour = colours[button.look === buttonLooks.gold ? 'gold' : 'other'];
}
