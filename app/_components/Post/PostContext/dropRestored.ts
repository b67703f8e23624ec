import { pickBy } from 'es-toolkit'
import { checkIfPostIsEdited } from './checkIfPostIsEdited'
import { getInitialState } from './reducer'
import type { FormEntry, PostContent, PostState } from './types'

type Post = Parameters<typeof checkIfPostIsEdited>[0]

/** What was entered and taken back is no change: it must not undo what others have written meanwhile. */
export function dropRestored({ state, ...post }: Post): PostState {
  const isChange = (content: PostContent) =>
    checkIfPostIsEdited({ ...post, state: { ...getInitialState(post.saved), content } })
  const { form: entries = {}, coverAttachmentId, ...parts } = state.content
  const changed = pickBy(parts, (value, name) => isChange({ [name]: value }))
  const form = pickBy(entries, (entry, name) => isChange({ form: { [name]: entry } })) as Record<string, FormEntry>
  return {
    ...state,
    content: {
      ...changed,
      ...(coverAttachmentId !== undefined && { coverAttachmentId }), // may be a picture that only the entries have
      ...(Object.keys(form).length && { form }),
    },
  }
}
