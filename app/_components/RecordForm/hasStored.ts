import { isEqual, isEqualWith, isPlainObject, mapValues, omitBy } from 'es-toolkit'
import { saysTheSame } from '~/_components/Post/PostContext/sameWords'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { areRecords, type RecordRules } from './takeOverChanges'

const isText = (value: unknown) => typeof value === 'string' || typeof value === 'number'
const isNothing = (value: unknown) => value === undefined || value === null || value === '' || isEqual(value, [])

const isChoice = (value: unknown): value is SearchEntity =>
  isPlainObject(value) && typeof value.id === 'string' && 'typeSpecificProps' in value

/** What was picked has other keys than what is stored of it, such as a description. It is never changed here: its id says all. */
const isSameChoice = (one: unknown, other: unknown) =>
  (isChoice(one) && isChoice(other) && one.id === other.id) || undefined

const isSame = (one: unknown, other: unknown) => isEqualWith(one, other, isSameChoice)

/** Of what is missing, servers and forms make an empty text, null, or no key at all. */
function withoutGaps(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withoutGaps)
  return isPlainObject(value) && !isChoice(value) ? mapValues(omitBy(value, isNothing), withoutGaps) : value
}

/** Servers tidy texts, and may hold an id as one. */
const isTidied = (written: unknown, now: unknown) =>
  isEqualWith(withoutGaps(written), withoutGaps(now), (one, other) =>
    isText(one) && isText(other) ? saysTheSame(`${one}`, `${other}`) : isSameChoice(one, other),
  )

/**
 * Whether the version `now` has what was written, maybe in another form. Only what was another `before` may differ so: else
 * a save that changes mere spaces would have arrived before it is sent.
 */
export function hasStored(
  written: unknown,
  before: unknown,
  now: unknown,
  isStoredAs: RecordRules<object>['isStoredAs'] = () => false,
): boolean {
  if (isSame(written, now) || (isNothing(written) && isNothing(now))) return true
  const versions = [written, before, now]
  if (!areRecords(versions)) return !isSame(before, now) && (isTidied(written, now) || isStoredAs(written, now))
  const [sent, old, stored] = versions
  return Object.keys({ ...sent, ...stored }).every((key) => hasStored(sent![key], old![key], stored![key], isStoredAs))
}
