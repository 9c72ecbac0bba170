import { PropsConst } from '../../player/items/PropsConst';
import { doors, openDoor } from '../../player/main/doors';

/** The currencies with a "+" that leads somewhere, now or later. */
const SOURCES: readonly number[] = [PropsConst.BASE_ID_ICON, PropsConst.BASE_ID_GOLD, PropsConst.BASE_ID_HERO_EXP];

export function openMoneySource(baseId: number | undefined): void {
  if (baseId !== undefined && SOURCES.includes(baseId)) openDoor(doors.money[baseId]);
}
