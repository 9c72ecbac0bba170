import { afterEach, expect, it } from 'vitest';
import { recharge } from '../../sandbox/game/features/recharge';
import { HeadlessClient } from '../../sandbox/game/HeadlessClient';
import { setRole } from '../../sandbox/game/wealth';
import { EAchieveType } from '../../src/player/goals/EAchieveType';
import { funcGroup } from '../../src/player/main/MainConst';
import { useClients } from './journey';

const TAXES = 'taxesLevyUi';
const VIP_DOT = `funcRed${funcGroup.vip + 1}`;

const clients = useClients();
afterEach(() => clients.closeAll());

it('the world goes on while a player is away, and while he watches', async () => {
  const { game } = clients.sandbox;
  const { player } = new HeadlessClient(game, 'guanyu');
  player.session!.leave();
  setRole(player, { vip_lev: 8 });
  recharge(player, 1);

  const client = await clients.open();
  await client.enterGame('guanyu');
  await client.waitFor('backpackGetAwardTipsUi', 'goodsGroup', ({ text }) => text.includes('66'));
  await client.tap('backpackGetAwardTipsUi', 'img2');
  expect(await client.part('mainUpUi', VIP_DOT)).toMatchObject({ visible: false });
  player.did(EAchieveType.traveList1, 37);
  await client.waitFor('mainUpUi', VIP_DOT);

  await client.tap('mainUpUi', 'currencyGroup1_addBtn');
  await client.tap(TAXES, 'tier1_levyBtn');
  await client.waitFor(TAXES, 'tier1_leftLab', ({ text }) => text.endsWith('0'));
  new HeadlessClient(game).ask(10110, { cmd: '时刻 1' });
  await client.waitFor(TAXES, 'tier1_leftLab', ({ text }) => text.endsWith('1'));
});
