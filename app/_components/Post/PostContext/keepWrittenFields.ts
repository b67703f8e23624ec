import type { FormField } from '~/_components/Post/fieldTypes/FieldComponentProps'
import { weave } from '~/_components/RecordForm/weave'
import type { FormDetails } from '~/graphql/hooks/forms/query/useForm'
import { isMissing } from './findMissing'
import { isOffered } from './getOfferedContent'
import type { PostContextState } from './PostContextState'
import { ModeTypes } from './types'

/** Fields that the member could fill in until now, and can't by the form's next version. */
export function findLostFields(post: PostContextState, next: FormDetails) {
  const { form, mode } = post
  if (!form || form.id !== next.id || mode === ModeTypes.view) return []
  const isLeft = ({ name }: FormField) => next.fields?.some((field) => field.name === name && isOffered(post, field))
  return (form.fields ?? []).filter((field) => isOffered(post, field) && !isLeft(field))
}

/** The form's next version, with those of the lost fields in which something stands: each in its old place. */
export function keepWrittenFields(
  { form, state, saved, mode }: PostContextState,
  next: FormDetails,
  lost: FormField[],
) {
  const entries = { ...(mode === ModeTypes.add && saved?.content?.form), ...state.content.form }
  const kept = lost.filter(({ name, type }) => !isMissing(entries[name ?? '']?.value, type))
  if (!kept.length) return { form: next, removedFields: [] }
  const others = (next.fields ?? []).filter(({ id }) => !kept.some((field) => field.id === id))
  const known = (form?.fields ?? []).filter((field) => kept.includes(field) || others.some(({ id }) => id === field.id))
  return { form: { ...next, fields: weave(others, known) }, removedFields: kept.map(({ name }) => name ?? '') }
}
