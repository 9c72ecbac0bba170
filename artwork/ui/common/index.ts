import type { Jobs } from '../../job';
import { sheet } from '../../kit/sheet';
import { UI_RESOLUTION } from '../picture';
import { buttons, signButtons } from './buttons';
import { controls, smallControls } from './controls';
import { panels } from './panels';

/** The parts that every window uses. What stretches keeps all its colours. */
const SHEETS = [
  { name: 'common', quality: 100, pictures: [...panels, ...buttons, ...controls] },
  { name: 'common1', quality: 92, pictures: [...signButtons, ...smallControls] },
];

export const jobs: Jobs = () => SHEETS.map(({ name, quality, pictures }) => ({
  name: `ui ${name}`,
  make: () => sheet(`assets/ui/common/${name}`, pictures, { resolution: UI_RESOLUTION, quality }),
}));
