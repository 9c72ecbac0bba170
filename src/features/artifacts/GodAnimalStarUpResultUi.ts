/*
 * Plays the popup that sets an artifact before and after its new star side by side. One event
 * brings both stars, both bonus shares and the skill's text; `show` fills the parts, which begin
 * hidden, and starts timed tweens that bring them in one after another. Taps are ignored until a
 * lock runs out, and then one closes the popup through the controller.
 */
import { playEffect } from '../../common/global/playEffect';
import { closeHint } from '../../core/kit/closeHint';
import { group, image, label, panel } from '../../core/kit/elements';
import { loadedPicture } from '../../core/kit/loadedPicture';
import { popup } from '../../core/views/DialogUi';
import type { Node } from '../../engine/display/Node';
import { Touch } from '../../engine/events/TouchEvent';
import { ease } from '../../engine/time/ease';
import { tween } from '../../engine/time/Tween';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { bannerLight, bannerRibbon, unfold } from '../../player/rewards/banner';
import { artifactFigure } from '../../player/items/ArtifactFigure';
import type { GodAnimalStarResultInfo } from './artifactRecords';
import { fiveStars } from './FiveStars';
import { GodAnimalConst } from './GodAnimalConst';
import { GodAnimalCtrl } from './GodAnimalCtrl';

const WIDTH = 640;
const HALO = 1_000_055;
/** So long the player can't close it by accident. */
const LOCK_TIME = 3000;
/**
 * The height on which both figures stand. The rest hangs on it: stars at 320, arrow at 170, effect
 * at 190.
 */
const FEET = 300;

/**
 * An artifact with its stars below, hidden until `show` fades it in. The `const` type parameters
 * keep each id as a literal type, so the parts can be reached by name with their own types.
 */
const figure = <const Item extends string, const Model extends string, const Stars extends string>(
  item: Item,
  model: Model,
  stars: Stars,
  x: number,
) => group({ id: item, x, alpha: 0 }, [artifactFigure({ id: model, y: FEET }), fiveStars({ id: stars, x: -67, y: FEET + 20 })]);

const share = <const Id extends string>(id: Id, colour?: string) => label({ id, styleName: 'numberOnPaper', size: 28, colour });

const GodAnimalStarUpResultSkin = group({}, [
  group({ id: 'group', width: WIDTH, height: 640, horizontalCenter: 0, verticalCenter: 30, centred: true, touchEnabled: true }, [
    ...bannerLight,
    panel({ left: 0, right: 0, top: 0, bottom: 0 }),
    image({ id: 'bgImg', horizontalCenter: 0, y: 14 }),
    group({ id: 'shengxingGroup', alpha: 0 }, [
      group({ id: 'shengxingHeroEffectGroup', x: 470, y: FEET - 110 }),
      figure('lastItem', 'lastModelGroup', 'lastStarGroup', 170),
      image({ id: 'starUpJiantou', source: 'arrow_right', x: 290, y: FEET - 130, centred: true, scaleX: 0 }),
      figure('curItem', 'curModelGroup', 'curStarGroup', 470),
    ]),
    group({ id: 'tianfuGroup', horizontalCenter: 0, y: 392, alpha: 0, layout: row({ gap: 12, align: 'middle' }) }, [
      label({ styleName: 'name', text: '属性加成' }),
      share('lastLabel'),
      image({ source: 'arrow_right', width: 26, height: 26 }),
      share('curLabel'),
      share('upLabel', '#2f7a2a'),
    ]),
    image({ id: 'line1', source: 'line_paper', left: 40, right: 40, y: 446, alpha: 0 }),
    group({ id: 'txGroup', x: 48, y: 466, alpha: 0 }, [
      label({ id: 'nameLabel', styleName: 'name', colour: '#b32a1e' }),
      label({ id: 'txLabel', styleName: 'body', y: 38, width: WIDTH - 96 }),
    ]),
    closeHint(),
    ...bannerRibbon,
  ]),
]);

/**
 * Each delay counts from the moment `show` runs, not from the end of another tween.
 */
const appear = (part: Node, delay: number, time: number) => tween(part).wait(delay).to({ alpha: 1 }, time);

/** An artifact has gained a star: what it was, what it is, and what it can do now. */
export class GodAnimalStarUpResultUi extends skinned(popup(GodAnimalCtrl), GodAnimalStarUpResultSkin) {
  /**
   * Locked from the start, so taps do nothing before the result has come either; the timer at the
   * end of `show` unlocks it.
   */
  private isLocked = true;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bgImg.source = loadedPicture('hero/wj_bg_sx.jpg');
    // While locked, `||` stops at true and `close` isn't called.
    this.addObjEvtListener(this.group, Touch.tap, () => this.isLocked || this.close());
    this.addDataEventListener(GodAnimalConst.SET_GOD_ANIMAL_STAR_RESULT_UI_DATA, this.show, this);
    unfold(this);
  }

  private show(result: GodAnimalStarResultInfo): void {
    const { base_id, last_star, cur_star, last_add, cur_add, name, tx_desc } = result;
    this.img1.source = 'wj_art_sxcg';
    this.lastModelGroup.show(base_id);
    this.curModelGroup.show(base_id);
    this.lastStarGroup.lit = last_star;
    this.curStarGroup.lit = cur_star;
    // Shares are in hundredths of a percent: 1000 and 1250 read as 10% and 12.5%, with a gain of
    // 2.5%. The gain is subtracted before the division, so it doesn't pick up the rounding of two
    // fractions.
    this.lastLabel.text = `${last_add / 100}%`;
    this.curLabel.text = `${cur_add / 100}%`;
    this.upLabel.text = `${(cur_add - last_add) / 100}%`;
    this.nameLabel.text = `${name} Lv.${cur_star}：`;
    this.txLabel.text = tx_desc;

    // Both the group and the figures in it start at alpha 0, so each needs its own fade: without
    // this one, the figures would stay unseen. The old figure comes at 500 ms, the new one at 900.
    appear(this.shengxingGroup, 500, 300);
    appear(this.lastItem, 500, 200);
    appear(this.tianfuGroup, 650, 300);
    appear(this.line1, 650, 250);
    // Unfolds sideways from nothing between 700 and 900 ms, done just as the new figure begins to
    // appear.
    tween(this.starUpJiantou).wait(700).to({ scaleX: 1 }, 200, ease.backOut);
    appear(this.txGroup, 800, 300);
    appear(this.curItem, 900, 200);
    // Waits as long as the new figure does, so the effect starts with it, at the same x of 470.
    tween(this.shengxingHeroEffectGroup)
      .wait(900)
      .call(() => playEffect(this.shengxingHeroEffectGroup, HALO, { count: -1 }));
    // Enlarged at once, while its group is still hidden, so the jump in size isn't seen. From 1000
    // ms, halfway through the fade, it drops back to its own size with a slight overshoot.
    this.curModelGroup.scale = 1.5;
    tween(this.curModelGroup).wait(1000).to({ scaleX: 1, scaleY: 1 }, 200, ease.backOut);
    // The last tween ends at 1200 ms, so the finished picture stands for another 1.8 seconds
    // before a tap can close it.
    this.after(LOCK_TIME, () => (this.isLocked = false));
  }

  /**
   * Called by a tap once the lock is off; the controller is left to do the closing.
   */
  protected override close(): void {
    GodAnimalCtrl.getInstance().closeGodAnimalStarUpResultUi();
  }
}
