import { expect, it } from 'vitest';
import type { HeadlessClient } from '../../sandbox/game/HeadlessClient';
import type { World } from '../../sandbox/game/World';
import { ENTRANCES, FRAME } from '../../test/entrances';
import { playOnSlowLine } from '../../test/slowLine';
import { useTime } from '../../test/time';
import { tap } from '../../test/views';
import { useWholeClient } from '../../test/wholeClient';
import { ViewConst } from '../core/views/ViewConst';
import { ViewMgr } from '../core/views/ViewMgr';
import type { Node } from '../engine/display/Node';
import { Label } from '../engine/ui/Label';
import { Picture } from '../engine/ui/Picture';
import { Scroller } from '../engine/ui/Scroller';

const stage = useWholeClient();
const pass = useTime();
const views = ViewMgr.getInstance();

/** What is tapped in some windows before the line breaks. */
const CHOICES: Readonly<Record<string, readonly string[]>> = {
  [ViewConst.friendSystemUi]: ['shanchuBtn'],
  [ViewConst.sevenLoginUi]: ['card3'],
  [ViewConst.guildWarSceneUi]: ['upBtn1'],
};

const within = (node: Node): Node[] => (node.visible ? [node, ...node.children.flatMap(within)] : []);
const partOf = (view: Node, id: string): Node | undefined =>
  within(view).flatMap((node) => (node.name === id ? node : (Reflect.get(node, id) as Node | undefined)) ?? [])[0];

/** What windows show, but for numbers, which tell how time passes; and where their lists stand. */
const seen = () =>
  [...views.openViews]
    .filter(([id, view]) => !FRAME.has(id) && view.visible)
    .map(([id, view]) => {
      const nodes = within(view);
      const places = nodes.flatMap((node) => (node instanceof Scroller ? [`${node.scrollH}/${node.scrollV}`] : []));
      const words = nodes.flatMap((node) => (node instanceof Label ? node.text.replace(/\d\S*/g, '') || [] : []));
      const pictures = nodes.flatMap((node) => (node instanceof Picture && typeof node.source === 'string' ? [node.source] : []));
      return [id, places.join(' '), words.join(' '), pictures.join(' ')];
    });

/** On a day of the first week at noon, when most windows have something to show; the first guild that agrees has him. */
function prepare(server: HeadlessClient, world: World): void {
  const say = (word: string, ...values: number[]) => world.features.words.get(word)!(server.player, ...values);
  say('首周', 4);
  say('时刻', 1, 1200);
  for (const { guild_id: id } of server.answer(18006, {}).guild_list) server.ask(18004, { id });
}

it('whoever comes back after a lost connection finds every window as he left it', async () => {
  const { play, cut } = await playOnSlowLine(pass, { way: 0, prepare });
  const settle = (time = 1200) => {
    play(time);
    stage.validateNow();
  };
  const changed: object[] = [];
  for (const [name, enter] of ENTRANCES) {
    views.closeExceptMainView();
    views.closeView(ViewConst.aletNormalUi);
    enter();
    settle();
    for (const [id, view] of views.openViews) {
      for (const part of CHOICES[id] ?? []) tap(partOf(view, part)!);
      settle();
      for (const node of within(view)) {
        if (node instanceof Scroller && !FRAME.has(id)) node.scrollV = Math.floor(node.maxScrollV / 2);
      }
    }
    settle();
    const before = seen();
    cut();
    // All features ask one after the other.
    settle(6000);
    const after = seen();
    if (JSON.stringify(before) !== JSON.stringify(after)) changed.push({ name, before, after });
    // Pictures that load ahead take their turns.
    await new Promise(setImmediate);
  }
  expect(changed).toEqual([]);
});
