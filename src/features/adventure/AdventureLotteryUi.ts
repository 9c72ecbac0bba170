/*
 * Runs the wheel from the first click to the popup's end. `show` brings the slab and the prizes,
 * `start` sends the request, and only the answer sets off `spinTo`, which asks a Spin on every
 * tick which place is lit. The light therefore runs towards a goal that is already known. `slab`,
 * `spin` and the state of the start button together tell how far things have come.
 */
import { closeButton, goldButton, group, image, plaque } from '../../core/kit/elements';
import { loadedPicture } from '../../core/kit/loadedPicture';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { clock } from '../../engine/time/clock';
import { skinned } from '../../engine/ui/skin';
import { AdventureConst } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';
import { CELL, lotteryItem } from './AdventureLotteryItem';
import type { AdventureLotteryData } from './encounterRecords';
import { WHEEL_PICTURE } from './Encounters';
import { PLACES, Spin } from './wheel';

const SIZE = 720;
const RADIUS = 300;
const TICK = 10;
/** So long the prize is lit before the popup comes. */
const PAUSE = 1500;

/** The first at the top, the others clockwise. */
const at = (place: number) => {
  // Place 0 has the angle 0 and lands at x 306, y 6. With twelve places, place 3 is a quarter turn
  // on, at x 606, y 306. Half a cell is taken off because x and y mean the corner and not the
  // middle.
  const angle = (place / PLACES) * 2 * Math.PI;
  return {
    x: Math.round(SIZE / 2 + RADIUS * Math.sin(angle) - CELL.width / 2),
    y: Math.round(SIZE / 2 - RADIUS * Math.cos(angle) - CELL.height / 2),
  };
};

const AdventureLotteryUiSkin = group({}, [
  group({ id: 'group', width: SIZE, height: SIZE, horizontalCenter: 0, verticalCenter: 30 }, [
    image({ id: 'bgImg', width: SIZE, height: SIZE }),
    ...plaque({ text: '幽冥转盘', y: -86 }),
    closeButton({ id: 'closeBtn', x: SIZE - 66, y: -80 }),
    group({ id: 'itemGroup', width: SIZE, height: SIZE }, [
      lotteryItem({ id: 'item0', ...at(0) }),
      lotteryItem({ id: 'item1', ...at(1) }),
      lotteryItem({ id: 'item2', ...at(2) }),
      lotteryItem({ id: 'item3', ...at(3) }),
      lotteryItem({ id: 'item4', ...at(4) }),
      lotteryItem({ id: 'item5', ...at(5) }),
      lotteryItem({ id: 'item6', ...at(6) }),
      lotteryItem({ id: 'item7', ...at(7) }),
      lotteryItem({ id: 'item8', ...at(8) }),
      lotteryItem({ id: 'item9', ...at(9) }),
      lotteryItem({ id: 'item10', ...at(10) }),
      lotteryItem({ id: 'item11', ...at(11) }),
    ]),
    goldButton({ id: 'startBtn', label: '转动', horizontalCenter: 0, verticalCenter: 0, width: 190 }),
  ]),
]);

/** Twelve prizes in the dark. Nobody hears what he has won before the light has stopped. */
export class AdventureLotteryUi extends skinned(ViewUiBase, AdventureLotteryUiSkin) {
  /**
   * The order of the children in the skin is the order of the places, on which both `show` and
   * `spinTo` rely.
   */
  private readonly cells = this.itemGroup.children as readonly (typeof this.item0)[];
  /**
   * 0 means that no data has come yet; until then neither the start button nor the close button
   * does anything.
   */
  private slab = 0;
  private spin: Spin | undefined;
  /**
   * Holds first the ticking of the wheel and then the pause after it, never both, so one `stop` is
   * enough for either.
   */
  private timer = 0;

  constructor() {
    super();
    this.follow(AdventureCtrl.getInstance());
    this.showMask(true);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bgImg.source = loadedPicture(WHEEL_PICTURE);
    this.addClick(this.startBtn, this.start);
    // The player may leave before the start and while the light is running. Once it has stopped
    // the click is ignored, as the pause below hides the view by itself.
    this.addClick(this.closeBtn, () => this.slab && !this.spin?.hasStopped && this.onHide());
    this.addDataEventListener(AdventureConst.SET_ADVENTURE_LOTTERY_UI_DATA, this.show, this);
    this.addDataEventListener(AdventureConst.SET_ADVENTURE_LOTTERY_SELECT_GOODS, this.spinTo, this);
  }

  /** The line was cut: when the answer has been lost, the wheel never turns. */
  override onShow(): void {
    super.onShow();
    // A disabled button without a spin means that the request went out and `spinTo` was never
    // called.
    if (!this.startBtn.enabled && !this.spin) this.onHide();
  }

  private show({ id, list }: AdventureLotteryData): void {
    this.slab = id;
    // Prizes beyond the number of places are dropped, as there would be no cell for them.
    list.slice(0, PLACES).forEach((prize, i) => this.cells[i].updateData(prize));
  }

  private start(): void {
    if (!this.slab) return;
    // Disabled before sending, so that a second click can't ask for another turn. Nothing here
    // enables the button again.
    this.startBtn.enabled = false;
    AdventureCtrl.getInstance().encounters.send11092(this.slab);
  }

  private spinTo(goal: number): void {
    const spin = (this.spin = new Spin(goal, clock()));
    // Ends a timer that may still run from an earlier call, before the field is overwritten and
    // its handle lost.
    this.stop(this.timer);
    this.timer = this.every(TICK, () => {
      const place = spin.turn(clock());
      // No place on this tick means that nothing changes, and the lit cell stays lit.
      if (!place) return;
      // Places count from 1 and cells from 0: place 1 lights cells[0]. All the others go dark in
      // the same pass.
      this.cells.forEach((cell, i) => cell.setSelectStatus(i + 1 === place));
      if (!spin.hasStopped) return;
      // The ticking has to end before the field takes the handle of the pause.
      this.stop(this.timer);
      this.timer = this.after(PAUSE, this.onHide);
    });
  }
}
