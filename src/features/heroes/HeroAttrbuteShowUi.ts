import { closeHint } from '../../core/kit/closeHint';
import { group, list, panel, scroller } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { RESIZE } from '../../engine/ui/Component';
import { skinned } from '../../engine/ui/skin';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { AttrShowData } from '../../player/heroes/HeroRecord';
import { ATTRS_WIDTH, HeroAttrbuteShowRenderer } from './HeroAttrbuteShowRenderer';

/** Around the attributes, and between the popup and the screen's ends. */
const FRAME = { side: 36, top: 30, bottom: 36 };
const MARGIN = 80;

const HeroAttrbuteShowUiSkin = group({}, [
  group({ id: 'group', width: ATTRS_WIDTH + FRAME.side * 2, horizontalCenter: 0, verticalCenter: 0 }, [
    panel({ left: 0, right: 0, top: 0, bottom: 0 }),
    scroller({ id: 'itemScroll', left: FRAME.side, right: FRAME.side, top: FRAME.top, bottom: FRAME.bottom }, [
      list({ id: 'itemList', itemRenderer: HeroAttrbuteShowRenderer, virtual: false, layout: { unequal: true, gap: 14 } }),
    ]),
    closeHint(),
  ]),
]);

/** All attributes of one hero. A tap beside them closes it. */
export class HeroAttrbuteShowUi extends skinned(ViewUiBase, HeroAttrbuteShowUiSkin) {
  constructor() {
    super();
    this.follow(HeroCtrl.getInstance());
    this.isMainDown = false;
    this.showMask(true);
    this.setMaskClickFunc(undefined);
    this.setTweenObject(this.group);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.addEventListener(RESIZE, this.fitHeight, this);
    this.addDataEventListener(HeroConst.SET_HERO_ATTR_SHOW_DATA, this.setAttrs, this);
  }

  private setAttrs({ list: groups }: AttrShowData): void {
    this.itemList.show(groups);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.fitHeight();
  }

  private fitHeight(): void {
    this.group.height = Math.min(this.itemList.height + FRAME.top + FRAME.bottom, this.height - MARGIN * 2);
  }
}
