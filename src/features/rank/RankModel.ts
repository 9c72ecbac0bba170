import { ModelBase } from '../../core/ModelBase';
import { RankConst, type RankType } from './RankConst';
import type { RankData } from './rankMessages';

/** Keeps the last page of each ranking. */
export class RankModel extends ModelBase {
  private readonly rankDataDic = new Map<RankType, RankData>();

  getRankDataByType(type: RankType): RankData | undefined {
    return this.rankDataDic.get(type);
  }

  scmd15001Handler(page: RankData): void {
    this.rankDataDic.set(page.type, page);
    this.sendEvent(RankConst.SCMD_15001_HANDLER, page);
  }

  clear(): void {
    this.rankDataDic.clear();
  }
}
