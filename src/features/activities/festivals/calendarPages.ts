/*
 * Seven day cells of a sign-in calendar, laid out three abreast, show what each day brings and
 * send the sign-in when a due one is tapped. The page reads the model's calendar on each refresh
 * and hands every listed day, together with today's number, to the cell at the same place. A tap
 * does not trust the cell's look but asks the model again. Layout is done apart from data, in
 * resize, so either can run without the other.
 */
import { group, image, label, panel, redDot } from '../../../core/kit/elements';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { Touch } from '../../../engine/events/TouchEvent';
import { Group } from '../../../engine/ui/Group';
import { element, skinned } from '../../../engine/ui/skin';
import type { Received } from '../../../net/received';
import { ETaskState } from '../../../player/goals/Goal';
import { PropsConst } from '../../../player/items/PropsConst';
import { PropsCtrl } from '../../../player/items/PropsCtrl';
import { goodsCell } from '../../../player/widgets/goodsCell';
import { ItemSlot } from '../../../player/widgets/ItemSlot';
import { OFFERS } from '../../../player/widgets/OfferWindow';
import { OVER } from '../../../player/widgets/timeLeft';
import { BELOW_BANNER } from '../ActivityPage';
import { activityIds } from '../DesenoActivityConst';
import { FestivalPage } from './FestivalPage';
import { MidAutumnActivityCtrl } from './MidAutumnActivityCtrl';

const DAYS = 7;
const ABREAST = 3;
/**
 * Seven days at three abreast give three rows, and the last holds day 7 alone.
 */
const ROWS = Math.ceil(DAYS / ABREAST);
const GAP = 8;
const WIDTH = (OFFERS.width - (ABREAST - 1) * GAP) / ABREAST;
/** The festival's sign stands on both sides of the last day. */
const SIGN = 116;
const edges = { left: 0, right: 0, top: 0, bottom: 0 };

const DayCellSkin = group({ width: WIDTH, height: 200, touchEnabled: true }, [
  panel({ source: 'panel_inset', ...edges }),
  image({ id: 'dueImg', source: 'frame_select', ...edges }),
  group({ id: 'goodsGroup', horizontalCenter: 0, verticalCenter: 0, width: WIDTH, height: 184 }, [
    label({ id: 'dayLab', styleName: 'name', size: 22, align: 'center', y: 0, width: WIDTH }),
    goodsCell({ id: 'item', x: (WIDTH - 114) / 2, y: 34 }),
    label({ id: 'nameLab', align: 'center', wraps: false, fits: true, x: 8, y: 154, width: WIDTH - 16, height: 28 }),
  ]),
  image({ id: 'claimedImg', source: 'stamp_claimed', horizontalCenter: 0, verticalCenter: 0 }),
  redDot({ id: 'redImg', right: -4, top: -4 }),
]);

/** A day, and what it brings to who is there. */
class DayCell extends skinned(Group, DayCellSkin) {
  private readonly slot = new ItemSlot(this.item);

  show({ day, status, items: [first] }: Received<19145>['list'][number], today: number): void {
    // A day still to come counts as not yet due, whatever status came with it: with today at 3,
    // day 5 is shown as doing.
    const state = day <= today ? status : ETaskState.doing;
    const isDue = state === ETaskState.finish;
    const isClaimed = state === ETaskState.gain;
    // The day may come without goods; then the name stays empty and the colour falls back to the
    // first style.
    const goods = PropsCtrl.getInstance().getItemDataConfigByBaseId(first?.base_id);
    this.dayLab.text = `第${CommonUtils.numberToChinese(day)}天`;
    this.slot.updateData(first);
    // A tap on what can be claimed claims it.
    this.slot.isUseClick = !isDue;
    this.nameLab.styleName = PropsConst.STYLE_COLOR_LIST2[goods?.color ?? 0];
    this.nameLab.text = goods?.name ?? '';
    this.dueImg.visible = this.redImg.visible = isDue;
    if (isDue) this.slot.playEff();
    this.claimedImg.visible = isClaimed;
    CommonUtils.setComponentGray(this.goodsGroup, !isClaimed);
  }
}
const dayCell = element(DayCell);

const CalendarSkin = group({}, [
  group(
    { id: 'dayGroup', left: OFFERS.left, right: OFFERS.right, top: BELOW_BANNER, bottom: OFFERS.bottom },
    Array.from({ length: DAYS }, (_, i) => dayCell({ name: `day${i + 1}`, x: (i % ABREAST) * (WIDTH + GAP) })),
  ),
  image({ id: 'leftImg', x: OFFERS.left + 80, width: SIGN, height: SIGN }),
  image({ id: 'rightImg', x: 720 - OFFERS.right - 80 - SIGN, width: SIGN, height: SIGN }),
]);

/** Seven days to sign; who missed one can still do it. */
abstract class CalendarPage extends skinned(FestivalPage, CalendarSkin) {
  protected readonly activities = [activityIds.activity_id1801];
  private readonly cells = Array.from({ length: DAYS }, (_, i) => this.dayGroup.getChildByName(`day${i + 1}`) as DayCell);

  protected get kept() {
    return MidAutumnActivityCtrl.getInstance().getCurlModel().calendar;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.cells.forEach((cell, i) => cell.addEventListener(Touch.tap, () => this.sign(i + 1)));
    // Day 7 has a row to itself and takes its full width. Its goods keep the usual width in the
    // middle, which leaves both sides to the festival's signs.
    this.cells[DAYS - 1].width = OFFERS.width;
  }

  private sign(day: number): void {
    const signIn = MidAutumnActivityCtrl.getInstance();
    // The status is read at the tap, since it may have changed after the cell was drawn. A cell
    // that is not due and not claimable stays silent.
    if (signIn.getCurlModel().getSignInDataByDay(day)?.status === ETaskState.finish) signIn.send19146(day);
    // The festival has ended since: what was due comes by mail.
    else if (this.cells[day - 1].dueImg.visible) ViewMgr.getInstance().showTips(OVER);
  }

  /** The days share the room that there is. */
  override resize(width: number, height: number): void {
    super.resize(width, height);
    // The step from row to row, gap included. One gap is added because none follows the last row:
    // 640 of room give (640 + 8) / 3 = 216, so cells are 208 high.
    const each = (height - BELOW_BANNER - OFFERS.bottom + GAP) / ROWS;
    this.cells.forEach((cell, i) => {
      cell.y = Math.floor(i / ABREAST) * each;
      cell.height = each - GAP;
    });
    // Centres the signs on the last row: with cells 208 high, their top is (208 + 116) / 2 = 162
    // above the foot of the days.
    this.leftImg.y = this.rightImg.y = height - OFFERS.bottom - (each - GAP + SIGN) / 2;
  }

  protected refresh(): void {
    const { day = 0, list = [] } = this.kept ?? {};
    // Pairs by position, while a tap sends the position plus one. The list must therefore run from
    // day 1 in order, or a cell would show one day and sign another. Cells without an entry are
    // left as they were.
    this.cells.forEach((cell, i) => list[i] && cell.show(list[i], day));
    this.leftImg.source = this.rightImg.source = this.emblemImg.source;
  }
}

export class MidAutumnActivityPage7 extends CalendarPage {}
export class PropitiousActivityPage8 extends CalendarPage {}
