import { createHash } from 'node:crypto';
import { strToU8, zipSync } from 'fflate';
import { INSTALLED } from '../world/servers';
import type { Answer, Call } from './Platform';

interface Patch {
  patchSize: number;
  patchTime: string;
  fileCount: number;
  prevVerCode: string;
  digest: string;
  archive: Uint8Array;
}

export const PATCH_PATH = '/tpq7/formal/android/patch/';
const FOLDER = '20260101';

/** Has the patches that lead from the installed client to the newest one. */
export class PatchServer {
  private readonly patches = new Map<string, Patch>();
  private newest = INSTALLED.version;
  /** Further entries of the patch information. */
  more: Record<string, unknown> = {};

  /** Publishes a version that changes these files. */
  release(version: string, files: Record<string, string>): void {
    const archive = zipSync(Object.fromEntries(Object.entries(files).map(([name, content]) => [name, strToU8(content)])));
    this.patches.set(version, {
      archive,
      patchSize: archive.length,
      patchTime: FOLDER,
      fileCount: Object.keys(files).length,
      prevVerCode: this.newest,
      digest: createHash('sha256').update(archive).digest('hex'),
    });
    this.newest = version;
  }

  answer({ path }: Call): Answer {
    if (!path.startsWith(PATCH_PATH)) return undefined;
    const [version, , file] = path.slice(PATCH_PATH.length).split('/');
    if (version === 'ver.php') {
      return {
        res_version: this.newest,
        res_time: FOLDER,
        taste_res_version: INSTALLED.tasteVersion,
        taste_res_time: FOLDER,
        parent_version: INSTALLED.baseVersion,
        ...this.more,
      };
    }
    if (file === 'patch.zip') return this.patches.get(version)?.archive;
    return Object.fromEntries([...this.patches].map(([name, patch]) => [name, { ...patch, archive: undefined }]));
  }
}
