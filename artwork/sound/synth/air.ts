import { together, type Instrument } from './note';
import { RATE, seconds } from './sound';

/** Air that something moves through: a band of noise that wanders as long as the note lasts. */
interface Air {
  /** The middle of the band at the start and at the end, in hertz. */
  from: number;
  to: number;
  /** From 0, all noise, to 1, nearly a whistle. */
  focus: number;
  /** When it is loudest, as a part of the note. */
  peak: number;
}

/** A sleeve or a card that flies past. */
export const whoosh = moved({ from: 380, to: 2400, focus: 0.55, peak: 0.72 });

/** A blade or an arrow that cuts through it. */
export const cut = moved({ from: 1300, to: 3600, focus: 0.6, peak: 0.6 });

/** Fire that leaps up, or a wave that rolls over the ground. */
export const blaze = moved({ from: 260, to: 900, focus: 0.25, peak: 0.3 });

/** A sheet of paper turned over. */
export const paper = moved({ from: 1100, to: 2600, focus: 0.35, peak: 0.35 });

/** Dust that settles. */
export const dust = moved({ from: 2600, to: 600, focus: 0.4, peak: 0.12 });

function moved({ from, to, focus, peak }: Air): Instrument {
  return (notes, random) =>
    together(notes, ({ length, loud }) => {
      const sound = new Float32Array(seconds(length));
      const damping = 1.6 * (1 - focus) + 0.15;
      let low = 0;
      let band = 0;
      for (let i = 0; i < sound.length; i++) {
        const part = i / sound.length;
        const speed = 2 * Math.sin((Math.PI * from * (to / from) ** part) / RATE);
        low += speed * band;
        band += speed * (random() * 2 - 1 - low - damping * band);
        const swell = part < peak ? part / peak : (1 - part) / (1 - peak);
        sound[i] = band * loud * swell * swell * (3 - 2 * swell);
      }
      return sound;
    });
}
