import { expect, it } from 'vitest';
import { sealId } from '../../sandbox/world/seals';
import { playOnSlowLine } from '../../test/slowLine';
import { useTime } from '../../test/time';
import { partOf, press } from '../../test/views';
import { useWholeClient } from '../../test/wholeClient';
import { ViewConst } from '../core/views/ViewConst';
import { ViewMgr } from '../core/views/ViewMgr';
import type { Component } from '../engine/ui/Component';
import { ChatCtrl } from '../features/chat/ChatCtrl';
import { FriendCtrl } from '../features/friends/FriendCtrl';
import type { HeroSealCultivateUi } from '../features/heroes/gear/HeroSealCultivateUi';
import type { WelfareUi } from '../features/welfare/WelfareUi';
import { NetMgr } from '../net/NetMgr';
import { ESealWay } from '../player/gear/gearRecords';
import { HeroCtrl } from '../player/heroes/HeroCtrl';
import { PropsCtrl } from '../player/items/PropsCtrl';
import { doors, openDoor } from '../player/main/doors';
import { tabType } from '../player/payments/WelfareConst';
import { TipsCtrl } from '../player/tips/TipsCtrl';
import { tipsType } from '../player/tips/TipsConst';

const stage = useWholeClient();
const pass = useTime();

const { aletNormalUi, arenaUi, friendSystemUi, rechargeHallUi, shopUi, treasureUi, warlordsMainUi, welfareUi } = ViewConst;
const { heroSealCultivateUi, sealTips } = ViewConst;
const views = ViewMgr.getInstance();

/** Into the town, with nothing before it. */
async function enter() {
  const { play } = await playOnSlowLine(pass, { way: 0, prepare: (_server, world) => NetMgr.getInstance().setTime(world.now()) });
  views.closeView(aletNormalUi);
  return play;
}

it.each([
  ['the shop from the wheel', 6, 37, treasureUi, 'shopBtn', shopUi],
  ['the shop from the arena', 4, 27, arenaUi, 'shopBtn', shopUi],
  ['the shop from the tournament', 4, 42, warlordsMainUi, 'shopBtn', shopUi],
  ['payments from a month card', 32, 31, welfareUi, 'chargeBtn', rechargeHallUi],
])('a button leads to %s, also where it lies open below', async (_, first, second, above, button, goal) => {
  const play = await enter();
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

it('a talk is with the friend who was tapped, also where the chat lies open below', async () => {
  const play = await enter();
  const chat = ChatCtrl.getInstance();
  chat.openChatMainUi();
  play(1000);
  openDoor(doors.ways[38]);
  play(2000);
  stage.validateNow();
  const [friend] = FriendCtrl.getInstance().getCurlModel().friends;
  press(partOf(views.getViewByName(friendSystemUi)!, 'siliaoBtn') as Component);
  play(1000);
  expect(chat.getCurlModel().curPrivatePerson?.name).toBe(friend.name);
});

it('a seal’s window shows the seal that was tapped, also where it lies open below', async () => {
  const play = await enter();
  const tips = TipsCtrl.getInstance();
  const seal = { id: 1, hero_id: 1, base_id: sealId(4, 3), pos: 1, exattr: [] };
  HeroCtrl.getInstance().seals.showHeroSealCultivate(seal, ESealWay.refine);
  tips.showSealTips(tips.getSealTipsData(seal, tipsType.heroEquip));
  play(1000);
  stage.validateNow();
  press(partOf(views.getViewByName(sealTips)!, 'qianghuaBtn') as Component);
  play(1000);
  const { nameLabel } = views.getViewByName(heroSealCultivateUi) as HeroSealCultivateUi;
  expect(nameLabel.text).toBe(PropsCtrl.getInstance().getItemDataConfigByBaseId(seal.base_id)!.name);
});
