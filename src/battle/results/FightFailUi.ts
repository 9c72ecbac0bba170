/*
 * The concrete window for a lost fight: it gives `DefeatUi` its skin and its way to close, and
 * adds the sharing of a spar. Three events drive it: one brings the two sides, one the kind of
 * fight, and one starts the countdown. The buttons shared with other defeats are wired in the base
 * class.
 */
import { closeHint } from '../../core/kit/closeHint';
import { countdown, goldButton, group, image, jadeButton, label } from '../../core/kit/elements';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { ERoundFightType, FightConst } from '../FightConst';
import { FightCtrl } from '../FightCtrl';
import type { FightRoleEntry } from '../fightMessages';
import { DefeatUi } from './DefeatUi';
import { offerShares, resultButtons, shareSpar } from './sparShares';

/**
 * The ids of the buttons, `wordGroup` and `remainLabel` must stay as `DefeatUi` declares them. As
 * `wordGroup` has no width and is centred, its origin lies in the middle of the panel, and the
 * effect played there needs no x.
 */
const FightFailUiSkin = group({}, [
  group({ id: 'bgGroup', width: 720, height: 780, horizontalCenter: 0, verticalCenter: 0 }, [
    image({ source: 'panel_lacquer', left: 30, right: 30, top: 430, bottom: 0 }),
    group({ id: 'wordGroup', horizontalCenter: 0, width: 0 }),
    label({ styleName: 'nameOnDark', text: '提升实力，再战沙场', horizontalCenter: 0, y: 500 }),
    group({ horizontalCenter: 0, y: 548, layout: row({ gap: 14 }) }, [
      jadeButton({ id: 'recruitBtn', label: '招募武将', width: 196 }),
      goldButton({ id: 'trainBtn', label: '培养武将', width: 196 }),
      jadeButton({ id: 'equipBtn', label: '锻造装备', width: 196 }),
    ]),
    image({ source: 'line_gold', left: 70, right: 70, y: 642 }),
    group({ horizontalCenter: 0, bottom: 34, layout: row({ gap: 8 }) }, resultButtons),
    closeHint(),
    countdown({ id: 'remainLabel', styleName: 'smallOnDark', horizontalCenter: 0, bottom: -90 }),
  ]),
]);

/** A fight has been lost; a spar can be shown around. */
export class FightFailUi extends skinned(DefeatUi, FightFailUiSkin) {
  /**
   * Kept for the share buttons, which read it when tapped; empty until the event brings the sides.
   */
  private sides: readonly FightRoleEntry[] = [];

  constructor() {
    super(FightCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.wordBtn, () => shareSpar('world', this.sides));
    this.addClick(this.guideBtn, () => shareSpar('guild', this.sides));
    this.addDataEventListener(FightConst.SET_FIGHT_EXCHANG_END_EVT, (sides) => (this.sides = sides), this);
    // Sharing is offered for this one kind and withdrawn again for others, so the window can serve
    // one fight after another.
    this.addDataEventListener(
      FightConst.SET_FIGHT_FAIL_TYPE,
      (kind) => offerShares(this, kind === ERoundFightType.chanllage),
      this,
    );
    offerShares(this, false);
    // The countdown begins with this event and not with the opening of the window.
    this.addDataEventListener(FightConst.FIGHT_FAIL_START_TIME_EVT, this.closeSoon, this);
  }

  protected override close(): void {
    FightCtrl.getInstance().closeFightResultView();
  }
}
