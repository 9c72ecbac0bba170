import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, image, label } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { Node } from '../../engine/display/Node';
import { removeTweens, tween } from '../../engine/time/Tween';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { purseBox } from '../../player/widgets/PurseBox';
import { AdventureConst } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';
import type { AdventureMorraData } from './encounterRecords';
import { morraChoice } from './MorraChoice';

enum EStep {
  bet,
  hand,
  thrown,
}

const FLIP = 200;
/** The hands stop so long after the server has said what they are, and are seen for a while. */
const SUSPENSE = 2000;
const SEEN = 1500;
const HANDS = 3;
const PROMPT = { bet: { x: 36, y: 441 }, hand: { x: 72, y: 590, time: 350 } };
const PULSE = 350;

const bet = { width: 138, height: 96 };
const hand = { width: 150, height: 130 };
const shown = { width: 170, height: 136, centred: true };

const AdventureMorraUiSkin = group({}, [
  group({ id: 'group', width: 660, height: 806, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('猜拳赌局'),
    image({ source: 'panel_dark', left: 24, right: 24, y: 92, height: 270 }),
    label({ styleName: 'nameOnDark', text: '你', x: 148, y: 106 }),
    label({ styleName: 'nameOnDark', text: '守陵人', right: 124, y: 106 }),
    image({ id: 'leftImg', source: 'dh_icon_cq1', x: 70, y: 172, ...shown }),
    label({ styleName: 'title', size: 56, text: '对', horizontalCenter: 0, y: 200 }),
    image({ id: 'rightImg', source: 'dh_icon_cq2', x: 420, y: 172, scaleX: -1, ...shown }),
    group({ horizontalCenter: 0, y: 376, layout: row({ gap: 24 }) }, [purseBox({ id: 'coinBox' }), purseBox({ id: 'goldBox' })]),
    group({ horizontalCenter: 0, y: 486, layout: row({ gap: 14 }) }, [
      morraChoice({ id: 'moneyGroup1', ...bet }),
      morraChoice({ id: 'moneyGroup2', ...bet }),
      morraChoice({ id: 'moneyGroup3', ...bet }),
      morraChoice({ id: 'moneyGroup4', ...bet }),
    ]),
    group({ horizontalCenter: 0, y: 638, layout: row({ gap: 34 }) }, [
      morraChoice({ id: 'btn1', ...hand }),
      morraChoice({ id: 'btn2', ...hand }),
      morraChoice({ id: 'btn3', ...hand }),
    ]),
    group({ id: 'tipsGroup', ...PROMPT.bet, touchEnabled: false, touchChildren: false }, [
      image({
        id: 'mouseImg',
        source: 'arrow_right',
        x: 22,
        y: 0,
        width: 30,
        height: 40,
        centred: true,
        scaleX: -1,
        rotation: -90,
      }),
      image({ id: 'descImg', source: 'dh_art_qcz', x: 52, y: -2 }),
    ]),
  ]),
]);

/** Stone beats scissors beats cloth, for a stake. */
export class AdventureMorraUi extends skinned(dialog(AdventureCtrl, { isMainDown: false, grows: false }), AdventureMorraUiSkin) {
  private readonly bets = [this.moneyGroup1, this.moneyGroup2, this.moneyGroup3, this.moneyGroup4];
  private readonly hands = [this.btn1, this.btn2, this.btn3];
  private step = EStep.bet;
  private bet = 0;
  private slab = 0;
  private flips = 0;
  private flipping = 0;
  private isAnswered = false;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bets.forEach((part, i) => {
      part.pictures = [`dh_icon_0${i * 2 + 1}`, `dh_icon_0${i * 2 + 2}`];
      part.isChosen = false;
      this.addClick(part, () => this.chooseBet(i + 1));
    });
    this.hands.forEach((part, i) => {
      part.pictures = [`dh_icon_cq0${i + 1}`, `dh_icon_cq${i + 1}`];
      part.isChosen = false;
      this.addClick(part, () => this.throwHand(i + 1));
    });
    this.coinBox.show(PropsConst.BASE_ID_ICON, 'coin');
    this.goldBox.show(PropsConst.BASE_ID_GOLD, 'gold');
    this.flipping = this.every(FLIP, this.flip);
    tween<Node>(this.mouseImg).to({ scaleX: -0.8, scaleY: 0.8 }, PULSE).to({ scaleX: -1, scaleY: 1 }, PULSE).loop();
    this.addDataEventListener(AdventureConst.SET_ADVENTURE_MORRA_UI_DATA, this.show, this);
    this.addDataEventListener(AdventureConst.UPDATE_ADVENTURE_MORRA_DATA, this.reveal, this);
  }

  /** The line was cut: when the answer has been lost, the hands never stop. */
  override onShow(): void {
    super.onShow();
    if (this.step === EStep.thrown && !this.isAnswered) this.onHide();
  }

  private show({ id, money1, money2, money3, money4 }: AdventureMorraData): void {
    this.slab = id;
    [money1, money2].forEach((stake, i) => this.bets[i].ask(stake, PropsConst.BASE_ID_ICON));
    [money3, money4].forEach((stake, i) => this.bets[i + 2].ask(stake, PropsConst.BASE_ID_GOLD));
  }

  /** The two always differ: nobody knows yet. */
  private flip(): void {
    this.flips++;
    this.leftImg.source = `dh_icon_cq${(this.flips % HANDS) + 1}`;
    this.rightImg.source = `dh_icon_cq${((this.flips + 1) % HANDS) + 1}`;
  }

  private chooseBet(bet: number): void {
    if (this.step === EStep.thrown) return;
    if (this.step === EStep.bet) {
      const { time, ...place } = PROMPT.hand;
      this.step = EStep.hand;
      this.descImg.source = 'dh_art_qcq';
      tween<Node>(this.tipsGroup).to(place, time);
    }
    this.bet = bet;
    this.bets.forEach((part, i) => (part.isChosen = i + 1 === bet));
  }

  private throwHand(chosen: number): void {
    if (this.step !== EStep.hand) {
      ViewMgr.getInstance().showTips(this.step === EStep.bet ? '请选下注' : '划拳中');
      return;
    }
    this.step = EStep.thrown;
    removeTweens(this.mouseImg);
    removeTweens(this.tipsGroup);
    this.tipsGroup.visible = false;
    this.hands[chosen - 1].isChosen = true;
    AdventureCtrl.getInstance().encounters.send11074(this.slab, this.bet, chosen);
  }

  private reveal(own: number, rival: number): void {
    this.isAnswered = true;
    this.after(SUSPENSE, () => {
      this.stop(this.flipping);
      this.leftImg.source = `dh_icon_cq${own}`;
      this.rightImg.source = `dh_icon_cq${rival}`;
      this.after(SEEN, this.onHide);
    });
  }
}
