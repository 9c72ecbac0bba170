import type { AwardList } from '../../common/tables/playerTables';
import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import { arenaData, type ArenaTable, type PlaceRewardRow } from './arenaTables';

type Bands = Record<string, PlaceRewardRow> | undefined;

/** Bands count from 1; what comes behind a gap is out of reach. */
function bandsOf(bands: Bands): PlaceRewardRow[] {
  const rows: PlaceRewardRow[] = [];
  for (let row = bands?.[1]; row; row = bands?.[rows.length + 1]) rows.push(row);
  return rows;
}

const awardAt = (bands: Bands, place: number): AwardList | undefined =>
  bandsOf(bands).find(({ low, up }) => low <= place && place <= up)?.award;

/** Knows what places and challenges bring, and tells the arena's windows of changes. */
export class ArenaModel extends ModelBase {
  private get table(): ArenaTable | undefined {
    return ResMgr.getInstance().getTable(arenaData);
  }

  getQueueAwardData(band: number): PlaceRewardRow | undefined {
    return this.table?.rankreward[band];
  }

  getQueueAwardsByQueue(place: number): AwardList | undefined {
    return awardAt(this.table?.rankreward, place);
  }

  getSeasonAwardData(band: number): PlaceRewardRow | undefined {
    return this.table?.seasonreward[band];
  }

  getSeasonAwardsByQueue(place: number): AwardList | undefined {
    return awardAt(this.table?.seasonreward, place);
  }

  /** All bands of the evenings' rewards, or of the season's. */
  bands(isDaily: boolean): PlaceRewardRow[] {
    return bandsOf(isDaily ? this.table?.rankreward : this.table?.seasonreward);
  }

  /** By the challenges that open the chest. */
  getBoxAwardData(challenges: number): ArenaTable['targetreward'][string] | undefined {
    return this.table?.targetreward[challenges];
  }
}
