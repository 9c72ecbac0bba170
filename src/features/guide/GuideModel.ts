/*
 * Looks up guide rows, steps and story lines in one table, and level previews and gold in another.
 * Before a table is there, a single guide comes back undefined, lists come back empty and gold
 * adds up to 0, so callers needn't check for the table.
 */
import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import type { GuideStep } from '../../core/views/GuideStep';
import { expData, guideData, type GuideRow, type GuideStoryLine, type RoleLevUpRow } from './guideTables';

/** Reads what guides are made of. */
export class GuideModel extends ModelBase {
  private previews: RoleLevUpRow[] | undefined;

  private get table() {
    return ResMgr.getInstance().getTable(guideData);
  }

  getGuideConfig(id: number): GuideRow | undefined {
    return this.table?.['1'][id];
  }

  /** The guide's steps in their order. */
  getGuideStepListConfigById(id: number): GuideStep[] {
    // A step carries its guide's number as guideId, without the row's own id.
    return Object.values(this.table?.['2'] ?? {})
      .filter((row) => row.id === id)
      .sort((a, b) => a.key - b.key)
      .map(({ id: guideId, ...step }) => ({ ...step, guideId }));
  }

  getStoryListConfigById(id: number): GuideStoryLine[] {
    return Object.values(this.table?.['3'] ?? {})
      .filter(({ story_id }) => story_id === id)
      .sort((a, b) => a.txt_id - b.txt_id);
  }

  /** What levels open. */
  getExpConfig(): readonly RoleLevUpRow[] {
    const rows = ResMgr.getInstance().getTable(expData)?.['2'];
    // Sorted once and then kept. Without rows nothing is kept, so a later call tries again.
    this.previews ??=
      rows &&
      Object.entries(rows)
        .map(([id, row]) => ({ ...row, id: Number(id) }))
        .sort((a, b) => a.id - b.id);
    return this.previews ?? [];
  }

  /** The gold for all levels up to the new one. */
  getGoldOfLevels(last: number, now: number): number {
    const rows = Object.entries(ResMgr.getInstance().getTable(expData)?.['1'] ?? {});
    // Leaves out the old level and counts the new one: from 3 to 5 adds the gold of 4 and 5.
    return rows.reduce((sum, [level, { gold }]) => (Number(level) > last && Number(level) <= now ? sum + gold : sum), 0);
  }
}
