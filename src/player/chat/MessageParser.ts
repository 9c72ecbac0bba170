import { escapeMarkup } from '../../engine/text/markup';
import { PropsCtrl } from '../items/PropsCtrl';

/** The text of a line: as it was sent, and as it is shown. */
export interface MsgData {
  sourceString: string;
  showString: string;
  pureString: string;
}

/** Texts carry tokens such as {item_5,1001,3}: a tag and its fields. */
const TOKEN = /\{.+?\}/g;
/** Letters that would end a field or the token, and those that look like them. */
const WIDE: Readonly<Record<string, string>> = { ',': '，', '{': '｛', '}': '｝' };
const GREEN = '#177a06';
const WHITE = '#FFFFFF';

const coloured = (colour: string, text: string) => `<font color=${colour}>${text}</font>`;
/** A quote in a field would end the link. */
const linked = (colour: string, link: string, text: string) =>
  coloured(colour, `<a href='event:${link.replaceAll("'", '')}'>${text}</a>`);

const rowOf = (baseId: string) => PropsCtrl.getInstance().getItemDataConfigByBaseId(Number(baseId));
/** White goods, and those above all colours, are written as the words around them: lines stand on paper, too. */
function colourOf(baseId: string): string {
  const colour = PropsCtrl.getInstance().getPropsColorStr(rowOf(baseId)?.color ?? 0);
  return colour === WHITE ? '' : colour;
}
const nameOf = (baseId: string) => rowOf(baseId)?.name ?? '';

const shownGoods = (tag: string) => (_id: string, baseId: string) =>
  linked(colourOf(baseId), `${tag},${baseId}`, `[${nameOf(baseId)}]`);

/** What a token becomes, by its tag. */
const TAGS: Readonly<Record<string, (...fields: string[]) => string>> = {
  str_1: (text, colour) => coloured(colour, text),
  role_1: (_1, _2, name, _4, _5, _6, colour) => coloured(colour, name),
  share_running: (name, floor, record) =>
    `过关斩将通关录像分享${linked(GREEN, `share_running,${record}`, `[${name} VS 试练塔${floor}层]`)}点击可观看`,
  hero_share: (query, hero, platform, zone) =>
    `大家看看我这个${linked(GREEN, `hero_share,${query},${platform},${zone}`, `[${hero}]`)}如何？点击英雄名查看`,
  qiecuo_share: (record, one, other) =>
    `实时切磋录像分享${linked(GREEN, `qiecuo_share,${record}`, `[${one} VS ${other}]`)}点击可观看`,
  handle_1: (handle, text, colour, argument) => linked(colour, `handle_1,${handle},${argument}`, text),
  open_1: (open, text, colour) => linked(colour, `open_1,${open}`, text),
  item_show: shownGoods('item_show'),
  equip_show: shownGoods('equip_show'),
  item_5: (baseId, count) => `${coloured(colourOf(baseId), nameOf(baseId))}x${count}`,
};
/** No tag reads more. */
const FIELDS = 7;

function expand(token: string): string {
  const [tag, ...fields] = token.split(',').map((field) => field.replace('{', '').replace('}', ''));
  if (!Object.hasOwn(TAGS, tag)) return tag;
  return TAGS[tag](...Array.from({ length: FIELDS }, (_, i) => fields[i] ?? ''));
}

/** Writes a token; a player's name may hold any letter. */
export const tokenOf = (tag: string, ...fields: (string | number | undefined)[]): string =>
  `{${[tag, ...fields.map((field = '') => String(field).replace(/[,{}]/g, (letter) => WIDE[letter]))].join()}}`;

/** Turns the texts of chat lines and notices into markup for labels. */
export const MessageParser = {
  /** The text as it is, for lines that are kept. */
  GetMsgData: (text: string): MsgData => ({ sourceString: text, showString: text, pureString: '' }),

  /** The text with its tokens written out. Only the server may use markup beside them: players' words stay as typed. */
  OneMethod(text: string, isByPlayer = false): MsgData {
    const shown = isByPlayer
      ? escapeMarkup(text).replace(TOKEN, expand)
      : text.replace(TOKEN, (token) => expand(escapeMarkup(token)));
    return { sourceString: shown, showString: shown, pureString: '' };
  },
};
