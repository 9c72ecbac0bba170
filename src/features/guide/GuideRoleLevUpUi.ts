/*
 * Builds the popup in its plain size, then fills it when the data event brings rewards, previews
 * and the two levels. Previews stretch the window and bring out the heading above the list;
 * without them it stays short. The timer and the popup's own closing both end in close, which
 * leaves the work to GuideCtrl.
 */
import { closeHint } from '../../core/kit/closeHint';
import { group, image, label, list, panel } from '../../core/kit/elements';
import { popup } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import type { AwardGoods } from '../../player/bag/BackpackConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { bannerLight, bannerRibbon, unfold } from '../../player/rewards/banner';
import { goodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';
import { GuideConst } from './GuideConst';
import { GuideCtrl } from './GuideCtrl';
import { GuideRoleLevUpItem } from './GuideRoleLevUpItem';
import type { RoleLevUpRow } from './guideTables';

const SHOWN_TIME = 5000;
const WIDTH = 640;
/**
 * One row takes 108: the item's 100 and the list's gap of 8. A change to either belongs here, too,
 * or the frame no longer fits the list.
 */
const HEIGHT = { plain: 330, previews: 400, row: 108 };
/** Of the frame around the previews, with something inside and without. */
const TITLE = { shown: 88, hidden: 50 };

const GuideRoleLevUpUiSkin = group({}, [
  group({ id: 'group', width: WIDTH, horizontalCenter: 0, verticalCenter: 0, centred: true, touchEnabled: true }, [
    ...bannerLight,
    panel({ left: 0, right: 0, top: 0, bottom: 0 }),
    group({ id: 'img3', horizontalCenter: 0, y: 70, visible: false, layout: row({ gap: 26, align: 'middle' }) }, [
      label({ id: 'last_lev', styleName: 'numberOnPaper', size: 50 }),
      image({ source: 'arrow_right' }),
      label({ id: 'cur_lev', styleName: 'numberOnPaper', size: 62, colour: '#b32a1e' }),
    ]),
    goodsCell({ id: 'item', x: (WIDTH - 114) / 2, y: 168 }),
    group({ id: 'hGroup', left: 0, right: 0, y: 292, height: TITLE.hidden }, [
      image({ id: 'image1', source: 'line_paper', left: 40, width: 160, y: 42, visible: false }),
      image({ id: 'image2', source: 'line_paper', right: 40, width: 160, y: 42, visible: false }),
      label({ id: 'txt', styleName: 'heading', text: '前路可期', horizontalCenter: 0, y: 26, visible: false }),
    ]),
    list({ id: 'goodsList', horizontalCenter: 0, y: 292 + TITLE.shown, itemRenderer: GuideRoleLevUpItem, layout: { gap: 8 } }),
    closeHint(),
    ...bannerRibbon,
  ]),
]);

/** The player has risen: the levels, the gold for them, and what they open. Closes by itself. */
export class GuideRoleLevUpUi extends skinned(popup(GuideCtrl), GuideRoleLevUpUiSkin) {
  /**
   * Field initialisers run right after super returns, so the skin's item has to exist by then.
   */
  private readonly reward = new ItemSlot(this.item);

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.img1.source = 'guide_level_up';
    this.addDataEventListener(GuideConst.SHOW_GUIDE_ROLE_LEV_UP_DATA, this.show, this);
    // A size to begin with; show sets it again once it knows how many previews there are.
    this.group.height = HEIGHT.plain;
    unfold(this, this.img3);
    // The five seconds count from here and not from the arrival of the data.
    this.after(SHOWN_TIME, this.close);
  }

  private show(rewards: readonly AwardGoods[], previews: readonly RoleLevUpRow[], lastLevel: number, level: number): void {
    this.last_lev.text = lastLevel;
    this.cur_lev.text = level;
    const hasPreviews = previews.length > 0;
    // The renderer takes a tuple of one, hence the wrapping of each preview.
    this.goodsList.show(previews.map((preview) => [preview] as const));
    this.hGroup.height = hasPreviews ? TITLE.shown : TITLE.hidden;
    for (const part of [this.image1, this.image2, this.txt]) part.visible = hasPreviews;
    // Two previews give 400 + 2 * 108 = 616. The list begins at 292 + 88 = 380 and ends at 588,
    // which leaves 28 below it.
    this.group.height = hasPreviews ? HEIGHT.previews + previews.length * HEIGHT.row : HEIGHT.plain;
    // Just the first reward is shown, so the sender has to put the gold there and must not send an
    // empty list. A missing number is shown as 0.
    const [gold] = rewards;
    this.reward.updateData([], PropsCtrl.getInstance().getItemDataConfigByBaseId(gold.base_id));
    this.reward.setNum(gold.num ?? 0);
  }

  protected override close(): void {
    GuideCtrl.getInstance().closeGuideRoleLevUi();
  }
}
