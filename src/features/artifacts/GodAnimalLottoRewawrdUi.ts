/*
 * Fills an odds dialog with the rewards of the target now selected in the shared search state, one
 * block for each section number.
 */
import { OddsDialog } from '../../player/widgets/OddsDialog';
import { GodAnimalCtrl } from './GodAnimalCtrl';

const SECTIONS = [1, 2, 3, 4];

/** What a search for the chosen artifact may bring, and how often. */
export class GodAnimalLottoRewawrdUi extends OddsDialog {
  constructor() {
    super(GodAnimalCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const artifacts = GodAnimalCtrl.getInstance();
    const sections = SECTIONS.map((section) => {
      const rows = artifacts.getCurlModel().getProbabilityListByTypeAndSign(artifacts.search.select_lotto_type, section);
      const odds = rows.map(({ item_id, number, prob }) => ({ base_id: item_id, num: number, share: prob }));
      // The title comes from the first row. A section without rows keeps its place, with an empty
      // title and no odds.
      return { title: rows[0]?.award_title ?? '', odds };
    });
    this.showOdds('奖励预览', sections);
  }
}
