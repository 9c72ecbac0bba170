import type { Jobs } from '../../job';
import { type Picture, sheet, type SheetOptions } from '../../kit/sheet';
import { attributeIcons } from '../attributes';
import { currencies } from '../currencies';
import { UI_RESOLUTION } from '../picture';
import { badges, titles } from './badges';
import { buttons, signButtons } from './buttons';
import { controls, smallControls } from './controls';
import { frames } from './frames';
import { panels } from './panels';
import { veils } from './veils';

const STRETCHING = [...panels, ...buttons, ...controls, ...titles, ...veils];
const FIXED = [...signButtons, ...smallControls, ...badges, ...currencies, ...attributeIcons];

/** What login, update, notices and the first dialogs need: these parts come before everything else. */
const EARLY = new Set([
  'maskbg',
  'sys_mask_hei',
  'sys_pic_loading',
  'fixbg',
  'panel_paper',
  'panel_lacquer',
  'panel_dark',
  'panel_inset',
  'panel_tip',
  'row_paper',
  'row_paper_on',
  'line_gold',
  'btn_gold',
  'btn_gold_down',
  'btn_gold_big',
  'btn_gold_big_down',
  'btn_jade',
  'btn_jade_down',
  'btn_red',
  'btn_red_down',
  'btn_off',
  'btn_back',
  'btn_close',
  'tab_on',
  'tab_off',
  'tab_dim',
  'input_box',
  'input_lacquer',
  'bar_track',
  'bar_gold',
  'scroll_bar',
  'plaque_title',
  'check_on',
  'check_off',
  'red_dot',
  'badge_new',
  'badge_recommended',
  'badge_level',
]);
const early = ({ name }: Picture) => EARLY.has(name);
const later = (picture: Picture) => !early(picture);

/** The parts that every window uses, by sheet. What stretches keeps all its colours. */
const SHEETS: { path: string; pictures: Picture[]; options?: SheetOptions }[] = [
  { path: 'uncompress/uncompress', pictures: [...STRETCHING, ...FIXED].filter(early), options: { quality: 100, format: 'flat' } },
  { path: 'common/common', pictures: STRETCHING.filter(later), options: { quality: 100, format: 'flat' } },
  { path: 'common/common1', pictures: FIXED.filter(later), options: { format: 'flat' } },
  { path: 'common/common2', pictures: frames, options: { format: 'soft' } },
];

export const jobs: Jobs = () =>
  SHEETS.map(({ path, pictures, options }) => ({
    name: `ui ${path}`,
    input: pictures,
    make: () => sheet(`assets/ui/${path}`, pictures, { resolution: UI_RESOLUTION, ...options }),
  }));
