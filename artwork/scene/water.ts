import { linear, pattern } from '../kit/svg';
import { path } from './path';

/** Water in scales of waves that rises out of the mist. */
export function waves(x: number, y: number, width: number, height: number, opacity = 1): string {
  return `<g opacity="${opacity}"><rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${linear(['#7fb8b0@0@0', '#5a9fa6@.2@.9', '#2f7a8e', '#205a74'])}"/>`
    + path`<rect x="${x}" y="${y + height * 0.1}" width="${width}" height="${height * 0.9}" fill="${pattern('wave', { colour: '#f3e0a8', width: 1.3, opacity: 0.38, scale: 1.9 })}"/></g>`;
}
