/** What the player's hero does on a map when nobody leads it. */
export enum EAiState {
  idle = 0,
  mapAuto = 1,
}

export enum EActStatus {
  none = 0,
  freeMove = 1,
  checkAutoFight = 2,
}
