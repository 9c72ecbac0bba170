import { mkdirSync } from 'node:fs';
import sharp from 'sharp';
import type { Sandbox } from '../sandbox/server';
import type { Client } from '../test/browser/Client';

const [WIDTH, HEIGHT, GAP] = [360, 640, 12];

/** Takes the picture that the README shows: `npx tsx scripts/look.ts scripts/readmePicture.ts`. */
export default async (client: Client, { game }: Sandbox): Promise<void> => {
  const shots: string[] = [];
  const take = async (name: string, rest = 2500) => {
    await client.page.waitForTimeout(rest);
    shots.push(await client.screenshot(name));
  };

  await client.enterGame();
  await take('town');

  await client.tap('mainUpUi', 'funcBtn7');
  await take('campaign', 6000);

  const [{ player }] = game.sessions;
  game.features.words.get('玩家')!(player!, 40);
  player!.outbox.flush();
  await client.tap('roleInfoUi', 'qiecuoBtn');
  await client.waitFor('roundFight', 'passBtn', ({ tappable }) => tappable);
  await take('fight', 2000);
  await client.tap('roundFight', 'passBtn');
  await client.waitFor('exchangSuccessUi');
  await client.goToTown();

  await client.tap('mainUpUi', 'funcBtn2');
  await client.tap('heroSystemUi', 'goodsList_0_item1');
  await take('hero');
  await client.goToTown();

  await client.tapHouse('func7');
  await client.tap('relicsAdvUi', 'itemList_0_itemGroup');
  await client.tap('adventureHeroMainUi', 'buzhenBtn');
  await client.tap('adventureHeroMainUi', 'enterBtn');
  await client.waitFor('adventureMainUi', 'layerLabel');
  await take('tomb');

  const pieces = shots.map(async (shot, i) => ({
    input: await sharp(shot).resize(WIDTH, HEIGHT).toBuffer(),
    left: i * (WIDTH + GAP),
    top: 0,
  }));
  mkdirSync('docs', { recursive: true });
  await sharp({ create: { width: shots.length * (WIDTH + GAP) - GAP, height: HEIGHT, channels: 4, background: 'transparent' } })
    .composite(await Promise.all(pieces))
    .webp({ quality: 85 })
    .toFile('docs/game.webp');
};
