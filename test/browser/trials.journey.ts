/*
 * Goes through the trials: stages, the tower, the endless run, the river of ships and the trips.
 * Each journey opens its window from the main bar, acts by taps and compares the outcome with the
 * sandbox player or with the labels. Long lists are handled by a helper that waits until they rest
 * and then looks for a row that can be tapped. Result windows are clicked away before the next
 * step, as they lie over the rest.
 */
import { expect, it } from 'vitest';
import { dailyDungeonType } from '../../src/features/dungeons/DailyDungeonConst';
import { clearsOf } from '../../sandbox/game/features/dungeons/progress';
import { expeditionOf } from '../../sandbox/game/features/expedition/Day';
import { useGameClient } from './journey';

const game = useGameClient();
const AWARD = 'backpackGetAwardTipsUi';
/** Floors that this player climbs whatever the dice say. */
const EASY = 30;
/** Beside every window. */
const BESIDE = { x: 4, y: 200 };

/** Lists glide to where the player goes on; one that stays in its place so long has arrived. */
const REST = 300;

/** The place of the first row whose button can be tapped. */
async function rowWith(view: string, button: string): Promise<string> {
  const { client } = game;
  // NaN equals nothing, not even itself, so at least two readings are made, one REST apart.
  let place = NaN;
  for (;;) {
    const { y } = (await client.waitFor(view, 'itemList')).rect;
    // The same height twice in a row means that the list has come to rest; rows found while it
    // moves would be elsewhere by the time of the tap.
    if (y === place) break;
    place = y;
    await client.page.waitForTimeout(REST);
  }
  const { y: top } = (await client.waitFor(view, 'itemScroll')).rect;
  // Starts over after row 29 and has no other end than a find, so a button that never shows up
  // runs into the test's timeout.
  for (let row = 0; ; row = (row + 1) % 30) {
    const part = await client.part(view, `itemList_${row}_${button}`);
    // Rows above the scroller's top edge are scrolled out of sight and are passed over, even if
    // their button counts as tappable.
    if (part?.tappable && part.rect.y >= top) return `itemList_${row}`;
  }
}

async function closeResult(view: string): Promise<void> {
  const { client } = game;
  await client.waitFor(view);
  // Repeats the click each frame, as one that comes during the opening may be ignored.
  while ((await client.views()).includes(view)) {
    await client.page.mouse.click(BESIDE.x, BESIDE.y, { delay: 40 });
    await client.nextFrame();
  }
}

it('a stage is won and swept until sweeping costs gold', async () => {
  const { client, player } = game;
  const view = 'dailyDungeonSysUi';
  const passed = clearsOf(player, dailyDungeonType.coin).size;
  // Taken before the fight, so the sums below cover the won stage as well.
  const { gold } = player.role;
  await client.tap('mainUpUi', 'funcBtn4');
  await client.tap('experienceUi', 'itemList_0_itemGroup');
  await client.waitFor(view, 'itemList');
  await client.tap(view, `${await rowWith(view, 'tiaozhanBtn')}_tiaozhanBtn`);
  await client.tap('roundFight', 'passBtn');
  await closeResult(AWARD);
  expect(clearsOf(player, dailyDungeonType.coin).size).toBe(passed + 1);
  // The next stage comes first; what was won lies above it.
  await client.drag(view, `${await rowWith(view, 'tiaozhanBtn')}_tiaozhanBtn`, 0, 100, true);
  // These are totals, not single prices: the first sweep leaves the gold as it was, the second
  // brings the spending to 20.
  for (const price of [0, 20]) {
    await client.tap(view, `${await rowWith(view, 'saodangBtn')}_saodangBtn`);
    await closeResult(AWARD);
    expect(gold - player.role.gold).toBe(price);
  }
});

it("the tower's next guardian falls, and the one above him steps into the light", async () => {
  const { client, player } = game;
  const view = 'runningManUi';
  // Sets the tower's progress in the sandbox before its window is opened, so the list starts from
  // there.
  player.world.features.words.get('过关')!(player, EASY);
  // The match is an array with one entry, which Number turns into its digits: a label with 31
  // gives 31. Without digits it would be 0.
  const next = async () => Number(/\d+/.exec(await client.text(view, `${await rowWith(view, 'challengeBtn')}_layerLab`)));
  await client.tap('mainUpUi', 'funcBtn4');
  await client.tap('experienceUi', 'itemList_1_itemGroup');
  await client.waitFor(view, 'itemList');
  // With 30 floors cleared the next is 31, and after the win below it is 32.
  expect(await next()).toBe(EASY + 1);
  await client.tap(view, `${await rowWith(view, 'challengeBtn')}_challengeBtn`);
  await client.tap('runningManChallengeUi', 'okBtn');
  await client.tap('embattleUi', 'chanllageBtn');
  await client.tap('roundFight', 'passBtn');
  await closeResult('fightSuccessUi');
  expect(await next()).toBe(EASY + 2);
});

