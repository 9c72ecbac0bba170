import { COLOUR, lettered, linear, type Picture, title } from '../drawing';

/** A line on a dark band: what VIP levels add to the income. */
const note = (name: string, words: string) => lettered(name, words, linear(['#5a2c1c', '#2a120e']), COLOUR.goldLight);

/** What the chest or a quick fight has brought. */
export const sheet: Picture[] = [
  title('zz_art_gjsy', '挂机收益'),
  title('zz_art_kszz', '快速作战'),
  note('sys_bg_line6', '特权加成已生效'),
  note('sys_bg_line8', '提升特权可获更多收益'),
];
