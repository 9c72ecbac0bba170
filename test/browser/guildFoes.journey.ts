/*
 * Two fights of a guild's member: against the boss of a chapter, and against the daily boss and
 * another guild's points. Both tests share one client and player, and the second relies on the
 * guild that the first one joined. The server's state is set by hand where play would take too
 * long, as with the boss's strength or the hour, and the fights themselves are tapped.
 */
import { expect, it } from 'vitest';
import { campaignOf } from '../../sandbox/game/features/campaign';
import { poolOf } from '../../sandbox/game/features/guild/dungeon';
import { type Guild, guildsOf } from '../../sandbox/game/features/guild/guilds';
import { enter } from '../../sandbox/game/features/guild/life';
import { useGameClient } from './journey';

const CAMP = 'guildMainUi';
const DUNGEON = 'guildDungeonUi';
const BOSS = 'guildBossUi';
const DAY = 86_400;
const ALERT = 'aletNormalUi';
/** Beside every window. */
const BESIDE = { x: 4, y: 200 };

const game = useGameClient();

/**
 * Waits for the result first, since a loop begun too early would find no such view and end at
 * once. Then it clicks beside the window, frame by frame, until the view is gone.
 */
async function closeResult(view: string): Promise<void> {
  const { client } = game;
  await client.waitFor(view);
  while ((await client.views()).includes(view)) {
    await client.page.mouse.click(BESIDE.x, BESIDE.y, { delay: 40 });
    await client.nextFrame();
  }
}

/** One of the server's old guilds takes the player in, and its camp opens. */
async function joinGuild(): Promise<Guild> {
  const { client, player } = game;
  const { world } = player;
  // Needs an old guild of the player's own zone with a free place.
  const guild = guildsOf(world)
    .on(player.role.zone_id)
    .find(({ isOld, isFull }) => isOld && !isFull)!;
  // Enters on the server directly, without an application that somebody would have to accept.
  enter(guild, player.id, world);
  await client.tap('mainUpUi', 'funcBtn5');
  await client.waitFor(CAMP, 'dungeon');
  return guild;
}

it('the last blow is the player’s own: the boss lies there, and the next chapter opens', async () => {
  const { client, player } = game;
  const guild = await joinGuild();
  const { chapter } = guild;
  await client.tap(CAMP, 'dungeon');
  await client.waitFor(DUNGEON, 'guildList_0');
  await client.tap(DUNGEON, 'cheerGroup');
  await client.tap(ALERT, 'okBtn');
  await client.waitFor(DUNGEON, 'addLab', ({ text }) => text.includes('+2%'));
  // Little enough for one fight to finish. The result must then show 1000000, what was left of the
  // boss, and not the full force of the blow.
  poolOf(guild, chapter, player.world).hp = 1_000_000;
  await client.tap(DUNGEON, 'challengeBtn');
  await client.tap('embattleUi', 'chanllageBtn');
  await client.tap('roundFight', 'passBtn');
  await client.waitFor('fightSuccessUi', 'hurtBmLab', ({ text }) => text === '1000000');
  await closeResult('fightSuccessUi');
  await client.waitFor(DUNGEON, 'killedImg');
  await client.waitFor(DUNGEON, 'hpProgress');
  // The chapter is compared with the number kept from before, because guild is the live object and
  // has moved on.
  expect([guild.chapter, await client.text(DUNGEON, 'countLab')]).toEqual([chapter + 1, '剩余次数：1']);
  await client.tap(DUNGEON, 'sweepBtn');
  await client.tap(ALERT, 'okBtn');
  await closeResult('backpackGetAwardTipsUi');
  await client.waitFor(DUNGEON, 'countLab', ({ text }) => text === '剩余次数：0');
  await client.tap(DUNGEON, 'closeBtn');
  await client.waitUntilClosed(DUNGEON);
});

it('the daily boss is struck in the morning, and points change hands in the afternoon', async () => {
  const { client, player } = game;
  const { clock } = player.world;
  // Two days on, whatever the hour is now: the way there leads past a midnight.
  const weekday = (new Date(clock.now() * 1000).getDay() + 2) % 7 || 7;
  // Takes the weekday as 1 to 7 and the time as hour and minutes in one number, so 1500 is three
  // in the afternoon. On a Friday getDay gives 5, and 5 + 2 modulo 7 is 0, which becomes 7 for
  // Sunday.
  const say = (time: number) => player.world.features.words.get('时刻')!(player, weekday, time);
  // The income of those days would wait, and ask to be fetched.
  campaignOf(player).filledSince = clock.now() + 3 * DAY;
  player.world.features.replies[14101]!(player, {});
  // The handler was called on the server without a request, so its answer is sent by hand, before
  // the clock jumps.
  player.outbox.flush();
  say(1000);
  await client.tap('mainUpUi', 'funcBtn4');
  await client.tap('experienceUi', 'itemList_4_itemGroup');
  // All that two days bring takes the client a moment.
  await client.waitFor(BOSS, 'jgNumLabel');
  await client.tap(BOSS, 'jgBtn');
  await client.tap('embattleUi', 'chanllageBtn');
  await client.tap('roundFight', 'passBtn');
  await closeResult('exchangSuccessUi');
  await client.waitFor(BOSS, 'jgTimeLabel', ({ text }) => text.startsWith('00:0'));
  // Same weekday, later hour: the window stays open and has to change from the boss to the points
  // by itself.
  say(1500);
  await client.waitFor(BOSS, 'qdNumLabel');
  await client.tap(BOSS, 'qdBtn');
  await client.tap('guildScoreRankUi', 'itemList_0_qdBtn');
  await client.tap('embattleUi', 'chanllageBtn');
  await client.tap('roundFight', 'passBtn');
  await client.waitFor(BOSS, 'qdNumLabel', ({ text }) => text === '剩余次数：2');
});
