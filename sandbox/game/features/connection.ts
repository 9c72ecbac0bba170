import type { ServerFeature } from '../ServerFeature';

/** The heartbeat and the server's clock. */
export const feature: ServerFeature = {
  wayIn: {
    10010: (session) => session.send(10010, { now: session.world.now() }),
    10012: (session) => session.send(10012, { now: session.world.now(), open_time: session.world.openedAt }),
  },
};
