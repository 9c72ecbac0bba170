import { COLOUR, lettered, linear, type Picture, title } from '../drawing';

const worth = (name: string, words: string) => lettered(name, words, linear(['#c23a28', '#6e1510']), COLOUR.goldLight);

/** What thanks for all payments is called, and what it is worth. */
export const sheet: Picture[] = [
  title('cz_artf_sc1', '神将赵云'),
  title('cz_artf_sc2', '橙装相赠'),
  worth('cz_artf_sc198', '价值198元'),
  worth('cz_artf_sc998', '价值998元'),
];
