import { playEffect } from '../../common/global/playEffect';
import { closeHint } from '../../core/kit/closeHint';
import { countdown, goldButton, group, image, jadeButton, label } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { ERoundFightType, FightConst } from '../FightConst';
import { FightCtrl } from '../FightCtrl';
import type { FightRoleEntry } from '../fightMessages';
import { offerShares, resultButtons, shareSpar } from './sparShares';

const DEFEAT = { id: 1000038, y: 348 };
/** Where nobody taps, the window closes after so many seconds. */
const PATIENCE = 10;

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

/** A fight has been lost: shows ways to grow stronger. A tap beside its buttons closes it. */
export class FightFailUi extends skinned(ViewUiBase, FightFailUiSkin) {
  private sides: readonly FightRoleEntry[] = [];

  constructor() {
    super();
    this.follow(FightCtrl.getInstance());
    this.isMainDown = false;
    this.showMask(true);
    this.setMaskClickFunc(this.close);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const fights = FightCtrl.getInstance();
    this.addClick(this.countBtn, () => fights.showFightCountUi());
    this.addClick(this.replayBtn, () => fights.replayCurRoundFight());
    this.addClick(this.wordBtn, () => shareSpar('world', this.sides));
    this.addClick(this.guideBtn, () => shareSpar('guild', this.sides));
    this.addDataEventListener(FightConst.SET_FIGHT_EXCHANG_END_EVT, (sides) => (this.sides = sides), this);
    this.addClick(this.recruitBtn, () => fights.showRecruitView());
    this.addClick(this.trainBtn, () => fights.showHeroView());
    this.addClick(this.equipBtn, () => fights.showCombView());
    this.addDataEventListener(
      FightConst.SET_FIGHT_FAIL_TYPE,
      (kind) => offerShares(this, kind === ERoundFightType.chanllage),
      this,
    );
    offerShares(this, false);
    this.remainLabel.words = (left) => `${left}秒后关闭`;
    this.addDataEventListener(
      FightConst.FIGHT_FAIL_START_TIME_EVT,
      () => this.remainLabel.run(PATIENCE, () => this.close()),
      this,
    );
    playEffect(this.wordGroup, DEFEAT.id, { count: -1, y: DEFEAT.y });
  }

  private close(): void {
    FightCtrl.getInstance().closeFightResultView();
  }
}
