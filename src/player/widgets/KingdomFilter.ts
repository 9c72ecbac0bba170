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

/** Shows what one kingdom has, or all of them: `filter.whenChosen((realm) => …)`. */
export class KingdomFilter extends skinned(Group, KingdomFilterSkin) {
  /** By kingdom; the first stands for all. */
  readonly buttons = [this.item0, this.item1, this.item2, this.item3, this.item4];
  private chosenRealm = 0;
  private tell: ((realm: number) => void) | undefined;

  constructor() {
    super();
    this.buttons.forEach(({ btnGroup, typeImg }, realm) => {
      typeImg.source = HeroConst.HERO_BAR_TYPE_ICON_LIST[realm];
      CommonUtils.regUiClickEffect(btnGroup);
      btnGroup.addEventListener(Touch.tap, () => this.choose(realm));
    });
  }

  /** False where a kingdom must be chosen. */
  set hasAll(hasAll: boolean) {
    this.item0.visible = this.item0.includeInLayout = hasAll;
    this.chosenRealm = hasAll ? 0 : 1;
  }

  /** 0 stands for all. */
  get realm(): number {
    return this.chosenRealm;
  }

  /** Tells of the first one at once. */
  whenChosen(tell: (realm: number) => void): void {
    this.tell = tell;
    this.choose();
  }

  /** Without a kingdom the chosen one is asked for anew. */
  choose(realm = this.chosenRealm): void {
    this.chosenRealm = realm;
    this.buttons.forEach(({ selectImg }, i) => (selectImg.visible = i === realm));
    this.tell?.(realm);
  }
}

export const kingdomFilter = element(KingdomFilter);
