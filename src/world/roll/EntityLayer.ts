import { PosData, type SizeData } from '../../core/utils/geometry';
import { Node } from '../../engine/display/Node';

const MAX_TEAM_MAKER = 6;
const IN_ROW = 3;

const places = (left: number, top: number, rowStep: number): PosData[] =>
  Array.from(
    { length: MAX_TEAM_MAKER },
    (_, i) => new PosData(left + (i % IN_ROW) * 140, top + Math.floor(i / IN_ROW) * rowStep),
  );

/** The places of two teams: the player's below, the enemy's above, the second row of each farther from the middle. */
export class EntityLayer extends Node {
  readonly m_selfPosGroup: readonly PosData[];
  readonly m_enemyPosGroup: readonly PosData[] = places(130, 400, -100);

  constructor({ height }: SizeData) {
    super();
    this.m_selfPosGroup = places(140, height - 300, 100);
  }
}
