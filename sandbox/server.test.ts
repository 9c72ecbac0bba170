import { expect, it } from 'vitest';
import { startSandbox } from './server';

it('lives on when somebody sends what nobody can read', async () => {
  const sandbox = await startSandbox({ platform: 'vantor' });
  const answerTo = async (path: string, body?: string) =>
    (await fetch(sandbox.url + path, body ? { method: 'POST', body } : {})).status;
  expect([
    await answerTo('index.php/server/lists'),
    await answerTo('api.php/pf/quorvel/login', '{'),
    await answerTo('shell', 'nonsense'),
    await answerTo('%'),
  ]).toEqual([400, 400, 400, 404]);
  await sandbox.close();
});
