import { dialogFrame } from '../../core/kit/dialogFrame';
import { checkBox, goldButton, group, image, label } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { skinned } from '../../engine/ui/skin';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { goodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';
import { GuildConst } from './GuildConst';
import { GuildCtrl } from './GuildCtrl';

const CELL = 114;
const PITCH = 134;
const at = (i: number) => ({ x: 50 + i * PITCH, y: 112, width: CELL, height: CELL, centred: true, touchEnabled: true });
const lock = { source: 'lock', horizontalCenter: 0, verticalCenter: 0, visible: false };

const GuildHelpSelectSkin = group({}, [
  group({ id: 'group', width: 620, height: 480, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('选择碎片'),
    group({ id: 'itemGroup1', ...at(0) }, [goodsCell({ id: 'item1' }), image({ id: 'lock1', ...lock })]),
    group({ id: 'itemGroup2', ...at(1) }, [goodsCell({ id: 'item2' }), image({ id: 'lock2', ...lock })]),
    group({ id: 'itemGroup3', ...at(2) }, [goodsCell({ id: 'item3' }), image({ id: 'lock3', ...lock })]),
    group({ id: 'itemGroup4', ...at(3) }, [goodsCell({ id: 'item4' }), image({ id: 'lock4', ...lock })]),
    checkBox({ id: 'check', x: 172, y: 296, selected: true }, [label({ text: '同时向军团发布求援', x: 58, y: 9 })]),
    goldButton({ id: 'okBtn', label: '确定', horizontalCenter: 0, bottom: 36 }),
  ]),
]);

/** Where the player chooses what to ask for. Each kind can be asked for once a day. */
export class GuildHelpSelectUi extends skinned(dialog(GuildCtrl), GuildHelpSelectSkin) {
  private readonly cells = [
    { group: this.itemGroup1, slot: new ItemSlot(this.item1, true), lock: this.lock1 },
    { group: this.itemGroup2, slot: new ItemSlot(this.item2, true), lock: this.lock2 },
    { group: this.itemGroup3, slot: new ItemSlot(this.item3, true), lock: this.lock3 },
    { group: this.itemGroup4, slot: new ItemSlot(this.item4, true), lock: this.lock4 },
  ];
  private slotNumber = 1;
  private chosen: number | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { help } = GuildCtrl.getInstance();
    this.cells.forEach(({ group, slot, lock }, i) => {
      const baseId = help.goods[i];
      const goods = PropsCtrl.getInstance().getItemDataConfigByBaseId(baseId);
      group.visible = goods !== undefined;
      slot.updateData([], goods);
      this.addClick(group, () => this.choose(lock.visible ? undefined : i));
    });
    this.addClick(this.okBtn, this.ask);
    this.okBtn.refusedWhen = () => this.chosen === undefined;
    this.showLocks();
    this.addDataEventListener(GuildConst.INIT_GUILD_HELP_INFO, (place) => (this.slotNumber = place), this);
    this.addDataEventListener(GuildConst.SCMD_18040, this.update, this);
  }

  private showLocks(): void {
    const { help } = GuildCtrl.getInstance();
    this.cells.forEach(({ slot, lock }, i) => {
      lock.visible = help.getIsBeHelp(help.goods[i]);
      slot.setGray(!lock.visible);
    });
  }

  /** A lost connection may have taken the answer to the request along. */
  private update(): void {
    if (GuildCtrl.getInstance().help.getMyHelpData(this.slotNumber)) ViewMgr.getInstance().closeView(ViewConst.guildHelpSelect);
    else this.showLocks();
  }

  private choose(place: number | undefined): void {
    this.chosen = place;
    this.cells.forEach(({ slot }, i) => slot.setSelect(i === place));
  }

  private ask(): void {
    const { help } = GuildCtrl.getInstance();
    if (this.chosen === undefined) {
      ViewMgr.getInstance().showTips('请选择需要援助的碎片');
      return;
    }
    help.send18041Msg(this.slotNumber, help.goods[this.chosen]);
    if (this.check.selected) help.send18046();
  }
}
