import { loader } from '../../engine/resources/Loader';
import type { FontFile } from '../../engine/text/fonts';
import type { Theme, ThemeAdapter } from '../../engine/ui/theme';
import { plainStyle, textStyles } from '../kit/textStyles';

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
