import type { ViewClass } from '../../../core/views/ViewUiBase';
import { activityIds } from '../DesenoActivityConst';
import { MidAutumnActivityPage7, PropitiousActivityPage8 } from './calendarPages';
import { GodAnimalLottoShootUpUi } from './draws/GodAnimalLottoShootUpUi';
import { PropitiousActivityPage3, SwingGiftHeroRecruitNewUi } from './draws/heroPages';
import { MidAutumnActivityPage3, PropitiousActivityPage4 } from './draws/kitPages';
import {
  MidAutumnActivityPage1,
  MidAutumnActivityPage4,
  MidAutumnActivityPage6,
  PropitiousActivityPage2,
  SwingGiftAmassChargeDaysUi,
  SwingGiftRisingStarUi,
} from './goalPages';
import {
  MidAutumnActivityPage2,
  MidAutumnActivityPage5,
  PropitiousActivityPage5,
  SwingGiftLimitTimeGiftUi,
  SwingGiftLimitTimeMarketUi,
} from './offerPages';

/** By the first activity of their tab. */
export type FestivalPages = Readonly<Partial<Record<number, ViewClass>>>;

export const PAGES: FestivalPages = {
  [activityIds.activity_id1901]: MidAutumnActivityPage1,
  [activityIds.activity_id1902]: PropitiousActivityPage2,
  [activityIds.activity_id1002]: MidAutumnActivityPage2,
  [activityIds.activity_id1001]: PropitiousActivityPage5,
  [activityIds.activity_id2601]: SwingGiftLimitTimeGiftUi,
  [activityIds.activity_id802]: MidAutumnActivityPage5,
  [activityIds.activity_id801]: SwingGiftLimitTimeMarketUi,
  [activityIds.activity_id2901]: SwingGiftRisingStarUi,
  [activityIds.activity_id1701]: MidAutumnActivityPage6,
  [activityIds.activity_id1801]: MidAutumnActivityPage7,
  [activityIds.activity_id1201]: SwingGiftAmassChargeDaysUi,
  [activityIds.activity_id2801]: SwingGiftHeroRecruitNewUi,
  [activityIds.activity_id1102]: PropitiousActivityPage3,
  [activityIds.activity_id2001]: MidAutumnActivityPage3,
  [activityIds.activity_id2002]: PropitiousActivityPage4,
  [activityIds.activity_id2501]: GodAnimalLottoShootUpUi,
  [activityIds.activity_id1602]: MidAutumnActivityPage4,
  [activityIds.activity_id1603]: MidAutumnActivityPage4,
};

export const KNOT_PAGES: FestivalPages = { ...PAGES, [activityIds.activity_id1801]: PropitiousActivityPage8 };
