import { type AttrEntry, AttrNameConst } from '../../common/global/AttrNameConst';
import { backButton, button, group, image, label, panel } from '../../core/kit/elements';
import { loadedPicture } from '../../core/kit/loadedPicture';
import type { ButtonLook } from '../../engine/ui/Button';
import type { Group } from '../../engine/ui/Group';
import type { Label } from '../../engine/ui/Label';
import { row } from '../../engine/ui/layouts';
import type { Picture } from '../../engine/ui/Picture';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { showHeroStars } from '../../player/widgets/stars';

/** Measured from the window's lower end: the pages' paper, and the tabs on it. */
export const PAPER = { bottom: 100, height: 420 };
export const TABS_BOTTOM = PAPER.bottom + PAPER.height - 6;
/** The scenery reaches the ends of the tallest phones. */
export const SCENE = { width: 720, height: 1600, y: -40 };
/** Where the hero's feet are, from the middle of the window, and its size. */
export const FIGURE = { place: -30, size: 0.8 };
const DESIGN_HEIGHT = 1280;

/** Taller phones have room for a larger hero. */
export function standOn(height: number): typeof FIGURE {
  const spare = Math.max(height - DESIGN_HEIGHT, 0);
  return { place: FIGURE.place + spare * 0.22, size: FIGURE.size * (1 + spare / 800) };
}

const SIDE: ButtonLook = { up: 'btn_lacquer', down: 'btn_lacquer_on', labelStyle: 'nameOnDark', labelY: -1 };
export const sideButton = <Id extends string>(id: Id, words: string) =>
  button({ id, look: SIDE, label: words, width: 92, height: 56, touchMargin: 4 });
const attribute = <Id extends string>(key: number, id: Id) =>
  group({ width: 166, height: 44, layout: row({ gap: 6, align: 'middle', justify: 'middle' }) }, [
    image({ source: `sys_attr_icon_${key}`, width: 34, height: 34 }),
    label({ id, styleName: 'number', size: 22 }),
  ]);

/** The stage on which one hero stands, to be spread in front of a window's other parts. */
export const heroStage = [
  image({ id: 'bgImg', width: SCENE.width, height: SCENE.height, horizontalCenter: 0, verticalCenter: SCENE.y }),
  group({ id: 'modelGroup', horizontalCenter: 0, verticalCenter: FIGURE.place, width: 0, height: 0, scale: FIGURE.size }),
] as const;

/** Who it is, how strong, and the way to its neighbours; below lies the paper for what the window is about. */
export const heroFrame = [
  backButton({ id: 'backBtn', x: 16, y: 134 }),
  group({ x: 112, y: 130, height: 56, layout: row({ gap: 10, align: 'middle' }) }, [
    image({ id: 'realmImg' }),
    label({ id: 'nameLabel', styleName: 'nameOnPicture', size: 36 }),
  ]),
  image({ id: 'maxStarBg', source: 'shade_round', x: 114, y: 188, visible: false }),
  image({ id: 'tenStar', source: 'sys_icon_star3', x: 125, y: 174, visible: false }),
  group({ id: 'starGroup', x: 116, y: 188, height: 30, layout: row({ gap: 2, align: 'middle' }) }),
  button({ id: 'leftBtn', look: { up: 'arrow_left' }, left: 20, verticalCenter: -190, touchMargin: 16 }),
  button({ id: 'rightBtn', look: { up: 'arrow_right' }, right: 20, verticalCenter: -190, touchMargin: 16 }),
  group({ id: 'footGroup', left: 0, right: 0, bottom: 0, height: TABS_BOTTOM + 144 }, [
    image({ source: 'panel_dark', left: 14, right: 14, bottom: TABS_BOTTOM + 92, height: 52 }),
    group({ horizontalCenter: 0, bottom: TABS_BOTTOM + 96, layout: row() }, [
      attribute(AttrNameConst.Player_dmg, 'dmgLabel'),
      attribute(AttrNameConst.Player_hp_max, 'smLabel'),
      attribute(AttrNameConst.Player_phy_def, 'wufangLabel'),
      attribute(AttrNameConst.Player_spell_def, 'fafangLabel'),
    ]),
    group({ right: 24, bottom: TABS_BOTTOM + 20, height: 48, layout: row({ gap: 6, align: 'middle' }) }, [
      image({ source: 'icon_power' }),
      label({ id: 'powerLabel', styleName: 'nameOnPicture', size: 34, colour: '#ffe08e' }),
    ]),
    panel({ left: 4, right: 4, ...PAPER }),
  ]),
] as const;

interface HeroFrame {
  readonly nameLabel: Label;
  readonly realmImg: Picture;
  readonly starGroup: Group;
  readonly maxStarBg: Picture;
  readonly tenStar: Picture;
  readonly dmgLabel: Label;
  readonly smLabel: Label;
  readonly wufangLabel: Label;
  readonly fafangLabel: Label;
  readonly powerLabel: Label;
}

interface ShownHero {
  base_id: number;
  star: number;
  attr_list: readonly AttrEntry[];
  fc: number;
}

export const stageScenery = () => loadedPicture('hero/wj_pic_bj01.png');

export function showHeroFrame(frame: HeroFrame, { base_id, star, attr_list, fc }: ShownHero): void {
  const hero = HeroCtrl.getInstance().getHeroBaseByBaseId(base_id);
  if (hero) {
    frame.nameLabel.text = hero.name;
    frame.realmImg.source = HeroConst.HERO_REALM_ICON_LIST[hero.realm];
  }
  showHeroStars({ starGroup: frame.starGroup, starBg: frame.maxStarBg, tenStar: frame.tenStar }, star);
  const textOf = (attr: number) => String(attr_list.find(({ key }) => key === attr)?.value ?? 0);
  frame.dmgLabel.text = textOf(AttrNameConst.Player_dmg);
  frame.smLabel.text = textOf(AttrNameConst.Player_hp_max);
  frame.wufangLabel.text = textOf(AttrNameConst.Player_phy_def);
  frame.fafangLabel.text = textOf(AttrNameConst.Player_spell_def);
  frame.powerLabel.text = String(fc);
}
