import { goldButton, group, jadeButton, label } from '../../core/kit/elements';
import { getTarget, type GuideStep } from '../../core/views/GuideStep';
import type { Node } from '../../engine/display/Node';
import { skinned } from '../../engine/ui/skin';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { inRows } from '../../player/heroes/heroRow';
import { EmbattleConst, embattleSecType, embattleType } from './EmbattleConst';
import { EmbattleCtrl } from './EmbattleCtrl';
import { ABREAST, EmbattleItemRemderer, EmbattleItemRemderer2 } from './EmbattleItemRemderer';
import { BUTTONS, TeamEditorUi } from './TeamEditorUi';

/** Text styles of what a mode asks of the team. */
const MET = 'newfontStyle45';
const MISSED = 'newfontStyle41';
/** Teams that are kept; all others fight as soon as they are saved. */
const KEPT: readonly number[] = [embattleType.base, embattleType.arena, embattleType.warlords];

const EmbattleUiSkin = group({}, [
  jadeButton({ id: 'shangzhenBtn', label: '一键上阵', horizontalCenter: -130, bottom: BUTTONS }),
  goldButton({ id: 'saveBtn', label: '保存', horizontalCenter: 130, bottom: BUTTONS }),
  goldButton({ id: 'chanllageBtn', label: '挑战', horizontalCenter: 130, bottom: BUTTONS }),
  label({
    id: 'fairylandLab',
    size: 24,
    align: 'center',
    horizontalCenter: -150,
    bottom: BUTTONS + 20,
    width: 330,
    visible: false,
  }),
]);

/** Arranges a team of any mode: taps on cards send heroes to it and home again. */
export class EmbattleUi extends skinned(TeamEditorUi, EmbattleUiSkin) {
  protected readonly team = EmbattleCtrl.getInstance();

  constructor() {
    super();
    this.follow(this.team);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.shangzhenBtn, () => this.team.autoEmbattle());
    this.addClick(this.saveBtn, () => this.team.saveEmbattle());
    this.addClick(this.chanllageBtn, () => this.team.saveEmbattle());
    this.addDataEventListener(EmbattleConst.SET_HERO_EMBATTLE_DATA, this.showStored, this);
    this.addDataEventListener(EmbattleConst.ADD_EMBATTLE_HERO_DATA, this.fly, this);
    this.addDataEventListener(EmbattleConst.DEL_EMBATTLE_HERO_DATA, this.showTeam, this);
    this.goodsList.itemRenderer = this.team.hasWounds ? EmbattleItemRemderer2 : EmbattleItemRemderer;
    this.showButtons();
    this.typeGroup.whenChosen(() => this.goodsList.show(this.rows));
    this.showTeam();
  }

  /** Cards of the first row, or one of the screen's own buttons. */
  override guideTarget(step: GuideStep): Node | undefined {
    return step.targetPath.startsWith('itemGroup_')
      ? getTarget(step, this.goodsList.getRenderer(0))
      : getTarget(step, this, true);
  }

  /** Another tap on his card sends a hero home. */
  override isGuideStepDone({ targetPath }: GuideStep): boolean {
    const [, card] = /^itemGroup_item(\d)$/.exec(targetPath) ?? [];
    const heroes = this.goodsList.getRenderer(0)?.data as readonly HeroRecord[] | undefined;
    const hero = card && heroes?.[Number(card)];
    return Boolean(hero && this.team.isEmbattleChoice(hero));
  }

  private showButtons(): void {
    const isKept = KEPT.includes(this.team.type);
    const isFight = !isKept || this.team.sign === embattleSecType.hangup;
    this.shangzhenBtn.visible = isKept;
    this.saveBtn.visible = !isFight;
    this.chanllageBtn.visible = isFight;
    this.fairylandLab.visible = this.team.demand !== undefined;
    this.chanllageBtn.horizontalCenter = isKept || this.fairylandLab.visible ? 130 : 0;
  }

  private get rows(): HeroRecord[][] {
    return inRows(this.team.getHeroDataByRealm(this.typeGroup.realm), ABREAST);
  }

  /** With the stored team others' heroes have come, too. */
  private showStored(): void {
    this.goodsList.refresh(this.rows);
    // The tutorial looks at the cards at once.
    this.goodsList.validateNow();
    this.showTeam();
  }

  protected override showTeam(): void {
    super.showTeam();
    const { demand } = this.team;
    if (!demand) return;
    this.fairylandLab.text = demand.text;
    this.fairylandLab.styleName = demand.isMet ? MET : MISSED;
  }
}
