import { playEffect } from '../../common/global/playEffect';
import { goldButton, group, image, label } from '../../core/kit/elements';
import { price } from '../../player/widgets/Price';
import { SoundMgr } from '../../core/SoundMgr';
import type { Group } from '../../engine/ui/Group';

/** Where things lie in the smithy, by their middles; the scenery is drawn for these places. */
export const ANVIL = { x: 360, y: 304 };
export const MATERIAL = { x: 360, y: 512 };
export const TARGET_SCALE = 1.2;
export const CELL = 114;
/** The row of buttons below them. */
export const BUTTONS_Y = 612;
/** The targets below, as far as the middle of the screen is concerned; on taller screens there are more in sight. */
export const SHEET_Y = 696;

/** The hearth's light behind the target, its name, the price and the button, to be spread into a page's `smithy`. */
export const anvil = (button: { x: number; width: number }) =>
  [
    group({ id: 'changeGroup', ...ANVIL, width: 0, height: 0 }),
    image({ source: 'input_lacquer', x: 230, y: 190, width: 260, height: 40 }),
    label({ id: 'nameLabel', size: 24, align: 'center', wraps: false, fits: true, x: 240, y: 194, width: 240, height: 32 }),
    image({ source: 'input_lacquer', x: button.x, y: BUTTONS_Y - 46, width: button.width, height: 40 }),
    image({ source: 'tubiao_4', x: button.x + 8, y: BUTTONS_Y - 44, width: 36, height: 36 }),
    price({
      id: 'moneyLabel',
      size: 22,
      align: 'center',
      wraps: false,
      fits: true,
      x: button.x + 46,
      y: BUTTONS_Y - 40,
      width: button.width - 56,
      height: 28,
    }),
    goldButton({ id: 'combBtn', label: '合成', ...button, y: BUTTONS_Y, height: 72 }),
  ] as const;

const EFFECT = { blow: 1_000_071, sparks: 1_000_072, piece: 1_000_070, change: 1_000_012 };
const DELAY = { sparks: 233, piece: 466 };
/** The sparks are drawn on their way to the upper right. */
const UPWARDS = -45;
const PIECE_SCALE = 2;

interface Point {
  x: number;
  y: number;
}

/** Light behind a target that has just been chosen. */
export function showChange(place: Group): void {
  place.destroyChildren();
  playEffect(place, EFFECT.change);
}

/** The smith at work: a blow on the material, sparks that fly to the anvil, the new piece. */
export class SmithShow {
  isPlaying = false;

  constructor(
    private readonly place: Group,
    private readonly material: Point,
  ) {}

  play(ended: () => void): void {
    this.clear();
    this.isPlaying = true;
    this.add(EFFECT.blow, this.material);
    const sparks = this.add(EFFECT.sparks, this.material, { delay: DELAY.sparks });
    if (sparks) sparks.rotation = UPWARDS;
    const end = () => {
      this.clear();
      ended();
    };
    const piece = this.add(EFFECT.piece, ANVIL, { delay: DELAY.piece, scale: PIECE_SCALE });
    SoundMgr.getInstance().playSound('ui/equipcomb');
    if (piece) piece.setBackFun(end);
    else end();
  }

  private add(id: number, { x, y }: Point, how: { delay?: number; scale?: number } = {}) {
    const effect = playEffect(this.place, id, how);
    effect?.moveTo(x, y);
    if (effect) effect.blendMode = 'add';
    return effect;
  }

  clear(): void {
    this.isPlaying = false;
    this.place.destroyChildren();
  }
}
