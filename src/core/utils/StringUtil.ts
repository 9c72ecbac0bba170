const WAN = 10_000;
const YI = 100_000_000;

/** Rounds to a fixed count of decimals by the number's exact value, halves upwards. */
function fixed(value: number, decimals: number): string {
  return value.toFixed(decimals);
}

export const StringUtil = {
  /** Replaces "[0]", "[1]" … by the arguments, one after another; what has no argument stays. */
  format(template: string, ...args: (string | number)[]): string {
    return args.reduce<string>((text, arg, i) => text.replaceAll(`[${i}]`, () => String(arg)), template);
  },

  /** Shortens large numbers with 万 and 亿, rounded, with all its decimals. */
  convertNumber(value: number, decimals = 2): string {
    if (value >= YI) return `${fixed(value / YI, decimals)}亿`;
    if (value >= WAN) return `${fixed(value / WAN, decimals)}万`;
    return String(value);
  },
};
