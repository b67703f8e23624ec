import { memoize } from 'es-toolkit'
import { dayIn } from '../../data/eventTimes.ts'
import type { FormField } from '../../data/forms.ts'

export type Search = Partial<Record<string, string>>

/** Reads a search as a query string. What is no escape stays as it is, such as a "#" or the "%" of "100%". */
export const readSearch = (searchValue: string): Search => Object.fromEntries(new URLSearchParams(searchValue))

/** Options may be stored with escapes, which a search has lost once it is read. */
const readOption = memoize((option: unknown) =>
  readSearch(`option=${`${option}`.replaceAll('&', '%26').replaceAll('+', '%2B')}`).option?.trim(),
)

/** Under which names a search may ask for what a field holds: options, members, or entries of a data set. */
export function namesOf(held: unknown): unknown[] {
  if (Array.isArray(held)) return held.flatMap(namesOf)
  if (held === true) return ['true', '1']
  const { value, user_id: userId = value } = Object(held)
  return [readOption(userId ?? held)]
}

/** How a field is searched by the rule that an administrator has chosen for it. */
export function searchTypeOf({ type, searchRules = 'none' }: Pick<FormField, 'type' | 'searchRules'>) {
  if (searchRules === 'range') return ['date', 'event_datetime'].includes(type) ? 'dateRange' : 'inputRange'
  return type === 'mention' && searchRules === 'string' ? 'mention' : searchRules
}

/** A range is written "[5 TO 10]", with "*" for an open end. Both ends belong to it. */
export function isWithin(held: string | number, range: string) {
  const [from = '*', to = from] = range.replace(/^\[|\]$/g, '').split(' TO ')
  const isOpen = (end: string) => ['', '*'].includes(end.trim())
  const read = (end: string) => (typeof held === 'number' ? Number(end) : end.trim())
  return (isOpen(from) || held >= read(from)) && (isOpen(to) || held <= read(to))
}

/** Files are found by their names, events by the day on which they begin. */
const wordsOf = (held: unknown) => (Array.isArray(held) ? held.map((each) => Object(each).name).join(' ') : `${held}`)
const timeOf = (held: unknown) => Number(Object(held).start_datetime ?? held)

/** `wanted` may name several, such as "a||b" or "3 || 5"; one of them is enough. */
function has({ searchType }: FormField, held: unknown, wanted: string) {
  if (searchType === 'string') return wordsOf(held).toLowerCase().includes(wanted.trim().toLowerCase())
  if (searchType === 'dateRange') return isWithin(dayIn(timeOf(held)), wanted)
  if (searchType === 'inputRange') return isWithin(Number(held), wanted)
  const names = namesOf(held)
  return wanted.split('||').some((each) => names.includes(each.trim()))
}

/** Whether the fields of a form hold what a search asks for under their names. */
export const fits = (fields: FormField[], form: Record<string, { value: unknown }>, search: Search) =>
  fields.every((field) => {
    const wanted = search[field.name]
    if (!wanted || field.searchType === 'none') return true
    const held = form[field.name]?.value ?? ''
    return held !== '' && has(field, held, wanted)
  })
