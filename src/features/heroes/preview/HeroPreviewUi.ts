import { playEffect } from '../../../common/global/playEffect';
import { GameWorld } from '../../../core/GameWorld';
import { goldButton, group, image, label } from '../../../core/kit/elements';
import { loadedPicture } from '../../../core/kit/loadedPicture';
import { HtmlUtil } from '../../../core/utils/HtmlUtil';
import { ETurn } from '../../../core/views/Turns';
import { ViewUiBase } from '../../../core/views/ViewUiBase';
import { ease } from '../../../engine/time/ease';
import { tween } from '../../../engine/time/Tween';
import { row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { HeroConst } from '../../../player/heroes/HeroConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { HeroFigure } from '../../../player/heroes/HeroFigure';
import { heroCardOf, type HeroPreviewData, isGrand } from '../../../player/heroes/HeroPreviews';

const BACKGROUND_SCALE = 1.25;
const EFFECT_SCALE = 4;
/** The card lies on its edge then. */
const REVEAL_DELAY = 133;
const TURN_TIME = 180;
const CARD = { x: 65, y: 90, width: 590, height: 760 };
const MIDDLE = { x: CARD.x + CARD.width / 2, y: CARD.y + CARD.height / 2 };
const HALO = { effect: 1_000_055, scale: 2 };
/** The hero comes from within the card and ends with its feet on the frame; the longest weapons reach the screen's edge. */
const STEP = { from: { y: 700, scale: 0.6, alpha: 0 }, to: { y: 842, scaleX: 0.94, scaleY: 0.94, alpha: 1 }, time: 420 };

const HeroPreviewUiSkin = group({}, [
  image({ id: 'bgImg', horizontalCenter: 0, verticalCenter: 0 }),
  group({ width: 720, height: 1280, horizontalCenter: 0, verticalCenter: 0 }, [
    image({ id: 'cardImg', ...CARD, centred: true, visible: false }),
    group({ id: 'haloGroup', ...MIDDLE }),
    group({ id: 'cardEffectGroup', ...MIDDLE }),
    // Until the hero has come, its shadow stands where it will.
    group({ id: 'modelGroup', x: MIDDLE.x, y: STEP.to.y, scaleX: STEP.to.scaleX, scaleY: STEP.to.scaleY, visible: false }),
    group({ id: 'words', width: 720, height: 300, y: 860, alpha: 0 }, [
      group({ horizontalCenter: 0, y: 0, height: 84, layout: row({ gap: 14, align: 'middle' }) }, [
        image({ id: 'realmImg', visible: false }),
        label({ id: 'nameLabel', styleName: 'nameOnPicture', size: 66, colour: '#ffe08e' }),
      ]),
      label({ id: 'posLabel', styleName: 'nameOnPicture', horizontalCenter: 0, y: 90 }),
      image({ id: 'txtBg', source: 'panel_paper', x: 50, y: 132, width: 620, height: 112, visible: false }),
      label({ id: 'descLabel', styleName: 'body', x: 76, y: 152, width: 568, align: 'center' }),
    ]),
    goldButton({ id: 'okBtn', label: '确定', horizontalCenter: 0, y: 1140 }),
  ]),
]);

/** A hero turns up on a card, steps out of it and greets the player. */
export class HeroPreviewUi extends skinned(ViewUiBase, HeroPreviewUiSkin) {
  override readonly holdsUp = ETurn.guide;
  private m_data: HeroPreviewData | undefined;
  private reveal = 0;
  private readonly figure = this.modelGroup.addChild(new HeroFigure(this, () => this.stepForward()));

  constructor() {
    super();
    this.follow(HeroCtrl.getInstance());
    this.isMainDown = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bgImg.source = loadedPicture('hero/js_pic_5x.jpg');
    this.addClick(this.okBtn, () => HeroCtrl.getInstance().previews.closeHeroPreviewUi());
    this.addDataEventListener(HeroConst.SET_HERO_PREVIEW_UI_DATA, this.updateInfo, this);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    const { texture } = this.bgImg;
    const scale = BACKGROUND_SCALE * GameWorld.reverseUiScale;
    if (texture) this.bgImg.setSize(texture.width * scale, texture.height * scale);
  }

  private updateInfo(data: HeroPreviewData): void {
    this.m_data = data;
    playEffect(this.cardEffectGroup, heroCardOf(data.base_data).effect, { scale: EFFECT_SCALE });
    this.stop(this.reveal);
    this.reveal = this.after(REVEAL_DELAY, this.tweenShow);
  }

  private tweenShow(): void {
    if (!this.m_data) return;
    const { base_id, base_data: hero } = this.m_data;
    this.realmImg.source = HeroConst.HERO_BAR_TYPE_ICON_LIST[hero.realm];
    this.nameLabel.text = hero.name;
    this.posLabel.text = hero.position2;
    this.descLabel.runs = HtmlUtil.parser(hero.position3);
    this.txtBg.visible = isGrand(hero);
    this.cardImg.source = heroCardOf(hero).picture;
    this.cardImg.visible = this.realmImg.visible = true;
    this.cardImg.scaleX = 0;
    tween(this.cardImg).to({ scaleX: 1 }, TURN_TIME, ease.backOut);
    tween(this.words).wait(TURN_TIME).to({ alpha: 1 }, TURN_TIME);
    this.modelGroup.visible = true;
    this.figure.show(base_id);
  }

  private stepForward(): void {
    this.haloGroup.destroyChildren();
    playEffect(this.haloGroup, HALO.effect, { count: -1, scale: HALO.scale });
    Object.assign(this.modelGroup, STEP.from);
    tween(this.modelGroup).to(STEP.to, STEP.time, ease.backOut);
  }
}
