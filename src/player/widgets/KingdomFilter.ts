import { group } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { HeroConst } from '../heroes/HeroConst';
import { kingdomButton } from './KingdomButton';

const KingdomFilterSkin = group({ layout: row() }, [
  kingdomButton({ id: 'item0' }),
  kingdomButton({ id: 'item1' }),
  kingdomButton({ id: 'item2' }),
  kingdomButton({ id: 'item3' }),
  kingdomButton({ id: 'item4' }),
]);

/** Shows what one kingdom has, or all of them. */
export class KingdomFilter extends skinned(Group, KingdomFilterSkin) {
  private readonly kingdoms = [this.item0, this.item1, this.item2, this.item3, this.item4];
  private selectRadioKey = 0;
  chosen: ((realm: number) => void) | undefined;

  constructor() {
    super();
    this.kingdoms.forEach(({ btnGroup, typeImg }, realm) => {
      typeImg.source = HeroConst.HERO_BAR_TYPE_ICON_LIST[realm];
      CommonUtils.regUiClickEffect(btnGroup);
      btnGroup.addEventListener(Touch.tap, () => this.choose(realm));
    });
  }

  /** 0 stands for all. Without a kingdom the chosen one is asked for anew. */
  choose(realm = this.selectRadioKey): void {
    this.selectRadioKey = realm;
    this.kingdoms.forEach(({ selectImg }, i) => (selectImg.visible = i === realm));
    this.chosen?.(realm);
  }
}

export const kingdomFilter = element(KingdomFilter);
