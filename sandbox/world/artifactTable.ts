/** What the artifacts look like in a fight. */
import { artifactData, type ArtifactTable } from '../../src/common/tables/battleTables';
import { byKey } from './awards';
import { ARTIFACTS } from './items/artifacts';
import { sample } from './sample';

export const tables = [
  sample(artifactData, (): ArtifactTable => ({
    1: byKey(ARTIFACTS, ({ id }) => id, ({ id }) => ({ modelId: id })),
    7: byKey(ARTIFACTS, ({ id }) => id, ({ id }) => ({ filePath: `artifact/${id}` })),
  })),
];
