import { group, image, label } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import type { Label } from '../../engine/ui/Label';
import type { Picture } from '../../engine/ui/Picture';
import { skinned } from '../../engine/ui/skin';

/** The first places have a medal. */
const MEDALS = 3;

const RankPlateSkin = group({ width: 632, height: 112 }, [
  image({ id: 'ground', source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
  group({ x: 12, top: 0, bottom: 4, width: 84 }, [
    image({ id: 'rankImg', horizontalCenter: 0, verticalCenter: 0 }),
    label({ id: 'rankLab', styleName: 'numberOnPaper', align: 'center', wraps: false, fits: true, width: 84, verticalCenter: 0 }),
  ]),
]);

/** Shows a place as a medal or a number. 0 is nobody's place; several places are a text. */
export function showPlace(medal: Picture, text: Label, rank: number | string): void {
  const hasMedal = typeof rank === 'number' && rank > 0 && rank <= MEDALS;
  medal.source = hasMedal ? `sys_icon_pm0${rank}` : undefined;
  text.text = hasMedal ? '' : rank || '未上榜';
}

/** A line of a ranking: it begins with a medal or the place. The player's own is dark among the others. */
export abstract class RankPlate<Shown> extends skinned(Group, RankPlateSkin) {
  private isDark = false;

  abstract show(shown: Shown): void;

  get isOwn(): boolean {
    return this.isDark;
  }

  set isOwn(isOwn: boolean) {
    this.isDark = isOwn;
    this.ground.source = isOwn ? 'row_lacquer' : 'row_paper';
    this.rankLab.styleName = isOwn ? 'number' : 'numberOnPaper';
  }

  protected showRank(rank: number | string): void {
    showPlace(this.rankImg, this.rankLab, rank);
  }
}

/** Makes the rows of lists out of such lines: what a line shows of a record. */
export const rowsOf =
  <Shown, Line extends RankPlate<Shown>>(type: new () => Line) =>
  <Entry>(shownOf: (entry: Entry) => Shown) =>
    class extends ItemRenderer<Entry> {
      readonly line = this.addChild(new type());

      protected override dataChanged(): void {
        if (this.data) this.line.show(shownOf(this.data));
      }
    };
