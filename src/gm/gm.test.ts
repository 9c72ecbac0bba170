import { expect, it } from 'vitest';
import { useGame } from '../../test/game';
import { usePlatform } from '../../test/platform';
import { MainCtrl } from '../player/main/MainCtrl';
import { GmCtrl } from './GmCtrl';

const gm = GmCtrl.getInstance();
const log = useGame({});
const { start } = usePlatform();

it.each([
  ['mt', true],
  ['addgold 5', true],
  ['mt 205010;1;2;2', false],
])('takes the command "%s" to the server: %s', (command, isSent) => {
  gm.send10110Msg(command);
  expect(log.sent).toEqual(isSent ? [[10110, { cmd: command }]] : []);
  expect(log.opened).toEqual(isSent ? [] : ['hgModelTest']);
});

it('opens for the word in the settings alone, and for no word when there is none', () => {
  start('inside');
  for (const text of ['a word', '', 'word']) MainCtrl.getInstance().sendTalkChat(text);
  expect(log.opened).toEqual(['GmUi']);
});
