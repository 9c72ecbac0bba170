import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import type { dailyDungeonType, IFairylandCopyType } from './DailyDungeonConst';
import {
  type DungeonBaseConfig,
  type DungeonTable,
  type DungeonTypeConfig,
  dungeonData,
  type FairylandTable,
  fairylandData,
  type SecretAreaConfig,
  type SecretAreaRankConfig,
} from './dungeonTables';

/** Knows the dungeons' stages, tries and prices, and tells the windows of changes. */
export class DailyDungeonModel extends ModelBase {
  private readonly stages = new Map<dailyDungeonType, readonly DungeonBaseConfig[]>();

  private get dungeons(): DungeonTable | undefined {
    return ResMgr.getInstance().getTable(dungeonData);
  }

  private get areas(): FairylandTable | undefined {
    return ResMgr.getInstance().getTable(fairylandData);
  }

  getDataByCopyId(id: number): DungeonBaseConfig | null {
    return this.dungeons?.baseConfig[id] ?? null;
  }

  /** All stages of a kind, from the first to the last. */
  stagesOf(kind: dailyDungeonType): readonly DungeonBaseConfig[] {
    let stages = this.stages.get(kind);
    if (!stages?.length) {
      stages = Object.values(this.dungeons?.baseConfig ?? {})
        .filter(({ type }) => type === kind)
        .sort((a, b) => a.id - b.id);
      this.stages.set(kind, stages);
    }
    return stages;
  }

  getTypeConfig(kind: dailyDungeonType): DungeonTypeConfig | undefined {
    return this.dungeons?.typeConfig[kind];
  }

  /** Of the day's purchase with this number; beyond the last price that one stays. */
  priceOf(kind: dailyDungeonType, purchase: number): number {
    const rows = Object.values(this.dungeons?.costConfig ?? {}).filter(({ type }) => type === kind);
    const row = rows.find(({ min_count, max_count }) => purchase >= min_count && purchase <= max_count) ?? rows.at(-1);
    return row?.gold ?? 0;
  }

  getShowDataByCopyType(area: IFairylandCopyType): SecretAreaConfig | undefined {
    return this.areas?.secretArea[area];
  }

  getFairylandAward(): readonly SecretAreaRankConfig[] {
    return Object.values(this.areas?.secretAreaRank ?? {});
  }
}
