import { group, image, remoteIcon } from '../../core/kit/elements';
import { ResMgr } from '../../core/resources/ResMgr';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { skillData } from '../../common/tables/battleTables';
import { Touch } from '../../engine/events/TouchEvent';
import { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';
import { TipsCtrl } from '../tips/TipsCtrl';
import { HeroConst } from './HeroConst';

const SIZE = 108;

const HeroSkillItemSkin = group({ width: SIZE, height: SIZE }, [
  group({ id: 'itemGroup', width: SIZE, height: SIZE, centred: true, touchEnabled: true }, [
    remoteIcon({ id: 'iconImg', width: SIZE, height: SIZE }),
    image({ id: 'skillTypeImage', x: 74, y: 74, visible: false }),
  ]),
]);

/** A skill's picture with the mark of its kind. A tap says what the skill does. */
export class HeroSkillSlot extends skinned(Group, HeroSkillItemSkin) {
  skill_data = 0;

  constructor(noClick = false) {
    super();
    if (noClick) return;
    CommonUtils.regUiClickEffect(this.itemGroup, CommonUtils.scaleValue);
    this.itemGroup.addEventListener(Touch.tap, () => TipsCtrl.getInstance().showSkillTips(this.skill_data));
  }

  setData(skillId: number): void {
    this.skill_data = skillId;
    const skill = ResMgr.getInstance().getTable(skillData)?.skillData[skillId];
    this.iconImg.icon = skill ? `skill/${skill.icon}.png` : '';
    const badge = HeroConst.HERO_SKILL_TYPE_LIST[skill?.type ?? 0];
    this.skillTypeImage.source = badge;
    this.skillTypeImage.visible = Boolean(badge);
  }
}
