import { partition, uniqBy } from 'es-toolkit/array'
import type { ClipboardEvent } from 'react'
import { mergeById } from '~/_helpers/mergeById'
import { PhraseError } from '~/_translate/PhraseError'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { EntityType } from '~/types/typesIndex'

export const MAX_PASTE_ITEMS_ALLOWED = 100

/** A text of the member's own as an option. */
export function generateUnknownOption(typed: string): SearchEntity {
  const text = typed.trim()
  return {
    id: `unknown-${text}`,
    type: EntityType.unknown,
    label: text,
    typeSpecificProps: { id: text },
    __typename: 'SearchEntity',
  }
}

export const MENU_PLACEHOLDER = 'menu-placeholder'

/** A row that only informs. */
export const generateMenuPlaceholder = ({ id, label }: { id: string; label: string }): SearchEntity => ({
  id,
  type: MENU_PLACEHOLDER,
  label,
})
/** The row that searches again, in place of what could not be found out. */
export const SEARCH_AGAIN = 'search-again'

const searching = generateMenuPlaceholder({ id: 'loader', label: 'Searching...' })
const noOptions = generateMenuPlaceholder({ id: 'noOptions', label: 'No Options' })

/** Whoever types "Sales" and Enter doesn't mean "Aftersales", which the list may have before it. */
export function putNamedFirst(options: SearchEntity[], text: string) {
  const wanted = text.trim().toLowerCase()
  const [named, others] = partition(options, ({ label }) => label?.trim().toLowerCase() === wanted)
  return [...named, ...others]
}

interface DynamicOptions {
  filteredOptions: SearchEntity[]
  createOption?: SearchEntity
  allowCreateOption?: boolean
  loading?: boolean
  /** Says that the search has failed. */
  failure?: string
}

/** The rows of the open list. */
export function getDynamicOptions({
  filteredOptions,
  createOption,
  allowCreateOption,
  loading,
  failure,
}: DynamicOptions): SearchEntity[] {
  const offersText =
    allowCreateOption && createOption && !filteredOptions.some(({ label }) => label === createOption.label)
  const rows = offersText ? [createOption, ...filteredOptions] : filteredOptions
  if (loading) return [searching, ...rows]
  if (failure) return [...rows, { id: SEARCH_AGAIN, type: SEARCH_AGAIN, label: failure }]
  return rows.length ? rows : [noOptions]
}

/** Whether a pasted or typed text means this option, by its label or by any of its other fields. */
export function isOptionDefined({ label, typeSpecificProps }: SearchEntity, text: string) {
  const wanted = text.trim()
  if (!wanted) return false
  const fields = Object.values((typeSpecificProps ?? {}) as Record<string, unknown>)
  return (
    label?.trim() === wanted ||
    fields.some((field) => field != null && String(field).toLowerCase() === wanted.toLowerCase())
  )
}

interface Paste {
  e: ClipboardEvent
  value: SearchEntity[]
  onStateChange: (value: SearchEntity[]) => void
  /** Those that are loaded; a name that none of them has stays a text. */
  options: SearchEntity[]
  setError: (error: PhraseError) => void
  maxPasteItemsAllowed?: number
  /** There are only texts of the member's own, and so nobody to be chosen. */
  takesTextsOnly?: boolean
}

const tooManyMembers = (limit: number) =>
  new PhraseError(
    'too_many_pasted',
    'Max number of pasted members is %{limit}. Please use groups to associate more members.',
    { limit },
  )
const tooManyTexts = (limit: number) =>
  new PhraseError('too_many_choices_pasted', 'There can be %{limit} choices. The rest of the list was left out.', {
    limit,
  })

/** Chooses what a pasted list names, as far as there is room for it beside what is chosen already. */
export function handleOnAutoCompletePaste({
  e,
  value,
  onStateChange,
  options,
  setError,
  maxPasteItemsAllowed,
  takesTextsOnly,
}: Paste) {
  e.preventDefault()
  e.stopPropagation()
  const pieces = e.clipboardData.getData('text/plain').split(/[\r\n,]+/)
  const pasted = uniqBy(pieces, (piece) => piece.trim())
    .filter((piece) => piece.trim() && !value.some((option) => isOptionDefined(option, piece)))
    .map((piece) => options.find((option) => isOptionDefined(option, piece)) ?? generateUnknownOption(piece))
  const chosen = mergeById(value, pasted)
  const limit = maxPasteItemsAllowed || MAX_PASTE_ITEMS_ALLOWED
  const room = Math.max(limit, value.length)
  if (chosen.length > room) setError(takesTextsOnly ? tooManyTexts(limit) : tooManyMembers(limit))
  onStateChange(chosen.slice(0, room))
}

export interface Change {
  value: SearchEntity[]
  /** The list that the UI kit proposes. */
  newValue: (SearchEntity | string)[]
  reason: string
  /** What the change is about; a text that was entered as such. */
  option?: SearchEntity | string
  options: SearchEntity[]
  allowCreateOption?: boolean
  limitSelectOption: number
}

/** The chosen items after a change; nothing when it doesn't count. */
export function getChangedValue({
  value,
  newValue,
  reason,
  option,
  options,
  allowCreateOption,
  limitSelectOption,
}: Change) {
  if (typeof option === 'string') {
    if (!allowCreateOption || !option.trim()) return
    return mergeById(value, [options.find(({ label }) => label === option) ?? generateUnknownOption(option)])
  }
  if (reason !== 'clear' && !option) return
  const chosen = newValue as SearchEntity[]
  if (limitSelectOption === -1 || chosen.length <= limitSelectOption) return chosen
  // a single picker swaps its item
  return limitSelectOption === 1 ? chosen.slice(-1) : undefined
}
