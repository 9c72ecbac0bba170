const WAN = 10_000;
const YI = 100_000_000;

export const StringUtil = {
  /** Replaces "[0]", "[1]" … by the arguments, one after another; what has no argument stays. */
  format(template: string, ...args: (string | number)[]): string {
    return args.reduce<string>((text, arg, i) => text.replaceAll(`[${i}]`, () => String(arg)), template);
  },

  /** Shortens large numbers with 万 and 亿, rounded, with all its decimals. */
  convertNumber(value: number, decimals = 2): string {
    if (value >= YI) return `${(value / YI).toFixed(decimals)}亿`;
    if (value >= WAN) return `${(value / WAN).toFixed(decimals)}万`;
    return String(value);
  },

  /** For small places: what has more digits stands in whole 万 or 亿, never rounded up. */
  shortNumber(value: number, digits = 4): string {
    if (value >= YI) return `${Math.floor(value / YI)}亿`;
    return value >= 10 ** digits ? `${Math.floor(value / WAN)}万` : String(value);
  },
};
