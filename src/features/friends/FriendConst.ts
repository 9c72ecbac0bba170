import { eventOf } from '../../core/event';
import type { Candidate } from './FriendModel';
import type { RoleInfoHeadData } from './profile/RoleInfoHeadData';

/** What has happened to the list of friends. */
export enum friendType {
  add = 1,
  update = 2,
  delete = 3,
}

/** What somebody is to the player. */
export enum friendRelationType {
  friend = 0,
  black = 1,
  stranger = 2,
}

/** What friends have given the player today. */
export enum friendGift {
  none = 0,
  taken = 1,
  waiting = 2,
}

export const FriendConst = {
  friendType,
  friendRelationType,
  /** Gifts that can be taken on one day. */
  GET_VIGOR_MAX_NUM: 50,
  FRIEND_MAX_NUM: 100,

  /** Friends, blacklisted players or their gifts have changed. */
  UPDATE_FRIEND_LIST: eventOf('UPDATE_FRIEND_LIST'),
  /** Those who want to become friends have changed. */
  UPDATE_APPLY_LIST_DATA: eventOf('UPDATE_APPLY_LIST_DATA'),
  /** Players who could become friends; once more when one of them has been asked. */
  SCMD_11810_HANDLER: eventOf<[players: Candidate[]]>('SCMD_11810_HANDLER'),
  /** Whom the player has looked for. */
  SCMD_11808_HANDLER: eventOf<[player: Candidate]>('SCMD_11808_HANDLER'),
  /** The figure that stands by empty lists has come. */
  MODEL_JIAZAI_OVER: eventOf('MODEL_JIAZAI_OVER'),
  /** Another player's profile has arrived: one `RoleInfoHeadData`. Raised by the role's model. */
  SET_ROLE_INFO_HEAD_DATA: eventOf<[player: RoleInfoHeadData]>('SET_ROLE_INFO_HEAD_DATA'),

  // Red dots: gifts that wait to be taken, and applications.
  FRIEND_RED_GIFTS: 'FRIEND_RED_GIFTS',
  FRIEND_RED_APPLY: 'FRIEND_RED_APPLY',
} as const;
