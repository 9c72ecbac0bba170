/*
 * Builds base classes for dialogs that show a scrolling list of ranked players. Title and empty
 * text are fixed when the class is made; the data comes later through `showRanking`, which fills
 * the list, the empty text and the own line together.
 */
import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, label, list, scroller } from '../../core/kit/elements';
import { DialogUi } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { type Ranked, rankedPlayer, rankRow } from './RankedPlayer';

/**
 * Entries already have the shape that a line shows, so they pass through unchanged.
 */
const RankingRow = rankRow<Ranked>((player) => player);

const rankingSkin = (title: string, nobody: string) =>
  group({}, [
    group({ id: 'group', width: 680, height: 940, horizontalCenter: 0, verticalCenter: 0 }, [
      ...dialogFrame(title),
      scroller({ id: 'content', x: 24, width: 632, top: 100, bottom: 158 }, [
        list({ id: 'list', itemRenderer: RankingRow, layout: { gap: 8 } }),
      ]),
      label({ id: 'noneLab', styleName: 'body', text: nobody, horizontalCenter: 0, y: 400, visible: false }),
      rankedPlayer({ id: 'own', isOwn: true, x: 24, bottom: 30 }),
    ]),
  ]);

/** The base of a dialog with a ranking and the player's own place below it; `nobody` is said while the ranking is empty. */
export const rankingDialog = (title: string, nobody: string) =>
  class extends skinned(DialogUi, rankingSkin(title, nobody)) {
    protected showRanking(players: readonly Ranked[], ownRank: number, ownValue: Ranked['value']): void {
      // Sorts a copy, since `sort` works in place and the list belongs to the caller. Ranks 3, 1,
      // 2 become 1, 2, 3.
      this.list.show([...players].sort((a, b) => a.rank - b.rank));
      this.noneLab.visible = !players.length;
      this.own.showOwn(ownRank, ownValue);
    }
  };
