import { isPlainObject } from 'es-toolkit'
import { decodeReferences } from 'kits/content/decodeReferences'
import { isBlank } from 'kits/content/isBlank'
import { ownValue } from 'kits/react-tools/ownValue'
import { canChoose, dataSetOf } from '~/_components/Post/fieldTypes/canChoose'
import type { FormField } from '~/_components/Post/fieldTypes/FieldComponentProps'
import type { FieldDefinition } from '~/_components/Post/fieldTypes/FieldDefinition'
import { definitionOf } from '~/_components/Post/fieldTypes/fieldDefinitions'
import { canHold, readSaved } from '~/_components/Post/readSaved'
import type { Phrase } from '~/_translate/useTranslate'
import type { PostContextState } from './PostContextState'
import type { ValidationError } from './types'

type Post = Pick<PostContextState, 'state' | 'formDefaults' | 'saved'>

/** Blanks and empty lines are nothing. */
export function isMissing(value: unknown, type?: string | null) {
  const { holds, isFilled = () => true } = definitionOf(type) ?? {}
  if (Array.isArray(value)) return !value.some(isFilled)
  if (typeof value !== 'string') return !value
  return holds === 'richText' ? isBlank(value) : !value.trim()
}

const isEmpty = (part: unknown) => part === undefined || part === null || part === ''

/** The parts of a record that were left empty. */
function findEmptyKeys(value: unknown, { findEmptyKeys }: FieldDefinition) {
  if (!isPlainObject(value)) return []
  return findEmptyKeys ? findEmptyKeys(value) : Object.keys(value).filter((key) => isEmpty(value[key]))
}

export const isForMembers = ({ type, options }: FormField) => definitionOf(type)?.isForMembers?.(options ?? {}) ?? true

type Settings = Pick<FormField, 'type' | 'options'>
const askedPart = ({ type, options }: Settings) => definitionOf(type)?.askedPart?.(options ?? {})
/** Whether an author can be asked for a value. Forms may have been stored with other fields as required. */
export const canBeRequired = (field: Settings) => askedPart(field) !== null

/** What a required field still lacks, by the name under which the member sees it. */
function findGap(field: FormField, value: unknown, definition: FieldDefinition) {
  const { name, type, label } = field
  const part = askedPart(field)
  if (part) return isPlainObject(value) && !isEmpty(value[part.key]) ? undefined : part.label
  const text = label?.post || label?.input || name || ''
  if (isMissing(value, type)) return text
  const emptyKeys = findEmptyKeys(value, definition)
  return emptyKeys.length ? `${text} [${emptyKeys.join(', ')}]` : undefined
}

/** In the member's language. */
export interface MissingTexts {
  title: string
  /** Says what is wrong with a value. */
  tell: (fault: Phrase) => string
  isRequired: (field: string) => string
}

/** How many values data sets have, by their ids; nothing where the server doesn't tell. */
export type DataSetCounts = ReadonlyMap<number | undefined, number | null | undefined>

/** What a post still needs before it can be published, of the fields that the member is shown. */
export function findMissing(
  { state, formDefaults, saved }: Post,
  shown: FormField[],
  texts: MissingTexts,
  counts: DataSetCounts = new Map(),
) {
  const errors: ValidationError[] = []
  const title = state.content.title ?? decodeReferences(saved?.content?.title ?? '')
  if (!title.trim() || title === 'Untitled') errors.push({ inputName: 'title', message: texts.isRequired(texts.title) })
  for (const field of shown) {
    const { name, type, required } = field
    const definition = definitionOf(type)
    // others can't be filled in here: whether the post can do without is up to the server
    if (!name || !definition) continue
    const kept = ownValue<{ value: unknown }>(saved?.content?.form, name)
    const entered = ownValue(state.content.form, name)
    const entry =
      (canHold(type, entered?.value) ? entered : undefined) ??
      (kept && { value: readSaved(type, kept.value) }) ??
      ownValue(formDefaults, name)
    const value = entry?.value
    const fault = value ? definition.findFault?.(value) : undefined
    if (fault) errors.push({ inputName: name, message: texts.tell(fault) })
    const isAsked = required && canBeRequired(field) && canChoose(field, counts.get(dataSetOf(field))) !== false
    const gap = !fault && isAsked && findGap(field, value, definition)
    if (gap) errors.push({ inputName: name, message: texts.isRequired(gap) })
  }
  return errors
}
