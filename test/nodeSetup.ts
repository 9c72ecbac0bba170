import { createCanvas } from '@napi-rs/canvas';
import { vi } from 'vitest';

/** The thread's last test file leaves its singletons behind. */
vi.resetModules();

/**
 * Lets the display tree, text measuring and touches run without a browser: the renderer's library asks for a navigator
 * while it loads and for canvases while it measures.
 */
Object.defineProperty(globalThis, 'navigator', { value: { userAgent: 'node', language: 'zh-CN' }, configurable: true });

const { DOMAdapter } = await import('pixi.js');
const { setErrorReporter } = await import('../src/engine/errors');

DOMAdapter.set({ ...DOMAdapter.get(), createCanvas: (width = 1, height = 1) => createCanvas(width, height) as never });

const { failOnError } = await import('./errors');
setErrorReporter(failOnError);
