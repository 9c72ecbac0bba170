/** Letters that fit into a guild's name, and into its manifesto and notice. */
export const LONGEST = { name: 6, board: 60 };
