import { group, image, label, progressBar, redDot, remoteIcon } from '../../core/kit/elements';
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
      group({ id: 'effectGroup', x: full.width / 2, y: full.height / 2 }),
      image({ id: 'shangzhenzhong', source: 'badge_lineup', x: 112, y: 40, visible: false }),
      image({ id: 'yuanzhu', source: 'badge_assist', x: 112, y: 40, visible: false }),
      image({ id: 'excuteGroup', source: 'badge_away', x: 112, y: 40, visible: false }),
      image({ id: 'lockGroup', source: 'lock', x: 52, y: 78, visible: false }),
      image({ id: 'dieGroup', source: 'stamp_dead', horizontalCenter: 0, y: 84, visible: false }),
      redDot({ id: 'redImg', x: 140, y: -6 }),
    ]),
    image({ id: 'gouGroup', source: 'gou', horizontalCenter: 0, y: 70, visible: false }),
  ]),
]);

/** The place for a hero's card. A `HeroItemSlot` fills it. */
export class HeroCard extends skinned(Cell, HeroItemSlotSkin) {}

export const heroCard = element(HeroCard);

const HeroItemBarSkin = group({ width: full.width, height: full.height + 32 }, [
  group({ id: 'group', width: full.width, height: full.height + 32 }, [
    heroCard({ id: 'goodsItem' }),
    progressBar({ id: 'progress', x: 4, y: full.height + 6, width: full.width - 8, height: 24, visible: false }),
    label({
      id: 'progressLabel',
      styleName: 'count',
      size: 18,
      align: 'center',
      x: 4,
      y: full.height + 6,
      width: full.width - 8,
      visible: false,
    }),
    redDot({ id: 'red', x: full.width - 20, y: -6 }),
  ]),
]);

/** The place for a hero's card with a bar below it. A `HeroItemBarSlot` fills it. */
export class HeroBarCard extends skinned(Cell, HeroItemBarSkin) {}

export const heroBarCard = element(HeroBarCard);
