/*
 * Shows what a melt will yield and asks for consent, for artifacts and fragments alike. One event
 * serves both: with a fragment, the text gives its name and count and consent sells the pieces;
 * without one, the fixed text is used and consent sends request 31305.
 */
import { ResolveRewardDialog } from '../../player/altar/ResolveRewardDialog';
import type { ResolveRewardEntry } from '../../player/heroes/resolveRewards';
import { GodAnimalConst } from './GodAnimalConst';
import { GodAnimalCtrl } from './GodAnimalCtrl';

const PROMISE =
  '分解神器可获得上古玄铁，若神器有进行升级、升星培养，也会<font color=#448822>100%返还</font>所消耗的' +
  '<font color=#448822>锻器石、神器元魂</font>，同时会把神器分解成对应数量的<font color=#448822>上古玄铁</font>。本次分解所得如下：';

/** Asks whether the chosen artifacts, or fragments, are to go. */
export class GodAnimalResolveRewardUi extends ResolveRewardDialog {
  constructor() {
    super(GodAnimalCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(GodAnimalConst.SET_GOD_RESOLVE_REWARD_UI_DATA, this.askFor, this);
  }

  private askFor(reward: readonly ResolveRewardEntry[], fragment?: { name: string; count: number }): void {
    const { melting } = GodAnimalCtrl.getInstance();
    // The presence of `fragment` alone picks the case, so whoever sends the event must leave it
    // out for artifacts.
    if (fragment) {
      const promise = `本次分解<font color=#448822>${fragment.count}</font>个【${fragment.name}】可获得以下资源：`;
      this.ask('分解碎片', promise, '分解', () => melting.pieces.sellPieces());
    } else this.ask('分解神器', PROMISE, '分解', () => melting.send31305());
    this.show(reward);
  }
}
