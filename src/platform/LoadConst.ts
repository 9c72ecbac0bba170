import { eventOf } from '../core/event';
export const LoadConst = {
  /** The share that is loaded, in whole per cent. */
  UPDATE_PROGRESS_EVENT: eventOf<[percent: number]>('UPDATE_PROGRESS_EVENT'),
  /** Something didn't come. */
  LOAD_FAILED_EVENT: eventOf('LOAD_FAILED_EVENT'),
  PRE_LOAD_ANI_ID_GROUP: [
    100006301, 100006302, 100006303, 1000064, 1000065, 1000066, 1000067, 1000081, 1000024, 1000025, 1000026, 1000027, 1000028,
    1000023, 1000021, 1000022, 1000050, 100003901, 100003902, 100003903, 100003904, 100003905, 1000082, 100000201,
  ],
  PRE_LOAD_SOUND_GROUP: [
    'ui/btnclick',
    'ui/recruitfly',
    'ui/recruitshow',
    'ui/fightsuccess',
    'ui/gainsound1',
    'ui/gainsound2',
    'ui/equipcomb',
    'ui/resolve',
    'ui/viewclick',
    ...Array.from({ length: 19 }, (_, i) => `packin/yindao_${i + 1}`),
  ],
} as const;
