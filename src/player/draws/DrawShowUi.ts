import type { AnimationNode } from '../../core/anim/AnimationNode';
import { goldButton, group, image, redButton } from '../../core/kit/elements';
import type { CtrlBase } from '../../core/CtrlBase';
import { SoundMgr } from '../../core/SoundMgr';
import { ETurn } from '../../core/views/Turns';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Node } from '../../engine/display/Node';
import { removeTweens, tween } from '../../engine/time/Tween';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { HeroCard } from '../heroes/heroCard';
import { HeroCtrl } from '../heroes/HeroCtrl';
import { HeroItemSlot } from '../heroes/HeroItemSlot';
import { price } from '../widgets/Price';
import type { HeroInfoData } from '../heroes/HeroRecord';
import { DrawShowConst, PREVIEW_STAR, type ShowLights } from './DrawShowConst';

/** Where the cards stand, from the window's middle: three, four and three, in the order in which they fall. */
const CARDS = [
  { x: 0, light: 206, foot: 219 },
  { x: 175, light: -253, foot: -240 },
  { x: -263, light: -21, foot: -8 },
  { x: 176, light: 206, foot: 219 },
  { x: 0, light: -253, foot: -240 },
  { x: 264, light: -21, foot: -8 },
  { x: -174, light: -253, foot: -240 },
  { x: 89, light: -21, foot: -8 },
  { x: -174, light: 206, foot: 219 },
  { x: -87, light: -21, foot: -8 },
];
const ONLY_CARD = { x: 0, light: -36, foot: -29 };

/** When what happens, in milliseconds from the beginning of the show. */
const BURSTS = [0, 467, 1067];
const STREAKS = [
  { at: 1333, x: 3 / 4, scaleX: 0.5, scaleY: 1 },
  { at: 1533, x: 1 / 5, scaleX: 1.05, scaleY: 1.55 },
  { at: 1633, x: 5 / 6, scaleX: 1.8, scaleY: 2.1 },
  { at: 1866, x: 1 / 2, scaleX: 3.2, scaleY: 2.95 },
];
const STREAK_TIME = 400;
const PREVIEWS_AT = 1900;
const CARDS_AT = 2266;
/** From the last preview to the first card. */
const AFTER_PREVIEWS = 100;
const BETWEEN_CARDS = 100;
const FALL_TIME = 167;
/** From the flash: the card is there, and after the last one the show is over. */
const CARD_APPEARS = 633;
const SHOW_ENDS = 933;

const BURST = { y: 250, scale: 2 };
const FLASH_SCALE = 2;
const FIRST_STREAK = 4;
const SPECIAL_STAR = 5;
/** Below the lowest cards. */
const BUTTONS_Y = 320;
const BESIDE = 150;

const DrawShowSkin = group({}, [
  group({ id: 'cardGroup', horizontalCenter: 0, verticalCenter: 0, width: 0, height: 0 }),
  group({ id: 'btnGroup', horizontalCenter: 0, verticalCenter: BUTTONS_Y, width: 220, height: 72 }, [
    goldButton({ id: 'confirmBtn', label: '确定', width: 220 }),
  ]),
  redButton({ id: 'againBtn', width: 240, horizontalCenter: BESIDE, verticalCenter: BUTTONS_Y }),
  group({ horizontalCenter: BESIDE, verticalCenter: BUTTONS_Y + 62, layout: row({ gap: 8, align: 'middle' }) }, [
    image({ id: 'currenyImage', width: 40, height: 40 }),
    price({ id: 'countLabel', styleName: 'count', showsOwned: true, ownedInFull: true }),
  ]),
]);

/** What it costs to draw as many again. */
export interface DrawAgain {
  count: number;
  needCount: number;
  haveCount: number;
  iconPath: string;
}

/** The show of a draw: light bursts, cards rain down and turn. The best heroes step forward before. */
export abstract class DrawShowUi extends skinned(ViewUiBase, DrawShowSkin) {
  override readonly holdsUp = ETurn.guide;
  /** Whether the same can be drawn again; nothing while nobody has said it. */
  private isRepeated: boolean | undefined;
  private m_lights: ShowLights | undefined;
  private m_heroDataGroup: readonly HeroInfoData[] = [];
  private readonly m_heroSlotGroup: HeroItemSlot[] = [];
  /** The cards wait for the last preview. */
  private m_need_preview = false;

  /** Its controller's model tells what to show; in the dark nothing distracts from the lights. */
  constructor(
    shows: CtrlBase,
    private readonly isDark = false,
  ) {
    super();
    this.follow(shows);
    this.isMainDown = false;
  }

