import type { PostContextState } from '../PostContext/PostContextState'
import { findInlineImages } from './inlineImages'
import type { Attachments } from './useGlobalAttachmentManagement'

type Post = Pick<PostContextState, 'state' | 'saved'>

const none: Attachments = []

/** All of them, those of images that no text shows any more included. */
export const readAttachments = ({ state, saved }: Post): Attachments =>
  state.content.attachments ?? saved?.content?.attachments ?? none

/** The texts among the values of the post's fields, by name. */
export function readTexts({ state, saved }: Post): [name: string, text: string][] {
  const entries: Record<string, { value?: unknown } | null> = { ...saved?.content?.form, ...state.content.form }
  return Object.entries(entries).flatMap(([name, entry]) =>
    typeof entry?.value === 'string' ? [[name, entry.value]] : [],
  )
}

/** Asked at each change of the post: a text that stays is read once. */
export function createReaderOfVisible() {
  let known = new Map<string, number[]>()
  return (post: Post) => {
    const files = readAttachments(post)
    if (!files.some(({ inline }) => inline)) return files
    const before = known
    known = new Map(readTexts(post).map(([, text]) => [text, before.get(text) ?? findInlineImages(text)]))
    const shown = new Set([...known.values()].flat())
    return files.filter(({ inline, id }) => !inline || shown.has(id))
  }
}
