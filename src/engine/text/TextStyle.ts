/** How letters look. Labels share named styles and may overrule single values. */
export interface TextStyle {
  /** A typeface that the application has registered. */
  face: string;
  weight: number;
  size: number;
  /** "#rrggbb" */
  colour: string;
  /** Drawn behind the letters; width 0 leaves it out. */
  outline: string;
  outlineWidth: number;
  letterSpacing: number;
  /** Free space between two lines. */
  lineSpacing: number;
}

const styles = new Map<string, Partial<TextStyle>>();

let plain: TextStyle = {
  face: 'sans-serif',
  weight: 400,
  size: 24,
  colour: '#ffffff',
  outline: '#000000',
  outlineWidth: 0,
  letterSpacing: 0,
  lineSpacing: 6,
};

/** What a label without a style looks like. */
export function setPlainStyle(style: TextStyle): void {
  plain = style;
}

export function defineTextStyle(name: string, style: Partial<TextStyle>): void {
  styles.set(name, style);
}

/** Before the application has named its styles, every name may become one. */
export const mayBeTextStyle = (name: string): boolean => !styles.size || styles.has(name);

export function resolveTextStyle(name: string | undefined, own: Partial<TextStyle> | undefined): TextStyle {
  return { ...plain, ...(name && styles.get(name)), ...own };
}
