import { fixed, linear, type Picture } from '../drawing';
import { names, sheet as others } from './limitedTimeGift';

/** The name of a pack lies on it, whoever stands behind. */
const shade = fixed(
  'xl_shade',
  16,
  80,
  `<rect x="-1" y="-1" width="18" height="82" fill="${linear(['#2a0a05@0@0', '#2a0a05@.45@.72', '#2a0a05@1@.88'])}"/>`,
);

export const sheet: Picture[] = [...names.slice(others.length), shade];
