import { MOTIFS } from '../../icons/motifs';
import type { Picture } from '../../kit/sheet';
import { place } from '../../kit/svg';
import { centred } from '../picture';

/** What has just been reached, beside the news of it. */
export const newsIcons: Picture[] = [
  centred('taskicon', 60, 60, place(0, 0, MOTIFS.scroll(4), { scale: 0.54 })),
  centred('achieveicon', 60, 60, place(0, 0, MOTIFS.medal(5), { scale: 0.54 })),
];
