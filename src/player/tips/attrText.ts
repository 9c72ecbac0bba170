import type { AttrMap, OrEmpty } from '../../common/tables/playerTables';
import { AttrNameConst } from '../../common/global/AttrNameConst';

/** An attribute as a line of text: "攻击：250". */
export const attrText = (key: number, value: number): string =>
  `${AttrNameConst.GETATTRNAME(key)}：${AttrNameConst.getAttrValueText(key, value)}`;

/** Every attribute of a table's row, by id. */
export const attrTexts = (attrs: OrEmpty<AttrMap>): string[] =>
  Object.entries(attrs || {}).map(([key, value]) => attrText(Number(key), Number(value)));
