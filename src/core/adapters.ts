import type { FontFile } from '../engine/text/fonts';
import { loader } from '../engine/resources/Loader';
import type { AssetAdapter } from '../engine/ui/assets';
import type { Theme, ThemeAdapter } from '../engine/ui/theme';
import { plainStyle, textStyles } from './theme';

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

/** The text styles are part of the client; the font files are resources and listed by the theme's document. */
export class GameThemeAdapter implements ThemeAdapter {
  getTheme(url: string, onSuccess: (theme: Theme) => void, onError: () => void, target?: object): void {
    loader.getResByUrl(url, 'json', (document) => {
      if (!document) {
        onError.call(target);
        return;
      }
      const { fonts } = document as { fonts: FontFile[] };
      const stored = fonts.map((font) => ({ ...font, url: loader.storedUrl(`resource/${font.url}`) }));
      onSuccess.call(target, { plainStyle, textStyles, fonts: stored });
    });
  }
}
