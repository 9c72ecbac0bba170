import { APP_PAUSE, APP_RESUME, isMobile, lifecycle } from '../engine/app';
import { pauseAudio, unlockAudio } from '../engine/audio/Sound';
import { ticker } from '../engine/time/Ticker';
import { GameWorld } from './GameWorld';

/** Phones stop the game while it is in the background; elsewhere it runs on. */
export function pauseInBackground(): void {
  if (!isMobile()) return;
  lifecycle.addEventListener(APP_PAUSE, () => {
    ticker.pause();
    pauseAudio();
    GameWorld.instance.exePause();
  });
  lifecycle.addEventListener(APP_RESUME, () => {
    ticker.resume();
    unlockAudio();
    GameWorld.instance.exeResume();
  });
}
