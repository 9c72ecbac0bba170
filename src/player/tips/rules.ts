/** One section of a feature's rules; `desc` is marked-up text. */
export interface DescSection {
  title: string;
  desc: string;
}

/** A section's text from its numbered lines. */
export const lines = (...texts: string[]): string => texts.map((text, i) => `${i + 1}.${text}`).join('\n');

/** What matters in a line, on paper. */
export const lit = (text: string | number): string => `<font color='#448822'>${text}</font>`;
