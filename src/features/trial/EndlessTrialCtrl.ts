import { CtrlBase } from '../../core/CtrlBase';
import { ModelBase } from '../../core/ModelBase';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { type DescSection, EndlessTrialConst } from './EndlessTrialConst';

/** The endless trial, whose rules window serves every feature. */
export class EndlessTrialCtrl extends CtrlBase {
  private static gEndlessTrialCtrl: EndlessTrialCtrl | undefined;

  static getInstance(): EndlessTrialCtrl {
    return (this.gEndlessTrialCtrl ??= new EndlessTrialCtrl());
  }

  protected override m_curModel = new ModelBase();

  /** Shows the rules of any feature. */
  openEndlessTrialDescUi(sections: readonly DescSection[]): void {
    const tell = () => this.sendEvent(EndlessTrialConst.SET_ENDLESS_TRIAL_DESC_UI_DATA, sections);
    ViewMgr.getInstance().showView(ViewConst.endlessTrialDescUi, [], tell);
  }

  /** The window closes itself. */
  closeEndlessTrialDescUi(): void {}
}
