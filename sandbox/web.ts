import { createReadStream, existsSync, readFileSync, statSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, resolve, sep } from 'node:path';
import { brotliCompressSync, constants } from 'node:zlib';
import { VERSION_TABLE } from '../src/core/resources/version';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.fnt': 'application/json; charset=utf-8',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.svg': 'image/svg+xml',
  '.m4a': 'audio/mp4',
  '.woff2': 'font/woff2',
};
/** The rest is packed already. */
export const PACKED = new Set(['.html', '.js', '.css', '.json', '.fnt', '.svg']);

/**
 * Serves the resources as a real server stores them: under the names that the version table gives. The files
 * themselves lie under their readable names.
 */
export class ResourceFiles {
  private byStoredName = new Map<string, string>();
  private tableTime = 0;

  constructor(private readonly root: string) {}

  /** The file behind a stored name, or the readable one itself. */
  find(path: string): string | undefined {
    this.readTable();
    return inside(this.root, this.byStoredName.get(path) ?? path);
  }

  /** The readable name of what is stored under the path. */
  logicalName(path: string): string {
    this.readTable();
    return this.byStoredName.get(path) ?? path;
  }

  private readTable(): void {
    const table = join(this.root, VERSION_TABLE);
    const time = existsSync(table) ? statSync(table).mtimeMs : 0;
    if (time === this.tableTime) return;
    let entries: Record<string, string>;
    try {
      entries = JSON.parse(readFileSync(table, 'utf8')) as Record<string, string>;
    } catch {
      // The resources are just being rebuilt: the next request finds the table whole.
      return;
    }
    this.tableTime = time;
    this.byStoredName = new Map(storedNames(entries, this.root));
  }
}

/** Pairs of stored and readable path for every entry of a version table. */
function storedNames(table: Record<string, string>, root: string): [stored: string, readable: string][] {
  return Object.entries(table).map(([key, digest]) => {
    const folder = ['assets/', 'config/', ''].find((one) => existsSync(join(root, one + key))) ?? '';
    return [folder + digest + extname(key), folder + key];
  });
}

/** What a request asks for, without the slash at its front; nothing when that can't be read. */
export function pathOf({ url = '/' }: IncomingMessage): string | undefined {
  try {
    return decodeURIComponent(new URL(url, 'http://localhost').pathname).slice(1);
  } catch {
    return undefined;
  }
}

/** A file below the folder; nothing for paths that lead out of it or to nothing. */
export function inside(folder: string, path: string): string | undefined {
  const file = resolve(folder, path);
  return file.startsWith(resolve(folder) + sep) && existsSync(file) && statSync(file).isFile() ? file : undefined;
}

const compressed = new Map<string, { time: number; body: Buffer }>();

export function sendFile(request: IncomingMessage, response: ServerResponse, file: string, lasting: boolean): void {
  const type = extname(file);
  response.setHeader('Content-Type', TYPES[type] ?? 'application/octet-stream');
  response.setHeader('Cache-Control', lasting ? 'public, max-age=31536000, immutable' : 'no-cache');
  if (!PACKED.has(type) || !request.headers['accept-encoding']?.includes('br')) {
    response.setHeader('Content-Length', statSync(file).size);
    createReadStream(file).pipe(response);
    return;
  }
  const time = statSync(file).mtimeMs;
  let known = compressed.get(file);
  if (known?.time !== time) {
    known = { time, body: brotliCompressSync(readFileSync(file), { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } }) };
    compressed.set(file, known);
  }
  response.setHeader('Content-Encoding', 'br');
  response.setHeader('Content-Length', known!.body.length);
  response.end(known!.body);
}

export function notFound(response: ServerResponse): void {
  response.statusCode = 404;
  response.end('not found');
}
