import { mapKeys, pickBy } from 'es-toolkit'
import { checkIfPostIsEdited } from './checkIfPostIsEdited'
import type { PostContextState } from './PostContextState'
import { getInitialState } from './reducer'
import { saysTheSame } from './sameWords'
import { toWrittenContent } from './toWritten'
import type { PostContent, SavedPost } from './types'

/** The parts of a post side by side, each entry of its form being one of them. */
export type Parts = Record<string, unknown>

const FORM = 'form.'
/** Nothing for what is no field of the form. */
export const fieldOfPart = (part: string) => (part.startsWith(FORM) ? part.slice(FORM.length) : undefined)

export const toParts = ({ content: { form = {}, ...content }, ...others }: { content: PostContent }): Parts => ({
  ...others,
  ...content,
  ...mapKeys(form, (_, name) => `${FORM}${name}`),
})

export function toContent(parts: Parts): PostContent {
  const content: Parts = {}
  const form: Parts = {}
  for (const [part, value] of Object.entries(parts)) {
    const name = fieldOfPart(part)
    if (name === undefined) content[part] = value
    else form[name] = value
  }
  return { ...content, ...(Object.keys(form).length && { form }) } as PostContent
}

export const hasParts = (changes: { content: PostContent }) => Object.keys(toParts(changes)).length > 0

/**
 * What differs from the saved post: what was entered and taken back must not undo what others have written meanwhile. Covers
 * always count: the picture may be one that only the entries have.
 */
export function findChanges(
  content: PostContent,
  saved: SavedPost,
  given: Pick<PostContextState, 'form'> & { isSuperAdmin: boolean },
) {
  const start = getInitialState(saved)
  const isChange = (value: unknown, part: string) =>
    checkIfPostIsEdited({ ...given, saved, state: { ...start, content: toContent({ [part]: value }) } })
  return pickBy(toParts({ content }), (value, part) =>
    part === 'coverAttachmentId' ? value !== undefined : isChange(value, part),
  )
}

/** What was sent, without the texts that the server has in other markup: it tidies what it stores. */
export function omitTidied(content: PostContent, now: SavedPost, form: PostContextState['form']) {
  const stored = toParts({ content: toWrittenContent(now, form) })
  return toContent(pickBy(toParts({ content }), (value, part) => !saysTheSame(value, stored[part])))
}
