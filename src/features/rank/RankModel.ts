import { ModelBase } from '../../core/ModelBase';
import { RankConst, RankType } from './RankConst';
import type { RankData } from './rankMessages';

/** Rankings of all servers together. */
const CROSS_RANKS: readonly RankType[] = [RankType.kfHeroTop, RankType.kfGodAnimal];
/** Nobody is worshipped there, whatever the server says. */
const WITHOUT_WORSHIP: readonly RankType[] = [
  RankType.arena,
  RankType.taxes,
  RankType.warlords,
  RankType.quick,
  RankType.expedition,
  RankType.travel,
  RankType.propitious,
  RankType.adventure,
  RankType.fairyland,
];

const canWorship = ({ type, list, is_worship }: RankData): boolean =>
  list.length > 0 && is_worship === 0 && !WITHOUT_WORSHIP.includes(type);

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

  /** The first one of this ranking can still be worshipped today; without a type, of any. */
  getRedStatus(type?: RankType): boolean {
    return this.worshipWaits((one) => type === undefined || one === type);
  }

  getThisServerRed(): boolean {
    return this.worshipWaits((type) => !CROSS_RANKS.includes(type));
  }

  getCrossServerRed(): boolean {
    return this.worshipWaits((type) => CROSS_RANKS.includes(type));
  }

  private worshipWaits(isMeant: (type: RankType) => boolean): boolean {
    return [...this.rankDataDic.values()].some((page) => isMeant(page.type) && canWorship(page));
  }

  /** Rankings where nobody was left to be worshipped when they were last told, or nobody had a place yet. */
  get exhausted(): readonly RankData[] {
    return [...this.rankDataDic.values()].filter((page) => !canWorship(page) && !WITHOUT_WORSHIP.includes(page.type));
  }

  clear(): void {
    this.rankDataDic.clear();
  }
}
