import { textureBytes } from '../../src/engine/app';

/** Runs in the client's page: what the page alone can tell of its memory. */

const memory = { textures: textureBytes };

declare global {
  interface Window {
    memory: typeof memory;
  }
}
window.memory = memory;
