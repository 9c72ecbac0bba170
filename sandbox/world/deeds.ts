import type { EAchieveType } from '../../src/player/goals/EAchieveType';

/** What goals count beside the kinds that the client knows. */
export enum EDeed {
  /** Draws in the tavern. */
  draws = 101,
  /** Floors of the tower that were tried or swept. */
  floors = 102,
  /** Endless trials that were begun. */
  trials = 103,
  /** Aid given in the guild. */
  aids = 104,
  expeditionWins = 105,
  /** Purchases in the bazaar. */
  bargains = 106,
  /** Points for burnt ships, more on harder rivers. */
  expeditionPoints = 107,
  /** Layers of the tomb that were left through their portal. */
  layers = 108,
  /** The stars of a hero who came or was raised. */
  stars = 109,
  /** Draws in festivals. */
  festivalHeroes = 111,
  festivalKits = 112,
  festivalArtifacts = 113,
  /** Runs of the dungeons for coins and for experience. */
  coinDungeons = 114,
  expDungeons = 115,
  arenaWins = 116,
  /** The highest stage of the expedition, by its three difficulties. */
  expeditionStage = 117,
  /** Pieces that came to the player, by their colour. */
  equipment = 120,
  silkBags = 130,
  /** Heroes who were raised to these stars; and the festivals' new hero. */
  raised = 140,
  newHeroRaised = 160,
  /** Heroes who were made of fragments or raised to another star. */
  fusions = 180,
  /** Stars that heroes were raised by. */
  rises = 181,
}

export type DeedKind = EAchieveType | EDeed;
