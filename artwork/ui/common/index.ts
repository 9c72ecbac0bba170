/*
 * Sorts the shared pictures into sheets and offers one drawing job for each sheet. Pictures are
 * first split by whether they stretch, then by name: those of the bars go to `barParts`, and the
 * rest to the early, main or later sheets. The sets hold plain names, so a renamed picture drops
 * into a later sheet without any error. A name belongs in one set at most, since the filters for
 * early and main do not exclude each other.
 */
import type { Jobs } from '../../job';
import { type Picture, sheet, type SheetOptions } from '../../kit/sheet';
import { attributeIcons } from '../attributes';
import { currencies } from '../currencies';
import { UI_RESOLUTION } from '../picture';
import { badges, titles } from './badges';
import { buttons, signButtons } from './buttons';
import { chests } from './chests';
import { controls, smallControls } from './controls';
import { cards, frames } from './frames';
import { newsIcons } from './newsIcons';
import { overHeads } from './overHeads';
import { panels } from './panels';
import { veils } from './veils';

/** The bars along the screen's edges always show these: they lie in the bars' own sheet, and the others can leave. */
const IN_BARS = new Set(['red_dot', 'frame_head', 'badge_vip', 'badge_channel', 'btn_add_small', 'tubiao_2', 'tubiao_4']);
const inBars = ({ name }: Picture) => IN_BARS.has(name);
const elsewhere = (picture: Picture) => !inBars(picture);

/**
 * A name in `IN_BARS` is taken out here, but `barParts` does not look through these lists. A
 * stretching picture named there would therefore end up in no sheet.
 */
const STRETCHING = [...panels, ...buttons, ...controls, ...titles, ...veils].filter(elsewhere);
const SMALL = [...signButtons, ...smallControls, ...badges, ...chests, ...currencies, ...attributeIcons, ...newsIcons];
const FIXED = SMALL.filter(elsewhere);
/**
 * Taken from `SMALL` before `elsewhere` has filtered it, because `FIXED` no longer holds these
 * pictures.
 */
export const barParts = [...SMALL, ...frames].filter(inBars);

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
  'tab_gold',
  'input_box',
  'input_lacquer',
  'bar_track',
  'bar_gold',
  'scroll_bar',
  'plaque_title',
  'check_on',
  'check_off',
  'badge_new',
  'badge_recommended',
  'badge_level',
]);
/**
 * Applied to `STRETCHING` and `FIXED` alone. A picture from `frames` named in `EARLY` would be
 * left out of `common/common2` by `later` and be picked up nowhere else.
 */
const early = ({ name }: Picture) => EARLY.has(name);

/** What campaign, heroes and bag show: it comes right after the town, before the rest of its kind. */
const MAIN = new Set([
  'btn_jade_small',
  'btn_jade_small_down',
  'tab_top_on',
  'tab_top_off',
  'bar_track_small',
  'bar_gold_small',
  'btn_plus',
  'badge_lineup',
  'sys_attr_icon_levmax',
  'tubiao_13',
  'tubiao_14',
  ...[0, 1, 2, 3].map((kind) => `sys_icon_star${kind}`),
  ...[0, 1, 2, 3, 4].map((kingdom) => `sys_icon_zhenying${kingdom}`),
  ...[1, 2, 3, 4].map((kingdom) => `sys_icon_zy${kingdom}`),
  ...[1, 2, 3, 4, 5, 6, 7, 8].map((quality) => `sys_icon_djbg${quality}`),
  'frame_select',
  'shade_round',
]);
const main = ({ name }: Picture) => MAIN.has(name);
/**
 * Defined as what the other two leave over, so a new picture in the filtered lists lands in a
 * later sheet without being named anywhere.
 */
const later = (picture: Picture) => !early(picture) && !main(picture);

/** The parts that every window uses, by sheet. What stretches keeps all its colours. */
const SHEETS: { path: string; pictures: Picture[]; options?: SheetOptions }[] = [
  { path: 'uncompress/uncompress', pictures: [...STRETCHING, ...FIXED].filter(early), options: { quality: 100, format: 'flat' } },
  { path: 'common/main', pictures: [...STRETCHING.filter(main), ...overHeads], options: { quality: 100, format: 'flat' } },
  { path: 'common/signs', pictures: FIXED.filter(main), options: { format: 'flat' } },
  { path: 'common/frames', pictures: frames.filter(main), options: { format: 'soft' } },
  { path: 'common/common', pictures: STRETCHING.filter(later), options: { quality: 100, format: 'flat' } },
  { path: 'common/common1', pictures: FIXED.filter(later), options: { format: 'flat' } },
  {
    path: 'common/common2',
    pictures: frames.filter((picture) => elsewhere(picture) && later(picture)),
    options: { format: 'soft' },
  },
  { path: 'common/cards', pictures: cards, options: { format: 'soft' } },
];

export const jobs: Jobs = () =>
  SHEETS.map(({ path, pictures, options }) => ({
    name: `ui ${path}`,
    input: pictures,
    // The sheet is drawn when `make` is called, not when the jobs are listed. `options` is spread
    // last, so an entry's own settings win over the shared resolution, and an entry without
    // options adds nothing.
    make: () => sheet(`assets/ui/${path}`, pictures, { resolution: UI_RESOLUTION, ...options }),
  }));
