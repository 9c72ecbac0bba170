import { linear, pattern } from '../kit/svg';
import { mountains, ROCKS } from './mountains';
import { cloud, sun } from './sky';

const [WIDTH, HEIGHT] = [720, 1280];

/** Hills on silk above, plain silk below: what stands in front is read. Its lower end may be mirrored. */
export const silkScreen = () =>
  `<rect width="${WIDTH}" height="${HEIGHT}" fill="${linear(['#9fc3ad', '#d8d6a4@.1', '#f0d9a0@.2', '#e9cf94@.5', '#dcbc7c'])}"/>` +
  sun(384, 150, 38) +
  mountains(470, 330, 900, 230, 12, { colours: ROCKS.far, count: 9, mist: '#efd9a2', mistOpacity: 1 }) +
  mountains(330, 420, 1000, 190, 5, { colours: ROCKS.near, count: 8, mist: '#e9cf94', mistOpacity: 1 }) +
  cloud(250, 262, { scale: 1.1 }) +
  cloud(610, 236, { scale: 1.2, mirrored: true }) +
  `<rect y="420" width="${WIDTH}" height="${HEIGHT - 420}" fill="${pattern('cloud', { colour: '#b98a4a', opacity: 0.2, scale: 2 })}"/>`;
