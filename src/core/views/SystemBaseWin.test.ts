/*
 * Runs a real window with tabs on a stage, and the tab renderers by themselves. Taps go through
 * the window's own buttons; pages, controller and tips write into one shared `log`, so that a test
 * can compare the order of what happened. Each window test starts with a new view manager and an
 * opened window whose first page is already made. The renderer tests need no window: they hand
 * records to a renderer and look at its parts.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { useDownloads } from '../../../test/downloads';
import { collectErrors } from '../../../test/errors';
import { Node } from '../../engine/display/Node';
import { Stage } from '../../engine/display/Stage';
import { Touch, TouchEvent } from '../../engine/events/TouchEvent';
import { RELEASE } from '../../engine/ui/Collection';
import type { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { type ClientTables, setClientTables } from '../clientTables';
import { CtrlBase } from '../CtrlBase';
import { GameWorld } from '../GameWorld';
import { ModelBase } from '../ModelBase';
import { SystemBaseWin } from './SystemBaseWin';
import type { TabData } from './TabData';
import * as renderers from './UiTabRenderers';
import { ViewMgr } from './ViewMgr';
import { ViewNode } from './ViewNode';
import { ViewUiBase } from './ViewUiBase';

useDownloads();
const errors = collectErrors();

const tap = (node: Node) => node.dispatchEvent(new TouchEvent(Touch.tap, 0, 0));

describe('SystemBaseWin', () => {
  const log: string[] = [];
  const model = new ModelBase();
  const ctrl = new (class extends CtrlBase {
    protected override m_curModel = model;

    override pageSelect(position: number): void {
      log.push(`selected ${position}`);
    }
  })();

  // Logs under the name of its actual class, so `First` and `Second` need no code of their own.
  // Hiding is only logged here, as a window keeps its hidden pages.
  class Page extends ViewUiBase {
    get partners() {
      return [this.m_curCtrl, this.m_curModel];
    }

    override onShow(): void {
      log.push(`show ${this.constructor.name}`);
    }

    override onHide(): void {
      log.push(`hide ${this.constructor.name}`);
    }

    override onDestroy(): void {
      super.onDestroy();
      log.push(`destroy ${this.constructor.name}`);
    }
  }
  class First extends Page {}
  class Second extends Page {}

  class Win extends SystemBaseWin {
    constructor() {
      super();
      // Comes before `selectTab`, which makes the first page and hands it the controller and model
      // that the window has by then. The title, too, follows only if `m_isCanSetName` is set
      // before.
      this.follow(ctrl);
      this.m_isCanSetName = true;
      this.setSize(720, 940);
      // Three names but two classes: the third tab has no page.
      this.addTabGroup(['one', 'two', 'three'], [First, Second]);
      this.selectTab(0);
    }

    get pages() {
      return this.m_pageGroup;
    }

    get maskImage(): Node {
      return this.m_maskImage!;
    }
  }

  // Notices go into the same log, which shows their place among the calls of the pages.
  const tips = { create: () => new Node(), showText: (text: string) => log.push(text) };
  let win: Win;
  let isGuiding: boolean;
  beforeEach(() => {
    Object.assign(GameWorld, { winWidth: 720, winHeight: 1280 });
    isGuiding = false;
    // `isGuiding` is read at each call, so a test can switch the tutorial on after the window has
    // opened.
    const tables = { views: new Map([['win', Win]]), releaseDelays: {}, afterOpen: {}, isGuiding: () => isGuiding, tips };
    setClientTables(tables as unknown as ClientTables);
    const mgr = Reflect.construct(ViewMgr, []) as ViewMgr;
    // The window asks `getInstance` for the manager when it shows a tip, and must get the one made
    // for this test.
    vi.spyOn(ViewMgr, 'getInstance').mockReturnValue(mgr);
    const stage = new Stage();
    stage.addChild(new ViewNode()).initView();
    win = mgr.showView('win') as Win;
    // Lays everything out now, so that sizes and positions can be read without waiting for a
    // frame.
    stage.validateNow();
    // Opening has already logged "show First".
    log.length = 0;
  });

  const tabs = () => win.tabList.renderers as InstanceType<typeof renderers.UiTabRenderer5>[];

  it('makes a page when its tab is first chosen, with its own controller and model', () => {
    // Only the chosen page exists. 940 is the content's height from `setSize`, while the window
    // itself fills the 1280 of the screen.
    expect([win.systemName.text, win.pages.length, win.resizeGroup.height, win.height]).toEqual(['one', 1, 940, 1280]);
    tap(tabs()[1].tabBtn);
    // Pages are gone through in the order of their tabs, so the old one hides before the new one
    // shows; the controller hears last. The third tab, not chosen and without a page, logs
    // nothing.
    expect([log, win.systemName.text]).toEqual([['hide First', 'show Second', 'selected 1'], 'two']);
    expect([(win.pages[1] as Page).partners, win.pages[1]!.height]).toEqual([[ctrl, model], 1280]);
    expect(tabs().map(({ tabBtn }) => tabBtn.enabled)).toEqual([true, false, true]);
    log.length = 0;
    win.selectTab(2);
    // `First` is told to hide again although it is hidden already: every existing page that isn't
    // chosen is told. "selected 2" is missing because only a tap tells the controller.
    expect([log, win.pages.map((page) => page!.visible)]).toEqual([
      ['hide First', 'hide Second'],
      [false, false],
    ]);
  });

  it('leaves its tabs and buttons in reach below the page', () => {
    for (const button of [win.backBtn, tabs()[1].tabBtn]) {
      const { x, y } = button.localToGlobal(button.width / 2, button.height / 2);
      // The page lies above these buttons but doesn't take touches itself, so the middle of each
      // button must still find the button or something in it.
      expect(button.contains(win.findTouched(x, y) as Node)).toBe(true);
    }
    // The content is centred and begins at (1280 - 940) / 2 = 170, so a touch at a height of 5
    // meets the mask.
    expect(win.findTouched(360, 5)).toBe(win.maskImage);
  });

  it('says so when a page fails, and shows the others', () => {
    // Replaced on `Second` alone; `First` keeps the method of `Page`.
    vi.spyOn(Second.prototype, 'onShow').mockImplementation(() => {
      throw new Error('broken');
    });
    tap(tabs()[1].tabBtn);
    expect(errors).toEqual(['page "two" of win: broken']);
    // The error is caught for each tab separately, so the selection is completed: the tip appears,
    // the controller is told and the tab counts as chosen.
    expect([log, tabs()[1].tabBtn.enabled]).toEqual([['hide First', '界面打开失败，请稍后重试', 'selected 1'], false]);
    tap(tabs()[0].tabBtn);
    expect([win.pages[0]!.visible, win.pages[1]!.visible]).toEqual([true, false]);
  });

  it('shows a red point without calling a tab twice', () => {
    win.setTagRedIsVisible(1, true);
    // There is no tab at 7, and the call must pass without effect.
    win.setTagRedIsVisible(7, true);
    tap(tabs()[1].tabBtn);
    // The red point made the list refresh its renderers, which must not leave a second listener on
    // the button.
    expect([tabs()[1].redPoint.visible, log.filter((one) => one === 'selected 1')]).toEqual([true, ['selected 1']]);
  });

  it('is closed by its mask only outside a tutorial, by its button always, and takes its pages along', () => {
    win.selectTab(1);
    isGuiding = true;
    tap(win.maskImage);
    expect(win.destroyed).toBe(false);
    log.length = 0;
    tap(win.backBtn);
    // Pages are destroyed from the last to the first.
    expect([win.destroyed, log]).toEqual([true, ['destroy Second', 'destroy First']]);
  });
});

describe('tab renderers', () => {
  const record = (change: Partial<TabData> = {}): TabData => ({
    tabName: 'tab',
    isSelect: false,
    isVisible: true,
    isRedVisible: false,
    ...change,
  });
  type Tab = InstanceType<typeof renderers.UiTabRenderer5>;

  // Goes over all exports of the module, so a new renderer is tested without being added here.
  it.each(Object.entries(renderers))('%s calls its record once, and not after its release', (name, type) => {
    const calls: unknown[] = [];
    const data = record({ tabKey: 'key', clickCb: (given) => calls.push(given) });
    const tab = new type() as unknown as Tab & ItemRenderer;
    // Lists use their renderers again for other rows.
    for (const shown of [record({ clickCb: () => calls.push('another') }), data, data]) tab.data = shown;
    tap(tab.tabBtn);
    // The same record was set twice and another one before it, yet one tap calls only the current
    // record, and once.
    expect(calls).toHaveLength(1);
    expect(calls).not.toContain('another');
    if (name === 'UiTabRenderer10') expect(calls).toEqual(['key']);
    tab.data = RELEASE;
    tap(tab.tabBtn);
    // The release also takes the callback out of the record itself.
    expect([calls.length, data.clickCb]).toEqual([1, undefined]);
  });

  // Expected are the visibility of the first and second button and the text of the number;
  // undefined means that the renderer has no such part. `btnType` 1 swaps the buttons in one
  // renderer, hides the tab in another and changes nothing in a third. A number 0 is shown as "0".
  it.each<[new () => object, Partial<TabData>, [boolean, boolean | undefined, string | undefined]]>([
    [renderers.UiTabRenderer5, {}, [true, false, '']],
    [renderers.UiTabRenderer5, { btnType: 1, isShowNum: true, num: 3 }, [false, true, '3']],
    [renderers.UiTabRenderer4, { btnType: 1 }, [true, false, '']],
    [renderers.UiTabRenderer11, { btnType: 1 }, [false, undefined, '']],
    [renderers.UiTabRenderer12, { isShowNum: true, num: 0 }, [true, undefined, '0']],
    [renderers.UiTabRenderer9, { isShowNum: true, num: 3 }, [true, undefined, undefined]],
  ])('%o shows %j', (type, change, expected) => {
    const tab = new type() as Tab & ItemRenderer;
    tab.data = record(change);
    expect([tab.tabBtn.visible, tab.tabBtn2?.visible, tab.numLab?.text]).toEqual(expected);
  });
});
