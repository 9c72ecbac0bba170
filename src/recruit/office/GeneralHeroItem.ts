/*
 * Shows one hero of an exchange as an animated figure with name, level and stars, plus a button
 * and effects. Both show methods first clear the place through `reset`, then share `showHero`, and
 * differ in where the hero's data comes from and which button may appear. Because `reset` also
 * removes effects and the mark, `play` and `showMark` have to be called after them, not before.
 */
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { playEffect } from '../../common/global/playEffect';
import { BonesAni, NBonesActNameGroup } from '../../core/anim/BonesAni';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { goldButton, group, image, jadeButton, label } from '../../core/kit/elements';
import { removeTweens, tween } from '../../engine/time/Tween';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import type { Picture } from '../../engine/ui/Picture';
import { element, skinned } from '../../engine/ui/skin';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { showStars } from '../../player/widgets/stars';
import type { ExchangeViewData } from './officeRecords';

const WIDTH = 350;
/**
 * Groups without a size are placed at this x, so what they hold is positioned around the middle:
 * 350 / 2 = 175.
 */
const MIDDLE = WIDTH / 2;
const FEET = 318;
const BODY = 210;
const SCALE = 1.5;
/** A mark that moves up and down where nobody stands. */
const MARK = { width: 60, height: 90, y: 160, bob: 20, time: 800 };
const JUST_EXCHANGED = { id: 1_000_029, scale: 2 };

/**
 * Both buttons share one spot, from 175 - 80 = 95 to 255. They don't collide, because each show
 * method hides both and then reveals at most one.
 */
const GeneralHeroItemSkin = group({ width: WIDTH, height: 390 }, [
  group({ id: 'effectGroup', x: MIDDLE, y: BODY, width: 0, height: 0 }),
  group({ id: 'modelGroup', x: MIDDLE, y: FEET, width: 0, height: 0 }),
  image({ id: 'markImg', ...MARK, x: MIDDLE - MARK.width / 2, visible: false }),
  group({ id: 'infoGroup', horizontalCenter: 0, y: 0, visible: false }, [
    image({ source: 'panel_dark', x: 0, y: 0, width: 250, height: 76 }),
    group({ x: 0, y: 10, width: 250, height: 32, layout: row({ gap: 8, align: 'middle', justify: 'middle' }) }, [
      image({ id: 'realmImg', width: 30, height: 30 }),
      label({ id: 'nameLabel', styleName: 'nameOnDark' }),
      label({ id: 'levLabel', styleName: 'smallOnDark' }),
    ]),
    group({ id: 'starGroup', x: 0, y: 44, width: 250, height: 24, layout: row({ justify: 'middle' }) }),
  ]),
  jadeButton({
    id: 'quxiaoBtn',
    look: buttonLooks.jadeSmall,
    label: '取消',
    x: MIDDLE - 80,
    y: 330,
    width: 160,
    height: 56,
    visible: false,
  }),
  goldButton({
    id: 'baocunBtn',
    look: buttonLooks.goldSmall,
    label: '保存',
    x: MIDDLE - 80,
    y: 330,
    width: 160,
    height: 56,
    visible: false,
  }),
]);

/** One side of an exchange: the hero who goes on the left, who is proposed in its place on the right. */
export class GeneralHeroItem extends skinned(Group, GeneralHeroItemSkin) {
  /** What stands here while nobody does. */
  mark = '';
  /**
   * Stays undefined while the place is empty or no model files are found for the hero.
   */
  private figure: BonesAni | undefined;

  /** Without a hero the place is empty. */
  showLeaving({ hero_data: hero, is_show_cancel }: ExchangeViewData): void {
    // Comes before the check for a hero, so that an empty record also clears whoever stood here.
    this.reset();
    if (!hero) return;
    this.showHero(hero.base_id, hero.name, hero.realm, hero.star, hero.lev);
    this.quxiaoBtn.visible = is_show_cancel;
  }

  /**
   * The proposed hero is looked up by `base_id`, and an unknown id leaves the place empty. Only
   * the level comes from `hero_data`, with 1 where there is none.
   */
  showProposed({ hero_data, base_id, is_show_save, is_zhihuan_back }: ExchangeViewData): void {
    this.reset();
    const hero = HeroCtrl.getInstance().getHeroBaseByBaseId(base_id);
    if (!hero) return;
    this.showHero(base_id, hero.name, hero.realm, hero.star, hero_data?.lev ?? 1);
    this.baocunBtn.visible = is_show_save;
    // Has to follow `reset`, which would destroy the effect at once.
    if (is_zhihuan_back) this.play(JUST_EXCHANGED.id, JUST_EXCHANGED.scale, 1);
  }

  private showHero(baseId: number, name: string, realm: number, star: number, lev: number): void {
    this.infoGroup.visible = true;
    this.nameLabel.text = name;
    this.realmImg.source = HeroConst.HERO_REALM_ICON_LIST[realm];
    this.levLabel.text = `${lev}级`;
    showStars(this.starGroup, star, true);
    const files = GlobalCtrl.getInstance().getModelResPathGroup(baseId);
    // Without model files the name, level and stars still show, just with no figure below them.
    if (!files) return;
    this.figure = this.modelGroup.addChild(new BonesAni(files.bonesDataUrl, files.texDataUrl, files.texUrl, String(baseId)));
    this.figure.scale = SCALE;
    this.figure.playAni(NBonesActNameGroup.idle);
  }

  /** In place of what played here; a negative scale mirrors it. */
  play(id: number, scale: number, count: number): void {
    // The effect is made with the positive size, then only its horizontal scale takes the sign: -2
    // gives 2 in height and -2 in width.
    this.effectGroup.destroyChildren();
    const effect = playEffect(this.effectGroup, id, { count, scale: Math.abs(scale) });
    if (effect) effect.scaleX = scale;
  }

  /**
   * Puts the picture back to y 160 and drops the earlier tween, so repeated calls don't leave two
   * of them pulling at it. It then swings between 140 and 180.
   */
  showMark(): void {
    const { markImg } = this;
    Object.assign(markImg, { source: this.mark, visible: true, y: MARK.y });
    removeTweens(markImg);
    tween<Picture>(markImg)
      .to({ y: MARK.y - MARK.bob }, MARK.time)
      .to({ y: MARK.y + MARK.bob }, MARK.time)
      .loop();
  }

  /**
   * Hides the fixed parts, which are used again, but destroys effects and figure, which are made
   * anew for each hero. The reference is cleared too, so a second call doesn't destroy the same
   * figure twice.
   */
  private reset(): void {
    removeTweens(this.markImg);
    for (const part of [this.markImg, this.infoGroup, this.quxiaoBtn, this.baocunBtn]) part.visible = false;
    this.effectGroup.destroyChildren();
    this.figure?.destroy();
    this.figure = undefined;
  }

  override destroy(): void {
    // The mark's tween loops without an end, so it must be stopped before the picture it moves is
    // gone.
    removeTweens(this.markImg);
    super.destroy();
  }
}

export const exchangeSide = element(GeneralHeroItem);
