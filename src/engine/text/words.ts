/** No line starts with these, and none ends with those. */
export const CLOSING = /[，。、；：？！）》」』】〉”’…%,.;:?!)\]}]/;
const OPENING = /[（《「『【〈“‘([{]/;
/** Two of either side by side. */
export const MARKS = new RegExp(`(?:${CLOSING.source}|${OPENING.source}){2}`);
/** Counts the items of a list, and stays with what it counts. */
const COUNTING = /^\d+、$/;
/** A line may break before and after any of these; other letters hold together. */
export const FREE = /[\u2e80-\u9fff\uf900-\ufaff\uff00-\uffef\u3000-\u303f\s]/;
/** "每20次", "第三天": a number stays with what stands before it, and with what it counts where that is a single letter. */
const NUMBER = /[第每]?\d[\d.,]*|第[一二三四五六七八九十百]+/g;

/** The least between which a line may break: letters, with their punctuation. */
export function letters(text: string): string[] {
  const pieces: string[] = [];
  let last = '';
  for (const letter of text) {
    const piece = pieces[pieces.length - 1];
    const joins =
      piece !== undefined &&
      (CLOSING.test(letter) || OPENING.test(last) || (!FREE.test(letter) && !FREE.test(last)) || COUNTING.test(piece));
    if (joins) pieces[pieces.length - 1] += letter;
    else pieces.push(letter);
    last = letter;
  }
  return pieces;
}

let segmenter: Intl.Segmenter | undefined;

/** Where the browser's words begin. Very old ones know none, and break between letters. */
function* beginnings(text: string): Iterable<number> {
  if (!('Segmenter' in Intl)) yield* text.split('').keys();
  else for (const { index } of (segmenter ??= new Intl.Segmenter('zh', { granularity: 'word' })).segment(text)) yield index;
}

/** Words that no browser knows, by their first letter. */
const ownWords = new Map<string, Set<string>>();

/** These are never divided between two lines, whatever the browser takes for a word. */
export function keepWhole(words: Iterable<string>): void {
  for (const word of words) {
    const alike = ownWords.get(word[0]);
    if (alike) alike.add(word);
    else ownWords.set(word[0], new Set([word]));
  }
}

/** For each place in the text whether a word goes on there. */
export function insideWords(text: string): boolean[] {
  const inside: boolean[] = Array.from({ length: text.length + 1 }, () => true);
  for (const index of beginnings(text)) inside[index] = false;
  const hold = (from: number, length: number) => inside.fill(true, from + 1, from + length);
  for (let i = 0; i < text.length; i++) {
    inside[i + 1] ||= OPENING.test(text[i]);
    for (const word of ownWords.get(text[i]) ?? []) if (text.startsWith(word, i)) hold(i, word.length);
  }
  for (const { index, 0: number } of text.matchAll(NUMBER)) {
    const end = index + number.length;
    hold(index, number.length);
    inside[end] ||= !inside[end + 1];
  }
  return inside;
}
