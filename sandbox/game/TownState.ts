import { EWQSAwardState } from '../../src/player/main/NCityConst';

/** What the town knows of a player. */
export class TownState {
  /** Today's gift for players from the app store. */
  storeGift = EWQSAwardState.notLink;
}
