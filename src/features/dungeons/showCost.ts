import { PropsConst } from '../../player/items/PropsConst';
import type { PriceButton } from '../../player/widgets/PriceButton';

/** The button says what a tap does, and before that what it costs. */
export function showCost(button: PriceButton, gold: number, words: string): void {
  if (gold) button.showPrice('tubiao_2', gold, PropsConst.BASE_ID_GOLD, words);
  else button.showWords(words);
}
