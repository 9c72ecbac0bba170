import { group, image, jadeButton, label, list, redButton, scroller } from '../../../core/kit/elements';
import { embattleHelpType } from '../../../battle/formation/EmbattleConst';
import { PAGE_AREA } from '../../../core/views/SystemBaseWin';
import { ViewUiBase } from '../../../core/views/ViewUiBase';
import { Touch } from '../../../engine/events/TouchEvent';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { skinned } from '../../../engine/ui/skin';
import { emptyHint } from '../../../player/widgets/EmptyHint';
import { EndlessTrialConst, showPageType } from '../EndlessTrialConst';
import { EndlessTrialCtrl } from '../EndlessTrialCtrl';
import type { AssistHeroEntry } from '../trialRecords';
import { lentHero, ROW } from './LentHero';

/** Heroes that can be borrowed for the expedition a day. */
const FOR_EXPEDITION = 3;
const { side, top, bottom } = PAGE_AREA;
const BUTTON = { right: 22, y: 32, width: 150 };
/** Where the note ends. Who was chosen, and has become too strong since, can still be given back. */
const NOTE = { alone: 16, besideButton: 180 };

const EndlessTriaHelpOtherRendererSkin = group(ROW, [
  lentHero({ id: 'hero' }),
  label({ id: 'friendNameLabel', styleName: 'bodySmall', wraps: false, fits: true, x: 148, y: 100, width: 300, height: 28 }),
  jadeButton({ id: 'okBtn', label: '借用', ...BUTTON }),
  redButton({ id: 'noBtn', label: '取消', ...BUTTON }),
  image({ id: 'hasSelectImg', source: 'sw_borrowed', right: 40, y: 42 }),
  label({
    id: 'descLabel',
    styleName: 'newfontStyle93',
    size: 18,
    text: '该武将战力过高，\n无法借用',
    align: 'center',
    right: NOTE.alone,
    y: 42,
    width: 170,
  }),
]);

/** A friend's hero, and whether the player takes him along. */
class EndlessTriaHelpOtherRenderer extends skinned(ItemRenderer<AssistHeroEntry>, EndlessTriaHelpOtherRendererSkin) {
  private readonly trial = EndlessTrialCtrl.getInstance();

  constructor() {
    super();
    this.okBtn.addEventListener(Touch.tap, () => this.data && this.trial.send14022(this.trial.lent.mode, this.data.role_id));
    this.noBtn.addEventListener(Touch.tap, () => this.data && this.trial.send14023(this.trial.lent.mode, this.data.role_id));
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    const isTooStrong = this.trial.lent.isTooStrong(data);
    this.hero.show(data);
    this.friendNameLabel.text = `来自好友:${data.role_name}`;
    const isFinal = this.trial.lent.mode === embattleHelpType.expedition;
    this.noBtn.visible = data.is_select === true && !isFinal;
    this.hasSelectImg.visible = data.is_select === true && isFinal && !isTooStrong;
    this.okBtn.visible = !data.is_select && !isTooStrong;
    this.descLabel.visible = isTooStrong;
    this.descLabel.right = this.noBtn.visible ? NOTE.besideButton : NOTE.alone;
  }
}

const EndlessTriaHelpOtherUiSkin = group({}, [
  scroller({ id: 'itemScroll', left: side, right: side, top, bottom }, [
    list({ id: 'heroList', itemRenderer: EndlessTriaHelpOtherRenderer, layout: { gap: 4 } }),
  ]),
  label({ id: 'helpNumLab', styleName: 'name', right: 40, top: top - 62 }),
  emptyHint({ id: 'noneHint', text: '暂时没有好友派出支援武将', horizontalCenter: 0, verticalCenter: 0 }),
]);

/** Friends' heroes whom the player can borrow. */
export class EndlessTriaHelpOtherUi extends skinned(ViewUiBase, EndlessTriaHelpOtherUiSkin) {
  override name = 'EndlessTriaHelpOtherUi';

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(EndlessTrialConst.SET_HERO_LIST_DATA_BY_TYPE, this.setData, this);
    this.addDataEventListener(EndlessTrialConst.UPDATE_HERO_ASSIST_LIST_DATA, this.ask, this);
  }

  override onShow(): void {
    super.onShow();
    this.ask();
  }

  private ask(): void {
    if (this.visible) this.sendViewEvent(EndlessTrialConst.GET_HERO_LIST_DATA_BY_TYPE, showPageType.friendType);
  }

  private setData(page: showPageType, heroes: readonly AssistHeroEntry[]): void {
    if (page !== showPageType.friendType) return;
    this.heroList.refresh(heroes);
    const isCounted = EndlessTrialCtrl.getInstance().lent.mode === embattleHelpType.expedition;
    const borrowed = heroes.filter(({ is_select }) => is_select).length;
    this.helpNumLab.text = isCounted ? `已借用：${borrowed}/${FOR_EXPEDITION}` : '';
    this.noneHint.showWhen(!heroes.length);
  }
}