  protected abstract drawAgain(): void;
  protected abstract leave(): void;
  /** The last card lies there: another draw may begin, and the player may leave. */
  protected abstract showEnded(): void;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.confirmBtn, () => this.leave());
    this.addClick(this.againBtn, () => this.drawAgain());
    this.againBtn.refusedWhen = () => this.countLabel.isShort;
    this.addDataEventListener(DrawShowConst.SET_TEN_EFFECT_EVT, this.placeLights, this);
    this.addDataEventListener(DrawShowConst.SHOW_TEN_EFFECT_EVT, this.startShow, this);
    this.addDataEventListener(DrawShowConst.PREVIEW_END_HANDLER, this.previewsEnded, this);
    this.showButtons(false);
    if (this.isDark) this.showMask(true);
  }

  /** The buttons come after the show; without a price there is only the way out. */
  protected offerAgain(again: DrawAgain | undefined): void {
    this.isRepeated = again !== undefined;
    this.showButtons(false);
    if (!again) return;
    const { count, haveCount, needCount, iconPath } = again;
    this.againBtn.label = `再招募${count}次`;
    this.currenyImage.source = iconPath;
    this.countLabel.ask(needCount, () => haveCount);
  }

  private showButtons(areShown: boolean): void {
    const isOnce = this.isRepeated === false;
    this.btnGroup.horizontalCenter = isOnce ? 0 : -BESIDE;
    this.confirmBtn.visible = areShown;
    for (const part of [this.againBtn, this.currenyImage, this.countLabel]) part.visible = areShown && !isOnce;
  }

  // ---- Lights

  private placeLights(...lights: ShowLights): void {
    this.stopShow();
    this.m_lights = lights;
    const [burst, fall, turn, specialTurn] = lights;
    const { width, height } = this;
    for (const light of lights.flat()) this.addChild(light).visible = false;
    for (const light of burst.slice(0, BURSTS.length)) {
      light.moveTo(width / 2, height / 2 + BURST.y);
      light.scale = BURST.scale;
    }
    STREAKS.forEach(({ x, scaleX, scaleY }, i) => Object.assign(burst[FIRST_STREAK + i] ?? {}, { x: width * x, scaleX, scaleY }));
    CARDS.forEach(({ x, light: y }, i) => {
      fall[i]?.moveTo(width / 2 + x, 0);
      for (const flash of [turn[i], specialTurn[i]]) {
        flash?.moveTo(width / 2 + x, height / 2 + y);
        if (flash) flash.scale = FLASH_SCALE;
      }
    });
  }

  /** A show that still runs gives way to the next, which begins in full light. */
  private stopShow(): void {
    removeTweens(this);
    if (this.m_maskImage && !this.isDark) {
      removeTweens(this.m_maskImage);
      this.m_maskImage.alpha = 0;
    }
    for (const light of this.m_lights?.flat() ?? []) {
      removeTweens(light);
      light.visible = false;
    }
  }

  /** From the top of the screen down to `y`, where it goes out. */
  private letFall(light: AnimationNode | undefined, delay: number, y: number, time: number): void {
    if (!light) return;
    light.y = 0;
    tween<Node>(light)
      .wait(delay)
      .call(() => {
        light.visible = true;
        light.playAni(-1);
      })
      .to({ y }, time)
      .call(() => {
        light.visible = false;
        light.stopAni();
      });
  }

  // ---- The show

  private startShow(heroes: readonly HeroInfoData[]): void {
    if (!this.m_lights) return;
    const [burst] = this.m_lights;
    SoundMgr.getInstance().playSound('ui/recruitfly');
    BURSTS.forEach((at, i) => this.cue(at, () => flash(burst[i])));
    STREAKS.forEach(({ at }, i) => this.letFall(burst[FIRST_STREAK + i], at, this.height, STREAK_TIME));
    for (const slot of this.m_heroSlotGroup) slot.resetView();
    this.m_heroDataGroup = heroes;
    const best = heroes.filter(({ star = 0 }) => star >= PREVIEW_STAR).map(({ base_id }) => base_id);
    this.m_need_preview = best.length > 0;
    if (this.m_need_preview) this.cue(PREVIEWS_AT, () => HeroCtrl.getInstance().showPreviewList(best));
    else this.showCards(CARDS_AT);
  }

  /** Unless the show is stopped before. */
  private cue(delay: number, act: () => void): void {
    tween<Node>(this).wait(delay).call(act);
  }

  private previewsEnded(): void {
    if (!this.m_need_preview) return;
    this.m_need_preview = false;
    this.showCards(AFTER_PREVIEWS);
  }

  private showCards(delay: number): void {
    if (!this.isDark) this.cue(delay, () => this.showMask());
    const places = this.m_heroDataGroup.length === 1 ? [ONLY_CARD] : CARDS;
    this.m_heroDataGroup.forEach((hero, n) => {
      const place = places[n];
      const starts = delay + n * BETWEEN_CARDS;
      this.letFall(this.m_lights?.[1][n], starts, this.height / 2 + place.light, FALL_TIME);
      this.cue(starts + FALL_TIME, () => this.turnCard(n, hero, place));
    });
  }

  private turnCard(n: number, hero: HeroInfoData, place: (typeof CARDS)[number]): void {
    SoundMgr.getInstance().playSound('ui/recruitshow');
    const light = this.m_lights?.[hero.star === SPECIAL_STAR ? 3 : 2][n];
    if (light) light.y = this.height / 2 + place.light;
    flash(light);
    this.cue(CARD_APPEARS, () => {
      const slot = (this.m_heroSlotGroup[n] ??= this.addCard(place));
      slot.updateData(hero);
      slot.setLvVisible(false);
      slot.showQualityEffect();
    });
    if (n === this.m_heroDataGroup.length - 1) this.cue(SHOW_ENDS, () => this.endShow());
  }

  private addCard({ x, foot }: (typeof CARDS)[number]): HeroItemSlot {
    const card = this.cardGroup.addChild(new HeroCard());
    card.anchorOffsetX = card.width / 2;
    card.anchorOffsetY = card.height;
    card.moveTo(x, foot);
    return new HeroItemSlot(card, true);
  }

  private endShow(): void {
    if (this.isRepeated === undefined) return;
    this.showButtons(true);
    this.showEnded();
  }
}

function flash(light: AnimationNode | undefined): void {
  if (!light) return;
  light.visible = true;
  light.playAni(1);
}
