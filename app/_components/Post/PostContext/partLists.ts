import { isEqual, pick, pickBy } from 'es-toolkit'
import type { Held } from '~/_components/Post/fieldTypes/FieldDefinition'
import { definitionOf } from '~/_components/Post/fieldTypes/fieldDefinitions'
import { mergeKnownEntries } from '~/_components/RecordForm/mergeKnownEntries'
import { takeOverChanges } from '~/_components/RecordForm/takeOverChanges'
import type { FormDetails } from '~/graphql/hooks/forms/query/useForm'
import { listOf } from './checkIfPostIsEdited'
import { fieldOfPart } from './postParts'

interface Entry {
  id: number | string
  /** Taken out of the list, and only there to be brought back. */
  deleted?: boolean
}
/** What somebody has written, what they started from, and what the server has now. */
type Versions = [written: unknown, before: unknown, now: unknown]

/** Texts with "," between them. Nothing is one of them that another type of field has left under the name. */
const names = {
  read: (value: unknown): Entry[] =>
    typeof value === 'string' || Array.isArray(value) ? listOf(value).map((id) => ({ id })) : [],
  write: (entries: Entry[]) => entries.map(({ id }) => id).join(','),
}
/** Files with their captions, and pairs of a name and a value. */
const records = {
  read: (list: unknown) => (Array.isArray(list) ? (list as Entry[]) : []),
  write: (entries: Entry[]) => entries,
}
const lists: Partial<Record<Held, typeof names | typeof records>> = { names, records, files: records }
/** What every post has beside its fields. */
const ownLists: Partial<Record<string, typeof names | typeof records>> = {
  attachments: records,
  mentions: names,
  tags: names,
}

const wordsOf = (entry: Entry) => pickBy(pick(Object(entry), ['note', 'name', 'value']), Boolean)
const find = (entries: Entry[], { id }: Entry) => entries.find((entry) => entry.id === id && !entry.deleted)
const isReworded = (from: Entry, now: Entry | undefined) => !!now && !isEqual(wordsOf(now), wordsOf(from))

function mergeEntries(written: Entry[], before: Entry[], now: Entry[]) {
  // what others have removed stays where its words were changed here
  const mayGo = (from: Entry) => !!find(now, from) || !isReworded(from, find(written, from))
  return mergeKnownEntries(written, before.filter(mayGo), now)
}

/** What members see of a list. The server adds to its entries by itself, such as the pictures of a film. */
const shownOf = (entries: Entry[]) =>
  entries.flatMap((entry) => (entry.deleted ? [] : { ...wordsOf(entry), id: entry.id }))

/** Both sides have changed its words, or one has, and the other has removed it. */
function isEntryTorn(from: Entry, own: Entry | undefined, stored: Entry | undefined) {
  if (!own || !stored) return isReworded(from, own ?? stored)
  return takeOverChanges(wordsOf(own), wordsOf(from), wordsOf(stored)).clashes.length > 0
}

/**
 * Makes one list of all versions of a part; nothing for texts and single values. `isTorn`: they don't go together, at one of
 * the entries or because there is no room for all. `hasNews`: it has got something of theirs.
 */
export function joinLists(part: string, form: FormDetails | null | undefined, versions: Versions) {
  const field = form?.fields?.find(({ name }) => name === fieldOfPart(part))
  const list = field ? lists[definitionOf(field.type)?.holds ?? 'value'] : ownLists[part]
  if (!list) return undefined
  const read = (version: unknown) => list.read(field ? Object(version).value : version)
  const [written, before, now] = [read(versions[0]), read(versions[1]), read(versions[2])]
  const merged = mergeEntries(written, before, now)
  const isTooLong = merged.length > (Number(field?.options?.max || field?.options?.limit) || Number.POSITIVE_INFINITY)
  const value = list.write(merged)
  return {
    value: isTooLong ? versions[0] : field ? { value } : value,
    hasNews: !isTooLong && !isEqual(shownOf(merged), shownOf(written)),
    isTorn: isTooLong || before.some((from) => isEntryTorn(from, find(written, from), find(now, from))),
  }
}
