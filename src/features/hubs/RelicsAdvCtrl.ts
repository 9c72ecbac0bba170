import { CtrlBase } from '../../core/CtrlBase';
import { RedCtrl } from '../../core/RedCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { doors, openDoor } from '../../player/main/doors';
import { EFuncType } from '../../player/main/NCityConst';
import { AdventureCtrl } from '../adventure/AdventureCtrl';
import { DailyDungeonCtrl } from '../dungeons/DailyDungeonCtrl';
import { CityCtrl } from '../mainscreen/city/CityCtrl';
import { HUB_PICTURES } from '../../player/widgets/hubRoom';
import { type HubEntry, hubEntries } from './hubEntries';
import { IFightType, RelicsAdvConst } from './RelicsAdvConst';
import { RelicsAdvModell } from './RelicsAdvModell';

/** By mode: its door, as the places where goods are obtained have it. */
const WAYS: Readonly<Record<number, number>> = { [IFightType.dahan]: 48, [IFightType.penglai]: 52 };

/** The relics in the town: lead to the tomb and to the secret areas. */
export class RelicsAdvCtrl extends CtrlBase<RelicsAdvModell> {
  protected override m_curModel = new RelicsAdvModell();

  openRelicsAdvUi(): void {
    this.checkRed();
    ViewMgr.getInstance().showView(ViewConst.relicsAdvUi, HUB_PICTURES);
  }

  exeAfterRelicsAdvUi(): void {
    this.sendEvent(RelicsAdvConst.SET_RELICSADV_DATA, this.getDataList());
  }

  closeRelicsAdvUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.relicsAdvUi);
  }

  getDataList(): HubEntry[] {
    return hubEntries(this.m_curModel.getConfig());
  }

  clickItem({ type }: HubEntry): void {
    openDoor(doors.ways[WAYS[type]]);
  }

  checkRelicsAdvRed(type: IFightType): boolean {
    if (type === IFightType.dahan) return AdventureCtrl.getInstance().getRedPoint();
    return DailyDungeonCtrl.getInstance().getFairylandRedPoint();
  }

  /** Whoever brings a mode calls this when its red dot may have changed. The town's building has one while any mode does. */
  checkRed(): void {
    const modes = [IFightType.dahan, IFightType.penglai].map((type) => [type, this.checkRelicsAdvRed(type)] as const);
    for (const [type, isRed] of modes) RedCtrl.getInstance().setRed(RelicsAdvConst.RELICSADV_RED_ITEM_ + type, isRed);
    CityCtrl.getInstance().setFuncBtnRed(
      EFuncType.adventure,
      modes.some(([, isRed]) => isRed),
    );
  }
}
