import { goldButton, group, image } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { price } from '../../player/widgets/Price';
import { TICKET } from './ArenaConst';

const SIZE = { width: 200, height: 72 };

const ChallengeButtonSkin = group(SIZE, [
  goldButton({ id: 'freeBtn', ...SIZE }),
  group(
    { id: 'costGroup', horizontalCenter: 0, y: 11, height: 44, touchEnabled: false, layout: row({ gap: 6, align: 'middle' }) },
    [image({ source: 'lt_ticket', width: 44, height: 44 }), price({ id: 'costLabel', styleName: 'buttonGold' })],
  ),
]);

/** Says what a challenge costs: nothing, or a ticket. */
export class ChallengeButton extends skinned(Group, ChallengeButtonSkin) {
  constructor() {
    super();
    this.costLabel.ask(1, TICKET);
    this.freeBtn.refusedWhen = () => this.costLabel.isShort;
    this.isFree = true;
  }

  set isFree(isFree: boolean) {
    this.freeBtn.label = isFree ? '免费挑战' : '';
    this.costGroup.visible = !isFree;
  }
}

export const challengeButton = element(ChallengeButton, { centred: true });
