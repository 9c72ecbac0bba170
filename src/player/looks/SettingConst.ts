import { eventOf } from '../../core/event';

/** What a look of a player is; its value is an id, a level for `vip`. */
export enum lookType {
  head = 1,
  headBorder = 2,
  figure = 3,
  title = 4,
  /** The office level, 0 for none. */
  vip = 5,
  /** Behind the player's lines in the chat. */
  bubble = 6,
}

/** What the player's settings and looks tell, and how the server keeps the settings. */
export const SettingConst = {
  lookType,

  // Keys of the settings: the step of the fights' speed, and whether music and sounds are heard.
  SET_RFSCALE: 'rfScale',
  SET_MUSIC: 'music',
  SET_SOUND: 'sound',

  /** What the player may wear of this kind has arrived or changed. */
  UPDATE_LOOKS: eventOf<[kind: lookType]>('UPDATE_LOOKS'),
  /** The city that the player has chosen holds. */
  SCMD_12076: eventOf('SCMD_12076'),
  /** The stored choice has arrived. */
  UPDATE_SETTING_MUSIC: eventOf('UPDATE_SETTING_MUSIC'),
  UPDATE_SETTING_SOUND: eventOf('UPDATE_SETTING_SOUND'),

  // Pictures that come with a window: behind the player's own head, and behind what he tries on.
  CARD_PICTURE: 'setting/sz_bg_ka.jpg',
  STAGE_PICTURE: 'setting/sz_bg_guang.jpg',
  SERVICE_PICTURE: 'setting/sz_bg_kf.png',

  /** The red dot of new looks; below it one for each kind, followed by its `lookType`. */
  SETTING_RED: 'SETTING_RED',
  SETTING_RED_: 'SETTING_RED_',
} as const;
