import { isPlainObject } from 'es-toolkit'
import { decodeReferences } from 'kits/content/decodeReferences'
import { ownValue } from 'kits/react-tools/ownValue'
import type { FormField } from '~/_components/Post/fieldTypes/FieldComponentProps'
import type { FieldDefinition } from '~/_components/Post/fieldTypes/FieldDefinition'
import { definitionOf } from '~/_components/Post/fieldTypes/fieldDefinitions'
import { canHold, readSaved } from '~/_components/Post/readSaved'
import type { Phrase } from '~/_translate/useTranslate'
import type { PostContextState } from './PostContextState'
import type { ValidationError } from './types'

type Post = Pick<PostContextState, 'state' | 'formDefaults' | 'saved'>

export function isMissing(value: unknown, type?: string | null) {
  if (!Array.isArray(value)) return !value
  return !value.some(definitionOf(type)?.isFilled ?? (() => true))
}

/** The parts of a record that were left empty. */
function findEmptyKeys(value: unknown, { findEmptyKeys }: FieldDefinition) {
  if (!isPlainObject(value)) return []
  const isEmpty = (key: string) => value[key] === undefined || value[key] === null || value[key] === ''
  return findEmptyKeys ? findEmptyKeys(value) : Object.keys(value).filter(isEmpty)
}

export const isForMembers = ({ type, options }: FormField) => definitionOf(type)?.isForMembers?.(options ?? {}) ?? true

/** In the member's language. */
export interface MissingTexts {
  title: string
  /** Says what is wrong with a value. */
  tell: (fault: Phrase) => string
  isRequired: (field: string) => string
}

/** What a post still needs before it can be published, of the fields that the member is shown. */
export function findMissing({ state, formDefaults, saved }: Post, shown: FormField[], texts: MissingTexts) {
  const errors: ValidationError[] = []
  const title = state.content.title ?? decodeReferences(saved?.content?.title ?? '')
  if (!title.trim() || title === 'Untitled') errors.push({ inputName: 'title', message: texts.isRequired(texts.title) })
  for (const { name, type, label, required } of shown) {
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
    if (fault || !required) continue
    const text = label?.post || label?.input || name
    const emptyKeys = findEmptyKeys(value, definition)
    if (isMissing(value, type)) errors.push({ inputName: name, message: texts.isRequired(text) })
    else if (emptyKeys.length)
      errors.push({ inputName: name, message: texts.isRequired(`${text} [${emptyKeys.join(', ')}]`) })
  }
  return errors
}
