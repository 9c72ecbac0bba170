import { eventOf } from '../../core/event';
/** How the app shell reports on patches. */
export enum EUpdateCode {
  netDisconnect = 0,
  patchSizeErr = 1,
  patchCountErr = 2,
  patchDownSize = 3,
  patchMiss = 4,
  patchException = 5,
  startCompess = 6,
  compessFile = 7,
  compessSuccess = 8,
  updateSucess = 9,
}

export enum ESizeUnit {
  kb = 0,
  m = 1,
}

/** Which client a server needs, when it isn't this one. */
export enum ESwitchType {
  none = 0,
  normal = 1,
  taste = 2,
}

export const UpdateConst = {
  EUpdateCode,
  ESizeUnit,
  ESwitchType,
  /** What is being done. */
  UPDATE_CONTENT_EVT: eventOf<[text: string]>('UPDATE_CONTENT_EVT'),
  /** The same, and how far it is in whole per cent. */
  UPDATE_PROGRESS_EVT: eventOf<[text: string, percent: number]>('UPDATE_PROGRESS_EVT'),
} as const;

/** One patch to download, as the app shell is told of it. */
export interface PatchInfo {
  version: string;
  size: number;
  /** The folder with its files. */
  time: string;
  /** Of the patch's file; the app shell refuses one with another digest. */
  digest?: string;
}
