import type { HtmlTagDescriptor, Plugin } from 'vite'

/** Code that the page fetches before any other asks for it, by the attribute of its links. */
const parts = {
  rel: ['Root.tsx'],
  /** Means nothing to browsers: `BrevantoApp` makes it the other for members who are signed in. */
  'data-signed-in': ['askFirst.ts', 'App.tsx'],
}

/** Lets the page fetch the code of `Root` beside its first script, and that of `App` once this knows of a session. */
export const preloadRoot = (): Plugin => ({
  name: 'preload-root',
  transformIndexHtml: {
    order: 'post',
    handler(_html, { bundle = {} }) {
      const chunks = Object.values(bundle).filter((file) => file.type === 'chunk')
      return Object.entries(parts).flatMap(([attribute, modules]) => {
        const link = (kind: string, file: string, attrs = {}): HtmlTagDescriptor => ({
          tag: 'link',
          attrs: { [attribute]: kind, crossorigin: true, href: `/${file}`, ...attrs },
          injectTo: 'head',
        })
        return modules.flatMap((module) =>
          chunks
            .filter(({ moduleIds }) => moduleIds.some((id) => id.endsWith(`/app/Root/${module}`)))
            .flatMap(({ fileName, viteMetadata }) => [
              link('modulepreload', fileName),
              // the code waits for its styles
              ...[...(viteMetadata?.importedCss ?? [])].map((file) => link('preload', file, { as: 'style' })),
            ]),
        )
      })
    },
  },
})
