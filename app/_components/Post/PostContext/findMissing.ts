import { isPlainObject } from 'es-toolkit'
import { decodeReferences } from 'kits/content/decodeReferences'
import type { FormField } from '~/_components/Post/fieldTypes/FieldComponentProps'
import { shouldShow } from '~/_components/Post/shouldShow'
import type { FormDetails } from '~/graphql/hooks/forms/query/useForm'
import type { PostContextState } from './PostContextState'
import type { ValidationError } from './types'

type Post = Pick<PostContextState, 'state' | 'formDefaults' | 'saved' | 'mode' | 'isAdmin'>

const isMissing = (value: unknown) => !value || (Array.isArray(value) && !value.length)

/** The parts of a record that were left empty. A contact is complete once somebody is chosen. */
function findEmptyKeys(value: unknown, type?: string | null) {
  if (!isPlainObject(value)) return []
  const keys = type === 'contact' ? ['type', 'id'] : Object.keys(value)
  return keys.filter((key) => value[key] === undefined || value[key] === null || value[key] === '')
}

/** Text inputs with a default are filled by the server, and members don't see them. */
export const isFilledByServer = ({ type, options }: FormField) =>
  !!type?.startsWith('input') && !!options?.default_value

/** What a post still needs before it can be published. What the member isn't shown can't be asked for. */
export function findMissing({ state, formDefaults, saved, mode, isAdmin }: Post, form?: FormDetails | null) {
  const errors: ValidationError[] = []
  const title = state.content.title ?? decodeReferences(saved?.content?.title ?? '')
  if (!title.trim() || title === 'Untitled') errors.push({ inputName: 'title', message: 'Title is required' })
  for (const field of form?.fields ?? []) {
    const { name, type, label, required, security } = field
    if (!required || !name || isFilledByServer(field)) continue
    if (!shouldShow({ saved, mode, name, type, security, isAdmin })) continue
    const { value } = state.content.form?.[name] ?? saved?.content?.form?.[name] ?? formDefaults[name] ?? {}
    const text = label?.post || label?.input || name
    const emptyKeys = findEmptyKeys(value, type)
    if (isMissing(value)) errors.push({ inputName: name, message: `${text} is required` })
    else if (emptyKeys.length)
      errors.push({ inputName: name, message: `${text} [${emptyKeys.join(', ')}] is required` })
  }
  return errors
}
