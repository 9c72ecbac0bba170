import { loader } from '../../engine/resources/Loader';
import type { AssetAdapter } from '../../engine/ui/assets';

/** Finds the pictures that skins name: by key, else by URL. */
export class GameAssetAdapter implements AssetAdapter {
  getAsset(source: string, callback: (asset: unknown, source: string) => void, target?: object): void {
    const loaded = loader.getRes(source);
    const answer = (asset: unknown) => callback.call(target, asset, source);
    if (loaded !== undefined) answer(loaded);
    else if (loader.hasKey(source) || !source.includes('/')) loader.getResAsync(source, answer);
    else loader.getResByUrl(source, 'image', answer);
  }
}
