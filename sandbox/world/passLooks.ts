/** The chat's grounds that come with the advanced battle pass: of auspicious beasts, and of the azure dragon. */
export const PASS_BUBBLES: readonly number[] = [20000004, 20000005];
