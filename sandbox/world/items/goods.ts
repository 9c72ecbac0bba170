import type { IconLook } from '../../../artwork/icons/look';
import type { ItemDataConfig } from '../../../src/common/tables/playerTables';
import { awards, money } from '../awards';
import { TREASURE_EFFECTS } from '../effects';

/** Groups of the catalogue. */
export const GROUP = {
  general: 1,
  gift: 2,
  equipment: 3,
  heroFragment: 4,
  silkBag: 5,
  card: 10,
  weapon: 11,
  artifact: 13,
  artifactFragment: 14,
  currency: 17,
  title: 19,
  seal: 22,
} as const;

export const COLOUR = { white: 0, green: 1, blue: 2, purple: 3, orange: 4, red: 5, gold: 6 } as const;

/** Dyes of kingdoms by realm: 1 Wei, 2 Shu, 3 Wu, 4 the free lords. */
export const REALM_DYES = ['', '#2f62a8', '#2f8a4e', '#c23a2a', '#a97a26'];
export const REALM_SIGNS = ['', '魏', '蜀', '吴', '群'];
export const REALM_NAMES = ['', '魏国', '蜀国', '吴国', '群雄'];

type Column = Partial<Omit<ItemDataConfig, 'name' | 'group' | 'color' | 'desc' | 'icon' | 'base_id'>>;

/** One thing to own: its row of the catalogue, as far as it says anything, and what its icon shows. */
export interface Goods extends Column {
  id: number;
  name: string;
  group: number;
  color: number;
  desc: string;
  look: IconLook;
}

/** What one piece sells for. */
export const sells = (coin: number): Column => ({ can_sell: 1, sell_prize: awards(money('gain', 'coin', coin)) });
/** Used up from its tip, one or many at a time. */
export const USABLE: Column = { use_type: 1, isuseall: 1, isredpoint: 1 };
/** What using one piece gives, by base id. */
export const holds = (contents: Record<number, number>): Column => ({
  effect: Object.fromEntries(Object.entries(contents).map(([id, num]) => [id, String(num)])),
});

const TEXT_COLOURS = ['#6f462c', '#448822', '#1c76c8', '#ac60c0', '#da720d', '#ce4848', '#ce4848'];
/** A word of a description in the colour of a quality. */
export const tinted = (color: number, text: string | number): string => `<font color='${TEXT_COLOURS[color]}'>${text}</font>`;

/** Where it is obtained. */
export const from = (...places: number[]): Column => ({ link: places.join(',') });

/** The light that plays over what few players own: artifacts from purple on, everything else from red on. */
const treasureEffect = (group: number, color: number): number => {
  if (color >= COLOUR.red) return TREASURE_EFFECTS.red;
  if (group !== GROUP.artifact || color < COLOUR.purple) return 0;
  return color === COLOUR.orange ? TREASURE_EFFECTS.orange : TREASURE_EFFECTS.purple;
};

/** The row of something that nothing is told of. */
export const PLAIN_ROW: ItemDataConfig = {
  name: '',
  icon: 0,
  group: 1,
  type: 1,
  color: 0,
  overlap: 999999,
  use_type: 0,
  drop: 0,
  smelt: 0,
  lev: 1,
  realm: 0,
  career: 0,
  career_subtype: 0,
  sex: 0,
  star: '',
  condition: '',
  effect: '',
  attr: '',
  extra: '',
  rand_attr: '',
  can_sell: 0,
  sell_prize: '',
  desc: '',
  desc_output: '',
  openview: 0,
  isuseall: 0,
  isredpoint: 0,
  sort: '',
  link: '',
  treasure_effect: 0,
  select_items: '',
};

/** The picture of every item carries the item's own id, so that features can ask for it without its row. */
export const itemRow = ({ id, look: _look, ...columns }: Goods): ItemDataConfig => ({
  ...PLAIN_ROW,
  icon: id,
  treasure_effect: treasureEffect(columns.group, columns.color),
  ...columns,
});
