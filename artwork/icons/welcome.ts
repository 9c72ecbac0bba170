/*
 * Composes one wide banner from the scene kit, painted from back to front: sky, sun, mountains,
 * clouds, pines and then the four heroes. The order of the joined texts is the depth.
 */
import { hero } from '../scene/modes';
import { mountains } from '../scene/mountains';
import { framed } from '../scene/passes';
import { pine } from '../scene/plants';
import { cloud, sun } from '../scene/sky';
import { linear } from '../kit/svg';

/**
 * Shared by the frame, the sky and the exported entry, so the three can't disagree; the scenery's
 * positions are fixed numbers and don't follow a change here.
 */
const SIZE = { width: 624, height: 200 };

/** Heroes greet whoever reads the notices. */
const welcome = (): string =>
  framed(
    SIZE.width,
    SIZE.height,
    `<rect width="${SIZE.width}" height="${SIZE.height}" fill="${linear(['#7fb9c6', '#b9d8c4@.4', '#f6e3ac'])}"/>` +
      sun(312, 70, 44, '#e8714a') +
      mountains(312, 170, 720, 120, 21, { mist: '#f6e3ac' }) +
      cloud(96, 60, { scale: 0.9 }) +
      cloud(540, 52, { scale: 0.8, mirrored: true }) +
      pine(44, 190, 3, { scale: 1.1 }) +
      pine(584, 190, 5, { scale: 1.1 }) +
      [
        hero('张飞', 150, 190, 0.5),
        hero('刘备', 252, 188, 0.5),
        hero('关羽', 378, 188, 0.5, true),
        hero('赵云', 480, 190, 0.5, true),
      ].join(''),
  );

export const notices = [{ path: 'welcome', ...SIZE, drawing: welcome }];
