import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';

/** What the player can spend on an artifact: of its own kind only others that are free and new. */
export function spareNum(baseId: number, artifactId: number): number {
  const props = PropsCtrl.getInstance();
  const isArtifact = props.getItemDataConfigByBaseId(baseId)?.group === PropsConst.ITEM_GROUP_13;
  return isArtifact ? props.findGodAnimalNum(baseId, artifactId) : props.ownedNum(baseId);
}

export const canSpend = (costs: readonly { base_id: number; quantity: number }[], artifactId: number): boolean =>
  costs.every(({ base_id, quantity }) => spareNum(base_id, artifactId) >= quantity);
