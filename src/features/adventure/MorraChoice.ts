import { group, image } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import { price } from '../../player/widgets/Price';

const MorraChoiceSkin = group({ centred: true, touchEnabled: true, touchChildren: false }, [
  image({ id: 'ground', source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
  image({ id: 'picture', horizontalCenter: 0, verticalCenter: -3 }),
  price({ id: 'cost', styleName: 'name', size: 23, horizontalCenter: 0, bottom: 12, visible: false }),
]);

/** A stake or a hand to choose: it has one picture before, and another afterwards. */
class MorraChoice extends skinned(Group, MorraChoiceSkin) {
  /** Plain and chosen. */
  pictures: readonly [string, string] = ['', ''];

  set isChosen(isChosen: boolean) {
    this.picture.source = this.pictures[Number(isChosen)];
    this.ground.source = isChosen ? 'row_paper_on' : 'row_paper';
  }

  ask(count: number, currency: number): void {
    this.cost.visible = true;
    this.cost.ask(count, currency);
    this.picture.verticalCenter = -18;
  }
}

export const morraChoice = element(MorraChoice);
