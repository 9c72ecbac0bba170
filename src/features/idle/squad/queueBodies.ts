import { EntityConst, EUpateMcBodyType } from '../../../world/EntityConst';
import type { McModelInfo } from '../../../common/global/GlobalModel';
import { McAni } from '../../../core/anim/McAni';
import { EResHttpItemType } from '../../../core/resources/NResMgrConst';
import type { SquadActor } from './SquadActor';

/**
 * Gives a figure the looks of a model, seen from the front and from behind; `startReplacePreBody` puts them on. Standing
 * brings the files, everything else is made when it is first shown.
 */
export function queueBodies(
  actor: Pick<SquadActor, 'preUpdateMcBody'>,
  [front, back]: readonly [McModelInfo, McModelInfo],
): void {
  for (const { jsonPath, texPath, scale } of [back, front]) {
    EntityConst.HANGUP_MODEL_ACT_GROUP.forEach((name, kind: EUpateMcBodyType) => {
      const make = () => Object.assign(new McAni(jsonPath, texPath, name, EResHttpItemType.mc), { scale });
      actor.preUpdateMcBody(kind === EUpateMcBodyType.idle ? make() : make, kind, jsonPath === back.jsonPath);
    });
  }
}
