import { BaseEvent } from '../../engine/events/BaseEvent';
import { Touch } from '../../engine/events/TouchEvent';
import type { Texture } from '../../engine/display/Texture';
import type { Button, ButtonLook } from '../../engine/ui/Button';
import { RELEASE } from '../../engine/ui/Collection';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import type { Label } from '../../engine/ui/Label';
import { skinned } from '../../engine/ui/skin';
import { buttonLooks } from '../kit/buttonLooks';
import { button, group, label, redDot } from '../kit/elements';
import type { RedMark } from '../kit/RedMark';
import { ResMgr } from '../resources/ResMgr';
import type { TabData } from './TabData';

/** What a tab list holds: records, and the word that releases them. */
export type TabItem = TabData | typeof RELEASE;

/** Shows a tab and calls its record when it is tapped. The chosen tab is the one whose button is disabled. */
abstract class TabRenderer extends ItemRenderer<TabItem> {
  declare readonly tabBtn: Button;
  declare readonly redPoint: RedMark;
  declare readonly tabBtn2: Button | undefined;
  declare readonly numLab: Label | undefined;
  protected m_tabData: TabData | undefined;

  protected override dataChanged(): void {
    const { data } = this;
    if (data && data !== RELEASE) this.bind(data);
    else this.release();
  }

  protected bind(data: TabData): void {
    this.m_tabData = data;
    this.tabBtn.addEventListener(Touch.tap, this.clickBtn, this);
    this.tabBtn2?.addEventListener(Touch.tap, this.clickBtn, this);
    this.show(data);
  }

  /** The record answers no more taps, wherever it is shown. */
  protected release(): void {
    if (this.m_tabData) this.m_tabData.clickCb = undefined;
    this.m_tabData = undefined;
  }

  protected clickBtn(event: BaseEvent): void {
    this.m_tabData?.clickCb?.(event);
  }

  protected show(data: TabData): void {
    const second = this.tabBtn2 && data.btnType === 1;
    this.showButton(second ? this.tabBtn2! : this.tabBtn, data);
    if (this.tabBtn2) (second ? this.tabBtn : this.tabBtn2).visible = false;
    this.showRed(data);
    if (!this.numLab) return;
    this.numLab.visible = data.isShowNum ?? false;
    this.numLab.text = data.isShowNum ? String(data.num ?? '') : '';
  }

  protected showRed({ red = '', isRedVisible }: TabData): void {
    this.redPoint.follows = red;
    if (!red) this.redPoint.visible = isRedVisible;
  }

  protected showButton(tab: Button, data: TabData): void {
    tab.label = data.tabName;
    tab.enabled = !data.isSelect;
    tab.visible = data.isVisible;
  }
}

/** Tabs that are hidden when their record says so by its button type. */
abstract class HidingTabRenderer extends TabRenderer {
  protected override showButton(tab: Button, data: TabData): void {
    if (data.btnType === 1) tab.visible = false;
    else super.showButton(tab, data);
  }
}

/** Tabs with a picture, and another one while they are chosen. */
abstract class IconTabRenderer extends TabRenderer {
  protected override showButton(tab: Button, data: TabData): void {
    tab.icon = ResMgr.getInstance().getDefaultRes<Texture>(data.tabName + (data.isSelect ? '2' : ''));
    tab.enabled = !data.isSelect;
    tab.visible = data.isVisible;
  }
}

const badge = { id: 'numLab', styleName: 'newfontStyle4', align: 'center', visible: false } as const;

function tabSkin(width: number, height: number, look: ButtonLook) {
  return group({ width, height }, [
    button({ id: 'tabBtn', width: width - 8, height, x: 4, look }),
    redDot({ id: 'redPoint', x: width - 26, y: 0 }),
  ]);
}

function badgeSkin(width: number, height: number, look: ButtonLook) {
  return group({ width, height }, [
    button({ id: 'tabBtn', width: width - 8, height, x: 4, look }),
    redDot({ id: 'redPoint', x: width - 26, y: 0 }),
    label({ ...badge, x: width - 40, y: 2, width: 36 }),
  ]);
}

