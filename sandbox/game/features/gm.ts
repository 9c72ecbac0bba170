import type { ServerFeature } from '../ServerFeature';

/** Operators' commands. Everybody here may give them: the sandbox has no other operators. */
export const feature: ServerFeature = {
  replies: {
    10110(session, { cmd }) {
      const [word, ...numbers] = cmd.trim().split(/\s+/);
      const command = session.server.features.words.get(word);
      session.send(10110, { msg: command?.(session, ...numbers.map(Number)) ?? '没有这个指令' });
    },
  },
};
