/** What lies behind every hub. */
export const HUB_PICTURES = ['hero/ll_bg_1.jpg'];

export const HUB_WIDTH = 688;
