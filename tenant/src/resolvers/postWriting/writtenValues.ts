import { omitBy, pick } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { Attachment } from '../../data/attachments.ts'
import type { Data } from '../../data/data.ts'
import type { FormField } from '../../data/forms.ts'
import { cleanHtml } from '../cleanHtml.ts'
import { memberCalled } from '../members/memberCalled.ts'
import { postsCalled } from '../posts/prerequisites.ts'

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

/** A list that is written as one text. Where that isn't asked for strictly, clients may send back what they have read. */
export function listFrom({ strict }: Data, text: unknown, name: string, read: (piece: string) => unknown) {
  if (typeof text === 'string')
    return text
      .split(',')
      .filter(Boolean)
      .flatMap((piece) => read(piece) ?? [])
  if (strict && text && !(Array.isArray(text) && !text.length))
    throw new GraphQLError(`"${name}" was sent back as it had been read`)
  return text
}

/** A member as lists of mentions name one. */
export function memberFrom({ members }: Data, key: string) {
  const member = members.find(({ id }) => id === Number(key))
  return member && { user_id: member.id, alias: member.alias }
}

interface Written {
  fields: FormField[]
  /** The files that the values may name. */
  files: Attachment[]
}

/** Brings what editors report of a form's fields into the form in which it is read. */
export function valueReader(data: Data, { fields, files }: Written) {
  function memberOrGroupFrom(piece: string) {
    const [kind, key] = piece.split('-')
    if (kind === 'users') return memberFrom(data, `${key}`)
    const group = kind === 'groups' && data.groups.find(({ id }) => id === Number(key))
    return group ? { group_id: group.id, group_name: group.name } : namedMember(piece)
  }
  function namedMember(text: string) {
    const member = memberCalled(data, text)
    return member && { user_id: member.id, alias: member.alias }
  }
  const prerequisiteFrom = (altPostId: string) => ({
    prereq_id: postsCalled(data, altPostId)[0]?.id,
    alt_post_id: altPostId,
  })
  /** Held values stay choosable after their data set has lost them. */
  return (name: string, value: unknown, held?: unknown) => {
    const { type, options } = fields.find((field) => field.name === name) ?? {}
    if (type === 'textarea' && typeof value === 'string') return cleanHtml(value)
    if (type === 'mention') return listFrom(data, value, name, memberOrGroupFrom)
    if (type === 'prereq_ids') return listFrom(data, value, name, prerequisiteFrom)
    if (type === 'dataset_select') {
      const values: { name: string; value: unknown }[] = [
        ...(data.dataSets.find(({ id }) => id === options?.data_set_id)?.values ?? []),
        ...(Array.isArray(held) ? held : []),
      ]
      return listFrom(data, value, name, (piece) => {
        const chosen = values.find((each) => `${each.value}` === piece)
        return chosen && pick(chosen, ['name', 'value'])
      })
    }
    // The rest of what clients send back is the author's own answer, and an old count.
    if (type === 'viewer_input') return pick(Object(value), ['max_responses', 'require_approval'])
    const isFileField = ['files', 'atoms', 'images', 'video_private'].includes(`${type}`)
    return isFileField && Array.isArray(value) ? filesFrom(value, files) : value
  }
}
