import type { IconLook } from '../../../artwork/icons/look';
import { PASS_BUBBLES } from '../passLooks';
import { COLOUR, from, GROUP, type Goods, holds, tinted } from './goods';

const CHARGE = 410;
/** By quality, from blue on. */
const DYES = ['', '', '#2f62a8', '#7a3ab0', '#c8641e', '#b3261e'];

const card = (id: number, name: string, color: number, desc: string, look: IconLook): Goods => ({
  id,
  name,
  group: GROUP.card,
  color,
  desc,
  look,
  use_type: 1,
  isredpoint: 1,
});
const topUp = (id: number, yuan: number, gold: number, color: number): Goods => ({
  ...card(id, `${yuan}元充值卡`, color, `使用后获得${tinted(COLOUR.orange, gold)}元宝。`, {
    motif: 'card',
    tier: color + 1,
    dye: DYES[color],
    sign: '充',
  }),
  ...from(CHARGE),
  ...holds({ 2: gold }),
});

/** Used up, it puts a new ground under the player's words. */
const bubbleCard = (id: number, name: string, dye: string): Goods =>
  card(id, name, COLOUR.orange, '使用后获得限定聊天气泡30天。', { motif: 'scroll', tier: 5, dye, sign: '言' });

/** Cards that stand for money paid, or for looks. */
export const CARDS: Goods[] = [
  card(8000010, '月卡', COLOUR.purple, '激活后三十日内每日可领元宝。一个月，说长不长。', {
    motif: 'card',
    tier: 4,
    dye: '#2f6a8a',
    sign: '月',
  }),
  card(8000020, '至尊月卡', COLOUR.orange, '比月卡更尊贵一点。', { motif: 'card', tier: 5, dye: '#7a1f6a', sign: '尊' }),
  card(8000030, '终身卡', COLOUR.red, '一日为主公，终身有元宝。', { motif: 'card', tier: 6, dye: '#8d1d16', sign: '终' }),
  topUp(8001010, 6, 60, COLOUR.blue),
  topUp(8001020, 30, 300, COLOUR.purple),
  topUp(8001030, 98, 980, COLOUR.orange),
  topUp(8001040, 328, 3280, COLOUR.red),
  bubbleCard(PASS_BUBBLES[0], '聊天气泡·祥云', '#c8902c'),
  bubbleCard(PASS_BUBBLES[1], '聊天气泡·青鳞', '#2f7fc8'),
];
