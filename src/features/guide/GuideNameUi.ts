/*
 * Asks for a sex and a name and hands both to GuideCtrl. Choosing a sex marks its picture, dims
 * the other one and draws a random name for it; the dice draws another, and the player may type
 * over either. The window starts with the man chosen and unrolls from the left while this is
 * already set up.
 */
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { button, goldButton, group, image, input, label, panel, plaque, toggle } from '../../core/kit/elements';
import { ETurn } from '../../core/views/Turns';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Node } from '../../engine/display/Node';
import { tween } from '../../engine/time/Tween';
import { skinned } from '../../engine/ui/skin';
import { CHANGE } from '../../engine/ui/Toggle';
import { LoginCtrl } from '../../platform/LoginCtrl';
import { GuideCtrl } from './GuideCtrl';

const WIDTH = 706;
const HEIGHT = 760;
const UNROLL_TIME = 500;
/**
 * The prompt in the skin spells this limit out in words, so the two have to change together.
 */
const LONGEST_NAME = 7;
const NOT_CHOSEN = 0.5;

enum ESex {
  girl = 0,
  man = 1,
}

const person = { width: 220, height: 280, y: 176 };

const GuideNameUiSkin = group({}, [
  group({ width: WIDTH, height: HEIGHT, horizontalCenter: 0, verticalCenter: 0 }, [
    image({ id: 'maskImg', source: 'fixbg', x: 0, y: 0, width: 0, height: HEIGHT }),
    group({ id: 'showGroup', width: WIDTH, height: HEIGHT }, [
      panel({ left: 20, right: 20, top: 30, bottom: 0 }),
      ...plaque({ text: '尊姓大名', y: 6, width: 340 }),
      label({ text: '天下风云将起，敢问主公如何称呼？', horizontalCenter: 0, y: 116 }),
      toggle({ id: 'man', look: { up: 'name_man' }, x: 113, ...person }),
      toggle({ id: 'girl', look: { up: 'name_girl' }, x: 373, ...person }),
      image({ id: 'chosenImg', source: 'name_chosen', width: 56, height: 56 }),
      input({ id: 'nameLabel', maxChars: LONGEST_NAME, prompt: '二至七个字', x: 113, y: 500, width: 384, height: 66 }),
      button({ id: 'randomBtn', look: { up: 'name_dice' }, x: 517, y: 496, width: 74, height: 74 }),
      goldButton({ id: 'okBtn', label: '就叫这个', width: 260, horizontalCenter: 0, bottom: 52 }),
    ]),
  ]),
]);

/** A new player says who he is. */
export class GuideNameUi extends skinned(ViewUiBase, GuideNameUiSkin) {
  override readonly holdsUp = ETurn.level;
  /**
   * Stands at -1 until childrenCreated chooses the man; from then on it is one of the two that
   * confirm can send.
   */
  private sex: ESex | -1 = -1;

  constructor() {
    super();
    this.follow(GuideCtrl.getInstance());
    this.isMainDown = false;
    this.showMask();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addObjEvtListener(this.man, CHANGE, () => this.choose(ESex.man));
    this.addObjEvtListener(this.girl, CHANGE, () => this.choose(ESex.girl));
    this.addClick(this.randomBtn, this.takeAnyName);
    this.addClick(this.okBtn, this.confirm);
    this.choose(ESex.man);
    this.unroll();
  }

  /**
   * The mask starts with no width at the left edge and grows to the full 706 in half a second,
   * uncovering the content as it goes. Then the content is freed from the mask, and the mask's
   * image is hidden.
   */
  private unroll(): void {
    this.showGroup.mask = this.maskImg;
    tween<Node & { width: number }>(this.maskImg as Node & { width: number })
      .to({ width: WIDTH }, UNROLL_TIME)
      .call(() => {
        this.showGroup.mask = undefined;
        this.maskImg.visible = false;
      });
  }

  private choose(sex: ESex): void {
    this.sex = sex;
    for (const [person, its] of [
      [this.man, ESex.man],
      [this.girl, ESex.girl],
    ] as const) {
      const isChosen = its === sex;
      person.selected = isChosen;
      // The chosen picture takes no more taps, so a second tap can't switch it off and leave
      // nobody chosen.
      person.enabled = !isChosen;
      person.alpha = isChosen ? 1 : NOT_CHOSEN;
      // Puts the mark's corner 48 left of and above the picture's middle: for the man that is 113
      // + 110 - 48 = 175 across and 176 + 140 - 48 = 268 down.
      if (isChosen) this.chosenImg.moveTo(person.x + person.width / 2 - 48, person.y + person.height / 2 - 48);
    }
    // Names are drawn by sex, so a change of sex replaces whatever is in the field, typed names
    // included.
    this.takeAnyName();
  }

  private takeAnyName(): void {
    this.nameLabel.text = LoginCtrl.getInstance().getRandomName(this.sex);
  }

  private confirm(): void {
    const { text } = this.nameLabel;
    if (text) GuideCtrl.getInstance().send12071(text, this.sex);
    else GlobalCtrl.getInstance().showErrorMsg('请输入您的名字');
  }
}
