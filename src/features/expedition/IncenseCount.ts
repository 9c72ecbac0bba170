import { group, image, label } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { ExpeditionCtrl } from './ExpeditionCtrl';

const IncenseSkin = group({ height: 42, layout: row({ gap: 6, align: 'middle' }) }, [
  image({ source: 'hscb_incense' }),
  label({ styleName: 'body', text: '香火' }),
  label({ id: 'countLab', styleName: 'numberOnPaper' }),
]);

/** What the player has for prayers today. */
export class IncenseCount extends skinned(Group, IncenseSkin) {
  private get count(): number {
    return ExpeditionCtrl.getInstance().getCurlModel().scmd11041_data?.incense ?? 0;
  }

  /** No prayer can be paid. */
  get isShort(): boolean {
    return this.count === 0;
  }

  show(): void {
    this.countLab.text = this.count;
  }
}

export const incense = element(IncenseCount);
