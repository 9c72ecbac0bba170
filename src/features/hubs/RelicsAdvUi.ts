import { GlobalConst } from '../../common/global/GlobalConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { backButton, group } from '../../core/kit/elements';
import { skinned } from '../../engine/ui/skin';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { levelText } from './hubEntries';
import { hubRow } from './hubRow';
import { HubUi } from '../../player/widgets/HubUi';
import { RelicsAdvConst } from './RelicsAdvConst';
import { RelicsAdvCtrl } from './RelicsAdvCtrl';

const HEIGHT = 430;

const RelicsAdvItemRenderer = hubRow({
  folder: 'relicsAdv',
  height: HEIGHT,
  dotOf: ({ type }) => RelicsAdvConst.RELICSADV_RED_ITEM_ + type,
  tapped(entry) {
    if (entry.isOpen) RelicsAdvCtrl.getInstance().clickItem(entry);
    else GlobalCtrl.getInstance().showErrorMsg(levelText(entry.lev));
  },
});

const RelicsAdvMainSkin = group({}, [backButton({ id: 'retBtn', x: 16, y: 134 })]);

/** What lies behind the town's relics. */
export class RelicsAdvUi extends skinned(HubUi, RelicsAdvMainSkin) {
  protected readonly room = { modes: 2, height: HEIGHT, top: 206, bottom: 172 };

  constructor() {
    super();
    this.follow(RelicsAdvCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.itemRenderer = RelicsAdvItemRenderer;
    this.addClick(this.retBtn, () => RelicsAdvCtrl.getInstance().closeRelicsAdvUi());
    this.addDataEventListener(RelicsAdvConst.SET_RELICSADV_DATA, this.show, this);
    this.hear(RoleCtrl.getInstance(), GlobalConst.update_role_attribute, (field) => {
      if (field === 'lev') this.show(RelicsAdvCtrl.getInstance().getDataList());
    });
  }
}
