import type { Node } from '../display/Node';
import { reportError } from '../errors';

/** Finds what a skin names: a picture, a bitmap font. The answer comes at once when it is loaded, else later, or is nothing. */
export interface AssetAdapter {
  getAsset(source: string, callback: (asset: unknown, source: string) => void, target?: object): void;
}

let adapter: AssetAdapter | undefined;

export function setAssetAdapter(next: AssetAdapter): void {
  adapter = next;
}

/** A node that gets nothing stays empty; developers learn which one it is. */
export function findAsset(source: string, asker: Node, callback: (asset: unknown) => void): void {
  if (!adapter) {
    callback(undefined);
    return;
  }
  adapter.getAsset(source, (asset) => {
    if (asset === undefined && !asker.destroyed) reportError(new Error(`there is no "${source}" to show`), asker.describe());
    callback(asset);
  });
}
