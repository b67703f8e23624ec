import type { Plugin } from 'vite'

/** What the page fetches before any code asks for it, by how its links call that. */
const links = {
  /** Not only when the entry script has come. */
  modulepreload: '/app/Root/Root.tsx',
  /** Means nothing to browsers: `BrevantoApp` turns it into the other for members who are signed in. */
  'signed-in': '/app/Root/App.tsx',
}

/** Lets the page fetch the code of `Root` at once, and beside it that of `App`. */
export const preloadRoot = (): Plugin => ({
  name: 'preload-root',
  transformIndexHtml: {
    order: 'post',
    handler: (_html, { bundle = {} }) =>
      Object.entries(links).flatMap(([rel, module]) =>
        Object.values(bundle)
          .filter((file) => file.type === 'chunk' && file.moduleIds.some((id) => id.endsWith(module)))
          .map(({ fileName }) => ({
            tag: 'link',
            attrs: { rel, crossorigin: true, href: `/${fileName}` },
            injectTo: 'head' as const,
          })),
      ),
  },
})
