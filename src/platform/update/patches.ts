import { isRecord } from '../../core/utils/parseObject';
import type { PatchInfo } from './UpdateConst';

/** The patches between two versions, oldest first. */
export interface PatchChain {
  patches: PatchInfo[];
  /** Of all patches, in bytes. */
  size: number;
  fileCount: number;
}

/** Versions and folders become parts of addresses and paths. */
export const nameOf = (value: unknown): string => {
  const name = typeof value === 'number' ? String(value) : value;
  return typeof name === 'string' && /^[0-9A-Za-z._-]+$/.test(name) && !name.includes('..') ? name : '';
};

const isCount = (value: unknown): value is number => Number.isSafeInteger(value) && (value as number) >= 0;

/**
 * Walks from the newest version back to the installed one through a file that tells of each version which one it
 * builds on. Patches that were unpacked before are left out. A text says why there is no way.
 */
export function chainOf(
  file: Readonly<Record<string, unknown>>,
  target: string,
  installed: string,
  isUnpacked: (version: string) => boolean,
): PatchChain | string {
  const chain: PatchChain = { patches: [], size: 0, fileCount: 0 };
  const seen = new Set<string>();
  for (let version = target; version !== installed;) {
    const entry = Object.hasOwn(file, version) ? file[version] : undefined;
    if (entry === undefined) return '更新包前置搜索信息缺失!';
    if (!isRecord(entry) || seen.has(version)) return '更新包信息解析失败!';
    seen.add(version);
    const { patchSize, fileCount, digest } = entry;
    const time = nameOf(entry.patchTime);
    if (!time || !isCount(patchSize) || !isCount(fileCount)) return '更新包信息解析失败!';
    if (!isUnpacked(version)) {
      chain.patches.unshift({ version, size: patchSize, time, ...(typeof digest === 'string' && { digest }) });
      chain.size += patchSize;
      chain.fileCount += fileCount;
    }
    version = nameOf(entry.prevVerCode);
    if (!version) return '更新包后置搜索信息缺失!';
  }
  return chain;
}
