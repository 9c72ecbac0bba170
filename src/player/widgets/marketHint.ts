import { group, jadeButton, label } from '../../core/kit/elements';
import { column } from '../../engine/ui/layouts';

/** In place of an empty list: what is missing, and the way to where it is sold. */
export const marketHint = (missing: string, market: string) =>
  group({ id: 'gotoGroup', horizontalCenter: 0, y: 420, layout: column({ gap: 20, align: 'middle' }), visible: false }, [
    label({ text: missing }),
    jadeButton({ id: 'gotoTxt', label: market, width: 280 }),
  ]);
