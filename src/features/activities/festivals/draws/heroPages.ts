import { group, image, label, progressBar } from '../../../../core/kit/elements';
import { Touch } from '../../../../engine/events/TouchEvent';
import { skinned } from '../../../../engine/ui/skin';
import { ETaskState } from '../../../../player/goals/Goal';
import { StandingHero } from '../../../../player/heroes/StandingHero';
import { goodsCell } from '../../../../player/widgets/goodsCell';
import { ItemSlot } from '../../../../player/widgets/ItemSlot';
import { activityIds } from '../../DesenoActivityConst';
import { FAMOUS_HEROES, NEW_HEROES } from './drawKinds';
import { DrawPage, MIDDLE } from './DrawPage';

/** Who stands alone, and who stands beside him. */
const FIRST = { x: 0, y: 0, scale: 1.9 };
const BESIDE = [
  { x: -182, y: -14, scale: 1.5 },
  { x: 182, y: -14, scale: 1.5 },
];

const HeroPageSkin = group({}, [
  group({ id: 'stageGroup', ...MIDDLE, touchEnabled: true, touchChildren: false }, [
    label({ id: 'stageLab', styleName: 'name', size: 22, x: 26, y: 16 }),
    progressBar({ id: 'stageProgress', x: 24, y: 52, width: 500, height: 28 }),
    goodsCell({ id: 'item', x: 556, y: 2, scale: 0.88 }),
    image({ id: 'getImg', source: 'gou', x: 570, y: 16, visible: false }),
  ]),
]);

/** Draws of heroes: the featured ones stand there in full figure. */
abstract class HeroPage extends skinned(DrawPage<typeof NEW_HEROES>, HeroPageSkin) {
  protected readonly verb = '招募';
  private slot = new ItemSlot(this.item, true);
  private shownHeroes = '';
  private shownStage = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.stageProgress.labelDisplay.styleName = 'count';
    this.addObjEvtListener(this.stageGroup, Touch.tap, this.tapStage, this);
  }

  protected promise(): string {
    const { left_up_times = 0 } = this.kind.record.state ?? {};
    return `剩余<font color='#8bff70'>${left_up_times}</font>次招募内必出UP武将`;
  }

  protected override refresh(): void {
    super.refresh();
    const { record } = this.kind;
    if (!record.state || !this.row) return;
    this.showHeroes(record.featured.map(({ hero_id }) => hero_id));
    const { cur_stage, stage_list } = record.state;
    const next = stage_list.find(({ status }) => status !== ETaskState.gain);
    const shown = next ?? stage_list.at(-1);
    if (!shown) return;
    this.shownStage = shown.stage;
    this.stageLab.text = `下一阶段 : ${cur_stage}/${shown.stage}`;
    this.stageProgress.maximum = shown.stage;
    this.stageProgress.value = cur_stage;
    this.slot.updateData(shown.items[0]);
    this.slot.removeEff();
    const isDue = shown.status === ETaskState.finish;
    if (isDue) this.slot.playEff();
    this.slot.setRed(isDue);
    this.getImg.visible = !next;
  }

  private showHeroes(heroes: readonly number[]): void {
    if (String(heroes) === this.shownHeroes) return;
    this.shownHeroes = String(heroes);
    this.treasureGroup.destroyChildren();
    const [first, ...others] = heroes;
    const places = [...others.map((hero, i) => ({ hero, ...BESIDE[i % 2] })), { hero: first, ...FIRST }];
    for (const { hero, scale, x, y } of places) this.treasureGroup.addChild(new StandingHero(hero, scale)).moveTo(x, y);
  }

  /** Claims what is reached; else tells what there is to reach. */
  private tapStage(): void {
    const { record, ways } = this.kind;
    if (!record.state || !this.kind.isOpen) return;
    const isDue = record.state.stage_list.some(({ stage, status }) => stage === this.shownStage && status === ETaskState.finish);
    if (isDue) ways.claim(this.shownStage);
    else ways.showStages();
  }
}

/** The new hero. */
export class SwingGiftHeroRecruitNewUi extends HeroPage {
  protected readonly activity: number = activityIds.activity_id2801;
  protected readonly kind = NEW_HEROES;
  protected readonly picture = 'swingGift/jq_bg_tyjy.jpg';
}

/** Famous heroes. */
export class PropitiousActivityPage3 extends HeroPage {
  protected readonly activity: number = activityIds.activity_id1102;
  protected readonly kind = FAMOUS_HEROES;
  protected readonly picture: string = 'midAutumnActivity/dd_bg_qlyy.jpg';
}

/** The same under another number; no window shows it. */
export class SwingGiftHeroRecruitUi extends PropitiousActivityPage3 {
  protected override readonly activity = activityIds.activity_id1101;
  protected override readonly picture = 'swingGift/jq_bg_tyjy.jpg';
}
