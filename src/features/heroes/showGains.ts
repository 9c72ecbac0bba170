import { AttrNameConst } from '../../common/global/AttrNameConst';
import type { ViewUiBase } from '../../core/views/ViewUiBase';
import { HeroConst } from '../../player/heroes/HeroConst';
import type { HeroRecord } from '../../player/heroes/HeroRecord';

/** The main attributes float over the hero as far as they have changed. Pages that aren't seen may still show somebody else. */
export function showGains(page: ViewUiBase, before: HeroRecord, now: HeroRecord): void {
  const valueOf = ({ attr_list }: HeroRecord, attr: number) => attr_list.find(({ key }) => key === attr)?.value ?? 0;
  const gains = AttrNameConst.ATTR_POS_INDEX.map((key) => ({ key, value: valueOf(now, key) - valueOf(before, key) })).filter(
    ({ value }) => value !== 0,
  );
  if (gains.length && page.visible) page.sendViewEvent(HeroConst.SHOW_HERO_UP_ATTR_GROUP, gains);
}
