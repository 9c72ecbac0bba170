import { NEWCOMERS_ZONE } from '../../world/servers';
import { nextWeekday } from '../Clock';
import type { ServerFeature } from '../ServerFeature';

/** The heartbeat and the server's clock. Operators move it on: `时刻 7 2059` leads to the next Sunday, 20:59. */
export const feature: ServerFeature = {
  wayIn: {
    10010: (session) => session.send(10010, { now: session.world.now() }),
    10012(session) {
      const { login, world } = session;
      session.send(10012, { now: world.now(), open_time: world.openedAt(login?.zoneId ?? NEWCOMERS_ZONE) });
    },
  },
  words: {
    时刻({ world, role }, weekday, time = 0) {
      const minutes = time % 100;
      if (!(weekday >= 1 && weekday <= 7) || !(time >= 0 && time < 2400) || minutes > 59) return undefined;
      const goal = nextWeekday(world.now(), weekday % 7, Math.floor(time / 100), minutes);
      world.moveTo(goal);
      const date = new Date(goal * 1000);
      return `${date.getMonth() + 1}月${date.getDate()}日，开服第${world.dayOn(role.zone_id)}天`;
    },
  },
};
