import { type FontFile, registerFonts } from '../text/fonts';
import { defineTextStyle, setPlainStyle, type TextStyle } from '../text/TextStyle';

/** What all components share: typefaces and named text styles. */
export interface Theme {
  fonts: FontFile[];
  plainStyle: TextStyle;
  textStyles: Readonly<Record<string, Partial<TextStyle>>>;
}

export interface ThemeAdapter {
  getTheme(url: string, onSuccess: (theme: Theme) => void, onError: () => void, target?: object): void;
}

let adapter: ThemeAdapter | undefined;

export function setThemeAdapter(next: ThemeAdapter): void {
  adapter = next;
}

/** Ends once the theme is in force; fails when it can't be loaded. */
export async function loadTheme(url: string): Promise<void> {
  const theme = await new Promise<Theme>((found, failed) => {
    if (adapter) adapter.getTheme(url, found, () => failed(new Error(`The theme ${url} can't be loaded`)));
    else failed(new Error('There is no theme adapter'));
  });
  setPlainStyle(theme.plainStyle);
  for (const [name, style] of Object.entries(theme.textStyles)) defineTextStyle(name, style);
  registerFonts(theme.fonts);
}
