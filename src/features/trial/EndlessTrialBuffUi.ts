import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, label, list } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { endlessTrialEmbattleItem } from '../../player/widgets/EndlessTrialEmbattleItem';
import { BUFF, EndlessTrialBuffItemRenderer } from './EndlessTrialBuffItemRenderer';
import { EndlessTrialConst } from './EndlessTrialConst';
import { EndlessTrialCtrl } from './EndlessTrialCtrl';
import type { EndlessBuffPanelData } from './trialRecords';

const CARD = { scale: 0.9, step: { x: 164, y: 246 } };
/** As they stand in the fight: the front row on the right. */
const card = <const Id extends string>(id: Id, across: number, down: number) =>
  endlessTrialEmbattleItem({ id, scale: CARD.scale, x: across * CARD.step.x, y: down * CARD.step.y });

const EndlessTrialBuffUiSkin = group({}, [
  group({ id: 'group', width: 716, height: 906, horizontalCenter: 0, verticalCenter: -30 }, [
    ...dialogFrame('选择增益'),
    label({ id: 'stageLab', styleName: 'heading', text: '正在清点兵马…', horizontalCenter: 0, y: 96 }),
    group({ id: 'heroGroup', x: 34, y: 144 }, [
      card('item1', 0, 0),
      card('item2', 1, 0),
      card('item3', 0, 1),
      card('item4', 1, 1),
      card('item5', 0, 2),
      card('item6', 1, 2),
    ]),
    list({ id: 'buffList', itemRenderer: EndlessTrialBuffItemRenderer, x: 374, y: 144, width: BUFF.width, layout: { gap: 0 } }),
  ]),
]);

/** What is left of the team, and beside it three buffs: one of them goes along for the next five stages. */
export class EndlessTrialBuffUi extends skinned(dialog(EndlessTrialCtrl), EndlessTrialBuffUiSkin) {
  private readonly cells = [this.item1, this.item2, this.item3, this.item4, this.item5, this.item6];

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const cell of this.cells) cell.updateData();
    this.addDataEventListener(EndlessTrialConst.SET_BUFF_AND_HERO_LIST_DATA, this.setData, this);
  }

  private setData({ enter_id, buffList, heroList }: EndlessBuffPanelData): void {
    if (buffList.length) this.buffList.show(buffList);
    this.cells.forEach((cell, i) => cell.updateData(heroList[i]));
    this.stageLab.runs = HtmlUtil.parser(`守卫荆州<font color='#448822'>${enter_id}</font>关`);
  }
}
