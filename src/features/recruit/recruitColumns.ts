import { countdown, goldButton, group, image, jadeButton, label, redButton, redDot } from '../../core/kit/elements';
import { price } from '../../player/widgets/Price';

/** Three ways to draw, side by side: where each column begins, and what stands in it from its top down. */
const LEFT = { war: 20, friend: 250, famous: 480 };
const TOP = 606;
const WIDTH = 220;
const MIDDLE = WIDTH / 2;
const ROWS = { once: 264, ten: 380, end: 498 };
const PRICE_HEIGHT = 38;

type Column = keyof typeof LEFT;
type Row = 'once' | 'ten';

const line = (y: number) => ({ align: 'center', y, width: WIDTH }) as const;

const ground = (column: Column, card: string, name: string, promise: string) =>
  group({ width: WIDTH, height: ROWS.end }, [
    image({ source: 'panel_lacquer', width: WIDTH, height: ROWS.end }),
    image({ source: card, x: 14, y: 14, width: WIDTH - 28, height: 146 }),
    image({ source: `js_pic_${column}`, x: MIDDLE - 80, y: 14 }),
    label({ styleName: 'nameOnPicture', size: 26, text: name, ...line(122) }),
    label({ styleName: 'smallOnDark', text: promise, ...line(165) }),
    image({ source: 'bar_track', x: MIDDLE - 84, y: 194, width: 168, height: 36 }),
  ]);

/** How much the player has of what the column takes. */
const stock = <const Id extends string>(id: Id, icon: string) =>
  group({}, [
    image({ source: icon, x: MIDDLE - 82, y: 190, width: 42, height: 42 }),
    label({
      id,
      styleName: 'number',
      size: 23,
      align: 'center',
      wraps: false,
      fits: true,
      x: MIDDLE - 36,
      y: 197,
      width: 112,
      height: 32,
    }),
  ]);

const untilFree = <const Id extends string>(id: Id) =>
  countdown({ id, styleName: 'smallOnDark', size: 18, colour: '#8bff70', ...line(235) });

/** The line above a button: what stands before the price, its currency, and how much. */
const words = (row: Row, text: string) => ({ styleName: 'smallOnDark', text, x: MIDDLE - 78, y: ROWS[row] + 5 });
const token = (row: Row, source: string) => ({ source, x: MIDDLE - 28, y: ROWS[row], width: 34, height: 34 });
const amount = (row: Row) => ({ styleName: 'count', size: 23, x: MIDDLE + 12, y: ROWS[row] + 3 });

/** The light behind a draw that costs nothing. */
const shine = <const Id extends string>(id: Id) =>
  image({ id, source: 'js_bg_free', x: MIDDLE - 84, y: ROWS.once - 2, width: 168, height: PRICE_HEIGHT });
const plate = <const Id extends string>(id: Id) =>
  image({ id, source: 'js_bg_price', x: MIDDLE - 84, y: ROWS.once - 2, width: 168, height: PRICE_HEIGHT });

/** In the place of a price. */
const nothing = { styleName: 'nameOnPicture', size: 23, text: '免费', x: MIDDLE + 2, y: ROWS.once + 1 };

/** What is told in each column. */
const columns = [
  group({ x: LEFT.war, y: TOP }, [
    ground('war', 'bb_bg_tips5l', '普通招募', '一至五星武将'),
    stock('curreny1', 'tubiao_19'),
    untilFree('freeTime1'),
    shine('freeGreen1'),
    label({ id: 'greenCount1', ...words('once', '本次'), x: MIDDLE - 52 }),
    label({ id: 'freeRecruit1', ...nothing }),
    plate('onceRed1'),
    label({ id: 'redCount1', ...words('once', '消耗') }),
    image({ id: 'onceIcon1', ...token('once', 'tubiao_19') }),
    price({ id: 'onceRecruit1', ...amount('once') }),
    label(words('ten', '消耗')),
    image(token('ten', 'tubiao_19')),
    price({ id: 'tenRecruit1', ...amount('ten') }),
  ]),
  group({ x: LEFT.friend, y: TOP }, [
    ground('friend', 'bb_bg_tips2l', '友情招募', '一至四星武将'),
    stock('curreny2', 'tubiao_10'),
    label(words('once', '消耗')),
    image(token('once', 'tubiao_10')),
    price({ id: 'onceRecruit2', ...amount('once') }),
    label(words('ten', '消耗')),
    image(token('ten', 'tubiao_10')),
    price({ id: 'tenRecruit2', ...amount('ten') }),
  ]),
  group({ x: LEFT.famous, y: TOP }, [
    ground('famous', 'bb_bg_tips3h', '名将招募', '三至五星武将'),
    stock('curreny3', 'tubiao_20'),
    untilFree('freeTime3'),
    shine('freeGreen3'),
    label({ id: 'greenCount3', ...words('once', '本次'), x: MIDDLE - 52 }),
    label({ id: 'freeRecruit3', ...nothing }),
    plate('onceRed3'),
    label({ id: 'redCount3', ...words('once', '消耗') }),
    image({ id: 'onceIcon3', ...token('once', 'tubiao_20') }),
    price({ id: 'onceRecruit3', ...amount('once') }),
    image({ id: 'onceGoldIcon', ...token('once', 'tubiao_2') }),
    price({ id: 'onceGoldText', ...amount('once') }),
    label(words('ten', '消耗')),
    image({ id: 'tenIcon3', ...token('ten', 'tubiao_20') }),
    price({ id: 'tenRecruit3', ...amount('ten') }),
    image({ id: 'tenGoldIcon', ...token('ten', 'tubiao_2') }),
    price({ id: 'tenGoldText', ...amount('ten') }),
    image({ id: 'discountImage', source: 'js_art_sheng', x: 14, y: ROWS.ten - 3 }),
    image({ id: 'mustImg', source: 'js_art_bide', x: 30, y: -26 }),
  ]),
] as const;

const buttonAt = (column: Column, row: Row) => ({
  label: row === 'once' ? '招募1次' : '招募10次',
  x: LEFT[column] + 12,
  y: TOP + ROWS[row] + PRICE_HEIGHT,
  width: WIDTH - 24,
});
const dotAt = (column: Column) => ({ x: LEFT[column] + WIDTH - 34, y: TOP + ROWS.once + PRICE_HEIGHT - 4 });

/** The columns and their buttons. */
export const recruitColumns = [
  ...columns,
  jadeButton({ id: 'onceBtn1', ...buttonAt('war', 'once') }),
  goldButton({ id: 'freeBtn1', ...buttonAt('war', 'once') }),
  redButton({ id: 'tenBtn1', ...buttonAt('war', 'ten') }),
  jadeButton({ id: 'onceBtn2', ...buttonAt('friend', 'once') }),
  redButton({ id: 'tenBtn2', ...buttonAt('friend', 'ten') }),
  jadeButton({ id: 'onceBtn3', ...buttonAt('famous', 'once') }),
  goldButton({ id: 'freeBtn3', ...buttonAt('famous', 'once') }),
  redButton({ id: 'tenBtn3', ...buttonAt('famous', 'ten') }),
  redDot({ id: 'oneRedPoint', ...dotAt('war') }),
  redDot({ id: 'tenRedPoint', ...dotAt('famous') }),
] as const;
