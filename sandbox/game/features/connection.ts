import { dayOf } from '../Clock';
import type { ServerFeature } from '../ServerFeature';

/** The heartbeat and the server's clock. Operators move it on: `时刻 7 2059` leads to the next Sunday, 20:59. */
export const feature: ServerFeature = {
  wayIn: {
    10010: (session) => session.send(10010, { now: session.world.now() }),
    10012: (session) => session.send(10012, { now: session.world.now(), open_time: session.world.openedAt }),
  },
  words: {
    时刻({ world }, weekday, time = 0) {
      const minutes = time % 100;
      if (!(weekday >= 1 && weekday <= 7) || !(time >= 0 && time < 2400) || minutes > 59) return undefined;
      const now = new Date(world.now() * 1000);
      const goal = new Date(now);
      goal.setDate(goal.getDate() + ((weekday - goal.getDay() + 7) % 7));
      goal.setHours(Math.floor(time / 100), minutes, 0, 0);
      if (goal <= now) goal.setDate(goal.getDate() + 7);
      world.clock.moveTo(goal.getTime() / 1000);
      for (const player of world.players) player.send(10010, { now: world.now() });
      return `${goal.getMonth() + 1}月${goal.getDate()}日，开服第${dayOf(world.now()) - dayOf(world.openedAt) + 1}天`;
    },
  },
};