const TOP: ButtonLook = {
  up: 'tab_top_off',
  disabled: 'tab_top_on',
  labelStyle: 'nameOnDark',
  disabledLabelStyle: 'name',
  labelY: 6,
  labelMargin: 10,
};
const SECOND: ButtonLook = { ...buttonLooks.tab, up: 'tab_gold', labelStyle: 'tabGold' };

/** A row's common tab; the second button is its other look. */
const UiTabRendererSkin4 = group({ width: 140, height: 72 }, [
  button({ id: 'tabBtn', width: 132, height: 72, x: 4, look: buttonLooks.tab }),
  button({ id: 'tabBtn2', width: 132, height: 72, x: 4, look: SECOND, visible: false }),
  redDot({ id: 'redPoint', x: 114, y: 0 }),
  label({ ...badge, x: 100, y: 2, width: 36 }),
]);
const UiTabRendererSkin5 = tabSkin(142, 88, TOP);
const UiTabRendererSkin6 = tabSkin(104, 88, TOP);
/** Five fill a window's width; they grow out of the panel below them. */
const UiTabRendererSkin7 = tabSkin(140, 88, TOP);
const UiTabRendererSkin8 = tabSkin(120, 72, buttonLooks.tab);
/** Five stand side by side in a window. */
/** Three fill a window's width. */
const UiTabRendererSkin12 = tabSkin(204, 72, buttonLooks.tab);
const UiTabRendererSkin9 = badgeSkin(134, 72, buttonLooks.tab);
const UiTabRendererSkin10 = badgeSkin(140, 72, buttonLooks.tab);
/** Six do; the count stands in its dot. */
const UiTabRendererSkin11 = group({ width: 112, height: 72 }, [
  button({ id: 'tabBtn', width: 104, height: 72, x: 4, look: buttonLooks.tab }),
  redDot({ id: 'redPoint', x: 78, y: -4, width: 34, height: 34 }),
  label({
    id: 'numLab',
    styleName: 'newfontStyle87',
    align: 'center',
    wraps: false,
    fits: true,
    x: 80,
    y: 3,
    width: 30,
    height: 20,
  }),
]);

/** The common tab in its first look only. */
export class UiTabRenderer4 extends skinned(TabRenderer, UiTabRendererSkin4) {
  protected override show(data: TabData): void {
    this.showButton(this.tabBtn, data);
    this.tabBtn2.visible = false;
    this.showRed(data);
  }
}
/** The common tab; its record may choose the second look. */
export class UiTabRenderer5 extends skinned(TabRenderer, UiTabRendererSkin4) {}
/** A tab on top of a window. */
export class UiTabRenderer6 extends skinned(TabRenderer, UiTabRendererSkin5) {}
/** A narrow tab on top of a window, with a picture. */
export class UiTabRenderer7 extends skinned(IconTabRenderer, UiTabRendererSkin6) {}
/** One of five tabs that fill a window's width. */
export class UiTabRenderer8 extends skinned(TabRenderer, UiTabRendererSkin7) {}
/** A short tab inside a window. */
export class UiTabRenderer9 extends skinned(TabRenderer, UiTabRendererSkin8) {}
/** One of five common tabs, with a count. */
export class UiTabRenderer11 extends skinned(HidingTabRenderer, UiTabRendererSkin9) {}
/** The common tab with a count. */
export class UiTabRenderer12 extends skinned(HidingTabRenderer, UiTabRendererSkin10) {}
/** One of six common tabs, with a count. */
export class UiTabRenderer13 extends skinned(HidingTabRenderer, UiTabRendererSkin11) {}
/** One of three common tabs. */
export class UiTabRenderer14 extends skinned(TabRenderer, UiTabRendererSkin12) {}

/** Icon tabs addressed by key, which the callback gets. Only "release" lets a record go. */
export class UiTabRenderer10 extends skinned(IconTabRenderer, UiTabRendererSkin6) {
  protected override dataChanged(): void {
    if (this.data) super.dataChanged();
  }

  protected override clickBtn(): void {
    this.m_tabData?.clickCb?.(this.m_tabData.tabKey);
  }
}
