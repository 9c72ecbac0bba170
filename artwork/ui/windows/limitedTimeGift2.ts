import type { Picture } from '../drawing';
import { names, sheet as others } from './limitedTimeGift';

export const sheet: Picture[] = names.slice(others.length);
