import { ViewMgr } from '../../core/views/ViewMgr';
import { GmCtrl } from '../../platform/gm/GmCtrl';
import { type EActivityId, type EActType, EFuncType } from './NCityConst';

type Doors<Type extends number> = Partial<Record<Type, () => void>>;

const NOT_OPEN = '暂未开放';

/** What taps on the town's buildings, side buttons and icons open. Every feature adds its own lines. */
export const townDoors: { funcs: Doors<EFuncType>; acts: Doors<EActType>; icons: Doors<EActivityId>; survey?: () => void } = {
  funcs: { [EFuncType.key12]: () => GmCtrl.getInstance().showGmView() },
  acts: {},
  icons: {},
};

export function openDoor(door: (() => void) | undefined): void {
  if (door) door();
  else ViewMgr.getInstance().showTips(NOT_OPEN);
}
