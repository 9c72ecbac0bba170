import { Schedule } from '../../core/Schedule';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import type { GodAnimalCtrl } from './GodAnimalCtrl';
import { GodAnimalConst } from './GodAnimalConst';

const PICTURES = ['godAnimal.json', ...['', '_shang', '_xia'].map((part) => `godAnimal/ss_bg_cq${part}.jpg`)];

/** From the burst to what was found. Milliseconds. */
export const SHOW_TIME = 900;

/** The search for artifacts: what is left of the day's, and which of four is looked for. */
export class ArtifactSearch {
  scmd31401Data: Received<31401> | undefined;
  select_lotto_type = 1;
  private timer = 0;

  constructor(private readonly artifacts: GodAnimalCtrl) {}

  clear(): void {
    this.scmd31401Data = undefined;
    this.select_lotto_type = 1;
    Schedule.getInstance().removeTimesCall(this.timer);
  }

  showGodAnimalLottoUi(): void {
    ViewMgr.getInstance().showView(ViewConst.godAnimalLottoUi, PICTURES);
  }

  showGodAnimalLottoRewardUi(): void {
    ViewMgr.getInstance().showView(ViewConst.godAnimalLottoRewardUi);
  }

  showGodAnimalLottoShopUi(): void {
    ViewMgr.getInstance().showView(ViewConst.godAnimalLottoShopUi);
  }

  send31401(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S31401, {});
  }

  on31401(state: Received<31401>): void {
    this.scmd31401Data = state;
    this.artifacts.dots.setSxRed(state.left_free_times > 0);
    this.artifacts.sendEvent(GodAnimalConst.SCMD_31401);
  }

  send31402(times: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S31402, { type: this.select_lotto_type, times });
  }

  on31402(found: Received<31402>): void {
    if (!this.scmd31401Data) return;
    const { left_free_times, next_free_time, left_buy_times } = found;
    Object.assign(this.scmd31401Data, { left_free_times, next_free_time, left_buy_times });
    this.artifacts.dots.setSxRed(left_free_times > 0);
    this.artifacts.sendEvent(GodAnimalConst.SCMD_31402);
    this.timer = Schedule.getInstance().onceCall(SHOW_TIME, () => this.showFound(found));
  }

  /** A whole one of the rarest is unveiled; all else the common popup tells. */
  private showFound({ item_list }: Received<31402>): void {
    const kinds = this.artifacts.getGodAnimalList();
    const isGrand = (id: number) =>
      kinds.includes(id) && PropsCtrl.getInstance().getItemDataConfigByBaseId(id)?.color === PropsConst.COLOR_ORANGE;
    const grand = item_list.findLast(({ base_id }) => isGrand(base_id));
    if (grand) this.artifacts.showGodAnimalLottoResultUi(grand.base_id);
    else BackpackCtrl.getInstance().showMidAutumnEndReward();
  }
}
