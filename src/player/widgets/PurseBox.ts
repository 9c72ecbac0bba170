/*
 * Shows the picture of a currency with the amount the player owns, and a plus button that opens
 * the ways to get more. The owner calls show to choose the currency; from then on the box recounts
 * by itself whenever the role model tells of a change. It listens only while it is on the stage,
 * and every path to the text goes through count.
 */
import { GlobalConst } from '../../common/global/GlobalConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { button, group, image, label } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import { GetWayCtrl } from '../getway/GetWayCtrl';
import { PropsCtrl } from '../items/PropsCtrl';
import { RoleCtrl } from '../role/RoleCtrl';

const HEIGHT = 46;

const PurseBoxSkin = group({ width: 204, height: HEIGHT }, [
  image({ source: 'input_lacquer', left: 0, right: 0, top: 0, bottom: 0 }),
  image({ id: 'moneyImg', x: 6, y: 2, width: 42, height: 42 }),
  label({
    id: 'moneyLabel',
    styleName: 'number',
    align: 'center',
    fits: true,
    wraps: false,
    left: 50,
    right: 48,
    y: 8,
    height: 32,
  }),
  button({ id: 'addBtn', look: { up: 'btn_plus' }, right: 0, width: HEIGHT, height: HEIGHT, touchMargin: 14 }),
]);

/** What the player has of a currency, as it is now, and the way to more of it. */
export class PurseBox extends skinned(Group, PurseBoxSkin) {
  /**
   * Stays 0 until show is called, and a box that is put on the stage before that already counts
   * with it.
   */
  private baseId = 0;

  constructor() {
    super();
    CommonUtils.regUiClickEffect(this.addBtn);
    // The id is read at the tap, not here, so one listener serves whatever currency show has set
    // last.
    this.addBtn.addEventListener(Touch.tap, () => GetWayCtrl.getInstance().showGetWayUi(this.baseId));
  }

  /** `currency` is how prices call it. */
  show(baseId: number, currency: string): void {
    // Has to be set before count, which reads it from the field.
    this.baseId = baseId;
    this.moneyImg.source = GlobalCtrl.getInstance().getAssetsImgByLabel(currency);
    this.count();
  }

  /**
   * Asks for the whole amount anew each time and takes nothing from the event, so extra calls do
   * no harm.
   */
  private count(): void {
    this.moneyLabel.text = PropsCtrl.getInstance().ownedNum(this.baseId);
  }

  protected override addedToStage(): void {
    super.addedToStage();
    const role = RoleCtrl.getInstance().getCurlModel();
    role.addEventListener(GlobalConst.update_role_attribute, this.count, this);
    role.addEventListener(GlobalConst.update_role_data, this.count, this);
    // Changes made while the box was off the stage weren't heard, so the text may be out of date
    // by now.
    this.count();
  }

  /**
   * Mirrors addedToStage with the same events, method and context. An event added there must be
   * taken off here too, or the role model would go on calling a box that has left the stage.
   */
  protected override removedFromStage(): void {
    super.removedFromStage();
    const role = RoleCtrl.getInstance().getCurlModel();
    role.removeEventListener(GlobalConst.update_role_attribute, this.count, this);
    role.removeEventListener(GlobalConst.update_role_data, this.count, this);
  }
}

export const purseBox = element(PurseBox);
