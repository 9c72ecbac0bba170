import { CtrlBase } from '../../core/CtrlBase';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { doors, openDoor } from '../../player/main/doors';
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
}
