/** Finds what a skin names: a picture, a bitmap font. The answer comes at once when it is loaded, else later, or is nothing. */
export interface AssetAdapter {
  getAsset(source: string, callback: (asset: unknown, source: string) => void, target?: object): void;
}

let adapter: AssetAdapter | undefined;

export function setAssetAdapter(next: AssetAdapter): void {
  adapter = next;
}

export function findAsset(source: string, callback: (asset: unknown) => void): void {
  if (adapter) adapter.getAsset(source, callback);
  else callback(undefined);
}
