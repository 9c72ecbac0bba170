import type { ServerFeature } from '../ServerFeature';

/** Operators' commands. Everybody here may give them: the sandbox has no other operators. */
export const feature: ServerFeature = {
  replies: {
    10110(player, { cmd }) {
      const [word, ...numbers] = cmd.trim().split(/\s+/);
      const values = numbers.map(Number);
      const command = values.every(Number.isSafeInteger) ? player.world.features.words.get(word) : undefined;
      player.send(10110, { msg: command?.(player, ...values) ?? '没有这个指令' });
    },
  },
};
