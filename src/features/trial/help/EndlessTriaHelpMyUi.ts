import { group, image, jadeButton, label, list, scroller } from '../../../core/kit/elements';
import { singleTaps } from '../../../core/utils/singleTaps';
import { PAGE_AREA } from '../../../core/views/SystemBaseWin';
import { ViewUiBase } from '../../../core/views/ViewUiBase';
import { Touch } from '../../../engine/events/TouchEvent';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { skinned } from '../../../engine/ui/skin';
import type { HeroRecord } from '../../../player/heroes/HeroRecord';
import { EndlessTrialConst, showPageType } from '../EndlessTrialConst';
import { EndlessTrialCtrl } from '../EndlessTrialCtrl';
import type { AssistHeroEntry } from '../trialRecords';
import { lentHero, ROW } from './LentHero';

const { side, top, bottom } = PAGE_AREA;
/** What lies above the heroes at home. */
const LENT = ROW.height + 46;

const EndlessTriaHelpHeroRendererSkin = group(ROW, [
  lentHero({ id: 'hero' }),
  jadeButton({ id: 'okBtn', label: '派遣', right: 22, y: 32, width: 150 }),
]);

/** Who is lent leaves the list, and the next one stands in his place. */
const lend = singleTaps((hero: HeroRecord) => {
  const trial = EndlessTrialCtrl.getInstance();
  trial.send14021(trial.lent.mode, hero.id);
});

/** One of the player's heroes whom he could lend. */
class EndlessTriaHelpHeroRenderer extends skinned(ItemRenderer<HeroRecord>, EndlessTriaHelpHeroRendererSkin) {
  constructor() {
    super();
    this.okBtn.addEventListener(Touch.tap, () => this.data && lend(this.data));
  }

  protected override dataChanged(): void {
    if (this.data) this.hero.show(this.data);
  }
}

const EndlessTriaHelpMyUiSkin = group({}, [
  group({ left: side, right: side, top, height: LENT }, [
    group({ id: 'itemGroup' }, [lentHero({ id: 'lent' }), image({ id: 'yixuanImg', source: 'sw_lent', x: 532, y: 44 })]),
    group({ id: 'notishiGroup', ...ROW }, [
      image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 4 }),
      label({ text: '派遣一名武将支援好友，可获得友情点', horizontalCenter: 0, verticalCenter: -2 }),
    ]),
    label({ styleName: 'name', text: '可派遣的武将', horizontalCenter: 0, y: ROW.height + 6 }),
  ]),
  scroller({ id: 'itemScroll', left: side, right: side, top: top + LENT, bottom }, [
    list({ id: 'heroList', itemRenderer: EndlessTriaHelpHeroRenderer, layout: { gap: 4 } }),
  ]),
]);

/** The hero whom the player lends his friends, and those who could take his place. */
export class EndlessTriaHelpMyUi extends skinned(ViewUiBase, EndlessTriaHelpMyUiSkin) {
  override name = 'EndlessTriaHelpMyUi';

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemGroup.visible = false;
    this.addDataEventListener(EndlessTrialConst.SET_HERO_LIST_DATA_BY_TYPE, this.setLent, this);
    this.addDataEventListener(EndlessTrialConst.SET_MY_HERO_LIST_DATA, (heroes) => this.heroList.refresh(heroes), this);
    this.addDataEventListener(EndlessTrialConst.UPDATE_HERO_ASSIST_LIST_DATA, this.ask, this);
  }

  override onShow(): void {
    super.onShow();
    this.ask();
  }

  private ask(): void {
    if (this.visible) this.sendViewEvent(EndlessTrialConst.GET_HERO_LIST_DATA_BY_TYPE, showPageType.myType);
  }

  private setLent(page: showPageType, [lent]: readonly AssistHeroEntry[]): void {
    if (page !== showPageType.myType) return;
    this.itemGroup.visible = lent !== undefined;
    this.notishiGroup.visible = !lent;
    if (lent) this.lent.show(lent);
  }
}
