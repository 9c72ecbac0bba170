import { eventOf } from '../../core/event';

/** One section of a rules window; `desc` is marked-up text. */
export interface DescSection {
  title: string;
  desc: string;
}

export const EndlessTrialConst = {
  SET_ENDLESS_TRIAL_DESC_UI_DATA: eventOf<[sections: readonly DescSection[]]>('SET_ENDLESS_TRIAL_DESC_UI_DATA'),
};
