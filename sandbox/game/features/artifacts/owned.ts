/*
 * Keeps what the other artifact modules share: the tables, a player's artifacts and the places
 * where they stand. Artifacts are items in their own storage, with level and stars among their
 * extra attributes, while places are a map from place number to item id. Changes go through raise
 * and loseArtifacts, which alter the items and then report them with itemsChanged.
 */
import { godAnimalData, type GodAnimalTable } from '../../../../src/features/artifacts/artifactTables';
import type { ArtifactGrowth } from '../../../../src/features/artifacts/artifactRules';
import { IEquipAttrType, storageTypeGroup } from '../../../../src/player/bag/BackpackConst';
import { contentOf } from '../../../world/tables';
import { partOf, type Player } from '../../Player';
import type { Item } from '../../Storages';
import { itemsChanged } from '../../wealth';

export const TABLES = contentOf(godAnimalData) as GodAnimalTable;
/**
 * The keys of this table are the place numbers; role_lv is the player level from which each is
 * open.
 */
const PLACES = Object.entries(TABLES['5']).map(([pos, { role_lv }]) => ({ pos: Number(pos), role_lv }));

const { ex_god_animal_streng: LEVEL, ex_god_animal_star: STAR } = IEquipAttrType;

/** Who stands where: a player's artifacts by their places. */
export const placesOf = partOf(() => new Map<number, number>());

/** So many places are open at a level. */
export const placesAt = (lev: number): number => PLACES.filter(({ role_lv }) => role_lv <= lev).length;

export const artifactsOf = ({ storages }: Player): Item[] => storages.list(storageTypeGroup.godAnimal);

export const findArtifact = (player: Player, id: number): Item | undefined => artifactsOf(player).find((one) => one.id === id);

/**
 * Compares item ids, so a copy of the same kind elsewhere in the storage doesn't count as placed.
 */
export const isPlaced = (player: Player, id: number): boolean => [...placesOf(player).values()].includes(id);

const extra = ({ exattr }: Item, type: IEquipAttrType) => exattr.find((one) => one.type === type);

/**
 * A copy of the values at this moment, to be read again after a raise. A missing attribute reads
 * as 0.
 */
export const growthOf = (artifact: Item): ArtifactGrowth => ({
  base_id: artifact.base_id,
  color: artifact.color,
  lev: extra(artifact, LEVEL)?.value ?? 0,
  star: extra(artifact, STAR)?.value ?? 0,
});

/** One more level, or one more star. */
export function raise(player: Player, artifact: Item, what: 'lev' | 'star'): void {
  // The attribute must exist already: growthOf tolerates its absence, but this would throw.
  extra(artifact, what === 'lev' ? LEVEL : STAR)!.value++;
  itemsChanged(player, [artifact], storageTypeGroup.godAnimal);
}

export function loseArtifacts(player: Player, artifacts: readonly Item[]): void {
  // Places are not touched, so callers have to make sure that none of these is placed.
  for (const artifact of artifacts) player.storages.take(artifact, 1);
  itemsChanged(player, artifacts, storageTypeGroup.godAnimal);
}

/** Those that fight, in the order of their places. */
export const placedArtifacts = (player: Player): ArtifactGrowth[] =>
  [...placesOf(player)]
    .sort(([a], [b]) => a - b)
    .flatMap(([, id]) => {
      const artifact = findArtifact(player, id);
      // An id without an item is passed over, and so adds no bonus.
      return artifact ? [growthOf(artifact)] : [];
    });
