import { ResMgr } from './ResMgr';

/** Reads a file that may have changed since it was last read. The callback gets nothing when it can't be had. */
export function readText(path: string, callback: (text?: string) => void): void {
  const resources = ResMgr.getInstance();
  resources.loadUrlRes(path, 'text', (text) => {
    resources.destroyRes(path, true);
    callback(text as string | undefined);
  });
}
