import type { Jobs } from '../job';
import { draw, encodeFlat, encodeJpeg, encodeWebp } from '../kit/render';
import { battlefield, quietValley, SIDE_BAR, sideBar, TALL } from './backgrounds';
import { LOGIN, loginScene } from './login';

/** Pixels to a design unit where a picture is the first thing that players see. */
const SHARP = 1.5;
/** The client loads some pictures that nothing shows: their colours are enough. */
const TINY = 1 / 80;

const picture = (file: string, make: () => Promise<Uint8Array>) => ({
  name: file,
  make: async () => new Map([[`assets/ui/${file}`, await make()]]),
});

/** Pictures that fill the screen or stand alone. */
export const jobs: Jobs = () => [
  picture('login/loginbg.jpg', async () =>
    encodeWebp(await draw(loginScene({ gathered: true }), LOGIN.width, LOGIN.height, SHARP), { quality: 70 }),
  ),
  picture('login/login_ini.jpg', async () =>
    encodeWebp(await draw(loginScene({ gathered: false }), LOGIN.width, LOGIN.height, SHARP), { quality: 72 }),
  ),
  picture('login/loginfixbg.jpg', async () =>
    encodeWebp(await draw(sideBar(), SIDE_BAR.width, SIDE_BAR.height), { quality: 84 }),
  ),
  picture('city/cityBg.jpg', async () => encodeJpeg(await draw(quietValley(), TALL.width, TALL.height, TINY))),
  picture('fight/battlebg.png', async () => encodeFlat(await draw(battlefield(), TALL.width, TALL.height, TINY))),
];
