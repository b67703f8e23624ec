import { mapValues } from 'es-toolkit'
import { decodeReferences } from 'kits/content/decodeReferences'
import { savedAttachmentToFileItem } from '~/_components/Post/fieldTypes/FileAttachments/FileItem'
import { definitionOf } from '~/_components/Post/fieldTypes/fieldDefinitions'
import { readSaved } from '~/_components/Post/readSaved'
import type { FormDetails } from '~/graphql/hooks/forms/query/useForm'
import type { PostContent, SavedPost } from './types'

type ReadForm = Pick<FormDetails, 'fields'> | null | undefined

/** The server returns some values in another form than it takes. This is how a field of the type would send what it returned. */
export function toWrittenValue(type: string | null | undefined, value: unknown) {
  const toWritten = definitionOf(type)?.toWritten
  return toWritten && readSaved(type, value) ? toWritten(value) : value
}

export const typesByName = (form: ReadForm) => new Map(form?.fields?.map(({ name, type }) => [name, type]))

/** All files of a saved post, those of its fields included. */
export function filesIn(content: SavedPost['content'] | undefined) {
  const { attachments, form } = content ?? {}
  const values = Object.values((form ?? {}) as Record<string, { value: unknown } | undefined>).map(
    (entry) => entry?.value,
  )
  const inFields = values.flatMap((value) => (Array.isArray(value) ? (value as NonNullable<typeof attachments>) : []))
  return [...(attachments ?? []), ...inFields]
}

/** A saved post's whole content as if the member had just entered it. */
export function toWrittenContent({ content }: SavedPost, form: ReadForm): Required<PostContent> {
  const { title, mentions, tags, attachments, coverUrl, form: entries } = content ?? {}
  const types = typesByName(form)
  const cover = coverUrl && filesIn(content).find(({ thumbnailUrl }) => thumbnailUrl === coverUrl)
  return {
    title: decodeReferences(title ?? ''),
    mentions: Array.isArray(mentions) ? mentions.map(({ user_id }) => user_id).join(',') : '',
    tags: tags?.length ? tags.join(',') : [],
    attachments: attachments?.map(savedAttachmentToFileItem) ?? [],
    coverAttachmentId: cover ? cover.id : null,
    form: mapValues((entries ?? {}) as Record<string, { value: unknown }>, ({ value }, name) => ({
      value: toWrittenValue(types.get(name), value),
    })),
  }
}
