import { isPlainObject } from 'es-toolkit'
import { decodeReferences } from 'kits/content/decodeReferences'
import { ownValue } from 'kits/react-tools/ownValue'
import type { FormField } from '~/_components/Post/fieldTypes/FieldComponentProps'
import { isFilled } from '~/_components/Post/fieldTypes/Metadata/MetadataPair'
import { readSaved } from '~/_components/Post/readSaved'
import { FormFieldType } from '~/types/FormFieldType'
import { type FaultTexts, findFault } from './findFault'
import type { PostContextState } from './PostContextState'
import type { ValidationError } from './types'

type Post = Pick<PostContextState, 'state' | 'formDefaults' | 'saved'>

export function isMissing(value: unknown, type?: string | null) {
  if (!Array.isArray(value)) return !value
  return type === FormFieldType.metadata ? !value.some(isFilled) : !value.length
}

/** The parts of a record that were left empty. A contact is complete once somebody is chosen. */
function findEmptyKeys(value: unknown, type?: string | null) {
  if (!isPlainObject(value)) return []
  // null says of an event's end or lockout that there is none
  if (type === FormFieldType.eventDatetime) return Object.keys(value).filter((key) => value[key] === undefined)
  const keys = type === 'contact' ? ['type', 'id'] : Object.keys(value)
  return keys.filter((key) => value[key] === undefined || value[key] === null || value[key] === '')
}

/** Labels only say something. Text inputs with a default are filled by the server, and members don't see them. */
export const isForMembers = ({ type, options }: FormField) =>
  type !== FormFieldType.label && !(type?.startsWith('input') && options?.default_value)

/** Others can't be filled in here: whether the post can do without is up to the server. */
const knownTypes = new Set<unknown>(Object.values(FormFieldType))

/** In the member's language. */
export interface MissingTexts extends FaultTexts {
  title: string
  isRequired: (field: string) => string
}

/** What a post still needs before it can be published, of the fields that the member is shown. */
export function findMissing({ state, formDefaults, saved }: Post, shown: FormField[], texts: MissingTexts) {
  const errors: ValidationError[] = []
  const title = state.content.title ?? decodeReferences(saved?.content?.title ?? '')
  if (!title.trim() || title === 'Untitled') errors.push({ inputName: 'title', message: texts.isRequired(texts.title) })
  for (const { name, type, label, required } of shown) {
    if (!name || !knownTypes.has(type)) continue
    const kept = ownValue<{ value: unknown }>(saved?.content?.form, name)
    const entry =
      ownValue(state.content.form, name) ??
      (kept && { value: readSaved(type, kept.value) }) ??
      ownValue(formDefaults, name)
    const value = entry?.value
    const fault = findFault(value, type)
    if (fault) errors.push({ inputName: name, message: texts[fault] })
    if (fault || !required) continue
    const text = label?.post || label?.input || name
    const emptyKeys = findEmptyKeys(value, type)
    if (isMissing(value, type)) errors.push({ inputName: name, message: texts.isRequired(text) })
    else if (emptyKeys.length)
      errors.push({ inputName: name, message: texts.isRequired(`${text} [${emptyKeys.join(', ')}]`) })
  }
  return errors
}
