import { group, image, label } from '../../core/kit/elements';
import { ETurn } from '../../core/views/Turns';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Node } from '../../engine/display/Node';
import { tween } from '../../engine/time/Tween';
import type { Label } from '../../engine/ui/Label';
import { column } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { HangupConst } from './HangupConst';
import { HangupCtrl } from './HangupCtrl';
import type { HgIncomeInfo } from './hangupRecords';

/** In milliseconds. */
const TIME = { stays: 1500, fades: 200, lightTurns: 12_000 };

const line = <const Id extends string, const Before extends string, const Now extends string>(
  id: Id,
  source: string,
  name: string,
  before: Before,
  now: Now,
) =>
  group({ id, width: 440, height: 44 }, [
    image({ source, x: 0, y: 4, width: 34, height: 34 }),
    label({ styleName: 'name', size: 22, text: name, x: 46, y: 8 }),
    label({ id: before, styleName: 'numberOnPaper', size: 24, x: 180, y: 6 }),
    image({ source: 'arrow_right', x: 278, y: 8, width: 28, height: 28 }),
    label({ id: now, styleName: 'numberOnPaper', size: 24, colour: '#2f7a2a', x: 330, y: 6 }),
  ]);

const HgStageShowUiSkin = group({ touchEnabled: false, touchChildren: false }, [
  group({ id: 'bgGroup', width: 560, height: 320, horizontalCenter: 0, verticalCenter: -60 }, [
    image({
      id: 'lightImage',
      source: 'rays',
      width: 1000,
      height: 1000,
      horizontalCenter: 0,
      verticalCenter: -60,
      centred: true,
      alpha: 0.4,
    }),
    image({ source: 'panel_paper', left: 0, right: 0, top: 0, bottom: 0 }),
    image({ source: 'ribbon_title', horizontalCenter: 0, y: -50, width: 520 }),
    label({ id: 'stageName', styleName: 'title', size: 38, horizontalCenter: 0, y: -34 }),
    label({ styleName: 'heading', text: '挂机收益提升', horizontalCenter: 0, y: 62 }),
    group({ id: 'lines', x: 60, y: 106, height: 188, layout: column({ gap: 4, justify: 'middle' }) }, [
      line('line1', 'sys_attr_icon_levmax', '经验', 'curreny1', 'nextCurreny1'),
      line('line2', 'tubiao_13', '武将经验', 'curreny2', 'nextCurreny2'),
      line('line3', 'tubiao_4', '铜币', 'curreny3', 'nextCurreny3'),
      line('line4', 'tubiao_14', '游历', 'curreny4', 'nextCurreny4'),
    ]),
  ]),
]);

const valuesOf = (income: HgIncomeInfo | undefined) =>
  income ? [income.roleExp, income.heroExp, income.coinCount, income.intelligence] : [];

const show = (labels: readonly Label[], values: readonly (string | number)[]): void =>
  labels.forEach((place, i) => (place.text = values[i] ?? ''));

/** The next stage, and what a minute is worth there. It goes by itself. */
export class HgStageShowUi extends skinned(ViewUiBase, HgStageShowUiSkin) {
  override readonly holdsUp = ETurn.offer;

  constructor() {
    super();
    this.follow(HangupCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(HangupConst.INIT_STAGE_SHOW_EVT, this.setData, this);
    tween<Node>(this.lightImage).to({ rotation: 360 }, TIME.lightTurns);
    tween<Node>(this.bgGroup)
      .wait(TIME.stays)
      .to({ alpha: 0 }, TIME.fades)
      .call(() => HangupCtrl.getInstance().chapters.closeStageShowUi());
  }

  /** Only what grows is shown. */
  private setData(name: string, before: HgIncomeInfo | undefined, now: HgIncomeInfo | undefined): void {
    this.stageName.text = name;
    const [were, are] = [valuesOf(before), valuesOf(now)];
    show([this.curreny1, this.curreny2, this.curreny3, this.curreny4], were);
    show([this.nextCurreny1, this.nextCurreny2, this.nextCurreny3, this.nextCurreny4], are);
    [this.line1, this.line2, this.line3, this.line4].forEach((one, i) => {
      one.visible = one.includeInLayout = were[i] !== are[i];
    });
  }
}
