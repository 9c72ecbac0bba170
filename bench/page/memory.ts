import { textureBytes } from '../../src/engine/app';
declare global {
  interface Window {
    memory: { textures(): number };
  }
}
window.memory = { textures: textureBytes };
