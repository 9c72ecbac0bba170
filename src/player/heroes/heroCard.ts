import { group, image, label, remoteIcon } from '../../core/kit/elements';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { Cell } from '../widgets/Cell';

const full = { width: 160, height: 224 };

const HeroItemSlotSkin = group(full, [
  group({ id: 'itemGroup', ...full, centred: true }, [
    group({ id: 'upGroup', ...full, touchEnabled: true }, [
      image({ source: 'sz_bg_kkp' }),
      remoteIcon({ id: 'iconImg', ...full }),
      image({ id: 'bgImg', source: 'sys_bg_wujiang1' }),
      group({ id: 'realmGroup', x: 9, y: 9 }, [image({ id: 'typeImg' })]),
      group({ id: 'numGroup', x: 82, y: 9, width: 68, height: 28 }, [
        label({ id: 'goodNum', styleName: 'count', align: 'right', wraps: false, fits: true, width: 68, height: 28 }),
      ]),
      group({ id: 'starGroup', x: 10, y: 160, width: 140, height: 22, layout: row({ gap: -1, justify: 'middle' }) }),
      image({ id: 'starBg', source: 'shade_round', x: 48, y: 160 }),
      image({ id: 'tenStar', source: 'sys_icon_star3', x: 59, y: 146 }),
      label({
        id: 'nameLabel',
        styleName: 'nameOnPicture',
        size: 22,
        align: 'center',
        wraps: false,
        fits: true,
        x: 12,
        y: 182,
        width: 136,
        height: 30,
      }),
    ]),
  ]),
]);

/** The place for a hero's card. A `HeroItemSlot` fills it. */
export class HeroCard extends skinned(Cell, HeroItemSlotSkin) {}

export const heroCard = element(HeroCard);
