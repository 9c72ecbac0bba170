/*
 * Checks that texts which have crossed the guild boss's screen do not stay in it as nodes. A clock
 * of its own drives the ticker second by second, a wrapped addChild counts the texts that enter,
 * and the nodes of the window are counted after 60 and after 600.
 */
import './texts';
import type { Node } from '../src/engine/display/Node';
import { Stage } from '../src/engine/display/Stage';
import { loader } from '../src/engine/resources/Loader';
import { ticker } from '../src/engine/time/Ticker';
import { GuildBossConst } from '../src/features/guildBoss/GuildBossConst';
import { GuildBossCtrl } from '../src/features/guildBoss/GuildBossCtrl';
import { GuildBossUi } from '../src/features/guildBoss/GuildBossUi';
import type { Ratio } from './ratio';

const SECOND = 1000;
const TEXTS = ['one', 'two', 'three'];

/**
 * Starts from 1 for the node itself, so a window with two leaves counts 3.
 */
const nodesIn = (node: Node): number => node.children.reduce((sum, child) => sum + nodesIn(child), 1);

/** What texts that have crossed the boss's screen leave there. */
export function crossingTexts(): Ratio[] {
  const { getRes, getResByUrl } = loader;
  const { now } = performance;
  // Taken off its object, now needs performance handed back as this.
  let time = now.call(performance);
  loader.getRes = () => undefined;
  loader.getResByUrl = () => {};
  performance.now = () => time;
  const window = new GuildBossUi();
  try {
    new Stage().addChild(window).resize(720, 1280);
    GuildBossCtrl.getInstance().sendEvent(GuildBossConst.SET_GUILD_BOSS_DAN_MU_LIST, TEXTS);
    let crossed = 0;
    const { danMuGroup } = window;
    // Bound before the replacement, so that the wrapper calls the real method and not itself.
    const addChild = danMuGroup.addChild.bind(danMuGroup);
    danMuGroup.addChild = (child) => {
      crossed++;
      return addChild(child);
    };
    const nodesAfter = (count: number) => {
      while (crossed < count) {
        time += SECOND;
        ticker.tick(SECOND);
      }
      return nodesIn(window);
    };
    // Has to come before the count at 600, because crossed is never reset and the second call goes
    // on from these 60.
    const few = nodesAfter(60);
    return [
      { name: "nodes of the boss's screen after 600 crossing texts, against 60", value: nodesAfter(600) / few, limit: 1.1 },
    ];
  } finally {
    window.onDestroy();
    window.destroy();
    Object.assign(loader, { getRes, getResByUrl });
    performance.now = now;
  }
}
