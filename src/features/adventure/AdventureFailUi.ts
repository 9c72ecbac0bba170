/*
 * Puts a skin and a retry button on top of DefeatUi for a duel that was lost in the tomb. The
 * shared AdventureCtrl goes to the base class on construction, starts the next attempt and also
 * does the closing. Of the buttons in the skin only the retry button gets its click here.
 */
import { DefeatUi } from '../../battle/results/DefeatUi';
import { closeHint } from '../../core/kit/closeHint';
import { countdown, goldButton, group, image, jadeButton, label } from '../../core/kit/elements';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { AdventureConst } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';

const AdventureFailUiSkin = group({}, [
  group({ id: 'bgGroup', width: 720, height: 780, horizontalCenter: 0, verticalCenter: 0 }, [
    image({ source: 'panel_lacquer', left: 30, right: 30, top: 430, bottom: 0 }),
    group({ id: 'wordGroup', horizontalCenter: 0, width: 0 }),
    label({ styleName: 'nameOnDark', text: '守卫的伤势仍在，换一名武将再战', horizontalCenter: 0, y: 496 }),
    group({ horizontalCenter: 0, y: 542, layout: row({ gap: 14 }) }, [
      jadeButton({ id: 'recruitBtn', label: '招募武将', width: 196 }),
      jadeButton({ id: 'trainBtn', label: '培养武将', width: 196 }),
      jadeButton({ id: 'equipBtn', label: '锻造装备', width: 196 }),
    ]),
    image({ source: 'line_gold', left: 70, right: 70, y: 634 }),
    group({ horizontalCenter: 0, y: 654, layout: row({ gap: 14 }) }, [
      jadeButton({ id: 'countBtn', label: '战斗统计', width: 196 }),
      jadeButton({ id: 'replayBtn', label: '战斗回放', width: 196 }),
      goldButton({ id: 'againBtn', label: '再次挑战', width: 196 }),
    ]),
    closeHint(),
    countdown({ id: 'remainLabel', styleName: 'smallOnDark', horizontalCenter: 0, bottom: -90 }),
  ]),
]);

/** A duel in the tomb has been lost. It closes by itself. */
export class AdventureFailUi extends skinned(DefeatUi, AdventureFailUiSkin) {
  constructor() {
    super(AdventureCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The retry runs in `duels`; the dialog doesn't close itself on this click.
    this.addClick(this.againBtn, () => AdventureCtrl.getInstance().duels.againHandler());
    // `closeSoon` isn't declared here but inherited. It starts on the data event and not on
    // creation of the view.
    this.addDataEventListener(AdventureConst.SET_ADVENTURE_SET_FAIL_UI_DATA, this.closeSoon, this);
  }

  /**
   * Closing goes through the controller instead of hiding the view directly, so each caller of
   * `close` takes the same route.
   */
  protected override close(): void {
    AdventureCtrl.getInstance().closeFailUi();
  }
}
