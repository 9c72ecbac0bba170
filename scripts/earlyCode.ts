import type { HtmlTagDescriptor, Plugin } from 'vite';

/** Needed on every phone, but named only by the code that the page loads first. */
const RENDERER = /^assets\/WebGLRenderer-/;

/** Lets the page fetch the renderer together with its first code. */
export const earlyCode = (): Plugin => ({
  name: 'early-code',
  transformIndexHtml: {
    // The page's own links stand there by then.
    order: 'post',
    handler(html, { bundle = {} }) {
      const names = Object.keys(bundle).filter((name) => RENDERER.test(name));
      for (const name of names) {
        const chunk = bundle[name];
        if (chunk.type === 'chunk') names.push(...chunk.imports.filter((one) => !names.includes(one)));
      }
      return names
        .filter((name) => !html.includes(name))
        .map((name): HtmlTagDescriptor => ({
          tag: 'link',
          attrs: { rel: 'modulepreload', crossorigin: true, href: `./${name}` },
          injectTo: 'head',
        }));
    },
  },
});
