import { group } from '../../core/kit/elements';
import { fitScenery, scenery, showScenery } from '../../core/kit/scenery';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import { CAMP } from './GuildCtrl';

/** The guild's camp above the river; on taller screens it goes on above and below. */
export class Camp extends skinned(Group, group({ left: 0, right: 0, top: 0, bottom: 0, touchEnabled: false }, [...scenery])) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    showScenery(this, CAMP.middle, CAMP.above, CAMP.below);
    this.fit();
  }

  fit(): void {
    fitScenery(this);
  }
}

export const camp = element(Camp);
