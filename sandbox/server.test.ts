import { once } from 'node:events';
import { get } from 'node:http';
import { json } from 'node:stream/consumers';
import { expect, it } from 'vitest';
import { startSandbox } from './server';
import { type SERVER_LIST, VETERANS_ZONE } from './world/servers';

it('lives on when somebody sends what nobody can read', async () => {
  const sandbox = await startSandbox({ platform: 'vantor' });
  const answerTo = async (path: string, body?: string) =>
    (await fetch(sandbox.url + path, body ? { method: 'POST', body } : {})).status;
  expect([
    await answerTo('index.php/server/lists'),
    await answerTo('api.php/pf/quorvel/login', '{'),
    await answerTo('shell', 'nonsense'),
    await answerTo('shell', '{"evtName":"updateZip"}'),
    await answerTo('%'),
  ]).toEqual([400, 400, 400, 204, 404]);
  await sandbox.close();
});

it('lists the roles of the account that asks, and of no other', async () => {
  const sandbox = await startSandbox();
  sandbox.game.world.create({ account: '刘备', zoneId: VETERANS_ZONE, name: '玄德', sex: 0 });
  const rolesFor = async (account: string) => {
    // What else runs on this machine has cookies, too.
    const headers = { cookie: `my-account=%; account=${account}` };
    const list = await (await fetch(`${sandbox.url}resource/config/global/InsideListConfig.json`, { headers })).json();
    return list.message.server_list.flatMap(({ roles }: { roles: object }) => Object.keys(roles)).length;
  };
  const accounts = ['刘备', '曹操'].map(encodeURIComponent);
  expect(await Promise.all([...accounts, '%'].map(rolesFor))).toEqual([1, 0, 0]);
  await sandbox.close();
});

it('a page gets the server that its address names, where it found the page', async () => {
  const sandbox = await startSandbox();
  // Somebody forwards a port to this machine.
  const host = 'forwarded.test:9000';
  const headers = { host, referer: `http://${host}/?server=${VETERANS_ZONE}` };
  const [answer] = await once(get(`${sandbox.url}resource/config/global/InsideListConfig.json`, { headers }), 'response');
  const { message } = (await json(answer)) as typeof SERVER_LIST;
  expect(message.server_list).toMatchObject([{ zone_id: VETERANS_ZONE, ip: 'forwarded.test', port2: '9000' }]);
  await sandbox.close();
});
