import { reportError } from '../errors';
import { ticker } from '../time/Ticker';

/** A clip or a skeleton that runs. */
export interface Player {
  advance(elapsed: number): void;
}

/** One that has stopped leaves a gap until the end of the frame. */
let players: (Player | undefined)[] = [];
let gaps = false;

/** Runs in every frame: a loop by index leaves no garbage behind. */
function advanceAll(elapsed: number): void {
  for (let i = 0; i < players.length; i++) {
    try {
      players[i]?.advance(elapsed);
    } catch (error) {
      reportError(error, 'an animation');
    }
  }
  if (gaps) players = players.filter((player) => player !== undefined);
  gaps = false;
  if (!players.length) ticker.remove(advanceAll);
}

export function startPlaying(player: Player): void {
  if (players.includes(player)) return;
  if (!players.length) ticker.add(advanceAll);
  players.push(player);
}

export function stopPlaying(player: Player): void {
  const at = players.indexOf(player);
  if (at < 0) return;
  players[at] = undefined;
  gaps = true;
}
