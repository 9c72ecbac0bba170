import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, image, label } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { clock } from '../../engine/time/clock';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { rewardStrip } from '../../player/widgets/RewardStrip';
import { answerItem, EMark } from './AdventureAnswerItemSlot';
import { AdventureConst } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';
import type { AdventureAnswerData } from './encounterRecords';

/** So long the marks are seen. */
const PAUSE = { next: 1500, end: 1000 };
/** Whoever has waited so long for a riddle may leave. */
const PATIENCE = 5000;
const currency = { width: 36, height: 36 };

const AdventureAnswerUiSkin = group({}, [
  group({ id: 'group', width: 680, height: 812, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('守陵人的考题'),
    label({ id: 'indexLabel', styleName: 'heading', size: 24, horizontalCenter: 0, y: 92 }),
    image({ source: 'panel_inset', left: 28, right: 28, y: 130, height: 142 }),
    label({
      id: 'questionTxt',
      styleName: 'body',
      size: 24,
      align: 'center',
      verticalAlign: 'middle',
      fits: true,
      x: 48,
      y: 138,
      width: 584,
      height: 126,
    }),
    group({ id: 'answerGroup', horizontalCenter: 0, y: 290, layout: row({ gap: 12 }) }, [
      answerItem({ id: 'item0' }),
      answerItem({ id: 'item1' }),
      answerItem({ id: 'item2' }),
      answerItem({ id: 'item3' }),
    ]),
    image({ source: 'line_paper', left: 40, right: 40, y: 538 }),
    label({ styleName: 'bodySmall', text: '已答对可得', x: 56, y: 594 }),
    group({ x: 56, y: 630, height: 40, layout: row({ gap: 8, align: 'middle' }) }, [
      image({ id: 'img1', source: 'tubiao_16', ...currency }),
      label({ id: 'value1', styleName: 'numberOnPaper', text: '0' }),
    ]),
    group({ x: 56, y: 680, height: 40, layout: row({ gap: 8, align: 'middle' }) }, [
      image({ id: 'img2', source: 'tubiao_4', ...currency }),
      label({ id: 'value2', styleName: 'numberOnPaper', text: '0' }),
    ]),
    group({ x: 230, y: 562, width: 410, height: 208 }, [
      image({ source: 'row_paper_on', left: 0, right: 0, top: 0, bottom: 0 }),
      label({ styleName: 'name', text: '三题全对', horizontalCenter: 0, y: 18 }),
      rewardStrip({ id: 'goodsList', horizontalCenter: 5, y: 64, layout: row({ gap: 8 }) }),
    ]),
  ]),
]);

/** Three questions, one after the other: which hero is meant? */
export class AdventureAnswerUi extends skinned(ViewUiBase, AdventureAnswerUiSkin) {
  private readonly options = [this.item0, this.item1, this.item2, this.item3];
  private isLast = false;

  constructor() {
    super();
    this.follow(AdventureCtrl.getInstance());
    this.isMainDown = false;
    this.showMask();
    // Until there is a riddle, there is no button either that leads back.
    this.setMaskClickFunc(() => !this.group.visible && clock() - this.openedAt > PATIENCE && this.onHide());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.group.visible = false;
    this.addClick(this.closeBtn, this.onHide);
    this.addDataEventListener(AdventureConst.SET_ADVENTURE_ANSWER_UI_DATA, this.ask, this);
    this.addDataEventListener(AdventureConst.UPDATE_ADVENTURE_ANSWER_UI_DATA, this.mark, this);
  }

  /** Also when the line was cut: the answer may have been lost. */
  override onShow(): void {
    super.onShow();
    AdventureCtrl.getInstance().encounters.send11069();
  }

  private ask({ txt, answerList, curIndex, maxIndex, curAward, allAward }: AdventureAnswerData): void {
    this.group.visible = true;
    this.isLast = curIndex >= maxIndex;
    this.indexLabel.text = `第${curIndex}/${maxIndex}题`;
    this.questionTxt.text = txt;
    this.options.forEach((option, i) => option.updateData(answerList[i]));
    const fields = [
      [this.img1, this.value1],
      [this.img2, this.value2],
    ] as const;
    curAward.slice(0, fields.length).forEach(({ base_id, quantity }, i) => {
      fields[i][0].source = `tubiao_${base_id}`;
      fields[i][1].text = quantity;
    });
    this.goodsList.show(allAward);
  }

  private mark(chosen: number, right: number): void {
    this.options.forEach((option, i) => {
      option.setStatus(i + 1 === right ? EMark.right : i + 1 === chosen ? EMark.wrong : EMark.none);
    });
    const { encounters } = AdventureCtrl.getInstance();
    const [pause, next] = this.isLast
      ? [PAUSE.end, () => encounters.closeAnswerQuestionUi()]
      : [PAUSE.next, () => encounters.send11069()];
    this.after(pause, next);
  }
}
