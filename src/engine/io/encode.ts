import { unzipSync } from 'fflate';
import { md5 } from 'js-md5';

/** The MD5 digest of a text's UTF-8, in lower-case hexadecimal. */
export const digest = (text: string): string => md5(text);

/** Base64 of a text's UTF-8. */
export function toBase64(text: string): string {
  let binary = '';
  for (const byte of new TextEncoder().encode(text)) binary += String.fromCharCode(byte);
  return btoa(binary);
}

export function fromBase64(encoded: string): string {
  return new TextDecoder().decode(Uint8Array.from(atob(encoded), (c) => c.charCodeAt(0)));
}

/** One entry of a zip archive in memory; nothing when it isn't there or the archive is broken. */
export function readZipEntry(archive: Uint8Array, name?: string): Uint8Array | undefined {
  try {
    const entries = unzipSync(archive, { filter: (file) => name === undefined || file.name === name });
    return name === undefined ? Object.values(entries)[0] : entries[name];
  } catch {
    return undefined;
  }
}
