import type { SeenHero } from '../trial/lending';
import { partOf, type Player } from '../../Player';
import type { Slab } from './Layer';
import { Round } from './Round';

/** A round begins so far above the deepest layer. */
export const STEPS_BACK = 7;
/** How deep the sample player has been. */
const FAMOUS_DEPTH = 25;
/** What each round adds. */
const SUPPLIES = { life: 3, soul: 1, tokens: 1 };

/** How deep a player has ever been, what he has, and the round. */
export class Tomb {
  deepest: number;
  readonly potions = { life: 0, soul: 0 };
  tokens = 0;
  isSkipping = false;
  round!: Round;
  /** The team as it was chosen: who has left the player since is shown so. */
  chosen: SeenHero[] = [];

  constructor(private readonly player: Player) {
    this.deepest = player.isNewcomer ? 1 : FAMOUS_DEPTH;
    this.begin();
  }

  begin(depth = Math.max(this.deepest - STEPS_BACK, 1)): void {
    this.potions.life += SUPPLIES.life;
    this.potions.soul += SUPPLIES.soul;
    this.tokens += SUPPLIES.tokens;
    this.chosen = [];
    this.round = new Round(depth, () => this.player.chance('tomb'));
  }
}

export const tombOf = partOf((player) => new Tomb(player));

export const suppliesOf = ({ potions, tokens, round: { usesLeft } }: Tomb) => ({
  life_potion: potions.life,
  soul_potion: potions.soul,
  call_shop: tokens,
  left_life_potion: usesLeft.life,
  left_soul_potion: usesLeft.soul,
});

/** What helps in the tomb has become more or less. */
export function supply(player: Player, add: (tomb: Tomb) => void): void {
  const tomb = tombOf(player);
  add(tomb);
  player.send(11086, suppliesOf(tomb));
}

/** Nothing is left there, and the client hears it. */
export function finish(player: Player, ...slabs: readonly Slab[]): void {
  for (const slab of slabs) slab.isDone = true;
  const { layer } = tombOf(player).round;
  player.send(11064, { grid_list: slabs.map((slab) => layer.tell(slab)) });
}
