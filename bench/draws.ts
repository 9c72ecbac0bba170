/*
 * Checks that draws leave no nodes, tweens or timers behind, first in a hero show and then on the
 * page of silk bags. Time is simulated: the ticker moves on in frames of 50 ms while
 * performance.now returns the same clock. Both parts share one stage, and the sum of the three
 * counts is compared between an early and a late moment.
 */
import './texts';
// Before its parts, which know each other.
import '../src/features/activities/feature';
import type { Node } from '../src/engine/display/Node';
import { Stage } from '../src/engine/display/Stage';
import { loader } from '../src/engine/resources/Loader';
import { ticker } from '../src/engine/time/Ticker';
import { tweenCount } from '../src/engine/time/Tween';
import { activityIds } from '../src/features/activities/DesenoActivityConst';
import { SwingGiftEffectNewUi } from '../src/features/activities/festivals/draws/heroShows';
import { MidAutumnActivityPage3 } from '../src/features/activities/festivals/draws/kitPages';
import { MidAutumnActivityConst } from '../src/features/activities/festivals/MidAutumnActivityConst';
import { MidAutumnActivityCtrl } from '../src/features/activities/festivals/MidAutumnActivityCtrl';
import { RecruitCtrl } from '../src/features/recruit/RecruitCtrl';
import { int64 } from '../src/net/int64';
import { playDrawShow } from '../src/player/draws/drawShow';
import { HEROES } from '../sandbox/world/heroes';
import { contentOf } from '../sandbox/world/tables';
import type { Ratio } from './ratio';

const DRAWS = 20;
const FRAME = 50;
/** Nobody steps forward: cards and lights alone. */
const TEN = HEROES.filter(({ star }) => star === 3)
  .slice(0, 10)
  .map(({ id }) => ({ base_id: id }));
const SHOW_TIME = 6000;
const CHEST_TIME = 2000;

const stage = new Stage();
const countNodes = (node: Node): number => node.children.reduce((sum, child) => sum + countNodes(child), 1);
/**
 * One sum for nodes, tweens and ticker entries, so that a movement or timer left running shows
 * even when its node has gone from the tree.
 */
const left = () => countNodes(stage) + tweenCount() + ticker.size;

/** What draws leave behind: nodes, movements and timers. */
export function draws(): Ratio[] {
  const { getRes, getResByUrl, getResAsync } = loader;
  const { now } = performance;
  const tables = new Map<string, object>();
  // Tables are read when first asked for and then kept: hero_data_json leads to
  // contentOf('hero_data'). Names without _json get undefined.
  const tableOf = (name: string) =>
    !name.endsWith('_json') ? undefined : (tables.get(name) ?? tables.set(name, contentOf(name.replace(/_json$/, ''))).get(name));
  let time = now.call(performance);
  const pass = (duration: number) => {
    // Goes in whole frames until the time is reached: a show of 6,000 takes 120 of them.
    for (const end = time + duration; time < end;) {
      time += FRAME;
      ticker.tick(FRAME);
      stage.validateNow();
    }
  };
  Object.assign(loader, { getRes: tableOf, getResByUrl() {}, getResAsync() {} });
  performance.now = () => time;
  try {
    pass(FRAME);
    const before = left();
    const show = stage.addChild(new SwingGiftEffectNewUi());
    show.resize(720, 1280);
    for (let i = 0; i < DRAWS; i++) {
      playDrawShow(RecruitCtrl.getInstance(), TEN);
      pass(SHOW_TIME);
    }
    // Counted while the show still stands. Unless this is more than before, the comparison below
    // would pass without having tested anything.
    const shown = left();
    show.onDestroy();
    show.destroy();
    pass(FRAME);
    const after = left();
    if (shown <= before) throw new Error('nothing was shown');

    const kits = MidAutumnActivityCtrl.getInstance().getCurlModel();
    const page = stage.addChild(new MidAutumnActivityPage3());
    page.resize(720, 1280);
    // In seconds and from the real clock, which is not stubbed here, unlike performance.now; the
    // end lies a day ahead.
    const end_time = Math.floor(Date.now() / 1000) + 86_400;
    const draw = {
      left_free_times: 0,
      next_free_time: end_time,
      left_red_times: 80,
      left_orange_times: 20,
      cur_stage: 0,
      stage_list: [],
    };
    kits.scmd19055Handler({
      activity_id: activityIds.activity_id2001,
      unique_id: 1_008_001,
      status: 1,
      start_time: 0,
      end_time,
      record_id: new int64(),
      ...draw,
    });
    const open = () => {
      kits.scmd19056Handler({ res: 1, msg: '', item_list: [], ...draw });
      MidAutumnActivityCtrl.getInstance().sendEvent(MidAutumnActivityConst.SCMD_19056);
      pass(CHEST_TIME);
      return left();
    };
    const first = open();
    // With first as draw 1, this makes draws 2 to 19, and the open() in the result is the 20th.
    for (let i = 2; i < DRAWS; i++) open();
    return [
      { name: `nodes and movements after a show of ${DRAWS} draws, against before it`, value: after / before, limit: 1 },
      { name: `those of the silk bags’ page after ${DRAWS} draws, against one`, value: open() / first, limit: 1 },
    ];
  } finally {
    Object.assign(loader, { getRes, getResByUrl, getResAsync });
    performance.now = now;
  }
}
