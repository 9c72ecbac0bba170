import { reportError } from '../errors';
import { ticker } from '../time/Ticker';

/** A clip or a skeleton that runs. */
export interface Player {
  advance(elapsed: number): void;
}

const players = new Set<Player>();

function advanceAll(elapsed: number): void {
  for (const player of players) {
    try {
      player.advance(elapsed);
    } catch (error) {
      reportError(error, 'an animation');
    }
  }
  if (!players.size) ticker.remove(advanceAll);
}

export function startPlaying(player: Player): void {
  if (!players.size) ticker.add(advanceAll);
  players.add(player);
}

export function stopPlaying(player: Player): void {
  players.delete(player);
}
