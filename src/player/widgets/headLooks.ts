import { ResMgr } from '../../core/resources/ResMgr';
import { lookType } from '../looks/SettingConst';
import { imageFrameData } from '../looks/lookTables';
import { imageData } from '../looks/lookTables';

interface Look {
  key: lookType;
  val: number;
}

const valueOf = (looks: readonly Look[] | undefined, type: lookType): number =>
  looks?.findLast(({ key }) => key === type)?.val ?? 0;

/** The hero whose picture the player has chosen; nothing when that choice isn't known. */
export const chosenHead = (looks: readonly Look[] | undefined): number | undefined =>
  ResMgr.getInstance().getTable(imageData)?.[1][valueOf(looks, lookType.head)]?.icon;

/** The animation of the border around the head. */
export const chosenBorder = (looks: readonly Look[] | undefined): number | undefined =>
  ResMgr.getInstance().getTable(imageFrameData)?.[1][valueOf(looks, lookType.headBorder)]?.id;

/** The picture of the player's title; 0 for none. */
export const chosenTitle = (looks: readonly Look[]): number => valueOf(looks, lookType.title);

/** The office level, 0 for none. */
export const officeOf = (looks: readonly Look[]): number =>
  looks.reduce((sum, { key, val }) => (key === lookType.vip ? sum + val : sum), 0);
