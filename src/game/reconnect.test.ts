import { expect, it } from 'vitest';
import { calendars } from '../../sandbox/game/features/welfare';
import type { HeadlessClient } from '../../sandbox/game/HeadlessClient';
import type { World } from '../../sandbox/game/World';
import { ENTRANCES, FRAME } from '../../test/entrances';
import { playOnSlowLine } from '../../test/slowLine';
import { useTime } from '../../test/time';
import { partOf, tap, within } from '../../test/views';
import { useWholeClient } from '../../test/wholeClient';
import { ViewConst } from '../core/views/ViewConst';
import { ViewMgr } from '../core/views/ViewMgr';
import { Label } from '../engine/ui/Label';
import { Picture } from '../engine/ui/Picture';
import { Scroller } from '../engine/ui/Scroller';
import { TextInput } from '../engine/ui/TextInput';
import { activityIds } from '../features/activities/DesenoActivityConst';
import { Positions } from '../features/guild/GuildConst';
import { GuildCtrl } from '../features/guild/GuildCtrl';
import { CityCtrl } from '../features/mainscreen/city/CityCtrl';
import { EActivityId } from '../player/main/NCityConst';

const stage = useWholeClient();
const pass = useTime();
const views = ViewMgr.getInstance();

/** What is tapped in some windows before the line breaks. */
const CHOICES: Readonly<Record<string, readonly string[]>> = {
  [ViewConst.friendSystemUi]: ['shanchuBtn'],
  [ViewConst.sevenLoginUi]: ['card3'],
  [ViewConst.guildWarSceneUi]: ['upBtn1'],
};

/** What a guild's leader taps in its hall, one after the other, before the line breaks. */
const LEADING: readonly (readonly string[])[] = [
  ['changeNoticeBtn'],
  ['changeNameBtn'],
  ['joinSettingBtn', 'typeRightBtn', 'levRightBtn'],
  ['recruitBtn'],
  ['approveBtn'],
  ['manageBtn', 'setBtn1'],
  ['exitBtn'],
];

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

/** On a day of the first week at noon, when most windows have something to show; he leads the first guild that agrees. */
function prepare(server: HeadlessClient, world: World): void {
  const say = (word: string, ...values: number[]) => world.features.words.get(word)!(server.player, ...values);
  say('首周', 4);
  say('时刻', 1, 1200);
  for (const { guild_id: id } of server.answer(18006, {}).guild_list) server.ask(18004, { id });
  say('职位', Positions.Leader);
  // The calendar has run on to its last rows.
  calendars(server.player).days = 25;
}

async function enterGame() {
  const { play, cut } = await playOnSlowLine(pass, { way: 0, prepare });
  const settle = (time = 1200) => {
    play(time);
    stage.validateNow();
  };
  const open = (enter: () => void) => {
    views.closeExceptMainView();
    views.closeView(ViewConst.aletNormalUi);
    enter();
    settle();
  };
  /** What the player sees, and what he sees after the line has broken, if that is something else. */
  const changes = async (name: string): Promise<object[]> => {
    settle();
    const before = seen();
    cut();
    // All features ask one after the other.
    settle(6000);
    const after = seen();
    // Pictures that load ahead take their turns.
    await new Promise(setImmediate);
    return JSON.stringify(before) === JSON.stringify(after) ? [] : [{ name, before, after }];
  };
  return { settle, open, changes };
}

it('whoever comes back after a lost connection finds every window as he left it', async () => {
  const { settle, open, changes } = await enterGame();
  const changed: object[] = [];
  for (const [name, enter] of ENTRANCES) {
    open(enter);
    for (const [id, view] of views.openViews) {
      for (const part of CHOICES[id] ?? []) tap(partOf(view, part)!);
      settle();
      for (const node of within(view)) {
        if (node instanceof Scroller && !FRAME.has(id)) node.scrollV = Math.floor(node.maxScrollV / 2);
      }
    }
    changed.push(...(await changes(name)));
  }
  expect(changed).toEqual([]);
});

it("a guild's leader finds his dialogs with all that he has written and chosen", async () => {
  const { settle, open, changes } = await enterGame();
  const changed: object[] = [];
  for (const taps of LEADING) {
    open(() => GuildCtrl.getInstance().openGuildInfoUi());
    for (const part of taps) {
      tap([...views.openViews.values()].reverse().flatMap((view) => partOf(view, part) ?? [])[0]);
      settle();
    }
    const inputs = [...views.openViews.values()].flatMap(within).filter((node) => node instanceof TextInput);
    for (const input of inputs) input.text = '同心';
    changed.push(...(await changes(taps.join())));
  }
  expect(changed).toEqual([]);
});

it('a festival that ends while the line is broken leaves the town to the next one', async () => {
  let begin = (_festival: number) => {};
  const { play, cut, server } = await playOnSlowLine(pass, {
    way: 0,
    prepare({ player }, world) {
      player.role.lev = 80;
      begin = (festival) => void world.features.words.get('节日')!(player, festival);
      begin(1);
      // Its merchants come on its last day.
      world.features.words.get('活动')!(player, activityIds.activity_id2701, 1);
    },
  });
  const festivals = () =>
    [EActivityId.singDrinking, EActivityId.jingShop, EActivityId.zhongqiuActivity].map((icon) =>
      CityCtrl.getInstance().isHasShow(icon),
    );
  const before = festivals();
  begin(2);
  server.heard();
  cut();
  play(6000);
  expect([before, festivals()]).toEqual([
    [true, true, false],
    [false, false, true],
  ]);
});
