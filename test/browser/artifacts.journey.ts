import { expect, it } from 'vitest';
import { artifactsOf, placedArtifacts } from '../../sandbox/game/features/artifacts/owned';
import { useGameClient } from './journey';

const HOME = 'godAnimalUi';
const DETAIL = 'godAnimalMainUi';
const POPUP = 'backpackGetAwardTipsUi';
const SWORD = 13040030;

const game = useGameClient();

it('a sword is found, unveiled and placed, grows while its button is held, and what nobody needs becomes iron', async () => {
  const { client, player } = game;
  const power = player.role.fc;
  player.world.features.words.get('神器')!(player, SWORD);
  await client.tap('cityMainUi', 'act6');
  await client.tap(HOME, 'btn5');
  await client.tap('godAnimalLottoUi', 'freeBtn1');
  await client.waitFor('godAnimalLottoResultUi', 'nameLab', ({ text }) => text === '轩辕剑');
  await client.tap('godAnimalLottoResultUi', 'img2');
  await client.tap(POPUP, 'img2');
  await client.tap('godAnimalLottoUi', 'closeBtn');

  await client.tap(HOME, 'item0');
  await client.tap('godAnimalListUi', 'itemList_0_btn');
  await client.waitUntilClosed('godAnimalListUi');
  await client.waitFor(HOME, 'item0', ({ text }) => text.includes('轩辕剑'));
  await client.tap(HOME, 'item0');
  const { rect } = await client.waitFor(DETAIL, 'btnGroup', ({ tappable }) => tappable);
  const { mouse } = client.page;
  await mouse.move(rect.x + rect.width / 2, rect.y + rect.height / 2);
  await mouse.down();
  await client.waitFor(DETAIL, 'levLabel', ({ text }) => parseInt(text, 10) >= 10);
  await mouse.up();
  const [{ base_id, lev }] = placedArtifacts(player);
  expect(base_id).toBe(SWORD);
  expect(lev).toBeGreaterThanOrEqual(10);
  expect(player.role.fc).toBeGreaterThan(power);
  await client.tap(DETAIL, 'backBtn');

  const before = artifactsOf(player).length;
  await client.tap(HOME, 'btn4');
  await client.tap('godAnimalResolveUi', 'btn1');
  await client.waitFor('godAnimalResolveUi', 'choiceNumLabel', ({ text }) => text.endsWith('8/8'));
  await client.tap('godAnimalResolveUi', 'btn2');
  await client.tap('godAnimalResolveRewardUi', 'okBtn');
  await client.waitFor(POPUP, 'goodsGroup', ({ text }) => text.includes('960'));
  expect(artifactsOf(player)).toHaveLength(before - 8);
});
