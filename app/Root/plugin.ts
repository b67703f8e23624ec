import type { Plugin } from 'vite'

/** Lets the page fetch the code of `Root` at once, not only when the entry script has come. */
export const preloadRoot = (): Plugin => ({
  name: 'preload-root',
  transformIndexHtml: {
    order: 'post',
    handler: (_html, { bundle = {} }) =>
      Object.values(bundle)
        .filter((file) => file.type === 'chunk' && file.moduleIds.some((id) => id.endsWith('/app/Root/Root.tsx')))
        .map(({ fileName }) => ({
          tag: 'link',
          attrs: { rel: 'modulepreload', crossorigin: true, href: `/${fileName}` },
          injectTo: 'head',
        })),
  },
})
