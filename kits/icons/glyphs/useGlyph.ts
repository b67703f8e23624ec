import shards from 'virtual:glyphs'
import { ownValue } from 'kits/react-tools/ownValue'
import { useEffect, useState } from 'react'
import type { Glyph } from './GlyphDrawing'
import { shardOf } from './shard'

/** The tables that have come; they stay until the page unloads. */
const arrived: Record<number, Record<string, Glyph>> = {}

const fetchTable = (shard: number, whenThere?: () => void) =>
  shards[shard]!().then(
    (table) => {
      arrived[shard] = table.default
      whenThere?.()
    },
    () => {}, // offline: the next icon of this table asks again
  )

/** Fetches those that menus usually show, so that their icons are drawn once. */
export const fetchCommonGlyphs = () => fetchTable(0)

/** The glyph of a stored name: nothing while its table is on its way, and nothing for an unknown name. */
export function useGlyph(name: string): Glyph | undefined {
  const [, redraw] = useState({})
  const shard = shardOf(name, shards.length)
  const table = arrived[shard]
  // Asked while drawing: until the effect runs, the table may have come for another icon.
  const isThere = !!table
  useEffect(() => {
    if (!name || isThere) return
    let isShown = true
    void fetchTable(shard, () => {
      if (isShown) redraw({})
    })
    return () => {
      isShown = false
    }
  }, [name, shard, isThere])
  return ownValue(table, name)
}
