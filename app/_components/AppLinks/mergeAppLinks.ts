import { mergeEntries } from '~/_components/RecordForm/mergeEntries'
import type { Merge } from '~/_components/RecordForm/takeOverChanges'
import { type AppLinkEntry, linkIdOf } from './appLinkEntries'

const mergeTiles = mergeEntries<{ id: string; entry: AppLinkEntry }>(() => false)
const toTiles = (entries: AppLinkEntry[]) => entries.map((entry) => ({ id: linkIdOf(entry), entry }))

/** Tiles that two have added, removed or sorted in the same list. */
export const mergeAppLinks: Merge<AppLinkEntry[]> = (written, before, now) =>
  mergeTiles(toTiles(written), toTiles(before), toTiles(now)).map(({ entry }) => entry)
