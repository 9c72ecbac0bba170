import type { ButtonLook } from '../../engine/ui/Button';
import { PropsConst } from '../../player/items/PropsConst';
import type { PriceButton } from '../../player/widgets/PriceButton';

/** Looks disabled and can be tapped all the same: the player hears why nothing comes of it. */
export const refusing = (look: ButtonLook): ButtonLook => ({
  ...look,
  up: look.disabled,
  down: look.disabled,
  labelStyle: look.disabledLabelStyle,
});

/** The button says what a tap does, and before that what it costs. */
export function showCost(button: PriceButton, gold: number, words: string): void {
  if (gold) button.showPrice('tubiao_2', gold, PropsConst.BASE_ID_GOLD, words);
  else button.showWords(words);
}
