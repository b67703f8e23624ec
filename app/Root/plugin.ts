import type { HtmlTagDescriptor, Plugin } from 'vite'

/** Code that the page fetches before any other asks for it: at once, or when `preloadFor` says that it is due. */
const parts = [
  { modules: ['app/Root/Root.tsx'] },
  { due: 'members', modules: ['app/Root/askFirst.ts', 'app/Root/App.tsx'] },
  { due: 'texts', modules: ['app/_components/HTMLContent/WebParsedContent.tsx'] },
  { due: 'homePage', modules: ['app/plugins/HomePage/HomePage.tsx'] },
]

/** Names the files of these parts in the page. */
export const preloadParts = (): Plugin => ({
  name: 'preload-parts',
  transformIndexHtml: {
    order: 'post',
    handler(html, { bundle = {} }) {
      const chunks = Object.values(bundle).filter((file) => file.type === 'chunk')
      const linked = new Set<string>()
      const link = (href: string, rel: string, due?: string, attrs = {}): HtmlTagDescriptor[] => {
        if (linked.has(href) || html.includes(href)) return []
        linked.add(href)
        const when = due ? { 'data-due': due, 'data-rel': rel } : { rel }
        return [{ tag: 'link', attrs: { ...when, crossorigin: true, href: `/${href}`, ...attrs }, injectTo: 'head' }]
      }
      const filesOf = (module: string) => {
        const file = chunks.find(({ moduleIds }) => moduleIds.some((id) => id.endsWith(`/${module}`)))
        return file ? [file, ...chunks.filter(({ fileName }) => file.imports.includes(fileName))] : []
      }
      return parts.flatMap(({ due, modules }) =>
        modules.flatMap(filesOf).flatMap(({ fileName, viteMetadata }) => [
          ...link(fileName, 'modulepreload', due),
          // the code waits for its styles
          ...[...(viteMetadata?.importedCss ?? [])].flatMap((file) => link(file, 'preload', due, { as: 'style' })),
        ]),
      )
    },
  },
})
