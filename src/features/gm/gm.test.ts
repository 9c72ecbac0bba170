/*
 * Checks which commands GmCtrl sends on and which it handles in the client, and when a chat text
 * opens the command window.
 */
import { expect, it, vi } from 'vitest';
import { useGame } from '../../../test/game';
import { usePlatform } from '../../../test/platform';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { MainCtrl } from '../../player/main/MainCtrl';
import { GmCtrl } from './GmCtrl';

const gm = GmCtrl.getInstance();
const log = useGame({});
const { start } = usePlatform();

it.each([
  ['mt', 'sent'],
  ['yx', 'sent'],
  ['addgold 5', 'sent'],
  ['mt 205010;1;2;2', ['hgModelTest']],
  ['yx 205010', [205010]],
])('takes the command "%s" to where it belongs: %s', (command, expected) => {
  // Replaced so that the hero's id is recorded without a preview being shown.
  const presented = vi.spyOn(HeroCtrl.getInstance(), 'showPreviewList').mockImplementation(() => {});
  gm.send10110Msg(command);
  const isSent = expected === 'sent';
  expect(log.sent).toEqual(isSent ? [[10110, { cmd: command }]] : []);
  // The calls nest the id in a list of arguments and in the list passed, which flat(2) undoes.
  expect([...log.opened, ...presented.mock.calls.flat(2)]).toEqual(isSent ? [] : expected);
});

it('opens for the word in the settings alone, and for no word when there is none', () => {
  start('inside');
  // Three texts go in and one window is logged, so two of them open nothing.
  for (const text of ['a word', '', 'word']) MainCtrl.getInstance().sendTalkChat(text);
  expect(log.opened).toEqual(['GmUi']);
});
