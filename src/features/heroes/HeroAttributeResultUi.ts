import { playEffect } from '../../common/global/playEffect';
import { closeHint } from '../../core/kit/closeHint';
import { group, image, label, list, panel } from '../../core/kit/elements';
import { loadedPicture } from '../../core/kit/loadedPicture';
import { popup } from '../../core/views/DialogUi';
import type { Node } from '../../engine/display/Node';
import { Touch } from '../../engine/events/TouchEvent';
import { ease } from '../../engine/time/ease';
import { tween } from '../../engine/time/Tween';
import type { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { attrResultUiType, HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { AttrResultData, HeroRecord } from '../../player/heroes/HeroRecord';
import { bannerLight, bannerRibbon, unfold } from '../../player/rewards/banner';
import { showStarRow } from '../../player/widgets/stars';
import { GROWTH_EFFECTS } from './growthEffects';
import { HeroResultAttrRenderer } from './HeroResultAttrRenderer';
import { HeroStageItem } from './HeroStageItem';
import { StandingHero } from '../../player/heroes/StandingHero';

const WIDTH = 640;
const HEIGHT = 806;
/** With feathers and weapon they stay in their picture. */
const FIGURE_SCALE = 1.15;
const WEAPON_STAR = 6;
/** So long the player can't close it by accident. */
const LOCK_TIME = 3000;
/** Where the heroes' feet are, and where the talent's words stand: higher when there are two lines. */
const FEET = 296;
const TALENT = { width: 505, oneLine: 30, y: 390, longY: 377 };
const ATTRIBUTES = { y: 452, withoutTalent: 380 };

/** Light, the hero before it, and its stars. */
const figure = <const Item extends string, const Model extends string, const Stars extends string>(
  item: Item,
  model: Model,
  stars: Stars,
  x: number,
) =>
  group({ id: item, x, alpha: 0 }, [
    group({ id: model, y: FEET }),
    group({ id: stars, x: -100, y: FEET + 22, width: 200, height: 42, layout: row({ justify: 'middle', align: 'middle' }) }),
  ]);

const HeroAttributeResultUiSkin = group({}, [
  group(
    { id: 'group', width: WIDTH, height: HEIGHT, horizontalCenter: 0, verticalCenter: 30, centred: true, touchEnabled: true },
    [
      ...bannerLight,
      panel({ left: 0, right: 0, top: 0, bottom: 0 }),
      image({ id: 'bgImg', horizontalCenter: 0, y: 14 }),
      group({ id: 'tupoGroup', x: WIDTH / 2, visible: false }, [
        group({ id: 'tupoHeroEffectGroup', y: FEET - 130 }),
        group({ id: 'tupoItem', y: FEET, alpha: 0 }),
        group({ id: 'starGroup', x: -160, y: FEET + 18, width: 320, alpha: 0, layout: row({ gap: 10, justify: 'middle' }) }),
      ]),
      group({ id: 'shengxingGroup', alpha: 0, visible: false }, [
        group({ id: 'shengxingHeroEffectGroup', x: 470, y: FEET - 130 }),
        figure('lastItem', 'lastModelGroup', 'lastStarGroup', 150),
        image({ id: 'starUpJiantou', source: 'arrow_right', x: 306, y: FEET - 136, centred: true, scaleX: 0 }),
        figure('curItem', 'curModelGroup', 'curStarGroup', 470),
        image({ id: 'shenbingImg', source: 'wj_art_sbkq', x: 246, y: FEET - 80, visible: false }),
      ]),
      image({ id: 'line1', source: 'line_paper', left: 40, right: 40, y: 370, alpha: 0 }),
      group({ id: 'tianfuGroup', horizontalCenter: 0, y: TALENT.y, alpha: 0, layout: row({ gap: 8 }) }, [
        label({ styleName: 'name', size: 22, colour: '#b32a1e', text: '天赋' }),
        label({ id: 'descLabel', styleName: 'body' }),
      ]),
      image({ id: 'line2', source: 'line_paper', left: 40, right: 40, y: 440, alpha: 0 }),
      list({ id: 'attrItemList', x: 32, y: ATTRIBUTES.y, itemRenderer: HeroResultAttrRenderer, layout: { gap: 3 } }),
      closeHint(),
      ...bannerRibbon,
    ],
  ),
]);

const appear = (part: Node, delay: number, time: number) => tween(part).wait(delay).to({ alpha: 1 }, time);

/** A hero has grown by a stage or a star: how it looks now, and what that has brought. */
export class HeroAttributeResultUi extends skinned(popup(HeroCtrl), HeroAttributeResultUiSkin) {
  private isLocked = true;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bgImg.source = loadedPicture('hero/wj_bg_sx.jpg');
    this.addObjEvtListener(this.group, Touch.tap, () => this.isLocked || this.close());
    this.addDataEventListener(HeroConst.SET_HERO_ATTR_RESULT_UI_DATA, this.setData, this);
    unfold(this, this.attrItemList);
  }

  private setData(result: AttrResultData): void {
    const isStage = result.uitype === attrResultUiType.tupo;
    this.tupoGroup.visible = isStage;
    this.shengxingGroup.visible = !isStage;
    this.img1.source = isStage ? 'wj_art_tpcg' : 'wj_art_sxcg';
    if (isStage) this.showStage(result.curHeroData);
    else this.showStarUp(result.lastHeroData, result.curHeroData);
    this.after(200, () => this.attrItemList.show(result.list));
    this.after(LOCK_TIME, () => (this.isLocked = false));
    this.showTalent(result.tianfuLabel);
  }

  private showTalent(text: string | undefined): void {
    for (const part of [this.tianfuGroup, this.line1, this.line2]) part.visible = Boolean(text);
    this.attrItemList.y = text ? ATTRIBUTES.y : ATTRIBUTES.withoutTalent;
    this.group.height = HEIGHT - ATTRIBUTES.y + this.attrItemList.y;
    if (!text) return;
    this.descLabel.maxWidth = TALENT.width;
    this.descLabel.text = text;
    this.tianfuGroup.y = this.tianfuGroup.height > TALENT.oneLine ? TALENT.longY : TALENT.y;
    appear(this.tianfuGroup, 650, 300);
    appear(this.line1, 650, 250);
    appear(this.line2, 650, 350);
  }

  private showStage(hero: HeroRecord): void {
    this.showHeroModel(this.tupoItem, hero);
    appear(this.tupoItem, 200, 300);
    tween(this.tupoHeroEffectGroup)
      .wait(200)
      .call(() => playEffect(this.tupoHeroEffectGroup, GROWTH_EFFECTS.halo, { count: -1 }));
    this.updateStage(hero);
    appear(this.starGroup, 500, 300);
  }

  /** A bead for each stage that the hero can have; those that it has light up. */
  private updateStage({ star, stage }: HeroRecord): void {
    this.starGroup.destroyChildren();
    const beads = Array.from({ length: Math.min(star, HeroConst.HERO_STAGE_MAX) }, (_, i) => {
      const bead = new HeroStageItem();
      if (i < stage) bead.setData('sys_icon_pinzhitb2', GROWTH_EFFECTS.beadLightsUp, GROWTH_EFFECTS.beadGlows, i);
      else bead.setData('sys_icon_pinzhitb');
      return this.starGroup.addChild(bead);
    });
    tween(this.starGroup)
      .wait(800)
      .call(() => beads.forEach((bead) => bead.beginEffect()));
  }

  private showStarUp(last: HeroRecord, now: HeroRecord): void {
    this.showHeroModel(this.lastModelGroup, last);
    this.showHeroModel(this.curModelGroup, now);
    showStarRow(this.lastStarGroup, last.star);
    showStarRow(this.curStarGroup, now.star);
    appear(this.shengxingGroup, 500, 300);
    appear(this.lastItem, 500, 200);
    tween(this.starUpJiantou).wait(700).to({ scaleX: 1 }, 200, ease.backOut);
    appear(this.curItem, 900, 200);
    tween(this.shengxingHeroEffectGroup)
      .wait(900)
      .call(() => playEffect(this.shengxingHeroEffectGroup, GROWTH_EFFECTS.halo, { count: -1 }));
    this.curModelGroup.scale = 1.5;
    tween(this.curModelGroup)
      .wait(1000)
      .call(() => (this.shenbingImg.visible = now.star === WEAPON_STAR))
      .to({ scaleX: 1, scaleY: 1 }, 200, ease.backOut);
  }

  private showHeroModel(place: Group, { base_id }: HeroRecord): void {
    place.destroyChildren();
    place.addChild(new StandingHero(base_id, FIGURE_SCALE));
  }

  protected override close(): void {
    HeroCtrl.getInstance().growth.closeHeroAttributeResultUi();
    this.onHide();
  }
}
