import type { Jobs } from '../../job';
import { sheet } from '../../kit/sheet';
import { UI_RESOLUTION } from '../picture';
import { buttons } from './buttons';
import { controls } from './controls';
import { panels } from './panels';

/** The parts that every window uses. */
const SHEETS = {
  common: [...panels, ...buttons, ...controls],
};

export const jobs: Jobs = () => Object.entries(SHEETS).map(([name, pictures]) => ({
  name: `ui ${name}`,
  make: () => sheet(`assets/ui/common/${name}`, pictures, { resolution: UI_RESOLUTION }),
}));
