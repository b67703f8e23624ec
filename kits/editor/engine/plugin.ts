import { readFileSync } from 'node:fs'
import type { Plugin } from 'vite'

/** Leaves out the rich-text component's texts in languages that the editor doesn't use, and has its licence travel along. */
export const editorComponent = (): Plugin => ({
  name: 'editor-component',
  enforce: 'pre',
  resolveId: (id, importer) =>
    id === './languages.js' && importer?.includes('/node_modules/jodit/') ? '\0editor-languages' : undefined,
  load: (id) => (id === '\0editor-languages' ? 'export default {}' : undefined),
  generateBundle() {
    const source = readFileSync(new URL(import.meta.resolve('jodit/LICENSE.txt')))
    this.emitFile({ type: 'asset', fileName: 'editor-licence.txt', source })
  },
})
