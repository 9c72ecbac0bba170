import { playEffect } from '../../common/global/playEffect';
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
import { StandingHero } from '../../player/heroes/StandingHero';

const WIDTH = 350;
const MIDDLE = WIDTH / 2;
const FEET = 300;
const SCALE = 1.5;
/** The ground lies so far below an effect's middle, in its own size. */
const GROUND = 88;
/** A mark that moves up and down where nobody stands. */
const MARK = { width: 80, height: 120, y: 110, bob: 20, time: 800 };
export const JUST_EXCHANGED = { id: 1_000_029, scale: 2 };
const PLATE = { x: MIDDLE - 94, width: 188 };
const choice = { x: MIDDLE - 80, y: 374, width: 160, height: 56, visible: false };

const GeneralHeroItemSkin = group({ width: WIDTH, height: 430 }, [
  group({ id: 'effectGroup', x: MIDDLE, y: FEET, width: 0, height: 0 }),
  group({ id: 'modelGroup', x: MIDDLE, y: FEET, width: 0, height: 0 }),
  image({ id: 'markImg', ...MARK, x: MIDDLE - MARK.width / 2, visible: false }),
  group({ id: 'hintGroup', x: MIDDLE - 124, y: 306, width: 248, height: 48, visible: false }, [
    image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ id: 'hintLabel', styleName: 'nameOnDark', size: 23, horizontalCenter: 0, verticalCenter: 0 }),
  ]),
  group({ id: 'infoGroup', ...PLATE, y: 306, height: 64, visible: false }, [
    image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
    group({ width: PLATE.width, y: 6, height: 30, layout: row({ gap: 6, align: 'middle', justify: 'middle' }) }, [
      image({ id: 'realmImg', width: 26, height: 26 }),
      label({ id: 'nameLabel', styleName: 'nameOnDark', size: 22 }),
      label({ id: 'levLabel', styleName: 'smallOnDark' }),
    ]),
    group({ id: 'starGroup', width: PLATE.width, y: 36, height: 22, layout: row({ justify: 'middle' }) }),
  ]),
  jadeButton({ id: 'quxiaoBtn', look: buttonLooks.jadeSmall, label: '取消', ...choice }),
  goldButton({ id: 'baocunBtn', look: buttonLooks.goldSmall, label: '保存', ...choice }),
]);

/** One side of an exchange: the hero who goes on the left, who is proposed in its place on the right. */
export class GeneralHeroItem extends skinned(Group, GeneralHeroItemSkin) {
  /** What stands here while nobody does, and what it says. */
  mark = '';
  hint = '';
  private figure: StandingHero | undefined;

  /** Without a hero the place is empty. */
  showLeaving({ hero_data: hero, is_show_cancel }: ExchangeViewData): void {
    this.reset();
    if (!hero) return;
    this.showHero(hero.base_id, hero.name, hero.realm, hero.star, hero.lev);
    this.quxiaoBtn.visible = is_show_cancel;
  }

  showProposed({ hero_data, base_id, is_show_save, is_zhihuan_back }: ExchangeViewData): void {
    this.reset();
    const hero = HeroCtrl.getInstance().getHeroBaseByBaseId(base_id);
    if (!hero) return;
    this.showHero(base_id, hero.name, hero.realm, hero.star, hero_data?.lev ?? 1);
    this.baocunBtn.visible = is_show_save;
    if (is_zhihuan_back) this.play(JUST_EXCHANGED.id, JUST_EXCHANGED.scale, 1);
  }

  private showHero(baseId: number, name: string, realm: number, star: number, lev: number): void {
    this.infoGroup.visible = true;
    this.nameLabel.text = name;
    this.realmImg.source = HeroConst.HERO_REALM_ICON_LIST[realm];
    this.levLabel.text = `${lev}级`;
    showStars(this.starGroup, star, true);
    this.figure = this.modelGroup.addChild(new StandingHero(baseId, SCALE));
  }

  /** In place of what played here; a negative scale mirrors it. */
  play(id: number, scale: number, count: number): void {
    this.effectGroup.destroyChildren();
    const size = Math.abs(scale);
    const effect = playEffect(this.effectGroup, id, { count, scale: size, y: -GROUND * size });
    if (effect) effect.scaleX = scale;
  }

  showMark(): void {
    const { markImg } = this;
    Object.assign(markImg, { source: this.mark, visible: true, y: MARK.y });
    this.hintGroup.visible = this.hint !== '';
    this.hintLabel.text = this.hint;
    removeTweens(markImg);
    tween<Picture>(markImg)
      .to({ y: MARK.y - MARK.bob }, MARK.time)
      .to({ y: MARK.y + MARK.bob }, MARK.time)
      .loop();
  }

  private reset(): void {
    removeTweens(this.markImg);
    for (const part of [this.markImg, this.hintGroup, this.infoGroup, this.quxiaoBtn, this.baocunBtn]) part.visible = false;
    this.effectGroup.destroyChildren();
    this.figure?.destroy();
    this.figure = undefined;
  }
}

export const exchangeSide = element(GeneralHeroItem);
