import './navigator';
import { createCanvas } from '@napi-rs/canvas';
import { DOMAdapter } from 'pixi.js';

/** Texts are measured without a browser, too. */
DOMAdapter.set({ ...DOMAdapter.get(), createCanvas: (width = 1, height = 1) => createCanvas(width, height) as never });
