import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import { dialogFrame } from '../../../core/kit/dialogFrame';
import { goldButton, group, image, input, label, scroller } from '../../../core/kit/elements';
import { singleTaps } from '../../../core/utils/singleTaps';
import { dialog } from '../../../core/views/DialogUi';
import type { Group } from '../../../engine/ui/Group';
import { skinned } from '../../../engine/ui/skin';
import type { Received } from '../../../net/received';
import { BackpackGetArwardItem } from '../../../player/rewards/BackpackGetArwardItem';
import { ManySelectItem, type SelectItem, SingleSelectItem } from './SelectItem';
import { ESpecificType, ESurveyStatus, ETopicType, SurveyConst } from './SurveyConst';
import { type SurveyAnswer, SurveyCtrl } from './SurveyCtrl';

const MOST_CHOICES = 3;
const LONGEST_ANSWER = 200;
/** Where the options stand below each other. */
const SINGLE = { distance: 60, top: 5 };
const MANY = { distance: 80, top: 0 };
const GOODS = { distance: 118, left: 68, y: 79, height: 158 };

const PAGE = { x: 44, y: 96, width: 552, height: 668 };
const CONTENT = { y: 100, height: 476 };
const NEXT = { horizontalCenter: 0, bottom: 0 };

const question = <Id extends string>(id: Id) =>
  label({ id, styleName: 'heading', size: 26, verticalAlign: 'middle', fits: true, width: PAGE.width, height: 88 });

const SurveyUiSkin = group({}, [
  group({ id: 'group', width: 640, height: 800, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('问卷调查'),
    group({ id: 'startGroup', ...PAGE, visible: false }, [
      image({ source: 'survey_desk', width: 420, height: 260, horizontalCenter: 0, y: 50 }),
      label({ styleName: 'heading', text: '主公，可否赐教几句？', horizontalCenter: 0, y: 368 }),
      label({
        align: 'center',
        text: '几道小题，一盏茶的工夫。\n您的每一句话，我们都会读。答完另有谢礼！',
        horizontalCenter: 0,
        y: 424,
      }),
      goldButton({ id: 'startBtn', label: '开始答题', ...NEXT }),
    ]),
    group({ id: 'singleSelectGroup', ...PAGE, visible: false }, [
      question('singleTitle'),
      scroller({ id: 'singleSc', width: PAGE.width, ...CONTENT }, [group({ id: 'singleGroup' })]),
      goldButton({ id: 'nextBtn', label: '答好了', ...NEXT }),
    ]),
    group({ id: 'manySelectGroup', ...PAGE, visible: false }, [
      question('manyTitle'),
      scroller({ id: 'manySc', width: PAGE.width, ...CONTENT }, [group({ id: 'manyGroup' })]),
      goldButton({ id: 'nextBtn1', label: '答好了', ...NEXT }),
    ]),
    group({ id: 'writeGroup', ...PAGE, visible: false }, [
      question('writeTitle'),
      input({
        id: 'manifestoTextDisplay',
        multiline: true,
        maxChars: LONGEST_ANSWER,
        prompt: '点此写下您的想法……',
        source: 'panel_inset',
        padding: 28,
        width: PAGE.width,
        y: CONTENT.y,
        height: 300,
      }),
      goldButton({ id: 'nextBtn2', label: '答好了', ...NEXT }),
    ]),
    group({ id: 'endGroup', ...PAGE, visible: false }, [
      image({ source: 'survey_thanks', width: 390, height: 222, horizontalCenter: 0, y: 30 }),
      label({ styleName: 'heading', text: '字字珠玑，受教了！', horizontalCenter: 0, y: 300 }),
      label({ text: '一点薄礼，还请主公笑纳。', horizontalCenter: 0, y: 346 }),
      scroller({ id: 'itemScroll', horizontalCenter: 0, y: 396, height: GOODS.height, horizontal: true, vertical: false }, [
        group({ id: 'goodsGroup', height: GOODS.height }),
      ]),
      goldButton({ id: 'getBtn', label: '领取', ...NEXT }),
    ]),
  ]),
]);

type Question = Received<11142>['answer_list'][number];

const isSingle = ({ topic_type, specific_type }: Question) =>
  topic_type === ETopicType.choice && specific_type === ESpecificType.single;
const isMany = ({ topic_type, specific_type }: Question) =>
  topic_type === ETopicType.choice && specific_type === ESpecificType.many;
const isText = ({ topic_type }: Question) => topic_type === ETopicType.text;
/** There is a page for it. */
const canBeAsked = (one: Question) => isSingle(one) || isMany(one) || isText(one);

