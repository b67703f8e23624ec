import { readdirSync, readFileSync } from 'node:fs'
import type { Plugin } from 'vite'

/** Runs the scripts of documents, or stands in for what every browser has. */
const unneeded = /quickjs|\.js$/i

/** Adds what the library fetches by itself: fonts and tables that documents leave out, and readers of their pictures. */
export const documentFiles = (): Plugin => ({
  name: 'document-files',
  generateBundle() {
    const source = new URL('.', import.meta.resolve('pdfjs-dist/package.json'))
    const { version } = JSON.parse(readFileSync(new URL('package.json', source), 'utf8'))
    const emit = (path: string, fileName = path) =>
      this.emitFile({
        type: 'asset',
        fileName: `assets/pdfjs-${version}/${fileName}`,
        source: readFileSync(new URL(path, source)),
      })
    emit('LICENSE')
    // Many servers don't know that ".mjs" is a script, and browsers run nothing else.
    emit('legacy/build/pdf.worker.min.mjs', 'worker.js')
    for (const folder of ['cmaps', 'iccs', 'standard_fonts', 'wasm'])
      for (const name of readdirSync(new URL(folder, source))) if (!unneeded.test(name)) emit(`${folder}/${name}`)
  },
})
