import { buttonLooks } from '../../core/kit/buttonLooks';
import { group, image, jadeButton, label } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import { heroHeadSlot } from '../../battle/results/HeroHeadSlot';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { AdventureCtrl } from './AdventureCtrl';
import type { AnswerOption } from './encounterRecords';

export enum EMark {
  wrong,
  right,
  none,
}

const WIDTH = 146;
const MARKS = ['sys_icon_xzx', 'sys_icon_xztb'];

const AdventureAnswerItemSkin = group({ width: WIDTH, height: 236 }, [
  label({ id: 'nameLabel', styleName: 'name', align: 'center', fits: true, wraps: false, width: WIDTH, height: 32 }),
  heroHeadSlot({ id: 'head', x: 16, y: 36 }),
  image({ id: 'statusImg', x: 92, y: 108, width: 48, height: 48, visible: false }),
  jadeButton({ id: 'btn', look: buttonLooks.jadeSmall, x: 0, y: 162, width: WIDTH, height: 60, touchMargin: 6 }),
]);

/** A hero who may be the answer. */
export class AdventureAnswerItemSlot extends skinned(Group, AdventureAnswerItemSkin) {
  private itemData: AnswerOption | undefined;

  constructor() {
    super();
    this.head.setLevVisible(false);
    CommonUtils.regUiClickEffect(this.btn);
    this.btn.addEventListener(Touch.tap, () => {
      const { grid_id, index } = this.itemData ?? {};
      if (grid_id && index) AdventureCtrl.getInstance().encounters.send11070(grid_id, index);
    });
  }

  updateData(option: AnswerOption): void {
    this.itemData = option;
    this.setStatus(EMark.none);
    const baseId = Number(option.base_id);
    const hero = HeroCtrl.getInstance().getHeroBaseByBaseId(baseId);
    this.nameLabel.text = hero?.name ?? '';
    this.head.updateData({ iconId: baseId, quality: hero?.star ?? 1, level: 1 });
    this.btn.label = `选${'ABCD'[option.index - 1]}`;
  }

  setStatus(mark: EMark): void {
    this.statusImg.visible = mark !== EMark.none;
    if (this.statusImg.visible) this.statusImg.source = MARKS[mark];
  }
}

export const answerItem = element(AdventureAnswerItemSlot);
