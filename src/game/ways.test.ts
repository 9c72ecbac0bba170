import { expect, it } from 'vitest';
import { playOnSlowLine } from '../../test/slowLine';
import { useTime } from '../../test/time';
import { partOf, press } from '../../test/views';
import { useWholeClient } from '../../test/wholeClient';
import { ViewConst } from '../core/views/ViewConst';
import { ViewMgr } from '../core/views/ViewMgr';
import type { Component } from '../engine/ui/Component';
import type { WelfareUi } from '../features/welfare/WelfareUi';
import { NetMgr } from '../net/NetMgr';
import { doors, openDoor } from '../player/main/doors';
import { tabType } from '../player/payments/WelfareConst';

const stage = useWholeClient();
const pass = useTime();

const { aletNormalUi, arenaUi, rechargeHallUi, shopUi, treasureUi, warlordsMainUi, welfareUi } = ViewConst;

it.each([
  ['the shop from the wheel', 6, 37, treasureUi, 'shopBtn', shopUi],
  ['the shop from the arena', 4, 27, arenaUi, 'shopBtn', shopUi],
  ['the shop from the tournament', 4, 42, warlordsMainUi, 'shopBtn', shopUi],
  ['payments from a month card', 32, 31, welfareUi, 'chargeBtn', rechargeHallUi],
])('a button leads to %s, also where it lies open below', async (_, first, second, above, button, goal) => {
  const views = ViewMgr.getInstance();
  const { play } = await playOnSlowLine(pass, { way: 0, prepare: (_server, world) => NetMgr.getInstance().setTime(world.now()) });
  views.closeView(aletNormalUi);
  for (const way of [first, second]) {
    openDoor(doors.ways[way]);
    play(2000);
  }
  const window = views.getViewByName(above)!;
  if (above === welfareUi) (window as WelfareUi).selectTab(tabType.monthCard);
  stage.validateNow();
  expect(views.isCovered(goal)).toBe(true);
  press(partOf(window, button) as Component);
  play(1000);
  expect(views.isCovered(goal)).toBe(false);
});
