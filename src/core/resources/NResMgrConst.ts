/** The download channels. */
export enum EResHttpType {
  none = 0,
  map = 1,
  model = 2,
  effect = 3,
  icon = 4,
}

/** What a resource is for; decides its place in its channel's queue. */
export enum EResHttpItemType {
  mini = 0,
  tile = 1,
  mc = 2,
  bones = 3,
  uiEft = 4,
  mapEft = 5,
  hgFightEft = 6,
  roundFightEft = 7,
  icon = 8,
  sound = 9,
}

export const NResMgrConst = { EResHttpType, EResHttpItemType };
