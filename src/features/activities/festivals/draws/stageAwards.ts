import { dialogFrame } from '../../../../core/kit/dialogFrame';
import { group, label, progressBar } from '../../../../core/kit/elements';
import { DialogUi } from '../../../../core/views/DialogUi';
import { skinned } from '../../../../engine/ui/skin';
import { ETaskState } from '../../../../player/goals/Goal';
import { GoodsCell } from '../../../../player/widgets/goodsCell';
import { ItemSlot } from '../../../../player/widgets/ItemSlot';
import { type DrawKind, FAMOUS_HEROES, KITS, NEW_HEROES } from './drawKinds';
import { stageWidth } from './stageWidth';

/** The first stage stands near the bar's beginning, the others follow at like distances. */
const SEGMENTS = [36, 125, 125, 125, 125];
const BAR = { x: 62, y: 330, width: 536 };
const CELL = 114;

const StageAwardsSkin = group({}, [
  group({ id: 'group', width: 690, height: 440, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('阶段奖励'),
    label({ id: 'descLab', styleName: 'body', size: 20, horizontalCenter: 0, y: 94 }),
    label({ id: 'recruitLab', styleName: 'name', horizontalCenter: 0, y: 132 }),
    group({ id: 'itemGroup' }),
    progressBar({ id: 'stageProgress', ...BAR, height: 22, maximum: BAR.width, labelFunction: () => '' }),
    group(
      { id: 'valueGroup' },
      SEGMENTS.map((_, i) =>
        label({
          styleName: 'name',
          size: 22,
          align: 'center',
          x: BAR.x + SEGMENTS[0] + SEGMENTS[1] * i - 50,
          y: 360,
          width: 100,
        }),
      ),
    ),
  ]),
]);

/** What waits at which number of draws, and how far the player is. */
abstract class StageAwardsUi extends skinned(DialogUi, StageAwardsSkin) {
  protected readonly verb: string = '招募';
  private slots: ItemSlot[] = [];

  constructor(private readonly kind: DrawKind) {
    super(kind.ways.ctrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setTweenObject(this.group);
    this.descLab.text = `限定${this.verb}期间达到指定${this.verb}次数可获得对应奖励`;
    this.slots = SEGMENTS.map((_, i) => {
      const cell = this.itemGroup.addChild(new GoodsCell());
      cell.moveTo(BAR.x + SEGMENTS[0] + SEGMENTS[1] * i - CELL / 2, 186);
      return new ItemSlot(cell);
    });
    this.addDataEventListener(this.kind.ways.changed, this.refresh, this);
    this.refresh();
  }

  private refresh(): void {
    const { cur_stage = 0, stage_list = [] } = this.kind.record.state ?? {};
    this.recruitLab.text = `当前已${this.verb}次数 : ${cur_stage}`;
    stage_list.forEach(({ stage, status, items }, i) => {
      this.slots[i]?.updateData(items[0]);
      this.slots[i]?.setGetStatus(status === ETaskState.gain);
      Object.assign(this.valueGroup.children[i] ?? {}, { text: stage });
    });
    const stages = stage_list.map(({ stage }) => stage);
    this.stageProgress.value = stageWidth(cur_stage, stages, SEGMENTS);
  }
}

export class SwingGiftHeroRecruitAwardUi extends StageAwardsUi {
  constructor() {
    super(FAMOUS_HEROES);
  }
}

export class SwingGiftHeroRecruitAwardNewUi extends StageAwardsUi {
  constructor() {
    super(NEW_HEROES);
  }
}

/** Nothing leads here. */
export class MidAutumnKitRecruitAwardUi extends StageAwardsUi {
  protected override readonly verb = '开启';
  constructor() {
    super(KITS);
  }
}