it('a borrowed hero goes along on a run, and what the run has brought is shown when it is over', async () => {
  const { client, player } = game;
  const [hall, help, buffs] = ['endlesstrialUi', 'endlessTriaHelpSystemUi', 'endlesstrialBuffUi'];
  const friends = 'EndlessTriaHelpOtherUi_heroList_0';
  await client.tap('mainUpUi', 'funcBtn4');
  await client.tap('experienceUi', 'itemList_2_itemGroup');
  await client.tap(hall, 'helpBtn');
  await client.tap(help, `${friends}_okBtn`);
  // The button to send him back replaces the one to ask him, so the loan is settled before the
  // window closes.
  await client.waitFor(help, `${friends}_noBtn`);
  await client.tap(help, 'backBtn');
  await client.waitUntilClosed(help);
  await client.tap(hall, 'startBtn');
  // One of the player's own makes room for him.
  for (const card of ['item1', 'item0']) await client.tap('embattleUi', `goodsList_0_${card}_upGroup`);
  await client.tap('embattleUi', 'chanllageBtn');
  // Read before the run begins; its reward is compared only as a gain, since the amount is not
  // fixed here.
  const { coin } = player.role;
  await client.tap(buffs, 'buffList_0_okBtn');
  await client.waitFor('endlessTrialFightUi', 'rewardBtn');
  await client.tap('roundFight', 'passBtn');
  await client.tap(buffs, 'buffList_1_okBtn');
  // The run is ended by hand after its first fight, and the alert asks for consent.
  await client.tap('endlessTrialFightUi', 'quitBtn');
  await client.tap('aletNormalUi', 'okBtn');
  await closeResult('fightSuccessUi');
  expect(player.role.coin).toBeGreaterThan(coin);
  await client.waitFor(hall, 'restartBtn');
});

it('a ship burns, the next one can be reached, and its incense buys a blessing', async () => {
  const { client, player } = game;
  const [river, prayers] = ['expeditionUi', 'expeditionPrayDetailInfoUi3'];
  await client.tap('mainUpUi', 'funcBtn4');
  await client.tap('experienceUi', 'itemList_3_itemGroup');
  await client.tap('expeditionSelectDifficultyUi', 'diff1_selectBtn');
  await client.tap(river, 'stageList_14_shipGroup');
  await client.tap('expeditionStartFightUi', 'fightBtn');
  await client.tap('embattleUi', 'chanllageBtn');
  await client.tap('roundFight', 'passBtn');
  await closeResult('fightSuccessUi');
  await client.waitFor(river, 'stageList_14_challengeImg');
  // One ship has burned, so the day's current stage has moved on to 2.
  expect(expeditionOf(player).day.current).toBe(2);
  await client.tap(river, 'prayBtn');
  await client.tap('expeditionPrayUi', 'selectBtn3');
  await client.tap(prayers, 'doneBtn');
  // The blessing takes all the incense there is; the label at 0 shows that the purchase has gone
  // through.
  await client.waitFor(prayers, 'assetLab_countLab', ({ text }) => text === '0');
  // Exactly one blessing is held, at a count of 1.
  expect([...expeditionOf(player).day.blessings.values()]).toEqual([1]);
});

it('heroes leave for a trip, and those who are back bring what was promised', async () => {
  const { client, player } = game;
  const [letters, team] = ['travelUi', 'travelDispatchUi'];
  await client.tap('mainUpUi', 'funcBtn7');
  await client.tap('hangupUi', 'travelGroup');
  // The same button first collects from those who are back and, after the popup is closed, opens
  // the window for sending a new team.
  await client.tap(letters, 'travelList_0_excuteBtn');
  await closeResult(AWARD);
  // Taken after the first reward is in, so only the sending counts: 2000 less a tenth is 1800.
  const { travel } = player.role;
  await client.tap(letters, 'travelList_0_excuteBtn');
  await client.tap(team, 'oneKeyBtn');
  await client.tap(team, 'excuteBtn');
  await client.waitUntilClosed(team);
  await client.waitFor(letters, 'travelList_0_timeProgress');
  // A tenth less while trips are a race.
  expect(travel - player.role.travel).toBe(1800);
});
