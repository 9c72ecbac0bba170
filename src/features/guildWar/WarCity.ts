import { playEffect } from '../../common/global/playEffect';
import type { AnimationNode } from '../../core/anim/AnimationNode';
import { group, image, progressBar } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';

const SIZE = { width: 168, height: 150 };
/** Cities are drawn smaller than they are shown. */
const CITIES = { middle: { width: 156, height: 128 }, side: { width: 136, height: 112 } };
const BAR = { width: 98, height: 24 };
const BURNING = 1_000_173;
/** Fires of the smaller cities beside the middle one. */
const FIRES = { middle: [1, 1], side: [0.8, 0.46] } as const;

const WarCitySkin = group({ ...SIZE, touchEnabled: true }, [
  image({ id: 'cityImg', horizontalCenter: 0, bottom: 28 }),
  group({ id: 'fire', x: SIZE.width / 2, y: SIZE.height - 62 }),
  progressBar({ id: 'bar', ...BAR, x: (SIZE.width - BAR.width) / 2, bottom: 0 }),
  image({ id: 'ownFlag', source: 'jt_pic_own', x: 118, y: 20, visible: false }),
]);

/** How a side stands on a road. */
export interface CityState {
  left: number;
  total: number;
  isFallen: boolean;
}

/** A city at the end of a road: it smokes once the road is lost. Below it stands how many teams are left. */
export class WarCity extends skinned(Group, WarCitySkin) {
  private flames: AnimationNode | undefined;
  /** Blue ones are the player's, red ones his rivals'. */
  private colour = 'lan';
  private isMiddle = false;

  constructor() {
    super();
    this.bar.labelDisplay.styleName = 'count';
    this.bar.labelDisplay.size = 18;
  }

  belongsTo(colour: 'lan' | 'hong', road: number): void {
    this.colour = colour;
    this.isMiddle = road === 2;
    this.bar.fill = colour === 'lan' ? 'bar_blue' : 'bar_red';
    this.showFallen(false);
  }

  /** Before the battle only the number of teams counts; without a state nothing is known of them. */
  show(state: CityState | undefined, isBattle: boolean): void {
    this.bar.visible = state !== undefined;
    this.showFallen(state?.isFallen ?? false);
    if (!state) return;
    const { left, total } = state;
    this.bar.labelFunction = () => (isBattle ? `${left}/${total}` : `${total}`);
    this.bar.maximum = total;
    this.bar.value = left;
  }

  private showFallen(isFallen: boolean): void {
    this.cityImg.source = `jt_pic_${this.colour}${isFallen ? 'p' : ''}`;
    const { width, height } = this.isMiddle ? CITIES.middle : CITIES.side;
    this.cityImg.setSize(width, height);
    if (isFallen === (this.flames !== undefined)) return;
    this.flames?.destroy();
    this.flames = isFallen ? playEffect(this.fire, BURNING, { count: -1 }) : undefined;
    const [scaleX, scaleY] = this.isMiddle ? FIRES.middle : FIRES.side;
    if (this.flames) Object.assign(this.flames, { scaleX, scaleY });
  }
}

export const warCity = element(WarCity, { centred: true });
