import { mapKeys } from 'es-toolkit'
import { dropRestored } from './dropRestored'
import type { PostContextState } from './PostContextState'
import { getInitialState } from './reducer'
import type { PostContent, SavedPost } from './types'

/** The parts of a post side by side, each entry of its form being one of them. */
export type Parts = Record<string, unknown>

const FORM = 'form.'
export const partOfField = (name: string) => `${FORM}${name}`
/** Nothing for what is no field of the form. */
export const fieldOfPart = (part: string) => (part.startsWith(FORM) ? part.slice(FORM.length) : undefined)

export const toParts = ({ content: { form = {}, ...content }, ...others }: { content: PostContent }): Parts => ({
  ...others,
  ...content,
  ...mapKeys(form, (_, name) => partOfField(name)),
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

/** What differs from the saved post. Covers always count: the picture may be one that only the entries have. */
export function findChanges(
  content: PostContent,
  saved: SavedPost,
  given: Pick<PostContextState, 'form'> & { isSuperAdmin: boolean },
) {
  const state = { ...getInitialState(saved), content }
  return toParts({ content: dropRestored({ ...given, state, saved }).content })
}
