import type { RoleInfoHeadData } from './profile/RoleInfoHeadData';
import { eventOf } from '../../core/event';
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

export const FriendConst = {
  friendType,
  friendRelationType,
  /** Another player's profile has arrived: one `RoleInfoHeadData`. Raised by the role's model. */
  SET_ROLE_INFO_HEAD_DATA: eventOf<[player: RoleInfoHeadData]>('SET_ROLE_INFO_HEAD_DATA'),
} as const;
