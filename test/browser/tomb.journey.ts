/*
 * Plays a layer of the tomb from choosing a team to going down, and visits the events that can lie
 * under its slabs. Sandbox words set up the board, so that the guards are weak and the events
 * wanted are present, while everything else is done by taps. Entering picks a team only when the
 * sandbox has none, so it works both for a first visit and for a return.
 */
import { expect, it } from 'vitest';
import { tombOf } from '../../sandbox/game/features/adventure/Tomb';
import { AdventureConst } from '../../src/features/adventure/AdventureConst';
import { useGameClient } from './journey';

const game = useGameClient();
const [PICK, BOARD, DUEL, FINDS] = ['adventureHeroMainUi', 'adventureMainUi', 'adventureFightUi', 'adventureResultUi'];
const GUARDS = [17, 19, 9, 7];
const LEADER = 13;
/** Beside every window. */
const BESIDE = { x: 4, y: 200 };

/**
 * The result of the word is passed on; the non-null assertion means that an unregistered word
 * throws here.
 */
const word = (layer: number) => game.sandbox.game.features.words.get('皇陵')!(game.player, layer);

/** From the town; who has no team there yet picks one. */
async function enter(): Promise<void> {
  const { client, player } = game;
  await client.tapHouse('func7');
  await client.tap('relicsAdvUi', 'itemList_0_itemGroup');
  if (!tombOf(player).chosen.length) {
    await client.tap(PICK, 'buzhenBtn');
    await client.tap(PICK, 'enterBtn');
  }
  await client.waitFor(BOARD, 'layerLabel');
}

/** Lays an event on the board and goes to it. */
async function meet(type: number): Promise<void> {
  const said = game.sandbox.game.features.words.get('皇陵事件')!(game.player, type);
  // The word's answer names the slab: its first run of digits becomes the grid number, so an
  // answer with 12 leads to a tap on grid12.
  await game.client.tap(BOARD, `grid${/\d+/.exec(said!)![0]}_clickGroup`);
}

async function fight(slab: number): Promise<void> {
  const { client } = game;
  await client.tap(BOARD, `grid${slab}_clickGroup`);
  await client.tap(DUEL, 'btn');
  await client.tap('roundFight', 'passBtn');
  await client.waitFor(FINDS);
  // Clicks once a frame until the findings are gone, since a click during their arrival may not
  // close them.
  while ((await client.views()).includes(FINDS)) {
    await client.page.mouse.click(BESIDE.x, BESIDE.y, { delay: 40 });
    await client.nextFrame();
  }
}

it('five heroes uncover a layer of the tomb and go down', async () => {
  const { client, player } = game;
  await enter();
  // Guards whom anybody beats.
  word(1);
  await client.waitFor(BOARD, 'layerLabel', ({ text }) => text.endsWith('1层'));
  await client.tap(BOARD, 'grid1_clickGroup');
  // Slab 1 is refused while the guards near it stand; the tip confirms that the tap was answered.
  await client.waitForTip('击败附近守卫后可探索该区域');
  // Opens a duel only to tick its box and closes it again; the fights start in the loop below.
  await client.tap(BOARD, `grid${GUARDS[0]}_clickGroup`);
  // Else every duel is watched to its end.
  await client.tap(DUEL, 'check_box');
  await client.tap(DUEL, 'closeBtn');
  // The leader comes last, after all four guards.
  for (const slab of [...GUARDS, LEADER]) await fight(slab);

  await client.tap(BOARD, 'funGroup1');
  // Taken after the fights, so that only the 50,000 of the claimed award counts.
  const { coin } = player.role;
  await client.tap('adventureTarAwardUi', 'itemArrayList_0_getBtn');
  await client.waitFor('adventureTarAwardUi', 'itemArrayList_0_completeImg');
  expect(player.role.coin - coin).toBe(50_000);
  await client.goToTown();
  await enter();
  // With the leader beaten, his slab leads on: it asks first, and agreeing opens layer 2.
  await client.tap(BOARD, `grid${LEADER}_clickGroup`);
  await client.tap('aletNormalUi', 'okBtn');
  await client.waitFor(BOARD, 'layerLabel', ({ text }) => text.endsWith('2层'));
});

it('under its slabs a merchant sells, a wheel turns, and a keeper asks riddles', async () => {
  const { client, player } = game;
  // Fetched before entering but read again after the purchase, which relies on the tomb keeping
  // the same round object.
  const { round } = tombOf(player);
  const [MERCHANT, TREASURY, WHEEL, QUIZ] = ['adventureMyShopUi', 'adventureShopUi', 'adventureLotteryUi', 'adventureAnswerUi'];
  await enter();
  await meet(AdventureConst.EVENT_TYPE_24);
  await client.tap(MERCHANT, 'item0_buyGroup');
  await client.tap('adventureShopBuyUi', 'okBtn');
  await client.waitFor(MERCHANT, 'item0_stampImg');
  await client.tap(MERCHANT, 'closeBtn');
  await client.tap(BOARD, 'funBtn1');
  // The merchant's goods must stand last among the wares. The window shows two to a row, so index
  // 5 is row 2, item 1.
  const last = round.wares.length - 1;
  await client.waitFor(TREASURY, `itemArrayList_${Math.floor(last / 2)}_item${last % 2}_stampImg`);
  await client.tap(TREASURY, 'closeBtn');

  await meet(AdventureConst.EVENT_TYPE_25);
  await client.tap(WHEEL, 'startBtn');
  await client.waitFor('backpackGetAwardTipsUi');
  await client.goToTown();

  await enter();
  await meet(AdventureConst.EVENT_TYPE_9);
  await client.tap('adventureEnterUi', 'btn');
  await client.tap(QUIZ, 'item2_btn');
  await client.waitFor(QUIZ, 'item2_statusImg');
  // The label reads question 2 of 3: the quiz has moved on after the answer.
  await client.waitFor(QUIZ, 'indexLabel', ({ text }) => text === '第2/3题');
});
