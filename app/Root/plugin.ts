import type { HtmlTagDescriptor, Plugin } from 'vite'

/** Code that the page fetches before any other asks for it: at once, or when `preloadFor` says that it is due. */
const parts = [
  { modules: ['app/Root/Root.tsx'] },
  {
    due: 'visitors',
    modules: ['app/_views/LoginView/LoginView.tsx', 'app/_views/LoginView/forms/LoginForm/LoginForm.tsx'],
  },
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
      const link = (file: string, use: { rel: string; as?: string }): HtmlTagDescriptor[] => {
        if (linked.has(file) || html.includes(file)) return []
        linked.add(file)
        return [{ tag: 'link', attrs: { ...use, crossorigin: true, href: `/${file}` } }]
      }
      const filesOf = (module: string) => {
        const file = chunks.find(({ moduleIds }) => moduleIds.some((id) => id.endsWith(`/${module}`)))
        const files = new Set(file && [file])
        // what a set gains meanwhile comes in the same round
        for (const { imports } of files)
          for (const chunk of chunks) if (imports.includes(chunk.fileName)) files.add(chunk)
        return [...files]
      }
      const tags = parts.flatMap(({ due, modules }) => {
        const links = modules.flatMap(filesOf).flatMap(({ fileName, viteMetadata }) => [
          ...link(fileName, { rel: 'modulepreload' }),
          // the code waits for its styles
          ...[...(viteMetadata?.importedCss ?? [])].flatMap((file) => link(file, { rel: 'preload', as: 'style' })),
        ])
        return due ? { tag: 'template', attrs: { 'data-due': due }, children: links } : links
      })
      return tags.map((tag) => ({ ...tag, injectTo: 'head' as const }))
    },
  },
})
