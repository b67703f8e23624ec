import { mergeEntries } from '~/_components/RecordForm/mergeEntries'
import { nameEntries } from '~/_components/RecordForm/mergeNamedEntries'

const merge = mergeEntries<{ id: string; value: unknown }>((one, other) => one.id === other.id)
const toEntries = (list: unknown[]) =>
  nameEntries(
    list.map((value) => ({ value })),
    ({ value }) => JSON.stringify(value),
  )

/** For lists among the settings: what either side has added or removed counts. A type may have another value there. */
export function mergeLists(written: unknown, before: unknown = [], now: unknown = []) {
  if (!Array.isArray(written) || !Array.isArray(before) || !Array.isArray(now)) return written
  return merge(toEntries(written), toEntries(before), toEntries(now)).map(({ value }) => value)
}