/** The questionnaire: a page for each question, and the reward at the end. */
export class SurveyUi extends skinned(dialog(SurveyCtrl), SurveyUiSkin) {
  private readonly pages = [this.startGroup, this.singleSelectGroup, this.manySelectGroup, this.writeGroup, this.endGroup];
  private info: Received<11142> | undefined;
  /** Still to be asked. */
  private answer_list: Question[] = [];
  private answer_data: Question | undefined;
  private commit_list: SurveyAnswer[] = [];
  private options: SelectItem[] = [];

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(SurveyConst.SCMD_11142, this.begin, this);
    this.addDataEventListener(SurveyConst.SCMD_11143, this.showEnd, this);
    this.addDataEventListener(SurveyConst.SELECT_SINGLE_CHANGE, this.chooseOne, this);
    this.addDataEventListener(SurveyConst.SELECT_MANY_CHANGE, this.chooseMany, this);
    this.addClick(this.startBtn, () => this.showNext());
    // The next question's button stands where this one's did: a double tap would pass it over.
    const next = singleTaps(() => this.answer());
    for (const button of [this.nextBtn, this.nextBtn1, this.nextBtn2]) this.addClick(button, next);
    this.addClick(this.getBtn, () => SurveyCtrl.getInstance().send11144());
  }

  /** How far the player is may have changed since he entered, and decides the page. */
  override onShow(): void {
    super.onShow();
    SurveyCtrl.getInstance().send11141();
    SurveyCtrl.getInstance().send11142();
  }

  private showPage(page: Group): void {
    for (const one of this.pages) one.visible = one === page;
  }

  /** It comes once more after the connection was lost: who is answering goes on where he was. */
  private begin(questionnaire: Received<11142>): void {
    const isUnderWay = this.answer_data !== undefined && this.info?.id === questionnaire.id;
    this.info = questionnaire;
    const status = SurveyCtrl.getInstance().getCurlModel().scmd11141Data?.status;
    if (status === ESurveyStatus.answered) this.showEnd();
    if (status !== ESurveyStatus.open || isUnderWay) return;
    this.answer_list = questionnaire.answer_list.filter(canBeAsked);
    this.commit_list = [];
    this.showPage(this.startGroup);
  }

  // ---- Questions

  private showNext(): void {
    const next = this.answer_list.shift();
    this.answer_data = next;
    if (!next) this.showEnd();
    else if (isText(next)) {
      this.writeTitle.text = next.title;
      this.manifestoTextDisplay.text = '';
      this.showPage(this.writeGroup);
    } else if (isSingle(next)) {
      this.singleTitle.text = next.title;
      this.showOptions(next, SingleSelectItem, this.singleGroup, SINGLE);
      this.singleSc.scrollToTop();
      this.showPage(this.singleSelectGroup);
    } else {
      this.manyTitle.text = next.title;
      this.showOptions(next, ManySelectItem, this.manyGroup, MANY);
      this.manySc.scrollToTop();
      this.showPage(this.manySelectGroup);
    }
  }

  private showOptions({ option }: Question, Item: new () => SelectItem, list: Group, { distance, top }: typeof SINGLE): void {
    list.destroyChildren();
    this.options = option.split('},{').map((piece, i) => {
      const item = list.addChild(new Item());
      item.y = distance * i + top;
      item.show(piece);
      return item;
    });
  }

  private get chosen(): string[] {
    return this.options.filter(({ selected }) => selected).map(({ list: [id] }) => id);
  }

  private chooseOne(id: string): void {
    for (const option of this.options) option.selected = option.list[0] === id;
  }

  private chooseMany(id: string): void {
    const option = this.options.find(({ list }) => list[0] === id);
    if (!option) return;
    if (!option.selected && this.chosen.length >= MOST_CHOICES) GlobalCtrl.getInstance().showErrorMsg('只能选择三个哦~');
    else option.selected = !option.selected;
  }

  private answer(): void {
    const { answer_data: asked } = this;
    if (!asked) return;
    const option = isText(asked) ? this.manifestoTextDisplay.text : this.chosen.join(',');
    if (!option && asked.must === 1) {
      GlobalCtrl.getInstance().showErrorMsg(isText(asked) ? '主公大人你还没填写答案呢~' : '主公大人你还没选择答案呢~');
      return;
    }
    // After a refusal the last question is answered once more.
    const others = this.commit_list.filter(({ option_id }) => option_id !== asked.id);
    this.commit_list = [...others, { option_id: asked.id, type: asked.specific_type, option }];
    if (this.answer_list.length) this.showNext();
    else SurveyCtrl.getInstance().send11143(this.commit_list);
  }

  // ---- The reward

  private showEnd(): void {
    this.showPage(this.endGroup);
    const rewards = this.info?.rewards ?? [];
    this.goodsGroup.destroyChildren();
    rewards.forEach((goods, i) => {
      const cell = this.goodsGroup.addChild(new BackpackGetArwardItem(goods));
      cell.showName(false);
      cell.setPos(GOODS.distance * i + GOODS.left, GOODS.y);
      cell.visible = true;
    });
    this.itemScroll.width = Math.min(GOODS.distance * (rewards.length - 1) + GOODS.left * 2, PAGE.width);
  }
}
