import { CommonUtils } from './CommonUtils';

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

  /** For small places: no more than four digits, cut off: 9999, 1.23万, 386万, 10.5亿. */
  shortNumber(value: number): string {
    if (value < WAN) return String(value);
    const [unit, name] = value < YI ? [WAN, '万'] : [YI, '亿'];
    const digits = Math.floor(value / unit).toString().length;
    return `${CommonUtils.convertNumAtBaseToStr(value, unit, Math.min(Math.max(4 - digits, 0), 2))}${name}`;
  },
};
