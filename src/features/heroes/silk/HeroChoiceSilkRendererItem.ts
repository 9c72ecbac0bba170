import { goldButton, group, image, label, panel } from '../../../core/kit/elements';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import { Touch } from '../../../engine/events/TouchEvent';
import { skinned } from '../../../engine/ui/skin';
import { ESilkPage, type SilkChoiceEntry } from '../../../player/gear/silkRecords';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { SlotRenderer } from '../../../player/widgets/SlotRenderer';
import { showSilkRow, silkRow } from './silkRow';

const HeroChoiceSilkItemSkin = group({ width: 628, height: 164 }, [
  group({ width: 628, height: 152 }, [
    panel({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
    ...silkRow(290),
    image({ id: 'usableImg', source: 'badge_usable', x: 10, y: 10 }),
    goldButton({ id: 'btn', width: 158, height: 72, right: 16, verticalCenter: 0 }),
    label({
      id: 'heroLabel',
      styleName: 'bodySmall',
      align: 'center',
      wraps: false,
      fits: true,
      right: 16,
      y: 114,
      width: 158,
      height: 28,
    }),
  ]),
]);

/** A silk bag that a hero could wear, from the bag or from another hero. */
export class HeroChoiceSilkRendererItem extends skinned(SlotRenderer<SilkChoiceEntry>, HeroChoiceSilkItemSkin) {
  constructor() {
    super();
    CommonUtils.regUiClickEffect(this.btn);
    this.btn.addEventListener(Touch.tap, () => this.data && HeroCtrl.getInstance().silks.take(this.data));
  }

  protected override dataChanged(): void {
    const { data: entry } = this;
    if (!entry) return;
    showSilkRow(this, this.slot, entry.silk_base_id, entry.silk_desc);
    this.usableImg.visible = entry.is_usable;
    const isWorn = entry.pageIndex === ESilkPage.worn;
    this.btn.label = isWorn ? '抢来穿' : '穿 戴';
    this.btn.verticalCenter = isWorn ? -14 : 0;
    this.heroLabel.text = isWorn ? entry.hero_name : '';
  }
}
