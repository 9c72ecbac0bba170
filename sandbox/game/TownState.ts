import { EWQSAwardState } from '../../src/mainscreen/city/NCityConst';

/** What the town knows of a player. */
export class TownState {
  /** Today's gift for players from the app store. */
  storeGift = EWQSAwardState.notLink;
}
