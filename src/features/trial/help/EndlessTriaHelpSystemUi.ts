import { embattleHelpType } from '../../../battle/formation/EmbattleConst';
import { SystemBaseWin } from '../../../core/views/SystemBaseWin';
import type { TabPage } from '../../../core/views/TabbedWin';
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
    this.openTabs(tabsFor(this.mode));
  }

  /** After a lost connection the lists of both modes have come, one after the other. */
  override showAnew(): void {
    super.showAnew();
    EndlessTrialCtrl.getInstance().send14020(this.mode);
  }
}

export class EndlessTriaHelpSystemUi extends HelpWin {
  protected readonly mode = embattleHelpType.emdless;
}

export class ExpeditionSupportUi extends HelpWin {
  protected readonly mode = embattleHelpType.expedition;
}
