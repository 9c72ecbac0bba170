import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, jadeButton, label, list, scroller } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { DialogUi } from '../../core/views/DialogUi';
import { Collection } from '../../engine/ui/Collection';
import { skinned } from '../../engine/ui/skin';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { ResolveRewardEntry } from '../../player/heroes/resolveRewards';
import { HeroResolveRewardRenderer } from './resolveRewardRenderers';

const PROMISE =
  '献祭武将可获得材料，若武将有进行升级、进阶、升星培 养，也会' +
  "<font color='#448822'>100%返还</font>所消耗的<font color='#448822'>进阶丹、铜钱和武将经验</font>。本 次献祭所得如下";

const ABREAST = 4;
/** What the dialog takes beside its rows, and how many of them it shows at once. */
const FRAME = 342;
const ROW = { height: 126, most: 3 };

const HeroResolveRewardUiSkin = group({}, [
  group({ id: 'group', width: 620, height: FRAME + ROW.height, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('献祭武将'),
    label({ id: 'tipsTxt', styleName: 'body', x: 44, y: 104, width: 532 }),
    scroller({ id: 'itemScroll', x: 58, width: 504, top: 214, bottom: 128 }, [
      list({ id: 'goodsList', layout: { abreast: ABREAST } }),
    ]),
    jadeButton({ id: 'noBtn', label: '取消', width: 200, height: 76, horizontalCenter: -126, bottom: 32 }),
    goldButton({ id: 'okBtn', label: '献祭', width: 200, height: 76, horizontalCenter: 126, bottom: 32 }),
  ]),
]);

/** Tells what comes back for the chosen heroes, and asks whether they are to go. */
export class HeroResolveRewardUi extends skinned(DialogUi, HeroResolveRewardUiSkin) {
  constructor() {
    super(HeroCtrl.getInstance());
    this.setTweenObject(this.group);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.goodsList.itemRenderer = HeroResolveRewardRenderer;
    this.tipsTxt.runs = HtmlUtil.parser(PROMISE);
    this.addClick(this.noBtn, this.onHide);
    this.addClick(this.okBtn, () => {
      const { resolve } = HeroCtrl.getInstance();
      resolve.send20012();
      // At once: the altar is what the player wants to see now.
      resolve.closeHeroResolveRewardUi();
    });
    this.addDataEventListener(HeroConst.SET_HERO_RESOLVE_REWARD_UI_DATA, this.show, this);
  }

  private show(entries: readonly ResolveRewardEntry[]): void {
    const rows = Math.min(Math.ceil(entries.length / ABREAST), ROW.most);
    this.group.height = FRAME + ROW.height * rows;
    this.goodsList.dataProvider = new Collection<unknown>(entries);
  }
}
