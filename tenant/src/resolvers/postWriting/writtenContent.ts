import { filesIn } from '../../data/attachments.ts'
import type { Data } from '../../data/data.ts'
import type { Post } from '../../data/posts.ts'
import { fileNow } from '../fileNow.ts'
import { fieldsOf } from '../posts/postRights.ts'
import { filesFrom, listFrom, memberFrom, valueReader, type WrittenFile } from './writtenValues.ts'

/** The parts of a post as editors write them; those that are missing stay as they are. */
export interface WrittenContent {
  title?: string
  form?: Record<string, { value?: unknown }>
  /** Ids, joined by commas. */
  mentions?: unknown
  /** Joined by commas. */
  tags?: unknown
  attachments?: WrittenFile[]
  coverAttachmentId?: number | null
}

/** Brings what editors write into the form in which posts are read. */
export function contentFrom(data: Data, post: Post, written: WrittenContent): Post['content'] {
  const { content } = post
  const held = [...filesIn(content), ...data.attachments]
  const valueFrom = valueReader(data, { fields: fieldsOf(data, post), files: held })

  const { title, form = {}, mentions, tags, attachments, coverAttachmentId } = written
  const entries = Object.entries(form).map(([name, { value }]) => [
    name,
    { name, value: valueFrom(name, value, content.form[name]?.value) },
  ])
  const next = {
    ...content,
    form: { ...content.form, ...Object.fromEntries(entries) },
    ...(title !== undefined && { title }),
    ...(mentions !== undefined && { mentions: listFrom(data, mentions, 'mentions', (id) => memberFrom(data, id)) }),
    ...(tags !== undefined && { tags: listFrom(data, tags, 'tags', (tag) => tag) as string[] }),
    ...(attachments && { attachments: filesFrom(attachments, held) }),
  }
  if (coverAttachmentId === undefined) return next
  // The post may have another preview picture for a film than the one that came with it.
  const cover = [...filesIn(next), ...held].find(({ id }) => id === coverAttachmentId)
  return { ...next, coverUrl: (cover && fileNow(data, cover).thumbnailUrl) ?? undefined }
}
