import { digits, group, image, label } from '../../core/kit/elements';
import { ticker } from '../../engine/time/Ticker';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';

const BAR = { x: -24, y: -15, width: 79, height: 8 };
/** What a blow has taken stays in sight, and then runs out in so many frames. */
const DRAIN_FRAMES = 14;
const FULL_RAGE = 4;
const PIP = 19;

const pip = <Id extends string>(id: Id, place: number) =>
  image({ id, source: 'zz_name_nl', x: -23 + PIP * place, y: -5, width: PIP, visible: false });
const split = <Id extends string>(id: Id, place: number) =>
  image({ id, source: 'zz_name_nlg', x: -23 + PIP * place, y: -5, visible: false });

const HeroTopSkin = group({ width: 0, height: 0 }, [
  group({ id: 'plate', width: 0, height: 0 }, [
    group({ horizontalCenter: 0, bottom: 19, layout: row({ gap: 4, align: 'middle' }) }, [
      image({ id: 'campImage', width: 24, height: 24 }),
      label({ id: 'nameLabel', styleName: 'newfontStyle179' }),
    ]),
    image({ source: 'zz_name_bg', x: -56, y: -16 }),
    image({ id: 'drained', source: 'zz_name_xue2', ...BAR }),
    image({ id: 'lifeBar', ...BAR }),
    pip('pip1', 0),
    pip('pip2', 1),
    pip('pip3', 2),
    pip('pip4', 3),
    split('split1', 1),
    split('split2', 2),
    split('split3', 3),
    image({ id: 'moreRage', source: 'huihe', x: 48, y: -29, visible: false }),
    digits({ id: 'rageLabel', font: 'fightnum5_fnt', x: 76, y: -14, visible: false }),
    label({ id: 'levLabel', styleName: 'newfontStyle178', align: 'center', x: -55, y: -17, width: 32 }),
  ]),
]);

/** Over the shins, for this much of them: words and numbers rise over the head. */
const ABOVE_FEET = 22;

/** What goes along with a hero: who it is, how much life it has left, its rage, and signs beside the head. */
export class HeroTopView extends skinned(Group, HeroTopSkin) {
  private readonly pips = [this.pip1, this.pip2, this.pip3, this.pip4];
  private readonly splits = [this.split1, this.split2, this.split3];
  /** The shares of the life that the two bars show. */
  private share = 1;
  private shownShare = 1;
  private isDrainDue = false;
  private step = 0;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  /** It lies at the hero's head; the plate with name and bars hangs so far below it. */
  set headHeight(height: number) {
    this.plate.y = height - ABOVE_FEET;
  }

  showHero(name: string, level: number, realm: number, isFoe = false): void {
    this.lifeBar.source = isFoe ? 'zz_name_xue1_foe' : 'zz_name_xue1';
    this.nameLabel.text = name;
    this.levLabel.text = String(level);
    this.campImage.source = `sys_icon_zy${realm}`;
  }

  /** The life that goes with a blow runs out later, with `drain`, whatever else changes until then. */
  showLife(share: number, isDrainedLater: boolean): void {
    this.share = share;
    this.lifeBar.width = Math.floor(BAR.width * share);
    this.isDrainDue ||= isDrainedLater;
    if (this.isDrainDue && share < this.shownShare) return;
    this.stopDraining();
    this.showDrained(share);
  }

  private showDrained(share: number): void {
    this.shownShare = share;
    this.drained.width = Math.floor(BAR.width * share);
  }

  drain(): void {
    this.step = (this.shownShare - this.share) / DRAIN_FRAMES;
    if (this.step > 0) ticker.add(this.drainOn, this);
  }

  private drainOn(): void {
    this.showDrained(Math.max(this.shownShare - this.step, this.share));
    if (this.shownShare <= this.share) this.stopDraining();
  }

  private stopDraining(): void {
    this.isDrainDue = false;
    ticker.remove(this.drainOn, this);
  }

  showRage(rage: number): void {
    this.pips.forEach((one, i) => (one.visible = i < rage));
    this.splits.forEach((one, i) => (one.visible = i < rage - 1));
    this.moreRage.visible = this.rageLabel.visible = rage > FULL_RAGE;
    this.rageLabel.text = rage;
  }

  override destroy(): void {
    this.stopDraining();
    super.destroy();
  }
}
