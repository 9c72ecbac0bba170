/** The stages of a run. */
export enum EStateGroup {
  start = 'startState',
  update = 'updateState',
  load = 'loadState',
  login = 'loginState',
  main = 'mainState',
}
