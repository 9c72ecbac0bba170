import { GlobalConst } from '../../common/global/GlobalConst';
import { getTarget, type GuideStep } from '../../core/views/GuideStep';
import type { Node } from '../../engine/display/Node';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { ExperienceConst } from './ExperienceConst';
import { ExperienceCtrl } from './ExperienceCtrl';
import { hubRow } from './hubRow';
import { HubUi } from '../../player/widgets/HubUi';

const HEIGHT = 184;
/** With whose rows steps of the tutorial begin. */
const GUIDED = ['DailyDongeon', 'RunningManUi'];

const ExperienceItemRenderer = hubRow({
  folder: 'experience',
  height: HEIGHT,
  hasResetText: true,
  dotOf: ({ type }) => ExperienceConst.EXPERIENCE_SYSTEM_RED_ITEM_ + type,
  tapped: (entry) => ExperienceCtrl.getInstance().clickItem(entry),
});

/** The trials in the bottom bar: what players do every day. */
export class ExperienceUi extends HubUi {
  protected readonly room = { modes: 5, height: HEIGHT, top: 120, bottom: 172 };

  constructor() {
    super();
    this.follow(ExperienceCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.itemRenderer = ExperienceItemRenderer;
    this.addDataEventListener(ExperienceConst.SET_EXPERIENCE_DATA, this.show, this);
    this.hear(RoleCtrl.getInstance(), GlobalConst.update_role_attribute, (field) => {
      if (field === 'lev') this.show(ExperienceCtrl.getInstance().getLiLianDataList());
    });
  }

  override guideTarget(step: GuideStep): Node | undefined {
    const row = GUIDED.findIndex((name) => step.targetPath.startsWith(name));
    return row < 0 ? super.guideTarget(step) : getTarget(step, this.itemList.getRenderer(row), true);
  }
}
