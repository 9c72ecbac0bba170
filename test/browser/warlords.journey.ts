import { afterEach, expect, it } from 'vitest';
import { nextWeekday } from '../../sandbox/game/Clock';
import type { Client } from './Client';
import { useClients } from './journey';

const OWN = 'warlordsMainUi';
const ALL = 'warlordsKfMainUi';
const BET = 'warlordsContestSelectUi';
const VOTES = 'warlordsKfGuessMainUi';
const [THURSDAY, SATURDAY] = [4, 6];

const clients = useClients();
afterEach(() => clients.closeAll());

/** Begins so many minutes before nine on a day of the week; then time passes only when it is told to. */
async function enterOn(day: number, minutes: number) {
  const { world } = clients.sandbox.game;
  const nine = nextWeekday(world.now() + minutes * 60, day, 21);
  world.clock.hold();
  world.moveTo(nine - minutes * 60);
  const client = await clients.open();
  await client.enterGame();
  const player = world.players.at(-1)!;
  const say = (word: string, ...numbers: number[]) => {
    expect(world.features.words.get(word)!(player, ...numbers)).toBeTruthy();
    player.outbox.flush();
  };
  const goTo = (time: number) => {
    world.moveTo(time);
    player.outbox.flush();
  };
  return { client, say, goTo, nine };
}

const choose = (client: Client, window: string, tab: number) => client.tap(window, `tabList_${tab}_tabBtn`);

/** The icon in the town says that it runs: then its window opens on the player's own match. */
const hears = (client: Client, caption: string) => client.waitFor('cityMainUi', '', ({ text }) => text.includes(caption));

/** A game begins by itself; afterwards the window is there again. */
async function watchGame(client: Client, window: string, say: (word: string) => void): Promise<void> {
  say('下一段');
  await client.waitUntilClosed(window);
  await client.tap('roundFight', 'passBtn');
  await client.waitFor(window, 'lookBtn');
}

it('an evening begins: the team changes its places, a bet is placed, and the first game plays by itself', async () => {
  const { client, say, goTo, nine } = await enterOn(THURSDAY, 2);
  say('竞技', 5);
  goTo(nine - 60);
  await client.waitFor('warlordsStartTipsUi', 'okBtn');
  goTo(nine);
  await hears(client, '开启中');
  await client.tap('warlordsStartTipsUi', 'okBtn');

  const [from, to] = [await client.waitFor(OWN, 'modelGroup_item1'), await client.waitFor(OWN, 'modelGroup_item5')];
  await client.drag(OWN, 'modelGroup_item1', to.rect.x - from.rect.x, to.rect.y - from.rect.y);
  await client.waitForTip('阵容已调整，下一局生效');

  await choose(client, OWN, 2);
  await client.tap(OWN, 'guessBtn1');
  await client.tap(BET, 'sureBtn');
  await client.waitUntilClosed(BET);
  await client.waitFor(OWN, 'assetLab', ({ text }) => text === '99');

  await choose(client, OWN, 1);
  await watchGame(client, OWN, say);
  await choose(client, OWN, 3);
  await client.waitFor(OWN, 'stageTipsLab1', ({ text }) => text === '选拔赛正在进行');
});

it('before several servers meet the player votes, and then he plays among them', async () => {
  const { client, say, goTo, nine } = await enterOn(SATURDAY, 60);
  say('四强', 2);
  await client.tapHouse('func11');
  await client.tap('crossFightUi', 'itemList_0_itemGroup');
  await client.tap(ALL, 'guessBtn');
  await client.tap(VOTES, 'list_0_surpportBtn');
  await client.waitFor(VOTES, 'list_0_surpportBtn', ({ text }) => text === '已支持');
  await client.tap(VOTES, 'closeBtn');

  goTo(nine);
  await hears(client, '逐鹿中');
  await client.tap('warlordsKfStartTipsUi', 'okBtn');
  await client.waitFor(ALL, 'modelGroup_item1');
  await watchGame(client, ALL, say);
  await choose(client, ALL, 3);
  await client.waitFor(ALL, 'scoreList', ({ text }) => text.includes('【S1】'));
});
