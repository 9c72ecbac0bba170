import { embattleHelpType } from '../../../battle/formation/EmbattleConst';
import { SystemBaseWin } from '../../../core/views/SystemBaseWin';
import type { TabPage } from '../../../core/views/TabbedWin';
import type { Group } from '../../../engine/ui/Group';
import { EndlessTrialConst } from '../EndlessTrialConst';
import { EndlessTrialCtrl } from '../EndlessTrialCtrl';
import { EndlessTriaHelpMyUi } from './EndlessTriaHelpMyUi';
import { EndlessTriaHelpOtherUi } from './EndlessTriaHelpOtherUi';

const TITLES = ['支援我的', '我支援的'] as const;
const tabsFor = (mode: embattleHelpType): readonly TabPage[] => [
  { name: TITLES[0], page: EndlessTriaHelpOtherUi },
  { name: TITLES[1], page: EndlessTriaHelpMyUi, red: EndlessTrialConst.ENDLESS_TRIAL_SYSTEM_RED_DISPATCH_ + mode },
];

/** Heroes that friends lend each other for one of the modes. */
abstract class HelpWin extends SystemBaseWin {
  protected abstract readonly mode: embattleHelpType;

  constructor() {
    super();
    this.follow(EndlessTrialCtrl.getInstance());
    this.isMainDown = false;
    this.isTall = true;
    this.m_isCanSetName = true;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.contentGroup.addChild(this.resizeGroup);
    this.setTweenObject(this.contentGroup);
    EndlessTrialCtrl.getInstance().lent.mode = this.mode;
    this.openTabs(tabsFor(this.mode));
  }

  /** Pages grow with their frame. */
  protected override get pageHolder(): Group {
    return this.contentGroup;
  }
}

export class EndlessTriaHelpSystemUi extends HelpWin {
  protected readonly mode = embattleHelpType.emdless;
}

export class ExpeditionSupportUi extends HelpWin {
  protected readonly mode = embattleHelpType.expedition;
}
