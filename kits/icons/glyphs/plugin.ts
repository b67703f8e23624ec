import { readFileSync } from 'node:fs'
import type { Plugin } from 'vite'
import { makeGlyphTables } from './glyphTables.ts'

/** So many that a stored icon costs one request of about 5 kB. */
const SHARDS = 128

/** Offers `virtual:glyphs` (one loader for each table of glyphs) and `virtual:glyph-names` (the names to choose from). */
export function glyphs(): Plugin {
  let tables: ReturnType<typeof makeGlyphTables> | undefined
  return {
    name: 'glyphs',
    resolveId: (id) => (id.startsWith('virtual:glyph') ? `\0${id}` : undefined),
    /** The licence of the drawings asks for a credit: it travels beside the build. */
    generateBundle() {
      const licence = new URL(import.meta.resolve('@fortawesome/free-solid-svg-icons/package.json'))
      const source = readFileSync(new URL('LICENSE.txt', licence))
      this.emitFile({ type: 'asset', fileName: 'icons-licence.txt', source })
    },
    load(id) {
      if (!id.startsWith('\0virtual:glyph')) return
      tables ??= makeGlyphTables(SHARDS)
      if (id === '\0virtual:glyph-names') return `export default ${JSON.stringify(tables.offered)}`
      if (id === '\0virtual:glyphs')
        return `export default [${tables.shards.map((_, i) => `() => import('virtual:glyphs/${i}')`)}]`
      return `export default JSON.parse(${JSON.stringify(JSON.stringify(tables.shards[Number(id.split('/')[1])]))})`
    },
  }
}
