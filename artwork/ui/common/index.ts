import type { Jobs } from '../../job';
import { type Picture, sheet, type SheetOptions } from '../../kit/sheet';
import { UI_RESOLUTION } from '../picture';
import { badges, titles } from './badges';
import { buttons, signButtons } from './buttons';
import { controls, smallControls } from './controls';
import { frames } from './frames';
import { panels } from './panels';

/** The parts that every window uses, by sheet. What stretches keeps all its colours. */
const SHEETS: { name: string; pictures: Picture[]; options?: SheetOptions }[] = [
  { name: 'common', pictures: [...panels, ...buttons, ...controls, ...titles], options: { quality: 100 } },
  { name: 'common1', pictures: [...signButtons, ...smallControls, ...badges] },
  { name: 'common2', pictures: frames, options: { format: 'webp' } },
];

export const jobs: Jobs = () => SHEETS.map(({ name, pictures, options }) => ({
  name: `ui ${name}`,
  make: () => sheet(`assets/ui/common/${name}`, pictures, { resolution: UI_RESOLUTION, ...options }),
}));
