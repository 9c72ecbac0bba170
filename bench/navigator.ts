/** The renderer's library asks for a navigator while it loads. */
Object.defineProperty(globalThis, 'navigator', { value: { userAgent: 'node' }, configurable: true });
