import { pickBy } from 'es-toolkit'
import { isMissing } from './findMissing'
import type { SavedPost } from './types'

/** A draft as it was read. One that is gone may come without its words, or not at all: they stay as they were. */
export function keepWords(read: SavedPost | null, before: SavedPost): SavedPost {
  if (!read) return { ...before, deleted: true }
  if (!read.deleted) return read
  const { form, ...content } = { ...read.content }
  const entries: Record<string, { value: unknown } | null> = { ...form }
  return {
    ...read,
    form: read.form ?? before.form,
    content: {
      ...before.content!,
      ...pickBy(content, (value) => !isMissing(value)),
      form: { ...before.content?.form, ...pickBy(entries, (entry) => !isMissing(entry?.value)) },
    },
  }
}

/** Whether the draft was deleted along with its room or folder, and not by itself. */
export const hasPlaceGone = (now: SavedPost, before: SavedPost) =>
  !!now.deleted && ((!!before.room && !now.room) || (!!before.folder && !now.folder))
