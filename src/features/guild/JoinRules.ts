import { button, group, image, label } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import { EJoinType } from './GuildConst';

const LEVEL = { least: 1, most: 60, step: 10 };
const WORDS: Readonly<Record<number, string>> = { [EJoinType.atOnce]: '不要验证', [EJoinType.byApproval]: '需要验证' };
const WIDTH = 460;

/** A value between two arrows, behind what it is. */
const choice = <const Text extends string, const Left extends string, const Right extends string>(
  caption: string,
  ids: { text: Text; left: Left; right: Right },
  y: number,
) =>
  group({ y, width: WIDTH, height: 64 }, [
    label({ styleName: 'name', text: caption, verticalCenter: 0, height: 30 }),
    image({ source: 'input_box', x: 190, y: 4, width: 206, height: 56 }),
    label({ id: ids.text, styleName: 'name', align: 'center', x: 190, width: 206, height: 30, verticalCenter: 0 }),
    button({ id: ids.left, look: { up: 'arrow_left' }, x: 142, verticalCenter: 0, touchMargin: 10 }),
    button({ id: ids.right, look: { up: 'arrow_right' }, x: 406, verticalCenter: 0, touchMargin: 10 }),
  ]);

const JoinRulesSkin = group({ width: WIDTH, height: 144 }, [
  choice('加入方式', { text: 'typeLab', left: 'typeLeftBtn', right: 'typeRightBtn' }, 0),
  choice('加入等级', { text: 'levLab', left: 'levLeftBtn', right: 'levRightBtn' }, 80),
]);

/** Says who may join a guild, and whether somebody has to agree. */
export class JoinRules extends skinned(Group, JoinRulesSkin) {
  private joinType = EJoinType.atOnce;
  private joinLevel = LEVEL.least;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { least, most, step } = LEVEL;
    const lower = () => (this.joinLevel <= step + 1 ? least : this.joinLevel - step);
    const higher = () => (this.joinLevel >= most ? most : this.joinLevel === least ? step : this.joinLevel + step);
    for (const [arrow, choose] of [
      [this.typeLeftBtn, () => (this.joinType = EJoinType.atOnce)],
      [this.typeRightBtn, () => (this.joinType = EJoinType.byApproval)],
      [this.levLeftBtn, () => (this.joinLevel = lower())],
      [this.levRightBtn, () => (this.joinLevel = higher())],
    ] as const) {
      CommonUtils.regUiClickEffect(arrow);
      arrow.addEventListener(Touch.tap, () => {
        choose();
        this.update();
      });
    }
    this.update();
  }

  get type(): EJoinType {
    return this.joinType;
  }

  get level(): number {
    return this.joinLevel;
  }

  show(type: number, level: number): void {
    this.joinType = type === EJoinType.atOnce ? EJoinType.atOnce : EJoinType.byApproval;
    this.joinLevel = level;
    this.update();
  }

  private update(): void {
    this.typeLab.text = WORDS[this.joinType];
    this.levLab.text = `${this.joinLevel}级`;
    CommonUtils.setComponentGray(this.typeLeftBtn, this.joinType !== EJoinType.atOnce);
    CommonUtils.setComponentGray(this.typeRightBtn, this.joinType !== EJoinType.byApproval);
    CommonUtils.setComponentGray(this.levLeftBtn, this.joinLevel !== LEVEL.least);
    CommonUtils.setComponentGray(this.levRightBtn, this.joinLevel < LEVEL.most);
  }
}

export const joinRules = element(JoinRules);
