/*
 * Plays one guild war on a single Monday: teams are placed at 18:00, fights are watched at 20:02,
 * and boxes are opened at 22:00. The server's clock is moved from phase to phase, and the client
 * must follow, as its stage label shows. The player enters a guild that is already at war, and
 * each later phase rests on the team placed in the first.
 */
import { expect, it } from 'vitest';
import { nextWeekday } from '../../sandbox/game/Clock';
import { guildsOf } from '../../sandbox/game/features/guild/guilds';
import { enter } from '../../sandbox/game/features/guild/life';
import { warsOf } from '../../sandbox/game/features/guildWar/Wars';
import { useGameClient } from './journey';

const FIELD = 'guildWarSceneUi';
const EDITOR = 'guildWarEmbattleUi';
const LINES = 'guildWarRoleCircuitUi';
const FIGHTS = 'guildWarFightInfoSysUi';
const BOXES = 'guildWarRewardBoxUi';
const MONDAY = 1;

const game = useGameClient();

it('a team is placed and led to another road; a fight is seen again, and after the war a box opened', async () => {
  const { client, player } = game;
  const { world } = player;
  const { clock } = world;
  // Moves to the next Monday at that time, counted from now. Calls must go forward through the
  // day, or the clock would land a week later, in another war.
  const goTo = (hour: number, minute = 0) => clock.moveTo(nextWeekday(clock.now(), MONDAY, hour, minute));
  goTo(18);
  // A day's income waits.
  await client.tap('aletNormalUi', 'noBtn');
  await client.waitUntilClosed('aletNormalUi');
  // The guild needs both a free place and a war; without the war there would be no field to enter.
  const guild = guildsOf(world)
    .on(player.role.zone_id)
    .find((one) => !one.isFull && warsOf(world).warOf(one));
  enter(guild!, player.id, world);
  await client.waitFor('guildMainUi');

  await client.tap('guildMainUi', 'war');
  await client.tap(FIELD, 'bianduiBtn');
  await client.tap(EDITOR, 'goodsList_0_itemGroup_item1');
  await client.tap(EDITOR, 'goodsList_0_itemGroup_item2');
  await client.tap(EDITOR, 'saveBtn');
  await client.waitForTip('保存成功');
  await client.tap(EDITOR, 'closeBtn');
  await client.waitUntilClosed(EDITOR);

  await client.tap(FIELD, 'downBtn1');
  // Drops all but the digits and turns a count from 1 into an index from 0: a label that reads 4
  // gives itemList1_3.
  const place = Number((await client.text(LINES, 'myLabel1')).replace(/\D/g, '')) - 1;
  const { rect } = await client.waitFor(LINES, `itemList1_${place}`);
  const target = (await client.waitFor(LINES, 'numLabel2')).rect;
  const { mouse } = client.page;
  await mouse.move(rect.x + rect.width / 2, rect.y + rect.height / 2);
  await mouse.down();
  // The team has to be picked up before it is moved, so the pointer stays still until the target
  // of the other road appears.
  await client.waitFor(LINES, 'hit2');
  // Four steps send moves in between, as a finger would, and the drop lies 60 pixels below the
  // label's upper edge.
  await mouse.move(target.x + target.width / 2, target.y + 60, { steps: 4 });
  await mouse.up();
  await client.waitFor(LINES, 'myLabel2', ({ text }) => /\d/.test(text));
  await client.tap(LINES, 'closeBtn');
  await client.waitUntilClosed(LINES);

  goTo(20, 2);
  await client.waitFor(FIELD, 'stageLabel', ({ text }) => text.startsWith('战斗阶段'));
  await client.tap(FIELD, 'downBtn2');
  await client.tap(FIGHTS, 'itemGroup2');
  await client.tap(FIGHTS, 'goodsList_0');
  await client.tap('guildWarLookRoleFightUi', 'huifangBtn');
  await client.tap('roundFight', 'passBtn');
  await client.waitFor(FIGHTS, 'goodsList_0');
  await client.tap(FIGHTS, 'closeBtn');
  await client.waitUntilClosed(FIGHTS);

  goTo(22);
  await client.waitFor(FIELD, 'stageLabel', ({ text }) => text === '本次军团战已结束');
  await client.tap(FIELD, 'rewardBtn');
  await client.waitFor(BOXES, 'itemList_0');
  let box = 0;
  // Looks for the first box whose picture is still visible. At least one must be, for past the end
  // of the list part finds nothing and the test fails there.
  while (!(await client.part(BOXES, `itemList_${box}_boxImg`))!.visible) box++;
  await client.tap(BOXES, `itemList_${box}`);
  await client.tap('backpackGetAwardTipsUi', 'img2');
  await client.waitFor(BOXES, 'timeLabel', ({ text }) => text === '已领取');
  expect(await client.text(BOXES, `itemList_${box}_nameLabel`)).toBe(player.role.name);
});
