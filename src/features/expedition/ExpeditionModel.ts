import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import type { Received } from '../../net/received';
import { EPrayer, ExpeditionConst } from './ExpeditionConst';
import type { ExpeditionGuard, ExpeditionInfo, WoundedHero } from './expeditionRecords';
import {
  type ExpeditionBoxRow,
  type ExpeditionDiffRow,
  type ExpeditionStageRow,
  type ExpeditionTable,
  expeditionData,
} from './expeditionTables';

/** What the client knows of the day's expedition. */
export class ExpeditionModel extends ModelBase {
  scmd11041_data: ExpeditionInfo | undefined;
  private readonly prayers = new Map<EPrayer, WoundedHero[]>();

  private rows<Key extends keyof ExpeditionTable>(section: Key): ExpeditionTable[Key][string][] {
    return Object.values(ResMgr.getInstance().getTable(expeditionData)?.[section] ?? {}) as ExpeditionTable[Key][string][];
  }

  /** Today's stages, the last one first. */
  get stages(): ExpeditionStageRow[] {
    const ofToday = this.rows('2').filter(({ diff }) => diff === this.scmd11041_data?.cur_diff);
    return ofToday.sort((a, b) => b.key - a.key);
  }

  getStage(stage: number): ExpeditionStageRow | undefined {
    return this.stages.find(({ id }) => id === stage);
  }

  getBox(stage: number): ExpeditionBoxRow | undefined {
    return this.rows('3').find(({ diff, id }) => diff === this.scmd11041_data?.cur_diff && id === stage);
  }

  getExpeditionDiffConfigByDiff(difficulty: number): ExpeditionDiffRow | undefined {
    return this.rows('5').find(({ diff }) => diff === difficulty);
  }

  /** Who holds the ship of a stage. */
  getGuard(stage: number): ExpeditionGuard | undefined {
    return this.scmd11041_data?.guard_list.find(({ id }) => id === stage);
  }

  isBeaten(stage: number): boolean {
    return this.getGuard(stage)?.is_fin === 1;
  }

  isBoxOpen(stage: number): boolean {
    return this.scmd11041_data?.reward_guard_ids.some(({ id }) => id === stage) ?? false;
  }

  /** How often a blessing lies on the next fight. */
  stacksOf(blessing: number): number {
    return this.scmd11041_data?.bless_buffs.find(({ id }) => id === blessing)?.num ?? 0;
  }

  /** Heroes for whom the player can pray so. */
  heroesFor(prayer: EPrayer): readonly WoundedHero[] {
    return this.prayers.get(prayer) ?? [];
  }

  scmd11041Handler(info: ExpeditionInfo): void {
    this.scmd11041_data = info;
    this.sendEvent(ExpeditionConst.SCMD_11041);
    // The day's record holds them, too.
    this.sendEvent(ExpeditionConst.SCMD_11045);
  }

  scmd11044Handler(stage: number): void {
    this.scmd11041_data?.reward_guard_ids.push({ id: stage });
    this.sendEvent(ExpeditionConst.SCMD_11044, stage);
  }

  scmd11045Handler({ bless_buffs, incense }: Received<11045>): void {
    if (this.scmd11041_data) Object.assign(this.scmd11041_data, { bless_buffs, incense });
    this.sendEvent(ExpeditionConst.SCMD_11045);
  }

  scmd11046Handler({ type, hero_list }: Pick<Received<11046>, 'type' | 'hero_list'>): void {
    this.prayers.set(type, hero_list);
    this.sendEvent(ExpeditionConst.SCMD_11046, type);
  }

  /** Who is back leaves the list; who is whole stays there. */
  scmd11047Handler({ type, id }: Pick<Received<11047>, 'type' | 'id'>): void {
    const heroes = this.prayers.get(type);
    if (!heroes) return;
    const isIt = (hero: WoundedHero) => hero.id === id;
    const hero_list =
      type === EPrayer.revive
        ? heroes.filter((hero) => !isIt(hero))
        : heroes.map((hero) => (isIt(hero) ? { ...hero, hp: hero.hp_max } : hero));
    this.scmd11046Handler({ type, hero_list });
  }
}
