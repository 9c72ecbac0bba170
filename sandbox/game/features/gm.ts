import type { ServerFeature } from '../ServerFeature';

/** Operators' commands. Everybody here may give them: the sandbox has no other operators. */
export const feature: ServerFeature = {
  replies: {
    10110(player, { cmd }) {
      const [word, ...numbers] = cmd.trim().split(/\s+/);
      const command = player.session!.server.features.words.get(word);
      player.send(10110, { msg: command?.(player, ...numbers.map(Number)) ?? '没有这个指令' });
    },
  },
};
