import { OddsDialog, type OddsSection } from '../../../../player/widgets/OddsDialog';
import { DesenoActivityCtrl } from '../../DesenoActivityCtrl';
import { MidAutumnActivityCtrl } from '../MidAutumnActivityCtrl';
import { SwingGiftCtrl } from '../SwingGiftCtrl';
import { ARTIFACTS, FAMOUS_HEROES, KITS, NEW_HEROES } from './drawKinds';

const HEROES = ['5星 UP武将', '5星武将', '4星武将', '3星武将'];
const GOODS = ['红色锦囊', '橙色锦囊', '紫色锦囊', '其他'];
const TREASURES = ['橙色神器', '紫色神器', '蓝色神器', '其他'];

const heroSections = ({ record }: typeof NEW_HEROES): OddsSection[] =>
  HEROES.map((title, i) => ({
    title,
    odds: record.getOdds(i + 1).map(({ hero_id, prob }) => ({ base_id: hero_id, num: 0, share: prob, isHero: true })),
  }));

const goodsSections = ({ record }: typeof KITS | typeof ARTIFACTS, titles: readonly string[]): OddsSection[] =>
  titles.map((title, i) => ({
    title,
    odds: record.getOdds(i + 1).map(({ item_id, number, prob }) => ({ base_id: item_id, num: number, share: prob })),
  }));

/** All that the draws of famous heroes may bring, and how often. */
export class SwingGiftHeroProbabilityUi extends OddsDialog {
  constructor() {
    super(SwingGiftCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.showOdds('招募概率', heroSections(FAMOUS_HEROES));
  }
}

/** The same of the new hero's draws. */
export class SwingGiftHeroProbabilityNewUi extends OddsDialog {
  constructor() {
    super(SwingGiftCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.showOdds('招募概率', heroSections(NEW_HEROES));
  }
}

/** Silk bags, and what else lies in their chest. */
export class MidAutumnKitRecruitProbabilityUi extends OddsDialog {
  constructor() {
    super(MidAutumnActivityCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.showOdds('秘宝概率', goodsSections(KITS, GOODS));
  }
}

/** Artifacts, their fragments, and materials. */
export class GodAnimalLottoShootUpProbabilityUi extends OddsDialog {
  constructor() {
    super(DesenoActivityCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.showOdds('宝阁概率', goodsSections(ARTIFACTS, TREASURES));
  }
}
