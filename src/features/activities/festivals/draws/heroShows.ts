import { DrawShowUi } from '../../../../player/draws/DrawShowUi';
import { PropsCtrl } from '../../../../player/items/PropsCtrl';
import { RecruitCtrl } from '../../../recruit/RecruitCtrl';
import { SwingGiftConst } from '../SwingGiftConst';
import { SwingGiftCtrl } from '../SwingGiftCtrl';
import { FAMOUS_HEROES, NEW_HEROES } from './drawKinds';

/** The show of a festival's draws: each kind says what it costs to go on. */
abstract class FestivalShow extends DrawShowUi {
  protected abstract readonly kind: typeof NEW_HEROES;
  protected abstract readonly drawn: typeof SwingGiftConst.SCMD_19037;
  private count = 1;

  constructor() {
    super(RecruitCtrl.getInstance(), true);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.hear(SwingGiftCtrl.getInstance(), this.drawn, this.updateAgainView);
  }

  private updateAgainView({ times }: { times: number }): void {
    this.count = times;
    const { count: needCount, icon: iconPath, purse } = this.kind.priceOf(times);
    this.offerAgain({ count: times, needCount, haveCount: PropsCtrl.getInstance().ownedNum(purse), iconPath });
  }

  protected drawAgain(): void {
    if (this.kind.record.getRow()) this.kind.pay(this.count);
  }

  protected showEnded(): void {}
}

export class SwingGiftEffectUi extends FestivalShow {
  protected readonly kind = FAMOUS_HEROES;
  protected readonly drawn = SwingGiftConst.SCMD_19037;

  protected leave(): void {
    SwingGiftCtrl.getInstance().closeRecruitEffectView();
  }
}

export class SwingGiftEffectNewUi extends FestivalShow {
  protected readonly kind = NEW_HEROES;
  protected readonly drawn = SwingGiftConst.SCMD_19079;

  protected leave(): void {
    SwingGiftCtrl.getInstance().closeRecruitEffectNewView();
  }
}
