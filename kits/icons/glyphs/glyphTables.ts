import { readFileSync } from 'node:fs'
import * as regular from '@fortawesome/free-regular-svg-icons'
import * as solid from '@fortawesome/free-solid-svg-icons'
import type { Glyph } from './GlyphDrawing.tsx'
import type { IconDefinition } from './IconDefinition.ts'
import { shardOf } from './shard.ts'

// The modules also export things that are no icons.
const filled = solid as unknown as Record<string, Partial<IconDefinition>>
const outlined = regular as unknown as Record<string, IconDefinition>

const keyOf = (name: string) =>
  `fa${name
    .split('-')
    .map((word) => word[0]!.toUpperCase() + word.slice(1))
    .join('')}`
const exists = (name: string | undefined): name is string => !!name && !!filled[keyOf(name)]?.iconName

/** The names that tenants may have stored: a larger set than that of the free glyphs. The file repeats them. */
function readStoredNames() {
  const types = readFileSync(new URL(import.meta.resolve('icon-names/index.d.ts')), 'utf8')
  const names = types.slice(types.indexOf('IconName')).matchAll(/'([a-z0-9-]+)'/g)
  return [...new Set([...names].map((match) => match[1]!))]
}

function readNearNames() {
  const pairs = readFileSync(new URL('near.txt', import.meta.url), 'utf8')
    .trim()
    .split('\n')
  return new Map(pairs.map((pair) => pair.split(':') as [string, string]))
}

/** All glyphs by their stored names, spread over so many tables, and the names to choose from. */
export function makeGlyphTables(count: number) {
  const names = readStoredNames()
  const near = readNearNames()

  /** The free glyph closest to a name: its own, a listed one, or that of the name without its last words. */
  const nearest = (name: string) => {
    for (let words = name.split('-'); words.length; words = words.slice(0, -1)) {
      const stem = words.join('-')
      const found = [stem, `${stem}-alt`, near.get(stem)].find(exists)
      if (found) return found
    }
  }

  const shards = Array.from({ length: count }, (): Record<string, Glyph> => ({}))
  const add = (key: string, from: string) => {
    const { iconName, icon } = filled[from] as IconDefinition
    const [width, height, , , path] = icon
    shards[shardOf(key, count)]![key] = [width, height, String(path), outlined[keyOf(iconName)]?.icon[4] as string]
  }
  for (const key of Object.keys(filled)) if (filled[key]!.iconName) add(key, key)
  for (const name of names) {
    const found = nearest(name)
    if (found) add(keyOf(name), keyOf(found))
  }
  return { shards, offered: names.filter(exists).map(keyOf) }
}
