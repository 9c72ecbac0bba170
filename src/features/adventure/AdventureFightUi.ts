/*
 * Lets the player choose which hero of the team meets the guard, and starts the duel. A data event
 * brings everything to `show`, which fills both sides and the row of five and then marks the
 * present fighter. A tap on one of the five goes to `duels` in AdventureCtrl, and a second event
 * leads to `changeFighter`, so the view never changes the choice by itself.
 */
import { dialogFrame } from '../../core/kit/dialogFrame';
import { checkBox, group, image, label, redButton } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { Touch } from '../../engine/events/TouchEvent';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { AdventureConst } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';
import { adventureHeroItem, markFighter } from './AdventureHeroItemSlot';
import type { AdventureFightData, AdventureHeroData } from './adventureRecords';

/**
 * The two heads at the top have touchChildren off, so that a tap doesn't reach the itemGroup
 * inside them, whose listener would pick that hero as the fighter. The five in the row below can
 * be tapped.
 */
const AdventureFightUiSkin = group({}, [
  group({ id: 'group', width: 660, height: 700, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('守陵之战'),
    image({ source: 'panel_inset', left: 24, right: 24, y: 100, height: 230 }),
    adventureHeroItem({ id: 'leftItem', x: 84, y: 118, touchChildren: false }),
    image({ source: 'icon_power', x: 60, y: 274, width: 34, height: 34 }),
    label({ id: 'powerLabel', styleName: 'numberOnPaper', x: 100, y: 275 }),
    label({ styleName: 'title', size: 60, text: '战', horizontalCenter: 0, y: 160 }),
    adventureHeroItem({ id: 'rightItem', x: 462, y: 118, touchChildren: false }),
    label({ id: 'bossNameLabel', styleName: 'heading', size: 24, align: 'center', x: 419, y: 276, width: 200 }),
    label({ styleName: 'bodySmall', text: '点击武将更换出战人选', horizontalCenter: 0, y: 346 }),
    group({ id: 'itemGroup', horizontalCenter: 0, y: 380, layout: row({ gap: 8 }) }, [
      adventureHeroItem({ id: 'item0' }),
      adventureHeroItem({ id: 'item1' }),
      adventureHeroItem({ id: 'item2' }),
      adventureHeroItem({ id: 'item3' }),
      adventureHeroItem({ id: 'item4' }),
    ]),
    checkBox({ id: 'check_box', x: 60, bottom: 56 }),
    label({ styleName: 'body', text: '胜利时可跳过', x: 116, bottom: 66 }),
    redButton({ id: 'btn', label: '挑战', x: 370, bottom: 42, width: 230 }),
  ]),
]);

/** Before a duel: who of the team shall face the guard, and what life both have left. */
export class AdventureFightUi extends skinned(dialog(AdventureCtrl, { isMainDown: false, grows: false }), AdventureFightUiSkin) {
  private readonly slots = [this.item0, this.item1, this.item2, this.item3, this.item4];
  /**
   * The id of the slab where the guard stands. It's 0 until `show` has run, and the challenge
   * button sends whatever it holds.
   */
  private slab = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const tomb = AdventureCtrl.getInstance();
    this.addClick(this.btn, () => tomb.duels.send11066(this.slab));
    // The choice travels as a number: Number(true) is 1 and Number(false) is 0.
    this.addObjEvtListener(this.check_box, Touch.tap, () => tomb.duels.send11089(Number(this.check_box.selected)));
    this.addDataEventListener(AdventureConst.SET_ADVENTURE_FIGHT_UI_DATA, this.show, this);
    this.addDataEventListener(AdventureConst.CHANGE_FIGHT_UI_SELECT_HERO, this.changeFighter, this);
  }

  private show({ grid_id, isSkip, heroList, bossData, myData }: AdventureFightData): void {
    this.slab = grid_id;
    this.check_box.selected = isSkip;
    this.rightItem.updateData(bossData);
    this.bossNameLabel.text = bossData?.hero_data.name ?? '';
    // With fewer than five heroes the remaining slots get undefined and hide themselves.
    this.slots.forEach((slot, i) => slot.updateData(heroList[i]));
    // This must come after the slots have been filled, because markFighter searches their
    // itemData. Without a fighter the id 0 is passed.
    this.changeFighter(myData?.hero_data.id ?? 0, myData ?? null);
  }

  /**
   * The power is read from the marked slot and not from `hero`. When no living hero in the row has
   * this id, no slot is marked and the power shows 0. With null for `hero` the big head on the
   * left keeps what it showed before.
   */
  private changeFighter(id: number, hero: AdventureHeroData | null): void {
    this.powerLabel.text = markFighter(this.slots, id)?.hero_data.fc ?? 0;
    if (hero) this.leftItem.updateData(hero);
  }
}
