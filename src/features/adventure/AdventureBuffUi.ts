import { closeHint } from '../../core/kit/closeHint';
import { group, image, label, list, panel, plaque } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { column, row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { AdventureConst } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';
import type { AdventureBuffData } from './adventureRecords';

const WIDTH = 620;
const NOTICE = 43;
/** What one stack is worth, in per cent. */
const STACK = 0.5;

const BUFFS: Readonly<Record<number, { text: string; icon: number }>> = {
  21101: { text: '伤害加成提升', icon: 22 },
  21201: { text: '攻击加成提升', icon: 53 },
  21301: { text: '闪避几率提升', icon: 79 },
  21401: { text: '暴击几率提升', icon: 77 },
  21501: { text: '伤害减免提升', icon: 23 },
  21601: { text: '防御加成提升', icon: 27 },
};

class AdventureBuffUiItemRenderer extends skinned(
  ItemRenderer<AdventureBuffData>,
  group({ width: 272, height: 56 }, [
    group({ id: 'line', height: 56, layout: row({ gap: 10, align: 'middle' }) }, [
      image({ id: 'img1', width: 40, height: 40 }),
      label({ id: 'label1', styleName: 'body' }),
    ]),
  ]),
) {
  protected override dataChanged(): void {
    const buff = this.data && BUFFS[this.data.buff_id];
    this.line.visible = buff !== undefined;
    if (!this.data || !buff) return;
    this.img1.source = `sys_attr_icon_${buff.icon}`;
    this.label1.text = `${buff.text}${this.data.num * STACK}%`;
  }
}

const AdventureBuffUiSkin = group({}, [
  group({ id: 'group', width: WIDTH, horizontalCenter: 0, verticalCenter: 0 }, [
    panel({ left: 0, right: 0, top: 24, bottom: 0 }),
    // The paper grows with what has been found.
    group({ width: WIDTH, layout: column({ align: 'middle' }) }, [
      group({ width: WIDTH, height: 84 }, plaque({ text: '皇陵增益' })),
      label({ styleName: 'bodySmall', text: '本轮探索中对所有武将生效' }),
      group({ height: 14 }),
      list({ id: 'itemList', itemRenderer: AdventureBuffUiItemRenderer, layout: { abreast: 2, gapAbreast: 14 } }),
      group({ id: 'huodongGroup', width: WIDTH, height: NOTICE }, [
        label({ styleName: 'warning', text: '皇陵活动进行中', horizontalCenter: 0, verticalCenter: 0 }),
      ]),
      group({ height: 28 }),
    ]),
    closeHint(),
  ]),
]);

/** What the tomb's finds have added to the team's attributes in this round. */
export class AdventureBuffUi extends skinned(ViewUiBase, AdventureBuffUiSkin) {
  constructor() {
    super();
    this.follow(AdventureCtrl.getInstance());
    this.isMainDown = false;
    this.showMask();
    this.setMaskClickFunc(() => AdventureCtrl.getInstance().potions.closeBuffUi());
    this.addDataEventListener(AdventureConst.SET_ADVENTURE_BUFF_UI_DATA, this.show, this);
  }

  private show(buffs: readonly AdventureBuffData[], status: number): void {
    this.itemList.show(buffs);
    this.huodongGroup.visible = status === 1;
    this.huodongGroup.height = status === 1 ? NOTICE : 0;
  }
}
