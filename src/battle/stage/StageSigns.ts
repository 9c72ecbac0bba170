import { ResMgr } from '../../core/resources/ResMgr';
import { SoundMgr } from '../../core/SoundMgr';
import { Texture } from '../../engine/display/Texture';
import { Node } from '../../engine/display/Node';
import { removeTweens, tween } from '../../engine/time/Tween';
import { BitmapLabel } from '../../engine/ui/BitmapLabel';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { Picture } from '../../engine/ui/Picture';

const TOTAL = { y: 350, big: 2, small: 0.5, time: 100 };
const NAME = { above: 24, from: 0.8, grow: 100, stay: 300 };

/** How much the skill that plays has done so far. Damage and healing are counted apart. */
export class TotalCounter extends Group {
  private readonly word = this.addChild(new Picture());
  private readonly number = this.addChild(new BitmapLabel());
  private readonly totals = { damage: 0, healing: 0 };

  constructor() {
    super();
    this.layout = row({ gap: 10, align: 'middle' });
    this.number.centred = true;
    this.touchEnabled = this.touchChildren = false;
    this.hideAllFloat();
  }

  showAllFloat(isDamage: boolean, amount: number): void {
    const kind = isDamage ? 'damage' : 'healing';
    this.totals[kind] += amount;
    this.word.source = isDamage ? 'txt_zongshanghai' : 'txt_zongzhiliao';
    this.number.font = isDamage ? 'fightnum1_fnt' : 'fightnum2_fnt';
    this.number.text = this.totals[kind];
    this.visible = true;
    this.validateNow();
    this.moveTo(-this.width / 2, TOTAL.y);
    const { number } = this;
    removeTweens(number);
    number.scale = TOTAL.small;
    tween<Node>(number).to({ scaleX: TOTAL.big, scaleY: TOTAL.big }, TOTAL.time).to({ scaleX: 1, scaleY: 1 }, TOTAL.time);
  }

  hideAllFloat(): void {
    this.visible = false;
    this.totals.damage = this.totals.healing = 0;
  }
}

/** The name of a great skill, written over who uses it. */
export class SkillNameBanner extends Picture {
  private path = '';

  /** `room` is how far it may reach from the middle. */
  constructor(private readonly room: () => number) {
    super();
  }

  /** Calls back when the name has been read, at once when there is none. */
  play(path: string, x: number, y: number, sound: string, then: () => void): void {
    this.path = path;
    ResMgr.getInstance().loadUrlRes(path, 'image', (asset) => {
      if (this.path !== path) return;
      if (!(asset instanceof Texture)) {
        then();
        return;
      }
      this.source = asset;
      this.validateNow();
      this.anchorOffsetX = this.width / 2;
      this.anchorOffsetY = this.height;
      const reach = Math.max(this.room() - this.width / 2, 0);
      this.moveTo(Math.max(Math.min(x, reach), -reach), y - NAME.above);
      this.visible = true;
      this.scale = NAME.from;
      SoundMgr.getInstance().playSkillSound(sound);
      removeTweens(this);
      tween<Node>(this)
        .to({ scaleX: 1, scaleY: 1 }, NAME.grow)
        .wait(NAME.stay)
        .call(() => {
          this.hide();
          then();
        });
    });
  }

  hide(): void {
    removeTweens(this);
    this.path = '';
    this.visible = false;
  }
}
