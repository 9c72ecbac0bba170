import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { group, image, label, redDot } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { artifactFigure } from '../../player/items/ArtifactFigure';
import type { GodAnimalPosEntry } from './artifactRecords';
import { fiveStars } from './FiveStars';
import { GodAnimalCtrl } from './GodAnimalCtrl';

const WIDTH = 345;
const MIDDLE = WIDTH / 2;
/** At the corner of the name, or of the sign on an empty place. */
const DOT = { filled: { x: 232, y: 227 }, empty: { x: 179, y: 137 } };

const PlaceSkin = group({ width: WIDTH, height: 290, visible: false }, [
  group({ id: 'clickGroup', width: WIDTH, height: 290, centred: true, touchEnabled: true, touchChildren: false }, [
    image({ source: 'ss_place', x: MIDDLE - 150, y: 132, width: 300, height: 158 }),
    image({ id: 'yinyingBg', source: 'ss_glow', x: MIDDLE - 100, y: 145, width: 200, height: 90 }),
    artifactFigure({ id: 'modelGroup', x: MIDDLE, y: 200 }),
    image({ id: 'addImg', source: 'btn_plus', x: MIDDLE - 28, y: 140, width: 56, height: 56 }),
    image({ id: 'lockImg', source: 'lock', x: MIDDLE - 26, y: 134, width: 52, height: 57 }),
    label({ id: 'openLabel', styleName: 'nameOnPicture', size: 22, horizontalCenter: 0, y: 198 }),
    group({ id: 'nameGroup', width: WIDTH, height: 290 }, [
      image({ source: 'input_lacquer', x: MIDDLE - 88, y: 234, width: 176, height: 40 }),
      group({ x: MIDDLE - 88, y: 234, width: 176, height: 40, layout: row({ gap: 8, align: 'middle', justify: 'middle' }) }, [
        label({ id: 'nameLabel' }),
        label({ id: 'levLabel', styleName: 'nameOnDark', size: 19 }),
      ]),
      fiveStars({ id: 'starGroup', horizontalCenter: 0, y: 206 }),
      label({ id: 'posLabel', styleName: 'nameOnPicture', size: 20, x: 42, y: 241 }),
    ]),
  ]),
  redDot({ id: 'redImg' }),
]);

const isSame = (one: GodAnimalPosEntry, other: GodAnimalPosEntry): boolean => {
  const [ours, theirs] = [one.artifact, other.artifact];
  const isSamePlace = one.pos === other.pos && one.is_open === other.is_open && one.red === other.red;
  return isSamePlace && ours?.id === theirs?.id && ours?.lev === theirs?.lev && ours?.star === theirs?.star;
};

/** One of the six places where artifacts stand: a tap shows its artifact, or asks for one. */
export class GodAnimalItemSlot extends skinned(Group, PlaceSkin) {
  private entry: GodAnimalPosEntry | undefined;

  constructor() {
    super();
    CommonUtils.regUiClickEffect(this.clickGroup, CommonUtils.scaleValue);
    this.clickGroup.addEventListener(Touch.tap, () => this.entry && this.choose(this.entry));
  }

  private choose({ pos, artifact, is_open, open_lev }: GodAnimalPosEntry): void {
    if (!is_open) GlobalCtrl.getInstance().showErrorMsg(`${open_lev}级开启`);
    else if (artifact) GodAnimalCtrl.getInstance().showGodAnimalMainUi(artifact.id);
    else GodAnimalCtrl.getInstance().openAnimalListUi(pos);
  }

  /** Without an entry the place isn't there. A held button changes one place of six, many times. */
  updateData(entry: GodAnimalPosEntry | undefined): void {
    const before = this.entry;
    this.entry = entry;
    if (entry && before && isSame(entry, before)) return;
    this.visible = entry !== undefined;
    const { artifact, is_open = false, open_lev } = entry ?? {};
    this.modelGroup.show(artifact?.base_id ?? 0);
    this.yinyingBg.visible = this.nameGroup.visible = artifact !== undefined;
    this.addImg.visible = is_open && !artifact;
    this.lockImg.visible = this.openLabel.visible = !is_open;
    this.openLabel.text = `${open_lev}级开启`;
    const dot = artifact ? DOT.filled : DOT.empty;
    this.redImg.moveTo(dot.x, dot.y);
    this.updateRed(entry?.red ?? false);
    if (!artifact) return;
    this.posLabel.text = `${entry!.pos}位`;
    this.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST[artifact.color];
    this.nameLabel.text = artifact.name;
    this.levLabel.text = `${artifact.lev}级`;
    this.starGroup.lit = artifact.star;
  }

  get pos(): number | undefined {
    return this.entry?.pos;
  }

  updateRed(isRed: boolean): void {
    this.redImg.visible = isRed;
  }
}

export const artifactPlace = element(GodAnimalItemSlot);
