import type { AnimationNode } from '../../core/anim/AnimationNode';
import { button, element, group, image, label, redDot } from '../../core/kit/elements';
import type { Button } from '../../engine/ui/Button';
import { Component } from '../../engine/ui/Component';
import { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';
import { EFunOpenLevel } from '../../common/global/GlobalConst';
import { funcGroup, MainConst } from '../../player/main/MainConst';
import { isBeforeVip } from './funcLevels';

/** From left to right, with the picture of the tab. */
const TABS: readonly [func: funcGroup, picture: string][] = [
  [funcGroup.city, 'main_city'],
  [funcGroup.hero, 'main_hero'],
  [funcGroup.bag, 'main_bag'],
  [funcGroup.fight, 'main_fight'],
  [funcGroup.guild, 'main_guild'],
  [funcGroup.lilian, 'main_trials'],
  [funcGroup.vip, 'main_vip'],
];
const TAB = { width: 108, height: 132 };
const DISTANCE = 102;
/** The tabs' top, and where the first one begins. */
const FIRST = { x: -3, y: 63 };
const RED_DOT = { x: 74, y: 20 };
const HINT_Y = 72;
/** The middle of the fight tab. */
const FIGHT = { x: 357, y: 129 };

const placeOf = (func: funcGroup) => ({ x: FIRST.x + TABS.findIndex(([one]) => one === func) * DISTANCE, y: FIRST.y });

const hint = <Id extends string>(id: Id, func: funcGroup, text: string) => {
  const { x, y } = placeOf(func);
  return label({ id, styleName: 'newfontStyle81', align: 'center', x, y: y + HINT_Y, width: TAB.width, text, visible: false });
};

// Between the tabs' heads a finger meets the window behind.
const BottomBarSkin = group({ width: 720, height: 195, touchEnabled: false }, [
  image({ source: 'main_bottom_bar', x: 0, bottom: 0, touchEnabled: true }),
  // Leads back to the town from its windows, while the town's own button is off.
  element(Component)({ id: 'emptyBtn1', touchEnabled: true, ...placeOf(funcGroup.city), ...TAB }),
  ...TABS.map(([func, picture]) =>
    button({
      name: `funcBtn${func + 1}`,
      look: { up: picture, down: `${picture}_on`, disabled: `${picture}_on` },
      ...placeOf(func),
      ...TAB,
    }),
  ),
  hint('openLevLab4', funcGroup.lilian, `${EFunOpenLevel.lilian}级解锁`),
  hint('openLevLab5', funcGroup.guild, `${EFunOpenLevel.guild}级解锁`),
  hint('openLevLab6', funcGroup.vip, '主线3关'),
  image({ id: 'burningTab', source: 'main_fight_on', ...placeOf(funcGroup.fight), visible: false }),
  ...TABS.map(([func]) =>
    redDot({
      name: `funcRed${func + 1}`,
      follows: MainConst.FUNC_RED_ + func,
      x: placeOf(func).x + RED_DOT.x,
      y: FIRST.y + RED_DOT.y,
    }),
  ),
]);

/** The seven functions of the game. */
export class BottomBar extends skinned(Group, BottomBarSkin) {
  private m_fightEffect: AnimationNode | undefined;

  buttonOf(func: funcGroup): Button {
    return this.getChildByName(`funcBtn${func + 1}`) as Button;
  }

  /** The chosen function stands out and takes no taps. The fight's button burns, once its fire is there. */
  choose(func: funcGroup): void {
    for (const [one] of TABS) this.buttonOf(one).enabled = one !== func;
    const burns = func === funcGroup.fight && (this.m_fightEffect?.isLoadFinish() ?? false);
    this.buttonOf(funcGroup.fight).visible = !burns;
    this.burningTab.visible = burns;
    if (!this.m_fightEffect) return;
    this.m_fightEffect.visible = burns;
    if (burns) this.m_fightEffect.playAni(-1);
  }

  setFightEffect(effect: AnimationNode): void {
    this.m_fightEffect?.destroy();
    this.m_fightEffect = effect;
    effect.moveTo(FIGHT.x, FIGHT.y);
    this.addChildAt(effect, this.getChildIndex(this.burningTab));
  }

  showHints(level: number, stage: number): void {
    this.openLevLab6.visible = isBeforeVip(stage);
    this.openLevLab4.visible = level < EFunOpenLevel.lilian;
    this.openLevLab5.visible = level < EFunOpenLevel.guild;
  }
}

export const bottomBar = element(BottomBar);
