/*
 * Runs chat texts through the message parser and the markup parser in turn, and compares the
 * resulting runs with what a reader should see. A table covers the server's texts, and a separate
 * case covers a player's own words.
 */
import { expect, it } from 'vitest';
import { catalogue, useGame } from '../../../test/game';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { MessageParser } from './MessageParser';

// Colour 4 shows as #da720d, while colour 0 counts as white and is left uncoloured.
useGame({ item_data: catalogue({ 1001: { name: '虎符', color: 4 }, 1002: { name: '米', color: 0 } }) });

/** What a player sees, links and colours included. */
const shown = (text: string) =>
  HtmlUtil.parser(MessageParser.OneMethod(text).showString).map((run) => `${run.colour ?? ''}|${run.link ?? ''}|${run.text}`);

// Each run reads colour|link|text, with blanks for what it lacks. In the handle_1 row the last
// field, 900, moves into the link behind the handle, and toString checks that inherited property
// names don't pass for tags.
it.each([
  ['no token', '一, 二 {} {三', ['||一, 二 {} {三']],
  [
    'coloured words between plain ones',
    '恭喜{str_1,赵云,#ff0000}，{role_1,1,2,张飞,4,5,6,#00ff00}！',
    ['||恭喜', '#ff0000||赵云', '||，', '#00ff00||张飞', '||！'],
  ],
  ['a link', '{open_1,3,去看看,#177a06}', ['#177a06|open_1,3|去看看']],
  ['a link with an argument', '{handle_1,1,申请加入,#177a06,900}', ['#177a06|handle_1,1,900|申请加入']],
  [
    'a shared hero',
    '{hero_share,77,关羽,release,2}',
    ['||大家看看我这个', '#177a06|hero_share,77,release,2|[关羽]', '||如何？点击英雄名查看'],
  ],
  [
    'a fight on the tower',
    '{share_running,云,30,5}',
    ['||过关斩将通关录像分享', '#177a06|share_running,5|[云 VS 试练塔30层]', '||点击可观看'],
  ],
  ['goods', '{item_5,1001,3}{item_show,9,1001}', ['#da720d||虎符', '||x3', '#da720d|item_show,1001|[虎符]']],
  ['plain goods on any ground', '{item_5,1002,3}', ['||米x3']],
  ['an unknown tag', '{toString,1}{dance,2}', ['||toStringdance']],
  ['too few fields', '{open_1}a', ['||a']],
  ['markup in a name', '{str_1,<b>云</b>,#ff0000}', ['#ff0000||<b>云</b>']],
])('writes out %s', (_, text, expected) => expect(shown(text)).toEqual(expected));

it('keeps what a player types from becoming markup or another link', () => {
  // The token's first field tries to close the link's quote and start a second href.
  const typed = "</font><a href='event:open_1,3'>a</a> & {hero_share,1' href='event:handle_1,关羽,p,2}";
  const runs = HtmlUtil.parser(MessageParser.OneMethod(typed, true).showString);
  expect(runs.map(({ text }) => text).join('')).toBe(
    "</font><a href='event:open_1,3'>a</a> & 大家看看我这个[关羽]如何？点击英雄名查看",
  );
  // One link is left: its quotes are dropped, so the forged href is mere text inside it.
  expect(runs.flatMap(({ link }) => link ?? [])).toEqual(['hero_share,1 href=event:handle_1,p,2']);
});
