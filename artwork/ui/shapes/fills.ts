import { linear } from '../../kit/svg';

/** Fills that run from top to bottom, by what they stand for. */
export const FILL = {
  lacquer: linear(['#4a2119', '#2a120e@.4', '#1c0c09']),
  paper: linear(['#fbf1d8', '#f4e6c6@.5', '#e8d3a4']),
  /** A field pressed into the paper: darker at its upper edge. */
  inset: linear(['#ead6a8', '#fff8e4']),
  cinnabar: linear(['#e0503a', '#a8281c@.45', '#6e1510']),
  plaque: linear(['#c23a28', '#8d1d16@.5', '#5e100d']),
  gold: linear(['#fff4c4', '#f2bd55@.45', '#a9661c'], 0, 0, 0.2, 1),
  groove: linear(['#1c0c08', '#4a2a1c']),
  jewel: linear(['#d6ffe6', '#3fa583', '#175246']),
  /** Letters of titles on lacquer, ink and cinnabar. */
  goldLetters: linear(['#fffbe2', '#ffe08e@.45', '#e0a03c@.55', '#b9741f']),
} as const;
