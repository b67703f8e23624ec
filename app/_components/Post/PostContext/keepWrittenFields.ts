import type { FormField } from '~/_components/Post/fieldTypes/FieldComponentProps'
import type { FormDetails } from '~/graphql/hooks/forms/query/useForm'
import { isMissing } from './findMissing'
import { isOffered } from './getOfferedContent'
import type { PostContextState } from './PostContextState'
import { ModeTypes } from './types'

/** Fields that the member could fill in until now, and can't by the form's next version. */
export function findLostFields(post: PostContextState, next: FormDetails) {
  const { form, mode, hasLostPlace } = post
  if (!form || mode === ModeTypes.view) return []
  // a new post has got another form by its author's choice, unless its folder is gone; a published one by somebody else's
  if (form.id !== next.id && mode !== ModeTypes.edit && !hasLostPlace) return []
  const isLeft = ({ name, type }: FormField) =>
    next.fields?.some((field) => field.name === name && field.type === type && isOffered(post, field))
  return (form.fields ?? []).filter((field) => isOffered(post, field) && !isLeft(field))
}

/** The form's next version, with those of the lost fields in which something stands: each behind those that stood above it. */
export function keepWrittenFields(
  { form, state, saved, mode }: PostContextState,
  next: FormDetails,
  lost: FormField[],
) {
  const entries = { ...(mode === ModeTypes.add && saved?.content?.form), ...state.content.form }
  const kept = lost.filter(({ name, type }) => !isMissing(entries[name ?? '']?.value, type))
  if (!kept.length) return { form: next, removedFields: [] }
  const fields = (next.fields ?? []).filter(({ name }) => !kept.some((field) => field.name === name))
  for (const field of kept) {
    const above = form!.fields!.slice(0, form!.fields!.indexOf(field))
    fields.splice(fields.findLastIndex(({ id }) => above.some((other) => other.id === id)) + 1, 0, field)
  }
  return { form: { ...next, fields }, removedFields: kept.map(({ name }) => name ?? '') }
}
