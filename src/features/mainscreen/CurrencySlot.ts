import { button, element, group, image, label, redDot } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';

const CurrencySlotSkin = group({ width: 182, height: 44 }, [
  image({ source: 'coin_bar', left: 8, right: 0, top: 2 }),
  image({ id: 'iconImg', x: 0, y: -2 }),
  label({
    id: 'countLabel',
    styleName: 'number',
    align: 'right',
    verticalAlign: 'middle',
    fits: true,
    x: 50,
    y: 6,
    width: 92,
    height: 32,
  }),
  button({ id: 'addBtn', look: { up: 'btn_add_small' }, x: 146, y: 7, width: 30, height: 30, touchMargin: 18 }),
  redDot({ id: 'redImg', x: 162, y: -4 }),
]);

/** A currency in the top bar: its icon, how much the player has, and the way to more. */
export class CurrencySlot extends skinned(Group, CurrencySlotSkin) {}

export const currencySlot = element(CurrencySlot);
