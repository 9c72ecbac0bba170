import { describe, expect, it, vi } from 'vitest';
import { Stage } from '../../engine/display/Stage';
import { Touch, TouchEvent } from '../../engine/events/TouchEvent';
import { UiTabRenderer5 } from '../../core/views/UiTabRenderers';
import { GlobalConst } from '../../common/global/GlobalConst';
import { CheckCell, ComCheckBox } from './ComCheckBox';
import { ComHSliderBar } from './ComHSliderBar';
import { ComNumberBarUi } from './ComNumberBarUi';
import { ComTabBarUi } from './ComTabBarUi';

const tap = (part: { dispatchEvent(event: TouchEvent): void }) => part.dispatchEvent(new TouchEvent(Touch.tap, 0, 0));

describe('the number bar', () => {
  it('goes by one and by ten and stops at its bounds, where its buttons are grey', () => {
    const bar = new ComNumberBarUi(1, 25);
    const told: number[] = [];
    bar.setBackFun((count) => told.push(count));
    for (const part of [bar.btn4, bar.btn4, bar.btn4, bar.btn1, bar.btn1, bar.btn1, bar.btn3]) tap(part);
    expect(told).toEqual([11, 21, 25, 15, 5, 1, 2]);
    tap(bar.btn2);
    expect([bar.btn2.filters.length, bar.btn3.filters.length, bar.numtxt.text]).toEqual([1, 0, '1']);
  });

  it('takes what code sets unless it is too much; a new maximum counts from the next step on', () => {
    const bar = new ComNumberBarUi(20, 25);
    const changed = vi.fn<() => void>();
    bar.addEventListener(GlobalConst.COMMON_NUMBER_BAR_CHANGE, changed);
    bar.setCurNum(30);
    expect([bar.getCurNumber(), changed.mock.calls.length]).toEqual([20, 0]);
    bar.setMaxNum(10);
    expect(bar.getCurNumber()).toBe(20);
    tap(bar.btn3);
    expect([bar.getCurNumber(), changed.mock.calls.length]).toEqual([10, 1]);
  });
});

it('the slider bar tells of what the player does, not of what code sets', () => {
  const bar = new ComHSliderBar(1, 50);
  const told: number[] = [];
  bar.setBackFun((count) => told.push(count));
  bar.setCurNum(30);
  expect([bar.slider.value, told]).toEqual([30, []]);
  for (const part of [bar.btn3, bar.btn4, bar.btn3, bar.btn2]) tap(part);
  expect([told, bar.slider.value]).toEqual([[31, 50, 50, 49], 49]);
});

it('the tab bar tells once of the chosen tab, and of none that is not there', () => {
  const chosen: number[] = [];
  const bar = new Stage().addChild(new ComTabBarUi(['A', 'B', 'C'], (index) => chosen.push(index)));
  bar.validateNow();
  const tabs = bar.tabList.renderers as UiTabRenderer5[];
  expect(tabs.map(({ tabBtn }) => tabBtn.label)).toEqual(['A', 'B', 'C']);
  tap(tabs[1].tabBtn);
  expect([chosen, tabs.map(({ tabBtn }) => tabBtn.enabled)]).toEqual([[1], [true, false, true]]);
  bar.selectTab(7);
  expect([chosen, tabs.map(({ tabBtn }) => tabBtn.enabled)]).toEqual([[1], [true, true, true]]);
});

it('a check box has its caption on one side and tells only of ticks by the player', () => {
  const cell = new CheckCell();
  const box = new ComCheckBox(cell, 2);
  const changed = vi.fn<() => void>();
  box.setChangeFun(changed);
  box.setText('全部');
  box.setSelected(true);
  expect([cell.label1.text, cell.label2.text, box.selected, changed.mock.calls.length]).toEqual(['', '全部', true, 0]);
  tap(cell.cxBox);
  expect([box.selected, changed.mock.calls.length]).toEqual([false, 1]);
});
