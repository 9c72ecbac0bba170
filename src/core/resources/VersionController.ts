import type { VersionHook } from '../../engine/resources/Loader';
import { Http } from '../../net/Http';
import { VERSION_TABLE } from './version';

declare global {
  /** The table's text, asked for by the page itself; empty when the server has refused it or is out of reach. */
  var versionTable: Promise<string> | undefined;
}

/** After this long the client asks by itself. Milliseconds. */
const PATIENCE = 15_000;

const FOLDERS = { assetsPath: 'assets/', configPath: 'config/' };

/** Knows the stored name of every resource: files are kept under a digest of their content. */
export class VersionController implements VersionHook {
  private readonly resourceRoot = 'resource/';
  private versionConfig: Record<string, string> | undefined;

  async init(): Promise<void> {
    const { versionTable } = globalThis;
    globalThis.versionTable = undefined;
    const tooLate = new Promise<string>((done) => setTimeout(done, PATIENCE, ''));
    this.versionConfig = versionTable && parse(await Promise.race([versionTable, tooLate]));
    if (!this.versionConfig) await this.askForTable();
  }

  private askForTable(): Promise<void> {
    return new Promise((done, failed) => {
      const url = this.resourceRoot + VERSION_TABLE;
      const fail = () => failed(new Error(`The version table ${url} can't be loaded`));
      Http.getInstance().httpGet(
        url,
        3,
        (text?: string) => {
          const table = text && parse(text);
          if (!table) return fail();
          this.versionConfig = table;
          done();
        },
        fail,
      );
    });
  }

  getVirtualUrl(url: string): string {
    const { resourceRoot, versionConfig } = this;
    if (!url.startsWith(resourceRoot) || !versionConfig) return url;
    const path = url.slice(resourceRoot.length).replace(/\?v=.*$/, '');
    const folder = Object.values(FOLDERS).find((one) => path.includes(one)) ?? '';
    const key = folder ? path.replace(folder, '') : path;
    const stored = Object.hasOwn(versionConfig, key) ? versionConfig[key] : '';
    return resourceRoot + folder + (stored ? stored + key.slice(key.lastIndexOf('.')) : key);
  }
}

function parse(text: string): Record<string, string> | undefined {
  try {
    const table: unknown = JSON.parse(text);
    return table && typeof table === 'object' ? (table as Record<string, string>) : undefined;
  } catch {
    return undefined;
  }
}
