/** Path data or any other drawing text with its numbers rounded to a tenth: path`M${x},${y}H${right}`. */
export const path = (texts: TemplateStringsArray, ...values: (number | string)[]) =>
  texts.reduce((all, text, i) => all + short(values[i - 1]) + text);

const short = (value: number | string) => (typeof value === 'number' ? String(Math.round(value * 10) / 10) : value);
