import { omitBy, pick } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import { type Attachment, filesIn } from '../data/attachments.ts'
import type { Data } from '../data/data.ts'
import type { Post } from '../data/posts.ts'
import { cleanHtml } from './cleanHtml.ts'
import { fileNow } from './fileNow.ts'
import { memberCalled } from './memberCalled.ts'
import { statusFor } from './postAnswers.ts'
import { fieldsOf } from './postRights.ts'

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
export type WrittenFile = Pick<Attachment, 'id'> & Partial<Attachment> & { deleted?: boolean }

/** The files that were sent, in their order and with their captions, as they are stored in one of the places given. */
export const filesFrom = (files: WrittenFile[], stored: Attachment[]) =>
  files
    .filter(({ deleted }) => !deleted)
    .map((file) => {
      const held = stored.find(({ id }) => id === file.id)
      if (!held) throw new GraphQLError(`There is no file ${file.id}`)
      const own = pick(file, ['note', 'thumbnailUrl', 'required', 'inline'])
      return { ...held, ...omitBy(own, (value) => value === undefined) }
    })

/** Brings what editors write into the form in which posts are read. */
export function contentFrom(data: Data, post: Post, written: WrittenContent): Post['content'] {
  const { content } = post
  const held = [...filesIn(content), ...data.attachments]

  /** A list that is written as one text. Where that isn't asked for strictly, clients may send back what they have read. */
  function listFrom(text: unknown, name: string, read: (piece: string) => unknown) {
    if (typeof text === 'string')
      return text
        .split(',')
        .filter(Boolean)
        .flatMap((piece) => read(piece) ?? [])
    if (data.strict && text && !(Array.isArray(text) && !text.length))
      throw new GraphQLError(`"${name}" was sent back as it had been read`)
    return text
  }
  function memberFrom(key: string) {
    const member = data.members.find(({ id }) => id === Number(key))
    return member && { user_id: member.id, alias: member.alias }
  }
  function memberOrGroupFrom(piece: string) {
    const [kind, key] = piece.split('-')
    if (kind === 'users') return memberFrom(`${key}`)
    const group = kind === 'groups' && data.groups.find(({ id }) => id === Number(key))
    return group ? { group_id: group.id, group_name: group.name } : namedMember(piece)
  }
  function namedMember(text: string) {
    const member = memberCalled(data, text)
    return member && { user_id: member.id, alias: member.alias }
  }
  function prerequisiteFrom(altPostId: string) {
    const posts = data.posts.filter(({ content: { form } }) => form.alt_post_id?.value === altPostId)
    const completed = posts.some((course) => statusFor(course, post.userId) === 'Completed')
    return { prereq_id: posts[0]?.id, alt_post_id: altPostId, completed }
  }
  const fields = fieldsOf(data, post)
  function valueFrom(name: string, value: unknown) {
    const { type, options } = fields.find((field) => field.name === name) ?? {}
    if (type === 'textarea' && typeof value === 'string') return cleanHtml(value)
    if (type === 'mention') return listFrom(value, name, memberOrGroupFrom)
    if (type === 'prereq_ids') return listFrom(value, name, prerequisiteFrom)
    if (type === 'dataset_select') {
      const values = data.dataSets.find(({ id }) => id === options?.data_set_id)?.values
      return listFrom(value, name, (piece) => values?.find((each) => `${each.value}` === piece))
    }
    // The rest of what clients send back is the author's own answer, and an old count.
    if (type === 'viewer_input') return pick(Object(value), ['max_responses', 'require_approval'])
    const isFileField = ['files', 'atoms', 'images', 'video_private'].includes(`${type}`)
    return isFileField && Array.isArray(value) ? filesFrom(value, held) : value
  }

  const { title, form = {}, mentions, tags, attachments, coverAttachmentId } = written
  const entries = Object.entries(form).map(([name, { value }]) => [name, { name, value: valueFrom(name, value) }])
  const next = {
    ...content,
    form: { ...content.form, ...Object.fromEntries(entries) },
    ...(title !== undefined && { title }),
    ...(mentions !== undefined && { mentions: listFrom(mentions, 'mentions', memberFrom) }),
    ...(tags !== undefined && { tags: listFrom(tags, 'tags', (tag) => tag) as string[] }),
    ...(attachments && { attachments: filesFrom(attachments, held) }),
  }
  if (coverAttachmentId === undefined) return next
  // The post may have another preview picture for a film than the one that came with it.
  const cover = [...filesIn(next), ...held].find(({ id }) => id === coverAttachmentId)
  return { ...next, coverUrl: (cover && fileNow(data, cover).thumbnailUrl) ?? undefined }
}
